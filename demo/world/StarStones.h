// Three kinds of star stones, each in five ranks.
#pragma once

#include <cstdint>

namespace demo
{
    inline constexpr int32_t kStoneKinds = 3, kStoneRanks = 5;

    // A stone's place in the book: its kind's ranks follow each other.
    constexpr int32_t StoneOf(int32_t place) { return 3008 + 10 * place; }
    constexpr int32_t RankOf(int32_t place) { return place % kStoneRanks + 1; }
    constexpr int32_t FusingCost(int32_t rank) { return 20 * rank * rank; }

    // What each rank adds to a fusion, at least and at most, and what the sum has to reach for it: three stones give
    // one of their own rank, or with luck the next.
    struct StoneWeight
    {
        int32_t threshold, max, min;
    };
    constexpr StoneWeight WeightOf(int32_t rank)
    {
        int32_t threshold = 3;
        for (int32_t i = 1; i < rank; i++)
            threshold *= 3;
        return { threshold, threshold, threshold / 3 };
    }

    struct ResetPrice
    {
        int32_t item, count;
    };
    inline constexpr ResetPrice kResetPrices[] = { { 302, 1 }, { 301, 5 } };
}
