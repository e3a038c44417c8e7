// The training dungeon of the highest level: rounds against an hour's clock, each with its missions and its prize. The
// server drives the run; here stands how it goes, for the windows that show it.
#pragma once

#include "core/Lifetime.h"
#include "game/event/TrainingMessages.h"

#include <array>
#include <string>

class cltMaxlev_IndunManagerClient
{
public:
    static constexpr int32_t kRounds = 14; // 0 is never used
    static constexpr int32_t kRunMs = 3'600'000;

    struct Round
    {
        cltItem reward;
        int32_t points = 0, monsterPoints = 0, missionPoints = 0;
    };

    void Action(); // each frame

    void Offer(const TrainingOffer& offer);
    void StartRound(const TrainingRoundStart& start);
    void SetScore(const TrainingScore& score);
    void ClearRound(const TrainingRoundClear& news);
    void AddMissionPoints(const TrainingMissionPoints& news);
    void End(const TrainingResult& result);
    void Close(); // whatever became of the run

    bool IsRunning() const { return state == kFights || state == kRests; }
    const Round* GetRound(int32_t round) const // null: there is none
    {
        return round > 0 && round < kRounds ? &rounds[size_t(round)] : nullptr;
    }
    const cltItem& GetPrize() const { return prize; } // of the whole run
    int32_t GetPrizePoints() const { return prizePoints; }

    static std::u16string FormatMissionText(const TrainingMission& mission, int32_t number); // empty: nothing known

private:
    enum State : int32_t
    {
        kNowhere,
        kFights,
        kRests, // between two rounds
        kCleared,
        kGivenUp,
        kTimeOver,
    };
    void Enter(State next);
    void ShowBanner();
    void ShowCountdown();
    void HideMenus();
    void RestoreMenus();

    State state = kNowhere;
    bool bannerWaits = false;
    int32_t round = 0;
    uint32_t start = 0;        // of the run
    int32_t shownSeconds = -1; // of the last ten
    std::array<Round, kRounds> rounds;
    cltItem prize;
    int32_t prizePoints = 0;
    bool menusHidden = false, wasThere = false;
    Lives ofHero{ LivesFor::Hero, *this };
};
