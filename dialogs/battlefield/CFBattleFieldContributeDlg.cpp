/*
 * Ranks the fighters of each team by merit on a tabbed board, in some battles the servers too, and
 * adds the small button that opens and closes it. Show picks the own team's tab, SelectTab empties
 * the list and has the pager ask, and AskForPage sends the question. The record that comes back
 * goes to SetContribution, which fills the rows. Questions less than a second apart are held back
 * through sent and waits, and Action sends the held one later.
 */
#include "dialogs/battlefield/CFBattleFieldContributeDlg.h"

#include "core/WindowIds.h"
#include "dialogs/battlefield/CFBattleFieldTriggerMissionLineDlg.h"
#include "dialogs/dungeon/RaidMemberLook.h"
#include "game/PlayerNews.h"
#include "game/battlefield/BFTriggerNames.h"
#include "game/battlefield/ServerFights.h"
#include "game/battlefield/cltBFTriggerManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ControlFillers.h"
#include "ui/ListColumns.h"
#include "ui/ShortText.h"

#include <algorithm>

// SetContribution fills these columns by index, 0 to 4, so the order here must match. The first
// width equals kNameWidth, to which names are shortened.
static constexpr ListColumn kPlayerColumns[] = { { 65, kLineLeft, texts::GuildName }, { 27, kLineCentre, texts::Level },
    { 22, kLineCentre, InterfaceText(4471) }, { 74, kLineCentre, TextMgrText(9) },
    { 58, kLineCentre, TextMgrText(23) } };
static constexpr ListColumn kServerColumns[] = { { 130, kLineLeft, InterfaceText(198) },
    { 150, kLineCentre, TextMgrText(9) } };

const DialogLayout& CFBattleFieldContributeDlg::Layout() const
{
    using D = CFBattleFieldContributeDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::tabs>(9870, u"button_ally%d", From(0), Click<&D::SelectTab>),
        Bind<&D::icons>(9879, u"imagestatic_allyicon%d", From(0), kNoMouse),
        Bind<&D::refresh>(9888, u"button_refresh", Click<&D::AskAgain>),
        Bind<&D::list>(9889, u"listbox_contribute", Columns(kPlayerColumns)),
        PageButton<&D::pager, -1, &D::AskForPage>(9890, u"button_prev"),
        PageText<&D::pager>(9891, u"statictext_pagenum"),
        PageButton<&D::pager, +1, &D::AskForPage>(9892, u"button_next"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/BattleField/FBattleFieldContributeDlg/DLG_FBattleFieldContributeDlg.ddf",
        .dialog = u"dialog_FBContribute",
        .controls = controls,
        .actionMs = 500,
        .hidden = true,
        .until = Moment::FightOver
    };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldContributeDlg, CFBattleFieldContributeDlg::kId);

void CFBattleFieldContributeDlg::OnCreate()
{
    constexpr int32_t kTips[] = { 3325, 3326, 4960 };
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    const bool hasServers = room.GetMode() == 1 && room.GetRoomKind() == bf::All;
    // The bools count as 0 or 1. Two teams in mode 1 with bf::All give 2 - 0 + 1 = 3 tabs, the
    // servers on tab 2; three teams in mode 2 give 3 - 1 = 2 tabs and no server tab.
    tabCount = room.GetTeamCount() - (room.GetMode() == 2) + hasServers;
    serverTab = hasServers ? tabCount - 1 : -1;
    for (int32_t i = 0; i < kTabs; i++)
    {
        tabs[i]->SetVisible(i < tabCount);
        icons[i]->SetVisible(i < tabCount);
    }
    for (int32_t i = 0; hasServers && i < int32_t(std::size(kTips)); i++)
        tabs[i]->SetTipText(InterfaceText(kTips[i]).Get());
    if (CDUIButton* const close = GetTitleButton(kCloseButton))
        close->SetVisible(false); // the button that opened it closes it
}

void CFBattleFieldContributeDlg::Show()
{
    const cltBattleFieldRoomInfoClient& room = FieldRoom();
    if (room.GetTeamCount() < 2)
        return CloseDialog(); // there is nobody to compare with
    SetVisible(true);
    // The team number serves directly as the tab index, so tabs stand in the order of the teams,
    // counted from 0.
    SelectTab(room.GetOwnTeam());
}

void CFBattleFieldContributeDlg::SelectTab(int32_t index)
{
    if (index < 0 || index >= tabCount)
        return;
    SelectButton(tabs, index);
    // Emptied at once, so the old tab's rows don't stand under the new one until the answer comes.
    list->RemoveAllItems();
    pager.Ask(0, index);
}

static constexpr uint32_t kPause = 1000; // between two questions

// Sends the question, or only notes that one is waiting. With sent = 5000, a call at 6000 still
// waits and one at 6001 goes out. The difference is unsigned, so it stays right when the clock
// wraps.
void CFBattleFieldContributeDlg::AskForPage(int32_t wanted)
{
    struct Request
    {
        uint8_t team, page;
    };
    waits = sent && pclLogic->GetClock() - sent <= kPause;
    if (waits)
        return;
    // The tab number travels as the team, for the server tab as well.
    Send(kRequestBFContribute, Request{ uint8_t(pager.GetList()), uint8_t(wanted) });
    // At least 1, because 0 means that nothing has been asked yet.
    sent = std::max(pclLogic->GetClock(), 1u);
}

