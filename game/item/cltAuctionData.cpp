/*
 * Works out the fee for an auction offer, and separately maps tournament types to interface texts.
 */
#include "game/item/cltAuctionData.h"

#include "game/common/Texts.h"

#include <algorithm>

int64_t cltAuctionData::GetListingFee(int32_t hours, int64_t price) const
{
    constexpr int64_t min = 5000;
    // In thousandths of the price; other durations cost 20. For 12 hours, 2500750 gives 2500 * 15
    // = 37500.
    const int32_t rate = hours == 4 ? 5 : hours == 8 ? 10 : hours == 12 ? 15 : 20;
    return std::max(price / 1000 * rate, min);
}

const char16_t* GetTournamentTypeName(int32_t type)
{
    static constexpr struct
    {
        int32_t type, text;
    } names[] = { { 0, 1211 }, { 1, 1212 }, { 2, 1213 }, { 3, 1214 }, { 4, 1184 }, { 5, 120 }, { 6, 1628 }, { 7, 1629 },
        { 9, 1743 }, { 11, 2671 } };
    for (const auto& name : names)
        if (name.type == type)
            return GetText_Interface(name.text);
    // Types not listed, such as 8 and 10, give null, so callers must check.
    return nullptr;
}
