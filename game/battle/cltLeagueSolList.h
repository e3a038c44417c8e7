// The mercenaries that the league lends, as the server has told them.
#pragma once

#include "core/Lifetime.h"
#include "net/records/SolRental.h"

#include <array>

class cltLeagueSolList
{
public:
    static constexpr int32_t kOffers = 100;

    void SetEntries(const SolRentalList& list);             // one that is too long is left out
    const SolRentalOffer* GetEntry(int32_t position) const; // null for none
    // The first offer of mercenaries of that kind's family, for that term; 0: any. -1 none.
    int32_t FindPosForKind(int32_t kind, int32_t term = 0) const;
    int64_t GetLearnPrice(int32_t kind) const; // 0: nobody of his family is lent

private:
    int32_t count = 0;
    std::array<SolRentalOffer, kOffers> offers;
    Lives ofConnection{ LivesFor::Connection, *this };
};
