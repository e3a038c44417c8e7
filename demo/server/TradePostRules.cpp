// The trading post, whose prices follow its stock, and the barter post.
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/world/MapWays.h"
#include "demo/world/TradeGoods.h"
#include "game/char/BuffEntry.h"
#include "game/char/cltBuffKindTable.h"
#include "game/town/TradePostMessages.h"
#include "game/town/cltStructureMngBasic.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/GameEntry.h"
#include "net/records/Mercenaries.h"
#include "net/records/TradePosts.h"
#include "net/records/Village.h"

#include <algorithm>
#include <vector>

namespace
{
    // Runs the trading post and the barter post. One stock on the shelves serves the players
    // together and sets the price, while each player has his own number of trades in Licence, used
    // up by buying and selling alike. Both find the shelf, fix the price, try the goods on a copy
    // of the bag, and then change stock, trades, bag and money before telling the client. Barter
    // touches neither stock nor trades and goes by fixed tables of values.
    struct Licence
    {
        int32_t tradesLeft = 10;
    };

    std::vector<demo::TradeGood>& Shelves() // one stock for all
    {
        // Copied from the table on first use. Trading then changes this copy, while kTradeGoods
        // keeps its figures.
        static std::vector<demo::TradeGood> shelves(std::begin(demo::kTradeGoods), std::end(demo::kTradeGoods));
        return shelves;
    }

    int64_t PriceOf(const demo::TradeGood& good) // as the client shows it
    {
        // An empty shelf gets the highest factor outright, which also avoids dividing by zero.
        const float scarcity = good.stock > 0 ? float(good.usual) / float(good.stock) : 1.5f;
        // With a worth of 100 and a usual stock of 20, 40 pieces give 0.5 and a price of 50, while
        // 10 pieces give 2, cut down to 1.5, and a price of 150. Fractions of a gold piece are
        // dropped.
        return int64_t(double(good.worth) * std::clamp(scarcity, 0.5f, 1.5f));
    }

    constexpr int32_t kTradingCode = 430, kBarterCode = 431;
    enum TradeWord : int32_t
    {
        kTooPoor = 4050,
        kNoRoom = 4051,
        kNotThere = 4052,
        kBought = 4055, // and bartered
        kSold = 4056,
    };

    void Answer(GamePeer& player, int32_t code, int32_t word, int32_t value = 0, int32_t unique = 0)
    {
        // The code alone decides which building speaks: kTradingCode means the trading post,
        // another code the barter post.
        player.Send(GAMEMSG_RESPONSE_SERVERRTN,
            ServerRtn{ .structureKind = int16_t(code == kTradingCode ? STRUCTURE_TRADINGPOST : STRUCTURE_BATERPOST),
                .code = code,
                .para1 = word,
                .para2 = value,
                .para3 = unique });
    }

    void TellTrades(GamePeer& player)
    {
        constexpr uint8_t trades = 1;
        player.Send(GAMEMSG_RESPONSE_PERSONCOUNT,
            PersonCount{ .head = { .charId = player.GetConfig().charUnique, .kind = trades },
                .value = StateOf<Licence>(player).tradesLeft });
    }

    void TellShelves(GamePeer& player)
    {
        TradingPostNews news{ .village = demo::kAshgrove };
        // Row and shelf share an index, so news.rows must have room for as many rows as there are
        // shelves.
        for (size_t i = 0; i < Shelves().size(); i++)
        {
            const demo::TradeGood& shelf = Shelves()[i];
            news.rows[i].item.SetNew(shelf.unique);
            news.rows[i].item.count = int16_t(shelf.stock);
            news.rows[i].referenceStock = shelf.usual;
        }
        player.Send(GAMEMSG_RESPONSE_TRADINGPOST_INFO, news);
    }
}

// --- Trading post: who looks in has a permit -------------------------------------------------------------------------

static void ShowShelves(GamePeer& player, const VillageNumber& request)
{
    if (request.village != demo::kAshgrove)
        return;
    player.Send(
        GAMEMSG_RESPONSE_SETTIMERFUNC, BuffEntry{ .kind = BUFF_TRADINGPOST, .end = PackedTime::Make(1, 2, 1, 0) });
    TellTrades(player);
    TellShelves(player);
}
ON_REQUEST(GAMEMSG_REQUEST_TRADINGPOST_INFO, ShowShelves);

