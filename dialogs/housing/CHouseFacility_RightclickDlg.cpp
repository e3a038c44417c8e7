#include "dialogs/housing/CHouseFacility_RightclickDlg.h"

#include "core/OrEmpty.h"
#include "dialogs/housing/CHouseFacilityDlg.h"
#include "game/cltClient.h"
#include "game/world/cltHousingFacilityManager.h"
#include "ui/CDUIButton.h"

const DialogLayout& CHouseFacility_RightclickDlg::Layout() const
{
    using D = CHouseFacility_RightclickDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(10875, u"button_menu1", InterfaceText(3276), Click<&D::Gather>),
        Unnamed<CDUIButton>(10876, u"button_menu2", InterfaceText(3247), Click<&D::ShowDetails>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseFacilityDlg/DLG_HouseFacility_Rightclick.ddf",
        .dialog = u"dialog_rightclick",
        .controls = controls,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CHouseFacility_RightclickDlg, CHouseFacility_RightclickDlg::kId);

void CHouseFacility_RightclickDlg::OpenFacilityMenu(int32_t index)
{
    constexpr int32_t kAbove = 40;
    facility = index;
    openedAt = pclClient->GetClock();
    const Point mouse = pclClient->GetMousePos();
    SetPosition(mouse.x, mouse.y - kAbove);
    KeepOnScreen();
    Show();
}

void CHouseFacility_RightclickDlg::Action()
{
    constexpr uint32_t kPatience = 7000;
    if (IsVisible() && pclClient->GetClock() - openedAt > kPatience)
        Hide();
}

void CHouseFacility_RightclickDlg::Gather()
{
    OrEmpty(pclClient->GetHousingFacilityManager()).StartWork(cltHousingFacilityManager::kGather, facility);
    Hide();
}

void CHouseFacility_RightclickDlg::ShowDetails()
{
    if (auto* const details = pclClient->GetOrOpenDialog<CHouseFacilityDlg>())
        details->SetFacilityIndex(facility);
    OrEmpty(pclClient->GetHousingFacilityManager()).RequestFacilityInfo();
    Hide();
}
