// What the client knows of the battlefield's team league: its matches, who leads them, and how the player fared.
#pragma once

#include "core/Lifetime.h"
#include "net/records/TeamLeague.h"

#include <array>
#include <string>
#include <vector>

class cltBFTeamLeagueRecords
{
public:
    bool IsOpenHere() const { return isOpenHere; } // else the player has to travel first
    void SetOpenHere(bool on) { isOpenHere = on; }

    void SetMatchList(const TeamLeagueMatches& told) { matches = told; }
    const TeamLeagueMatches& GetMatchList() const { return matches; }
    void ClearMatchList() { matches = {}; }

    void SetTeamNames(const BFTeamMatchInfo& match); // of the leaders
    const std::u16string& GetTeamName(int32_t side) const { return teams[size_t(side)]; }

    // Played matches, the newest lists first; only those that were.
    void SetResults(const TeamLeagueResults& told);
    const std::vector<TeamLeagueResult>& GetResults(int32_t list) const { return results[size_t(list)]; }

private:
    bool isOpenHere = false;
    TeamLeagueMatches matches;
    std::array<std::u16string, 2> teams;
    std::array<std::vector<TeamLeagueResult>, 2> results;
    Lives ofHero{ LivesFor::Hero, *this };
};
