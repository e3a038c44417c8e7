// The league's best, the winners of the weekly tournaments, and the best teams.
#include "base/NamedText.h"
#include "dialogs/league/LeagueNames.h"
#include "dialogs/pvp/RankBoards.h"
#include "game/KeptMsg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/common/cltLimitManager.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>

namespace
{
    // These values are the data of the entries in the choice; GetChoice gives them back, or -1
    // when nothing is selected.
    enum Board : int32_t
    {
        kLeague = 0,
        kWeekly = 2,
        kTeams = 3, // no choice of today's game
    };

    constexpr ListColumn kLeagueColumns[] = { { 37, kLineCentre, texts::Number }, { 210, kLineCentre, texts::Name },
        { 60, kLineCentre, InterfaceText(1370) }, { 65, kLineCentre, InterfaceText(1840) },
        { 57, kLineCentre, InterfaceText(1223) }, { 62, kLineCentre, InterfaceText(1841) },
        { 42, kLineCentre, texts::Level }, { 206, kLineCentre, InterfaceText(249) } };
    constexpr ListColumn kWeeklyColumns[] = { { 119, kLineCentre, InterfaceText(2071) },
        { 110, kLineCentre, texts::Name }, { 40, kLineCentre, InterfaceText(2073) },
        { 150, kLineCentre, InterfaceText(2075) }, { 50, kLineCentre, InterfaceText(1370) },
        { 50, kLineCentre, texts::Level }, { 105, kLineCentre, InterfaceText(249) },
        { 105, kLineCentre, InterfaceText(1319) } };
    constexpr ListColumn kTeamColumns[] = { { 37, kLineCentre, texts::Number }, { 150, kLineCentre, texts::Name },
        { 60, kLineCentre, InterfaceText(4797) }, { 65, kLineCentre, InterfaceText(4482) },
        { 57, kLineCentre, texts::Level }, { 100, kLineCentre, InterfaceText(249) },
        { 100, kLineCentre, InterfaceText(1319) }, { 100, kLineCentre, texts::Where } };
    // Switch picks one of the three tables with a conditional expression and takes its size. That
    // works only while all are arrays of one type, so a column added to one table must be added to
    // the others.
    static_assert(std::size(kWeeklyColumns) == std::size(kLeagueColumns));
    static_assert(std::size(kTeamColumns) == std::size(kLeagueColumns));

    std::u16string ClassName(int32_t leagueClass)
    {
        // The name may be null, from which no string may be built.
        const char16_t* const name = GetLeagueClassName(leagueClass);
        return name ? name : u"";
    }
    std::u16string OrDash(std::u16string_view text) { return text.empty() ? u"-" : std::u16string(text); }
    std::u16string Percent(float rate)
    {
        // The fraction is cut off, not rounded: 66.7 gives 66. Rates above 100 are held at 100,
        // and what is not above 0 gives 0.
        return InterfaceText(1865).WithValues(rate > 0 ? int32_t(std::min(rate, 100.0f)) : 0); // also when it is none
    }
}

const DialogLayout& CFLeagueRankDlg::Layout() const
{
    using D = CFLeagueRankDlg;
    // Made from the league's columns, so that a width changed there moves the player's own row
    // too.
    static constexpr auto ownColumns = Untitled(kLeagueColumns);
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6259, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(6260, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(6261, u"statictext_leaguetype"),
        Bind<&D::choice>(6262, u"combobox_leaguetype", Change<&D::Switch>),
        Unnamed<CDUIButton>(6263, u"button_search", Click<&RankBoard::Search>),
        Bind<&D::ranks>(6264, u"listbox_rank", Columns(kLeagueColumns)),
        PageButton<&D::pager, -1, &RankBoard::AskForPage>(6265, u"button_rankprev"),
        PageText<&D::pager>(6266, u"statictext_pagecount"),
        PageButton<&D::pager, +1, &RankBoard::AskForPage>(6267, u"button_ranknext"),
        Bind<&D::own>(6268, u"listbox_myrank", Columns(ownColumns)),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/HallofFame/DLG_LeagueRank.ddf", .dialog = u"dialog_leaguerank", .controls = controls
    };
    return layout;
}

void CFLeagueRankDlg::OnCreate()
{
    // The base class prepares the lists and fills the choice first. The answer to the request
    // below is not handled here: ShowOwnRank looks it up among the kept messages.
    RankBoard::OnCreate();
    if (const cltCharClient* const self = FindOwnChar()) // the last fights may have changed it
        Send(GAMEMSG_REQUEST_TMRECORDINFO, self->GetCharUnique());
}

void CFLeagueRankDlg::FillChoice()
{
    choice->AddTextItem(InterfaceText(120).Get(), kLeague);
    // The label depends on whether the server stands among several, but the entry's data is the
    // same, so the rest of the code need not tell them apart.
    choice->AddTextItem(
        InterfaceText(pclClient->HasServerAttribute(kServerSeveralServers) ? 2069 : 2068).Get(), kWeekly);
}

// What stood there before another board was looked at may be old.
void CFLeagueRankDlg::Show()
{
    SetVisible(true);
    Switch();
}

// Gives the list the columns of the chosen board and empties both lists. The rows come only with a
// search, as cells of one board would stand under the titles of another.
void CFLeagueRankDlg::Switch()
{
    const auto& columns = GetChoice() == kLeague   ? kLeagueColumns
                          : GetChoice() == kWeekly ? kWeeklyColumns
                                                   : kTeamColumns;
    SetColumns(*ranks, columns);
    if (GetChoice() == kWeekly && pclClient->HasServerAttribute(kServerSeveralServers))
        ranks->SetColumnTitle(int32_t(std::size(columns)) - 1, texts::Where.Get());
    SetRows({});
    own->RemoveAllItems();
}

