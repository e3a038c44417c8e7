// What the auction charges for an offer.
#pragma once

#include <cstdint>

class cltAuctionData
{
public:
    int64_t GetListingFee(int32_t hours, int64_t price) const;
};

const char16_t* GetTournamentTypeName(int32_t type);
