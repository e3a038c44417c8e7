/*
 * Gives each button of a group its normal or chosen picture. Call it again after each change of
 * choice, as it keeps no state.
 */
#include "dialogs/league/DAVButtonLooks.h"

#include "core/Format.h"
#include "game/common/Language.h"
#include "ui/CDUIButton.h"

void ChooseDAVButton(std::span<CDUIButton* const> buttons, std::span<const DAVButtonLook> looks, int32_t chosen)
{
    // Stops at the shorter of the two lists.
    for (size_t i = 0; i < buttons.size() && i < looks.size(); i++)
    {
        const DAVButtonLook& look = looks[i];
        if (!look.size.width)
            continue; // it is never chosen
        // Look 5, 24, 500 by 39 loads Dav_front_button_24_500x39.tga when chosen and
        // Dav_front_button_05_500x39.tga otherwise.
        const std::u16string picture = Format(u"DUI\\Button\\Dav_front_button_%02d_%dx%d.tga",
            int32_t(i) == chosen ? look.chosen : look.normal, look.size.width, look.size.height);
        buttons[i]->SetTexture(LanguagePath(picture.c_str()).c_str());
        buttons[i]->SetTextureRect({ 0, 0, look.size.width, look.size.height });
    }
}