// Gives nothing for an unknown thing and also when no trades are left; the callers answer both
// with kNotThere. The pointer leads into the shared stock, so a change through it counts for the
// other players too.
static demo::TradeGood* FindShelf(const GamePeer& player, const TradeGoodRequest& request)
{
    const auto shelf = std::ranges::find(Shelves(), request.unique, &demo::TradeGood::unique);
    return StateOf<Licence>(player).tradesLeft > 0 && shelf != Shelves().end() ? &*shelf : nullptr;
}

static void BuyGood(GamePeer& player, const TradeGoodRequest& request)
{
    demo::TradeGood* const shelf = FindShelf(player, request);
    if (!shelf || shelf->stock < 1)
        return Answer(player, kTradingCode, kNotThere);
    // Fixed before the stock falls, because one piece less can raise the price.
    const int64_t price = PriceOf(*shelf);
    GamePeer::Bag bag = player.bag;
    if (price > player.money)
        return Answer(player, kTradingCode, kTooPoor);
    if (!PutInto(bag, MakeThing(shelf->unique)))
        return Answer(player, kTradingCode, kNoRoom);
    // From here on nothing can be refused, so stock, trades, bag and money change together.
    shelf->stock--;
    StateOf<Licence>(player).tradesLeft--;
    SetBag(player, bag);
    ChangeMoney(player, -price);
    TellTrades(player);
    TellShelves(player);
    Answer(player, kTradingCode, kBought, int32_t(price), shelf->unique);
}
ON_REQUEST(GAMEMSG_REQUEST_TRADINGPOST_BUY, BuyGood);

static void SellGood(GamePeer& player, const TradeGoodOffer& offer)
{
    demo::TradeGood* const shelf = FindShelf(player, offer.good);
    GamePeer::Bag bag = player.bag;
    if (!shelf || !TakeOut(bag, offer.good.unique, 1))
        return Answer(player, kTradingCode, kNotThere);
    // He gets nine tenths of the price before his piece joins the stock. The division drops the
    // rest: a price of 55 gives 495 / 10 = 49.
    const int64_t price = PriceOf(*shelf) * 9 / 10;
    shelf->stock++;
    StateOf<Licence>(player).tradesLeft--;
    SetBag(player, bag);
    ChangeMoney(player, price);
    TellTrades(player);
    TellShelves(player);
    Answer(player, kTradingCode, kSold, int32_t(price), shelf->unique);
}
ON_REQUEST(GAMEMSG_REQUEST_TRADINGPOST_SELL, SellGood);

// --- Barter post -----------------------------------------------------------------------------------------------------

static void Exchange(GamePeer& player, const BarterRequest& request)
{
    constexpr int32_t notTaken = 4053, tooCheap = 4054;
    const auto wanted = std::ranges::find(demo::kBarterGives, request.wanted, &demo::Barter::unique);
    const auto offered = std::ranges::find(demo::kBarterTakes, request.offered, &demo::Barter::unique);
    if (wanted == std::end(demo::kBarterGives) || offered == std::end(demo::kBarterTakes))
        return Answer(player, kBarterCode, notTaken);
    const int64_t count = cltBaterPostManager::CalcExchangeCount(wanted->value, offered->value, request.count);
    // Less than one piece means the offer is worth too little. The upper limit is what a single
    // item can count, and it makes the casts to int32_t below harmless.
    if (count < 1 || count > cltItem::kMaxCount)
        return Answer(player, kBarterCode, tooCheap);
    GamePeer::Bag bag = player.bag;
    // Taking out comes before putting in, so room freed by the offered goods can serve the wanted
    // ones. Both work on the copy, and a failure in either leaves the player's bag as it was.
    if (!TakeOut(bag, request.offered, request.count))
        return Answer(player, kBarterCode, notTaken);
    if (!PutInto(bag, MakeThing(request.wanted, int32_t(count))))
        return Answer(player, kBarterCode, kNoRoom);
    SetBag(player, bag);
    Answer(player, kBarterCode, kBought, int32_t(count), request.wanted);
}
ON_REQUEST(GAMEMSG_REQUEST_BATERPOST_EXCHANGE, Exchange);
