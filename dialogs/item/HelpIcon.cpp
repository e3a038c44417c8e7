/*
 * Puts a help's sign on a button, whose icon element starts as a copy of element 0; column 3
 * begins at x 120.
 */
#include "dialogs/item/HelpIcon.h"

#include "ui/CDUIButton.h"

void ShowHelpIcon(CDUIButton& button, int32_t column)
{
    constexpr int32_t size = 40, icon = 2, looks = 4;
    if (!button.GetElement(icon))
        button.SetElement(icon, *button.GetElement(0));
    button.SetElementTexture(u"DUI/Image/bufficon_40X40_00_000.TGA", icon);
    button.SetElementTextureRect({ column * size, 0, (column + looks) * size, size }, icon);
    button.SetIcon(true, 2, size, 2, size);
}
