/*
 * Keeps the house menu button at the right edge of the screen and opens the list of entries for
 * the current mode. The mode is stored by SetMenuMode and handed on at the click.
 */
#include "dialogs/housing/CFHouseMenuDlg.h"

#include "dialogs/housing/CFHouseMenuList.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"

const DialogLayout& CFHouseMenuDlg::Layout() const
{
    using D = CFHouseMenuDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::menu>(7317, u"button_menu", Tip{ InterfaceText(4334) }, Click<&D::OpenList>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseMenu/DLG_HouseMenu.ddf",
        .dialog = u"dialog_housemenu",
        .controls = controls,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseMenuDlg, CFHouseMenuDlg::kId);

// The position is worked out anew from the screen width at each call; the height on the screen
// stays.
void CFHouseMenuDlg::SetMenuMode(int32_t newMode, bool visible)
{
    mode = newMode;
    SetPosition(pclClient->GetScreenWidth() - GetWidth(), GetY());
    menu->SetVisible(visible);
    SetVisible(visible);
}

void CFHouseMenuDlg::OpenList()
{
    auto* const list = pclClient->GetOrOpenDialog<CFHouseMenuList>();
    if (!list)
        return;
    // The list hangs from the middle of the button, and a second click in the same mode closes it.
    list->ShowList(mode, { GetX() + menu->GetWidth() / 2, GetY() + menu->GetHeight() / 2 });
}
