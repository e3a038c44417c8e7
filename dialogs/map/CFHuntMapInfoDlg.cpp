/*
 * Lets the player find a hunting ground by category, region and map, or by part of its title, and
 * shows its monsters, levels, key and picture. Each list fills the next, and the last one ends in
 * ShowMap, which stores the map and has RefreshMap redraw all that depends on it. Warping and
 * walking both ask the player first and test the travel rules again. The three selections outlive
 * the dialog in lastChoice.
 */
#include "dialogs/map/CFHuntMapInfoDlg.h"

#include "core/Case.h"
#include "dialogs/map/TravelRules.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/char/Lookups.h"
#include "game/char/OwnDoings.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/dungeon/cltIndunManagerClient_Old.h"
#include "game/dungeon/cltIndunMangerClient.h"
#include "game/item/DictionaryEntry.h"
#include "game/world/MapTypes.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltNPCManagerClient.h"
#include "net/records/ServerInfo.h"
#include "net/records/WorldMapWarp.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/ItemStates.h"
#include "ui/ListRefill.h"
#include "ui/PaperText.h"

#include <algorithm>
#include <optional>
#include <utility>

namespace
{
    constexpr Color kInk = 0xFF623E1D;
    constexpr std::u16string_view kUnnamed = u"NoName";

    // These are places in the lists and not ids, so they mean something only once the lists are
    // filled in the same order again.
    struct Choice // of the three lists, kept for the next time
    {
        int32_t category = 0, region = 0, map = 0;
    } lastChoice;

    // A negative map, one without a title and one titled NoName all come out empty, and callers
    // leave such maps out of their lists.
    std::u16string TitleOf(int32_t map) // empty for a map that is not shown
    {
        char16_t title[100];
        const bool has = map >= 0 && pclClient->GetMapManager().MakeMapTitle(map, title, false, false);
        return has && title != kUnnamed ? std::u16string(title) : std::u16string();
    }
}

