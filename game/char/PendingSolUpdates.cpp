/*
 * Writes new statistics into a member at once, or keeps them by place while he cannot be found.
 * Action tries the kept ones again and forgets each that could be written. Places outside the
 * array are ignored.
 */
#include "game/char/PendingSolUpdates.h"

#include "game/PlayerNews.h"
#include "game/char/cltPersonInfoChild.h"

static bool Apply(const MemberStats& stats)
{
    cltPersonInfoChild* const person = FindPersonOf(stats.charId);
    cltSolInfo* const sol = person ? person->GetSol(stats.place) : nullptr;
    if (!sol)
        return false;
    std::copy_n(stats.stats, 4, sol->GetRecord().statPoints);
    std::copy_n(stats.stats + 4, 4, sol->GetRecord().statExtras);
    return true;
}

void PendingSolUpdates::OnAutoLeveling(const MemberStats& stats)
{
    if (stats.place >= 0 && size_t(stats.place) < pending.size() && !Apply(stats))
        pending[size_t(stats.place)] = stats;
}

void PendingSolUpdates::Action()
{
    for (auto& stats : pending)
        if (stats && Apply(*stats))
            stats.reset();
}
