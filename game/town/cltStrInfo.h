// What the server tells of a town structure: its owner, his fee and its takings. The server sends the record as it is.
#pragma once

#include "core/WhoIds.h"
#include "game/common/PackedTime.h"
#include "net/TextField.h"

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
    struct MoneyMove // in the town's book
    {
        int32_t value = 0; // a building's kind, a village or a character's kind, as the next one says
        int32_t kind = 0;
        uint32_t date = 0; // the value of a PackedTime
        int64_t amount = 0;
    };
    struct CityHall
    {
        static constexpr int32_t kMoves = 40;

        GuildId ruler;
        TextField<20> rulerName;
        PackedTime since;
        GuildId applicant; // who wants to rule
        TextField<20> applicantName;
        int32_t points = 0; // its offer
        PackedTime applied;
        int32_t unused = 0;
        int32_t moves = 0;
        MoneyMove book[kMoves];
        int64_t money = 0;
        int32_t values[3] = {};
    };
    static_assert(offsetof(CityHall, moves) == 112 && offsetof(CityHall, money) == 112 + 968);

    int32_t kind = 0; // 1 city hall … 32 barter post
    int32_t value = 0;
    int64_t amount = 0;
    int32_t years = 0;
    Year history[10]; // the newest last
    TextField<256> text;
    int32_t owner = 0; // person
    TextField<24> ownerName;
    int32_t feeRate = kMinFeeRate; // thousandths
    CityHall cityHall;
    int64_t bankAmount = 0;
};
