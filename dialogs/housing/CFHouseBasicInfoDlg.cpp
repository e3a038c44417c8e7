#include "dialogs/housing/CFHouseBasicInfoDlg.h"

#include "client/cltClient.h"
#include "core/Format.h"
#include "core/OrEmpty.h"
#include "dialogs/housing/CFHouseChestListDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/decoration/cltHousingManagerClient.h"
#include "net/GameMsg.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

#include <algorithm>
#include <iterator>

const DialogLayout& CFHouseBasicInfoDlg::Layout() const
{
    using D = CFHouseBasicInfoDlg;
    static constexpr ListColumn wide[] = { { 165 }, { 105 } }, others[] = { { 175 }, { 95 } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(7326, u"statictext_housename"),
        Unnamed<CDUIStatic>(7327, u"statictext_intro"),
        Unnamed<CDUIStatic>(7328, u"statictext_facilitystate"),
        Unnamed<CDUIStatic>(7329, u"statictext_cabinetstate"),
        Bind<&D::basics>(7332, u"listbox_basicexplain", Columns(wide)),
        Bind<&D::facilities>(7333, u"listbox_facilityexplain", Columns(others)),
        Bind<&D::chests>(7334, u"listbox_cabinetexplain", Columns(others)),
        Unnamed<CDUIButton>(7338, u"button_info1", Click<&D::AskForLimit>),
        Bind<&D::moving>(7339, u"button_info2", Click<&D::ShowMoving>),
        Bind<&D::allChests>(7342, u"button_cabinetlist", InterfaceText(4275), Click<&D::ShowChests>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HouseBasicInfo/DLG_HouseBasicInfoDlg.ddf",
        .dialog = u"dialog_housebasicinfodlg",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFHouseBasicInfoDlg, CFHouseBasicInfoDlg::kId);

void CFHouseBasicInfoDlg::Show()
{
    if (!IsVisible())
        AskForLimit();
    CDialogInterface::Show();
}

// The answer fills the lists.
void CFHouseBasicInfoDlg::AskForLimit() { Send(GAMEMSG_REQUEST_HOUSING_EMLPOYLIMITCOUNT, int32_t(0)); }

void CFHouseBasicInfoDlg::ShowChests()
{
    if (auto* const list = pclClient->GetOrOpenDialog<CFHouseChestListDlg>())
        list->Show();
}

static void AddRow(CDUIListBox& list, const char16_t* label, const std::u16string& value)
{
    CDUIListBoxItem row;
    row.SetColumnText(0, label);
    row.SetColumnText(1, value.c_str());
    list.AddItem(row);
}

void CFHouseBasicInfoDlg::FillBasicInfo(int32_t mostEmployees)
{
    cltHousingManagerClient& house = OrEmpty(pclClient->GetHousingManager());
    const HouseInfo& info = house.GetInfo();
    const cltCharClient* const self = FindCharacter(1);
    const auto active = std::ranges::count_if(house.GetEmployees(),
        [](const HouseEmployee& employee) { return employee.id && employee.presence == HouseEmployee::kActive; });
    const int32_t halls = house.GetHallCapacity();
    const auto living =
        std::count_if(info.solHalls, info.solHalls + halls, [](const HouseSolHall& hall) { return hall.solId != 0; });

    for (CDUIListBox* const list : { basics, facilities, chests })
        list->RemoveAllItems();
    const auto add = [&](int32_t label, int32_t text, int64_t first, int64_t second)
    {
        AddRow(*basics, InterfaceText(label).Get(),
            InterfaceText(text).With(u"num1", int32_t(first), u"num2", int32_t(second)));
    };
    add(4259, 4265, active, mostEmployees);
    add(4260, 4266, house.CountFurniture(), info.furnitureLimit);
    AddRow(*basics, InterfaceText(4261).Get(), InterfaceText(4267).With(u"num", self ? self->GetLevel() : 0));
    AddRow(*basics, InterfaceText(4262).Get(),
        InterfaceText(4268).With(u"num", std::max(info.popularity[0] + info.popularity[1], 0)));
    add(4263, 4269, info.visit[0], info.visit[1]);
    add(4264, 4265, living, halls);

    static constexpr int32_t facilityNames[] = { 4289, 4288, 4291, 4290 };
    for (const HouseFacility& facility : info.facilities)
        if (facility.slot >= 0 && facility.type >= 0 && facility.type < int32_t(std::size(facilityNames)))
            AddRow(*facilities,
                Format(u"Lv. %d %s", facility.level, InterfaceText(facilityNames[facility.type]).Get()).c_str(),
                Format(u"%s%.1f%%", InterfaceText(3268).Get(), double(std::max(facility.rate, 0)) / 100));
    AddRow(*chests, InterfaceText(4274).Get(), Format(u"%d/%d", house.CountUsedChestSlots(), int32_t(info.capacity)));
    moving->SetVisible(house.IsOwnedByPlayer());
    allChests->SetVisible(house.IsOwnedByPlayer());
}
