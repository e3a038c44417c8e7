// Events that sell things and rank those who spend most on them: the donation, and the sale of experience.
#pragma once

#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct SaleEventItems // GAMEMSG_RESPONSE_DONATIONEVENTITEMLIST, GAMEMSG_RESPONSE_SELLEXPITEMLIST: a page
{
    static constexpr int32_t kSlots = 2;
    struct Item
    {
        uint8_t unused0[8] = {};
        int16_t unique = 0; // 0: nothing here
        int32_t text = 0;   // what it is, of the interface
        int64_t price = 0;
    } items[kSlots];
};
static_assert(sizeof(SaleEventItems) == 48 && offsetof(SaleEventItems::Item, text) == 12);

struct SaleEventOwnRank // GAMEMSG_RESPONSE_DONATIONEVENTMYRANK, GAMEMSG_RESPONSE_SELLEXPMYRANK
{
    int32_t rank = 0;
    int64_t total = 0; // spent so far
};
static_assert(sizeof(SaleEventOwnRank) == 16);

struct SaleEventRankRow // a buyer
{
    int32_t unique = 0;
    TextField<24> name;
    int16_t value = 0;
    int64_t total = 0;
};
static_assert(sizeof(SaleEventRankRow) == 64);

struct SaleEventRanks // GAMEMSG_RESPONSE_DONATIONEVENTPAGERANK, GAMEMSG_RESPONSE_SELLEXPPAGERANK
{
    static constexpr int32_t kRows = 10, kPages = 10;
    uint8_t page = 0; // from 1
    SaleEventRankRow rows[kRows];
};
static_assert(offsetof(SaleEventRanks, rows) == 8);

struct SaleEventPurchase // GAMEMSG_REQUEST_DONATIONEVENTBUYITEM, GAMEMSG_REQUEST_SELLEXPBUYITEM
{
    uint8_t item = 0; // over all pages
    uint8_t unused1 = 0;
    uint16_t count = 0;
};
