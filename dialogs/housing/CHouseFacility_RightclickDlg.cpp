#include "dialogs/housing/CHouseFacility_RightclickDlg.h"

#include "core/OrEmpty.h"
#include "dialogs/housing/CHouseFacilityDlg.h"
#include "game/cltClient.h"
#include "game/world/cltHousingFacilityManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"

#include <algorithm>

const DialogLayout& CHouseFacility_RightclickDlg::Layout() const
{
    using D = CHouseFacility_RightclickDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::entries>(10875, u"button_menu", Click<&D::Choose>),
        Bind<&D::mark>(3374, u"imagestatic_selmenu", kHidden | kNoMouse), // behind the entry under the mouse
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseFacilityDlg/DLG_HouseFacility_Rightclick.ddf",
        .dialog = u"dialog_rightclick",
        .controls = controls,
        .actionMs = 50,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CHouseFacility_RightclickDlg, CHouseFacility_RightclickDlg::kId);

void CHouseFacility_RightclickDlg::OnCreate()
{
    constexpr int32_t kTexts[] = { 3276, 3247 }, kTop = 2, kRow = 20;
    for (size_t i = 0; i < entries.size(); i++)
    {
        entries[i]->SetText(InterfaceText(kTexts[i]).Get());
        entries[i]->SetLocation(entries[i]->GetX(), kTop + kRow * int32_t(i));
    }
}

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
    const auto pointed = std::ranges::find_if(entries, [](const CDUIButton* entry) { return entry->IsMouseOver(); });
    mark->SetVisible(pointed != entries.end());
    if (pointed != entries.end())
        mark->SetLocation(2, (*pointed)->GetY());
}

void CHouseFacility_RightclickDlg::Choose(int32_t entry) { entry == 0 ? Gather() : ShowDetails(); }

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
