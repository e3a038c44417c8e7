/*
 * Checks the fee for a building against a table of amounts and rates, with and without the
 * surcharge on large amounts.
 */
#include "dialogs/town/StructureFee.h"

#include <gtest/gtest.h>

TEST(StructureFee, IsAShareOfTheAmount)
{
    constexpr int64_t billion = 1'000'000'000;
    const struct
    {
        const char* what;
        int32_t rate;
        int64_t amount;
        bool withSurcharge;
        // Rates are in thousandths: 999 * 15 / 1000 is 14.985, so 14. With the surcharge, 10
        // billion at 10 + 20 thousandths gives 300 million. The largest amount times 999 still
        // fits into 64 bits.
        int64_t fee;
        int32_t rateAfter;
    } cases[] = {
        { "rounded down", 15, 999, false, 14, 15 },
        { "too little for a fee", 15, 1, false, 0, 15 },
        { "a rate too low is raised, and stays so", 0, 1000, false, 10, 10 },
        { "nothing of a debt", 15, -5000, false, 0, 15 },
        { "a million of millions", 999, 900'000 * billion * 10, false, 899'100 * billion * 10, 999 },
        { "just below the surcharge", 10, billion - 1, true, 9'999'999, 10 },
        { "one in a hundred more", 10, billion, true, 20'000'000, 10 },
        { "two more", 10, 10 * billion, true, 300'000'000, 10 },
        { "four more", 10, 100 * billion, true, 5 * billion, 10 },
    };
    for (const auto& c : cases)
    {
        // A copy, because the call may raise the rate it is given.
        int32_t rate = c.rate;
        EXPECT_EQ(CalcStructureFee(rate, c.amount, c.withSurcharge), c.fee) << c.what;
        EXPECT_EQ(rate, c.rateAfter) << c.what;
    }
}
