// The events with matches: hands each its messages, and tells the rest of the client what a player may not do
// meanwhile.
#pragma once

#include "game/event/cltEventTournamentBase.h"

#include <cstdint>
#include <map>
#include <memory>
#include <span>
#include <vector>

class cltEventTournamentManager
{
public:
    static constexpr int32_t kShootOut = 1, kAny = 0;

    // What a running event may forbid.
    enum Flag : int32_t
    {
        kNoHouse = 0,
        kNoWarpOrParty = 1,
        kNoTrade = 3,
        kNoMovement = 4,
    };

    cltEventTournamentManager();
    ~cltEventTournamentManager();

    bool OnServerMessage(uint16_t type, const cltMsg& msg, int32_t kind); // kAny: whoever wants it
    bool OnInput(const platform::WindowMessage& message);                 // true: taken
    void Action();

    bool AnyEventHasFlag(int32_t bit) const;
    bool IsRunning(int32_t kind) const;
    void SetRunning(int32_t kind, bool on);
    void EndAll(); // the player leaves the game
    bool IsInMatch(int32_t kind) const;
    void LeaveMatches(); // he is called to a fight, into a house, to another map
    bool IsApplied(int32_t kind) const;
    bool Apply(int32_t kind, bool on); // false: it does not run
    EventApplyTexts FillApplyTexts(int32_t kind) const;
    std::span<const EventEntrant> GetUserInfo(int32_t kind) const; // empty: there is no table yet
    bool HasUserInfo(int32_t kind) const { return !GetUserInfo(kind).empty(); }

private:
    cltEventTournamentBase& EnsureEvent(int32_t kind);
    const cltEventTournamentBase* FindRunning(int32_t kind) const;

    std::map<int32_t, std::unique_ptr<cltEventTournamentBase>> events;
    std::vector<int32_t> running; // in the order in which they began
};

bool HasAppliedForShootOut(); // then nothing may come in between
