// Brother Anselm collects for a new well, and Livia sells what experienced travellers need. Both keep a list of those
// who spend most.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/SaleEvents.h"

#include <algorithm>
#include <functional>

namespace
{
    // What the player has paid so far, separately for the two sales. Donate and BuyFromSale hand
    // one of the totals to Sell, which alone adds to it, and only after a purchase has gone
    // through. The ranks are not stored: they are worked out from these totals and kBuyers at each
    // request.
    struct Fairgoer
    {
        int64_t donated = 0, spent = 0; // on the sale
    };

    struct Offer
    {
        int16_t unique;
        int32_t text;
        int64_t price;
    };
    // The place in the table is the number by which a purchase names its item, so a new order
    // changes what clients buy.
    constexpr Offer kDonations[] = { { 221, 70407, 20 }, { 201, 70417, 80 }, { 302, 70427, 150 } };
    constexpr Offer kSales[] = { { 202, 70437, 400 }, { 2000, 70447, 900 }, { 106, 70457, 9'000 },
        { 105, 70467, 9'500 } };

    struct Buyer
    {
        // Points to text kept elsewhere, which must live as long as the entry.
        const char16_t* name;
        int16_t level;
        int64_t total;
    };
    // Both sales compare the player with these same three. Keep them from highest to lowest, as
    // TellLastMonth sends them without sorting.
    constexpr Buyer kBuyers[] = { { u"Mira", 12, 4'200 }, { u"Joren", 15, 2'750 }, { u"Elin", 7, 900 } };

    struct PageRequest
    {
        uint8_t page;
    };

    // Pages count from 0 here, unlike those of the ranks. Page 1 begins with the offer after the
    // last one of page 0; slots past the end of the table stay as they are by default.
    SaleEventItems PageOf(std::span<const Offer> offers, uint8_t page)
    {
        SaleEventItems items;
        for (size_t slot = 0; slot < std::size(items.items); slot++)
            if (const size_t place = page * std::size(items.items) + slot; place < offers.size())
                items.items[slot] = {
                    .unique = offers[place].unique, .text = offers[place].text, .price = offers[place].price
                };
        return items;
    }

    // Everybody's, the player's own among them.
    std::vector<Buyer> RankOf(const GamePeer& player, int64_t spent, const std::u16string& name)
    {
        std::vector<Buyer> buyers(std::begin(kBuyers), std::end(kBuyers));
        if (spent > 0)
            buyers.push_back({ name.c_str(), int16_t(player.GetConfig().level), spent });
        // Stable, so at equal totals the player, who was added last, stands behind the other. With
        // 3,000 he comes between Mira's 4,200 and Joren's 2,750.
        std::ranges::stable_sort(buyers, std::greater(), &Buyer::total);
        return buyers;
    }

    void TellOwnRank(GamePeer& player, uint16_t type, int64_t spent)
    {
        // Counts those with strictly more: 3,000 has one above it and is rank 2, while nothing
        // spent is rank 4. The player himself is not in kBuyers and needs no exception.
        const auto better = std::ranges::count_if(kBuyers, [&](const Buyer& buyer) { return buyer.total > spent; });
        player.Send(type, SaleEventOwnRank{ .rank = int32_t(better) + 1, .total = spent });
    }

    void TellRanks(GamePeer& player, uint16_t type, uint8_t page, int64_t spent)
    {
        SaleEventRanks ranks{ .page = page };
        // A copy that outlives the loop, because the player's entry from RankOf points into it.
        const std::u16string name(player.hero.name);
        // Everybody fits on page 1, the first; any other page is sent without names.
        if (page == 1)
            for (size_t i = 0; const Buyer& buyer : RankOf(player, spent, name))
            {
                SaleEventRankRow& row = ranks.rows[i++];
                row.name = buyer.name;
                row.value = buyer.level;
                row.total = buyer.total;
            }
        player.Send(type, ranks);
    }

    // Does all or nothing: on false neither bag, money nor total has changed. `spent` is the total
    // in the player's state, so it must come in by reference.
    bool Sell(GamePeer& player, std::span<const Offer> offers, const SaleEventPurchase& purchase, int64_t& spent)
    {
        // The item number comes from the client and is checked before it is used as an index. A
        // count below 1 would make the price zero or negative.
        if (purchase.item >= offers.size() || purchase.count < 1)
            return false;
        const Offer& offer = offers[purchase.item];
        const int64_t price = offer.price * purchase.count;
        // The things are put into a copy, so a bag without enough room leaves the real one as it
        // was.
        GamePeer::Bag bag = player.bag;
        if (player.money < price || !PutInto(bag, MakeThing(offer.unique, purchase.count)))
            return false;
        SetBag(player, bag, kGiven);
        ChangeMoney(player, -price);
        spent += price;
        return true;
    }
}

static void TellDonation(GamePeer& player)
{
    struct
    {
        TextField<260> kind;
        int32_t text = 70477, count = int32_t(std::size(kDonations));
    } news;
    news.kind = u"KIND_ALMONER";
    player.Send(GAMEMSG_RESPONSE_DONATIONEVENTNPCKIND, news);
}
ON_ENTRY(TellDonation);

static void ShowDonations(GamePeer& player, const PageRequest& request)
{
    player.Send(GAMEMSG_RESPONSE_DONATIONEVENTITEMLIST, PageOf(kDonations, request.page));
}
ON_REQUEST(GAMEMSG_REQUEST_DONATIONEVENTITEMLIST, ShowDonations);

static void Donate(GamePeer& player, const SaleEventPurchase& purchase)
{
    // Must stay a reference: Sell adds to it, and the new rank is worked out from it right after.
    auto& donated = StateOf<Fairgoer>(player).donated;
    if (Sell(player, kDonations, purchase, donated))
        TellOwnRank(player, GAMEMSG_RESPONSE_DONATIONEVENTMYRANK, donated);
}
ON_REQUEST(GAMEMSG_REQUEST_DONATIONEVENTBUYITEM, Donate);

static void TellDonor(GamePeer& player)
{
    TellOwnRank(player, GAMEMSG_RESPONSE_DONATIONEVENTMYRANK, StateOf<Fairgoer>(player).donated);
}
ON_REQUEST(GAMEMSG_REQUEST_DONATIONEVENTMYRANK, TellDonor);

static void RankDonors(GamePeer& player, const PageRequest& request)
{
    TellRanks(player, GAMEMSG_RESPONSE_DONATIONEVENTPAGERANK, request.page, StateOf<Fairgoer>(player).donated);
}
ON_REQUEST(GAMEMSG_REQUEST_DONATIONEVENTPAGERANK, RankDonors);

static void ShowSale(GamePeer& player, const PageRequest& request)
{
    player.Send(GAMEMSG_RESPONSE_SELLEXPITEMLIST, PageOf(kSales, request.page));
}
ON_REQUEST(GAMEMSG_REQUEST_SELLEXPITEMLIST, ShowSale);

static void BuyFromSale(GamePeer& player, const SaleEventPurchase& purchase)
{
    auto& spent = StateOf<Fairgoer>(player).spent;
    constexpr int32_t minLevel = 95;
    // The level is tested first, so below 95 nothing is bought. Donations have no such limit.
    if (player.GetConfig().level >= minLevel && Sell(player, kSales, purchase, spent))
        TellOwnRank(player, GAMEMSG_RESPONSE_SELLEXPMYRANK, spent);
}
ON_REQUEST(GAMEMSG_REQUEST_SELLEXPBUYITEM, BuyFromSale);

static void TellBuyer(GamePeer& player)
{
    TellOwnRank(player, GAMEMSG_RESPONSE_SELLEXPMYRANK, StateOf<Fairgoer>(player).spent);
}
ON_REQUEST(GAMEMSG_REQUEST_SELLEXPMYRANK, TellBuyer);

static void RankBuyers(GamePeer& player, const PageRequest& request)
{
    TellRanks(player, GAMEMSG_RESPONSE_SELLEXPPAGERANK, request.page, StateOf<Fairgoer>(player).spent);
}
ON_REQUEST(GAMEMSG_REQUEST_SELLEXPPAGERANK, RankBuyers);

static void TellLastMonth(GamePeer& player)
{
    struct
    {
        SaleEventRankRow rows[SaleEventRanks::kRows];
    } last;
    for (size_t i = 0; const Buyer& buyer : kBuyers)
    {
        last.rows[i].name = buyer.name;
        last.rows[i].value = buyer.level;
        // Last month is this month's table times three, which gives Mira 12,600. The player is not
        // in it, whatever he has spent.
        last.rows[i++].total = buyer.total * 3;
    }
    player.Send(GAMEMSG_RESPONSE_SELLEXPLASTMONTHRANK, last);
}
ON_REQUEST(GAMEMSG_REQUEST_SELLEXPLASTMONTHRANK, TellLastMonth);
