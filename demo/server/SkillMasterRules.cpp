// Players repair for each other. Whoever asks another player to mend something brings his things and the material to
// him; whoever offers to do it himself gets a customer with a bent helmet.
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "game/item/PackedItemEntry.h"
#include "game/item/SkillMasterRepairInfo.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/SkillMaster.h"

#include <cstring>

// Lets the player have something mended by another player or mend something himself, with the
// other side played by the server. Either wish leads to Meet, which stores a Repair with two fresh
// keys and tells them to the client; each later request must bring both keys back, which RepairOf
// checks. As a customer he shows his things, asks, and then orders the repair, which costs kits
// and money. As a master he is shown a helmet and is paid once he accepts. End or GiveUp drops the
// Repair, and its keys are worth nothing from then on.
static constexpr int32_t kMendingKit = 21564, kPointsOfKit = 10, kPriceOfPoint = 4;

namespace
{
    using Role = SkillMasterRepairInfo::Role;

    struct Repair // that is agreed on
    {
        const OtherPlayer* partner = nullptr; // null: none
        int32_t keys[2] = {};
        bool isMaster = false; // the player is
        // MendForPlayer needs this; AskMaster sets it and BeginAnew takes it back.
        bool hasAsked = false;
    };

    struct PairingNews // GAMEMSG_RESPONSE_SETSKILLMASTERREPAIR
    {
        int32_t role;
        int32_t keyC, keyA, keyB;
        int16_t level;
        TextField<24> name;
    };

    // Kits are rounded up, the price is not: 38 missing points take (38 + 9) / 10 = 4 kits and
    // cost 38 * 4 = 152. An unharmed thing gives 0 for all three.
    int32_t PointsOf(const cltItem& item) { return item.maxDurability - item.durability; }
    int32_t KitsFor(const cltItem& item) { return (PointsOf(item) + kPointsOfKit - 1) / kPointsOfKit; }
    int64_t PriceOf(const cltItem& item) { return int64_t(PointsOf(item)) * kPriceOfPoint; }
}

static Repair* RepairOf(GamePeer& player, int32_t first, int32_t second)
{
    Repair* const repair = FindState<Repair>(player);
    // Null without a repair or when either key differs, so a message that belongs to an earlier
    // meeting has no effect on the present one.
    return repair && repair->keys[0] == first && repair->keys[1] == second ? repair : nullptr;
}

