// Personal shops: Joren's, and the player's own, to which a customer comes now and then.
#include "core/Format.h"
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "game/char/PersonalShopInfo.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/PersonRequests.h"
#include "net/records/PersonalShop.h"

#include <cstring>

// Runs two kinds of shop for each player: the stock that Joren offers him, and a shop that he
// opens himself. Requests show, search or buy from the stock; others open and close his own shop,
// which a tick then visits, letting Deal settle one good at a time. Both live in Shops, reached
// through StateOf. Trades are tried on a copy of the bag, which replaces the real one only when
// everything has succeeded. Shops travel in messages as raw bytes, so Tell and the handlers copy
// them whole.
static constexpr int16_t kRefused = 0, kDone = 1;

namespace
{
    PersonalShopInfo MakeStock()
    {
        constexpr struct
        {
            int32_t unique, count;
            int64_t price;
        } wares[] = { { 102, 1, 420 } }; // his sign names each twice, and would cover his neighbours
        PersonalShopInfo shop;
        shop.mode = PersonalShopInfo::Sells;
        shop.owner = kJoren.personId.Value();
        for (int32_t slot = 0; slot < int32_t(std::size(wares)); slot++)
        {
            // Slot 0 takes the first position after the worn ones, slot 1 would take the next, so
            // no two wares share a place.
            shop.places[slot] = ItemLocation::Make(0, 0, int16_t(kWornSlots + slot), 0);
            shop.goods[slot] = MakeThing(wares[slot].unique, wares[slot].count);
            shop.prices[slot] = foreign::Rich(wares[slot].price);
        }
        return shop;
    }

    // Made when first asked for, one for each player. What one player buys from Joren is therefore
    // still there for another.
    struct Shops
    {
        std::optional<PersonalShopInfo> own;
        PersonalShopInfo stock = MakeStock(); // what Joren still has for him
    };
}

static void Tell(GamePeer& player, uint16_t type, CharId charId, const PersonalShopInfo& shop)
{
    ShopState state{ .charId = charId };
    std::memcpy(state.shop.bytes, static_cast<const void*>(&shop), sizeof state.shop.bytes);
    player.Send(type, state);
}

static void ShowShopOf(GamePeer& player, const int16_t& owner)
{
    if (owner == kJoren.charId.Value())
        Tell(player, GAMEMSG_RESPONSE_PERSONALSHOPBANNER, { owner }, StateOf<Shops>(player).stock);
}
ON_REQUEST(GAMEMSG_REQUEST_PERSONALSHOPBANNER, ShowShopOf);

static void LookInto(GamePeer& player, const PersonInfoRequest& request)
{
    // Compares addresses, not contents: it holds only if the search returns kJoren itself. Anybody
    // else gets no answer here.
    if (FindOtherPlayer(request.charId, request.personId) == &kJoren)
        Tell(player, GAMEMSG_RESPONSE_PERSONALSHOPDATA, kJoren.charId, StateOf<Shops>(player).stock);
}
ON_REQUEST(GAMEMSG_REQUEST_PERSONALSHOPDATA, LookInto);

// --- Buying from him -------------------------------------------------------------------------------------------------

static bool Purchase(GamePeer& player, const ShopPurchase& request, const cltItem& wanted)
{
    PersonalShopInfo& shop = StateOf<Shops>(player).stock;
    // The slot comes from the client, so it is checked before goods and prices are read with it. A
    // count below one would turn the price round.
    if (request.owner != kJoren.personId.Value() || !shop.IsSlotValid(request.slot) || wanted.count < 1)
        return false;
    cltItem& good = shop.goods[request.slot];
    const int64_t price = shop.prices[request.slot] * wanted.count;
    // PutInto changes the bag that it is given. On a copy, a refusal leaves what the player
    // carries as it was.
    GamePeer::Bag bag = player.bag;
    cltItem bought = good;
    bought.count = wanted.count;
    // The client must name the thing and the unit price that the slot has now, so an offer that
    // has changed is not sold on old terms. PutInto stands last, after the cheaper checks.
    if (good.unique != wanted.unique || wanted.count > good.count || request.price != shop.prices[request.slot] ||
        price > player.money || !PutInto(bag, bought))
        return false;
    good.count = int16_t(good.count - wanted.count);
    // Of a single piece 1 - 1 = 0 is left, and the slot is cleared so that it no longer counts as
    // valid. The price was worked out before, while the slot still had it.
    if (good.count < 1)
        shop.ClearSlot(request.slot);
    SetBag(player, bag);
    ChangeMoney(player, -price);
    return true;
}

static void Buy(GamePeer& player, const ShopPurchase& request)
{
    cltItem wanted;
    std::memcpy(static_cast<void*>(&wanted), request.item.bytes, sizeof wanted);
    // The result goes out either way. The reduced stock follows only after a purchase, since a
    // refusal changes nothing.
    const bool bought = Purchase(player, request, wanted);
    player.Send(GAMEMSG_RESPONSE_BUYPERSONALSHOP, ShopDeal{ .result = bought ? kDone : kRefused,
                                                      .unique = wanted.unique,
                                                      .count = wanted.count,
                                                      .position = kWornSlots });
    if (bought)
        Tell(player, GAMEMSG_RESPONSE_UPDATEPERSONALSHOPDATA, kJoren.charId, StateOf<Shops>(player).stock);
}
ON_REQUEST(ShopPurchase::kType, Buy);

