/*
 * Works out what a craft needs and which carried things fill those needs. SetProduct comes first,
 * then SetQuantity lays out the needs; Take and TakeNext fill the waiting places, and the Release
 * methods empty them. The arrays needs and placed share one index, the place, and a new product or
 * quantity clears both. A refusal comes back as a text number with the item it concerns, a success
 * as an empty Trouble.
 */
#include "dialogs/item/CraftMaterials.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltPItemInfo.h"
#include "present/cltItemSlotController.h"

#include <algorithm>
#include <utility>

// Text numbers for a refusal. Names without a value count on from the one above, so kNotNeeded is
// 157, and a name put in between shifts those after it.
enum TroubleText : int32_t
{
    kNotCarried = 145,
    kTakenAlready,
    kTooFewInAll,
    kNothingWaits,
    kWornOut = 150, // its grade is too low
    kStackTooSmall = 154,
    kTooFew = 156,
    kNotNeeded,
    kOnSale = 1114,
};

// Null without a hero, without such a member or without a bag; callers must check.
static const cltPItemInfo* FindBag(int32_t member)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltSolInfo* const sol = self ? self->GetSol(member) : nullptr;
    return sol ? sol->GetItemInfo() : nullptr;
}

// Graded things are handled singly: each craft needs a place of its own for them, while other
// materials share one place for all crafts.
bool CraftMaterials::IsSingle(int32_t unique)
{
    return pclLogic->GetItemManager().HasItemTypeFlag(unique, cltItemTypeInfo::Graded);
}

bool CraftMaterials::CanBeMade(const cltItemInfo& info)
{
    const cltItemManagerClient& items = pclLogic->GetItemManager();
    return info.IsCraftPriced() && info.HasFlag(cltItemInfo::Collection) &&
           items.HasItemTypeFlag(info.GetUnique(), cltItemTypeInfo::Craftable) &&
           !items.HasItemTypeFlag(info.GetUnique(), cltItemTypeInfo::NotCraftableNow);
}

void CraftMaterials::SetProduct(int32_t unique)
{
    const cltItemInfo* const info = unique > 0 ? FindItemInfo({ unique }) : nullptr;
    product = info ? unique : 0;
    // At least 1, because SetQuantity and CountMakeable divide by it.
    unit = info ? std::max(info->GetCraftUnit(), 1) : 1;
    crafts = 0;
    needs = {};
    placed = {};
}

// False means that fewer crafts were laid out than asked for, because the places ran out. Without
// a product it clears the places and returns true.
bool CraftMaterials::SetQuantity(int32_t quantity, int32_t maxSingles)
{
    const cltItemInfo* const info = product ? FindItemInfo({ product }) : nullptr;
    needs = {};
    placed = {};
    if (!info)
        return true;
    const int32_t max = IsSingle(product) ? maxSingles : kMaxAtOnce;
    // Turns a number of items into whole crafts, rounding down: with unit 10, 25 gives 2 crafts
    // and 3 is raised to 10, so 1 craft. The inner max keeps the upper bound from falling below
    // the lower one, which std::clamp does not allow.
    crafts = std::max(std::clamp(quantity, unit, std::max(max, unit)) / unit, 1);

    int32_t stacks = 0, singles = 0;
    for (const cltItemInfo::Material& material : info->materials)
        if (material.unique > 0 && material.count > 0)
            (IsSingle(material.unique) ? singles : stacks)++;
    // Stacks take one place each however many crafts there are; singles take one a craft. If there
    // were 8 places, 2 stacks and 2 singles would leave (8 - 2) / 2 = 3 crafts.
    const int32_t fit = singles ? std::max((kPlaces - stacks) / singles, 1) : crafts;
    const bool allFit = crafts <= fit;
    crafts = std::min(crafts, fit);

    size_t place = 0;
    for (const cltItemInfo::Material& material : info->materials)
    {
        if (material.unique <= 0 || material.count <= 0)
            continue;
        const bool single = IsSingle(material.unique);
        // The check on place still matters, since one craft is let through even if its materials
        // outnumber the places. For 4 crafts, a stack of 3 a craft becomes one need of 12.
        for (int32_t i = 0; i < (single ? crafts : 1) && place < needs.size(); i++)
            needs[place++] = { material.unique, single ? material.count : material.count * crafts };
    }
    return allFit;
}

int32_t CraftMaterials::CountCarried(int32_t unique) const
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    return self ? self->CountMasterItems(int16_t(unique), 0) : 0;
}

int32_t CraftMaterials::CountInSquad(int32_t unique) const
{
    int32_t count = 0;
    // Positions start after the worn slots, so what a member wears is not counted.
    for (int32_t member = 0; member < cltPersonInfo::kSquad; member++)
        if (const cltPItemInfo* const bag = FindBag(member))
            for (int32_t position = cltPItemInfo::kWornSlots; position < bag->GetCount(); position++)
                if (const cltItem& item = *bag->GetRecord(position); item.unique == unique)
                    count += item.count;
    return count;
}

