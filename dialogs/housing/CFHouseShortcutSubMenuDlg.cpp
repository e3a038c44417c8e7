#include "dialogs/housing/CFHouseShortcutSubMenuDlg.h"

#include "core/OrEmpty.h"
#include "dialogs/housing/HouseChoice.h"
#include "dialogs/world/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/decoration/cltHousingManagerClient.h"
#include "present/cltTextMotion.h"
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
    constexpr int32_t kHousing = 12, kBelow = 15;
    int32_t x, y;
    const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    if (menu && menu->GetButtonPos(kHousing, x, y))
        SetPosition(x - GetWidth(), y + kBelow);
    if (const cltPersonInfoChild* const self = FindOwnPerson()) // there may be two to choose from
        OrEmpty(pclClient->GetHousingManager()).RequestHouseName(0, self->GetPersonId());
    CDialogInterface::Show();
}

void CFHouseShortcutSubMenuDlg::GoHome()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    cltHousingManagerClient& house = OrEmpty(pclClient->GetHousingManager());
    if (!self)
        return;
    if (house.IsOwnedByPlayer())
        pclClient->GetTextMotion()->SetLineforText(
            InterfaceText(4453).With(u"username", FindOwnChar()->GetName()).c_str(), kLineWhite);
    else if (auto* const choice = house.OwnsTwoHouses() ? pclClient->GetOrOpenDialog<CFHouseWarpDlg>() : nullptr)
        choice->Show();
    else
        house.RunHousingMenuAction(self->GetPersonId(), 0, 0, 0);
    Hide();
}
