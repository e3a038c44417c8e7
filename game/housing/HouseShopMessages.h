// What a player and the merchant who sells houses tell each other.
#pragma once

#include "net/GameRequest.h"
#include "net/TextField.h"

#include <cstddef>
#include <cstdint>

struct HouseWare
{
    int32_t item = 0; // 0: none
    int32_t variant = 0;
    int32_t unused8[2] = {};
    int32_t price = 0;
    int32_t unused20 = 0;
    int32_t list = 0;
    uint8_t unused28[84] = {};
};
// Item, variant and the two unused values fill 16 bytes before the price; list at 24 and the 84
// bytes after it bring a row to 112.
static_assert(offsetof(HouseWare, price) == 16 && offsetof(HouseWare, list) == 24 && sizeof(HouseWare) == 112);

struct HouseWares // GAMEMSG_RESPONSE_HOUSINGNPCSELLITEMLIST
{
    static constexpr uint16_t kRequest = 3254;
    static constexpr int32_t kRows = 5;
    static constexpr int32_t kHouses = 0; // of the lists the only one

    uint8_t list = kHouses;
    uint8_t unused1[3] = {};
    int32_t page = 1, lastPage = 1;
    int32_t unused12 = 0;
    HouseWare rows[kRows];
};
static_assert(offsetof(HouseWares, rows) == 16);

struct HouseWaresRequest
{
    int32_t list = HouseWares::kHouses;
    int32_t page = 1;
};

// Item and variant travel in 16 bits here but in 32 in HouseWare, so a number above 32,767 would
// not survive the way from one to the other.
struct HousePurchase
{
    static constexpr uint16_t kType = GAMEMSG_REQUEST_HOUSINGBUYITEM;

    int16_t list = HouseWares::kHouses;
    int16_t item = 0, variant = 0;
    int16_t unused6 = 0;
    int32_t count = 1;
};
static_assert(sizeof(HousePurchase) == 12);

struct HousePurchaseNews // GAMEMSG_RESPONSE_HOUSINGBUYITEM
{
    enum Result : int32_t
    {
        kDone = 0,
        kTooPoor = 1,
        kNoRoom = 2,
    };

    int32_t result = kDone;
    int16_t item = 0, variant = 0;
    TextField<24> buyer;
};
// Result, item and variant take 8 bytes, and the buyer's name the other 48.
static_assert(sizeof(HousePurchaseNews) == 56);