static void Meet(GamePeer& player, const OtherPlayer& partner, bool isMaster)
{
    Repair& repair = StateOf<Repair>(player);
    // Replaces whatever was agreed before, hasAsked included. The first key lies in 1 to 9000 and
    // the second in 10001 to 19000, so the two are never equal.
    repair = { .partner = &partner, .keys = { 1 + RandomBelow(9'000), 10'001 + RandomBelow(9'000) } };
    repair.isMaster = isMaster;
    const int32_t other = partner.charId.Value();
    // Which key goes where depends on the role: the partner's character id stands in keyA when the
    // player is the master and in keyC when he is the customer, and the first key takes the other
    // place.
    PairingNews news{ .role = isMaster ? Role::Master : Role::Customer,
        .keyC = isMaster ? repair.keys[0] : other,
        .keyA = isMaster ? other : repair.keys[0],
        .keyB = repair.keys[1],
        .level = partner.level };
    news.name = partner.name;
    player.Send(GAMEMSG_RESPONSE_SETSKILLMASTERREPAIR, news);
}

static void End(GamePeer& player, const MasterRepairResult& result)
{
    EndState<Repair>(player);
    player.Send(GAMEMSG_RESPONSE_SKILLMASTERREPAIRCOMPLETE, result);
}

// --- The player brings something -------------------------------------------------------------------------------------

static void FindMaster(GamePeer& player, const OtherPlayer& asked) { Meet(player, asked, false); }
ON_WISH(u"mend", u"Show me what you have.", FindMaster);

static void LookAtThing(GamePeer& player, const MasterItemQuestion& question)
{
    GamePeer::Bag bag = player.bag;
    const ItemEntry offered = Unpack(question.item);
    const cltItem* const item = FindNamed(bag, offered);
    // Place 0 takes the thing to mend, which must lack durability; any other place takes only
    // mending kits.
    if (!RepairOf(player, question.first, question.second) || !item ||
        (question.place == 0 ? PointsOf(*item) <= 0 : item->unique != kMendingKit))
        return;
    // The value has two meanings: the kits that the thing needs, or the number of kits that he has
    // laid down.
    MasterItemAnswer answer{ .value = question.place == 0 ? KitsFor(*item) : item->count,
        .place = question.place,
        .price = question.place == 0 ? PriceOf(*item) : 0 };
    std::memcpy(answer.item.bytes, static_cast<const void*>(&offered), sizeof answer.item.bytes);
    player.Send(GAMEMSG_RESPONSE_ISSKILLMASTERITEM, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_ISSKILLMASTERITEM, LookAtThing);

static void ShowPartner(GamePeer&, const MasterItemAdded&) {} // he sees it, too
ON_REQUEST(GAMEMSG_REQUEST_ADDITEMSKILLMASTERREPAIR, ShowPartner);

static void AskMaster(GamePeer& player, const MasterKeys& keys)
{
    Repair* const repair = RepairOf(player, keys.first, keys.second);
    // Only the customer asks; as master the player gets the question instead, from BringCustomer.
    if (!repair || repair->isMaster)
        return;
    repair->hasAsked = true;
    player.Send(GAMEMSG_RESPONSE_RESPONSESKILLMASTERREPAIR);
}
ON_REQUEST(GAMEMSG_REQUEST_REQUESTSKILLMASTERREPAIR, AskMaster);

static void MendForPlayer(GamePeer& player, const MasterRepairOrder& order)
{
    const Repair* const repair = RepairOf(player, order.first, order.second);
    GamePeer::Bag bag = player.bag;
    // Only the hero's own things count, and nothing that he wears: the slots below kWornSlots are
    // refused. The upper bound keeps the index inside the bag.
    const bool isThere = order.member == 0 && order.slot >= kWornSlots && order.slot < int32_t(bag.size());
    if (!repair || !repair->hasAsked || !isThere || order.material != kMendingKit || order.materialMember != 0)
        return;
    cltItem named;
    std::memcpy(static_cast<void*>(&named), order.item.bytes, sizeof named);
    cltItem& item = bag[size_t(order.slot)];
    // Both follow from the missing durability, so they must be worked out before it is restored.
    const int32_t kits = KitsFor(item);
    const int64_t price = PriceOf(item);
    cltItem kit;
    kit.unique = kMendingKit;
    // The thing must still be the one shown, by kind and by serial, and the client's count must
    // match ours. Taking the kits comes last because it changes the bag; that is a copy, so a
    // refusal leaves the player's own untouched.
    if (item.unique != named.unique || item.serial != named.serial || kits < 1 || order.count != kits ||
        price > player.money || !TakeOutOf(bag, order.materialSlot, kit, kits))
        return;
    item.durability = item.maxDurability;
    SetBag(player, bag);
    ChangeMoney(player, -price);
    End(player,
        { .item = item.unique, .material = kMendingKit, .count = kits, .durability = int16_t(item.maxDurability) });
}
ON_REQUEST(GAMEMSG_REQUEST_SKILLMASTERREPAIR, MendForPlayer);

// --- The player repairs ----------------------------------------------------------------------------------------------

static cltItem BentHelmet()
{
    // Not kept in Repair but built again when needed: BringCustomer shows it and MendForCustomer
    // is paid for it, so both must get the same wear. With a maximum of 100 it would lack 38
    // points.
    constexpr int32_t helmet = 151;
    cltItem item = MakeThing(helmet);
    item.durability = 62;
    return item;
}

static void BringCustomer(GamePeer& player, const OtherPlayer& asked)
{
    Meet(player, asked, true);
    const cltItem helmet = BentHelmet(), kits = MakeThing(kMendingKit, KitsFor(helmet));
    // Place 0 shows the helmet with its price, place 1 the kits for it, which the customer brings
    // and which therefore cost nothing.
    for (const int32_t place : { 0, 1 })
    {
        MasterItemShown shown{ .place = place, .price = place == 0 ? PriceOf(helmet) : 0 };
        std::memcpy(shown.item.bytes, static_cast<const void*>(place == 0 ? &helmet : &kits), sizeof shown.item.bytes);
        player.Send(GAMEMSG_RESPONSE_ADDITEMSKILLMASTERREPAIR, shown);
    }
    player.Send(GAMEMSG_RESPONSE_REQUESTSKILLMASTERREPAIR);
}
ON_WISH(u"craftsman", u"Then look at this helmet!", BringCustomer);

static void MendForCustomer(GamePeer& player, const MasterKeys& keys)
{
    const Repair* const repair = RepairOf(player, keys.first, keys.second);
    // Without this a customer could answer his own request and be paid for it.
    if (!repair || !repair->isMaster)
        return;
    const cltItem helmet = BentHelmet();
    ChangeMoney(player, PriceOf(helmet));
    End(player, { .item = helmet.unique,
                    .material = kMendingKit,
                    .count = KitsFor(helmet),
                    .durability = int16_t(helmet.maxDurability) });
}
ON_REQUEST(GAMEMSG_REQUEST_RESPONSESKILLMASTERREPAIR, MendForCustomer);

// --- Anew, or not at all ---------------------------------------------------------------------------------------------

static void BeginAnew(GamePeer& player, const MasterKeys& keys) // a one, then the keys
{
    // The leading one takes up keys.first, so the two keys sit one field further on. Partner and
    // keys stay valid, but he must ask again before anything is mended.
    Repair* const repair = RepairOf(player, keys.second, keys.unused);
    if (!repair)
        return;
    repair->hasAsked = false;
    player.Send(GAMEMSG_RESPONSE_SKILLMASTERREPAIRREFRESH);
}
ON_REQUEST(GAMEMSG_REQUEST_SKILLMASTERREPAIRREFRESH, BeginAnew);

static void GiveUp(GamePeer& player, const cltMsg& msg)
{
    struct Keys
    {
        int32_t first, second;
    };
    // The body is read by hand here, as it begins with the keys themselves; if it can't be read,
    // nothing is given up.
    const auto keys = msg.Body<Keys>();
    if (!keys || !RepairOf(player, keys->first, keys->second))
        return;
    EndState<Repair>(player);
    player.Send(GAMEMSG_RESPONSE_CANCLESKILLMASTERREPAIR, int16_t(0));
}
ON_REQUEST(GAMEMSG_REQUEST_CANCLESKILLMASTERREPAIR, GiveUp);
