// One match on the battleground: two teams carry each other's flags to their own goal. The server decides; here stand
// the rules that both sides know.
#pragma once

#include "game/battlefield/cltBattleGroundObjectCommon.h"
#include "net/records/BattleGround.h"

#include <span>
#include <vector>

class cltBattleGroundIndunCommon
{
public:
    enum State : int32_t
    {
        kMade,
        kInformed,
        kReady, // the countdown runs
        kFighting,
        kEnded,
        kOver, // it can be thrown away
    };
    static constexpr int32_t kTeams = 2;

    cltBattleGroundIndunCommon(int32_t number, const cltBattleGroundObjectManagerCommon& kinds)
        : number(number), kinds(kinds)
    {
    }

    int32_t GetNumber() const { return number; }
    int32_t GetState() const { return state; }
    void SetState(int32_t newState) { state = newState; }

    // Each answers false in a state that does not lead there.
    bool Start(); // puts up what the map's file lists
    bool StartFight();
    bool End();
    void Update(float seconds);
    float GetCountdown() const { return countdown; }
    float GetFightTime() const { return fightTime; }

    void AddMember(const BattleGroundMember& member); // or tells anew of one
    bool RemoveMember(int32_t character);
    void KeepMembers(std::span<const BattleGroundMember> staying); // with all that they carry; the others leave
    std::span<const BattleGroundMember> GetMembers() const { return members; }
    int32_t GetTeamOf(int32_t character) const; // -1: he does not take part
    bool IsHostile(int32_t character, int32_t other) const;

    const cltBattleGroundObjectCommon* GetObject(int32_t index) const;
    std::span<const cltBattleGroundObjectCommon> GetObjects() const { return objects; }
    int32_t FindObjectAt(Point tile) const; // -1: there is none
    bool IsHolding(int32_t character) const;
    // Who only walks there takes nothing.
    BGAction GetOfferedAction(int32_t character, int32_t object, bool takes) const;
    bool ApplyAction(int32_t object, int32_t character, int32_t action);

    int32_t GetScore(int32_t team) const { return team >= 0 && team < kTeams ? scores[team] : -1; }
    void SetScores(int32_t first, int32_t second);

private:
    void ScoreGoal(int32_t character);

    const int32_t number;
    const cltBattleGroundObjectManagerCommon& kinds;
    int32_t state = kInformed;
    std::vector<cltBattleGroundObjectCommon> objects;
    std::vector<BattleGroundMember> members;
    int32_t scores[kTeams] = {};
    float countdown = 10; // seconds
    float fightTime = 0;
};
