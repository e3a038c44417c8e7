/*
 * Shows the house's employees four to a page and lets the player call one to work or send him to
 * rest. Show empties the places and has the pager ask for a page; AskForPage sends the request
 * with the filter, and SetEmployeePage fills in the ids that arrive. Only ids are kept, so
 * ShowPlaces reads the current records each time it draws. selected is a place on the page, not an
 * employee, and is dropped whenever the page changes.
 */
#include "dialogs/housing/CFHouseEmployeeManagerRoomDlg.h"

#include "core/Format.h"
#include "dialogs/housing/CFHouseEmployRestFeeDlg.h"
#include "dialogs/housing/EmployeeHead.h"
#include "dialogs/menu/HelpButton.h"
#include "game/char/Lookups.h"
#include "game/char/cltKindInfo.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/housing/HouseJobs.h"
#include "game/housing/cltHousingManagerClient.h"
#include "present/managers/HousingEmployees.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"

#include <algorithm>
#include <utility>

// Width in pixels of the energy bar when it is full.
static constexpr int32_t kFullBar = 71;

const DialogLayout& CFHouseEmployeeManagerRoomDlg::Layout() const
{
    using D = CFHouseEmployeeManagerRoomDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::backs>(7256, u"statictext_sol%d", From(0), kNoMouse),
        Unnamed<CDUIButton>(7289, u"button_help", Help<196>),
        Bind<&D::choose>(7283, u"button_sol%d", From(0), Click<&D::SelectPlace>),
        Bind<&D::portraits>(7260, u"imagestatic_sol%d", From(0), kNoMouse),
        Bind<&D::texts>(7268, u"colorstatic_solname%d", From(0), kNoMouse),
        Bind<&D::titles>(7276, u"statictext_solLevelName%d", From(0)),
        Bind<&D::gauges>(7264, u"imagestatic_energygageskin%d", From(0)),
        Bind<&D::energies>(7292, u"imagestatic_energy%d", From(0), kNoMouse),
        Unnamed<CDUIStatic>(7274, u"statictext_title"),
        PageText<&D::pager>(7275, u"statictext_pagenum"),
        Bind<&D::active>(7281, u"checkbox_showactive", Change<&D::Filter>),
        Bind<&D::waiting>(7282, u"checkbox_showwaiting", Change<&D::Filter>),
        PageButton<&D::pager, -1, &D::AskForPage>(7290, u"button_prev"),
        PageButton<&D::pager, +1, &D::AskForPage>(7291, u"button_next"),
        Bind<&D::call>(7287, u"button_changewait", Click<&D::CallToWork>),
        Bind<&D::rest>(7288, u"button_rest", kHidden, Click<&D::SendToRest>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/EmployeeManagerRoom/DLG_EmployeeManagerRoom.ddf",
        .dialog = u"dialog_employeemanagerroom",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true,
        .until = Moment::House };
    return layout;
}
REGISTER_DIALOG(CFHouseEmployeeManagerRoomDlg, CFHouseEmployeeManagerRoomDlg::kId);

void CFHouseEmployeeManagerRoomDlg::OnCreate()
{
    // Both filters start checked, so the first page asked for includes those at work and those who
    // wait.
    active->SetChecked(true);
    waiting->SetChecked(true);
    PlaceAsTalk(*this);
}

void CFHouseEmployeeManagerRoomDlg::Show()
{
    // Showing it again while open must not lose the selection or ask for the page anew.
    if (IsVisible())
        return;
    selected = -1;
    // The old page is wiped before the window appears, so nobody from an earlier visit is seen
    // while the new page is on its way.
    employees.fill(0);
    ShowPlaces();
    CDialogInterface::Show();
    pager.AskAgain();
}

void CFHouseEmployeeManagerRoomDlg::AskForPage(int32_t wanted)
{
    // In a house of another type nothing is sent, and the places stay as they are.
    const int32_t type = House().GetInfo().type;
    if (type == int32_t(HouseType::House) || type == int32_t(HouseType::Mansion))
        Send(HouseManagerRoom::kRequest,
            HouseManagerRoomRequest{ .filter = uint8_t(active->IsChecked() | waiting->IsChecked() << 1),
                .houseType = type,
                .page = uint8_t(wanted + 1) });
}

void CFHouseEmployeeManagerRoomDlg::SetEmployeePage(std::span<const int64_t, 4> newEmployees, int32_t pages)
{
    // The page number does not come with the ids, so the wanted one is taken as the one that
    // arrived. If the pager refuses it, the present page stays.
    if (!pager.Arrived(pager.GetWanted(), pages))
        return;
    std::ranges::copy(newEmployees, employees.begin());
    // The same place now belongs to somebody else, so a kept selection would point the buttons at
    // the wrong employee.
    selected = -1;
    ShowPlaces();
}

void CFHouseEmployeeManagerRoomDlg::OnEmploySet(int64_t employee)
{
    // Somebody on another page changes nothing that is shown here.
    if (std::ranges::find(employees, employee) != employees.end())
        ShowPlaces();
}

HouseEmployee* CFHouseEmployeeManagerRoomDlg::GetEmployee(int32_t index) const
{
    // The range check also covers -1, which stands for no selection.
    return index >= 0 && index < kPlaces ? House().FindEmployee(employees[size_t(index)]) : nullptr;
}