int32_t CraftMaterials::CountMakeable() const
{
    const cltItemInfo* const info = product ? FindItemInfo({ product }) : nullptr;
    // The scarcest material sets the limit: 25 carried at 10 a craft allow 2 crafts, which with
    // unit 10 is 20 items. An unknown product gives 0.
    int32_t max = info ? kMaxAtOnce / unit : 0;
    for (const cltItemInfo::Material& material :
        info ? std::span<const cltItemInfo::Material>(info->materials) : std::span<const cltItemInfo::Material>())
        if (material.unique > 0 && material.count > 0)
            max = std::min(max, CountCarried(material.unique) / material.count);
    return max * unit;
}

// --- The places ------------------------------------------------------------------------------------------------------

int32_t CraftMaterials::FindWaiting(int32_t unique) const
{
    // The first place that needs something and is still empty; unique 0 accepts a need for
    // anything. -1 if none waits.
    for (int32_t place = 0; place < kPlaces; place++)
        if (needs[size_t(place)].unique > 0 && !placed[size_t(place)].unique &&
            (!unique || needs[size_t(place)].unique == unique))
            return place;
    return -1;
}

bool CraftMaterials::IsTaken(const ItemEntry& entry) const
{
    // Compares member and slot, not the item, so two equal stacks in different slots count as
    // different things. Empty places are passed over.
    return std::ranges::any_of(placed,
        [&](const Placed& each)
        {
            const ItemEntry there = each.thing.GetEntry();
            return each.unique && there.member == entry.member && there.slot == entry.slot;
        });
}

// Checks nothing: the callers have made sure that the place waits and the stack is large enough.
// Only the needed count is taken.
void CraftMaterials::Place(const ItemEntry& entry, int32_t place)
{
    const int32_t count = needs[size_t(place)].count;
    placed[size_t(place)] = { PickedItem(entry).Take(count), entry.item.unique, count };
}

// The first test that fails decides what the player is told, so the order matters.
CraftMaterials::Trouble CraftMaterials::Take(const ItemEntry& entry)
{
    const int32_t unique = entry.item.unique;
    if (IsSingle(unique) && entry.item.grade < cltItem::kPlainGrade)
        return { kWornOut, unique };
    if (IsTaken(entry))
        return { kTakenAlready, unique };
    const int32_t place = FindWaiting(unique);
    if (place < 0)
        return { kNotNeeded, unique };
    // One stack must cover the whole need: for 12, two stacks of 8 are each refused.
    if (entry.item.count < needs[size_t(place)].count)
        return { kTooFew, unique };
    Place(entry, place);
    return {};
}

CraftMaterials::Trouble CraftMaterials::TakeNext(Bags bags)
{
    const int32_t place = FindWaiting(0);
    if (place < 0)
        return { kNothingWaits, 0 };
    const auto [unique, count] = needs[size_t(place)];
    // These two tests tell having none from having too few in all; the loop below deals with how
    // the copies are spread and what state they are in.
    if (CountCarried(unique) == 0)
        return { kNotCarried, unique };
    if (CountCarried(unique) < count)
        return { kTooFewInAll, unique };
    // Stays the answer if the loop passes over each copy as taken.
    Trouble trouble = { kNotCarried, unique }; // all copies are taken
    ItemEntry plainest;
    // Compares the grade first and the sockets second, so that the least valuable copy is used up.
    const auto worth = [](const cltItem& item) { return std::pair(item.grade, item.CountSockets()); };
    // Stacks come from the first member's bag alone; only singles may be sought in the whole
    // squad.
    const int32_t members = bags == Bags::Squad && IsSingle(unique) ? cltPersonInfo::kSquad : 1;
    // Stops at the first member with a fitting copy, even if a later one carries a plainer one.
    for (int32_t member = 0; member < members && plainest.item.IsEmpty(); member++)
    {
        const cltPItemInfo* const bag = FindBag(member);
        for (int32_t position = cltPItemInfo::kWornSlots; bag && position < bag->GetCount(); position++)
        {
            ItemEntry entry;
            entry.member = uint8_t(member);
            entry.slot = int16_t(position);
            entry.item = *bag->GetRecord(position);
            if (entry.item.unique != unique || IsTaken(entry))
                continue;
            // Each unfit copy overwrites trouble, so without a fitting copy the last one seen
            // gives the reason. On equal worth the earlier copy stays.
            if (IsItemHeld(ItemLocation::Make(ItemLocation::Carried, entry.member, entry.slot, 0)))
                trouble = { kOnSale, unique };
            else if (IsSingle(unique) && entry.item.grade < cltItem::kPlainGrade)
                trouble = { kWornOut, unique };
            else if (entry.item.count < count)
                trouble = { kStackTooSmall, unique };
            else if (plainest.item.IsEmpty() || worth(entry.item) < worth(plainest.item))
                plainest = entry;
        }
    }
    if (plainest.item.IsEmpty())
        return trouble;
    Place(plainest, place);
    return {};
}

// The need remains, so the place waits again. The index is not checked.
void CraftMaterials::Release(int32_t place) { placed[size_t(place)] = {}; }
void CraftMaterials::ReleaseAll() { placed = {}; }

// Empties all places whose thing is no longer there, and returns the first of them, or -1 if
// nothing was missing.
int32_t CraftMaterials::ReleaseMissing()
{
    int32_t first = -1;
    for (int32_t place = 0; place < kPlaces; place++)
    {
        const Placed& each = placed[size_t(place)];
        if (!each.unique || each.thing.IsThere())
            continue;
        Release(place);
        if (first < 0)
            first = place;
    }
    return first;
}
