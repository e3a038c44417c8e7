/*
 * Shows the worlds with their state and the player's characters, and takes the player into the one
 * that is picked. ReadWorlds copies the server list into entries, order holds indices into
 * entries, and FillList draws the rows in that order. Action repeats both when a state or a
 * character count has changed. ConnectToWorld turns a row or an id into the index chosen, checks
 * the state, and then either asks the login server and hides the dialog or goes straight on to
 * SelectWorld. SelectWorld hands the world to the login manager and works from chosen, so that
 * must be set first.
 */
#include "dialogs/login/CFSelectWorldListDlg.h"

#include "core/Case.h"
#include "core/Random.h"
#include "dialogs/community/CFWaitPersonDlg.h"
#include "dialogs/login/LoginPictures.h"
#include "dialogs/login/WorldOrder.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CFNoticeAdminDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/common/CommonTexts.h"
#include "game/item/MarketPriceTable.h"
#include "game/login/cltClientLoginMgr.h"
#include "game/world/cltServerList.h"
#include "net/FrontMsg.h"
#include "net/records/Login.h"
#include "platform/Settings.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"
#include "ui/UiHost.h"

#include <numeric>

const DialogLayout& CFSelectWorldListDlg::Layout() const
{
    using D = CFSelectWorldListDlg;
    // The tables are static because the layout is returned by reference and refers to them after
    // the call.
    static constexpr ListColumn columns[] = { { 12 }, { 35 }, { 98, kLineCentre }, { 68, kLineCentre },
        { 26, kLineCentre } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(460, u"imagestatic_listback"),
        Unnamed<CDUIStatic>(468, u"statictext_title", kLineCentre),
        Bind<&D::list>(459, u"listbox_SEVERLIST", Columns(columns), DoubleClick<&D::ConnectToSelected>,
            Enter<&D::ConnectToSelected>),
        Bind<&D::connect>(470, u"button_connection", Click<&D::ConnectToSelected>),
    };
    static constexpr DialogLayout layout = {
        .file = u"LANG/%s/DUI/Data/SelectWorldList/DLG_NewSelectWorldList2.ddf",
        .dialog = u"dialog_selectworldlist",
        .controls = controls,
        .actionMs = 1,
        .hidden = true,
        .layer = 10'000,
        .until = Moment::Entry,
    };
    return layout;
}
REGISTER_DIALOG(CFSelectWorldListDlg, CFSelectWorldListDlg::kId, Made::WithFirstNews);

namespace
{
    struct StateLook
    {
        const char16_t* text;
        Color color;
        int32_t icon;
    };
    constexpr StateLook kStates[] = {
        // by the world's state
        { u"Quiet", 0xFFA3D39C, 3 },
        { u"Normal", 0xFFA3D39C, 2 },
        { u"Busy", 0xFFFBAF5D, 1 },
        { u"Crowded", 0xFFFBAF5D, 4 },
        { u"Full", 0xFFED3D1C, 4 },
        { u"Full", 0xFFED3D1C, 4 },
        { u"Closed", 0xFF868686, 0 },
        { u"Closed", 0xFF868686, 0 },
        { u"", 0xFFFFFFFF, 0 },
    };
    // The state comes from the server, so it is clamped before it indexes the table: 12 is shown
    // like 8, without a text, and -1 like 0.
    const StateLook& LookOf(const WorldRecord& world) { return kStates[std::clamp(world.State(), 0, 8)]; }

    constexpr int32_t kCrowded = 3, kFull = 4, kFullToo = 5, kUnlisted = 7, kUnknown = 8;
    enum Column : int32_t
    {
        kName = 2,
        kState = 3,
        kCharacters = 4,
    };

    bool IsListed(const WorldRecord& world)
    {
        // A game master also sees worlds that are not open or not listed, but a record named NULL
        // is hidden from him too.
        return (pclClient->IsGameMaster() || (world.open && world.State() != kUnlisted)) &&
               std::u16string_view(world.name) != u"NULL";
    }
}

void CFSelectWorldListDlg::OnCreate()
{
    const Size screen = ui::ScreenSize();
    // The factor leaves three tenths of the dialog's height free below it: 400 high on a screen of
    // 768 gives a top of 248 and 120 below.
    SetPosition((screen.width - GetWidth()) / 2, screen.height - GetHeight() * 13 / 10);
    SetSelectionBar(*list, { u"DUI\\Image\\New_selectworld_list_selected_330X36_1.tga", { 0, 0, 330, 36 } });
}

