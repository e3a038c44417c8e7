// Tabby makes a new blade of an old one that has seen much work; two of its steps are lost.
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "demo/world/SmithThings.h"
#include "game/item/PackedItemEntry.h"
#include "game/item/WeaponChangeTable.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/EquipExchange.h"

#include <array>

// Trades a worked kKingsSword and some calm stones for a kRiverBlade two steps lower. Two requests
// only tell the price table and the blade to expect; ExchangeBlade checks everything again by
// itself. CountStones sets the price for both the table and the trade, so they agree. Changes are
// made on a copy of the bag, which SetBag hands over at the end.
static constexpr int32_t kFirstStep = 7, kLostSteps = 2;
// Step 7 costs 5 stones, step 8 costs 10. A step below 7 shows 0 and cannot be traded.
static int32_t CountStones(int32_t step) { return step < kFirstStep ? 0 : 5 * (step - kFirstStep + 1); }

static void TellExchange(GamePeer& player)
{
    std::array<WeaponChangeTable::NeedRow, 200> rows;
    rows[0] = { .key = demo::kSmithRule, .changeValue = demo::kCalmStone };
    for (int32_t step = 0; step < int32_t(std::size(rows[0].stones)); step++)
        rows[0].stones[step] = CountStones(step);
    player.Send(GAMEMSG_RESPONSE_CHANGEEQUIP_INFO, rows);
}
ON_REQUEST(GAMEMSG_REQUEST_CHANGEEQUIP_INFO, TellExchange);

static void TellNewBlade(GamePeer& player, const int32_t& unique)
{
    player.Send(GAMEMSG_RESPONSE_WEAPONEXCHANGEITEMINFO, unique == demo::kKingsSword ? demo::kRiverBlade : 0);
}
ON_REQUEST(GAMEMSG_REQUEST_WEAPONEXCHANGEITEMINFO, TellNewBlade);

static void ExchangeBlade(GamePeer& player, const EquipExchange& request)
{
    constexpr int32_t cat = 7078;
    GamePeer::Bag bag = player.bag;
    cltItem* const item = FindNamed(bag, Unpack(request.item));
    const ItemEntry stones = Unpack(request.material);
    const int32_t step = item ? item->grade - cltItem::kPlainGrade : 0;
    // The null test must come first, and TakeOutOf last, as it already changes the copied bag.
    if (!item || request.speaker != cat || item->unique != demo::kKingsSword || step < kFirstStep ||
        stones.item.unique != demo::kCalmStone || !TakeOutOf(bag, stones.slot, stones.item, CountStones(step)))
        return;
    *item = MakeThing(demo::kRiverBlade);
    // MakeThing replaced the whole item, so the grade is built from the step saved above: 8
    // becomes 6.
    item->grade = uint8_t(cltItem::kPlainGrade + step - kLostSteps);
    SetBag(player, bag, kGiven);
}
ON_REQUEST(GAMEMSG_REQUEST_ITEMWEAPONEXCHANGE, ExchangeBlade);

static void GiveOldBlades(GamePeer& player, const OtherPlayer&)
{
    GamePeer::Bag bag = player.bag;
    cltItem worked = MakeThing(demo::kKingsSword);
    // Step 8, so the trade takes 10 of the 12 stones below.
    worked.grade = uint8_t(cltItem::kPlainGrade + kFirstStep + 1);
    if (PutInto(bag, worked) && PutInto(bag, MakeThing(demo::kRiverBlade)) &&
        PutInto(bag, MakeThing(demo::kCalmStone, 12)))
        SetBag(player, bag, kGiven);
}
ON_WISH(u"blades", u"My grandfather's. Take good care of them.", GiveOldBlades);
