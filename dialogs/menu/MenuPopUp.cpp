/*
 * Puts a dialog's right edge at a menu button's x, then adds the given shift: x 700 and width 200
 * give 500. Without a button position it goes to the corner.
 */
#include "dialogs/menu/MenuPopUp.h"

#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/cltClient.h"

void PlaceBesideMenuButton(CDialogInterface& dialog, MenuButton button, Point moved)
{
    int32_t x = 0, y = 0;
    const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    if (menu && menu->GetButtonPos(button, x, y))
        dialog.SetPosition(x - dialog.GetWidth() + moved.x, y + moved.y);
    else
        dialog.SetPosition(0, 0);
    dialog.KeepOnScreen(); // some buttons stand low
}
