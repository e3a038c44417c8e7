/*
 * Holds eleven ranking boards as child windows and shows one of them at a time, chosen by a row of
 * tabs and, for some tabs, a second row of sub tabs. A press is matched by button id against two
 * tables and goes to SelectTab or SelectSubTab, which remember the choice, call ShowBoard and then
 * mark the buttons. Messages with rankings are handed to the board they belong to, and two of them
 * also turn to the dungeons tab. The boards are made in OnCreate and must exist before a tab is
 * selected.
 */
#include "dialogs/pvp/CFHallofFameDlg.h"

#include "dialogs/event/CFHallMaxLevIndunRankDlg.h"
#include "dialogs/pvp/RankBoards.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/event/cltEventSwitchTable.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/cltDUIManager.h"

namespace
{
    // SelectTab is public and takes a plain number, so renumbering these would change what its
    // callers ask for. No tab has the number 3.
    enum Tab : int32_t
    {
        kLeague = 0,
        kDungeons = 1,
        kServerFights = 2,
        kHighestDungeon = 4,
        kBattleGround = 5,
        kStage = 6,
    };
    enum SubTab : int32_t
    {
        // Equal to the starting value of subTab, and used for tabs that have no second row.
        kNone = -1,
        kBattlefield = 0,
        kGuilds = 1,
        kNations = 2,
        kOwnGuild = 3,
        kPersons = 4,
        kRaidGroups = 5,
        kFame = 6,
        kServerResults = 7,
        kHighest = 9,
    };

    // One row for each tab: its button, its number, the text that explains it and the sub tab it
    // opens with. A tab with kNone here needs its board named in SelectTab.
    constexpr struct
    {
        int32_t button, tab, explanation, firstSubTab;
    } kTabs[] = { { 6243, kLeague, 1848, kNone }, { 6244, kDungeons, 1849, kBattlefield },
        { 6245, kServerFights, 4422, kFame }, { 6255, kHighestDungeon, 5756, kHighest },
        { 6257, kBattleGround, 6304, kNone }, { 6258, kStage, 6305, kNone } };
    // Ties each sub tab to its button and to the tab under which that button is visible. Button
    // 6256 has no click handler in the layout; it is the only one under its tab and is selected as
    // soon as the tab opens.
    constexpr struct
    {
        int32_t button, tab, subTab;
    } kSubTabs[] = { { 6242, kDungeons, kBattlefield }, { 6246, kDungeons, kGuilds }, { 6247, kDungeons, kNations },
        { 6248, kDungeons, kOwnGuild }, { 6250, kDungeons, kPersons }, { 6251, kDungeons, kRaidGroups },
        { 6252, kServerFights, kFame }, { 6253, kServerFights, kServerResults }, { 6256, kHighestDungeon, kHighest } };
}

