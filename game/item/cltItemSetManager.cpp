/*
 * Keeps the older item sets under their keys and writes the tool tip's text about an item's set.
 * Reload fills the map from a table; MakeSetItemExplanation goes from the item's info to its set
 * key and from there to the set, whose parts it compares with what CollectWornKinds gathers.
 * DescribeSetOf asks the newer sets first and falls back to these.
 */
#include "game/item/cltItemSetManager.h"

#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/item/cltPItemInfo.h"

#include <algorithm>

void cltItemSetManager::Reload()
{
    constexpr size_t maxRows = 20;
    sets.clear();
    const std::u16string path = LanguagePath(u"Item/ItemSetInfo.ndt");
    std::u16string key;
    std::array<int32_t, ItemSet::kParts> parts;
    // The groups must be read first: their keys are the names of the sections that the loop below
    // reads. A key that comes twice keeps the later parts.
    ReadSection(
        path, nullptr, u"GROUP", [&] { sets[key].parts = parts; }, key, parts[0], parts[1], parts[2], parts[3],
        parts[4], parts[5]);
    for (auto& [name, set] : sets)
    {
        ItemSet::Row row;
        const auto add = [&]
        {
            set.rows.push_back(row);
            // False once the twentieth row is in, so that a set ends at maxRows.
            return set.rows.size() < maxRows;
        };
        ReadSection(path, nullptr, name, add, row.names[0], row.names[1], row.values, row.names[2], row.text, row.more);
    }
}

const ItemSet* cltItemSetManager::FindSet(const std::u16string& key) const
{
    const auto found = sets.find(key);
    return found == sets.end() ? nullptr : &found->second;
}

std::vector<int32_t> CollectWornKinds(CharSlot slot)
{
    using enum ItemClass;
    constexpr ItemClass carriedClasses[] = { Ride, Cap, Dress, Decoration }; // they count without being worn
    std::vector<int32_t> kinds;
    const cltPersonInfoChild* const person = FindPerson(slot);
    const cltPItemInfo* const items = person ? person->GetMaster().GetItemInfo() : nullptr;
    if (!items)
        return kinds;
    // One item for each class, the first that lies in the bag, since FindItemByType starts behind
    // the worn places.
    for (const ItemClass itemClass : carriedClasses)
        if (const cltItem* const item = items->GetRecord(items->FindItemByType(itemClass)))
            kinds.push_back(item->unique);
    for (int32_t place = 0; place < cltPItemInfo::kWornSlots; place++)
        if (const int32_t unique = items->GetWorn()[place].unique; unique > 0)
            kinds.push_back(unique);
    return kinds;
}

std::u16string cltItemSetManager::DescribeSetOf(int32_t unique) const
{
    std::u16string text;
    std::vector<int32_t> worn; // what only lies in the bag is no part of a new set
    const cltPersonInfoChild* const person = FindPerson(kOwnSlot);
    const cltPItemInfo* const items = person ? person->GetMaster().GetItemInfo() : nullptr;
    for (int32_t place = 0; items && place < cltPItemInfo::kWornSlots; place++)
        worn.push_back(items->GetWorn()[place].unique);
    if (newSets.MakeSetItemExplanation(unique, text, worn))
        return text;
    // The newer sets may have appended a heading and parts before they gave up, so the text starts
    // afresh. If the older sets know nothing either, it stays empty.
    text.clear();
    MakeSetItemExplanation(unique, text);
    return text;
}

bool cltItemSetManager::MakeSetItemExplanation(int32_t unique, std::u16string& out) const
{
    const cltItemInfo* const info = FindItemInfo({ unique });
    const ItemSet* const set = info ? FindSet(info->GetSetKey()) : nullptr;
    constexpr int32_t itemTexts = 6;
    if (!set || set->rows.empty() || !HasText(set->rows[0].values[0], itemTexts))
        return false;
    const std::vector<int32_t> worn = CollectWornKinds(kOwnSlot);
    std::u16string lines;
    int32_t owned = 0, total = 0;
    // The lines are gathered apart because the heading before them needs the final counts. With
    // parts 101, 102, 103 and three zeros, and 101 and 103 worn, it shows (2 / 3). A part without
    // a name gets no line but still counts in the total.
    for (const int32_t part : set->parts)
    {
        const std::u16string& name = ItemName({ part });
        total += part > 0;
        if (name.empty())
            continue;
        const bool isWorn = std::ranges::count(worn, part) > 0;
        owned += isWorn;
        lines += Format(isWorn ? u"<C25>  %s</C>\r\n" : u"<C26>  %s</C>\r\n", name);
    }
    out += Format(u"<C25>* %s (%d / %d)</C>\r\n\r\n", GetText_Item(set->rows[0].values[0]), owned, total) + lines;
    return true;
}
