// Who went through a dungeon fastest, or furthest.
#include "core/WindowIds.h"
#include "dialogs/dungeon/DungeonTime.h"
#include "dialogs/pvp/RankBoards.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/OwnDoings.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/dungeon/cltIndunMangerClient.h"
#include "game/dungeon/cltPersonIndunManagerClient.h"
#include "game/dungeon/cltRaidGroupIndunManagerClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIRadioButton.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>

using Guilds = cltGuildIndunMangerClient;

// An upper limit for the pages of these boards, whatever number of entries the server tells.
static constexpr int32_t kMaxPages = 5;

static Guilds& Dungeons() { return pclClient->GetGuildIndunManager(); }

static bool AreNationsOff() { return IsSwitchedOff(LIMIT_NATIONINDUN); }

// Builds the entries of the combo box for one side. Each entry carries its group number as data,
// which GetChoice gives back later. Numbers start at 1, so the callers can treat anything below 1
// as no choice.
static std::vector<CDUIComboBoxItem> ListGroups(int32_t side)
{
    std::vector<CDUIComboBoxItem> items;
    for (int32_t number = 1; number < Guilds::kGroups; number++)
        if (const GuildIndunGroup* const group = Dungeons().GetIndunGroup(number);
            group && group->isOpen && group->isOfNation == (side == Guilds::OfNation))
            items.push_back({ .text = GetText_Map(group->nameText), .data = number });
    return items;
}

// If the entries would fill eight pages, five are offered; if they fill three, it stays at three.
static int32_t CountPages(int32_t entries) { return std::min(CountRankPages(entries), kMaxPages); }

// --- Guilds and nations ----------------------------------------------------------------------------------------------

static constexpr ListColumn kUsualColumns[] = { { 37, kLineCentre, texts::Number }, { 210, kLineCentre, texts::Guild },
    { 123, kLineCentre, InterfaceText(1572) } };
// These replace the usual columns for a group that grows harder. The fourth column shows the step
// reached, and the others are narrower to make room: 390 in all, against 370 without it.
static constexpr ListColumn kLevelColumns[] = { { 30, kLineCentre, texts::Number }, { 180, kLineCentre, texts::Guild },
    { 90, kLineCentre, InterfaceText(1572) }, { 90, kLineCentre, InterfaceText(2173) } };

const DialogLayout& CFDungeonRankListDlg::Layout() const
{
    using D = CFDungeonRankListDlg;
    // The combo box has no handler here, so choosing another dungeon leaves the rows alone until
    // the search button is pressed. The page buttons pass +1 and -1 to the same pager.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6306, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(6307, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(6308, u"statictext_dunname"),
        Bind<&D::ranks>(6309, u"listbox_rankguildlist", Columns(kUsualColumns)),
        Bind<&D::choice>(6310, u"combobox_induntype"),
        Unnamed<CDUIButton>(6311, u"button_search", Click<&RankBoard::Search>),
        PageButton<&D::pager, +1, &RankBoard::AskForPage>(6312, u"button_next"),
        PageButton<&D::pager, -1, &RankBoard::AskForPage>(6313, u"button_priv"),
        PageText<&D::pager>(6314, u"statictext_pageset"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/HallofFame/DLG_IndunRankList.ddf", .dialog = u"dialog_rankdlg", .controls = controls
    };
    return layout;
}

// The base class sets itself up first. The doing is noted when the window is created, not at each
// Show.
void CFDungeonRankListDlg::OnCreate()
{
    constexpr uint8_t ranksOpened = 3;
    RankBoard::OnCreate();
    NoteOwnDoing(1, ranksOpened);
}

// The entries are built anew at each showing, because ListGroups leaves out groups that are not
// open at that moment.
void CFDungeonRankListDlg::Show()
{
    SetVisible(true);
    FillChoice();
}

// The entries depend on side, so side has to be set before this is called.
void CFDungeonRankListDlg::FillChoice() { RankBoard::FillChoice(ListGroups(side)); }

// Switches between guilds and nations. The side is stored first because FillChoice reads it, and
// the rows are emptied since they belong to the side just left.
void CFDungeonRankListDlg::SetMode(int32_t wanted)
{
    side = wanted;
    FillChoice();
    SetRows({});
}