void CFSelectWorldListDlg::Show()
{
    if (pclClient->GetLaunchInfo().suffixFlag) // the login told there how it went; else it is a notice for the player
        pclClient->SetDialogVisible(CFNotifyMsgDlg::kId, false);
    // Emptying both makes ReadWorlds draw a new random order and take the character counts from
    // charCounts. ShowAgain alone keeps the order the player has already seen.
    entries.clear();
    order.clear();
    ShowAgain();
}

void CFSelectWorldListDlg::ShowAgain()
{
    CDialogInterface::Show();
    // Until this is reset ConnectToSelected ignores the player. Refresh also brings back the list
    // and the button, which SelectWorld hides.
    worldChosen = false;
    Refresh();
    RequestFocus(list);
    ShowLoginPicture();
}

void CFSelectWorldListDlg::Hide()
{
    pclClient->CloseDialog(CFMsgBoxDlg::kId);
    pclClient->SetDialogVisible(CFNoticeAdminDlg::kId, false);
    CDialogInterface::Hide();
}

void CFSelectWorldListDlg::Refresh()
{
    list->SetVisible(true);
    connect->SetVisible(true);
    ReadWorlds();
    FillList();
}

void CFSelectWorldListDlg::Action()
{
    if (!IsVisible())
        return;
    pclClient->SetDialogVisible(CFNoticeAdminDlg::kId, true);
    // The exchange clears the flag as it is read, so one report of a count leads to one refill.
    if (std::exchange(listChanged, false) || HasChanged())
    {
        ReadWorlds();
        FillList();
    }
}

// --- The list ---

bool CFSelectWorldListDlg::HasChanged() const
{
    // Only what a row displays is compared: the state and the number in statusWords[2]. A world
    // that FindServer does not find counts as unchanged, because now holds nothing to compare for
    // it.
    WorldRecord now;
    for (const Entry& entry : entries)
        if (pclClient->GetServerList().FindServer(entry.world.id, now) &&
            (now.State() != entry.world.State() || now.statusWords[2] != entry.world.statusWords[2]))
            return true;
    return false;
}

void CFSelectWorldListDlg::ReadWorlds()
{
    // The old entries are set aside because they may carry character counts that the server list
    // does not have.
    std::vector<Entry> before = std::exchange(entries, {});
    WorldRecord world;
    // Records are numbered from 1 and end where GetRecord fails. One whose own number is 0 is a
    // gap and is skipped.
    for (int32_t number = 1; pclClient->GetServerList().GetRecord(number, world); number++)
        if (world.number)
        {
            const auto known = std::find_if(
                before.begin(), before.end(), [&](const Entry& entry) { return entry.world.id == world.id; });
            const auto told = charCounts.find(LowerCase(world.key));
            // A count already in the old entry wins, then the one reported for the key. If counts
            // were reported but none for this world, it is 0; if none came at all, it is -1. With
            // just "alpha" reported as 2, a new "beta" gets 0.
            entries.push_back({ world, known != before.end()      ? known->characters
                                       : told != charCounts.end() ? told->second
                                       : charCounts.empty()       ? -1
                                                                  : 0 });
        }
    // While the number of worlds stays the same the order is kept, so the rows are not shuffled
    // anew each time a state changes. It must have as many places as entries, since each place is
    // an index into them.
    if (order.size() == entries.size())
        return;
    order.resize(entries.size());
    std::iota(order.begin(), order.end(), 0);
    for (int32_t& place : order) // nobody's world is always the first
        std::swap(place, order[size_t(RandomBelow(int32_t(order.size())))]);
}

// The options keep it for the next start.
static int32_t GetLastUsedWorld()
{
    const uint32_t world = GetClientConfig().selectedWorldList;
    // A stored 0 means that no world was kept. It becomes -1, the same value that FindEntry and
    // ConnectToWorld use for none.
    return world ? int32_t(world) : -1;
}

static void KeepLastUsedWorld(int32_t world)
{
    GetClientConfig().selectedWorldList = uint32_t(world);
    GetClientConfig().Save();
}

