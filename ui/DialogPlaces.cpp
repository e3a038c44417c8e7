/*
 * Converts positions drawn for 1024 x 768 to the present screen, in whole pixels.
 */
#include "ui/DialogPlaces.h"

#include "ui/CDialogInterface.h"
#include "ui/UiHost.h"

void SetScaledPosition(CDialogInterface& dialog, int32_t x, int32_t y)
{
    constexpr Size drawnFor{ 1024, 768 };
    const Size screen = ui::ScreenSize();
    // Multiplying first keeps the fraction: x 100 on a width of 1280 gives 125.
    dialog.SetPosition(x * screen.width / drawnFor.width, y * screen.height / drawnFor.height);
}

// Overwrites the position it reads, so a second call scales again.
void ScalePosition(CDialogInterface& dialog) { SetScaledPosition(dialog, dialog.GetX(), dialog.GetY()); }

void PlaceAsTalk(CDialogInterface& dialog)
{
    ScalePosition(dialog);
    dialog.SetPosition(dialog.GetX(), (ui::ScreenSize().height - dialog.GetHeight()) / 2);
}
