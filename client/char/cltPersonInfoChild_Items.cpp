/*
 * Answers questions about the items of a person and his squad, and takes over item data that
 * arrives in messages. Worn slots come first in a member's store and carried ones after them, so
 * many searches start at kWorn or stop there. Searches through the master's carried items share
 * FindCarried, whose callback decides whether to go on. The list of twelve is filled in two steps:
 * FindStackPlace picks an entry and AddToItemList writes to it. The copying methods at the end
 * overwrite records in place from raw message bytes.
 */
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/AttackWords.h"
#include "game/item/ItemLocation.h"
#include "game/item/cltPItemInfo.h"
#include "net/records/AllCharInfo.h"
#include "present/cltItemSlotController.h"

#include <algorithm>
#include <cstring>

static constexpr int32_t kWorn = cltPItemInfo::kWornSlots, kMaster = cltPItemInfo::kMasterSlots;

// The master's carried items, in order; ends when the function answers true.
template <class F>
static bool FindCarried(const cltPersonInfo& person, F test)
{
    const cltPItemInfo* const items = person.GetMaster().GetItemInfo();
    for (int32_t position = kWorn; items && position < items->GetCount(); position++)
        if (const cltItem& item = *items->GetRecord(position); item.unique > 0 && test(item, position))
            return true;
    return false;
}

// Mode 0 adds up the stack counts and heeds the filter; any other mode adds up subValue and
// ignores the filter. With stacks of 5 and 7 and a filter that refuses the second, mode 0 gives 5.
// With subValues -1 and 4, mode 1 gives 4, since negative ones count as 0.
int32_t cltPersonInfoChild::CountMasterItems(int16_t unique, int32_t mode, const SlotFilter& filter) const
{
    int32_t count = 0;
    FindCarried(*this,
        [&](const cltItem& item, int32_t position)
        {
            if (item.unique == unique && (mode != 0 || !filter || filter(position)))
                count += mode == 0 ? item.count : std::max<int32_t>(item.subValue, 0);
            // False keeps the walk going, so that every stack is counted.
            return false;
        });
    return count;
}

// The lowest place in the squad wins. place and position are written only on success, so the
// caller must look at the answer first.
bool cltPersonInfoChild::FindItemInSquad(int16_t unique, uint8_t& place, int16_t& position) const
{
    for (int32_t i = 0; i < kSquad; i++)
    {
        const cltPItemInfo* const items = sols[size_t(i)].IsUsed() ? sols[size_t(i)].GetItemInfo() : nullptr;
        const int32_t found = items ? items->FindItemByUnique(unique) : -1;
        if (found < 0)
            continue;
        place = uint8_t(i);
        position = int16_t(found);
        return true;
    }
    return false;
}

// Looks only behind the worn slots, so the answer is never a worn one. A slot is free when its
// unique is 0 or less, and the filter can still refuse it. container is 0 on success; on failure
// both outputs stay unchanged.
bool cltPersonInfoChild::FindFreeMasterSlot(uint8_t& container, int16_t& position, const SlotFilter& filter) const
{
    const cltPItemInfo* const items = GetMaster().GetItemInfo();
    for (int32_t i = kWorn; items && i < kMaster; i++)
        if (items->GetRecord(i)->unique <= 0 && (!filter || filter(i)))
        {
            container = 0;
            position = int16_t(i);
            return true;
        }
    return false;
}

// Hands out a copy, so later changes to the store do not reach the caller's item. out is written
// only on success.
bool cltPersonInfoChild::GetItemRecord(const ItemLocation& where, cltItem& out) const
{
    if (where.GetKind() == ItemLocation::ExtraBag)
    {
        const auto* const bag = where.place < groups.extraItems.size() ? &groups.extraItems[where.place] : nullptr;
        // Without a bag a default iterator fills the variable. It may not be compared with
        // anything, which is why the next test asks for !bag first.
        const auto found = bag ? bag->find(where.position) : std::map<int32_t, cltItem>::const_iterator();
        if (!bag || found == bag->end())
            return false;
        out = found->second;
        return true;
    }
    const cltPItemInfo* const items = where.place < kSquad ? sols[where.place].GetItemInfo() : nullptr;
    // The quick bar is the second list and is taken from the master only. From the ordinary list
    // the master gives any position, but other members give only what they wear.
    const cltItem* const item = !items ? nullptr
                                : where.GetKind() == ItemLocation::QuickBar && where.place == 0
                                    ? items->GetSecondRecord(where.position)
                                : where.place == 0 || where.position < kWorn ? items->GetRecord(where.position)
                                                                             : nullptr;
    if (!item)
        return false;
    out = *item;
    return true;
}

// Whether smiths and craftsmen may work on it: also on what only another member of the squad can wear.
int32_t cltPersonInfoChild::CanUseItemOnChar(CharSlot slot, const ItemLocation& where) const
{
    cltItem item;
    if (!FindCharacter(slot) || !GetItemRecord(where, item) || item.IsEmpty())
        return 1;
    return IsItemHeld(where) ? 2 : 0;
}

