// The auction house. A lot belongs to the house from the moment it is put up, and so does the money of who leads: both
// go to their new owners, or back, by post.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/OtherPlayers.h"
#include "demo/server/Post.h"
#include "demo/server/Rules.h"
#include "dialogs/trade/AuctionTexts.h"
#include "game/common/DateTexts.h"
#include "net/GameMsg.h"
#include "net/records/Auction.h"

#include <algorithm>
#include <chrono>
#include <cstring>

namespace
{
    // The listing is what the client gets to see, the rest is the house's own account. Only left
    // decides when the hammer falls: the hours in the listing are shown but not counted down here.
    // The lots of OpenHouse start with left at 0, so they stay until the player bids on them or
    // buys them.
    struct AuctionLot
    {
        AuctionListing listing;
        int32_t bidder = 0;  // who leads; his money is with the house
        bool hasBid = false; // the player, at some time
        float left = 0;      // seconds; 0: nobody waits for it
    };
    // Kept for each player apart, so no two players bid against each other.
    struct AuctionHouse
    {
        std::vector<AuctionLot> lots;
        bool isOpen = false; // the first ones are there
    };
}

static constexpr std::u16string_view kHouse = u"Auction house";

// Appends the lot to the player's house, where PutUp then finds it as the last one, and returns a
// copy of its listing.
static AuctionListing MakeLot(
    GamePeer& player, const cltItem& item, PersonId seller, std::chrono::hours open, int64_t price, int64_t buyPrice)
{
    // One counter serves the houses of all players.
    static int32_t lastId = 0;
    const int32_t begin = PackedDateToHours(PackedTime::Make(1, 1, 1, 0)).count();
    AuctionListing lot{ .id = GiveNumber<int32_t>(++lastId),
        .period = { .start = begin + int32_t(player.GetServer().GetHour()),
            .hours = std::chrono::duration_cast<GameHours>(open).count() },
        .startPrice = price,
        .buyPrice = buyPrice,
        .price = price,
        .seller = seller.value };
    // The item travels as plain bytes inside the listing, and ItemOf gets it out again.
    std::memcpy(lot.item.bytes, static_cast<const void*>(&item), sizeof lot.item.bytes);
    StateOf<AuctionHouse>(player).lots.push_back({ .listing = lot });
    return lot;
}

