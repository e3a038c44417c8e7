// What a player carries changes here. A change is worked out on a copy of his bag, and it happens whole or not at all:
//
//     GamePeer::Bag bag = player.bag;
//     if (TakeOut(bag, kSilver, 5) && PutInto(bag, MakeThing(kSword)))
//         SetBag(player, bag);
#pragma once

#include "demo/server/Peer.h"
#include "game/item/ItemEntry.h"

enum ItemReason : int16_t // what the client tells about a change
{
    kSilently = -19,
    kUsed = 2,
    kGiven = 4,
    kDropped = 10,
};

inline constexpr int32_t kWornSlots = 15;

cltItem MakeThing(int32_t unique, int32_t count = 1);
int32_t CountIn(const GamePeer::Bag& bag, int32_t unique); // what is worn does not count
bool PutInto(GamePeer::Bag& bag, cltItem thing);           // false: no room for all of it
bool TakeOut(GamePeer::Bag& bag, int32_t unique, int32_t count);
bool TakeOutOf(GamePeer::Bag& bag, int32_t slot, const cltItem& thing, int32_t count); // that one, from there
cltItem* FindNamed(GamePeer::Bag& bag, const ItemEntry& entry); // what the client names counts only when it lies there
void SetBag(GamePeer& player, const GamePeer::Bag& bag, ItemReason reason = kSilently);
void ChangeMoney(GamePeer& player, int64_t amount); // 0 only tells what he has