// Counts the members of the squad with something in this slot. Asked for slot 0 with a swordsman
// holding a sword and a boxer wearing gloves, it gives 2, because the boxer is looked up in slot
// 5. Asked for slot 5, it looks at slot 5 for everyone, so the same gloves count there too.
int32_t cltPersonInfoChild::CountEquipped(int32_t wornSlot) const
{
    constexpr int32_t weapon = 0, gloves = 5; // which are a boxer's weapon
    int32_t count = 0;
    for (int32_t place = 0; place < kSquad; place++)
    {
        const cltSolInfo& sol = sols[size_t(place)];
        const cltKindInfo* const kind = sol.GetKindInfo();
        const bool boxes = kind && kind->GetWeaponType() == WeaponType::Knuckles;
        const int32_t slot = wornSlot == weapon && boxes ? gloves : wornSlot;
        // A member who is unused, has no store, or is asked for a slot beyond the worn ones adds
        // nothing.
        const cltItem* const item =
            sol.IsUsed() && sol.GetItemInfo() && slot < kWorn ? sol.GetItemInfo()->GetRecord(slot) : nullptr;
        count += item && item->unique > 0;
    }
    return count;
}

bool cltPersonInfoChild::HasEquipment(int32_t place) const
{
    const cltSolInfo* const sol = place >= 0 && place < kSquad ? GetSol(place) : nullptr;
    return sol && sol->GetItemInfo() && !sol->GetItemInfo()->IsWornEmpty();
}

// Looks through all worn slots, not just the weapon's. An item that every class may wear does not
// count: it must have a restriction and the member's class must meet it.
bool cltPersonInfoChild::HasClassWeapon(int32_t place) const
{
    const cltSolInfo* const sol = place >= 0 && place < kSquad ? GetSol(place) : nullptr;
    const cltKindInfo* const kind = sol ? sol->GetKindInfo() : nullptr;
    // kind is null whenever sol is, so testing it first keeps the later use of sol in this
    // condition from reaching a null pointer.
    for (int32_t i = 0; kind && sol->GetItemInfo() && i < kWorn; i++)
    {
        const cltItemInfo* const info = FindItemInfo(*sol->GetItemInfo()->GetRecord(i));
        if (info && info->HasClassRestriction() &&
            info->IsAllowedForClass(kind->GetSelectedValue64(), kind->GetClassVariant()))
            return true;
    }
    return false;
}

// Gives the first house tool among the carried items that is usable at the current time; out is
// untouched if there is none.
bool cltPersonInfoChild::FindItemOfType65(cltItem& out) const
{
    const PackedTime* const now = pclLogic->GetCurDateTime();
    return FindCarried(*this,
        [&](const cltItem& item, int32_t)
        {
            if (item.GetTypeIndex() != ItemClass::HouseTool || !item.IsUsableAt(now))
                return false;
            out = item;
            return true;
        });
}

// Gives every step whose level is not yet passed, then one item for all levels. Level 50 skips the
// first step and gets 20002, 20003, 20073, 25557 and 26756, so the answer is 5. Level 30 gets all
// six, and level 141, if allowed, only 26756. Unused places are 0. The array has room for exactly
// the five steps and the last item, so a new step needs a larger array.
int32_t cltPersonInfoChild::GetRecommendedItems(int16_t (&out)[6]) const
{
    struct Step // for whoever is no higher
    {
        int32_t level;
        int16_t unique;
    };
    static constexpr Step steps[] = { { 30, 20001 }, { 60, 20002 }, { 100, 20003 }, { 120, 20073 }, { 140, 25557 } };
    std::ranges::fill(out, 0);
    const int32_t level = GetLevel();
    if (level < 1 || level > pclLogic->GetMaxLevel())
        return 0;
    int32_t count = 0;
    for (const Step& step : steps)
        if (level <= step.level)
            out[count++] = step.unique;
    out[count++] = 26756;
    return count;
}

// Adds to wanted without clearing it, so the caller must pass an empty one for a fresh result. If
// two entries share a tier and a place, the later slot wins.
bool cltPersonInfoChild::CollectItemKinds(ItemClass type, cltDictionaryBook::Wanted& wanted)
{
    cltItemManagerClient& items = pclLogic->GetItemManager();
    bool any = false;
    for (int32_t slot = 0; slot < cltItemManagerCommon::kDictionarySlots; slot++)
    {
        const DictionaryEntry* const entry = items.GetDictionaryEntry(type, slot); // of all classes of that book
        const cltItemInfo* const info = entry && entry->itemClass == type ? FindItemInfo({ entry->unique }) : nullptr;
        // Without info the place is -1, so the test below leaves before it touches info.
        const int32_t place = info ? entry->GetLowValue() : -1;
        if (place < 0 || place >= cltDictionaryBook::kEntries || !info->HasFlag(cltItemInfo::Collection))
            continue;
        wanted[size_t(cltDictionaryBook::TierOf(*info))][size_t(place)] = entry->unique;
        any = true;
    }
    return any;
}

