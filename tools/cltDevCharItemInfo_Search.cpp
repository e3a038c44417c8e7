/*
 * Finds the monsters to edit and copies drop lists between them. The chosen root decides whether
 * `places` holds maps, items or nothing, and ListMonsters narrows the kinds in `drops` by that
 * place, by name or number, and by level. Each monster row carries its kind, which
 * GetChosenMonsters reads back for the edit buttons. The kinds to be overwritten are kept apart in
 * `targets`, of which the target list is only a view. Copying and clearing happen in the callback
 * of a question and end with a redraw of the shown monster.
 */
#include "base/Strings.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/dungeon/cltIndunMangerClient.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltNPCManagerClient.h"
#include "tools/cltDevCharItemInfo.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIRadioButton.h"
#include "ui/ListRefill.h"

#include <algorithm>

// --- By monsters, maps or things -------------------------------------------------------------------------------------

void cltDevCharItemInfo::ChooseRoot()
{
    // The places come first because ListMonsters reads which of them is selected.
    ListPlaces({});
    RefreshMonsters();
}

// Name and number must both fit; an empty filter or a negative number lets everything pass. For
// the root of monsters neither loop runs, so the list stays empty.
void cltDevCharItemInfo::ListPlaces(std::u16string_view filter, int32_t number)
{
    places->RemoveAllItems();
    const auto add = [&](int32_t id, const char16_t* name)
    {
        if (name && *name && (number < 0 || id == number) && ContainsText(name, filter))
            AddRow(*places, Format(u"[%d]%s", id, name), id);
    };
    const auto root = ChosenValue(*roots);
    for (int32_t map = 0; root == kMaps && map < cltMapManager::kMaps; map++)
        add(map, pclLogic->GetMapManager().GetMapName(map));
    // Walks the slots of the item table but lists the item's unique number, by which ListMonsters
    // then searches the drops.
    for (int32_t slot = 1; root == kThings && slot < cltItemManagerCommon::kSlots; slot++)
        if (const cltItemInfo* const thing = pclLogic->GetItemManager().GetItemInfoAt(slot))
            add(thing->GetUnique(), thing->GetName());
}

// For maps and items this narrows only the list of places; the monsters follow when a place is
// chosen.
void cltDevCharItemInfo::SearchByName()
{
    if (ChosenValue(*roots) == kMonsters)
        ListMonsters(wantedName->GetText());
    else
        ListPlaces(wantedName->GetText());
}

void cltDevCharItemInfo::SearchByNumber()
{
    // An empty box means any number, so searching with it lists everything, while a typed 0 looks
    // for number 0.
    const int32_t number = wantedNumber->GetLength() ? NumberIn(*wantedNumber) : -1;
    if (ChosenValue(*roots) == kMonsters)
        ListMonsters({}, number);
    else
        ListPlaces({}, number);
}

void cltDevCharItemInfo::ListMonsters(std::u16string_view filter, int32_t number)
{
    std::vector<int32_t> kinds = drops.GetMonsters();
    // Both lookups need a kind info for each monster in `drops`, as the result is used unchecked.
    const auto levelOf = [](int32_t kind) { return FindKindInfo(kind)->GetLevel(); };
    const auto nameOf = [](int32_t kind) { return std::u16string_view(FindKindName(kind)); };
    // Stable, so monsters of equal level or name keep the order that `drops` gives them.
    if (orders[1]->IsChecked())
        std::ranges::stable_sort(kinds, {}, levelOf);
    else
        std::ranges::stable_sort(kinds, {}, nameOf);
    // The range counts only when sorting by level with both boxes filled, and includes its ends:
    // 10 and 20 keep levels 10, 15 and 20.
    const bool hasRange = orders[1]->IsChecked() && levels[0]->GetLength() && levels[1]->GetLength();
    const auto place = int32_t(ChosenValue(*places));
    const auto root = ChosenValue(*roots);

    monsters->RemoveAllItems();
    for (const int32_t kind : kinds)
    {
        if ((number >= 0 && kind != number) || !ContainsText(nameOf(kind), filter) ||
            (hasRange && (levelOf(kind) < NumberIn(*levels[0]) || levelOf(kind) > NumberIn(*levels[1]))))
            continue;
        // FindDropEntry sets `where` to the kind of list that holds the item, and this picks the
        // mark: 0 gives (I), 1 gives (Q), 2 gives (G).
        int32_t where = 0, pair = 0;
        if (root == kThings && place > 0)
        {
            constexpr const char16_t* marks[] = { u"(I)", u"(Q)", u"(G)" };
            if (drops.Get(kind)->lists.FindDropEntry(place, levelOf(kind), where, pair))
                AddMonster(kind, marks[where]);
        }
        else if (root != kMaps || place < 0 || IsOnMap(kind, place))
            AddMonster(kind);
    }
}

// The rate adds items and groups but not quest items: 1500 and 250 give 17.50%. The kind must have
// a record.
void cltDevCharItemInfo::AddMonster(int32_t kind, std::u16string_view mark)
{
    const cltCharItemInfo& lists = drops.Get(kind)->lists;
    AddRow(*monsters,
        Format(u"[%d]%s%.31s [Rate:%6.2f%%][Lv:%d]", kind, mark, FindKindName(kind),
            double(lists.SumItemRates() + lists.SumGroupRates()) / 100, FindKindInfo(kind)->GetLevel()),
        kind);
}

