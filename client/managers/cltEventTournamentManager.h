// The events with matches: hands each its messages, and tells the rest of the client what a player may not do
// meanwhile.
#pragma once

#include <cstdint>
#include <deque>
#include <map>

class cltEventTournamentBase;
class cltMsg;

class cltEventTournamentManager
{
public:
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

    bool OnServerMessage(uint16_t type, const cltMsg& msg, int32_t kind); // kind 0: any
    bool OnInput(uint32_t message, uint32_t wParam, int32_t lParam);      // true: taken
    void Action();

    bool AnyEventHasFlag(int32_t bit);
    bool HasEvent(int32_t kind) const;
    bool IsRunning(int32_t kind) const;
    bool SetRunning(int32_t kind, bool on);
    bool IsInMatch(int32_t kind);
    bool IsApplied(int32_t kind);
    bool Apply(int32_t kind, bool on);
    void FillApplyTexts(
        int32_t kind, char16_t* title, char16_t* subtitle, char16_t* line1, int32_t capacity, char16_t* line2);
    bool GetUserInfo(int32_t kind, void* entries, int32_t& count);
    bool HasUserInfo(int32_t kind);

private:
    std::map<int32_t, cltEventTournamentBase*> events; // without a class of its own: the shared one
    std::deque<int32_t> running;
};
