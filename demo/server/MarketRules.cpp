// The market: a few people offer things there, and so may the player.
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/world/StarStones.h"
#include "dialogs/town/StructureFee.h"
#include "game/town/MarketMessages.h"
#include "net/GameMsg.h"
#include "net/records/GameEntry.h"
#include "net/records/PersonState.h"

#include <algorithm>
#include <cstring>
#include <vector>

namespace
{
    // Sells wares from one list that all players share, and keeps a stall of 16 offers for each
    // player. ListOffers sends the wares that match a question, each with a key made from its
    // index; BuyOffer gets the key back, checks stock, money and room, and only then changes
    // anything. PutUpForSale and TakeOffTheStall move things between the bag and the stall, which
    // is not joined to the shared wares. Bag changes are tried on a copy that SetBag hands over
    // once all tests have passed.
    struct Stall
    {
        struct Offer
        {
            cltItem item;
            int64_t price = 0;
        };
        std::array<Offer, 16> offers;
    };

    struct Ware
    {
        int32_t unique;
        int64_t price;
        int32_t count;
        bool hasStone = false; // the first of them
    };
    std::vector<Ware>& Wares() // what is bought is gone for all
    {
        // A ware that is sold out stays in the list with count 0. Erasing it would shift the
        // indexes, and keys that were already sent would then name other wares.
        static std::vector<Ware> wares = { { 101, 420, 1 }, { 101, 460, 1 }, { 101, 980, 1, true }, { 102, 3'650, 1 },
            { 104, 555, 1 }, { 152, 240, 1 }, { 201, 45, 30 }, { 201, 41, 4 }, { 201, 52, 200 }, { 202, 160, 12 },
            { 301, 18, 60 }, { 302, 84, 15 }, { 401, 900, 2 }, { 402, 120, 8 }, { 403, 420, 3 }, { 404, 260, 4 },
            { 405, 350, 5 }, { 406, 540, 2 }, { 407, 80, 9 }, { 408, 60, 9 }, { 409, 90, 9 }, { 410, 310, 2 },
            { 411, 240, 2 } }; // furniture
        return wares;
    }

    void Answer(GamePeer& player, int32_t value)
    {
        constexpr int16_t kMarket = 4;
        constexpr int32_t kMarketCode = 200;
        player.Send(
            GAMEMSG_RESPONSE_SERVERRTN, ServerRtn{ .structureKind = kMarket, .code = kMarketCode, .para1 = value });
    }
    enum MarketWord : int32_t
    {
        kBought = 124,
        kGone = 20,
        kTooPoor = 300,
        // Also the answer when the stall is full, when TakeOutOf fails, or when what is to be
        // taken back does not match the offer.
        kNoRoom = 13,
    };

    // Sends all the places, empty ones included, so that an offer keeps its index; TakeOffTheStall
    // takes that index as its slot.
    void TellStall(GamePeer& player)
    {
        auto& offers = StateOf<Stall>(player).offers;
        MarketBlock block;
        for (size_t i = 0; i < offers.size(); i++)
        {
            block.prices[i] = offers[i].price;
            std::memcpy(block.items[i], static_cast<const void*>(&offers[i].item), sizeof(cltItem));
        }
        player.Send(GAMEMSG_RESPONSE_PERSON_MARKET, block);
    }
}

static cltItem MakeWare(const Ware& ware, int32_t count)
{
    cltItem item = MakeThing(ware.unique, count);
    if (ware.hasStone)
    {
        item.slotKind[0] = cltItem::kFilledSocket;
        item.slotValue[0] = uint16_t(demo::StoneOf(0));
    }
    return item;
}

// What the stone adds is asked for, or nothing.
static bool FitsFilters(const Ware& ware, const MarketQuestion& question)
{
    // A ware with the stone has 2 of effect 11 and 3 of effect 12, any other ware has 0 of
    // everything.
    const auto valueOf = [&](int32_t effect) { return !ware.hasStone ? 0 : effect == 11 ? 2 : effect == 12 ? 3 : 0; };
    for (size_t i = 0; i < std::size(question.effects); i++)
        if (const int32_t effect = question.effects[i])
            if (const int32_t value = valueOf(effect);
                value < std::max(question.min[i], 1) || (question.max[i] && value > question.max[i]))
                return false;
    return true;
}

static void ListOffers(GamePeer& player, const MarketQuestion& question)
{
    MarketAnswer answer;
    answer.list = question.list;
    // i runs over the wares and next over the filled places of the answer. Matches for which no
    // place is left are not sent.
    for (size_t i = 0, next = 0; i < Wares().size() && next < std::size(answer.orders); i++)
    {
        const Ware& ware = Wares()[i];
        if (ware.unique != question.unique || ware.count < 1 || !FitsFilters(ware, question))
            continue;
        MarketOrder& order = answer.orders[next++];
        // Index plus one: the first ware has key 1, and key 0 names none.
        order.keys[0] = int32_t(i) + 1;
        order.price = ware.price;
        order.count = ware.count;
        order.item = MakeWare(ware, 1);
    }
    player.Send(GAMEMSG_RESPONSE_MARKETORDER, answer);
    if (question.list == MarketQuestion::kOffers)
        player.Send(GAMEMSG_RESPONSE_MARKETORDERPAGE, MarketPage{ .page = 1, .pages = 1 });
}
ON_REQUEST(MarketQuestion::kType, ListOffers);

static void BuyOffer(GamePeer& player, const MarketPurchase& trade)
{
    // Undoes the plus one of ListOffers. Key 0 or a negative key wraps to a huge number, so the
    // one comparison with the size refuses it as well.
    const size_t place = size_t(trade.order.keys[0]) - 1;
    if (place >= Wares().size() || trade.order.count < 1 || Wares()[place].count < trade.order.count)
        return Answer(player, kGone);
    Ware& ware = Wares()[place];
    // The price is taken from the shared list and not from the request: 10 pieces at 45 cost 450.
    const int64_t price = ware.price * trade.order.count;
    GamePeer::Bag bag = player.bag;
    if (price > player.money)
        return Answer(player, kTooPoor);
    if (!PutInto(bag, MakeWare(ware, trade.order.count)))
        return Answer(player, kNoRoom);
    // The stock falls only here, after money and room are certain, so a refused purchase leaves it
    // whole.
    ware.count -= trade.order.count;
    SetBag(player, bag, kGiven);
    ChangeMoney(player, -price);
    Answer(player, kBought);
}
ON_REQUEST(MarketPurchase::kType, BuyOffer);

static void PutUpForSale(GamePeer& player, const MarketPutUp& trade)
{
    auto& offers = StateOf<Stall>(player).offers;
    const MarketOrder& order = trade.order;
    // The first free place, or end when all 16 are taken, which is answered further down.
    const auto place = std::ranges::find_if(offers, [](const auto& offer) { return offer.item.IsEmpty(); });
    int32_t rate = 10;
    // Limits on both factors keep the product below within int64_t: even 32'767 pieces at just
    // under 10'000'000'000'000 stay below 3.3e17. A request outside them gets no answer.
    if (order.price < 1 || order.price >= 10'000'000'000'000 || order.count < 1 || order.count > cltItem::kMaxCount)
        return;
    // The fee is reckoned on the whole sum: for 3 pieces at 100 it is based on 300.
    const int64_t fee = CalcStructureFee(rate, order.price * order.count, true);
    GamePeer::Bag bag = player.bag;
    if (fee > player.money)
        return Answer(player, kTooPoor);
    if (place == offers.end() || !TakeOutOf(bag, trade.slot, order.item, order.count))
        return Answer(player, kNoRoom);
    // Read from player.bag, because the copy has already given the thing away. The whole item is
    // copied, then its count is cut to what is offered.
    place->item = player.bag[size_t(trade.slot)];
    place->item.count = int16_t(order.count);
    place->price = order.price;
    SetBag(player, bag);
    ChangeMoney(player, -fee);
    TellStall(player);
}
ON_REQUEST(MarketPutUp::kType, PutUpForSale);

static void TakeOffTheStall(GamePeer& player, const MarketTakeBack& request)
{
    auto& offers = StateOf<Stall>(player).offers;
    if (request.slot < 0 || size_t(request.slot) >= offers.size() || request.item.count < 1)
        return;
    Stall::Offer& offer = offers[size_t(request.slot)];
    GamePeer::Bag bag = player.bag;
    // Starts from the offer on the stall; only the count comes from the request, and it is checked
    // before anything moves.
    cltItem taken = offer.item;
    taken.count = request.item.count;
    if (offer.item.unique != request.item.unique || offer.item.count < taken.count || !PutInto(bag, taken))
        return Answer(player, kNoRoom);
    // Part of an offer can be taken back: 2 out of 5 leave 3 at the same price. At zero the whole
    // place is reset, so that PutUpForSale finds it empty again.
    offer.item.count = int16_t(offer.item.count - taken.count);
    if (offer.item.count < 1)
        offer = {};
    SetBag(player, bag);
    TellStall(player);
}
ON_REQUEST(MarketTakeBack::kType, TakeOffTheStall);
