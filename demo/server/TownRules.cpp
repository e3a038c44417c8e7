// The town's buildings: what they are like, and what the player leaves and gets there.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Guild.h"
#include "demo/server/Rules.h"
#include "demo/server/Travel.h"
#include "demo/world/MapWays.h"
#include "dialogs/town/StructureFee.h"
#include "dialogs/trade/TradeOrder.h"
#include "game/item/NPCShop.h"
#include "game/town/TownMessages.h"
#include "game/town/cltStructureMngBasic.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/GameEntry.h"
#include "net/records/Mercenaries.h"
#include "net/records/Village.h"

#include <algorithm>
#include <array>
#include <cstring>
#include <utility>

using demo::kAshgrove, demo::kMillbrook;

namespace
{
    // Answers for the town's buildings: what stands there, the bank, the warehouse, the hospital,
    // the warp stations and the way out of the arena. The buildings come from the fixed table
    // kHouses; what changes is the player's Deposits, bag and money, and a list of props that the
    // players share. Where things change hands, the request is tested and tried on a copy of the
    // bag, and only then are bag, money and deposits changed and the client told. A refusal goes
    // out through Answer, though some requests are simply dropped.
    struct Deposits
    {
        int64_t money = foreign::Rich(2'000); // in the bank
        // A free slot holds an empty item, which Store looks for and TakeBack leaves behind.
        std::array<cltItem, 24> things;       // in the warehouse
    };

