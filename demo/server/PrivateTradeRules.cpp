// A trade between the player and another one, whom the server plays. Nothing changes hands before both have agreed to
// the same two offers, and then all of it does, or nothing.
#include "core/Format.h"
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/PersonRequests.h"
#include "net/records/PrivateTrade.h"

#include <cstring>

namespace
{
    // The state of a player exists only while he trades: OfferTrade makes it, EndState removes it,
    // and FindState tells whether there is one. The things offered stay in the bag, and the money
    // in the purse, until Exchange.
    struct PrivateDeal
    {
        static constexpr int32_t kSlots = 5;

        struct Thing
        {
            int16_t position = 0; // in the player's bag
            cltItem item;         // with the count that is offered
        };

        const OtherPlayer* partner = nullptr; // null: no trade is going on
        // Sent to the client at the start and repeated in its requests, so DealOf can tell this
        // trade from an earlier one with the same partner.
        int16_t keys[2] = {};
        // A slot whose item has unique 0 is free.
        Thing things[kSlots];
        int64_t money = 0;
        cltItem theirs;      // what the partner offers
        int16_t changes = 0; // of agreements, as the client counts them
        bool partnerAgrees = false;
    };
}

// The item crosses the wire as plain bytes, and OfferThing copies them back the same way, so both
// types must keep the same size.
static ItemBytes BytesOf(const cltItem& item)
{
    ItemBytes bytes;
    std::memcpy(bytes.bytes, static_cast<const void*>(&item), sizeof bytes.bytes);
    return bytes;
}

// --- Begin and end ---------------------------------------------------------------------------------------------------