void CFSelectWorldListDlg::FillList()
{
    const int32_t lastUsedWorld = GetLastUsedWorld();
    const std::u16string& recommended = pclClient->GetLoginMgr().GetRecommendedWorld();
    const WorldPreference preference = { lastUsedWorld, recommended };
    // The records are copied in the order of entries, so an index in order means the same world in
    // both vectors.
    std::vector<WorldRecord> worlds;
    for (const Entry& entry : entries)
        worlds.push_back(entry.world);
    SortWorlds(order, worlds, preference);

    const ListRefill refill(*list);
    for (const int32_t place : order)
    {
        const Entry& entry = entries[size_t(place)];
        const WorldRecord& world = entry.world;
        if (!IsListed(world))
            continue;
        std::u16string hint;
        // A reported 0 still gives a hint, and -1 gives none. The number in the column itself
        // appears from 1 on.
        if (entry.characters >= 0)
            hint = InterfaceText(1099).WithValues(world.name, entry.characters);
        if (entry.characters >= 0 && world.statusWords[2] > 0)
            hint += InterfaceText(3042).WithValues(world.statusWords[2]);

        constexpr int32_t stateIcons = 8, recommendedIcon = 9, iconSize = 26;
        CDUIDialogResourceManager& resources = *GetResourceManager();
        const StateLook& look = LookOf(world);
        CDUIListBoxItem row;
        // ConnectToWorld reads the id back from this column, so the rows can stand in any order
        // and unlisted worlds can be left out.
        row.columns[0].userValue = world.id;
        row.columns[kName] = { .text = std::u16string(world.name), .longText = hint };
        row.columns[kState] = { .text = look.text, .longText = hint, .color = look.color };
        row.columns[kCharacters] = { .longText = hint };
        row.SetColumnIcon(kState, resources.GetPresetTexture(stateIcons), look.icon, 0, iconSize, iconSize);
        if (entry.characters > 0)
            row.SetColumnText(kCharacters, Format(u" x%d", entry.characters));
        if (!recommended.empty() && EqualNoCase(world.name, recommended) && world.State() != kFullToo &&
            world.State() != kUnlisted)
            row.SetColumnIcon(kName, resources.GetPresetTexture(recommendedIcon), 0, 0, iconSize, iconSize);
        list->AddItem(row);
    }
    // A row that is still selected after the refill is left alone. Otherwise the world used last
    // is selected, and failing that the single row, if there is just one.
    if (const int32_t row = FindRow(*list, lastUsedWorld); row >= 0 && list->GetSelectedIndex() < 0)
        list->SetSelectedIndex(row);
    else if (list->GetSelectedIndex() < 0 && list->GetCount() == 1) // nothing to choose
        list->SetSelectedIndex(0);
}

void CFSelectWorldListDlg::SetCharCount(const char16_t* world, int32_t count)
{
    // Keys are kept in lower case, and GetCharCount and ReadWorlds look them up the same way.
    charCounts[LowerCase(world)] = count;
    // The first report also settles the other worlds: what is still -1 becomes 0, because counts
    // are now known to have come. Entries must be changed here, since ReadWorlds prefers their
    // count to the map's.
    for (Entry& entry : entries)
        if (EqualNoCase(entry.world.key, world))
            entry.characters = count;
        else if (entry.characters < 0)
            entry.characters = 0;
    // The rows are not touched here; the next Action fills the list, so several reports in a row
    // cost one refill.
    listChanged = true;
}

int32_t CFSelectWorldListDlg::GetCharCount(const char16_t* world)
{
    const auto found = charCounts.find(LowerCase(world));
    // A world without a report also gives 0, so a caller cannot tell "none" from "not reported
    // yet".
    return found == charCounts.end() ? 0 : found->second;
}

int32_t CFSelectWorldListDlg::GetWorldId() const
{
    // The index is checked against the present size, because entries may have been read anew since
    // the choice.
    return chosen >= 0 && size_t(chosen) < entries.size() ? entries[size_t(chosen)].world.id : 0;
}

int32_t CFSelectWorldListDlg::FindEntry(int32_t worldId) const
{
    for (size_t i = 0; i < entries.size(); i++)
        if (entries[i].world.id == worldId)
            return int32_t(i);
    return -1;
}

// --- Entering a world ---