    struct House
    {
        // The id is unique only within a town: 2, 3 and 5 occur in both.
        int32_t id, kind;
        const char16_t* owner;
        int32_t fee; // thousandths, or gold for each level
        int64_t money;
        int32_t town = kAshgrove;
    };
    // The order counts. FeeOf takes the first house of a kind, so for kinds found in both towns
    // Ashgrove's row sets the fee, and TellBuildings fills its sites in this order.
    constexpr House kHouses[] = {
        { 1, STRUCTURE_CITYHALL, u"", 10, 0 },
        { 2, STRUCTURE_BANK, u"Aldous", 15, 84'200 },
        { 3, STRUCTURE_HOSPITAL, u"Sister Ava", 10, 12'750 },
        { 4, STRUCTURE_WAREHOUSE, u"Harald", 10, 6'480 },
        { 5, STRUCTURE_WARPSTATION, u"Old Tomas", 10, 31'000 },
        { 6, STRUCTURE_GUILD, u"Elin", 10, 2'900 },
        { 7, STRUCTURE_MARKET, u"Mira", 10, 41'300 },
        { 8, STRUCTURE_TRADINGPOST, u"Ilmar", 10, 15'700 },
        { 9, STRUCTURE_BATERPOST, u"Old Brenna", 10, 1'200 },
        { 5, STRUCTURE_WARPSTATION, u"Miller Jorn", 10, 8'100, kMillbrook },
        { 2, STRUCTURE_BANK, u"Miller Jorn", 15, 12'400, kMillbrook },
        { 3, STRUCTURE_HOSPITAL, u"Sister Maud", 10, 2'050, kMillbrook },
        { 15, STRUCTURE_GUILDHOUSE, u"", 10, 0, kMillbrook },
    };

    void Answer(GamePeer& player, int32_t kind, int32_t code, int32_t value)
    {
        player.Send(
            GAMEMSG_RESPONSE_SERVERRTN, ServerRtn{ .structureKind = int16_t(kind), .code = code, .para1 = value });
    }

    // Any building may say these.
    constexpr int32_t kShared = 221, kDone = 9883, kRefused = 4220;
}

// --- What there is ---------------------------------------------------------------------------------------------------

// That the ruler has put up.
static std::array<VillageStructures::Entry, 50>& Props()
{
    // Made once and handed out by reference, so what one player puts up the others are told of as
    // well. A slot whose kind is 0 is free.
    static std::array<VillageStructures::Entry, 50> props{};
    return props;
}

static void TellBuildings(GamePeer& player, const VillageNumber& request)
{
    // Other villages get no answer.
    if (request.village != kAshgrove && request.village != kMillbrook)
        return;
    const bool isHamlet = request.village == kMillbrook;
    VillageStructures town{
        .village = request.village, .population = isHamlet ? 1'680 : 4'120, .food = isHamlet ? 2'350 : 860
    };
    std::ranges::copy(isHamlet ? std::initializer_list<int32_t>{ 8, 5, 16, 3, 6 }
                               : std::initializer_list<int32_t>{ 31, 25, 12, 39, 20 },
        town.development);
    // Both arrays use this index, which moves on only at the second write, so sites and built stay
    // side by side. Ashgrove fills 9 places, Millbrook 4.
    size_t site = 0;
    for (const House& house : kHouses)
        if (house.town == request.village)
        {
            town.sites[site] = int16_t(house.id);
            town.built[site++] = 1;
        }
    // The props belong to Ashgrove alone, as the replies of PutUp and TakeAway say too.
    if (request.village == kAshgrove)
        std::ranges::copy(Props(), town.listed);
    player.Send(GAMEMSG_RESPONSE_VILLAGESTRUCT, town);
}
ON_REQUEST(kRequestVillageStruct, TellBuildings);

static void PutUp(GamePeer& player, const VillageStructures::Entry& wish)
{
    const auto free = std::ranges::find(Props(), 0, &VillageStructures::Entry::kind);
    // A kind of 0 or less is refused: with 0 the slot would still count as free, and the next prop
    // would overwrite it.
    if (free == Props().end() || wish.kind <= 0)
        return;
    *free = wish;
    // TakeAway expects this same slot index, so it is part of the reply.
    player.Send(GAMEMSG_RESPONSE_VILLAGEDESIGN,
        VillageDesign{ wish.x, wish.y, int16_t(free - Props().begin()), wish.kind, kAshgrove });
}
ON_REQUEST(GAMEMSG_REQUEST_VILLAGEDESIGN, PutUp);

static void TakeAway(GamePeer& player, const int16_t& slot)
{
    // The range is tested before the slot is read. An empty slot has nothing to take away and gets
    // no answer.
    if (slot < 0 || size_t(slot) >= Props().size() || !Props()[size_t(slot)].kind)
        return;
    // Empties the slot but keeps the old entry, whose place and kind the reply still needs.
    const VillageStructures::Entry gone = std::exchange(Props()[size_t(slot)], {});
    player.Send(GAMEMSG_RESPONSE_VILLAGESOFUMDELETE, VillageDesign{ gone.x, gone.y, slot, gone.kind, kAshgrove });
}
ON_REQUEST(GAMEMSG_REQUEST_VILLAGESOFUMDELETE, TakeAway);

static void ListBuildings(GamePeer& player, const VillageNumber& request) { TellBuildings(player, request); }
ON_REQUEST(GAMEMSG_REQUEST_GETSTRUCTURELIST, ListBuildings);

static void TellAccount(GamePeer& player)
{
    player.Send(GAMEMSG_RESPONSE_BANKACCOUNT,
        MemberValue{ .head{ .charId = player.GetConfig().charUnique }, .value = StateOf<Deposits>(player).money });
}

static void TellTown(GamePeer& player)
{
    TellBuildings(player, { kAshgrove });
    TellAccount(player);
}
ON_ENTRY(TellTown, EntryPhase::Town);

static cltStrInfo::CityHall MakeRule()
{
    constexpr int32_t kBuilt = 2, kTaxes = 6, kUpkeep = 13, kHarvest = 14;
    cltStrInfo::CityHall rule;
    rule.ruler = kLanterns;
    rule.rulerName = u"The Lanterns";
    rule.since = PackedTime::Make(1, 1, 1, 0);
    rule.money = foreign::Rich(251'300);
    // moves is both the number of entries and the place of the next one. Spending is entered as a
    // negative amount. rule.money is set by itself and not added up from these entries.
    const auto add = [&](int32_t day, int32_t kind, int32_t value, int64_t amount)
    {
        rule.book[rule.moves++] = {
            .value = value, .kind = kind, .date = PackedTime::Make(1, 1, uint32_t(day), 0).value, .amount = amount
        };
    };
    add(1, kTaxes, 0, 48'000);
    add(1, kUpkeep, 0, -12'500);
    add(1, kHarvest, 0, 9'800);
    // Here the value names the kind of building put up, while the entries above have 0.
    add(1, kBuilt, STRUCTURE_WARPSTATION, -400'000);
    return rule;
}

struct HouseQuestion
{
    int32_t village = 0, kind = 0;
};

static void TellHouse(GamePeer& player, const HouseQuestion& question)
{
    // Town and kind are both needed, since a bank, a hospital and a warp station stand in either
    // town.
    const auto house = std::ranges::find_if(
        kHouses, [&](const House& each) { return each.town == question.village && each.kind == question.kind; });
    if (house == std::end(kHouses))
        return;
    cltStrInfo info;
    info.kind = house->kind;
    info.amount = house->money;
    info.feeRate = house->fee;
    // An owner with a name gets 7000 plus the id of the house, so the bank's is 7002. Without a
    // name it is 0.
    info.owner = *house->owner ? 7000 + house->id : 0;
    info.ownerName = house->owner;
    info.years = 1;
    // A tenth of the house's money: 84'200 in Ashgrove's bank gives 8'420.
    info.history[0] = { 1, house->money / 10 };
    if (house->kind == STRUCTURE_CITYHALL)
        info.cityHall = MakeRule();
    player.Send(GAMEMSG_RESPONSE_STRINFO, info);
}
ON_REQUEST(GAMEMSG_REQUEST_STRINFO, TellHouse);

static void TellOwners(GamePeer& player, const VillageNumber&)
{
    player.Send(GAMEMSG_RESPONSE_ALLSTRCHIEFINFO, VillageChiefs{});
}
ON_REQUEST(kRequestOwners, TellOwners);

static void TellLevel(GamePeer& player, const VillageNumber&)
{
    // The village in the question is not looked at; the level is 3 for each of them.
    player.Send(GAMEMSG_RESPONSE_VILLAGELEVELDETAILINFO, VillageNumber{ 3 });
}
ON_REQUEST(GAMEMSG_REQUEST_VILLAGELEVELDETAILINFO, TellLevel);

static int64_t FeeOf(int32_t kind, int64_t amount)
{
    // The result of the search is used at once, so the kind must stand in kHouses. The bank and
    // the hospital, for which this is called, do.
    int32_t rate = std::ranges::find(kHouses, kind, &House::kind)->fee;
    // Whatever the rate gives, the fee is never below 1.
    return std::max<int64_t>(CalcStructureFee(rate, amount), 1);
}

// --- Bank ------------------------------------------------------------------------------------------------------------

static void Deposit(GamePeer& player, const int64_t& amount)
{
    if (amount <= 0 || amount > player.money)
        return Answer(player, STRUCTURE_BANK, kShared, kRefused);
    // The fee comes out of the deposit, not on top of it, and min keeps it from exceeding the
    // amount. With 1 gold the fee is at least 1, so min gives 1 and nothing is credited, but the
    // account never shrinks.
    StateOf<Deposits>(player).money += amount - std::min(FeeOf(STRUCTURE_BANK, amount), amount);
    ChangeMoney(player, -amount);
    TellAccount(player);
    Answer(player, STRUCTURE_BANK, kShared, kDone);
}
ON_REQUEST(kRequestDeposit, Deposit);

// The amount in the request is ignored. With an empty purse the amount is 0, and Deposit refuses
// it.
static void DepositAll(GamePeer& player, const int64_t&) { Deposit(player, int64_t(player.money)); }
ON_REQUEST(kRequestDepositAll, DepositAll);

static void Withdraw(GamePeer& player, const int64_t& amount)
{
    // A reference, so the subtraction below changes the account itself. Taking money out costs no
    // fee.
    auto& money = StateOf<Deposits>(player).money;
    if (amount <= 0 || amount > money)
        return Answer(player, STRUCTURE_BANK, kShared, kRefused);
    money -= amount;
    ChangeMoney(player, amount);
    TellAccount(player);
    Answer(player, STRUCTURE_BANK, kShared, kDone);
}
ON_REQUEST(kRequestWithdraw, Withdraw);

static void WithdrawAll(GamePeer& player, const int32_t&)
{
    // The cast makes a copy, and that matters. Withdraw takes its amount by reference, so with the
    // field itself money -= amount would turn both to 0, and the player would be paid nothing for
    // his 2'000.
    Withdraw(player, int64_t(StateOf<Deposits>(player).money));
}
ON_REQUEST(kRequestWithdrawAll, WithdrawAll);

// --- Warehouse -------------------------------------------------------------------------------------------------------

namespace
{
    // Sent to the client beside kWarehouseCode, so the numbers can't be changed on this side
    // alone.
    enum WarehouseWord : int32_t
    {
        kTooPoor = 0,
        kWarehouseFull = 3,
        kBagFull = 4,
        kNotThere = 9,
    };
    constexpr int32_t kWarehouseCode = 429;

    // Sends the slot and the money as they are now, so it has to be called after both have
    // changed. The type tells storing from taking back.
    void TellSlot(GamePeer& player, uint16_t type, size_t slot)
    {
        player.Send(type, WarehouseSlot{ .page = 0,
                              .slot = int32_t(slot),
                              .item = StateOf<Deposits>(player).things[slot],
                              .money = player.money });
    }
}

static void ShowWarehouse(GamePeer& player, const int32_t& page)
{
    WarehousePage told{ .received = 1, .page = page };
    // Only page 0 has contents. Another page is answered too, with its items left at their
    // defaults.
    if (page == 0)
        std::ranges::copy(StateOf<Deposits>(player).things, told.items);
    player.Send(GAMEMSG_RESPONSE_WAREHOUSE_PAGEINFO, told);
}
ON_REQUEST(WarehousePage::kRequest, ShowWarehouse);

// Until the tests are passed nothing is changed: the bag is a copy, and the place is merely looked
// up. Then warehouse, bag and money change in that order.
static void Store(GamePeer& player, const WarehouseStore& move)
{
    auto& things = StateOf<Deposits>(player).things;
    constexpr int64_t kFeeOfOne = 10, kMaxFee = 10'000;
    // 10 gold for each piece, but at most 10'000: 50 pieces cost 500, and from 1'000 pieces on the
    // fee stays the same.
    const int64_t fee = std::min(move.item.count * kFeeOfOne, kMaxFee);
    const bool stacks = move.item.maxDurability == 0;
    // Finds the first slot that is empty or can take the pieces without going beyond kMaxCount. An
    // empty slot ahead of a fitting stack wins. A thing with a maximum durability needs a slot of
    // its own.
    const auto place = std::ranges::find_if(things,
        [&](const cltItem& item)
        {
            return item.IsEmpty() ||
                   (stacks && item.unique == move.item.unique && item.count + move.item.count <= cltItem::kMaxCount);
        });
    GamePeer::Bag bag = player.bag;
    if (!TakeOutOf(bag, move.slot, move.item, move.item.count))
        return Answer(player, STRUCTURE_WAREHOUSE, kWarehouseCode, kNotThere);
    if (fee > player.money)
        return Answer(player, STRUCTURE_WAREHOUSE, kWarehouseCode, kTooPoor);
    if (place == things.end())
        return Answer(player, STRUCTURE_WAREHOUSE, kWarehouseCode, kWarehouseFull);
    // Read from the player's bag, since the copy has already lost the pieces. Being a reference,
    // it must be used before SetBag replaces the bag.
    const cltItem& stored = player.bag[size_t(move.slot)];
    // Kept because the assignment below brings along the count of the whole stack. Storing 5 of 20
    // in a slot with count 0 gives 0 + 5, not 20.
    const int32_t before = place->count;
    if (place->IsEmpty())
        *place = stored;
    place->count = int16_t(before + move.item.count);
    SetBag(player, bag);
    ChangeMoney(player, -fee);
    TellSlot(player, GAEMMSG_RESPONSE_WAREHOUSE_STOREITEM, size_t(place - things.begin()));
}
ON_REQUEST(WarehouseStore::kType, Store);

static void TakeBack(GamePeer& player, const WarehouseTake& move)
{
    auto& things = StateOf<Deposits>(player).things;
    // A negative slot turns into a huge number here and fails the size test below.
    const auto slot = size_t(move.slot);
    if (move.page != 0 || slot >= things.size() || move.item.count < 1 || things[slot].unique != move.item.unique ||
        things[slot].count < move.item.count)
        return Answer(player, STRUCTURE_WAREHOUSE, kWarehouseCode, kNotThere);
    cltItem& stored = things[slot];
    // Copied from the warehouse with just the count changed, so the other properties don't come
    // from the request.
    cltItem taken = stored;
    taken.count = move.item.count;
    GamePeer::Bag bag = player.bag;
    if (!PutInto(bag, taken))
        return Answer(player, STRUCTURE_WAREHOUSE, kWarehouseCode, kBagFull);
    stored.count = int16_t(stored.count - taken.count);
    // Clears a slot that is used up, so that Store can find it empty again. Taking 3 of 8 leaves
    // 5, and the slot stays.
    if (stored.count < 1)
        stored.Init();
    SetBag(player, bag);
    TellSlot(player, GAMEMSG_RESPONSE_WAREHOUSE_RESTOREITEM, slot);
}
ON_REQUEST(WarehouseTake::kType, TakeBack);

// --- Hospital --------------------------------------------------------------------------------------------------------

static constexpr int32_t kHospitalCode = 337, kPatientTooPoor = 200, kNobodyNeedsIt = 300;

static constexpr int64_t kCare = 120; // of anybody below level 100

static void CareFor(GamePeer& player, int32_t place, int64_t price)
{
    // Money is tested before Restore does its work, and the price is taken only once that has
    // succeeded.
    if (price > player.money)
        return Answer(player, STRUCTURE_HOSPITAL, kHospitalCode, kPatientTooPoor);
    if (!Restore(player, place))
        return Answer(player, STRUCTURE_HOSPITAL, kHospitalCode, kNobodyNeedsIt);
    ChangeMoney(player, -price);
    Answer(player, STRUCTURE_HOSPITAL, kShared, kDone);
}

static void HealInTown(GamePeer& player, const int32_t& place)
{
    // In town the structure fee comes on top, so the price is 120 plus at least 1. The two
    // requests from the arena charge the bare 120.
    CareFor(player, place, kCare + FeeOf(STRUCTURE_HOSPITAL, kCare));
}
ON_REQUEST(GAMEMSG_REQUEST_SOLHEAL, HealInTown);

static void Awaken(GamePeer& player, const int32_t& place) { HealInTown(player, place); }
ON_REQUEST(GAMEMSG_REQUEST_SOLREVIVE, Awaken);

static void HealAtArena(GamePeer& player, const int32_t& place) { CareFor(player, place, kCare); }
ON_REQUEST(GAMEMSG_REQUEST_COL_SOLHEAL, HealAtArena);

static void AwakenAtArena(GamePeer& player, const int32_t& place) { CareFor(player, place, kCare); }
ON_REQUEST(GAMEMSG_REQUEST_COL_SOLREVIVE, AwakenAtArena);

static constexpr struct
{
    // The price is for one piece. TellMedicine and SellMedicine both read this table, so the price
    // shown is the price charged, apart from the fee.
    int32_t unique, price;
} kMedicines[] = { { 2000, 300 }, { 2040, 100 }, { 2070, 100 } };

struct ShopQuestion
{
    int32_t page = 0, npcKind = 0;
};

static void TellMedicine(GamePeer& player, const ShopQuestion& question)
{
    NPCShop shop{ .kind = question.npcKind };
    // Fills one product for each row of the table, so shop.products must have room for them. The
    // rest keep their defaults.
    std::ranges::transform(kMedicines, shop.products,
        [](const auto& medicine) {
            return NPCShop::Product{ MakeThing(medicine.unique), medicine.price };
        });
    player.Send(GAMEMSG_RESPONSE_NPCSELLITEMINFO, shop);
}
ON_REQUEST(GAMEMSG_REQUEST_NPCSELLITEMINFO, TellMedicine);

static void SellMedicine(GamePeer& player, const TraderPurchase& order)
{
    const auto medicine = std::ranges::find(kMedicines, order.item.unique, [](const auto& one) { return one.unique; });
    const int32_t count = order.item.count;
    // An order for another building, an unknown medicine or less than one piece gets no answer.
    if (order.structure != STRUCTURE_HOSPITAL || medicine == std::end(kMedicines) || count < 1)
        return;
    // The price comes from the table, not from the order. Five pieces at 300 make 1'500, and the
    // fee is worked out on that sum. The cast keeps the product in 64 bits.
    const int64_t price = int64_t(medicine->price) * count, total = price + FeeOf(STRUCTURE_HOSPITAL, price);
    GamePeer::Bag bag = player.bag;
    if (total > player.money || !PutInto(bag, MakeThing(medicine->unique, count)))
        return Answer(player, STRUCTURE_HOSPITAL, kHospitalCode, kPatientTooPoor);
    SetBag(player, bag, kGiven);
    ChangeMoney(player, -total);
    player.Send(GAMEMSG_RESPONSE_BUYNPC);
}
ON_REQUEST(GAMEMSG_REQUEST_BUYNPC, SellMedicine);

// --- Warp station ----------------------------------------------------------------------------------------------------

static void ListStations(GamePeer& player, const int32_t& kind)
{
    WarpStationList list{ .kind = kind };
    size_t count = 0;
    // The station on the player's own map is left out, so the next free place comes from count and
    // not from the loop.
    for (const auto& [village, map] :
        { std::pair(kAshgrove, demo::kVillageMapNumber), { kMillbrook, demo::kMillbrookMap } })
        if (map != player.map) // the arena has a station, too
            list.stations[count++] = { village, 10 };
    player.Send(GAMEMSG_RESPONSE_WARPSTATIONLIST, list);
}
ON_REQUEST(WarpStationList::kRequest, ListStations);

// Both stations are paid.
static void WarpByStation(GamePeer& player, const WarpByStationRequest& request)
{
    constexpr int32_t kStationCode = 335, kRefusedThere = 4330, kFee = 10;
    const ServerConfig& config = player.GetConfig();
    // A map other than Millbrook's counts as Ashgrove.
    const int32_t here = player.map == demo::kMillbrookMap ? kMillbrook : kAshgrove;
    // At level 12 this is 2 * 10 * 10 * 12 = 2'400 gold.
    const int64_t price = 2 * int64_t(kFee) * 10 * player.hero.level;
    // Both towns added up, less the one he is in, leave the other, which is the only destination
    // accepted.
    if (request.from != here || request.to != kAshgrove + kMillbrook - here || price > player.money)
        return Answer(player, STRUCTURE_WARPSTATION, kStationCode, kRefusedThere);
    ChangeMoney(player, -price);
    if (here == kAshgrove)
        MoveToMap(player, demo::kMillbrookMap, demo::kMillbrookX, demo::kMillbrookY);
    else
        MoveToMap(player, config.map, config.x, config.y);
    // The town he arrives in has other buildings, so the client is told of them after the move.
    TellBuildings(player, { request.to });
}
ON_REQUEST(WarpByStationRequest::kType, WarpByStation);

// --- The arena's buildings -------------------------------------------------------------------------------------------

static void TellArena(GamePeer& player, const int32_t&)
{
    struct Buildings // GAMEMSG_RESPONSE_MAPSTRUCT
    {
        // The six places left over are zero.
        uint8_t kinds[9] = { 2, 22, 26 }; // bank, hospital, warp station
    };
    player.Send(GAMEMSG_RESPONSE_MAPSTRUCT, Buildings());
}
ON_REQUEST(GAMEMSG_REQUEST_MAPSTRUCT, TellArena);

static void LeaveArena(GamePeer& player, const ColosseumWarpRequest& request)
{
    const ServerConfig& config = player.GetConfig();
    // The fee comes with the request. Below 1 it is refused, because taking off a negative fee
    // would add money.
    if (request.fee < 1 || request.fee > player.money || request.village != kAshgrove)
        return;
    ChangeMoney(player, -request.fee);
    MoveToMap(player, config.map, config.x, config.y);
}
ON_REQUEST(ColosseumWarpRequest::kType, LeaveArena);
