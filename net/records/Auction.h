// The auction house: lots on sale, bids, and what players put up.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"
#include "net/records/ItemUpdate.h"
#include "net/records/PickedPlaces.h"

struct SalePeriod
{
    int32_t start = 0; // hours since the calendar's begin
    int32_t hours = 0; // negative: open end
};

struct AuctionListing
{
    int32_t id = 0; // 0: none
    int16_t itemClass = 0;
    int16_t unused6 = 0;
    ItemBytes item;
    SalePeriod period;
    int64_t startPrice = 0;
    int64_t buyPrice = 0; // 0: it goes to who bids most
    int64_t price = 0;    // the highest bid
    int32_t seller = 0;   // person
    int32_t unused100 = 0;
};
static_assert(offsetof(AuctionListing, period) == 64);
static_assert(sizeof(AuctionListing) == 104);

enum AuctionList : int16_t
{
    kAllLots = 1,
    kOwnLots = 2,
    kOwnBids = 3,
};

struct AuctionListRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_AUCTION_ITEMLIST;

    int16_t list = kAllLots;
    int16_t category = 0; // item class; 0 all
    int16_t order = 0;
    int16_t page = 1;
    TextField<64> text;
    uint8_t isRefresh = 0; // after the player has changed something
    uint8_t unused = 0;
};
static_assert(sizeof(AuctionListRequest) == 138);

struct AuctionPage // GAMEMSG_RESPONSE_AUCTION_ITEMLIST
{
    static constexpr int32_t kRows = 8;

    int16_t list = 0;
    int16_t page = 0, pages = 0;
    int16_t unused = 0;
    AuctionListing rows[kRows];
    int32_t values[kRows] = {}; // own lots: not 0 for one with bids; own bids: who bids most
};
static_assert(offsetof(AuctionPage, values) == 840);

struct AuctionBid
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_AUCTION_TENDER;

    int16_t isPurchase = 0; // at the price for which it is sold at once
    int16_t unused2 = 0;
    int32_t lot = 0;
    int64_t amount = 0;
    uint8_t atEvent = 0;
    uint8_t unused17[7] = {};
};
static_assert(sizeof(AuctionBid) == 24);

struct AuctionWithdrawal
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_AUCTION_CANCEL;

    int32_t lot = 0;
};

struct AuctionOffer
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_AUCTION_REGIST;

    int16_t source = 0;
    BagPlace16 position;
    uint8_t hours = 0;
    uint8_t unused[3] = {};
    int64_t fee = 0;
    AuctionListing listing;
};
static_assert(sizeof(AuctionOffer) == 120);

struct AuctionDone // GAMEMSG_RESPONSE_AUCTION_REGIST and _CANCEL
{
    int16_t unique = 0, variant = 0, count = 0;
    uint8_t grade = 0;
};

struct EventLotRequest
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_AUCTION_EVENTTENDER;

    int32_t page = 0;
};

struct EventLot // GAMEMSG_RESPONSE_AUCTION_EVENTTENDER
{
    int64_t unused0 = 0;
    int64_t buyPrice = 0, price = 0;
    int32_t unique = 0, grade = 0, variant = 0;
    SalePeriod period;
    int32_t pages = 0, page = 0;
    int32_t id = 0;
    int32_t seller = 0;
    int32_t values[2] = {};
    int16_t count = 0;
};
static_assert(offsetof(EventLot, period) == 36);
static_assert(offsetof(EventLot, count) == 68);