void CFHouseEmployeeManagerRoomDlg::ShowPlaces()
{
    for (int32_t i = 0; i < kPlaces; i++)
        ShowPlace(i);
    // Without a selection the first employee found on the page decides which of the two buttons is
    // seen; the buttons themselves still act only on a selected one.
    const HouseEmployee* chosen = GetEmployee(selected);
    for (int32_t i = 0; i < kPlaces && !chosen; i++)
        chosen = GetEmployee(i);
    // Rest and call share this one condition, so exactly one of them is visible. An empty page
    // shows call.
    const bool works = chosen && chosen->presence == HouseEmployee::kActive;
    rest->SetVisible(works);
    call->SetVisible(!works);
}

static std::u16string SkillLine(const HouseEmployee::Skill& skill)
{
    const char16_t* const name = pclClient->GetSkillManager().GetMakeSkillName(skill.kind);
    return skill.kind && name ? Format(u"<C20>%s %d/%d</C>", name, skill.level, pclClient->GetMaxLevel())
                              : InterfaceText(4373).Get();
}

void CFHouseEmployeeManagerRoomDlg::ShowPlace(int32_t index)
{
    constexpr int32_t kWaitingText = 3170;
    const auto at = size_t(index);
    HouseEmployee* const employee = GetEmployee(index);
    // The parts of an empty place are hidden together, and the rest is skipped because there is no
    // record to read.
    for (CDUIControl* const part : std::initializer_list<CDUIControl*>{
             backs[at], choose[at], portraits[at], texts[at], titles[at], gauges[at], energies[at] })
        part->SetVisible(employee);
    if (!employee)
        return;
    // The chosen look lies two heights down in the texture: rows 176 to 264 instead of 0 to 88.
    constexpr int32_t kWidth = 257, kHeight = 88, kChosen = 2 * kHeight;
    const int32_t progress = StepRest(*employee), top = index == selected ? kChosen : 0;
    backs[at]->SetTexture(employee->presence == HouseEmployee::kWaits
                              ? u"dui/image/houseemployeemanagerroom_257x88_slotbg2.tga"
                              : u"dui/image/houseemployeemanagerroom_257x88_slotbg.tga");
    backs[at]->SetTextureRect({ 0, top, kWidth, top + kHeight });
    choose[at]->SetSelected(index == selected);
    SetCharPortrait(portraits[at], employee->portraitKind, true);
    titles[at]->SetText(
        Format(u"%s %s", texts::LevelOf.WithValues(employee->level), std::u16string_view(employee->name)));
    // Waiting goes before the work state, which is shown only for those who do not wait. The share
    // goes into $per.
    const std::u16string state = employee->presence == HouseEmployee::kWaits
                                     ? InterfaceText(kWaitingText).Get()
                                     : Words(GetWorkStateName(employee->workState)).With(u"$per", progress);
    texts[at]->SetText(Format(u"%s\n%s\n%s\n%s", GetCraftJobName(employee->mercenaryKind),
        SkillLine(employee->skills[0]), SkillLine(employee->skills[1]), state));
    // Held within its range first, so the bar can be neither negative nor wider than 71 pixels.
    const int32_t energy = std::clamp(employee->GetEnergy(), 0, HouseEmployee::kFullEnergy);
    // Multiplied before it is divided, in 64 bits, so the fraction is not lost: half energy gives
    // 71 / 2 = 35 pixels.
    energies[at]->SetWidth(int32_t(int64_t(kFullBar) * energy / HouseEmployee::kFullEnergy));
    gauges[at]->SetToolTipText(DescribeEnergy(*employee));
}

void CFHouseEmployeeManagerRoomDlg::SelectPlace(int32_t index)
{
    selected = index;
    ShowPlaces();
    // exchange stores the new place and gives back the old one, so clicking the same place again
    // stays silent. A place without an employee, or a job without kind data, makes no sound
    // either.
    const HouseEmployee* const employee = std::exchange(lastHeard, index) == index ? nullptr : GetEmployee(index);
    if (const cltKindInfo* const kind = employee ? FindKindInfo(GetJobKind(employee->mercenaryKind)) : nullptr)
        pclClient->QueueEffectSound(int16_t(kind->GetSoundEvent(0)));
}

void CFHouseEmployeeManagerRoomDlg::CallToWork()
{
    // Only sends the request; the places are drawn anew when OnEmploySet hears of the employee.
    if (const HouseEmployee* const employee = GetEmployee(selected))
        SendHousingEmploySet(HouseEmploySet::kComes, employee->id);
}

void CFHouseEmployeeManagerRoomDlg::SendToRest()
{
    const HouseEmployee* const employee = GetEmployee(selected);
    // The question opens only for a selected employee who can be found. Nothing is ordered here:
    // that is left to its Confirm.
    if (auto* const question = employee ? pclClient->GetOrOpenDialog<CFHouseEmployRestFeeDlg>() : nullptr)
    {
        // Filled in before it is shown, so the question does not appear with an earlier employee's
        // name.
        question->SetEmployee(*employee);
        question->Show();
    }
}
