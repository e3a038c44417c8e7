/*
 * Places a dialog 51 to the right of a left menu button, level with it, and keeps it on the screen
 * in either case.
 */
#include "dialogs/menu/LeftMenuPopUp.h"

#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/cltClient.h"

void PlaceBesideLeftMenuButton(CDialogInterface& dialog, LeftMenuButton button)
{
    constexpr int32_t buttonWidth = 51;
    int32_t x, y;
    const auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>();
    if (menu && menu->GetButtonPos(button, x, y))
        dialog.SetPosition(x + buttonWidth, y);
    dialog.KeepOnScreen();
}
