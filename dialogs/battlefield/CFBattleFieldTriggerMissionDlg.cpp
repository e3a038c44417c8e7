/*
 * Keeps the missions of the battlefield and shows them five to a page, with the text of the
 * selected one below. OnCreate fills the vector from the trigger groups, and SetMissionState and
 * ShowKillProgress then change it by id. A change of state goes through TurnToRunning, which picks
 * the page and calls FillList; that ends in ShowLines, which hands the running titles to the line
 * dialog. Each row carries its mission's id, so a row leads back to its mission on whatever page
 * it stands.
 */
#include "dialogs/battlefield/CFBattleFieldTriggerMissionDlg.h"

#include "dialogs/battlefield/CFBattleFieldTriggerMissionLineDlg.h"
#include "game/battlefield/BFTriggerNames.h"
#include "game/battlefield/cltBFTriggerManagerClient.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

static constexpr TextId MissionText(int32_t id) { return { .table = 29, .id = id }; }
static constexpr int32_t kRows = 5;

const DialogLayout& CFBattleFieldTriggerMissionDlg::Layout() const
{
    using D = CFBattleFieldTriggerMissionDlg;
    static constexpr ListColumn kColumns[] = { { 30, kLineCentre, MissionText(95) },
        { 280, kLineLeft, MissionText(96) }, { 60, kLineCentre, MissionText(97) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(9030, u"imagestatic_bg", kNoMouse),
        Unnamed<CDUIStatic>(9031, u"statictext_title", MissionText(94), kLineCentre),
        Bind<&D::list>(9032, u"listbox_mission", Columns(kColumns), Change<&D::ShowSelected>),
        Bind<&D::description>(9033, u"statictext_mission", DT_WORDBREAK),
        PageButton<&D::pager, -1, &D::FillList>(9034, u"button_prev"),
        PageText<&D::pager>(9035, u"statictext_page"),
        PageButton<&D::pager, +1, &D::FillList>(9036, u"button_next"),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file =
                                                 u"DUI/BattleField/FBattleFieldTriggerMission/DLG_TRIGGERMISSION.ddf",
        .dialog = u"dialog_triggermission",
        .controls = controls,
        .hidden = true,
        .until = Moment::FightOver };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldTriggerMissionDlg, CFBattleFieldTriggerMissionDlg::kId);

void CFBattleFieldTriggerMissionDlg::OnCreate()
{
    description->SetLineSpacing(3);
    // Groups with the kHidden option are left out for good, so later calls with their id find
    // nothing. Those that are merely not visible are kept with the state kHidden and take no row.
    if (const cltBFTriggerManagerClient* const triggers = pclClient->GetBattleField().GetTriggers())
        for (const BFTriggerGroup& group : triggers->GetGroups())
            if (const BFTriggerHeader& header = group.header; !(header.options & BFTriggerHeader::kHidden))
                missions.push_back({ header.id, header.titleText, header.contentText,
                    !header.visible ? kHidden
                    : header.active ? kRunning
                                    : kOpen,
                    {} });
    FillList();
}

void CFBattleFieldTriggerMissionDlg::Show()
{
    SetVisible(true);
    TurnToRunning();
    // Opening this window is itself the click that a trigger group may be waiting for; it is
    // reported only while such a condition is pending.
    if (cltBFTriggerManagerClient* const triggers = pclClient->GetBattleField().GetTriggers();
        triggers && triggers->FindGroupWithPendingCondition(kBFClickEvent))
        triggers->ReportCondition(kBFClickEvent);
}

void CFBattleFieldTriggerMissionDlg::SetMissionState(int32_t id, int32_t code)
{
    enum Code
    {
        kBegins = 1,
        kEnds = 2,
        kHides = 3,
        kGoes = 4,
        kBeginsAgain = 5,
    };
    const auto mission = std::ranges::find(missions, id, &Mission::id);
    // A hidden mission answers to code 2 alone: it can turn up as done, but codes 1, 3, 4 and 5
    // leave it as it is.
    if (mission == missions.end() || (mission->state == kHidden && code != kEnds))
        return;
    // Erasing ends the life of the iterator, so the state is written only in the other branch.
    if (code == kGoes)
        missions.erase(mission);
    else
        mission->state = code == kBegins || code == kBeginsAgain ? kRunning
                         : code == kEnds                         ? kDone
                         : code == kHides                        ? kHidden
                                                                 : kOpen;
    TurnToRunning();
}

void CFBattleFieldTriggerMissionDlg::ShowKillProgress(int32_t id, int32_t now, int32_t goal)
{
    const auto mission = std::ranges::find(missions, id, &Mission::id);
    const std::u16string progress = Format(u"(%d/%d)", now, goal);
    // The exchange stores the new text and returns the old one. A second "(3/10)" in a row
    // therefore stops here, and nothing is drawn again.
    if (mission == missions.end() || std::exchange(mission->progress, progress) == progress)
        return;
    // Only the current page has rows; the other pages take the new text from the mission when
    // FillList builds them.
    for (int32_t row = 0; row < list->GetCount(); row++) // what the player reads stays
        if (list->GetItemUserValue(row, 0) == id)
            list->GetItem(row)->SetColumnText(1, MissionText(mission->title).Get() + progress);
    ShowLines();
}

void CFBattleFieldTriggerMissionDlg::TurnToRunning()
{
    // Counts the rows before the first running mission. With seven of them, the page is 7 / 5 = 1
    // and the row on it 7 % 5 = 2.
    int32_t place = 0;
    pager.page = 0;
    for (const Mission& mission : missions)
    {
        if (mission.state == kRunning)
            pager.page = place / kRows;
        if (mission.state == kRunning)
            break;
        // Hidden missions get no row in FillList, so counting them would select the wrong one.
        place += mission.state != kHidden;
    }
    FillList();
    // With nothing running, place has counted all the rows and points at none; the first page
    // stays, without a selection.
    const auto running = std::ranges::find(missions, kRunning, &Mission::state);
    if (running == missions.end())
        return;
    list->SetSelectedIndex(place % kRows);
    ShowSelected();
}

void CFBattleFieldTriggerMissionDlg::FillList()
{
    constexpr Color kRunningColour = 0xFFEF9611;
    // Indexed by State, so the order is open, running, done. kHidden has no entry, and the filter
    // below keeps it away from here.
    constexpr int32_t kStateTexts[] = { 91, 93, 92 };
    std::vector<const Mission*> shown;
    for (const Mission& mission : missions)
        if (mission.state != kHidden)
            shown.push_back(&mission);
    // The pager needs the new count before First and End are asked for the range.
    pager.SetCount(int32_t(shown.size()), kRows);
    list->RemoveAllItems();
    for (int32_t i = pager.First(); i < pager.End(); i++)
    {
        const Mission& mission = *shown[size_t(i)];
        CDUIListBoxItem row;
        // The number runs on over the pages: the second page begins with 6.
        row.SetColumnTextAndValue(0, Format(u"%d", i + 1), mission.id);
        row.SetColumnText(1, MissionText(mission.title).Get() + mission.progress);
        row.SetColumnText(2, MissionText(kStateTexts[mission.state]).Get());
        if (mission.state == kRunning)
            row.SetColumnColor(2, kRunningColour);
        list->AddItem(row);
    }
    // The new rows have no selection yet, so the text is that of the first running mission, even
    // if it is on another page.
    const auto running = std::ranges::find(missions, kRunning, &Mission::state);
    description->SetText(running != missions.end() ? MissionText(running->content).Get() : u"");
    ShowLines();
}

void CFBattleFieldTriggerMissionDlg::ShowSelected()
{
    const int64_t id = list->GetItemUserValue(list->GetSelectedIndex(), 0);
    const auto mission = std::ranges::find(missions, int32_t(id), &Mission::id);
    // An open mission does not give its content away; the text stays empty until it runs or is
    // done.
    description->SetText(
        mission != missions.end() && mission->state != kOpen ? MissionText(mission->content).Get() : u"");
}

void CFBattleFieldTriggerMissionDlg::ShowLines() const
{
    std::vector<int32_t> titles; // each once
    for (const Mission& mission : missions)
        if (mission.state == kRunning && !std::ranges::count(titles, mission.title))
            titles.push_back(mission.title);
    // OnCreate gets here too, through FillList, when the line dialog may not exist.
    auto* const lines = pclClient->GetDialog<CFBattleFieldTriggerMissionLineDlg>();
    if (!lines)
        return;
    lines->SetLines(titles);
    // Done and hidden missions count as well: the lines dialog goes only when the vector is empty.
    lines->SetVisible(!missions.empty());
}
