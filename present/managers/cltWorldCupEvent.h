// The shoot-out: a tournament in which two players take turns at shooting and keeping. The server pairs them and
// decides each turn; this plays it, from the application to the final.
#pragma once

#include "core/Owned.h"
#include "game/event/cltEventTournamentBase.h"
#include "present/managers/ShootOutPitch.h"

#include <bitset>
#include <vector>

class Concealment;

class cltWorldCupEvent final : public cltEventTournamentBase
{
public:
    enum State : int32_t
    {
        kIdle,
        kWaitsForStart, // he has applied
        kWaitsForRoom,
        kHasRoom,
        kCountsDown,
        kEntersPitch,
        kBegins,
        kWaitsForPlayers,
        kTurnBegins,
        kTurnChanges,
        kWaitsForTurn,
        kChooses, // a corner of the goal
        kShoots = 13,
        kShowsResult,
        kShowsScore,
        kGoesOn,
        kDecided,
        kTossesCoin,
        kOver,
        kWaitsForEnd,
        kReset,
    };

    bool OnMessage(uint16_t type, const cltMsg& msg) override;
    bool OnInput(const platform::WindowMessage& message) override;
    void Open() override;
    void Close() override;
    bool IsFinished() const override { return state == kIdle && isClosed; }
    void Apply(bool on) override;
    bool IsApplied() const override { return applied; }
    void Action() override;
    bool HasFlag(int32_t bit) const override { return bit >= 0 && bit < 32 && forbidden[size_t(bit)]; }
    std::span<const EventEntrant> GetUserInfo() const override { return entrants; }
    EventApplyTexts FillApplyTexts() const override;
    bool IsInMatch() const override { return state >= kEntersPitch && state <= kWaitsForEnd; }
    void LeaveMatch() override;

    State GetState() const { return state; }

private:
    bool isOffered = false; // the form has opened by itself

    struct Countdown
    {
        void Start(int32_t newSeconds);
        void Step();

        int32_t seconds = 0;
        uint32_t since = 0;
    };

    // Messages
    void OnApplyInfo(const EventApplication& told);
    void OnApplied(const EventApplied& told);
    void OnRound(const EventRound& told);
    void OnEntrants(const EventEntrants& told);
    void OnRoom(const ShootOutRoom& told);
    void OnTurn(const ShootOutTurn& told);
    void OnResult(const ShootOutResult& told);
    void OnEnd(const ShootOutEnd& told);

    // The match
    void SetState(State newState);
    void StepState();
    void CountDown();
    void EnterPitch();
    void BeginTurn();
    void ChangeTurn();
    void ShowShot();
    void ShowResult();
    void Decide();
    void TossCoin();
    void LeaveRoom();
    void Reset();
    void ChooseCorner();

    void SetApplied(bool on);
    void OfferMenu();
    void PlayText(const char16_t* name, int32_t after = 0); // or one that follows it in the table
    bool IsTextPlaying() const;
    bool IsWon() const { return result.winner == ownIndex; }
    uint32_t GetTimeInState() const;
    ShootOutPitch::Player OwnPart() const { return attacks ? ShootOutPitch::kShooter : ShootOutPitch::kKeeper; }

    State state = kIdle;
    uint32_t stateSince = 0, appliedAt = 0;
    bool applied = false, isClosed = true;
    std::bitset<32> forbidden;
    int32_t starting = 0, waiting = 0, rounds = 0, currentRound = 0;
    Countdown applyTime, startTime;
    std::vector<EventEntrant> entrants;
    TournamentStatistics statistics;

    ShootOutPitch pitch;
    Owned<Concealment> windows; // all but the match's own
    ShootOutRoom room;
    ShootOutResult result;
    int32_t ownIndex = -1; // 0 or 1 in the room
    bool attacks = false, isFirstTurn = false, hasChosen = false;
    int32_t number = 0; // that the countdown shows
    uint32_t numberSince = 0;
    int32_t shownText = -1; // an animation
};
