// Who is best on the battlefields, in the battle grounds and on the stage.
#include "core/Case.h"
#include "dialogs/dungeon/DungeonTime.h"
#include "dialogs/league/LeagueNames.h"
#include "dialogs/pvp/RankBoards.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/FamePoints.h"
#include "game/battlefield/ServerFights.h"
#include "game/char/HomeServers.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "net/GameRequest.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"

#include <algorithm>
#include <set>

using B = RankBoard;

// The player's place among them: from 1 on; 0: he is not there.
template <class Entry>
static int32_t FindOwnRank(const std::vector<Entry>& entries)
{
    const std::u16string name = OwnName();
    // Entries without a server field count as local, so for them the name alone decides.
    const auto isHere = [](const Entry& entry) // a namesake may play on another server
    {
        if constexpr (requires { entry.server; })
            return !IsOtherServer(entry.server);
        else
            return true;
    };
    const auto found = std::ranges::find_if(
        entries, [&](const Entry& entry) { return EqualNoCase(entry.name, name) && isHere(entry); });
    // The place is the position in the given vector plus one. A player whom the server did not
    // list gets 0, however close he came.
    return found == entries.end() ? 0 : int32_t(found - entries.begin()) + 1;
}

// Rank 0, which FindOwnRank gives for a player not in the list, shows a text instead of a number.
static std::u16string OwnRankText(int32_t rank) { return rank > 0 ? Format(u"%d", rank) : InterfaceText(1855).Get(); }

// Takes up to kEntries records from the start of the message and drops those without a name. The
// boards number their rows by this vector and FindOwnRank searches the same one, so the player's
// own rank agrees with the row he stands in.
template <class Entry>
static std::vector<Entry> NamedEntries(const cltMsg& msg)
{
    std::vector<Entry> entries;
    for (const Entry entry : msg.Records<Entry>(0, RankBoard::kEntries))
        if (!entry.name.empty())
            entries.push_back(entry);
    return entries;
}

// --- Missions on the battlefields ------------------------------------------------------------------------------------

static constexpr int32_t kHiddenMission = 188;