// Starts a search at the first page, which is page 0. Without a chosen group nothing is sent and
// the old rows stay.
void CFDungeonRankListDlg::RequestRanks()
{
    if (const int64_t group = GetChoice(); group > 0)
    {
        constexpr int32_t ofMarks = 2;
        // The pager forgets the former list before it is asked for a page of the new one.
        pager.Clear();
        pager.Ask(0, int32_t(group));
        // Group 2 is also noted as a doing of the player; searching the other groups leaves no
        // such note.
        if (group == ofMarks)
            NoteOwnDoing(47, 0, 1);
    }
}

// The group is taken from the pager and not from the combo box, so turning pages stays in the list
// last searched even if another entry has been picked meanwhile.
void CFDungeonRankListDlg::AskForPage(int32_t wanted)
{
    Dungeons().RequestRankList(side, pager.GetList(), wanted, pager.GetPage());
}

// Sets the columns anew for the group about to be shown; the rows added afterwards must fit them.
void CFDungeonRankListDlg::ShowColumns(bool withLevels)
{
    SetColumns(*ranks, withLevels ? Columns(kLevelColumns) : Columns(kUsualColumns));
}

// Takes over the page of ranks that the manager holds now. It may be for another window or an
// earlier question, so it is matched first and the list is left untouched if it does not fit.
void CFDungeonRankListDlg::Refresh()
{
    const GuildIndunRankPage& told = Dungeons().GetRanks();
    const GuildIndunGroup* const group = Dungeons().GetIndunGroup(told.group);
    // The order matters: Arrived is asked last, so the pager does not hear of a page whose group
    // is unknown or whose side is the wrong one.
    if (!group || (told.side == 1) != (side == Guilds::OfNation) ||
        !pager.Arrived(told.page, CountPages(told.count), told.group))
        return;
    ranks->RemoveAllItems();
    ShowColumns(group->growsHarder);
    // The last page may be partly filled. If kRows were 10, 23 entries on page 2 would give min(23
    // - 20, 10) = 3 rows, ranked 21 to 23. A page past the end gives a negative number and no
    // rows.
    for (int32_t i = 0; i < std::min(told.count - told.page * kRows, kRows); i++)
    {
        // The step counts from 0 and is shown from 1, so step 4 reads as 5. Groups that do not
        // grow harder get an empty text there, matching their three columns.
        const GuildIndunRankRow& row = told.rows[i];
        ranks->AddItem(RankRow(told.page * kRows + i + 1, row.guild, DungeonTimeText(row.milliseconds),
            group->growsHarder ? InterfaceText(2174).WithValues(row.step + 1) : std::u16string()));
    }
}

const DialogLayout& CFIndunRankingDlg::Layout() const
{
    using D = CFIndunRankingDlg;
    static constexpr ListColumn columns[] = { { 44, kLineCentre, texts::Number }, { 142, kLineCentre, texts::Guild },
        { 158, kLineCentre, InterfaceText(1572) } };
    // There is no search button in this layout. Changing the combo box runs Choose instead.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5858, u"statictext_dunname"),
        Bind<&D::ranks>(5859, u"listbox_rankguildlist", Columns(columns)),
        Bind<&D::choice>(5860, u"combobox_induntype", Change<&D::Choose>),
        PageButton<&D::pager, +1, &RankBoard::AskForPage>(5861, u"button_next"),
        PageButton<&D::pager, -1, &RankBoard::AskForPage>(5862, u"button_priv"),
        PageText<&D::pager>(5863, u"statictext_pageset"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/GuildIndunRankDlg/DLG_IndunRankList.ddf", .dialog = u"dialog_rankdlg", .controls = controls
    };
    return layout;
}

// The selection is taken away after filling, so no dungeon is chosen until the player picks one.
void CFIndunRankingDlg::FillChoice()
{
    CFDungeonRankListDlg::FillChoice();
    choice->SetSelectedIndex(-1);
}

// --- The player's own ------------------------------------------------------------------------------------------------