static void OfferTrade(GamePeer& player, const OtherPlayer& partner)
{
    constexpr int32_t bread = 221, loaves = 5;
    PrivateDeal& deal = StateOf<PrivateDeal>(player);
    // Assigning the whole deal also clears offers, changes and agreement left from a trade that a
    // wish may cut short.
    deal = { .partner = &partner };
    deal.keys[0] = int16_t(1 + RandomBelow(30'000));
    deal.keys[1] = int16_t(1 + RandomBelow(30'000));
    deal.theirs = MakeThing(bread, loaves);
    PrivateTradeStart start{
        .partner = partner.charId, .first = deal.keys[0], .second = deal.keys[1], .level = partner.level
    };
    start.partnerName = partner.name;
    start.ownName = player.GetConfig().character;
    player.Send(GAMEMSG_RESPONSE_PRIVATETRADE, start);
    player.Send(GAMEMSG_RESPONSE_PRIVATETRADE_ADDITEM,
        PrivateTradeItem{ .charId = partner.charId, .item = BytesOf(deal.theirs) });
}
ON_WISH(u"trade", u"With pleasure!", OfferTrade);

static void BeginTrade(GamePeer& player, const TradeWithPersonRequest& request)
{
    const OtherPlayer* const partner = FindOtherPlayer(request.charId, request.personId);
    // A request does not replace a trade that is going on.
    if (partner && !FindState<PrivateDeal>(player))
        OfferTrade(player, *partner);
}
ON_REQUEST(TradeWithPersonRequest::kType, BeginTrade);

static void EndTrade(GamePeer& player, int16_t reason)
{
    EndState<PrivateDeal>(player);
    player.Send(GAMEMSG_RESPONSE_PRIVATETRADE_CANCEL, PrivateTradeEnd{ .reason = reason });
}

// The trade that a request is about; null when it is over.
static PrivateDeal* DealOf(GamePeer& player, const PrivateTradeKeys& keys)
{
    PrivateDeal* const deal = FindState<PrivateDeal>(player);
    // A late request that carries the keys of a trade already over finds nothing here, and its
    // sender simply returns.
    const bool isIt =
        deal && deal->partner->charId == keys.partner && deal->keys[0] == keys.first && deal->keys[1] == keys.second;
    return isIt ? deal : nullptr;
}

static void CancelTrade(GamePeer& player, const PrivateTradeKeys& keys)
{
    if (DealOf(player, keys))
        EndTrade(player, PrivateTradeEnd::Cancelled);
}
ON_REQUEST(GAMEMSG_REQUEST_PRIVATETRADE_CANCEL, CancelTrade);

// --- The player's offer ----------------------------------------------------------------------------------------------

// The partner looks at it again, and agrees to whatever is worth some coins.
static void Reconsider(GamePeer& player, PrivateDeal& deal)
{
    constexpr int64_t price = 30;
    // Any change of the offer first withdraws the partner's agreement, and then may give it anew;
    // each of the two messages counts as one change. From 0, an offer of 20 coins leads to 1, and
    // raising it to 30 then leads to 3. One thing of any kind is enough too.
    deal.changes++;
    player.Send(GAMEMSG_RESPONSE_PRIVATETRADE_OTHERCANCEL);
    deal.partnerAgrees = deal.money >= price ||
                         std::ranges::any_of(deal.things, [](const auto& thing) { return thing.item.unique > 0; });
    if (!deal.partnerAgrees)
        return;
    deal.changes++;
    player.Send(GAMEMSG_RESPONSE_PRIVATETRADE_OTHERACCEPT);
}

static void OfferThing(GamePeer& player, const PrivateTradeAddItem& request)
{
    PrivateDeal* const deal = DealOf(player, request.keys);
    cltItem item;
    std::memcpy(static_cast<void*>(&item), request.item.bytes, sizeof item);
    GamePeer::Bag bag = player.bag;
    // Taking from the copy of the bag only proves that the slot holds this thing in this count;
    // the copy is then dropped. A position may be offered once, or the same goods would count
    // twice. The upper limit comes first, as the count is narrowed to 16 bits below.
    if (!deal || request.count > cltItem::kMaxCount || !TakeOutOf(bag, request.position, item, request.count) ||
        std::ranges::any_of(deal->things,
            [&](const auto& thing) { return thing.item.unique > 0 && thing.position == request.position; }))
        return;
    // The first free slot is used, even one between others that TakeThingBack has emptied; with
    // all five full, the request is dropped.
    auto* const free = std::ranges::find_if(deal->things, [](const auto& thing) { return thing.item.unique == 0; });
    if (free == std::end(deal->things))
        return;
    *free = { request.position, player.bag[size_t(request.position)] };
    // The slot was filled from the server's own bag and not from the client's bytes; only the
    // count is the one asked for.
    free->item.count = int16_t(request.count);
    player.Send(GAMEMSG_RESPONSE_PRIVATETRADE_ADDITEM, PrivateTradeItem{ .charId = player.GetConfig().charUnique,
                                                           .slot = int16_t(free - deal->things),
                                                           .item = BytesOf(free->item) });
    Reconsider(player, *deal);
}
ON_REQUEST(GAMEMSG_REQUEST_PRIVATETRADE_ADDITEM, OfferThing);

static void TakeThingBack(GamePeer& player, const PrivateTradeRemove& request)
{
    PrivateDeal* const deal = DealOf(player, request.keys);
    const CharId self = player.GetConfig().charUnique;
    if (!deal)
        return;
    // Any kind other than Money means a slot. The others do not move up, so the numbers that the
    // client knows stay valid.
    if (request.kind == PrivateTradeRemove::Money)
        deal->money = 0;
    else if (request.slot >= 0 && request.slot < PrivateDeal::kSlots)
        deal->things[request.slot] = {};
    else
        return;
    player.Send(GAMEMSG_RESPONSE_PRIVATETRADE_DELLIST,
        PrivateTradeRemoved{ .charId = self, .kind = request.kind, .slot = request.slot });
    Reconsider(player, *deal);
}
ON_REQUEST(GAMEMSG_REQUEST_PRIVATETRADE_DELLIST, TakeThingBack);

static void OfferMoney(GamePeer& player, const PrivateTradeMoney& request)
{
    PrivateDeal* const deal = DealOf(player, request.keys);
    if (!deal || request.money < 0 || request.money > player.money)
        return;
    // The new sum replaces the old one. It is not set aside, which is why Exchange compares it
    // with the purse again.
    deal->money = request.money;
    player.Send(GAMEMSG_RESPONSE_PRIVATETRADE_ADDPRICE,
        PrivateTradePrice{ .charId = player.GetConfig().charUnique, .money = deal->money });
    Reconsider(player, *deal);
}
ON_REQUEST(GAMEMSG_REQUEST_PRIVATETRADE_ADDPRICE, OfferMoney);

// --- Both agree ------------------------------------------------------------------------------------------------------

static bool Exchange(GamePeer& player, const PrivateDeal& deal)
{
    // Tries everything on a copy of the bag, since it may have changed after the offers were made.
    // The player's things go out first, so the room they leave can serve for what comes in; bag
    // and purse change only when all has worked.
    GamePeer::Bag bag = player.bag;
    for (const PrivateDeal::Thing& thing : deal.things)
        if (thing.item.unique > 0 && !TakeOutOf(bag, thing.position, thing.item, thing.item.count))
            return false;
    if (deal.money > player.money || !PutInto(bag, deal.theirs))
        return false;
    SetBag(player, bag);
    ChangeMoney(player, -deal.money);
    return true;
}

static void Agree(GamePeer& player, const PrivateTradeAccept& request)
{
    PrivateDeal* const deal = DealOf(player, request.keys);
    if (!deal)
        return;
    // The count must match exactly, so nobody agrees to an offer that has changed meanwhile. If
    // the deal stands at 3 and the client says 1, it is refused and the count goes to 4; if it
    // says 3, the agreement counts and it goes to 4 as well.
    if (request.changes != deal->changes) // he has not seen the last change yet
    {
        deal->changes++;
        return player.Send(GAMEMSG_RESPONSE_PRIVATETRADE_MYCANCEL);
    }
    deal->changes++;
    player.Send(GAMEMSG_RESPONSE_PRIVATETRADE_MYACCEPT);
    // The player's agreement is not kept: if the partner does not want the offer yet, the player
    // must agree again after improving it.
    if (!deal->partnerAgrees)
        return;
    if (!Exchange(player, *deal))
        return EndTrade(player, PrivateTradeEnd::Impossible);
    // Only now, since Exchange reads the deal that this removes.
    EndState<PrivateDeal>(player);
    player.Send(GAMEMSG_RESPONSE_PRIVATETRADE_END);
}
ON_REQUEST(GAMEMSG_REQUEST_PRIVATETRADE_MYACCEPT, Agree);
