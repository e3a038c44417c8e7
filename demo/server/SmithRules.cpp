// The smiths: one strengthens with stones, the other repairs. Both know their craft: nothing fails.
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/world/Fair.h"
#include "game/event/cltEventEnchantItemList.h"
#include "game/item/PackedItemEntry.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"

#include <cstring>
#include <span>

// Raises the grade of things for stones and restores durability for mending kits. Each handler
// copies the bag, finds the named thing in it with FindNamed, takes the material out of the same
// copy, and calls SetBag only when all of that worked; a refusal just drops the copy. During the
// fair, TellEventStones tells each newcomer the prices that StrengthenSurely later takes. The
// three ways to repair share Mend.
static constexpr uint8_t kHighestGrade = 15;

// What the client names counts only when it lies there; of the squad only the hero has things.
static cltItem* FindNamed(GamePeer::Bag& bag, int32_t member, int32_t slot, int32_t unique)
{
    const bool isThere = member == 0 && slot >= 0 && slot < int32_t(bag.size()) && unique > 0;
    return isThere && bag[size_t(slot)].unique == unique ? &bag[size_t(slot)] : nullptr;
}

static void Strengthen(GamePeer& player, const StrengthenRequest& request)
{
    GamePeer::Bag bag = player.bag;
    const ItemEntry target = Unpack(request.target), stones = Unpack(request.material);
    cltItem* const item = FindNamed(bag, target.member, target.slot, target.item.unique);
    // The price grows with the grade: a plain thing takes one stone, one three grades above plain
    // takes four. Things without durability can't be strengthened. The stones are taken last,
    // after all other checks.
    if (!item || item->maxDurability == 0 || item->grade >= kHighestGrade ||
        !TakeOutOf(bag, stones.slot, stones.item, item->grade - cltItem::kPlainGrade + 1))
        return;
    item->grade++;
    SetBag(player, bag, kGiven);
}
ON_REQUEST(GAMEMSG_REQUEST_ENCHANT5, Strengthen);

// --- While the fair lasts, a sure hand does as well ---

constexpr int32_t kSureStones = 1;

static void TellEventStones(GamePeer& player)
{
    struct
    {
        cltEventEnchantItemList::Stone stones[cltEventEnchantItemList::kRecords];
    } stones;
    // The numbers after the stone are the prices by step above plain: 1 for the first three, 2 for
    // the next three, then 3. StrengthenSurely reckons them as 1 + step / 3, so change both
    // together.
    stones.stones[0] = { .key = kSureStones, .values = { demo::kSureHand, 1, 1, 1, 2, 2, 2, 3, 3, 3 } };
    player.Send(GAMEMSG_RESPONSE_EVENTENCHANT_STONEITEMLIST, stones);
    struct
    {
        cltEventEnchantItemList::BaseItem items[cltEventEnchantItemList::kRecords];
    } things;
    // Fills every record with consecutive weapons from 101 on, all tied to the one stone by its
    // key.
    for (int32_t weapon = 101; cltEventEnchantItemList::BaseItem & thing : things.items)
        thing = { .unique = weapon++, .stones = { kSureStones } };
    player.Send(GAMEMSG_RESPONSE_EVENTENCHANT_BASEITEMLIST, things);
}
ON_ENTRY(TellEventStones);

static void StrengthenSurely(GamePeer& player, const WorkRequest& request)
{
    GamePeer::Bag bag = player.bag;
    const ItemEntry target = Unpack(request.target), stones = Unpack(request.material);
    cltItem* const item = FindNamed(bag, target.member, target.slot, target.item.unique);
    // The 0 only avoids reading a missing thing; the test below refuses that case before the step
    // is used.
    const int32_t step = item ? item->grade - cltItem::kPlainGrade : 0;
    if (!item || stones.item.unique != demo::kSureHand || item->maxDurability == 0 || item->grade >= kHighestGrade ||
        !TakeOutOf(bag, stones.slot, stones.item, 1 + step / 3))
        return;
    item->grade++;
    SetBag(player, bag, kGiven);
}
ON_REQUEST(GAMEMSG_REQUEST_ENCHANT6, StrengthenSurely);

// --- Repairs: one mending kit for ten points -------------------------------------------------------------------------

static bool Mend(GamePeer::Bag& bag, std::span<cltItem> items)
{
    constexpr int32_t kMendingKit = 21564;
    int32_t points = 0;
    for (cltItem& item : items)
    {
        points += item.maxDurability - item.durability;
        item.durability = item.maxDurability;
    }
    // Rounded up once over the sum: three things that lack 4 points each need 12, thus two kits
    // rather than three. When nothing is worn down, it gives false and takes no kit.
    return points > 0 && TakeOut(bag, kMendingKit, (points + 9) / 10);
}

static void RepairOne(GamePeer& player, const NpcRepairRequest& request)
{
    GamePeer::Bag bag = player.bag;
    cltItem named;
    std::memcpy(static_cast<void*>(&named), request.item.bytes, sizeof named);
    cltItem* const item = FindNamed(bag, request.member, request.slot, named.unique);
    // The one thing is passed as a span of length 1, so that Mend serves single things and whole
    // bags alike.
    if (!item || !Mend(bag, { item, 1 }))
        return;
    SetBag(player, bag);
    player.Send(GAMEMSG_RESPONSE_NPCREPAIRITEM, NpcRepairAnswer{ named.unique });
}
ON_REQUEST(GAMEMSG_REQUEST_NPCREPAIRITEM, RepairOne);

static void RepairAll(GamePeer& player, const NpcRepairAllRequest& request)
{
    GamePeer::Bag bag = player.bag;
    // The whole bag is the span, so worn things are mended with the rest. If the kits don't
    // suffice for all, none is mended.
    if (request.member != 0 || !Mend(bag, bag))
        return;
    SetBag(player, bag);
    player.Send(GAMEMSG_RESPONSE_NPCREPAIRALLITEM);
}
ON_REQUEST(GAMEMSG_REQUEST_NPCREPAIRALLITEM, RepairAll);

// --- The player repairs himself --------------------------------------------------------------------------------------

static void AllowRepair(GamePeer& player)
{
    struct Answer
    {
        int32_t kind = 0, unused = 0;
        // Every player is told that he is able; no skill is looked at.
        uint8_t able = 1, unused9[3] = {};
        int32_t unique = 0;
    };
    player.Send(GAMEMSG_RESPONSE_ISSKILLMASTERREPAIR, Answer());
}
ON_REQUEST(GAMEMSG_REQUEST_ISSKILLMASTERREPAIR, AllowRepair);

static bool RepairWithMaterial(GamePeer& player, const cltMsg& msg)
{
    const auto work = msg.Body<ItemWorkRequest>();
    // False only for a body that can't be read or a command other than repair. A repair that comes
    // to nothing still gives true, as the command was dealt with.
    if (!work || work->command != ItemWorkRequest::Repair)
        return false;
    GamePeer::Bag bag = player.bag;
    const ItemEntry target = Unpack(work->target);
    cltItem* const item = FindNamed(bag, target.member, target.slot, target.item.unique);
    if (item && Mend(bag, { item, 1 }))
        SetBag(player, bag);
    return true;
}
ON_COMMAND(RepairWithMaterial);
