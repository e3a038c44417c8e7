/*
 * Works out a building's fee from a rate in thousandths.
 */
#include "dialogs/town/StructureFee.h"

#include "game/town/cltStrInfo.h"

#include <algorithm>

int64_t GetFeeBracket(int64_t amount)
{
    return amount >= 100'000'000'000 ? 4 : amount >= 10'000'000'000 ? 2 : amount >= 1'000'000'000 ? 1 : 0;
}

int64_t CalcStructureFee(int32_t& rate, int64_t amount, bool withSurcharge)
{
    constexpr int64_t kWhole = 1000;
    rate = std::max(rate, cltStrInfo::kMinFeeRate);
    // A rate of 20 with surcharge on 2'000'000'000 becomes 20 + 10 = 30, and the fee 60'000'000.
    const int64_t whole = withSurcharge ? rate + 10 * GetFeeBracket(amount) : rate;
    // In two parts: the product may be too large.
    return std::max<int64_t>(0, amount / kWhole * whole + amount % kWhole * whole / kWhole);
}