bool CFSelectWorldListDlg::CheckWorldState(const WorldRecord& world)
{
    const int32_t state = world.State();
    // A game master passes in every state. Others pass up to crowded and in state 8; anything else
    // shows a message and returns false, and the caller must stop.
    if (pclClient->IsGameMaster() || state <= kCrowded || state == kUnknown)
        return true;
    constexpr int32_t isFull = 1194, isClosed = 1193;
    pclClient->ShowNotifyMsg(texts::WorldList.Get(), MessageBoxText(state == kFull ? isFull : isClosed).Get());
    return false;
}

void CFSelectWorldListDlg::ConnectToSelected()
{
    // Once a world has been chosen, a second double click or Enter must not start the entry again.
    if (!worldChosen)
        ConnectToWorld();
}

// Where servers stand together, the login server is asked first, and its answer goes on.
bool CFSelectWorldListDlg::AsksBeforeEntry(const WorldRecord& world) const
{
    // Without the setting the mode is 0 and nothing is asked. Mode 2 asks for every world, mode 1
    // for one that is crowded or has a number above 0 in statusWords[2].
    const int32_t mode = platform::EditionNumber(u"WorldEntryMode").value_or(0);
    return GetIdcServerMode() > 0 &&
           (mode == 2 || (mode == 1 && (world.statusWords[2] > 0 || world.State() == kCrowded)));
}

void CFSelectWorldListDlg::ConnectToWorld(int32_t worldId)
{
    HideLoginBackground();
    const int32_t row = list->GetSelectedIndex();
    // A given id goes before the selected row. Without either, -1 is looked up, which is no world
    // on offer, and the method ends.
    const int32_t found = FindEntry(worldId >= 0 || row < 0 ? worldId : int32_t(list->GetItemUserValue(row, 0)));
    if (found < 0)
        return;
    chosen = found;
    const Entry& entry = entries[size_t(chosen)];
    // This must come before KeepLastUsedWorld, which overwrites the id that is compared here. The
    // world is kept before its state is checked, so a full one is selected again next time.
    if (GetLastUsedWorld() != entry.world.id)
        pclClient->GetLoginMgr().ForgetPlayedName(); // he is of another world
    if (pclClient->GetLoginMgr().GetReloginKind() < cltClientLoginMgr::kToCharacters)
        KeepLastUsedWorld(entry.world.id);
    if (!CheckWorldState(entry.world))
        return;
    // When the login server is asked, worldChosen stays false and the dialog is hidden. Without
    // the question a crowded world lets in those who already have a character there, and game
    // masters; others get a notice.
    entryAsked = AsksBeforeEntry(entry.world);
    if (entryAsked)
    {
        pclClient->GetLoginMgr().GetChosenWorld() = entry.world; // the queue asks for it
        pclClient->SendRawMsg(FrontMsg(kFrontWorldEntry, FrontWorldChosen{ uint16_t(entry.world.id) }));
        Hide();
    }
    else if (entry.world.State() != kCrowded || entry.characters > 0 || pclClient->IsGameMaster())
        SelectWorld();
    else
        pclClient->ShowNotifyMsg(texts::Notice.Get(), NotifyText(676).Get());
}

void CFSelectWorldListDlg::SelectWorld()
{
    // The method is public and may be called after the list has changed, so the index is checked
    // again.
    if (chosen < 0 || size_t(chosen) >= entries.size())
        return;
    cltClientLoginMgr& login = pclClient->GetLoginMgr();
    login.GetChosenWorld() = entries[size_t(chosen)].world;
    login.CopyAccountTo(pclClient->GetSessionRecord());
    worldChosen = true;
    entryAsked = false;
    // The price tables belong to the chosen world and are loaded by its key. The temporary string
    // lasts until the call has returned.
    if (MarketPriceTable* const prices = pclLogic->GetItemManager().GetPriceTable())
        prices->LoadCoinTables(std::u16string(login.GetChosenWorld().key).c_str());
    // Only the controls go, not the dialog; Refresh shows them again.
    list->SetVisible(false);
    connect->SetVisible(false);
    pclClient->CloseDialog(CFWaitPersonDlg::kId);
    PrepareEntry();
}

void CFSelectWorldListDlg::PrepareEntry()
{
    HideLoginBackground();
    ShowLoginPicture();
}
