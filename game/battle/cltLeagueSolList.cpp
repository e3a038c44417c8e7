/*
 * Keeps a copy of the lending list and looks up the offer that suits a kind of mercenary. Both
 * searches read the offers through GetEntry, which hides places beyond the count and those without
 * an event character, so a gap in the list is skipped and does not end the search.
 */
#include "game/battle/cltLeagueSolList.h"

#include "game/char/Lookups.h"
#include "game/event/cltEventCharManager.h"

#include <algorithm>

void cltLeagueSolList::SetEntries(const SolRentalList& list)
{
    // With 100 places, 99 offers are the most that is taken; a refused list leaves the earlier one
    // in force.
    if (list.count < 0 || list.count >= kOffers)
        return;
    count = list.count;
    std::ranges::copy(list.offers, offers.begin());
}

const SolRentalOffer* cltLeagueSolList::GetEntry(int32_t position) const
{
    const bool isOffer = position >= 0 && position < count && offers[size_t(position)].eventChar > 0;
    return isOffer ? &offers[size_t(position)] : nullptr;
}

// All grades of a mercenary go back to one kind. 0: no mercenary.
static int32_t FamilyOf(int32_t kind)
{
    const cltKindInfo* const info = FindKindInfo(kind);
    return info && info->HasAtbFlag(KindFlag::SOL) ? info->GetFamily() : 0;
}

int32_t cltLeagueSolList::FindPosForKind(int32_t kind, int32_t term) const
{
    const int32_t family = FamilyOf(kind);
    for (int32_t i = 0; i < count; i++)
    {
        const SolRentalOffer* const offer = GetEntry(i);
        const EventCharRecord* const lent =
            offer ? pclLogic->GetEventCharTable().GetEventChar(offer->eventChar) : nullptr;
        // Family 0 stands for no mercenary and must be ruled out, or two kinds that are none would
        // match each other.
        if (lent && HasAny(lent->flags, EventCharFlag::ForLeagueRental) && (term < 1 || offer->term == term) &&
            family != 0 && FamilyOf(lent->slots[0].kind) == family)
            return i;
    }
    return -1;
}

int64_t cltLeagueSolList::GetLearnPrice(int32_t kind) const
{
    // A search without result gives -1, for which GetEntry returns null.
    const SolRentalOffer* const offer = GetEntry(FindPosForKind(kind));
    return offer ? offer->learnPrice : 0;
}
