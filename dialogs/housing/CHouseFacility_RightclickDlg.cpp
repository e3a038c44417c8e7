/*
 * A small menu at the mouse for one facility: gather there, or see its details. OpenFacilityMenu
 * remembers the facility's index, and both entries work on it. Gathering goes straight to the
 * facility manager, while details hand the index to CHouseFacilityDlg first. The menu closes after
 * either choice.
 */
#include "dialogs/housing/CHouseFacility_RightclickDlg.h"

#include "dialogs/housing/CHouseFacilityDlg.h"
#include "game/cltClient.h"
#include "game/housing/cltHousingFacilityManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

const DialogLayout& CHouseFacility_RightclickDlg::Layout() const
{
    using D = CHouseFacility_RightclickDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::buttons>(10875, u"button_menu", Click<&D::Choose>), // both made from one
        Bind<&D::highlight>(3374, u"imagestatic_selmenu", kHidden | kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseFacilityDlg/DLG_HouseFacility_Rightclick.ddf",
        .dialog = u"dialog_rightclick",
        .controls = controls,
        .actionMs = 1'000,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CHouseFacility_RightclickDlg, CHouseFacility_RightclickDlg::kId);

void CHouseFacility_RightclickDlg::OnCreate()
{
    // Hands the bound buttons to the menu in their own order; Choose takes 0 as gathering and
    // anything else as details.
    entries.assign(buttons.begin(), buttons.end());
    buttons[0]->SetText(InterfaceText(3276).Get());
    buttons[1]->SetText(InterfaceText(3247).Get());
}

void CHouseFacility_RightclickDlg::OpenFacilityMenu(int32_t index)
{
    constexpr int32_t kAbove = 40;
    facility = index;
    const Point mouse = pclClient->GetMousePos();
    // Opens 40 above the mouse, with a step of 20 from entry to entry: a mouse at y 300 gives 260.
    OpenAt({ mouse.x, mouse.y - kAbove }, { .step = { 0, 20 }, .border = 24 });
}

void CHouseFacility_RightclickDlg::Choose(int32_t entry)
{
    if (entry == 0)
        pclClient->GetHousingFacilityManager().StartWork(cltHousingFacilityManager::kGather, facility);
    else
        ShowDetails();
    CloseDialog();
}

void CHouseFacility_RightclickDlg::ShowDetails()
{
    // The index has to be set before the data is shown, since ShowFacility picks its entry by it.
    if (auto* const details = pclClient->GetOrOpenDialog<CHouseFacilityDlg>())
        details->SetFacilityIndex(facility);
    pclClient->GetHousingFacilityManager().RequestFacilityInfo();
}