static void OpenHouse(GamePeer& player)
{
    // The house is filled at the first look at the list; the flag keeps later looks from adding
    // the same lots again. A buyPrice of 0 in the table means that the lot can only be bid for.
    auto& isOpen = StateOf<AuctionHouse>(player).isOpen;
    constexpr struct
    {
        int32_t unique, count, steps; // how often it was made better
        int64_t price, buyPrice;
        Given<PersonId> seller;
        int32_t hours; // that are left
    } lots[] = { { 105, 1, 8, 180'000, 320'000, kJoren.personId, 23 },
        { 202, 600, 0, 110'000, 150'000, kElin.personId, 11 }, { 302, 1'500, 0, 130'000, 0, kMira.personId, 4 },
        { 104, 1, 7, 120'000, 190'000, kJoren.personId, 19 }, { 151, 1, 9, 105'000, 160'000, kElin.personId, 7 },
        { 301, 6'000, 0, 115'000, 145'000, kMira.personId, 22 }, { 102, 1, 6, 240'000, 400'000, kElin.personId, 15 },
        { 153, 1, 9, 102'000, 0, kJoren.personId, 3 }, { 201, 2'400, 0, 125'000, 155'000, kMira.personId, 9 } };
    if (isOpen)
        return;
    isOpen = true;
    for (const auto& lot : lots)
    {
        cltItem thing = MakeThing(lot.unique, lot.count);
        thing.grade = uint8_t(cltItem::kPlainGrade + lot.steps);
        MakeLot(player, thing, lot.seller, std::chrono::hours(lot.hours), foreign::Rich(lot.price),
            foreign::Rich(lot.buyPrice));
    }
}

// Gives the end of the list for an unknown id. The result holds only until a lot is added or
// erased.
static auto FindLot(GamePeer& player, int32_t id)
{
    return std::ranges::find_if(
        StateOf<AuctionHouse>(player).lots, [&](const AuctionLot& lot) { return lot.listing.id == id; });
}

static void List(GamePeer& player, const AuctionListRequest& request)
{
    OpenHouse(player);
    const int32_t self = player.GetConfig().personId.value, rows = request.list == kAllLots ? 7 : AuctionPage::kRows;
    // These point into the house's own list, which must not change before the page is filled;
    // OpenHouse has therefore run already.
    std::vector<const AuctionLot*> found;
    for (const AuctionLot& lot : StateOf<AuctionHouse>(player).lots)
        if ((request.list == kAllLots && (!request.category || request.category == lot.listing.itemClass)) ||
            (request.list == kOwnLots && lot.listing.seller == self) || (request.list == kOwnBids && lot.hasBid))
            found.push_back(&lot);
    // Order 5 puts the cheapest first, 6 the dearest by turning the sign. Lots of equal price keep
    // the order in which they were put up, as do all lots under another order.
    if (request.order == 5 || request.order == 6)
        std::ranges::stable_sort(found, {},
            [&](const AuctionLot* lot) { return request.order == 5 ? lot->listing.price : -lot->listing.price; });
    // Rounded up: nine lots at 7 rows give (9 + 6) / 7 = 2 pages, and the second holds indices 7
    // and 8. An empty list has 0 pages but is still answered as page 1.
    AuctionPage page{ .list = request.list, .pages = int16_t((int32_t(found.size()) + rows - 1) / rows) };
    page.page = std::clamp<int16_t>(request.page, 1, std::max<int16_t>(page.pages, 1));
    for (int32_t row = 0; row < rows; row++)
    {
        const auto index = size_t((page.page - 1) * rows + row);
        if (index >= found.size())
            break;
        page.rows[row] = found[index]->listing;
        // For his own lots the player learns only whether somebody leads, for others who it is.
        page.values[row] = request.list == kOwnLots ? found[index]->bidder != 0 : found[index]->bidder;
    }
    player.Send(GAMEMSG_RESPONSE_AUCTION_ITEMLIST, page);
}
ON_REQUEST(AuctionListRequest::kType, List);

// --- Buying ----------------------------------------------------------------------------------------------------------

static void SellTo(GamePeer& player, std::vector<AuctionLot>::iterator lot)
{
    // The item is copied first, since erasing ends the iterator. The price must have been taken
    // before: nothing is charged here.
    const cltItem item = ItemOf(lot->listing);
    StateOf<AuctionHouse>(player).lots.erase(lot);
    SendByPost(player, kHouse, u"The lot is yours.", item, 0);
}

static void Bid(GamePeer& player, const AuctionBid& request)
{
    const int32_t self = player.GetConfig().personId.value;
    const auto lot = FindLot(player, request.lot);
    if (lot == StateOf<AuctionHouse>(player).lots.end() || lot->listing.seller == self)
        return;
    AuctionListing& listing = lot->listing;
    // Who already leads pays only the difference: from 110'000 to 120'000 takes 10'000 from him.
    // The same holds when he then buys the lot outright.
    const int64_t back = lot->bidder == self ? listing.price : 0; // his former bid
    // A purchase must name the buy price exactly, and a lot without one cannot be bought; a bid
    // must reach at least the next step above the present price.
    const bool isEnough = request.isPurchase ? listing.buyPrice > 0 && request.amount == listing.buyPrice
                                             : request.amount >= NextAuctionBid(listing.price);
    if (!isEnough || request.amount - back > player.money)
        return;
    ChangeMoney(player, back - request.amount);
    // SellTo erases the lot, so neither lot nor listing may be touched after it.
    if (request.isPurchase)
        SellTo(player, lot);
    else
    {
        listing.price = request.amount;
        lot->bidder = self;
        lot->hasBid = true;
        // Every bid starts the wait afresh, and RunAuctions ends it.
        lot->left = 45;
    }
    player.Send(GAMEMSG_RESPONSE_AUCTION_TENDER);
}
ON_REQUEST(AuctionBid::kType, Bid);

// --- Selling ---------------------------------------------------------------------------------------------------------

static AuctionDone Done(const cltItem& item)
{
    return { .unique = item.unique, .variant = item.variant, .count = item.count, .grade = item.grade };
}

static void PutUp(GamePeer& player, const AuctionOffer& request)
{
    constexpr int64_t minStart = 100'000;
    const cltItem item = ItemOf(request.listing);
    const int64_t start = request.listing.startPrice, fee = AuctionRegistFee(start, request.hours);
    GamePeer::Bag bag = player.bag;
    // TakeOutOf comes last because it changes the copy. It also proves that the position is in
    // range and holds enough of this item, on which the lines below rely.
    if (start < minStart || start >= kAuctionLimit || fee > player.money ||
        !TakeOutOf(bag, request.position, item, item.count))
        return;
    // The lot is copied from the server's own bag, not from what the client sent, and before
    // SetBag overwrites the slot. Of a stack only the offered count goes.
    cltItem lot = player.bag[size_t(request.position)];
    lot.count = item.count;
    SetBag(player, bag);
    ChangeMoney(player, -fee);
    MakeLot(player, lot, player.GetConfig().personId, std::chrono::hours(request.hours), start,
        std::max<int64_t>(request.listing.buyPrice, 0));
    // MakeLot has just put this lot last. After 60 seconds RunAuctions sells it, unless it is
    // withdrawn before.
    StateOf<AuctionHouse>(player).lots.back().left = 60;
    player.Send(GAMEMSG_RESPONSE_AUCTION_REGIST, Done(lot));
}
ON_REQUEST(AuctionOffer::kType, PutUp);

static void Withdraw(GamePeer& player, const AuctionWithdrawal& request)
{
    auto& lots = StateOf<AuctionHouse>(player).lots;
    const auto lot = FindLot(player, request.lot);
    // Only the seller gets a lot back. No bidder has to be repaid, since Bid refuses the player's
    // own lots; the fee is not returned.
    if (lot == lots.end() || lot->listing.seller != player.GetConfig().personId.value)
        return;
    const cltItem item = ItemOf(lot->listing);
    lots.erase(lot);
    SendByPost(player, kHouse, u"Here is your lot again.", item, 0);
    player.Send(GAMEMSG_RESPONSE_AUCTION_CANCEL, Done(item));
}
ON_REQUEST(AuctionWithdrawal::kType, Withdraw);

// The hammer falls, some while after the last bid.
static void RunAuctions(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            auto& lots = StateOf<AuctionHouse>(player).lots;
            for (auto lot = lots.begin(); lot != lots.end(); ++lot)
            {
                // A lot at 0 is not waited for and is never counted down; the others lose the time
                // that has passed and go on while some is left.
                if (lot->left <= 0 || (lot->left -= seconds) > 0)
                    continue;
                // Both ways out erase from the list being walked, so they leave the loop at once.
                // At most one lot falls per player and tick; those behind it are counted on from
                // the next tick.
                if (lot->bidder == player.GetConfig().personId.value)
                    return SellTo(player, lot);
                // Time runs only for lots the player has bid on or put up, so this one is his own.
                // It brings the higher of both prices: put up at 100'000 with a buy price of
                // 150'000, it pays 150'000.
                const int64_t price = std::max(lot->listing.price, lot->listing.buyPrice);
                lots.erase(lot);
                return SendByPost(player, kHouse, u"Your lot is sold.", {}, price);
            }
        });
}
ON_TICK(RunAuctions);
