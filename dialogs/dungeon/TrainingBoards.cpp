/*
 * Fills three windows about the training dungeon: one round's points and prize, the table of a
 * whole run, and a paged ranking. ShowRound and ShowRecord each fill their window in one call;
 * ShowRecord also reads the rounds from the dungeon manager, which must know them by then. The
 * run's window leads on to the ranking, which requests its data in OnCreate, stores the answer in
 * SetRanking and redraws from that store in ShowPage. Ranks count from 0 in the data and from 1 on
 * screen.
 */
#include "dialogs/dungeon/TrainingBoards.h"

#include "dialogs/pvp/RankBoard.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/dungeon/cltMaxlev_IndunManagerClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"

#include <algorithm>

static constexpr Color kLit = 0xFF3DBCF2;

// --- A round ---------------------------------------------------------------------------------------------------------

const DialogLayout& cltMaxLevIndunDlg::Layout() const
{
    using D = cltMaxLevIndunDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14464, u"imagestatic_Title", kNoMouse),
        Unnamed<CDUIImageStatic>(14461, u"imagestatic_Itemexpain", kNoMouse),
        Unnamed<CDUIImageStatic>(14462, u"imagestatic_Item", kNoMouse),
        Unnamed<CDUIImageStatic>(14463, u"imagestatic_RewardItem", kNoMouse | kHidden),
        Bind<&D::title>(14455, u"colorstatic_StageOver"),
        Unnamed<CDUIColorStatic>(14456, u"colorstatic_ItemExpain"),
        Unnamed<CDUIColorStatic>(14457, u"colorstatic_TotalGetPoint"),
        Bind<&D::allPoints>(14458, u"colorstatic_Point"),
        Unnamed<CDUIColorStatic>(14459, u"colorstatic_GetItem"),
        Bind<&D::rewardText>(14460, u"colorstatic_GetRewardItem"),
        CloseButton(u"button_close", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(14465, u"button_Ok", Click<&D::CloseDialog>),
        Bind<&D::reward>(14466, u"listview_RewardItem"),
        Bind<&D::points>(14467, u"statictext_stagepoint"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FMaxlev_Indun/DLG_Maxlev_Indun_StageOver.ddf",
        .dialog = u"dialog_StageOver",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(cltMaxLevIndunDlg, cltMaxLevIndunDlg::kId);

// Works downwards and may stop early: without points just position and title are set, and without
// a usable reward the prize is left alone.
void cltMaxLevIndunDlg::ShowRound(const TrainingRoundClear& round, int32_t missionPoints)
{
    SetPosition(337, 170);
    title->SetText(InterfaceText(5690).With(u"$Stage", round.round));
    if (round.points < 1)
        return;
    std::u16string lines;
    // What the player had before this round: 500 in all, with 100 for the round and 50 for
    // monsters, leaves 350. missionPoints comes separately and is not taken off.
    const int32_t before = round.allPoints - round.points - round.monsterPoints;
    // Round 1 has no earlier round to tell of.
    if (round.round > 1)
        lines += InterfaceText(5734).With(u"$PreStage", round.round - 1, u"$PreStagePoint", before) + u"\n";
    if (round.monsterPoints > 0)
        lines += InterfaceText(5735).With(u"$Stage", round.round, u"$MONStagePoint", round.monsterPoints) + u"\n";
    // This line is always there. The optional lines before it end with a line break and the one
    // after it begins with one, so the text has no empty line at either end.
    lines += InterfaceText(5691).With(u"$Stage", round.round, u"$StagePoint", round.points);
    if (missionPoints > 0)
        lines += u"\n" + InterfaceText(5759).With(u"$Stage", round.round, u"$MPoint", missionPoints);
    points->SetText(lines);
    allPoints->SetText(InterfaceText(5694).With(u"$SumStagePoint", round.allPoints));

    const std::u16string& name = ItemName(round.reward);
    // An empty name or a count below 1 means there is no prize to show.
    if (name.empty() || round.reward.count < 1)
        return;
    SetItemAt(*reward, 0, round.reward);
    rewardText->SetText(InterfaceText(5692).With(u"$Stage", round.round, u"StageItem", name));
}

// --- The whole run ---------------------------------------------------------------------------------------------------

static constexpr int32_t kCaptions = 6;

const DialogLayout& cltMaxLevIndun_MyRankingDlg::Layout() const
{
    using D = cltMaxLevIndun_MyRankingDlg;
    // The columns match the five cells ShowRecord gives to RankRow: round, points, monster points,
    // mission points and a sum.
    static constexpr ListColumn columns[] = { { 70, kLineCentre, InterfaceText(5766) },
        { 140, kLineCentre, InterfaceText(5767) }, { 105, kLineCentre, InterfaceText(5768) },
        { 105, kLineCentre, InterfaceText(5769) }, { 110, kLineCentre, InterfaceText(4293) } };
    // Each puts these into the %s of the name, so one binding covers imagestatic_listinfo00 to
    // imagestatic_listinfo05.
    static constexpr const char16_t* captions[] = { u"0", u"1", u"2", u"3", u"4", u"5" };
    static_assert(std::size(captions) == kCaptions);
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14513, u"imagestatic_Title", kNoMouse),
        Unnamed<CDUIImageStatic>(14512, u"imagestatic_NewRankBG", kNoMouse),
        Unnamed<CDUIImageStatic>(14511, u"imagestatic_listboxbg", kNoMouse),
        Unnamed<CDUIImageStatic>(14514, u"imagestatic_menutitle", kNoMouse),
        Unnamed<CDUIImageStatic>(14515, u"imagestatic_listinfo0%s", Each{ captions }, kNoMouse),
        Unnamed<CDUIColorStatic>(14499, u"colorstatic_Title"),
        Bind<&D::newPoints>(14500, u"statictext_NewRank", kLineCentre),
        Bind<&D::rounds>(14501, u"colorstatic_ClearStage"),
        Unnamed<CDUIColorStatic>(14502, u"colorstatic_GetCurrentPoint"),
        Bind<&D::time>(14503, u"colorstatic_GetPoint"),
        Bind<&D::prize>(14504, u"colorstatic_MyBestRank"),
        Bind<&D::bestRank>(14505, u"colorstatic_MyBestRanking"),
        Unnamed<CDUIColorStatic>(14506, u"colorstatic_Page"),
        Unnamed<CDUIButton>(14522, u"button_OK", Click<&D::CompareWithOthers>),
        Unnamed<CDUIButton>(14523, u"button_Close", Click<&D::CloseDialog>),
        Bind<&D::list>(14530, u"listbox_list", Columns(columns)),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FMaxlev_Indun/DLG_Maxlev_Indun_MyRanking.ddf",
        .dialog = u"dialog_IndunRecord",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(cltMaxLevIndun_MyRankingDlg, cltMaxLevIndun_MyRankingDlg::kId);

void cltMaxLevIndun_MyRankingDlg::CompareWithOthers()
{
    pclClient->GetOrOpenDialog<cltMaxLevIndun_RankingDlg>();
    CloseDialog();
}

// Writes a row for each round, then one for the prize points and one for the totals. The rounds
// and the prize come from the manager, the overall points, time and best rank from the record.
void cltMaxLevIndun_MyRankingDlg::ShowRecord(const TrainingRecord& record)
{
    constexpr int32_t minute = 60'000;
    const cltMaxlev_IndunManagerClient& training = pclClient->GetMaxlevIndunManager();
    list->SetTextColor(kLit);
    // Rows of an earlier call would otherwise stay above the new ones.
    list->RemoveAllItems();
    // Column sums for the last row. The overall total in that row is not added up here but taken
    // from the record.
    struct
    {
        int64_t points = 0, monsterPoints = 0, missionPoints = 0;
    } sum;
    constexpr int32_t usualRounds = 9; // those that were not reached stay empty
    // Runs to the larger of the reached rounds and 9, and ends at the first number the manager
    // does not know. With all of them known, 4 reached rounds give four filled and five empty
    // rows, and 12 give twelve filled ones.
    for (int32_t number = 1; number <= std::max(record.rounds, usualRounds) && training.GetRound(number); number++)
    {
        if (number > record.rounds)
        {
            list->AddItem(CDUIListBoxItem());
            continue;
        }
        const auto& [reward, points, monsterPoints, missionPoints] = *training.GetRound(number);
        // points is widened first, so the three are added in 64 bits.
        list->AddItem(RankRow(Format(u"%d%s", number, InterfaceText(5766).Get()), points, monsterPoints, missionPoints,
            int64_t(points) + monsterPoints + missionPoints));
        sum.points += points;
        sum.monsterPoints += monsterPoints;
        sum.missionPoints += missionPoints;
    }
    // The prize has a value in the last column alone; dashes fill the three before it.
    const std::u16string none = u"-";
    list->AddItem(RankRow(InterfaceText(5995), none, none, none, training.GetPrizePoints()));
    list->AddItem(RankRow(InterfaceText(5996), sum.points, sum.monsterPoints, sum.missionPoints, record.points));

    const std::u16string points = InterfaceText(5771).With(u"$CPOINT", record.points);
    newPoints->SetText(points);
    rounds->SetText(InterfaceText(5772).With(u"$Rstage", record.rounds));
    // Whole minutes, rounded down: 150,000 ms show as 2.
    time->SetText(Format(u"%s(%s)", points, texts::Minutes.With(u"$minute", record.milliseconds / minute)));
    // A negative rank leaves the text alone, and rank 0 shows as 1. Widening keeps the + 1 from
    // overflowing.
    if (record.bestRank >= 0)
        bestRank->SetText(InterfaceText(5770).With(u"$NRANK", int64_t(record.bestRank) + 1));
    if (const std::u16string& name = ItemName(training.GetPrize()); !name.empty())
        prize->SetText(InterfaceText(5776).With(u"ITEMNAME", name, u"$NUM", int32_t(training.GetPrize().count)));
}

// --- All servers -----------------------------------------------------------------------------------------------------

const DialogLayout& cltMaxLevIndun_RankingDlg::Layout() const
{
    using D = cltMaxLevIndun_RankingDlg;
    static constexpr ListColumn columns[] = { { 70, kLineCentre, texts::Number }, { 220, kLineCentre, texts::Name },
        { 130, kLineCentre, InterfaceText(1840) }, { 130, kLineCentre, InterfaceText(5706) } };
    static constexpr const char16_t* captions[] = { u"0", u"1", u"2", u"3", u"4", u"5" };
    static_assert(std::size(captions) == kCaptions);
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14481, u"imagestatic_Title", kNoMouse),
        Unnamed<CDUIImageStatic>(14480, u"imagestatic_NewRankBG", kNoMouse),
        Unnamed<CDUIImageStatic>(14479, u"imagestatic_listboxbg", kNoMouse),
        Unnamed<CDUIImageStatic>(14482, u"imagestatic_menutitle", kNoMouse),
        Unnamed<CDUIImageStatic>(14483, u"imagestatic_listinfo0%s", Each{ captions }, kNoMouse),
        Unnamed<CDUIColorStatic>(14468, u"colorstatic_Title"),
        Bind<&D::newRank>(14469, u"statictext_NewRank", kLineCentre),
        Bind<&D::rounds>(14470, u"colorstatic_ClearStage"),
        Bind<&D::bestPoints>(14472, u"colorstatic_MyBestRank"),
        Bind<&D::bestRank>(14473, u"colorstatic_MyBestRanking"),
        PageText<&D::pager>(14474, u"colorstatic_Page"),
        Unnamed<CDUIButton>(14490, u"button_OK", Click<&D::CloseDialog>),
        Unnamed<CDUIButton>(14491, u"button_Close", Click<&D::CloseDialog>),
        PageButton<&D::pager, -1, &D::ShowPage>(14492, u"button_Pre"),
        PageButton<&D::pager, +1, &D::ShowPage>(14493, u"button_Next"),
        Bind<&D::list>(14498, u"listbox_list", Columns(columns)),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FMaxlev_Indun/DLG_Maxlev_Indun_Record2.ddf",
        .dialog = u"dialog_IndunRecord",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(cltMaxLevIndun_RankingDlg, cltMaxLevIndun_RankingDlg::kId);

static constexpr int32_t kPerPage = 10;

void cltMaxLevIndun_RankingDlg::OnCreate()
{
    constexpr uint8_t forTheBoard[2] = {};
    list->SetTextColor(kLit);
    // An empty pager to begin with: the page buttons can be clicked while the answer is on its
    // way, and ranks has no entries yet.
    pager.SetCount(0, 1);
    Send(GAMEMSG_REQUEST_MAXLEV_INDUN_PERSONINFOGET, forTheBoard);
}

// The message holds the player's own record at offset 4 and the list right behind it. ranks, own
// and pager have to be set before ShowPage, which reads all three.
void cltMaxLevIndun_RankingDlg::SetRanking(const cltMsg& msg)
{
    constexpr int32_t ownRecord = 4, max = 100;
    ranks.clear();
    // Takes at most 100 records, which fill ten pages, and leaves out those with a negative rank.
    for (const MaxLevelRank& entry : msg.Records<MaxLevelRank>(ownRecord + int32_t(sizeof own), max))
        if (entry.rank >= 0)
            ranks.push_back(entry);
    const auto first = msg.Records<MaxLevelRank>(ownRecord, 1);
    // A message without an own record resets own, so values of an earlier answer do not linger.
    own = first.empty() ? MaxLevelRank{} : first[0];
    pager.SetCount(int32_t(ranks.size()), kPerPage);
    pager.SetPage(0);
    ShowPage();

    // Two dashes stand for no rank. Both newRank and bestRank get this text.
    const std::u16string rank = own.rank < 0 ? u"--" : Format(u"%d", int64_t(own.rank) + 1);
    newRank->SetText(InterfaceText(5707).With(u"NEWRANK", rank));
    // scores[1] holds the rounds and scores[0] the points, here and in the list.
    rounds->SetText(InterfaceText(5697).With(u"$STAGE", own.scores[1]));
    bestPoints->SetText(InterfaceText(5699).With(u"$TOPPOINT", own.scores[0]));
    bestRank->SetText(InterfaceText(5701).With(u"TOPRANK", rank));
}

void cltMaxLevIndun_RankingDlg::ShowPage()
{
    // Rank text, name and server are passed apart from the entry, because the player's own row
    // takes its name and server from the client.
    const auto row = [](const std::u16string& rank, std::u16string_view name, int32_t server, const MaxLevelRank& entry)
    {
        return RankRow(
            rank, Format(u"%s(%s)", name, NameOfServer(server)), GroupedNumber(entry.scores[0]), entry.scores[1]);
    };
    list->RemoveAllItems();
    // Ten turns on any page: on the third page of 23 ranks, First() is 20 and End() is 23, so
    // three rows are filled and seven stay empty.
    for (int32_t i = pager.First(); i < pager.First() + kPerPage; i++)
    {
        if (i >= pager.End()) // the own row keeps its place
        {
            list->AddItem(CDUIListBoxItem());
            continue;
        }
        const MaxLevelRank& entry = ranks[size_t(i)];
        list->AddItem(row(Format(u"%d", int64_t(entry.rank) + 1), entry.name, entry.server, entry));
    }
    // Added whatever the page, from own and not from ranks, so the player sees himself even when
    // he is far down or has no rank.
    CDUIListBoxItem self =
        row(own.rank < 0 ? u"--" : Format(u"%d", int64_t(own.rank) + 1), OwnName(), pclClient->GetOwnServer(), own);
    ColourAsOwn(self);
    list->AddItem(self);
}
