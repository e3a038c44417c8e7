/*
 * Boils received match data down to one name for each side and two lists of played matches,
 * replacing what was held before.
 */
#include "game/league/cltBFTeamLeagueRecords.h"

void cltBFTeamLeagueRecords::SetTeamNames(const BFTeamMatchInfo& match)
{
    for (size_t side = 0; side < teams.size(); side++)
    {
        teams[side].clear();
        // The first leader with a name wins; a leader whose name is empty leaves the place to a
        // later one.
        for (const BFTeamMatchInfo::Player& player : match.players[side])
            if (player.isLeader == 1 && teams[side].empty())
                teams[side] = player.name;
    }
}

void cltBFTeamLeagueRecords::SetResults(const TeamLeagueResults& told)
{
    for (size_t list = 0; list < results.size(); list++)
    {
        results[list].clear();
        // Entries without a time or a match number are dropped, so a list may end up shorter than
        // the one received, or empty.
        for (const TeamLeagueResult& result : told.lists[list])
            if (result.time > 0 && result.match != 0)
                results[list].push_back(result);
    }
}