const DialogLayout& CFDungeonRankMyListDlg::Layout() const
{
    using D = CFDungeonRankMyListDlg;
    // The order must match the texts that Refresh puts into a row: number, guild or nation,
    // dungeon, result, and date with clearing time.
    static constexpr ListColumn columns[] = { { 37, kLineCentre, InterfaceText(1677) },
        { 150, kLineCentre, InterfaceText(1678) }, { 129, kLineCentre, InterfaceText(1571) },
        { 50, kLineCentre, InterfaceText(1580) }, { 380, kLineCentre, InterfaceText(1572) } };
    // Both radio buttons report their clicks, but the combo box does not: the own rank is asked
    // for by the button beside it.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6315, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(6316, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(6317, u"statictext_dunname"),
        Bind<&D::guild>(6318, u"radiobutton_guildcheck", kLineLeft, Click<&D::ChooseGuild>),
        Bind<&D::nation>(6319, u"radiobutton_checknation", kLineLeft, Click<&D::ChooseNation>),
        Bind<&D::choice>(6320, u"combobox_rankinduntype"),
        Unnamed<CDUIButton>(6321, u"button_searchindun", Click<&D::AskOwnRank>),
        Bind<&D::ownRank>(6322, u"colorstatic_listguildinfor"),
        Bind<&D::ranks>(6323, u"listbox_clearinfor", Columns(columns), kBar275),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/HallofFame/DLG_GuildinforList.ddf", .dialog = u"dialog_guildrankinfor", .controls = controls
    };
    return layout;
}