void CFLeagueRankDlg::RequestRanks()
{
    const bool isWeekly = GetChoice() == kWeekly;
    // Whatever is not the weekly board asks for the league's list.
    Send(isWeekly ? GAMEMSG_REQUEST_HALLOFFAME_WTMRECORD : GAMEMSG_REQUEST_HALLOFFAME_LEAGUERANKLIST, int32_t(0));
}

static bool IsOwn(int32_t person)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    return self && self->GetPersonId().value == person;
}

// Fills the board from the server's list and finds the player's own rank on the way. The records
// follow a leading 32-bit number, and at most kEntries of them are read.
void CFLeagueRankDlg::SetLeagueRankList(const cltMsg& msg)
{
    if (GetChoice() != kLeague) // another board has been chosen since
        return;
    std::vector<CDUIListBoxItem> rows;
    // Stays 0 when the player is not on the list; ShowOwnRank then writes a text in place of the
    // number.
    int32_t ownRank = 0;
    for (const LeagueRank entry : msg.Records<LeagueRank>(int32_t(sizeof(int32_t)), kEntries))
    {
        // The first entry without a rank ends the list.
        if (entry.rank < 1)
            break;
        if (IsOwn(entry.person))
            ownRank = entry.rank;
        rows.push_back(RankRow(entry.rank, entry.name, ClassName(entry.leagueClass), entry.points,
            Percent(entry.winRate), entry.won + entry.lost, entry.level, entry.guild));
        ColourByRank(rows.back(), entry.rank);
    }
    SetRows(std::move(rows));
    ShowOwnRank(ownRank);
}

// Builds the player's row from his own record, not from the list, so he has one even when he is
// not among the best.
void CFLeagueRankDlg::ShowOwnRank(int32_t rank)
{
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    const cltMsg* const kept = FindKeptMsg(GAMEMSG_RESPONSE_TMRECORDINFO);
    const auto records = kept ? kept->Body<CompetitionRecords>() : std::nullopt;
    // Without a kept answer, or with the league switched off, the score is a default one.
    const CompetitionScore score =
        records && !IsSwitchedOff(LIMIT_LEAGUE3) ? records->scores[CompetitionRecords::kLeague] : CompetitionScore();
    // Added in 64 bits, so that the sum of two large counts cannot overflow.
    const int64_t fights = int64_t(score.won) + score.lost;
    // A victory counts 2 points and a defeat takes 1 away: 10 won and 4 lost give 16 points, 14
    // fights and 71 percent. With 1 won and 5 lost the points are -3. Without fights the rate is
    // 0, which avoids a division by zero.
    CDUIListBoxItem row = RankRow(rank > 0 ? Format(u"%d", rank) : std::u16string(InterfaceText(1855).Get()), OwnName(),
        ClassName(GetOwnLeague().leagueClass), 2 * int64_t(score.won) - score.lost,
        Percent(fights > 0 ? 100 * float(score.won) / float(fights) : 0), fights, self->GetLevel());
    ColourAsOwn(row);
    SetOwnRow(row);
}

// Unlike the league's list, these records start at the very beginning of the message, and a level
// of 0 ends them. The cells must keep the order of kWeeklyColumns.
void CFLeagueRankDlg::SetWeeklyTournamentRecord(const cltMsg& msg)
{
    if (GetChoice() != kWeekly)
        return;
    const bool isShared = pclClient->HasServerAttribute(kServerSeveralServers);
    std::vector<CDUIListBoxItem> rows;
    for (const WeeklyRank entry : msg.Records<WeeklyRank>(0, kEntries))
    {
        if (entry.level == 0)
            break;
        const SysTime time = ToLocalTime(entry.time);
        // Indexed by the entry's result: 0 takes the first text, 1 the second. Any other value
        // gets a default TextId instead of reading past the array.
        const TextId results[] = { InterfaceText(2074), InterfaceText(2073) };
        rows.push_back(RankRow(InterfaceText(2072).With(u"%yy", Format(u"%d", time.year), u"$mm", time.month, u"$dd",
                                   time.day, u"$hour", time.hour, u"$min", time.minute),
            entry.name, entry.result < std::size(results) ? results[entry.result] : TextId(),
            InterfaceText(1333).With(u"$win", entry.won, u"$lose", entry.lost, u"$victory", entry.victories),
            ClassName(entry.leagueClass), entry.level, OrDash(entry.guild),
            isShared ? std::u16string(entry.server) : OrDash(entry.nation)));
    }
    SetRows(std::move(rows));
}

void CFLeagueRankDlg::SetTeamLeagueResult(const cltMsg& msg)
{
    std::vector<CDUIListBoxItem> rows;
    // An entry without a rank or a name is passed over here and does not end the list, so later
    // ones still appear.
    for (const TeamLeagueRank entry : msg.Records<TeamLeagueRank>(int32_t(sizeof(int32_t)), kEntries))
        if (entry.rank > 0 && !entry.name.empty())
            rows.push_back(RankRow(entry.rank, entry.name, entry.victories, entry.points, entry.level, entry.guild,
                entry.nation, NameOfServer(entry.who.GetServer())));
    SetRows(std::move(rows));
}