void CFBattleFieldContributeDlg::Action()
{
    // AskForPage clears waits itself once the pause is over. The page and tab are read from the
    // pager now, so after several quick clicks only the last choice is asked for.
    if (waits)
        AskForPage(pager.GetWanted());
    pager.Wake();
    refresh->SetEnabled(!pager.IsResting());
    // The tab on show stays disabled, and all of them are while the pager rests.
    for (int32_t i = 0; i < kTabs; i++)
        tabs[i]->SetEnabled(!pager.IsResting() && i != pager.GetList());
}

static int32_t MeritOf(const BFScoreEntry* entry) { return entry->first + entry->second; }

// The best first. Once anybody has done something, the idle are not listed.
static std::vector<const BFScoreEntry*> RankEntries(const BFContribution& record)
{
    // These pointers lead into record.entries, so the result must not outlive the record.
    std::vector<const BFScoreEntry*> entries;
    for (const BFScoreEntry& entry : record.entries)
        entries.push_back(&entry);
    const auto isIdle = [](const BFScoreEntry* entry) { return MeritOf(entry) <= 0; };
    // Merits 5, 0, 9 become 9, 5, while 0, 0 stays complete and in the order received. Equal
    // merits keep their order too.
    if (!std::ranges::all_of(entries, isIdle))
    {
        std::erase_if(entries, isIdle);
        std::ranges::stable_sort(entries, std::greater(), MeritOf);
    }
    return entries;
}

static constexpr Color kOwnColour = 0xFF00FF40;
static constexpr int32_t kNameWidth = 65;

void CFBattleFieldContributeDlg::FillServers(const BFContribution& record)
{
    for (const BFScoreEntry* const entry : RankEntries(record))
    {
        // Server 0 with no value is an unfilled entry, but server 0 with a value is listed. If
        // ownServer is negative, the list stays empty.
        const bool isFree = !entry->server && !entry->serverValue;
        if (entry->server < 0 || record.ownServer < 0 || isFree)
            continue;
        CDUIListBoxItem row;
        row.SetColumnText(0, Shorten(*list, ServerFights::GetServerName(entry->server), kNameWidth));
        row.SetColumnText(1, GroupedNumber(entry->serverValue));
        if (entry->server == record.ownServer)
            row.SetColor(kOwnColour);
        list->AddItem(row);
    }
}

void CFBattleFieldContributeDlg::SetContribution(const BFContribution& record)
{
    constexpr int32_t kWeaponIcons = 6;
    constexpr Size kIcon{ 20, 15 };
    const int32_t tab = pager.GetList();
    // Comes before anything is cleared: an answer the pager turns down leaves the rows as they
    // are. The server tab passes its own number instead of the record's team.
    if (!pager.Arrived(record.page, record.pages, tab == serverTab ? tab : record.team))
        return;
    list->RemoveAllItems();
    SetColumns(*list, tab == serverTab ? Columns(kServerColumns) : Columns(kPlayerColumns));
    if (tab == serverTab)
        return FillServers(record);

    for (const BFScoreEntry* const entry : RankEntries(record))
    {
        if (entry->id < 1)
            continue;
        CDUIListBoxItem row;
        row.SetColumnText(0, Shorten(*list, std::u16string(entry->name), kNameWidth));
        row.SetColumnText(1, Format(u"%d", entry->level));
        // A kind without an icon of its own, reported as a negative index, falls back to icon 0.
        row.SetColumnIcon(2, GetResourceManager()->GetPresetTexture(kWeaponIcons),
            std::max(FindWeaponIcon(entry->kind), 0), 0, kIcon.width, kIcon.height);
        row.SetColumnText(3, Format(u"%d", MeritOf(entry)));
        row.SetColumnText(4, Format(u"%d / %d", entry->pair[0], entry->pair[1]));
        if (pclClient->IsClientCharUnique({ entry->id }))
            row.SetColor(kOwnColour);
        list->AddItem(row);
    }
}

// --- The button that opens it ----------------------------------------------------------------------------------------

class CFBattleFieldContributeShowDlg : public CDialogInterface
{
    const DialogLayout& Layout() const override
    {
        using D = CFBattleFieldContributeShowDlg;
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIButton>(9893, u"button_show", Tip{ ToolTipText(266) }, Click<&D::Toggle>),
        };
        static constexpr DialogLayout layout = {
            .file = u"DUI/BattleField/FBattleFieldContributeShowDlg/DLG_FBattleFieldContributeShowDlg.ddf",
            .dialog = u"dialog_FBContributeShow",
            .controls = controls,
            .actionMs = 1000,
            .hidden = true,
            .until = Moment::FightOver
        };
        return layout;
    }

    void Action() override // below the missions
    {
        // Follows the mission lines as they move or grow: at y 100 and height 60 the button sits
        // at 160.
        if (const CDialogInterface* const lines = pclClient->GetDialog(CFBattleFieldTriggerMissionLineDlg::kId))
            SetPosition(lines->GetX(), lines->GetY() + lines->GetHeight());
    }

    void Toggle()
    {
        auto* const board = OpenHidden<CFBattleFieldContributeDlg>();
        if (!board)
            return;
        if (board->IsVisible())
            return board->Hide();
        // The board keeps its own x and takes only its height on the screen from this button.
        board->SetPosition(board->GetX(), GetY());
        board->Show();
        cltBFTriggerManagerClient* const triggers = FieldRoom().GetTriggers();
        // Reported only on opening, and only if some trigger group is waiting for this click.
        if (triggers && triggers->FindGroupWithPendingCondition(kBFClickContribution))
            triggers->ReportCondition(kBFClickContribution);
    }
};
REGISTER_DIALOG(CFBattleFieldContributeShowDlg, kFieldContributionWindow);