const DialogLayout& CFGuildInformDlg::Layout() const
{
    using D = CFGuildInformDlg;
    // The same five columns in the same order as in the larger window, at 408 wide in all instead
    // of 746. The controls bind the same member names, so only the numbers, files and widths
    // differ.
    static constexpr ListColumn columns[] = { { 40, kLineCentre, InterfaceText(1677) },
        { 70, kLineCentre, InterfaceText(1678) }, { 100, kLineCentre, InterfaceText(1571) },
        { 50, kLineCentre, InterfaceText(1580) }, { 148, kLineCentre, InterfaceText(1679) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(5864, u"statictext_dunname"),
        Bind<&D::guild>(5865, u"radiobutton_guildcheck", kLineLeft, Click<&D::ChooseGuild>),
        Bind<&D::nation>(5866, u"radiobutton_checknation", kLineLeft, Click<&D::ChooseNation>),
        Bind<&D::choice>(5867, u"combobox_rankinduntype"),
        Unnamed<CDUIButton>(5868, u"button_searchindun", Click<&D::AskOwnRank>),
        Bind<&D::ownRank>(5869, u"colorstatic_listguildinfor"),
        Bind<&D::ranks>(5870, u"listbox_clearinfor", Columns(columns), kBar275),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GuildIndunRankDlg/DLG_GuildinforList.ddf",
        .dialog = u"dialog_guildrankinfor",
        .controls = controls };
    return layout;
}

// Puts the window back to its start: guild side, no rank shown, first dungeon selected. It sends
// no request for records itself.
void CFDungeonRankMyListDlg::Show()
{
    SetVisible(true);
    nation->SetVisible(!AreNationsOff());
    // The two sides are set together so that no switch is left pending. ShowSide and FillChoice
    // both read side and must come after this.
    side = wantedSide = Guilds::OfGuild;
    ShowSide();
    ownRank->ClearText();
    // With group at 0, Refresh ignores an own rank that the manager still holds from before.
    group = 0;
    FillChoice();
    choice->SetSelectedIndex(0);
}

void CFDungeonRankMyListDlg::FillChoice() { RankBoard::FillChoice(ListGroups(side)); }

// Checks the button of the side in force, not of the wanted one. This is what undoes a click when
// a switch does not take place.
void CFDungeonRankMyListDlg::ShowSide() { (side == Guilds::OfNation ? nation : guild)->SetChecked(true); }

// Handles a click on either radio button. The wish is kept in wantedSide while side stays as it
// was, because the switch may still be declined; RequestRanks then makes it real.
void CFDungeonRankMyListDlg::ChooseSide(int32_t wanted)
{
    const CDUIRadioButton& pressed = wanted == Guilds::OfNation ? *nation : *guild;
    // A click that leaves its button unchecked is not a choice of that side.
    if (!pressed.IsChecked())
        return;
    wantedSide = wanted;
    // Three ways lead on: without a question the request goes out at once, with one it waits for
    // the answer, and a no restores the old button. If Confirm returns false, the button is
    // restored here.
    if (!AsksFirst())
        RequestRanks();
    else if (!Confirm([this] { RequestRanks(); }, [this] { ShowSide(); }))
        ShowSide(); // he is too tired
}

// Carries out the switch of sides. The new side must be stored before the record is requested and
// the entries are filled, as both use it.
void CFDungeonRankMyListDlg::RequestRanks()
{
    // Leaves before side is changed, so the window keeps its present side while nation dungeons
    // are switched off.
    if (wantedSide == Guilds::OfNation && AreNationsOff())
        return;
    side = wantedSide;
    ownRank->ClearText();
    group = 0; // the rank is to be asked for anew
    // The rows are removed before the answer arrives, so that records of one side do not stand
    // under the button of the other.
    ranks->RemoveAllItems();
    Dungeons().RequestRecord(side);
    FillChoice();
}

// The group is remembered because the answer comes later through Refresh, which shows a rank just
// for the group and side asked about.
void CFDungeonRankMyListDlg::AskOwnRank()
{
    if (GetChoice() < 1)
        return;
    group = int32_t(GetChoice());
    Dungeons().RequestMyRank(side, group);
}

// Turns the way a visit ended into its text. Codes 9 and 10 are first mapped to kIndunGivenUp, as
// they would otherwise fall outside the range. Other codes out of range give an empty TextId,
// which Refresh takes as the end of the records. kIndunEnds must not exceed the four texts.
static TextId ResultText(int32_t end) // none: nothing comes behind it
{
    constexpr TextId texts[] = { InterfaceText(1510), InterfaceText(1582), InterfaceText(1583), InterfaceText(1619) };
    constexpr int32_t alsoGivenUp[] = { 9, 10 };
    if (std::ranges::count(alsoGivenUp, end))
        end = kIndunGivenUp;
    return end >= 0 && end < kIndunEnds ? texts[end] : TextId();
}

// Serves two independent answers, the own rank and the list of records. Either may be out of date
// while the other fits, so each is compared with the present side by itself.
void CFDungeonRankMyListDlg::Refresh()
{
    const GuildIndunOwnRank& own = Dungeons().GetOwnRank();
    // A group of 0 means no rank has been asked for, and then the manager is not searched at all.
    if (const GuildIndunGroup* const asked = group > 0 ? Dungeons().GetIndunGroup(group) : nullptr;
        asked && own.group == group && (own.side == 1) == (side == Guilds::OfNation))
    {
        std::u16string text = InterfaceText(1584).WithValues(own.rank, DungeonTimeText(own.milliseconds));
        // Here too the step is stored from 0 and shown from 1, so step 0 adds the text with 1.
        if (asked->growsHarder)
            text += u", " + InterfaceText(2171).WithValues(own.step + 1);
        ownRank->SetText(text);
    }
    const GuildIndunRecords& records = Dungeons().GetRecords();
    // Leaving here keeps the rows as they are; an own rank set above stays shown.
    if ((records.side == 1) != (side == Guilds::OfNation))
        return;
    ranks->RemoveAllItems();
    // The count is held to kRows, the number of rows this loop may read, even if more records are
    // told.
    for (int32_t i = 0; i < std::min(records.count, GuildIndunRecords::kRows); i++)
    {
        const GuildIndunRecord& record = records.rows[i];
        const TextId result = ResultText(record.end);
        // The loop ends at the first record without a result instead of skipping it, so the row
        // numbers run on without gaps.
        if (result.IsNone())
            break;
        // A group without a name gives an empty cell, since a string must not be built from a null
        // pointer.
        const char16_t* const name = Dungeons().GetIndunGroupName(record.group);
        // The stored time is converted to local time, so the date and hour shown follow the
        // player's clock.
        const SysTime date = ToLocalTime(record.time);
        ranks->AddItem(RankRow(i + 1, InterfaceText(side == Guilds::OfNation ? 1590 : 1533),
            std::u16string(name ? name : u""), result,
            InterfaceText(1589).With(u"$mon", date.month, u"$day", date.day, u"$hour", date.hour, u"$min", date.minute,
                u"claretime", DungeonTimeText(record.milliseconds))));
    }
}

// --- One person ------------------------------------------------------------------------------------------------------

static constexpr int32_t kCountsFallen = 0; // the condition of a dungeon in which one gets as far as one can

// Builds the rows for both person and raid group boards. The same value is a number to be counted
// or a time in milliseconds, and counts decides which text it gets.
static std::vector<CDUIListBoxItem> ListVisitors(const IndunRankPage& page, bool counts)
{
    std::vector<CDUIListBoxItem> rows;
    // All places of the page are looked at, and those with a value of 0 or less are passed over.
    for (int32_t i = 0; i < IndunRankPage::kRows; i++)
        if (page.rows[i].value > 0)
        {
            // The rank comes from the place in the page, not from the rows added so far. If kRows
            // were 10, the third place of page 1 would be 10 + 2 + 1 = 13, even with an empty
            // place before it.
            const int32_t rank = page.page * IndunRankPage::kRows + i + 1, value = page.rows[i].value;
            rows.push_back(RankRow(
                rank, page.rows[i].name, counts ? InterfaceText(3990).With(u"$count", value) : DungeonTimeText(value)));
        }
    return rows;
}

const DialogLayout& CFPersonIndunRankListDlg::Layout() const
{
    using D = CFPersonIndunRankListDlg;
    static constexpr ListColumn columns[] = { { 37, kLineCentre, texts::Number },
        { 210, kLineCentre, texts::GuildName }, { 123, kLineCentre, InterfaceText(1572) } };
    // Changing the combo box and pressing the search button do different things: Choose clears the
    // list and sets its title, while Search is bound to the base class.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6326, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(6327, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(6328, u"statictext_personindunname"),
        PageText<&D::pager>(6329, u"statictext_page"),
        PageButton<&D::pager, -1, &RankBoard::AskForPage>(6330, u"button_prev"),
        PageButton<&D::pager, +1, &RankBoard::AskForPage>(6331, u"button_next"),
        Unnamed<CDUIButton>(6332, u"button_search", Click<&RankBoard::Search>),
        Bind<&D::ranks>(6333, u"listbox_personindunrank", Columns(columns)),
        Bind<&D::choice>(6334, u"combobox_personinduntype", Change<&D::Choose>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HallofFame/DLG_PersonIndunRank.ddf",
        .dialog = u"dialog_personindunrank",
        .controls = controls,
        .actionMs = 500 };
    return layout;
}

// Offers the enabled types that have a name. The number of the type becomes the entry's data and
// is later compared with the dungeon of an arriving page.
void CFPersonIndunRankListDlg::FillChoice()
{
    std::vector<CDUIComboBoxItem> items;
    const cltPersonIndunManagerClient& dungeons = pclClient->GetPersonIndunManager();
    for (int32_t type = 1; type < cltPersonIndunManagerClient::kTypes; type++)
        if (const IndunTypeInfo* const dungeon = dungeons.GetTypeInfo(type); dungeon->isEnabled && dungeon->nameText)
            items.push_back({ .text = GetText_Map(dungeon->nameText), .data = type });
    RankBoard::FillChoice(std::move(items));
    Choose(); // the first one's title
}

// Prepares the list for the chosen dungeon without asking for ranks. Rows and pager are cleared,
// as the old values would be misread under the new title.
void CFPersonIndunRankListDlg::Choose()
{
    const IndunTypeInfo* const dungeon = pclClient->GetPersonIndunManager().GetTypeInfo(int32_t(GetChoice()));
    // If no dungeon is found for the choice, the title for times is used.
    const bool counts = dungeon && dungeon->GetConditionKind() == kCountsFallen;
    ranks->RemoveAllItems();
    // Columns count from 0, so 2 is the third one, which holds the count or the time.
    ranks->SetColumnTitle(2, InterfaceText(counts ? 3989 : 1572).Get());
    pager.Clear();
}

// The list is emptied before the choice is tested, so a search with nothing chosen ends with an
// empty list and no request.
void CFPersonIndunRankListDlg::RequestRanks()
{
    ranks->RemoveAllItems();
    pager.Clear();
    if (GetChoice() > 0)
        pager.Ask(0, int32_t(GetChoice()));
}

// The dungeon comes from the pager, as on the guild board, so a page belongs to the list last
// asked for.
void CFPersonIndunRankListDlg::AskForPage(int32_t wanted)
{
    pclClient->GetPersonIndunManager().RequestRankInfo(pager.GetList(), wanted, pager.GetPage());
}

void CFPersonIndunRankListDlg::Refresh()
{
    const cltPersonIndunManagerClient& dungeons = pclClient->GetPersonIndunManager();
    const IndunRankPage told = dungeons.GetRanks();
    const IndunTypeInfo* const dungeon = dungeons.GetTypeInfo(told.dungeon);
    // Arrived stands last, so a page for a dungeon no longer chosen does not move the pager.
    if (!dungeon || told.dungeon != GetChoice() || !pager.Arrived(told.page, CountPages(told.count), told.dungeon))
        return; // another one has been chosen since
    ranks->RemoveAllItems();
    // Whether values are counts is read from the dungeon that was told, which the test above has
    // matched with the choice.
    for (const CDUIListBoxItem& row : ListVisitors(told, dungeon->GetConditionKind() == kCountsFallen))
        ranks->AddItem(row);
}

// --- A raid group ----------------------------------------------------------------------------------------------------

static cltRaidGroupIndunManagerClient& RaidDungeons() { return pclClient->GetIndunManager().GetRaidGroupManager(); }

const DialogLayout& CFRaidGroupIndunRankListDlg::Layout() const
{
    using D = CFRaidGroupIndunRankListDlg;
    static constexpr ListColumn columns[] = { { 37, kLineCentre, texts::Number },
        { 210, kLineCentre, InterfaceText(4404) }, { 123, kLineCentre, InterfaceText(3989) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6335, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(6336, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(6337, u"statictext_raidgroupindunname"),
        Bind<&D::ranks>(6338, u"listbox_raidgroupindunrank", Columns(columns)),
        Bind<&D::choice>(6339, u"combobox_raidgroupinduntype", Change<&D::Choose>),
        Unnamed<CDUIButton>(6340, u"button_search", Click<&RankBoard::Search>),
        PageButton<&D::pager, +1, &RankBoard::AskForPage>(6341, u"button_next"),
        PageButton<&D::pager, -1, &RankBoard::AskForPage>(6342, u"button_prev"),
        PageText<&D::pager>(6343, u"statictext_page"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HallofFame/DLG_RaidGroupIndunRank.ddf",
        .dialog = u"dialog_raidgroupindunrank",
        .controls = controls,
        .actionMs = 500 };
    return layout;
}

void CFRaidGroupIndunRankListDlg::FillChoice()
{
    std::vector<CDUIComboBoxItem> items;
    // Types 2 and 3 are the ones considered for this board. Another type has to be added here
    // before it can be chosen.
    for (const int32_t type : { 2, 3 })
        if (const IndunTypeInfo* const dungeon = RaidDungeons().GetTypeInfo(type); dungeon && dungeon->isEnabled)
            items.push_back({ .text = GetText_Map(dungeon->nameText), .data = type });
    RankBoard::FillChoice(std::move(items));
}

// No column title changes here, unlike on the board for one person, because these dungeons are all
// ranked by count.
void CFRaidGroupIndunRankListDlg::Choose()
{
    ranks->RemoveAllItems();
    pager.Clear();
}

// Clears first and asks for page 0 second, so rows of the former dungeon are gone while the answer
// is awaited.
void CFRaidGroupIndunRankListDlg::RequestRanks()
{
    ranks->RemoveAllItems();
    pager.Clear();
    if (GetChoice() > 0)
        pager.Ask(0, int32_t(GetChoice()));
}

void CFRaidGroupIndunRankListDlg::AskForPage(int32_t wanted)
{
    RaidDungeons().RequestRankInfo(pager.GetList(), wanted, pager.GetPage());
}

// Follows the person board: a page is dropped unless its dungeon is known, is still chosen and is
// accepted by the pager.
void CFRaidGroupIndunRankListDlg::Refresh()
{
    const IndunRankPage told = RaidDungeons().GetRanks();
    if (!RaidDungeons().GetTypeInfo(told.dungeon) || told.dungeon != GetChoice() ||
        !pager.Arrived(told.page, CountPages(told.count), told.dungeon))
        return;
    ranks->RemoveAllItems();
    // The values are shown as counts whatever the dungeon's condition, in keeping with the fixed
    // title of the third column.
    for (const CDUIListBoxItem& row : ListVisitors(told, true))
        ranks->AddItem(row);
}

// --- The window of the ranks' keeper ---------------------------------------------------------------------------------

namespace
{
    // A window with three tabs over two children that share one place. The guild and nation tabs
    // use the same ranking child in different modes, and the third tab shows the player's own
    // records. SelectTab is where tab, button marks and visible child change together.
    class CFGuildIndunRankDlg : public CDialogInterface
    {
    public:
        static constexpr WindowId kId = kGuildIndunRankWindow;

        const DialogLayout& Layout() const override;
        void Refresh() override;

    private:
        void OnCreate() override;
        void ShowGuilds() { SelectTab(Guilds::OfGuild); }
        void ShowNations() { SelectTab(Guilds::OfNation); }
        void ShowOwn() { SelectTab(kOwn); }
        void SelectTab(int32_t wanted);

        // Shares the number range of tab with Guilds::OfGuild and Guilds::OfNation, so it must
        // differ from both.
        static constexpr int32_t kOwn = 2;

        CDUIButton *guildTab = nullptr, *nationTab = nullptr, *ownTab = nullptr;
        CDUIImageStatic* place = nullptr;
        CFIndunRankingDlg* ranking = nullptr;
        CFGuildInformDlg* own = nullptr;
        // No tab has the number -1, so the first SelectTab is not taken for a repeated click and
        // does its work.
        int32_t tab = -1;
    };

    const DialogLayout& CFGuildIndunRankDlg::Layout() const
    {
        using D = CFGuildIndunRankDlg;
        static constexpr ControlBinding controls[] = {
            Unnamed<CDUIStatic>(5851, u"statictext_guilaondunTtle", kLineLeft),
            Unnamed<CDUIStatic>(5852, u"statictext_npcname", kLineLeft),
            Unnamed<CDUIColorStatic>(5853, u"editbox_rankexplain"),
            Bind<&D::guildTab>(5854, u"button_guildrank", Click<&D::ShowGuilds>),
            Bind<&D::nationTab>(5855, u"button_nationrank", Click<&D::ShowNations>),
            Bind<&D::ownTab>(5856, u"button_guildinfo", Click<&D::ShowOwn>),
            Bind<&D::place>(5857, u"imagestatic_childpos", kNoMouse),
            On<&D::CloseNpcTalkDialog>(kCloseButton),
        };
        static constexpr DialogLayout layout = { .file = u"DUI/Data/GuildIndunRankDlg/DLG_GuildIndunRank.ddf",
            .dialog = u"dialog_guildindunrank",
            .controls = controls,
            .reopen = Reopen::Closes };
        return layout;
    }
    REGISTER_DIALOG(CFGuildIndunRankDlg, CFGuildIndunRankDlg::kId);

    // Both children must exist before ShowGuilds runs, since SelectTab moves and hides them
    // without testing for null.
    void CFGuildIndunRankDlg::OnCreate()
    {
        constexpr int32_t gap = 2;
        constexpr Point corner{ 50, 50 };
        SetPosition(corner.x, corner.y);
        OpenNpcTalk(kId, KindIndexHash::FindIndex(u"KIND_RANKERS"));
        ranking = CreateChild<CFIndunRankingDlg>();
        own = CreateChild<CFGuildInformDlg>();
        if (AreNationsOff())
        {
            nationTab->SetVisible(false);
            // Closes the gap left by the hidden nation tab. With the guild tab at 100 and 80 wide,
            // the own tab moves to 100 + 80 + 2 = 182.
            ownTab->SetLocation(guildTab->GetX() + guildTab->GetWidth() + gap, guildTab->GetY());
        }
        ShowGuilds();
    }

    // Both children are told, even the hidden one. Each compares the data with its own side and
    // question and ignores what does not fit.
    void CFGuildIndunRankDlg::Refresh()
    {
        ranking->Refresh();
        own->Refresh();
    }

    void CFGuildIndunRankDlg::SelectTab(int32_t wanted)
    {
        // A click on the present tab changes nothing, so the rows and the choice there are kept.
        // The nation tab is refused here as well as hidden.
        if (wanted == tab || (wanted == Guilds::OfNation && AreNationsOff()))
            return;
        tab = wanted;
        // The children take their position from the placeholder image, so moving that in the
        // layout file moves both.
        ranking->SetPosition(place->GetX(), place->GetY());
        own->SetPosition(place->GetX(), place->GetY());
        guildTab->SetSelected(tab == Guilds::OfGuild);
        nationTab->SetSelected(tab == Guilds::OfNation);
        ownTab->SetSelected(tab == kOwn);
        ranking->SetVisible(tab != kOwn);
        // The own records are hidden first whichever tab is wanted. Their Show then makes them
        // visible and resets them, so coming back to this tab starts again on the guild side.
        own->SetVisible(false);
        if (tab == kOwn)
            own->Show();
        else
            ranking->SetMode(tab);
    }
}
