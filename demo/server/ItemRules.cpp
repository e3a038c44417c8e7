// The player's things: he moves, wears, uses and drops them.
#include "demo/server/Rules.h"
#include "game/item/DropItemRecord.h"
#include "game/item/UseItemRecord.h"
#include "net/GameMsg.h"
#include "net/records/ItemMove.h"
#include "net/records/ItemUpdate.h"
#include "net/records/PackItems.h"
#include "net/records/PersonState.h"

#include <algorithm>
#include <cstring>

namespace
{
    constexpr int32_t kWorn = 15;

    // What the client tells about a change.
    enum Reason : int16_t
    {
        kSilently = -19,
        kUsed = 2,
        kGiven = 4,
        kDropped = 10,
    };

    cltItem* FindPlace(GamePeer& player, int32_t member, int32_t slot)
    {
        return member == 0 && slot >= 0 && slot < int32_t(player.bag.size()) ? &player.bag[size_t(slot)] : nullptr;
    }

    void TellPlace(GamePeer& player, int32_t slot, Reason reason, int32_t amount = 1)
    {
        ItemUpdate update{ .position = int16_t(slot), .reason = reason, .amount = int16_t(amount) };
        std::memcpy(update.item.bytes, &player.bag[size_t(slot)], sizeof update.item);
        player.Send(GAMEMSG_RESPONSE_PERSONITEMINFO, update);
    }

    void TakeOne(GamePeer& player, int32_t slot, int32_t count, Reason reason)
    {
        cltItem& item = player.bag[size_t(slot)];
        item.count = int16_t(item.count - count);
        if (item.count < 1)
            item.Init();
        TellPlace(player, slot, reason);
    }
}

static void MoveItem(GamePeer& player, const ItemMoveInfo& move)
{
    cltItem* const from = FindPlace(player, move.sourceMember, move.sourceSlot);
    cltItem* const to = FindPlace(player, move.targetMember, move.targetSlot);
    if (!from || !to || from == to || from->unique != int16_t(move.unique))
        return;
    const bool stacks = to->IsEmpty() || (to->unique == from->unique && move.targetSlot >= kWorn);
    const int16_t count = std::clamp<int16_t>(move.count, 0, from->count);
    if (!stacks || count == 0)
        return;
    const int32_t before = to->IsEmpty() ? 0 : to->count;
    *to = *from;
    to->count = int16_t(before + count);
    from->count = int16_t(from->count - count);
    if (from->count == 0)
        from->Init();
    TellPlace(player, move.sourceSlot, kSilently);
    TellPlace(player, move.targetSlot, kSilently);
}
ON_REQUEST(GAMEMSG_REQUEST_ITEMMOVE, MoveItem);

static void ExchangeItems(GamePeer& player, const ItemMoveInfo& move)
{
    cltItem* const from = FindPlace(player, move.sourceMember, move.sourceSlot);
    cltItem* const to = FindPlace(player, move.targetMember, move.targetSlot);
    if (!from || !to)
        return;
    std::swap(*from, *to);
    TellPlace(player, move.sourceSlot, kSilently);
    TellPlace(player, move.targetSlot, kSilently);
}
ON_REQUEST(GAMEMSG_REQUEST_ITEMCHANGE, ExchangeItems);

static constexpr PackContents kPack = {
    .pack = 321, .uniques = { 202, 221, 302 }, .counts = { 2, 5, 3 }, .grades = { 5, 5, 5 }
};

static void UseItem(GamePeer& player, const UseItemRecord& use)
{
    const cltItem* const item = FindPlace(player, use.place, use.position);
    if (!item || item->unique != use.unique)
        return;
    if (item->unique == kPack.pack)
        player.Send(GAMEMSG_RESPONSE_PACKALLITEMINFO, kPack);
    else
        TakeOne(player, use.position, 1, kUsed);
}
ON_REQUEST(GAMEMSG_REQUEST_USEITEM, UseItem);