static void Search(GamePeer& player, const ShopSearch& request)
{
    const PersonalShopInfo& shop = StateOf<Shops>(player).stock;
    ShopSearchResult result{ .mode = request.mode };
    for (int32_t slot = 0; slot < PersonalShopInfo::kGoods; slot++)
    {
        // The mode must be that of the shop: Joren sells, so a search in any other mode finds no
        // rows but is still answered.
        if (request.mode != shop.mode || shop.goods[slot].unique != request.unique || !shop.IsSlotValid(slot))
            continue;
        // Rows are filled without gaps: if only slot 4 matched, it would stand in row 0 with 4 as
        // its slot number.
        const int32_t row = result.count++;
        result.owners[row] = kJoren.personId.Value();
        result.slots[row] = uint8_t(slot);
        std::memcpy(result.items[row].bytes, static_cast<const void*>(&shop.goods[slot]), sizeof result.items[row]);
        result.prices[row] = shop.prices[slot];
    }
    player.Send(GAMEMSG_RESPONSE_SEARCHPERSONALSHOPITEM, result);
}
ON_REQUEST(ShopSearch::kType, Search);

// --- The player's own shop -------------------------------------------------------------------------------------------

static void Open(GamePeer& player, const ShopOpening& request)
{
    PersonalShopInfo shop;
    std::memcpy(static_cast<void*>(&shop), request.shop.bytes, sizeof shop);
    int32_t goods = 0;
    for (int32_t slot = 0; slot < PersonalShopInfo::kGoods; slot++)
        goods += shop.IsSlotValid(slot);
    // A shop needs at least one valid slot and one of the two modes. A refused opening leaves a
    // shop that was opened earlier as it is.
    const bool good = goods > 0 && (shop.mode == PersonalShopInfo::Sells || shop.mode == PersonalShopInfo::Buys);
    if (good)
        StateOf<Shops>(player).own = shop;
    player.Send(GAMEMSG_RESPONSE_STARTPERSONALSHOP,
        ShopOpened{ .charId = player.GetConfig().charUnique, .result = good ? kDone : kRefused });
}
ON_REQUEST(ShopOpening::kType, Open);

static void Close(GamePeer& player, int16_t why)
{
    const CharId self = player.GetConfig().charUnique;
    StateOf<Shops>(player).own.reset();
    player.Send(GAMEMSG_RESPONSE_STOPPERSONALSHOP,
        ShopClosed{ .charId = self, .owner = player.GetConfig().personId.value, .result = why });
}

static void CloseShop(GamePeer& player, const ShopClosing&)
{
    constexpr int16_t byOwner = 0;
    // Without an open shop there is nothing to end, and no answer is sent.
    if (StateOf<Shops>(player).own)
        Close(player, byOwner);
}
ON_REQUEST(ShopClosing::kType, CloseShop);

// A customer takes, or brings, all of one good.
static void Deal(GamePeer& player, int32_t slot)
{
    constexpr int16_t nothingLeft = 1;
    // The caller must have made sure that the shop is open. The reference ends with Close, which
    // resets the shop, so nothing may use it after that.
    PersonalShopInfo& shop = *StateOf<Shops>(player).own;
    const cltItem good = shop.goods[slot];
    const int64_t price = shop.prices[slot] * good.count;
    const bool sells = shop.mode == PersonalShopInfo::Sells;
    GamePeer::Bag bag = player.bag;
    // A selling shop gives up the good from the bag position that was named at the opening, and
    // this fails if it can't be taken from there. A buying shop needs both the money and room in
    // the bag.
    const bool possible = sells ? TakeOutOf(bag, shop.places[slot].position, good, good.count)
                                : price <= player.money && PutInto(bag, MakeThing(good.unique, good.count));
    // Cleared even if the deal was not possible. Otherwise the next customer would come to the
    // same slot again, and the shop would never run out.
    shop.ClearSlot(slot);
    if (possible)
    {
        SetBag(player, bag);
        ChangeMoney(player, sells ? price : -price);
    }
    // One valid slot is enough to stay open. With three goods the first two visits send the shop
    // anew, and the third closes it.
    for (int32_t left = 0; left < PersonalShopInfo::kGoods; left++)
        if (shop.IsSlotValid(left))
            return Tell(player, GAMEMSG_RESPONSE_UPDATEPERSONALSHOPDATA, player.GetConfig().charUnique, shop);
    Close(player, nothingLeft);
}

static void VisitShops(LoopbackServer& server, float seconds)
{
    constexpr float pause = 8;
    // One clock for all players, so a shop that is opened seven seconds after the last visit gets
    // its first customer about a second later.
    static float passed = 0;
    passed += seconds;
    if (passed < pause)
        return;
    passed = 0;
    server.ForEachPlayer(
        [](GamePeer& player)
        {
            auto& own = StateOf<Shops>(player).own;
            // The first valid slot is dealt with and the loop is left, which makes one good per
            // player and visit. Leaving at once also matters because Deal may have closed the
            // shop.
            for (int32_t slot = 0; own && slot < PersonalShopInfo::kGoods; slot++)
                if (own->IsSlotValid(slot))
                    return Deal(player, slot);
        });
}
ON_TICK(VisitShops);
