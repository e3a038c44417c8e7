/*
 * Fills a page of the personal information from messages kept from the server and from the
 * player's own data. Show picks the first tab, asks for new records and draws at once with what is
 * already kept; Refresh redraws without asking. An answer therefore appears at the next fill after
 * it has been kept, not when the request is sent. The tab decides where the recent list comes
 * from, and both sources end in AddResult, while the summary does not depend on the tab.
 */
#include "dialogs/pvp/CFTournamentInfoDlg.h"

#include "base/NamedText.h"
#include "dialogs/league/LeagueNames.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/KeptMsg.h"
#include "game/battlefield/FamePoints.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/item/cltAuctionData.h"
#include "game/league/cltBFTeamLeagueRecords.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Ranks.h"
#include "net/records/TeamLeague.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"

#include <algorithm>
#include <ranges>
#include <vector>

namespace
{
    // Classes from 8 on are for the best of them alone.
    constexpr struct
    {
        // The place in this table is the class number that GetGradeName is asked for, so the rows
        // must keep their order. Where best is above 0, NeedText tells that number and leaves the
        // points out: class 9 reads as the best 30, not as 20,000 points.
        int32_t from = 0, to = 0, best = 0; // points; 0: no end, anybody
    } kGrades[] = { { 0, 9 }, { 10, 199 }, { 200, 499 }, { 500, 999 }, { 1'000, 1'999 }, { 2'000, 4'999 },
        { 5'000, 9'999 }, { 10'000 }, { 20'000, 0, 50 }, { 20'000, 0, 30 }, { 20'000, 0, 15 }, { 20'000, 0, 5 },
        { 20'000, 0, 1 } };

    // Reads the table without a check, so grade must lie from 0 to 12. Class 3 fills in 500 and
    // 999; class 7 has no end and fills in just 10,000. A best of 1 is tested first, because it
    // would also pass the test for more than 0 and get the text meant for several.
    std::u16string NeedText(int32_t grade)
    {
        const auto& need = kGrades[grade];
        if (need.best == 1)
            return InterfaceText(1322).With(u"$num", need.best);
        if (need.best > 0)
            return InterfaceText(1323).With(u"$num", need.best);
        return need.to > 0 ? InterfaceText(1325).With(u"min", GroupedNumber(need.from), u"max", GroupedNumber(need.to))
                           : InterfaceText(1324).With(u"min", GroupedNumber(need.from));
    }

    // Of a fighter in battles of turns; the classes of the league are others.
    std::u16string GradeName(int32_t grade)
    {
        // A class without a name becomes an empty text, so that callers can format it without a
        // test for null.
        const char16_t* const name = pclLogic->GetPersonInfoManager().GetGradeName(uint8_t(grade));
        return name ? name : u"";
    }

    const char16_t* FindTypeName(int32_t type) // null: unknown, or turned off
    {
        // The row is the type, and the numbers in it are the switches it hangs on; one of them
        // being off is enough to hide it. Type 2 needs both 9 and 10, while type 4 has no switch.
        // A place left at 0 is padding and is skipped. Types outside the table pass by the
        // switches and go straight to the name lookup.
        static constexpr int32_t limits[][2] = { { 8 }, { 8 }, { 9, 10 }, { 9, 10 }, {}, { 12 }, { 12 }, { 13 } };
        if (type >= 0 && size_t(type) < std::size(limits))
            for (const int32_t limit : limits[type])
                if (limit && IsSwitchedOff(limit))
                    return nullptr;
        return GetTournamentTypeName(type);
    }

    // Looked up anew at each call, so a newer answer is seen without any copy to update. It is
    // empty until an answer is kept, which RequestRecords also uses to tell whether it may skip
    // asking.
    std::optional<CompetitionRecords> Records()
    {
        const cltMsg* const told = FindKeptMsg(GAMEMSG_RESPONSE_TMRECORDINFO);
        return told ? told->Body<CompetitionRecords>() : std::nullopt;
    }
}

const DialogLayout& CFTournamentInfoDlg::Layout() const
{
    using D = CFTournamentInfoDlg;
    // The fillers write to columns by index, so the number of widths has to match them: two for
    // the classes, three for the summary, and four for the recent results, as the loop in
    // AddResult counts.
    static constexpr ListColumn grades[] = { { 70 }, { 214 } }, summary[] = { { 66 }, { 97 }, { 200 } };
    static constexpr ListColumn recent[] = { { 54, kLineLeft, InterfaceText(961) },
        { 140, kLineLeft, InterfaceText(1186) }, { 63, kLineLeft, InterfaceText(1187) },
        { 111, kLineLeft, InterfaceText(1188) } };
    // The order is that of the tabs: FillRecentList takes index 0 for the competitions and hands
    // index - 1 to ListTeamMatches for the other two.
    static constexpr const char16_t* lists[] = { u"normalleaguerecord", u"bfteamleaguerecord", u"bfteamleaguerecord1" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(3087, u"imagestatic_titlebg%d", Numbers{ 1, 2 }, kNoMouse),
        Unnamed<CDUIImageStatic>(3089, u"imagestatic_bottombg", kNoMouse),
        Unnamed<CDUIImageStatic>(3090, u"imagestatic_rankbg%d", Numbers{ 1, 3 }, kNoMouse),
        Unnamed<CDUIStatic>(3099, u"statictext_point"),
        Unnamed<CDUIStatic>(3114, u"statictext_point1"),
        Unnamed<CDUIStatic>(3093, u"statictext_battleinfo"),
        Unnamed<CDUIButton>(3094, u"button_battlegradeinfo", Click<&D::ToggleGrades>),
        Unnamed<CDUIStatic>(3095, u"statictext_battlegrade"),
        Unnamed<CDUIStatic>(3096, u"statictext_battlepoint"),
        Bind<&D::grade>(3097, u"statictext_battlegradeinfo"),
        Bind<&D::points>(3098, u"statictext_battlepointinfo"),
        Unnamed<CDUIStatic>(3104, u"statictext_tournamenrecord"),
        Unnamed<CDUIButton>(3105, u"button_tournamentrecord", Click<&D::RequestRecords>),
        Bind<&D::summary>(3106, u"listbox_tournamentrecord", Columns(summary)),
        Bind<&D::tabs>(3108, u"button_%s", Each{ lists }, Click<&D::SelectTab>),
        Bind<&D::recent>(3111, u"listbox_newrecord", Columns(recent), HeaderColour{ 0xFF3DBCF2 }),
        Unnamed<CDUIStatic>(3112, u"statictext_bffamepoint1"),
        Bind<&D::fame>(3113, u"statictext_bffamepoint2"),
        Bind<&D::gradeBack>(3100, u"imagestatic_gradeinfobg"),
        Bind<&D::gradeTitle>(3101, u"statictext_gradeinfo"),
        Bind<&D::gradeClose>(3102, u"button_gradeclose", Click<&D::ToggleGrades>),
        Bind<&D::grades>(3103, u"listbox_gradeinfo", Columns(grades)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PersonalInfo/DLG_TournamentInfo.ddf",
        .dialog = u"dialog_tournamentinfo",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}

void CFTournamentInfoDlg::OnCreate()
{
    // AddResult puts type and date into the long text of the columns, which is meant for these
    // tool tips.
    recent->EnableItemToolTips(true);
    // Done once, as the table is fixed. FillGradeTable does not empty the list first, so a second
    // call would double the rows.
    FillGradeTable();
    // ToggleGrades flips the flag before it uses it, so true here makes the next call hide the
    // explanation.
    showsGrades = true;
    ToggleGrades();
}

void CFTournamentInfoDlg::Show()
{
    SetVisible(true);
    // Set before Refresh, because FillRecentList reads it. The page thus opens on the
    // competitions, whatever was chosen last time.
    tab = 0;
    RequestRecords();
    Refresh();
}

// Rebuilds texts and lists from scratch but keeps the chosen tab.
void CFTournamentInfoDlg::Refresh()
{
    ShowGradeAndPoints();
    FillSummary();
    FillRecentList();
}

// While one goes on, its results change sooner.
static bool IsCompetitionOpen()
{
    constexpr MenuButton buttons[] = { kProTournamentButton, kWeekendButton, kChampionsButton, kLeagueButton,
        kTournamentButton, kRelayButton };
    // A competition counts as open while its button shows in the menu. Without the menu none does,
    // and the longer pause holds.
    const auto* const menu = pclClient->GetDialog<CFShortCutMenuDlg>();
    return menu && std::ranges::any_of(buttons, [&](MenuButton button) { return menu->IsButtonVisible(button); });
}

void CFTournamentInfoDlg::RequestRecords()
{
    const uint32_t pause = IsCompetitionOpen() ? 15'001 : 60'001;
    // The difference below is unsigned, so it stays right when the clock wraps: from 0xFFFFFF00 to
    // 0x100 makes 512.
    const uint32_t now = pclClient->GetClock();
    const cltCharClient* const self = FindOwnChar();
    // The pause holds only once records are kept; until then each call asks again. Without an own
    // character nothing is sent and the time of the last request stays as it was.
    if (!self || (Records() && now - lastRequest < pause))
        return;
    // One time serves all three requests. The team records therefore wait for the same pause, even
    // though only the first answer is looked for above.
    lastRequest = now;
    Send(GAMEMSG_REQUEST_TMRECORDINFO, self->GetCharUnique());
    Send(GAMEMSG_REQUEST_BFTEAMLEAGUETOTALRECORDINFO, 1);
    Send(GAMEMSG_REQUEST_BFTEAMLEAGUERECENTRECORDINFO, 1);
}

// Sends nothing: the other lists are filled from data that is already here.
void CFTournamentInfoDlg::SelectTab(int32_t index)
{
    tab = index;
    FillRecentList();
}

// The best class stands first; who has none yet needs no explanation.
void CFTournamentInfoDlg::FillGradeTable()
{
    // With 13 entries this runs from 12 down to 1, so class 0 gets no row.
    for (int32_t each = int32_t(std::size(kGrades)) - 1; each > 0; each--)
    {
        CDUIListBoxItem row;
        row.SetColumnText(0, GradeName(each));
        row.SetColumnText(1, NeedText(each));
        grades->AddItem(row);
    }
}

// The button that opens the explanation and the one that closes it both lead here, and one flag
// keeps its four controls in step.
void CFTournamentInfoDlg::ToggleGrades()
{
    showsGrades = !showsGrades;
    // The controls are of different types, so the list has to name their common base.
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ gradeBack, gradeTitle, gradeClose, grades })
        control->SetVisible(showsGrades);
}

void CFTournamentInfoDlg::ShowGradeAndPoints()
{
    // These follow kGrades: from 8 on a class has a best number, and 12 is its last row. Class 12
    // gets one colour tag, 9 another and 7 none. A change to the table must be made here too.
    constexpr int32_t firstOfBest = 8, first = 12;
    // Without an own person, class and points keep their former text; the fame below is written
    // all the same.
    if (cltPersonInfoChild* const self = FindOwnPerson())
    {
        const int32_t own = self->GetRankByte();
        grade->SetText(Format(own == first         ? u"<C08>%s</C>"
                              : own >= firstOfBest ? u"<C05>%s</C>"
                                                   : u"%s",
            GradeName(own)));
        points->SetText(Format(u"%d / %d", self->GetBattleRank().points, self->GetBattleRank().secondPoints));
    }
    fame->SetText(Format(u"%d", GetFamePoints()));
}

void CFTournamentInfoDlg::FillSummary()
{
    // Emptied before the records are looked up, so that without them the list is blank rather than
    // outdated.
    summary->RemoveAllItems();
    const auto records = Records();
    if (!records)
        return;
    // Rows that belong under the label above pass an empty label, and three empty values make a
    // spacer.
    const auto add = [this](TextId label, TextId subLabel, const std::u16string& text)
    {
        CDUIListBoxItem row;
        row.SetColumnText(0, label.Get());
        row.SetColumnText(1, subLabel.Get());
        row.SetColumnText(2, text);
        summary->AddItem(row);
    };
    const auto score = [](const CompetitionScore& each)
    {
        return InterfaceText(1333).With(u"win", GroupedNumber(each.won), u"lose", GroupedNumber(each.lost), u"victory",
            GroupedNumber(each.victories));
    };
    using Records = CompetitionRecords;
    const CompetitionScore& tournament = records->scores[Records::kTournament];
    const CompetitionScore& relay = records->scores[Records::kRelay];
    // A copy, unlike the two references above, because it is added to. It starts with the league
    // and gains the other scores only where their rows are shown, so the last row agrees with
    // those above it.
    CompetitionScore total = records->scores[Records::kLeague];
    if (!IsSwitchedOff(LIMIT_WEEKEND))
    {
        add(InterfaceText(2065), InterfaceText(1743), score(tournament));
        add({}, InterfaceText(2671), score(relay));
        add({}, {}, {});
        // The braces rely on the order won, lost, victories: 3, 1, 0 and 2, 2, 1 make 5, 3, 1.
        for (const CompetitionScore& each : { tournament, relay })
            total = { total.won + each.won, total.lost + each.lost, total.victories + each.victories };
    }
    const cltMsg* const told = FindKeptMsg(GAMEMSG_RESPONSE_BFTEAMLEAGUETOTALRECORDINFO);
    // The team rows need a kept answer, the switch on and at least one win or loss; a player who
    // has not fought in a team sees no rows of zeros.
    if (const auto team = told ? told->Body<TeamLeagueRecord>() : std::nullopt;
        team && !IsSwitchedOff(LIMIT_LEAGUE3) &&
        std::ranges::any_of(team->scores, [](const TeamLeagueRecord::Score& each) { return each.won || each.lost; }))
    {
        const auto teamScore = [](const TeamLeagueRecord::Score& each)
        {
            return InterfaceText(5084).With(
                u"win", GroupedNumber(each.won), u"lose", GroupedNumber(each.lost), u"$win2", each.streak);
        };
        add(InterfaceText(5068), InterfaceText(1190), teamScore(team->scores[0]));
        add({}, InterfaceText(1191), teamScore(team->scores[1]));
        add(InterfaceText(5069), {},
            InterfaceText(5072).With(u"$Rating1", team->ratings[0], u"$Rating2", team->ratings[1]));
        // Only wins and losses are added. A streak is no count of victories, so that sum passes
        // through unchanged.
        for (const TeamLeagueRecord::Score& each : team->scores)
            total = { total.won + each.won, total.lost + each.lost, total.victories };
    }
    // Read from the records again, since total may hold the other competitions by now.
    add(InterfaceText(120), InterfaceText(1189),
        InterfaceText(1193).With(u"win", GroupedNumber(records->scores[Records::kLeague].won), u"lose",
            GroupedNumber(records->scores[Records::kLeague].lost)));
    const LeagueRecord league = GetOwnLeague();
    const char16_t* const className = GetLeagueClassName(league.leagueClass);
    add({}, InterfaceText(1370), className ? className : u"");
    // Held within the array, because the count below walks that many entries of isWon.
    const int32_t fights = std::clamp(league.count, 0, LeagueRecord::kResults);
    const auto won =
        int32_t(std::count_if(league.isWon, league.isWon + fights, [](uint8_t each) { return each != 0; }));
    // Multiplied before dividing, as whole numbers would otherwise give 0: 7 of 9 makes 700 / 9 =
    // 77. Without fights the share is 0, which avoids dividing by zero.
    add({}, InterfaceText(1182),
        InterfaceText(1371).With(
            u"$win", won, u"$lose", fights - won, u"$per", fights ? 100 * won / fights : 0, u"$count", fights));
    add(InterfaceText(1334), InterfaceText(1183), score(total));
}

void CFTournamentInfoDlg::FillRecentList()
{
    for (int32_t i = 0; i < int32_t(std::size(tabs)); i++)
        tabs[i]->SetTexture(i == tab ? u"DUI/Button/Button_5X21_Tab_01.tga" : u"DUI/Button/Button_5X21_Tab_00.tga");
    recent->RemoveAllItems();
    // Tabs 1 and 2 become lists 0 and 1. On tab 0 without records the list stays empty.
    if (tab > 0)
        ListTeamMatches(tab - 1);
    else if (const auto records = Records())
        ListResults(*records);
}

void CFTournamentInfoDlg::AddResult(
    const std::u16string& name, bool isWon, const char16_t* how, const char16_t* type, int64_t when)
{
    const SysTime time = ToLocalTime(when);
    const std::u16string tip = ToolTipText(85).With(
        u"type", type, u"$month", time.month, u"$day", time.day, u"$hour", time.hour, u"$min", time.minute);
    CDUIListBoxItem row;
    // Counted before the row is added, so the first is 1, and results that were skipped leave no
    // gap in the numbers.
    row.SetColumnText(0, Format(u"%d", recent->GetCount() + 1));
    row.SetColumnText(1, name);
    row.SetColumnText(2, InterfaceText(isWon ? 1195 : 1196).Get());
    row.SetColumnText(3, how);
    // The same tip goes to all four columns, so it does not matter which one the mouse is over.
    for (int32_t column = 0; column < 4; column++)
        row.SetColumnLongText(column, tip.c_str());
    recent->AddItem(row);
}

void CFTournamentInfoDlg::ListResults(const CompetitionRecords& records)
{
    constexpr size_t maxRows = 50;
    constexpr int32_t details = 3;
    // The place is the detail's value, not the order of the text numbers: detail 1 reads 1199
    // after a win and 1201 after a loss.
    constexpr TextId wonBy[details] = { InterfaceText(1197), InterfaceText(1199), InterfaceText(1198) };
    constexpr TextId lostBy[details] = { InterfaceText(1202), InterfaceText(1201), InterfaceText(1200) };
    std::vector<CompetitionResult> results;
    // Entries without a time are left out. Working on a copy also lets the sort leave the records
    // as they are.
    std::ranges::copy_if(
        records.results, std::back_inserter(results), [](const CompetitionResult& each) { return each.time > 0; });
    // Newest first, so that the limit of 50 cuts off the oldest.
    std::ranges::sort(results, std::greater(), &CompetitionResult::time);
    // The 50 are taken before the type is tested, so results of a type that is turned off use up
    // places and the list can be shorter.
    for (const CompetitionResult& each : results | std::views::take(maxRows))
    {
        const char16_t* const type = FindTypeName(each.type);
        if (!type)
            continue;
        const std::u16string name(each.name);
        // A count above 0 is told along with the name, otherwise the name stands alone. A detail
        // of 3 or more has no text and leaves the column empty.
        AddResult(each.count > 0 ? ToolTipText(88).With(u"name", name, u"$num", each.count) : name, each.isWon,
            each.detail < details ? (each.isWon ? wonBy : lostBy)[each.detail].Get() : u"", type, each.time);
    }
}

// Matches against one and against a team of three stand apart.
void CFTournamentInfoDlg::ListTeamMatches(int32_t list)
{
    constexpr int32_t teamOfThree = 1, othersInTeam = 2;
    for (const TeamLeagueResult& each : pclClient->GetTeamLeagueData().GetResults(list))
    {
        // The first name that is filled in stands for the whole side; if none is, the general text
        // above remains. In the list for three it is followed by the 2 others.
        const auto named = std::ranges::find_if(each.names, [](const TextField<24>& name) { return !name.empty(); });
        std::u16string name = CharInfoText(1279).Get();
        if (named != std::end(each.names))
            name = list == teamOfThree ? ToolTipText(88).With(u"name", *named, u"$num", othersInTeam)
                                       : InterfaceText(1927).With(u"charname", *named);
        // Any result other than 1 is shown as lost.
        AddResult(name, each.result == 1, u"", InterfaceText(each.kind == 0 ? 1190 : 1191).Get(), each.time);
    }
}