// Of the packs, the dungeons and the battlefields each names places; the first one of any counts. Several maps may have
// one name, and all of them are meant.
bool cltDevCharItemInfo::IsOnMap(int32_t kind, int32_t map) const
{
    const auto nameOf = [](int32_t each)
    {
        const char16_t* const name = pclLogic->GetMapManager().GetMapName(each);
        return std::u16string_view(name ? name : u"");
    };
    const std::u16string_view wanted = nameOf(map);
    int32_t packMap = -1, x = 0, y = 0;
    // The order within the condition matters: packMap is read only once the search has succeeded.
    if (pclClient->GetNPCManager().FindGroupPlace(kind, packMap, x, y) && nameOf(packMap) == wanted)
        return true;
    const auto found = pclClient->GetIndunManager().FindMonsterLocations(kind, 1);
    if (!found.empty() && nameOf(found[0].map) == wanted)
        return true;
    const auto there = pclClient->GetBattlefieldData().ListMonsterMaps(kind);
    return !there.empty() && nameOf(there[0]->road) == wanted;
}

std::vector<int32_t> cltDevCharItemInfo::GetChosenMonsters()
{
    std::vector<int32_t> kinds;
    // Starting from -1 yields the first selected row; a negative answer ends the loop.
    for (int32_t row = -1; (row = monsters->GetNextSelectedIndex(row)) >= 0;)
        kinds.push_back(int32_t(monsters->GetItemUserValue(row, 0)));
    return kinds;
}

// --- Copying lists to other monsters ---------------------------------------------------------------------------------

void cltDevCharItemInfo::AddTargets()
{
    // `targets` is a set, so adding a monster twice changes nothing.
    for (const int32_t kind : GetChosenMonsters())
        targets.insert(kind);
    ListTargets();
}

void cltDevCharItemInfo::RemoveTargets()
{
    // Only the set is changed inside the loop. The rows stay until ListTargets, so their indices
    // hold.
    for (int32_t row = -1; (row = targetList->GetNextSelectedIndex(row)) >= 0;)
        targets.erase(int32_t(targetList->GetItemUserValue(row, 0)));
    ListTargets();
}

void cltDevCharItemInfo::ListTargets()
{
    targetList->RemoveAllItems();
    for (const int32_t kind : targets)
        AddRow(*targetList, Format(u"[%d]%s", kind, FindKindName(kind)), kind);
}

// Shows the lists but leaves `shownStats` alone, so the stat values still belong to the monster
// chosen before.
void cltDevCharItemInfo::ShowTarget() { ShowLists(int32_t(ChosenValue(*targetList))); }

void cltDevCharItemInfo::ClearTargets()
{
    Ask(Words(u"Warning"), u"Are you sure?",
        [this]
        {
            // Resets only the lists; the drop minimum and maximum lie outside them and stay.
            for (const int32_t kind : targets)
                drops.Get(kind)->lists.InitLists();
            ShowLists(shown);
        });
}

void cltDevCharItemInfo::CopyToTargets() { CopyLists(false); }

void cltDevCharItemInfo::ReplaceTargets() { CopyLists(true); }

// With `clear` the targets lose their own entries first; without it the copied ones are added to
// what they have.
void cltDevCharItemInfo::CopyLists(bool clear)
{
    Ask(Words(u"Warning"), u"Are you sure?",
        [this, clear]
        {
            for (const int32_t kind : targets)
                if (clear)
                    drops.Get(kind)->lists.InitLists();
            std::vector<cltCharItemInfo> copied; // first: one may copy to himself
            for (const int32_t kind : GetChosenMonsters())
                copied.push_back(drops.Get(kind)->lists);
            // Each target receives the entries of every chosen monster, one after another, so
            // several sources are merged. Entries go through the Add methods and not by
            // assignment, which would leave only the last source.
            for (const int32_t kind : targets)
                for (const cltCharItemInfo& from : copied)
                {
                    cltCharItemInfo& to = drops.Get(kind)->lists;
                    for (const DropEntry& drop : from.items)
                        if (drop.unique > 0)
                            to.AddItemRow(drop.unique, drop.rate, drop.max, drop.min);
                    for (const cltCharItemInfo::Extra& extra : from.extras)
                        if (extra.quest > 0)
                            to.AddExtraRow(extra.drop.unique, extra.drop.rate, extra.drop.max, extra.drop.min,
                                extra.quest, extra.maxItems);
                    // Group numbers start at 0, so only a negative one marks an empty pair.
                    for (const cltCharItemInfo::Group& pair : from.groups)
                        if (pair.group >= 0)
                            to.AddGroupPair(pair.group, pair.rate);
                    // The rank is passed on as stored, with kPlainGrade already in it, so nothing
                    // is added here as AddEntry does.
                    for (const cltCharItemInfo::Equipment& worn : from.equipments)
                        to.AddEquipment(worn.slot, worn.unique, worn.rank);
                }
            ShowLists(shown);
        });
}
