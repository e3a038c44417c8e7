// What the server tells of a town structure: its owner, his fee and its takings. The server sends the record as it is.
#pragma once

#include <cstddef>
#include <cstdint>

struct cltStrInfo
{
    static constexpr int32_t kMinFeeRate = 10;

    struct Year
    {
        uint16_t year = 0;
        int64_t amount = 0;
    };
    struct CityHall
    {
        int32_t value1 = 0;
        char16_t text1[20] = {};
        int32_t values2[3] = {};
        char16_t text2[20] = {};
        int32_t values3[3] = {};
        int32_t unused = 0;
        uint8_t block[968] = {};
        int64_t amount = 0;
        int32_t values4[3] = {};
    };

    int32_t kind = 0; // 1 city hall … 32 barter post
    int32_t value = 0;
    int64_t amount = 0;
    int32_t years = 0;
    Year history[10]; // the newest last
    char16_t text[256] = {};
    int32_t owner = 0; // person
    char16_t ownerName[24] = {};
    int32_t feeRate = kMinFeeRate; // thousandths
    CityHall cityHall;
    int64_t bankAmount = 0;
};
