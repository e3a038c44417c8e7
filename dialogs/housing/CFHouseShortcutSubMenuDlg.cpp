/*
 * Opens a small menu of ways to a house next to the housing button, and goes to the player's own
 * house on request. Show works out the place afresh each time, before the base class shows the
 * window.
 */
#include "dialogs/housing/CFHouseShortcutSubMenuDlg.h"

#include "dialogs/housing/HouseChoice.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"

const DialogLayout& CFHouseShortcutSubMenuDlg::Layout() const
{
    using D = CFHouseShortcutSubMenuDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(5333, u"button_gotomyhome", Click<&D::GoHome>),
        Unnamed<CDUIButton>(5334, u"button_resourcebattle"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseMenu/DLG_HouseShortcutSubMenu.ddf",
        .dialog = u"dialog_houseshortcutSubMenu",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFHouseShortcutSubMenuDlg, CFHouseShortcutSubMenuDlg::kId);

void CFHouseShortcutSubMenuDlg::Show()
{
    constexpr int32_t kBelow = 15;
    int32_t x, y;
    const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    // x and y have values only if the menu is open and knows the button; otherwise the window
    // keeps its former position. Its right edge meets the button's x: with x 500 and a width of
    // 120 it starts at 380.
    if (menu && menu->GetButtonPos(kHousingButton, x, y))
        SetPosition(x - GetWidth(), y + kBelow);
    CDialogInterface::Show();
}

void CFHouseShortcutSubMenuDlg::GoHome()
{
    GoToOwnHouse();
    Hide();
}