// Only places that have an item are written; the others keep what wanted held. For keys all tiers
// are laid over one another, and the highest tier wins a shared place.
bool cltPersonInfoChild::CollectItemKindsOfGrade(ItemClass type, cltDictionaryBook::Entries& wanted, int32_t tier)
{
    cltDictionaryBook::Wanted all{};
    CollectItemKinds(type, all);
    bool any = false;
    for (int32_t each = 0; each < cltDictionaryBook::kTiers; each++)
        for (size_t place = 0; place < wanted.size(); place++)
            if (const int32_t unique = all[size_t(each)][place];
                unique && (each == tier || type == ItemClass::Key)) // keys stand in one book, whatever their quality
            {
                wanted[place] = unique;
                any = true;
            }
    return any;
}

// Appends to the list, which may already hold items. The answer tells whether this call added any,
// hence the size taken beforehand.
bool cltPersonInfoChild::CollectItemKindsOfType(ItemClass type, std::vector<cltItem>& list) const
{
    const size_t before = list.size();
    FindCarried(*this,
        [&](const cltItem& item, int32_t)
        {
            if (item.GetTypeIndex() == type)
                list.push_back(item);
            return false;
        });
    return list.size() > before;
}

// The list of twelve items

int32_t cltPersonInfoChild::FindStackPlace(const cltItem& item, int32_t& code) const
{
    for (size_t i = 0; i < itemList.size(); i++)
    {
        code = 0;
        if (itemList[i].IsEmpty())
            return int32_t(i);
        if (itemList[i].unique != item.unique || !item.IsWithoutGrade())
            continue;
        if (itemList[i].count + item.count <= cltItem::kMaxCount)
            return int32_t(i);
        // The search ends here even if empty entries follow, so a kind without grade isn't spread
        // over a second entry.
        code = 3;
        return -1;
    }
    code = 2;
    return -1;
}

// Expects a place from FindStackPlace: an entry with a different item is overwritten. The -1 of a
// failed search is ignored here and does not mark the list as changed.
void cltPersonInfoChild::AddToItemList(int32_t i, const cltItem& item)
{
    if (i < 0 || i >= int32_t(itemList.size()))
        return;
    cltItem& entry = itemList[size_t(i)];
    if (entry.unique == item.unique)
        entry.AddCount(item.count);
    else
        entry = item;
    itemListChanged = true;
}

const cltItem* cltPersonInfoChild::GetItemListEntry(int32_t i) const
{
    return i >= 0 && i < int32_t(itemList.size()) ? &itemList[size_t(i)] : nullptr;
}

void cltPersonInfoChild::ResetItemList()
{
    itemList = {};
    itemListChanged = true;
    itemListClock = pclLogic->GetClock();
}

// As a message brings them: the master's 105 records and the second list of 10, then 25 for each of nine members, of
// which the first is unused. What did not come stays as it is.
void cltPersonInfoChild::CopyAllItemLists(std::span<const std::byte> block)
{
    constexpr size_t second = kMaster * sizeof(cltItem);
    constexpr size_t members = second + cltPItemInfo::kMasterSecondSlots * sizeof(cltItem);
    constexpr size_t one = cltPItemInfo::kSolSlots * sizeof(cltItem);
    const auto copy = [&](size_t from, cltItem* to, int32_t count)
    {
        // Counts whole records only, so a cut one at the end is not copied. The min keeps the
        // subtraction from wrapping below zero when the block ends before this part. A block of
        // 150 records gives member 1 ten records and member 2 none.
        const size_t arrived = (block.size() - std::min(from, block.size())) / sizeof(cltItem);
        if (to && arrived)
            std::memcpy(
                static_cast<void*>(to), block.data() + from, std::min(size_t(count), arrived) * sizeof(cltItem));
    };
    if (cltPItemInfo* const items = GetMaster().GetItemInfo())
    {
        copy(0, items->GetRecord(0), items->GetCount());
        copy(second, items->GetSecondRecord(0), items->GetSecondCount());
    }
    for (size_t place = 1; place < kPlaces; place++)
        if (cltPItemInfo* const items = sols[place].GetItemInfo())
            copy(members + place * one, items->GetRecord(0), std::min(items->GetCount(), cltPItemInfo::kSolSlots));
}

// Copies each item as raw bytes, so cltItem must keep the layout the message uses. market needs at
// least as many items and prices as saleItems has entries.
void cltPersonInfoChild::SetSaleItems(const MarketBlock& market)
{
    for (int32_t i = 0; i < int32_t(saleItems.size()); i++)
    {
        std::memcpy(static_cast<void*>(&saleItems[size_t(i)].item), market.items[i], sizeof(cltItem));
        saleItems[size_t(i)].price = market.prices[i];
    }
}

// Spreads one part of the character data over the person. The values replace the old ones and are
// not added to them.
void cltPersonInfoChild::ApplyPart1(const AllCharInfoPart1& part)
{
    SetMoney(part.money);
    SetBankMoney(part.bankMoney);
    SetStamina(part.stamina);
    GetBattleRank() = { part.battlePoints[0], part.battlePoints[1] };
    for (int32_t counter = 0; counter < kCounters; counter++)
        SetPointCounter(counter, part.counters[counter]);
    SetSaleItems(part.market);
}