const DialogLayout& CFBattleFieldRankListDlg::Layout() const
{
    using D = CFBattleFieldRankListDlg;
    // The title of the middle column is only a first value: ChooseArea sets it anew for each area.
    static constexpr ListColumn columns[] = { { 37, kLineCentre, texts::Number },
        { 240, kLineCentre, InterfaceText(4404) }, { 150, kLineCentre, InterfaceText(1572) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6344, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(6345, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(6346, u"statictext_area"),
        Bind<&D::area>(6347, u"combobox_areatype", Change<&D::ChooseArea>),
        Unnamed<CDUIStatic>(6348, u"statictext_mission"),
        Bind<&D::choice>(6349, u"combobox_missiontype"),
        Bind<&D::ranks>(6350, u"listbox_rank", Columns(columns), DoubleClick<&D::OpenRow>),
        Unnamed<CDUIButton>(6351, u"button_search", Click<&B::Search>),
        PageButton<&D::pager, +1, &B::AskForPage>(6352, u"button_next"),
        PageButton<&D::pager, -1, &B::AskForPage>(6353, u"button_prev"),
        PageText<&D::pager>(6354, u"statictext_page"),
        Bind<&D::detail>(6355, u"button_detailsearch", Click<&D::AskDetail>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HallofFame/DLG_BattleFieldRank.ddf",
        .dialog = u"dialog_battlefieldrank",
        .controls = controls };
    return layout;
}

// Walks the halls by index until GetHall returns null and passes over those that are not enabled.
// Area list, mission list and HasDetails all go through here, so a disabled hall counts in none of
// them.
template <class Take>
static void ForEachHall(Take take)
{
    const BattlefieldData& data = pclClient->GetBattlefieldData();
    for (int32_t i = 0; data.GetHall(i); i++)
        if (data.GetHall(i)->isEnabled)
            take(*data.GetHall(i));
}

void CFBattleFieldRankListDlg::FillChoice()
{
    // Several halls may share an area, but it is listed once, under the name its first hall gives.
    // Halls with the areas 3, 3 and 5 make two items.
    std::set<int32_t> listed;
    area->RemoveAllItems();
    ForEachHall(
        [&](const BFHallEntry& hall)
        {
            if (listed.insert(hall.area).second)
                area->AddTextItem(GetText_Map(hall.areaName), hall.area);
        });
    // The missions depend on the area, so they are filled after the areas. ChooseArea also copes
    // with no area being selected: the mission list then stays empty.
    ChooseArea();
}

// One enabled raid hall in the chosen area is enough, whichever mission is selected. The hidden
// mission counts here too, though ChooseArea does not list it. Without a chosen area the answer is
// no.
bool CFBattleFieldRankListDlg::HasDetails() const
{
    bool has = false;
    const CDUIComboBoxItem* const chosen = area->GetSelectedItem();
    ForEachHall(
        [&](const BFHallEntry& hall) { has |= chosen && hall.area == chosen->data && hall.roomKind == bf::Raid; });
    return has;
}

void CFBattleFieldRankListDlg::ChooseArea()
{
    // Everything below follows from the chosen area: the missions, whether the detail button
    // shows, and the title of the middle column.
    const CDUIComboBoxItem* const chosen = area->GetSelectedItem();
    choice->RemoveAllItems();
    ForEachHall(
        [&](const BFHallEntry& hall)
        {
            // The item carries the id of the hall, which GetChoice hands to RequestRanks and by
            // which SetRankList finds the item again.
            if (chosen && hall.area == chosen->data && hall.id != kHiddenMission)
                choice->AddTextItem(GetText_Map(hall.missionName), hall.id);
        });
    detail->SetVisible(HasDetails());
    ranks->SetColumnTitle(1, InterfaceText(HasDetails() ? 4404 : 544).Get());
    // The old rows belong to a mission of the area before, so they go until the player searches
    // again.
    SetRows({});
}

void CFBattleFieldRankListDlg::RequestRanks()
{
    // A negative choice means that no mission is selected; then nothing is asked, but the rows are
    // cleared all the same.
    if (GetChoice() >= 0)
        Send(GAMEMSG_REQUEST_BF_HALLOFFAMERANK, int32_t(GetChoice()));
    // Cleared at once, so the ranks of the last search do not stand under the new choice while the
    // answer is on its way.
    SetRows({});
}

void CFBattleFieldRankListDlg::SetRankList(const cltMsg& msg)
{
    const auto told = msg.Body<BattlefieldRanks>();
    if (!told)
        return;
    // The answer names its own mission, and the two combo boxes are set to it, in case the player
    // has chosen something else since he asked. An unknown mission leaves them alone, but its rows
    // are still shown.
    if (const BFHallEntry* const hall = pclClient->GetBattlefieldData().FindHall(told->mission))
    {
        area->SelectItem(area->FindItemOf(hall->area)); // the missions with it
        // This must follow the selection of the area, because the item is looked up among the
        // missions of that area.
        choice->SetSelectedIndex(choice->FindItemOf(hall->id));
    }
    // Kept from the answer and not read from the combo box later: AskDetail must ask about the
    // mission whose rows are on show, even when another one has been selected meanwhile.
    mission = told->mission;
    std::vector<CDUIListBoxItem> rows;
    // The number shown is the place in the message, so an empty name makes no row and does not
    // move the others up: names at 0 and 2 are shown as 1 and 3.
    for (int32_t i = 0; i < BattlefieldRanks::kParties; i++)
        if (!told->names[i].empty())
            rows.push_back(RankRow(i + 1, told->names[i], DungeonTimeText(told->milliseconds[i])));
    SetRows(std::move(rows));
}

void CFBattleFieldRankListDlg::AskDetail()
{
    Confirm(
        [this]
        {
            // The row is read when the question is agreed to, not when it is put, and nothing is
            // sent if no row is selected by then. The selection counts within its page, so the
            // pages before it are added: with 10 rows to a page, page 1 and row 3 would give 13.
            if (const int32_t row = ranks->GetSelectedIndex(); row >= 0)
                Send(BattlefieldRankQuestion{ mission, pager.GetPage() * kRows + row });
        });
}

void CFBattleFieldRankListDlg::OpenRow()
{
    // A double click works in every area, while the button is hidden where there are no details.
    // So the same condition is tested here again.
    if (HasDetails())
        AskDetail();
}

const DialogLayout& CFBattleFieldRankListDetailDlg::Layout() const
{
    using D = CFBattleFieldRankListDetailDlg;
    // The control names of the parties count from 1 and those of the members from 0; in code both
    // arrays are indexed from 0.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6356, u"statictext_title"),
        Bind<&D::parties>(6357, u"statictext_party%d", From{ 1 }, kLineCentre),
        Bind<&D::members>(6368, u"statictext_charname%d", From{ 0 }),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HallofFame/DLG_BattleFieldRankDetail.ddf",
        .dialog = u"dialog_battlefieldrankdetail",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFBattleFieldRankListDetailDlg, CFBattleFieldRankListDetailDlg::kId);

void CFBattleFieldRankListDetailDlg::OnCreate()
{
    constexpr Point place{ 20, 236 };
    SetPosition(place.x, place.y);
    // These numbers do not depend on the party shown, so they are written once; SetMembers changes
    // only the names.
    for (size_t i = 0; i < std::size(parties); i++)
        parties[i]->SetText(Format(u"%d", i + 1));
}

void CFBattleFieldRankListDetailDlg::SetMembers(const cltMsg& msg)
{
    // One record of the message is nothing but a name, and the records follow each other from its
    // start.
    struct Name
    {
        TextField<24> text;
    };
    // The first record is the leader's; he is told apart by colour alone.
    constexpr Color leader = 0xFFFFD52E, others = 0xFFFFFFFF;
    constexpr int32_t margin = 5;
    const auto names = msg.Records<Name>(0, kMembers);
    for (size_t i = 0; i < size_t(kMembers); i++)
    {
        const std::u16string name(names[i].text);
        members[i]->SetTextColor(i == 0 ? leader : others);
        // The shortening works in place, so the name is copied into a buffer first, as long as the
        // field it came from. The full name stays untouched for the tip.
        char16_t text[24];
        CopyText(text, std::size(text), name);
        // The look of the control is needed to measure the text; without one the name is shown
        // unshortened. The text may run a little over the edge: a control 100 wide allows 105.
        if (const CDUIElement* const look = members[i]->GetElement(0))
            TruncateWithEllipsis(text, *look, members[i]->GetWidth() + margin);
        members[i]->SetText(text);
        // The tip carries the full name, since the control may show only the start of it.
        members[i]->SetTipText(name.c_str());
    }
}

// --- Fame ------------------------------------------------------------------------------------------------------------

const DialogLayout& CFBattleFieldFamePointListDlg::Layout() const
{
    using D = CFBattleFieldFamePointListDlg;
    static constexpr ListColumn columns[] = { { 40, kLineCentre, texts::Number }, { 220, kLineCentre, texts::Name },
        { 70, kLineCentre, InterfaceText(1840) }, { 220, kLineCentre, InterfaceText(1658) },
        { 190, kLineCentre, texts::Where } };
    // The player's own row is a list box of its own under the ranks. It takes the same columns
    // without titles, so that its cells line up with those above.
    static constexpr auto ownColumns = Untitled(columns);
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6379, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(6380, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(6381, u"statictext_type", kLineLeft),
        Bind<&D::choice>(6382, u"combobox_type", kLineLeft),
        Bind<&D::ranks>(6383, u"listbox_rank", Columns(columns)),
        Unnamed<CDUIButton>(6384, u"button_search", Click<&B::Search>),
        Bind<&D::own>(6385, u"listbox_myrank", Columns(ownColumns)),
        PageButton<&D::pager, +1, &B::AskForPage>(6386, u"button_next"),
        PageButton<&D::pager, -1, &B::AskForPage>(6387, u"button_prev"),
        PageText<&D::pager>(6388, u"statictext_page"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HallofFame/DLG_BattleFieldFamePointList.ddf",
        .dialog = u"dialog_battlefieldfamepointlist",
        .controls = controls };
    return layout;
}

void CFBattleFieldFamePointListDlg::FillChoice()
{
    // The value of the item is what RequestRanks sends: 0 for this entry, the number of the
    // player's server for the next.
    choice->AddTextItem(InterfaceText(4904).Get(), 0);
    // The second choice exists only where the server does not carry the attribute for several
    // servers and its name is known; otherwise 0 is the only choice.
    if (const std::u16string server = NameOfServer(pclClient->GetOwnServer());
        !pclClient->HasServerAttribute(kServerSeveralServers) && !server.empty())
        choice->AddTextItem(InterfaceText(4905).With(u"server", server), pclClient->GetOwnServer());
}

void CFBattleFieldFamePointListDlg::RequestRanks()
{
    Send(GAMEMSG_REQUEST_HALLOFFAME_BFFAMEPOINTLIST, int32_t(GetChoice()));
    SetRows({});
}

void CFBattleFieldFamePointListDlg::SetFamePointList(const cltMsg& msg)
{
    // The names are kept in a vector because they are needed twice: for the rows and for the
    // player's rank.
    const auto entries = NamedEntries<FamePointRank>(msg);
    std::vector<CDUIListBoxItem> rows;
    for (const FamePointRank& entry : entries)
    {
        const std::u16string server = NameOfServer(entry.server);
        // The last column names the server of the entry. When it has no known name, the value of
        // the entry takes its place.
        rows.push_back(RankRow(int64_t(rows.size()) + 1, entry.name, entry.points, entry.guild,
            server.empty() ? CellText(entry.value) : server));
    }
    SetRows(std::move(rows));

    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    // The ranks are already set at this point, so they show even when the player's own data is not
    // there; only his row is left as it was.
    if (!self || !person)
        return;
    // The rank comes from the list, the points from the client's own data. So a player who is not
    // listed still sees his points, with the text for "no rank" before them.
    const int32_t rank = FindOwnRank(entries);
    const std::u16string server = NameOfServer(pclClient->GetHomeServer());
    // The cells follow the order of the ranks above: rank, name, points, guild, server. Without a
    // server name the level fills the last cell.
    SetOwnRow(RankRow(OwnRankText(rank), OwnName(), GetFamePoints(),
        std::u16string(person->HasGuild() ? person->GetGuildName() : u""),
        server.empty() ? CellText(self->GetLevel()) : server));
}

// --- Fights between servers ------------------------------------------------------------------------------------------

const DialogLayout& CFBattleFieldServerFightResultListDlg::Layout() const
{
    using D = CFBattleFieldServerFightResultListDlg;
    static constexpr ListColumn columns[] = { { 200, kLineCentre, texts::When },
        { 100, kLineCentre, InterfaceText(4413) }, { 100, kLineCentre, InterfaceText(4414) },
        { 200, kLineCentre, InterfaceText(4415) }, { 100, kLineCentre, InterfaceText(4416) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6389, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(6390, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(6391, u"statictext_type"),
        Bind<&D::choice>(6392, u"combobox_type"),
        Bind<&D::ranks>(6393, u"listbox_rank", Columns(columns)),
        Unnamed<CDUIButton>(6394, u"button_search", Click<&B::Search>),
        PageButton<&D::pager, +1, &B::AskForPage>(6395, u"button_next"),
        PageButton<&D::pager, -1, &B::AskForPage>(6396, u"button_prev"),
        PageText<&D::pager>(6397, u"statictext_page"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HallofFame/DLG_BattleFieldServerFightResultList.ddf",
        .dialog = u"dialog_bfserverfightresultlist",
        .controls = controls };
    return layout;
}

void CFBattleFieldServerFightResultListDlg::FillChoice()
{
    // Rooms without a league are passed over, so the item carries the number of the room and not
    // its position in the box. With leagues in the rooms 0 and 2 the second item holds 2.
    for (int32_t entry = 0; entry < kRooms; entry++)
        if (const ServerFightLeague* const league = ServerFights::Get().GetEntry(entry))
            choice->AddTextItem(GetText_Map(league->mapText), entry);
}

void CFBattleFieldServerFightResultListDlg::RequestRanks()
{
    if (GetChoice() >= 0) // else no servers fight
        Send(GAMEMSG_REQUEST_HALLOFFAME_BFSERVERFIGHTRESULTLIST, int32_t(GetChoice()));
    SetRows({});
}

void CFBattleFieldServerFightResultListDlg::SetResultList(const cltMsg& msg)
{
    // The fights start 8 bytes into the message; the room number is read from its beginning.
    constexpr int32_t firstFight = 8, won = 1;
    const auto room = msg.Body<uint32_t>();
    // The room only decides whether the answer is taken at all. A missing number or one from
    // kRooms on drops the message and leaves the old rows.
    if (!room || *room >= kRooms)
        return;
    const auto clock = [](int64_t seconds)
    {
        const SysTime time = ToLocalTime(seconds);
        return InterfaceText(4166).With(u"$hour", time.hour, u"$min", time.minute, u"$sec", time.second);
    };
    std::vector<CDUIListBoxItem> rows;
    for (const ServerFight fight : msg.Records<ServerFight>(firstFight, kEntries))
        if (fight.start > 0)
        {
            const SysTime date = ToLocalTime(fight.start);
            // The date is that of the start. A fight from 23:30 to 0:30 stands under the first
            // day, with 0:30 as its end. The year goes in as ready text, while month and day are
            // passed as numbers.
            rows.push_back(RankRow(
                InterfaceText(840).With(u"year", Format(u"%d", date.year), u"$month", date.month, u"$day", date.day),
                clock(fight.start), clock(fight.end), NameOfServer(fight.server),
                InterfaceText(fight.result == won ? 4420 : 4421)));
        }
    SetRows(std::move(rows));
}

// --- Battle grounds --------------------------------------------------------------------------------------------------

const DialogLayout& CFBattleGroundRankDlg::Layout() const
{
    using D = CFBattleGroundRankDlg;
    static constexpr ListColumn columns[] = { { 40, kLineCentre, texts::Number }, { 150, kLineCentre, texts::Name },
        { 70, kLineCentre, texts::Level }, { 70, kLineCentre, InterfaceText(5803) },
        { 75, kLineCentre, InterfaceText(5804) }, { 80, kLineCentre, InterfaceText(5667) },
        { 110, kLineCentre, InterfaceText(5805) }, { 110, kLineCentre, texts::Where } };
    // As with fame, the own row shares the widths of the ranks but has no titles.
    static constexpr auto ownColumns = Untitled(columns);
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6279, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(6280, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(6281, u"statictext_battlegroundtype"),
        Bind<&D::choice>(6282, u"combobox_BattleGroundtype"),
        Unnamed<CDUIButton>(6283, u"button_search", Click<&B::Search>),
        Bind<&D::ranks>(6284, u"listbox_rank", Columns(columns)),
        PageButton<&D::pager, -1, &B::AskForPage>(6285, u"button_rankprev"),
        PageText<&D::pager>(6286, u"statictext_pagecount"),
        PageButton<&D::pager, +1, &B::AskForPage>(6287, u"button_ranknext"),
        Bind<&D::own>(6288, u"listbox_myrank", Columns(ownColumns)),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/HallofFame/DLG_BattleGroundRankList.ddf", .dialog = u"dialog_bgrank", .controls = controls
    };
    return layout;
}

// There is a single choice, and its value 0 is what RequestRanks sends.
void CFBattleGroundRankDlg::FillChoice() { choice->AddTextItem(InterfaceText(5808).Get(), 0); }

void CFBattleGroundRankDlg::RequestRanks()
{
    Send(GAMEMSG_REQUEST_HALLOFFAME_BATTLEGROUNDRANKINFO, int32_t(GetChoice()));
    SetRows({});
}

void CFBattleGroundRankDlg::SetRankList(const cltMsg& msg)
{
    const auto entries = NamedEntries<BattleGroundRank>(msg);
    // Used for the ranks and for the player's own row alike: the name of the server or, when it
    // has none, the number given as a substitute.
    const auto server = [](int32_t number, int32_t instead)
    {
        const std::u16string name = NameOfServer(number);
        return name.empty() ? CellText(instead) : name;
    };
    std::vector<CDUIListBoxItem> rows;
    // The columns do not follow the record: values[2], values[1] and values[0] come first, then
    // values[3]. Values of 4, 1, 30 and 12 are shown as 30, 1, 4, 12. values[3] also stands in for
    // a missing server name.
    for (const BattleGroundRank& entry : entries)
        rows.push_back(RankRow(int64_t(rows.size()) + 1, entry.name, entry.level, entry.values[2], entry.values[1],
            entry.values[0], entry.values[3], server(entry.server, entry.values[3])));
    SetRows(std::move(rows));

    struct Own
    {
        // The first three numbers are not used, but they must stay: they put the values 12 bytes
        // into the record.
        int32_t unused0[3], values[4];
    };
    const cltCharClient* const self = FindOwnChar();
    // The player's own record lies behind the places for all kEntries ranks, however many of them
    // carry a name. The offset therefore counts kEntries and not the size of entries, from which
    // the empty ones are gone.
    const auto told = msg.Records<Own>(kEntries * int32_t(sizeof(BattleGroundRank)), 1);
    // Without the player or his record the own row keeps what it had; the ranks are already
    // filled.
    if (!self || told.empty())
        return;
    const Own results = told[0];
    // The own record is not laid out like a rank: the cell that shows values[3] above takes the
    // sum of values[2] and values[3] here. With 30 and 12 the row shows 30 in its own column and
    // 42 in this one.
    const int32_t sum = results.values[2] + results.values[3];
    const int32_t rank = FindOwnRank(entries);
    SetOwnRow(RankRow(OwnRankText(rank), OwnName(), self->GetLevel(), results.values[2], results.values[1],
        results.values[0], sum, server(pclClient->GetHomeServer(), sum)));
}

// --- The stage -------------------------------------------------------------------------------------------------------

const DialogLayout& CFPopStageRankDlg::Layout() const
{
    using D = CFPopStageRankDlg;
    static constexpr ListColumn columns[] = { { 35, kLineCentre, texts::Number }, { 180, kLineCentre, texts::Name },
        { 50, kLineCentre, texts::Level }, { 100, kLineCentre, InterfaceText(6296) },
        { 100, kLineCentre, InterfaceText(6297) }, { 100, kLineCentre, InterfaceText(5755) } };
    static constexpr auto ownColumns = Untitled(columns);
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(6289, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(6290, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIStatic>(6291, u"statictext_popstagetype"),
        Bind<&D::choice>(6292, u"combobox_popstagetype"),
        Unnamed<CDUIButton>(6293, u"button_search", Click<&B::Search>),
        Bind<&D::ranks>(6294, u"listbox_rank", Columns(columns)),
        PageButton<&D::pager, -1, &B::AskForPage>(6295, u"button_rankprev"),
        PageText<&D::pager>(6296, u"statictext_pagecount"),
        PageButton<&D::pager, +1, &B::AskForPage>(6297, u"button_ranknext"),
        Bind<&D::own>(6298, u"listbox_myrank", Columns(ownColumns)),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/HallofFame/DLG_PopStageRank.ddf", .dialog = u"dialog_popstagerankdlg", .controls = controls
    };
    return layout;
}

void CFPopStageRankDlg::FillChoice() { choice->AddTextItem(MessageBoxText(1419).Get(), 0); }

void CFPopStageRankDlg::RequestRanks()
{
    Send(GAMEMSG_REQUEST_HALLOFFAME_POPSTAGERANKINFOGET, int32_t(GetChoice()));
    SetRows({});
}

void CFPopStageRankDlg::SetRankList(const cltMsg& msg)
{
    constexpr int32_t minute = 60'000;
    // The division drops the rest: 125000 ms are shown as 2 minutes, anything below 60000 as 0.
    const auto minutes = [](int32_t milliseconds) { return texts::MinutesLeft.With(u"$min", milliseconds / minute); };
    const auto entries = NamedEntries<StageRank>(msg);
    std::vector<CDUIListBoxItem> rows;
    // The rows are numbered by their count so far, so the first one is 1. This matches the places
    // FindOwnRank gives for the same entries.
    for (const StageRank& entry : entries)
        rows.push_back(RankRow(int64_t(rows.size()) + 1, entry.name, entry.level, entry.values[0], entry.values[1],
            minutes(entry.milliseconds)));
    SetRows(std::move(rows));

    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    const int32_t rank = FindOwnRank(entries);
    // Ranks count from 1 and the vector from 0, so rank 1 reads entries[0]. Rank 0 must not be
    // used as an index; a default record takes the place of the missing one.
    const StageRank found = rank > 0 ? entries[size_t(rank - 1)] : StageRank();
    // Unlike the battle grounds, no own record is read from the message: the figures come from the
    // player's entry in the list. Only the level is taken from his character, so it shows without
    // a rank too.
    SetOwnRow(RankRow(
        OwnRankText(rank), OwnName(), self->GetLevel(), found.values[0], found.values[1], minutes(found.milliseconds)));
}