const DialogLayout& CFHallofFameDlg::Layout() const
{
    using D = CFHallofFameDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6237, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(6238, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(6239, u"statictext_title"),
        Unnamed<CDUIStatic>(6240, u"statictext_title_1"),
        Bind<&D::explanation>(6241, u"colorstatic_explain"),
        Unnamed<CDUIButton>(6242, u"button_battlefieldrank", Click<&D::PressSubTab>),
        Unnamed<CDUIButton>(6243, u"button_leaguerank", Click<&D::PressTab>),
        Unnamed<CDUIButton>(6244, u"button_guildindunrank", Click<&D::PressTab>),
        Unnamed<CDUIButton>(6245, u"button_bfserverfightrank", Click<&D::PressTab>),
        Unnamed<CDUIButton>(6246, u"button_guildrank", Click<&D::PressSubTab>),
        Unnamed<CDUIButton>(6247, u"button_nationrank", Click<&D::PressSubTab>),
        Unnamed<CDUIButton>(6248, u"button_guildinfo", Click<&D::PressSubTab>),
        Bind<&D::place>(6249, u"imagestatic_childpos", kNoMouse),
        Unnamed<CDUIButton>(6250, u"button_personindunrank", Click<&D::PressSubTab>),
        Unnamed<CDUIButton>(6251, u"button_raidgroupindunrank", Click<&D::PressSubTab>),
        Unnamed<CDUIButton>(6252, u"button_bffamepointrank", Click<&D::PressSubTab>),
        Unnamed<CDUIButton>(6253, u"button_bfserverfightresult", Click<&D::PressSubTab>),
        Unnamed<CDUIButton>(6255, u"button_maxlevindun", Click<&D::PressTab>),
        Unnamed<CDUIButton>(6256, u"button_maxlevindunrank"),
        Unnamed<CDUIButton>(6257, u"button_battlegroundrank", Click<&D::PressTab>),
        Bind<&D::stageTab>(6258, u"button_popstagerank", Click<&D::PressTab>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HallofFame/DLG_HallofFame.ddf",
        .dialog = u"dialog_halloffame",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER };
    return layout;
}
REGISTER_DIALOG(CFHallofFameDlg, CFHallofFameDlg::kId);

void CFHallofFameDlg::OnCreate()
{
    constexpr int32_t stageEvent = 32;
    // All the boards have to be made before SelectTab below, because ShowBoard goes through every
    // one of them without a null test.
    league = CreateChild<CFLeagueRankDlg>();
    battlefield = CreateChild<CFBattleFieldRankListDlg>();
    dungeons = CreateChild<CFDungeonRankListDlg>();
    ownDungeons = CreateChild<CFDungeonRankMyListDlg>();
    personDungeons = CreateChild<CFPersonIndunRankListDlg>();
    raidDungeons = CreateChild<CFRaidGroupIndunRankListDlg>();
    fame = CreateChild<CFBattleFieldFamePointListDlg>();
    serverFights = CreateChild<CFBattleFieldServerFightResultListDlg>();
    highestDungeon = CreateChild<CFHallMaxLevIndunRankDlg>();
    battleGround = CreateChild<CFBattleGroundRankDlg>();
    stage = CreateChild<CFPopStageRankDlg>();
    const cltCharClient* const self = FindOwnChar();
    // The stage tab is offered only while its event is on for the character's level, and not at
    // all without a character.
    stageTab->SetVisible(self && pclClient->GetEventSwitches().IsEventOn(stageEvent, self->GetLevel()));
    // The tab starts at -1, so this counts as a change and shows the first board.
    SelectTab(kLeague);
}

void CFHallofFameDlg::Refresh()
{
    // Only the four dungeon boards are told; the others get their contents from the messages
    // further down.
    for (CDialogInterface* const board :
        std::initializer_list<CDialogInterface*>{ dungeons, ownDungeons, personDungeons, raidDungeons })
        board->Refresh();
}

// --- Tabs ------------------------------------------------------------------------------------------------------------

void CFHallofFameDlg::PressTab(CDUIControl* button)
{
    for (const auto& each : kTabs)
        if (each.button == button->GetId())
            SelectTab(each.tab);
}

void CFHallofFameDlg::PressSubTab(CDUIControl* button)
{
    for (const auto& each : kSubTabs)
        if (each.button == button->GetId())
            SelectSubTab(each.subTab);
}

void CFHallofFameDlg::SelectTab(int32_t wanted)
{
    // Pressing the open tab again changes nothing, so the sub tab chosen under it stays.
    if (wanted == tab)
        return;
    tab = wanted;
    // With this cleared, a tab that starts with kNone makes SelectSubTab return at once. Button
    // 6244 leads to kDungeons and on to the battlefield board, while 6243 leads to kLeague and
    // gets its board below.
    subTab = kNone;
    for (const auto& each : kTabs)
        if (each.tab == tab)
        {
            explanation->SetText(InterfaceText(each.explanation).Get());
            SelectSubTab(each.firstSubTab);
        }
    // These three tabs have no sub tabs, so their boards are shown here; for the others
    // SelectSubTab has already done it.
    if (tab == kLeague)
        ShowBoard(league);
    else if (tab == kBattleGround)
        ShowBoard(battleGround);
    else if (tab == kStage)
        ShowBoard(stage);
    // Needed for the tabs without sub tabs, where SelectSubTab returned before marking anything.
    MarkTabs();
}

void CFHallofFameDlg::SelectSubTab(int32_t wanted)
{
    // While the nations' dungeons are switched off, the board and the selection stay as they were.
    if (wanted == subTab || (wanted == kNations && IsSwitchedOff(LIMIT_NATIONINDUN)))
        return;
    subTab = wanted;
    // Guilds and nations share one board, so its mode has to be set before it is shown.
    if (subTab == kGuilds || subTab == kNations)
        dungeons->SetMode(
            subTab == kNations ? cltGuildIndunMangerClient::OfNation : cltGuildIndunMangerClient::OfGuild);
    // Built anew on each call because it holds the member pointers. A sub tab that is missing here
    // would be marked as selected but leave the former board standing.
    const struct
    {
        int32_t subTab;
        const CDialogInterface* board;
    } boards[] = { { kBattlefield, battlefield }, { kGuilds, dungeons }, { kNations, dungeons },
        { kOwnGuild, ownDungeons }, { kPersons, personDungeons }, { kRaidGroups, raidDungeons }, { kFame, fame },
        { kServerResults, serverFights }, { kHighest, highestDungeon } };
    for (const auto& each : boards)
        if (each.subTab == subTab)
            ShowBoard(each.board);
    MarkTabs();
}

// The pointer is only compared with the list below, so a new board must be added there too; one
// that is not listed would hide all the others and stay unseen itself.
void CFHallofFameDlg::ShowBoard(const CDialogInterface* wanted)
{
    for (CDialogInterface* const board : std::initializer_list<CDialogInterface*>{ league, battlefield, dungeons,
             ownDungeons, personDungeons, raidDungeons, fame, serverFights, highestDungeon, battleGround, stage })
    {
        // Boards are placed on every call, hidden ones too, so they follow the spot that the
        // layout gives them.
        board->SetPosition(place->GetX(), place->GetY());
        if (board == wanted)
            board->Show();
        else
            board->SetVisible(false);
    }
}

void CFHallofFameDlg::MarkTabs()
{
    // The result is used without a test, so each id in the two tables must belong to a CDUIButton
    // in the layout.
    const auto button = [this](int32_t id) { return dynamic_cast<CDUIButton*>(FindControl(id)); };
    for (const auto& each : kTabs)
        button(each.button)->SetSelected(each.tab == tab);
    for (const auto& each : kSubTabs)
    {
        // Sub tab buttons of the other tabs are hidden, so the second row changes with the tab.
        button(each.button)->SetVisible(each.tab == tab);
        button(each.button)->SetSelected(each.subTab == subTab);
    }
}

// --- Answers ---------------------------------------------------------------------------------------------------------

void CFHallofFameDlg::OnLeagueRankList(const cltMsg& msg) { league->SetLeagueRankList(msg); }
void CFHallofFameDlg::OnWeeklyTournamentRecord(const cltMsg& msg) { league->SetWeeklyTournamentRecord(msg); }
void CFHallofFameDlg::OnTeamLeagueResult(const cltMsg& msg) { league->SetTeamLeagueResult(msg); }
void CFHallofFameDlg::OnFamePointList(const cltMsg& msg) { fame->SetFamePointList(msg); }
void CFHallofFameDlg::OnServerFightResultList(const cltMsg& msg) { serverFights->SetResultList(msg); }
void CFHallofFameDlg::OnHighestDungeonRank(const cltMsg& msg) { highestDungeon->SetRanking(msg); }
void CFHallofFameDlg::OnBattleGroundRank(const cltMsg& msg) { battleGround->SetRankList(msg); }
void CFHallofFameDlg::OnPopStageRank(const cltMsg& msg) { stage->SetRankList(msg); }

void CFHallofFameDlg::OnBattleFieldRank(const cltMsg& msg)
{
    battlefield->SetRankList(msg);
    // Coming from another tab, this opens the battlefield board, the first under kDungeons. If
    // that tab is already open, SelectTab returns at once and the current sub tab stays, even when
    // it is another one.
    SelectTab(kDungeons);
}

void CFHallofFameDlg::OnBattleFieldRankDetail(const cltMsg& msg)
{
    if (auto* const detail = pclClient->GetOrOpenDialog<CFBattleFieldRankListDetailDlg>())
    {
        // The members are filled in before the window is shown.
        detail->SetMembers(msg);
        detail->Show();
        pclClient->GetDUIManager().ActivateDialog(detail, false); // above the hall that was clicked
    }
    // Done even if the detail window could not be opened.
    SelectTab(kDungeons);
}