static void TakeFromPack(GamePeer& player, const PackAllConfirm& answer)
{
    const auto bagStart = player.bag.begin() + kWorn;
    const auto pack = std::ranges::find(bagStart, player.bag.end(), answer.pack, &cltItem::unique);
    if (answer.closed || answer.pack != kPack.pack || pack == player.bag.end())
        return;
    TakeOne(player, int32_t(pack - player.bag.begin()), 1, kUsed);
    for (size_t i = 0; i < std::size(kPack.uniques) && kPack.uniques[i]; i++)
    {
        auto place = std::ranges::find(bagStart, player.bag.end(), kPack.uniques[i], &cltItem::unique);
        if (place == player.bag.end())
            place = std::ranges::find_if(bagStart, player.bag.end(), &cltItem::IsEmpty);
        if (place == player.bag.end())
            return;
        const int32_t before = place->IsEmpty() ? 0 : place->count;
        place->SetNew(kPack.uniques[i]);
        place->count = int16_t(before + kPack.counts[i]);
        TellPlace(player, int32_t(place - player.bag.begin()), kGiven, kPack.counts[i]);
    }
}
ON_REQUEST(GAMEMSG_REQUEST_PACKALLITEMCONFIRM, TakeFromPack);

static void DropItem(GamePeer& player, const DropItemRecord& drop)
{
    const cltItem* const item = FindPlace(player, drop.where.place, drop.where.position);
    if (item && item->unique == drop.item.unique)
        TakeOne(player, drop.where.position, item->count, kDropped);
}
ON_REQUEST(GAMEMSG_REQUEST_INVDROP, DropItem);

static void TakeAllOff(GamePeer& player, const int32_t& member)
{
    int32_t free = kWorn;
    for (int32_t slot = 0; slot < kWorn && member == 0; slot++)
    {
        while (free < int32_t(player.bag.size()) && !player.bag[size_t(free)].IsEmpty())
            free++;
        if (player.bag[size_t(slot)].IsEmpty() || free >= int32_t(player.bag.size()))
            continue;
        std::swap(player.bag[size_t(slot)], player.bag[size_t(free)]);
        TellPlace(player, slot, kSilently);
        TellPlace(player, free, kSilently);
    }
}
ON_REQUEST(GAMEMSG_REQUEST_SOL_EQUIPMENT_OFF, TakeAllOff);

static void ShowParts(GamePeer& player, const uint32_t& parts)
{
    player.Send(GAMEMSG_RESPONSE_SETSHOWSHAPE, ShownParts{ .charId = player.GetConfig().charUnique, .parts = parts });
}
ON_REQUEST(GAMEMSG_REQUEST_SETSHOWSHAPE, ShowParts);

GamePeer::Bag GamePeer::MakeBag()
{
    static constexpr struct
    {
        int32_t slot, unique, count, durability;
        uint8_t grade;
    } things[] = { { 1, 101, 1, 100, 5 }, { 3, 152, 1, 80, 5 }, { 6, 155, 1, 80, 5 }, { 15, 102, 1, 100, 7 },
        { 16, 103, 1, 100, 5 }, { 17, 104, 1, 34, 5 }, { 18, 151, 1, 80, 6 }, { 19, 153, 1, 5, 5 },
        { 20, 154, 1, 80, 5 }, { 25, 201, 12, 0, 5 }, { 26, 202, 3, 0, 5 }, { 27, 221, 5, 0, 5 }, { 28, 321, 1, 0, 5 }, { 35, 301, 40, 0, 5 },
        { 36, 302, 7, 0, 5 } };
    Bag bag;
    for (const auto& thing : things)
    {
        cltItem& item = bag[size_t(thing.slot)];
        item.SetNew(thing.unique);
        item.count = int16_t(thing.count);
        item.serial = uint64_t(thing.slot) + 1;
        item.grade = thing.grade;
        item.durability = int16_t(thing.durability);
        item.maxDurability = int16_t(thing.durability ? 100 : 0);
    }
    return bag;
}
