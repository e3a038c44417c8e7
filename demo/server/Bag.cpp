/*
 * Makes things, moves them in and out of a bag and tells the client what has changed. PutInto,
 * TakeOut and TakeOutOf alter the bag they are given even when they then answer false, so callers
 * hand them a copy and drop it on failure. SetBag compares the finished copy with the player's own
 * bag, takes over each slot that differs and sends it. Money does not pass through the bag:
 * ChangeMoney books and reports it at once.
 */
#include "demo/server/Bag.h"

#include "demo/world/TradeGoods.h"
#include "net/GameMsg.h"
#include "net/records/ItemUpdate.h"
#include "net/records/PersonState.h"

#include <algorithm>
#include <cstring>

// Leaves out the worn slots, so counting, storing and taking by kind never touch what the player
// wears.
static auto Carried(auto& bag) { return std::span(bag).subspan(kWornSlots); }

cltItem MakeThing(int32_t unique, int32_t count)
{
    constexpr int32_t firstStack = 200; // swords and boots have lower numbers
    static uint64_t lastSerial = 1000;
    cltItem thing;
    thing.SetNew(unique);
    thing.count = int16_t(count);
    // What has durability is kept from stacking by PutInto; the serial tells two things of the
    // same kind apart in TakeOutOf.
    if (unique < firstStack)
    {
        thing.serial = GiveNumber<uint64_t>(++lastSerial); // what stacks has none
        thing.durability = thing.maxDurability = 100;
    }
    if (std::ranges::find(demo::kPictures, unique, &demo::Picture::unique) != std::end(demo::kPictures))
        thing.period.hours = -1; // there is something to see on it for ever
    return thing;
}

int32_t CountIn(const GamePeer::Bag& bag, int32_t unique)
{
    int32_t count = 0;
    for (const cltItem& item : Carried(bag))
        count += item.unique == unique ? item.count : 0;
    return count;
}

// Stacks of the same kind are filled up first, and what is left goes into one free slot. With 50
// to store and a stack that lacks 30, 30 go there and 20 go on.
bool PutInto(GamePeer::Bag& bag, cltItem thing)
{
    const bool stacks = thing.maxDurability == 0 && thing.variant == 0;
    for (cltItem& item : Carried(bag))
    {
        if (!stacks || item.unique != thing.unique || thing.count < 1)
            continue;
        const int32_t moved = std::min<int32_t>(thing.count, cltItem::kMaxCount - item.count);
        item.count = int16_t(item.count + moved);
        thing.count = int16_t(thing.count - moved);
    }
    if (thing.count < 1)
        return true;
    cltItem* free = nullptr;
    for (cltItem& item : Carried(bag))
        if (item.IsEmpty() && (!free || foreign::IsOn())) // the first one; elsewhere the last one
            free = &item;
    if (free)
        *free = thing;
    return free;
}

bool TakeOut(GamePeer::Bag& bag, int32_t unique, int32_t count)
{
    // Takes from stack after stack in slot order: 5 out of stacks of 3 and 4 empties the first and
    // leaves 2 in the second.
    for (cltItem& item : Carried(bag))
    {
        if (item.unique != unique || count < 1)
            continue;
        const int32_t taken = std::min<int32_t>(item.count, count);
        count -= taken;
        item.count = int16_t(item.count - taken);
        if (item.count < 1)
            item.Init();
    }
    return count < 1;
}

bool TakeOutOf(GamePeer::Bag& bag, int32_t slot, const cltItem& thing, int32_t count)
{
    if (slot < kWornSlots || slot >= int32_t(bag.size()) || count < 1)
        return false;
    cltItem& item = bag[size_t(slot)];
    if (item.unique != thing.unique || item.serial != thing.serial || item.count < count)
        return false;
    item.count = int16_t(item.count - count);
    if (item.count < 1)
        item.Init();
    return true;
}

// The pointer leads into the given bag; it is null for an empty slot, a worn one or another kind
// of thing.
cltItem* FindNamed(GamePeer::Bag& bag, const ItemEntry& entry)
{
    const bool isThere = entry.member == 0 && entry.slot >= kWornSlots && entry.slot < int32_t(bag.size());
    return isThere && entry.item.unique > 0 && bag[size_t(entry.slot)].unique == entry.item.unique
               ? &bag[size_t(entry.slot)]
               : nullptr;
}

void SetBag(GamePeer& player, const GamePeer::Bag& bag, ItemReason reason)
{
    for (size_t slot = 0; slot < bag.size(); slot++)
    {
        cltItem& before = player.bag[slot];
        const cltItem& now = bag[slot];
        if (std::memcmp(static_cast<const void*>(&before), &now, sizeof now) == 0)
            continue;
        // For the same kind the difference counts, so 3 becoming 5 is a gain of 2; another kind
        // counts whole. It must be worked out before the next line overwrites the old slot.
        const int32_t gained = now.count - (before.unique == now.unique ? before.count : 0);
        before = now;
        const bool isGift = reason == kGiven; // of which there is something to tell only when there is more of it
        ItemUpdate update{ .position = int16_t(slot),
            .reason = isGift && gained <= 0 ? kSilently : reason,
            .amount = int16_t(std::max(gained, 0)),
            .isNew = gained > 0 };
        std::memcpy(update.item.bytes, static_cast<const void*>(&now), sizeof update.item);
        player.Send(GAMEMSG_RESPONSE_PERSONITEMINFO, update);
    }
}

void ChangeMoney(GamePeer& player, int64_t amount)
{
    // Nothing is checked here; whoever takes money looks first whether there is enough.
    player.money += amount;
    player.Send(GAMEMSG_RESPONSE_CHANGEMONEY, MoneyChange{ .money = player.money, .amount = amount });
}
