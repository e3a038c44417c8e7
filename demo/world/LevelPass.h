// The one level pass: its ticket and its rewards.
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kPassTicket = 21420, kPass = 0;

    struct PassPrize
    {
        int32_t level, item, count;
    };
    inline constexpr PassPrize kPassPrizes[] = { { 1, 221, 5 }, { 2, 201, 10 }, { 3, 301, 10 }, { 5, 202, 5 },
        { 8, 302, 8 }, { 10, 106, 1 }, { 15, 2000, 5 }, { 20, 323, 2 }, { 25, 302, 30 } };
}