const DialogLayout& CFHuntMapInfoDlg::Layout() const
{
    using D = CFHuntMapInfoDlg;
    static constexpr ListColumn columns[] = { { 200, kLineLeft, InterfaceText(778) },
        { 102, kLineLeft, texts::Level } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(179, u"imagestatic_leftbg", kNoMouse),
        Unnamed<CDUIImageStatic>(180, u"imagestatic_rightbg", kNoMouse),
        Bind<&D::categories>(171, u"combobox_huntmap_mode", Change<&D::ChooseCategory>),
        Bind<&D::regions>(172, u"combobox_huntmap_position", Change<&D::ChooseRegion>),
        Bind<&D::maps>(173, u"combobox_huntmap_title", Change<&D::ChooseMap>),
        Bind<&D::monsters>(174, u"listbox_monster_regeninfo", Columns(columns), Change<&D::ChooseMonster>),
        Bind<&D::warp>(175, u"button_huntmap_move", Click<&D::AskToWarp>),
        Bind<&D::walk>(176, u"button_automove", Click<&D::AskToWalk>),
        Bind<&D::info>(177, u"statictext_huntmap_info"),
        Bind<&D::picture>(178, u"statictext_huntmap_portrait"),
        Unnamed<CDUIStatic>(181, u"statictext_label_mode"),
        Unnamed<CDUIStatic>(182, u"statictext_label_monster"),
        Unnamed<CDUIStatic>(183, u"statictext_label_huntmap", DT_CENTER | DT_VCENTER),
        Unnamed<CDUIStatic>(184, u"statictext_label_position"),
        Unnamed<CDUIStatic>(185, u"statictext_label_title"),
        Unnamed<CDUIStatic>(186, u"statictext_label_search"),
        Unnamed<CDUIButton>(187, u"button_search", Click<&D::Search>),
        Bind<&D::wanted>(188, u"imeedit_search", Enter<&D::Search>),
        Bind<&D::key>(189, u"listview_keyitem", kHidden),
        Bind<&D::noKey>(190, u"imagestatic_nokeyitem", kNoMouse | kHidden),
        Bind<&D::keyText>(191, u"statictext_keyitemtext"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HuntMapInfo/DLG_HuntMapInfo.ddf",
        .dialog = u"dialog_huntmapinfo",
        .controls = controls,
        .hidden = true,
        .follows = Follows::Level };
    return layout;
}
REGISTER_DIALOG(CFHuntMapInfoDlg, CFHuntMapInfoDlg::kId);

void CFHuntMapInfoDlg::OnCreate()
{
    // The ids of labels that Layout binds without a member, so they can be reached only by number.
    // Change them in both places.
    constexpr int32_t headings[] = { 182, 183, 185, 186 };
    for (const int32_t id : headings)
        OutlineOnPaper(FindControl(id));
    OutlineOnPaper(monsters);
    monsters->ShowHeader(true);
    monsters->SetTextColor(kInk);
    RefreshMap();
    // The order matters: a region's index fits only after its category has filled the list, and a
    // map's only after its region has. So each selection is followed by its Choose method before
    // the next is set.
    const Choice choice = lastChoice;
    FillCategories();
    categories->SetSelectedIndex(choice.category);
    ChooseCategory();
    regions->SetSelectedIndex(choice.region);
    ChooseRegion();
    maps->SetSelectedIndex(choice.map);
    ChooseMap();
}

void CFHuntMapInfoDlg::OnDestroy()
{
    // Taken here because the lists still exist; OnCreate reads it when the dialog is made again.
    lastChoice = { categories->GetSelectedIndex(), regions->GetSelectedIndex(), maps->GetSelectedIndex() };
}

// --- Which ---

void CFHuntMapInfoDlg::FillCategories()
{
    // The rows stand in the order of display, which is not that of the kinds: kind 9 comes before
    // 8. The kind therefore travels as the item's data, and the index must not be taken for it.
    constexpr struct
    {
        int32_t kind, text;
    } rows[] = { { 0, 1656 }, { 1, 248 }, { 2, 249 }, { 3, 1319 }, { 4, 2010 }, { 5, 3209 }, { 6, 4346 }, { 7, 2014 },
        { 9, 4959 }, { 8, 1229 }, { 10, 2011 } };
    categories->RemoveAllItems();
    for (const auto& row : rows)
        categories->AddTextItem(GetText_Interface(row.text), row.kind);
}

void CFHuntMapInfoDlg::ChooseCategory()
{
    if (const CDUIComboBoxItem* const category = categories->GetSelectedItem())
        pclClient->GetMapManager().FillHuntMapList(regions, int32_t(category->data));
    // Passed on even without a category, so the map list never keeps entries of an earlier region.
    ChooseRegion();
}

void CFHuntMapInfoDlg::ChooseRegion()
{
    const CDUIComboBoxItem* const region = regions->GetSelectedItem();
    // Emptied before the test, so that no region also means no maps.
    maps->RemoveAllItems();
    if (!region)
        return;
    FillMaps(int32_t(region->data));
    ChooseMap();
}

void CFHuntMapInfoDlg::FillMaps(int32_t region)
{
    maps->RemoveAllItems();
    const auto add = [&](int32_t each)
    {
        if (const std::u16string title = TitleOf(each); !title.empty())
            maps->AddTextItem(title, each);
    };
    for (int32_t group = 0; group < cltMapManager::kHuntMaps; group++) // several may be of one region
    {
        // The loop's condition covers a missing group, a closed one and one of another region; all
        // three add nothing.
        const HuntMap* const hunt = pclClient->GetMapManager().GetHuntMap(group);
        for (int32_t i = 0; hunt && hunt->isOpen && hunt->parentMap == region && i < int32_t(std::size(hunt->maps));
             i++)
            add(hunt->GetMapAt(i));
    }
    // This also applies when the region's groups are closed or their maps have no title. The
    // region is then offered itself, provided it has a title.
    if (!maps->GetCount())
        add(region); // a ground without parts is one itself
}

void CFHuntMapInfoDlg::ChooseMap()
{
    if (const CDUIComboBoxItem* const chosen = maps->GetSelectedItem())
        ShowMap(int32_t(chosen->data));
}

void CFHuntMapInfoDlg::SelectMap(int32_t newMap)
{
    for (int32_t i = 0; i < cltMapManager::kHuntMaps; i++)
    {
        const HuntMap* const hunt = pclClient->GetMapManager().GetHuntMap(i);
        // A map fits a group as its parent or as one of its parts. The first group that fits is
        // taken, and without one the dialog stays as it was.
        if (!hunt || (hunt->parentMap != newMap && std::ranges::find(hunt->maps, newMap) == std::end(hunt->maps)))
            continue;
        regions->SetText(GetText_Gate(hunt->nameText));
        FillMaps(hunt->parentMap);
        // The selection is dropped first and the title written as plain text after it, so the
        // title stands there without an entry being chosen.
        maps->SetSelectedIndex(-1);
        maps->SetText(TitleOf(newMap));
        return ShowMap(newMap);
    }
}

void CFHuntMapInfoDlg::Search()
{
    const std::u16string part = LowerCase(wanted->GetText());
    // An empty part would be found in every title.
    if (part.empty())
        return;
    maps->RemoveAllItems();
    for (int32_t i = 0; i < cltMapManager::kHuntMaps; i++)
    {
        const HuntMap* const hunt = pclClient->GetMapManager().GetHuntMap(i);
        for (int32_t place = 0; hunt && hunt->isOpen && place < int32_t(std::size(hunt->maps)); place++)
        {
            const int32_t each = hunt->GetMapAt(place);
            const std::u16string title = TitleOf(each);
            // The comparison goes by the map's id, so a map held by several groups is listed once,
            // while different maps of one title all appear. Maps without a title drop out by
            // themselves, as the part is not empty.
            if (LowerCase(title).find(part) != title.npos && maps->FindItemOf(each) < 0) // two may have one title
                maps->AddTextItem(title, each);
        }
    }
    const int32_t found = maps->GetCount();
    maps->SetSelectedIndex(-1);
    regions->SetText(texts::Found.Get());
    // The number of hits stands where a title would. No map is shown until the player picks one
    // from the list.
    maps->SetText(found ? texts::Pieces.WithValues(found) : texts::None.Get());
}

// --- What is there ---

void CFHuntMapInfoDlg::ShowMap(int32_t newMap)
{
    // The exchange yields the former map. The old rows go only when the map really changes;
    // showing the same one again leaves them to the refill in ShowMonsters.
    if (std::exchange(map, newMap) != newMap)
        monsters->RemoveAllItems();
    if (map > 0)
        NoteOwnDoing(33, 0, map);
    RefreshMap();
}

// Where one walks to get there: the gate into a dungeon, else where one comes in.
static std::optional<MapPosition> FindWayTo(int32_t map)
{
    // Three places are tried in turn: the dungeon's entrance, which may lie on another map, then
    // the travel target on the map itself, then its start point. Without any of them there is no
    // way, and RefreshMap turns walking off.
    const cltMapManager& all = pclClient->GetMapManager();
    int32_t gateMap = map, x = 0, y = 0;
    if (const int32_t dungeon = all.GetIndunKind(map);
        dungeon > 0 && all.GetGateManager().FindDungeonEntrance(dungeon, gateMap, x, y))
        return MapPosition{ int16_t(gateMap), int16_t(x), int16_t(y) };
    if (all.GetGateManager().GetTravelTarget(map, x, y, 0))
        return MapPosition{ int16_t(map), int16_t(x), int16_t(y) };
    const MapPosition start = all.GetStartPoint(map);
    return start.map > 0 ? std::optional(start) : std::nullopt;
}

void CFHuntMapInfoDlg::RefreshMap()
{
    // Without a map nothing below can be looked up, so only the buttons and the picture are
    // switched off.
    if (map < 1)
    {
        warp->SetEnabled(false);
        walk->SetEnabled(false);
        return picture->SetVisible(false);
    }
    const cltMapManager& all = pclClient->GetMapManager();
    ShowMonsters();
    const std::optional<MapPosition> way = FindWayTo(map);
    char16_t place[128] = {};
    if (way)
        pclClient->GetMapPositionText(way->map, way->x, way->y, place);
    // The place named is the one where the walk ends, for a dungeon its gate. The map's own title
    // steps in when there is no way or no text for it.
    std::u16string text = InterfaceText(3109).With(u"map", *place ? std::u16string(place) : TitleOf(map),
        u"$limitlevel", all.GetLevelLimit(map), u"$recommendlevel", all.GetRecommendedLevel(map));
    if (all.GetMapExtraValue(map) > 0)
        text += InterfaceText(939).WithValues(all.GetMapExtraValue(map));
    info->SetText(text);
    const bool allowed = MayTravelTo(map, false);
    warp->SetEnabled(allowed);
    // Walking needs a position to go to; warping sends only the map's id and can do without.
    walk->SetEnabled(allowed && way);
    ShowPicture();
    ShowKey();
}

static std::vector<int32_t> KindsOfBattlefield(int32_t map)
{
    constexpr int32_t tactical = 6, event = 8;
    const cltMapManager& all = pclClient->GetMapManager();
    // The battlefield's kind is known by the group of the parent map, while its monsters are
    // looked up by the map itself.
    const HuntMap* const hunt = all.FindHuntMapByMap(all.GetParentMap(map));
    if (!hunt || (hunt->kind != tactical && hunt->kind != event))
        return {};
    const BFMonsterMap* const field = pclLogic->GetBattlefieldData().GetMonsterView(map);
    return field ? field->kinds : std::vector<int32_t>();
}

void CFHuntMapInfoDlg::ShowMonsters()
{
    constexpr size_t max = 30;
    constexpr int32_t placesKnown = 1;
    cltPersonInfoChild* const person = FindOwnPerson();
    const ListRefill refill(*monsters);
    if (!person)
        return;
    const int32_t side = pclClient->HasServerAttribute(kServerSeveralServers);
    // Three sources are joined: the groups on the map, the dungeon's monsters and the
    // battlefield's. The limit is handed to the first two separately and not to the third, so it
    // does not bound the sum.
    std::vector<NPCGroupKind> kinds = pclClient->GetNPCManager().ListKindsOnMap(side, map, max);
    if (const int32_t dungeon = pclClient->GetMapManager().GetIndunKind(map); dungeon > 0)
        for (const IndunMonster& monster : pclLogic->GetIndunManager().GetIndunMonsterKinds(dungeon, max))
            kinds.push_back({ .kind = monster.kind, .level = monster.level });
    for (const int32_t kind : KindsOfBattlefield(map))
        if (const cltKindInfo* const info = FindKindInfo(kind))
            kinds.push_back({ .kind = kind, .level = info->GetLevel() });
    for (const NPCGroupKind& entry : kinds)
    {
        const cltKindInfo* const kind = FindKindInfo(entry.kind);
        // Only monsters with a level that the player's own book marks as known here are listed;
        // the others are passed over in silence.
        if (!kind || entry.level < 1 || !kind->HasAtbFlag(KindFlag::MONSTER) ||
            !person->GetMonsterBook().Test(entry.kind, placesKnown))
            continue;
        // Such monsters are shown with the player's level: at level 57 one entered with 30 reads
        // 57.
        const int32_t level = kind->HasAtbFlag(KindFlag::AUTOLEVELING) ? person->GetLevel() : entry.level;
        CDUIListBoxItem row;
        // The kind goes along as the row's value, and ChooseMonster opens the book with it.
        row.SetColumnTextAndValue(0, FindKindName(entry.kind), entry.kind);
        row.SetColumnText(1, InterfaceText(4384).WithValues(level));
        row.SetColor(kInk);
        monsters->AddItem(row);
    }
}

int32_t MapOfKey(const cltItemInfo& key)
{
    constexpr int32_t map = 1;
    // Any other item gives 0, so callers must not search with map 0, which every such item would
    // match.
    return key.GetClass() == ItemClass::Key ? key.GetClassValue(map) : 0;
}

static int32_t FindKeyOf(int32_t map) // 0: it needs none
{
    // The test for a positive map keeps that 0 from matching. Empty slots are skipped, and the
    // first key that fits is taken.
    for (int32_t row = 0; map > 0 && row < cltItemManagerCommon::kDictionarySlots; row++)
    {
        const DictionaryEntry* const entry = pclLogic->GetItemManager().GetDictionaryEntry(ItemClass::Key, row);
        const cltItemInfo* const item = entry ? FindItemInfo({ entry->unique }) : nullptr;
        if (item && MapOfKey(*item) == map)
            return item->GetUnique();
    }
    return 0;
}

// It is grey while the player has none.
void CFHuntMapInfoDlg::ShowKey()
{
    const int32_t unique = FindKeyOf(map);
    const cltPersonInfoChild* const self = FindOwnPerson();
    key->SetVisible(unique > 0);
    // Without a map neither the key nor the sign for no key is shown; with one it is exactly one
    // of them.
    noKey->SetVisible(map > 0 && unique == 0);
    // Cleared before the way out below, or the text of the former map's key would stay.
    keyText->SetText(u"");
    if (!unique || !self)
        return;
    const int32_t count = self->CountMasterItems(int16_t(unique), 0);
    SetItemKindInfoToListView(key, { unique }, 0, count);
    // The item must be in the list view before its state can be set. A player without the key sees
    // it shaded, with a count of 0.
    key->SetItemState(0, count > 0 ? itemstate::kPlain : itemstate::kShaded);
    keyText->SetText(Format(u"%s x %d", FindItemInfo({ unique })->GetName(), count));
}

void CFHuntMapInfoDlg::ShowPicture()
{
    const char* const type = GetMapTypeName(pclClient->GetMapManager().GetMapType(map));
    picture->SetVisible(type != nullptr);
    if (!type)
        return;
    picture->SetTexture(Format(u"nmap/%s/%s.dds", type, type).c_str());
    constexpr Size max{ 320, 255 };
    constexpr Point middle{ 200, 289 };
    const NWorldManager* const world = GetWorldManager(kFieldWorld);
    const CellKey cells =
        world ? world->MapFileSizeInPathCells(Format("nmap\\%s\\%s.map", type, type).c_str()) : CellKey();
    // The map file gives the proportions. Unless both sides are positive, the picture fills the
    // whole frame of 320 by 255.
    const Size real = cells.x > 0 && cells.y > 0 ? Size{ cells.x, cells.y } : max;
    // Multiplying crosswise compares the proportions without rounding. A map of 400 by 200 gives
    // 102000 > 64000, so the width is the limit and it becomes 320 by 160; one of 200 by 200
    // becomes 255 by 255.
    const Size shown = real.width * max.height > real.height * max.width
                           ? Size{ max.width, max.width * real.height / real.width }
                           : Size{ max.height * real.width / real.height, max.height };
    // Centred on the middle: 320 by 160 starts at x = 200 - 160 = 40 and y = 289 - 80 = 209.
    picture->SetLocationAndSize(middle.x - shown.width / 2, middle.y - shown.height / 2, shown.width, shown.height);
}

void CFHuntMapInfoDlg::ChooseMonster()
{
    constexpr int32_t monsterPage = 1;
    const CDUIListBoxItem* const row = monsters->GetSelectedItem();
    // With no row selected, as after the list was emptied, or without the book's dialog, nothing
    // happens.
    if (auto* const book = row ? pclClient->GetDialog<CFPGameInfoDlg>() : nullptr)
        book->ShowInfo(monsterPage, int32_t(row->columns[0].userValue), 0);
}

// --- The way there ---

void CFHuntMapInfoDlg::AskToWarp()
{
    // The button's state dates from the last refresh, so the rules are tested again at the click.
    if (map > 0 && !IsHeldHere() && MayTravelTo(map, true))
        Ask(MessageBoxText(458), MessageBoxText(833).With(u"huntmap", TitleOf(map)).c_str(),
            [target = map]
            {
                // Time passes until the player agrees, so travel is tested once more. The target
                // is the map named in the question, even if another has been chosen since.
                if (!IsTravelForbidden() && IsMapInstalled(target))
                    Send(HuntMapWarpRequest{ .map = target });
            });
}

void CFHuntMapInfoDlg::AskToWalk()
{
    // The answer's function holds only the map's id and nothing of the dialog, so it does not
    // matter whether the dialog is still open by then.
    if (map > 0 && MayTravelTo(map, true))
        Ask(texts::Battle, MessageBoxText(834).With(u"huntmap", TitleOf(map)).c_str(),
            [target = map] { Walk(target); });
}

void CFHuntMapInfoDlg::Walk(int32_t target)
{
    cltCharClient* const self = FindOwnChar();
    // The way is looked up afresh when the player agrees. Without a hero, with travel forbidden or
    // with no way, nobody moves.
    const auto goal = self && !IsTravelForbidden() ? FindWayTo(target) : std::nullopt;
    if (goal)
        self->MoveToMapPos(goal->map, goal->x, goal->y);
}
