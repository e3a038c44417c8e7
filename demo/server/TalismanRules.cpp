// Talismans stay in the bag while they are worn. Two of the same quality become a better one, in two of three times.
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "demo/world/SmithThings.h"
#include "game/item/PackedItemEntry.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"
#include "net/records/Talismans.h"

#include <algorithm>

namespace
{
    // The high byte says where the talisman is and the low byte holds the slot, so bag slot 20 is
    // written as 532. The -1 cannot be mistaken for such an entry.
    constexpr int16_t kCarried = 2 << 8, kFree = -1; // as the slots of talismans write a place

    struct Worn
    {
        // Holds places in the bag, not the talismans themselves, which never leave their slots.
        int16_t slots[3] = { kFree, kFree, kFree }; // of the one row that the demo's talismans have
        int32_t works = 0;
    };
    struct TalismanPlace // GAMEMSG_REQUEST_PERSON_TALISMAN_SET and _UNSET
    {
        // The slot is a plain index into the bag here; Change adds the high byte.
        int16_t slot;
        uint8_t stored, member;
    };

    bool IsTalisman(int32_t unique) { return unique == demo::kFoxCharm || unique == demo::kWolfCharm; }
}

static void Change(GamePeer& player, const TalismanPlace& place, bool on)
{
    Worn& worn = StateOf<Worn>(player);
    const auto entry = int16_t(kCarried | place.slot);
    // The range is tested before the bag is read. Taking off asks for the same as putting on: a
    // talisman in a carried slot.
    const bool isThere = place.slot >= kWornSlots && place.slot < int32_t(player.bag.size()) && !place.stored &&
                         IsTalisman(player.bag[size_t(place.slot)].unique);
    // One search serves both ways: putting on looks for the first free place, taking off for the
    // place that holds this very entry.
    auto* const slot = std::ranges::find(worn.slots, on ? kFree : entry);
    // Stops a fourth talisman, one that is already on, and the taking off of one that is not worn.
    // The client gets no answer then.
    if (!isThere || slot == std::end(worn.slots) || (on && std::ranges::count(worn.slots, entry)))
        return;
    *slot = on ? entry : kFree;
    player.Send(on ? GAMEMSG_RESPONSE_PERSON_TALISMAN_SET : GAMEMSG_RESPONSE_PERSON_TALISMAN_UNSET,
        TalismanChange{ .entry = entry, .place = demo::kCharmRow, .column = uint8_t(slot - worn.slots) });
}

static void PutOn(GamePeer& player, const TalismanPlace& place) { Change(player, place, true); }
ON_REQUEST(GAMEMSG_REQUEST_PERSON_TALISMAN_SET, PutOn);

static void PutOff(GamePeer& player, const TalismanPlace& place) { Change(player, place, false); }
ON_REQUEST(GAMEMSG_REQUEST_PERSON_TALISMAN_UNSET, PutOff);

static void Combine(GamePeer& player, const TalismanEnchantRequest& request)
{
    constexpr int32_t failed = 0;
    GamePeer::Bag bag = player.bag;
    Worn& worn = StateOf<Worn>(player);
    const ItemEntry first = Unpack(request.target), second = Unpack(request.sacrifice),
                    stones = Unpack(request.material);
    // A worn talisman cannot be used up, so both have to be taken off first.
    const auto isFree = [&](const ItemEntry& entry)
    { return FindNamed(bag, entry) && !std::ranges::count(worn.slots, int16_t(kCarried | entry.slot)); };
    // The slots must differ, or one charm would count as two. The stones are taken last, when all
    // else is right, and only from the copy.
    if (!isFree(first) || !isFree(second) || first.slot == second.slot || first.item.unique != demo::kFoxCharm ||
        second.item.unique != demo::kFoxCharm || stones.item.unique != demo::kCalmStone ||
        !TakeOutOf(bag, stones.slot, stones.item, demo::kCharmStones))
        return;
    // Counts 1, 4 and 7 fail, the two after each of them succeed.
    const bool works = ++worn.works % 3 != 1; // the first time fails
    // The second charm and the stones are lost either way; after a failure the first one remains.
    bag[size_t(second.slot)].Init();
    if (works)
        bag[size_t(first.slot)] = MakeThing(demo::kWolfCharm);
    SetBag(player, bag);
    // The client reads the outcome from the number: the new talisman's kind, or 0.
    player.Send(GAMEMSG_RESPONSE_PERSON_TALISMAN_ENCHANT, works ? demo::kWolfCharm : failed);
}
ON_REQUEST(GAMEMSG_REQUEST_PERSON_TALISMAN_ENCHANT, Combine);

static void GiveCharms(GamePeer& player, const OtherPlayer&)
{
    GamePeer::Bag bag = player.bag;
    bool good = PutInto(bag, MakeThing(demo::kCalmStone, 20));
    for (uint64_t charm = 1; charm <= 4; charm++)
    {
        cltItem thing = MakeThing(demo::kFoxCharm);
        thing.serial = GiveNumber<uint64_t>(70'000 + charm); // each is one of its own
        // Searched anew for each charm, because the one before has filled its slot.
        const auto free =
            std::find_if(bag.begin() + kWornSlots, bag.end(), [](const cltItem& item) { return item.IsEmpty(); });
        // Once a charm finds no room, good stays false, so the end of the bag is never written to
        // and nothing is given.
        good = good && free != bag.end();
        if (good)
            *free = thing;
    }
    if (good)
        SetBag(player, bag, kGiven);
}
ON_WISH(u"charms", u"They bring luck. Some say so.", GiveCharms);
