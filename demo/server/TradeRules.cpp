// The shopkeeper sells, the trader buys. What a purchase costs is worked out here alone.
#include "demo/server/Bag.h"
#include "demo/server/Counters.h"
#include "demo/server/Rules.h"
#include "demo/server/TrainingRules.h"
#include "demo/world/Fair.h"
#include "demo/world/Fishing.h"
#include "demo/world/TradeGoods.h"
#include "dialogs/trade/TradeOrder.h"
#include "game/trade/NpcSellPage.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/NpcTrade.h"

#include <algorithm>

namespace
{
    // Purchase adds to the count under the ware's unique, whichever shop sold it: two of 202
    // bought in the training shop leave three of the five that the provisions allow.
    struct Purchases
    {
        std::map<int32_t, int32_t> counts; // of wares that are limited, by unique
    };

    // A highestLevel of 0 switches the whole level condition off, lowestLevel included.
    struct Ware
    {
        int16_t unique;
        int32_t price; // 0: paid with things
        int16_t exchangeItem = 0, exchangeCount = 0;
        int32_t limit = 0; // for each player; 0: none
        int32_t lowestLevel = 0, highestLevel = 0;
    };
    // The place in the table is the goods number that MakePage sends out and a purchase names, so
    // another order here changes what a request buys.
    constexpr Ware kProvisions[] = { { 221, 15 }, { 201, 60 }, { .unique = 202, .price = 220, .limit = 5 },
        { demo::kHealersFlask, 240 }, { .unique = 302, .price = 0, .exchangeItem = 301, .exchangeCount = 8 },
        { demo::kRod, 150 }, { demo::kWorms, 2 } };
    constexpr Ware kGear[] = { { 101, 500 }, { 103, 550 }, { 104, 600 },
        { .unique = 105, .price = 9'000, .lowestLevel = 10, .highestLevel = 120 }, { 151, 120 }, { 152, 260 },
        { 153, 80 }, { 154, 180 }, { 155, 90 }, { 156, 340 } };

    // For the fair: what lets one take part.
    constexpr auto kForTheFair = []
    {
        // Built while compiling, because kTabs is constexpr and its span points at this array.
        std::array<Ware, std::size(demo::kFairTools)> wares{};
        for (size_t i = 0; i < wares.size(); i++)
            wares[i] = { int16_t(demo::kFairTools[i].unique), demo::kFairTools[i].price };
        return wares;
    }();

    struct Tab
    {
        int32_t caption; // interface text
        std::span<const Ware> wares;
    };
    // The index is the tab number in requests, and ShowTabs sends the captions in the same order.
    // The spans own nothing; they point at the tables above.
    constexpr Tab kTabs[] = { { 9800, kProvisions }, { 9801, kGear }, { 70007, kForTheFair } };
    constexpr int32_t kGreeting = 9800, kMaxAtOnce = 100;

    // No ware here has a limit of its own; TrainingRun::purchases bounds them all together.
    constexpr Ware kForTraining[] = { { 201, 40 }, { 202, 150 }, { 221, 10 },
        { .unique = 302, .price = 0, .exchangeItem = 301, .exchangeCount = 6 } };

    constexpr uint16_t kTrainingShop = 39;

    std::span<const Ware> WaresOf(uint32_t tab)
    {
        // The parameter is unsigned, so a negative number passed in turns into a huge one and ends
        // in the empty span too.
        return tab < std::size(kTabs) ? kTabs[tab].wares : std::span<const Ware>();
    }
    const Ware* FindWare(std::span<const Ware> wares, size_t goods)
    {
        // Callers rely on null for whatever lies outside the table. An index below zero has become
        // a huge size_t by then and is caught by the same comparison.
        return goods < wares.size() ? &wares[goods] : nullptr;
    }
    // Gear is what has durability when freshly made. Purchase hands it out one at a time.
    bool IsGear(const Ware& ware) { return MakeThing(ware.unique).maxDurability > 0; }

    NpcSellPage MakePage(uint16_t shop, std::span<const Ware> all, int32_t page)
    {
        NpcSellPage wares{ .shop = shop, .greeting = kGreeting, .total = int16_t(all.size()) };
        for (int32_t row = 0; row < NpcSellPage::kRows; row++)
        {
            // Pages count from 1, rows from 0: row 2 of page 3 is goods 2 * kRows + 2. Page 0
            // gives negative numbers, for which FindWare finds nothing, so its rows are all marked
            // -1.
            const int32_t goods = (page - 1) * NpcSellPage::kRows + row;
            const Ware* const ware = FindWare(all, size_t(goods));
            wares.goods[row] = ware ? int16_t(goods) : int16_t(-1);
            if (!ware)
                continue;
            wares.rows[row] = { .unique = ware->unique,
                .price = ware->price,
                .stock = kMaxAtOnce,
                .maxUnits = kMaxAtOnce,
                .exchangeItem = ware->exchangeItem,
                .exchangeCount = ware->exchangeCount,
                .purchaseSize = kMaxAtOnce,
                .playerLimit = ware->limit,
                .limitPeriod = ware->limit ? 1 : 0,
                .lowestLevel = ware->lowestLevel,
                .highestLevel = ware->highestLevel };
        }
        return wares;
    }

    struct PageAnswer
    {
        NpcPageHead head;
        NpcSellPage wares;
    };
    // Stops the build when a change to the head moves the page away from byte 8.
    static_assert(offsetof(PageAnswer, wares) == 8);
    struct TrainingPage
    {
        NpcPageHead head;
        NpcSellPage wares;
        int32_t left = 0; // that he may buy
        int32_t unused = 0;
    };
    // The field bought serves two ends: Buy puts in how many of a limited ware the player has had
    // so far, BuyForTraining how many purchases he has left.
    struct PurchaseAnswer
    {
        NpcPurchaseHead head;
        NpcSellPage wares;
        int32_t bought = 0;
        int32_t unused = 0;
    };
    static_assert(offsetof(PurchaseAnswer, bought) == 376);
}

static void ShowTabs(GamePeer& player, const NpcTabsRequest&)
{
    // Places beyond the tabs of kTabs stay 0. kNpcTabs must not be smaller than the number of
    // tabs, since the transform writes one caption for each.
    std::array<int32_t, kNpcTabs> captions{};
    std::ranges::transform(kTabs, captions.begin(), &Tab::caption);
    player.Send(GAMEMSG_RESPONSE_NPCSELLUSETABINFO, captions);
}
ON_REQUEST(NpcTabsRequest::kType, ShowTabs);

static void ShowWares(GamePeer& player, const NpcPageRequest& request)
{
    if (request.page < 1)
        return;
    // The training shop has a single table and ignores the request's tab, so it must be handled
    // before the tab is tested.
    if (request.shop == kTrainingShop)
        return player.Send(GAMEMSG_RESPONSE_NPCSELLPAGEINFO,
            TrainingPage{ { .page = request.page }, MakePage(kTrainingShop, kForTraining, request.page),
                StateOf<TrainingRun>(player).purchases });
    if (WaresOf(request.tab).empty())
        return;
    player.Send(GAMEMSG_RESPONSE_NPCSELLPAGEINFO, PageAnswer{ { .npc = request.npc, .page = request.page },
                                                      MakePage(request.shop, WaresOf(request.tab), request.page) });
}
ON_REQUEST(NpcPageRequest::kType, ShowWares);

// False: something is missing, and nothing has happened.
static bool Purchase(GamePeer& player, const Ware& ware, int32_t count)
{
    const int32_t level = player.GetConfig().level;
    // For ware 105 the levels 10 and 120 are still allowed, 9 and 121 are not.
    const bool isForHim = !ware.highestLevel || (level >= ware.lowestLevel && level <= ware.highestLevel);
    int32_t& bought = StateOf<Purchases>(player).counts[ware.unique];
    // Whatever can be refused without the bag is refused first. With three of ware 202 bought,
    // another three make 6 > 5 and fail. The bound on count also keeps the later products small:
    // at most 8 * 100 things in exchange.
    if (count < 1 || count > (IsGear(ware) ? 1 : kMaxAtOnce) || !isForHim ||
        (ware.limit && bought + count > ware.limit) || player.money < int64_t(ware.price) * count)
        return false;
    // Payment and ware are tried on a copy. If the things can be taken out but the ware finds no
    // room, the copy is dropped and the player still has everything.
    GamePeer::Bag bag = player.bag;
    if ((ware.exchangeItem && !TakeOut(bag, ware.exchangeItem, ware.exchangeCount * count)) ||
        !PutInto(bag, MakeThing(ware.unique, count)))
        return false;
    SetBag(player, bag);
    ChangeMoney(player, -int64_t(ware.price) * count);
    bought += count;
    CountForBoard(player, u"BOUGHT");
    return true;
}

static void Buy(GamePeer& player, const NpcBuyRequest& request)
{
    const Ware* const ware = FindWare(WaresOf(request.tab), request.goods);
    PurchaseAnswer answer;
    // A refusal is answered too, with -1 as npc and unique.
    if (ware && Purchase(player, *ware, request.count))
        answer = { { .npc = int16_t(request.npc), .unique = ware->unique, .page = request.page },
            MakePage(1, WaresOf(request.tab), request.page),
            ware->limit ? StateOf<Purchases>(player).counts[ware->unique] : 0 };
    else
        answer.head.npc = answer.head.unique = -1;
    player.Send(GAMEMSG_RESPONSE_NPCSELLBUYITEM, answer);
}
ON_REQUEST(NpcBuyRequest::kType, Buy);

static void BuyForTraining(GamePeer& player, const TrainingPurchase& request)
{
    const Ware* const ware = FindWare(kForTraining, size_t(request.goods));
    int32_t& left = StateOf<TrainingRun>(player).purchases;
    PurchaseAnswer answer;
    // A count of 0 or less passes the comparison with left but is refused by Purchase, so left
    // cannot grow. Units are counted, not visits: of five purchases, buying three at once leaves
    // two.
    if (ware && request.count <= left && Purchase(player, *ware, request.count))
    {
        left -= request.count;
        answer = { { .unique = ware->unique, .page = uint8_t(request.page) },
            MakePage(kTrainingShop, kForTraining, request.page), left };
    }
    else
        answer.head.unique = -1;
    player.Send(GAMEMSG_RESPONSE_MAXLEVINDUNSELLBUYITEM, answer);
}
ON_REQUEST(TrainingPurchase::kType, BuyForTraining);

static void SellToTrader(GamePeer& player, const TraderSale& sale)
{
    constexpr int64_t trifle = 10; // for anything but pictures
    const auto& order = sale.order;
    const auto* const picture = std::ranges::find(demo::kPictures, order.item.unique, &demo::Picture::unique);
    // A picture of variant 0 fetches the trifle like anything else. The test also keeps worth from
    // being read through the end of the table.
    const bool isPrecious = picture != std::end(demo::kPictures) && order.item.variant > 0;
    const int64_t price = isPrecious ? picture->worth : trifle;
    GamePeer::Bag bag = player.bag;
    // The things must come out of the copy before any money is paid; an order that fails here gets
    // no answer. Three common things bring 3 * 10 = 30.
    if (order.code != TradeOrder::kSell || order.member != 0 ||
        !TakeOutOf(bag, order.slot, order.item, order.item.count))
        return;
    SetBag(player, bag);
    ChangeMoney(player, price * order.item.count);
    player.Send(GAMEMSG_RESPONSE_SELLNPC, SaleDone{ SaleDone::kToTrader });
    CountForBoard(player, u"SOLD");
}
ON_REQUEST(GAMEMSG_REQUEST_SELLNPC, SellToTrader);
