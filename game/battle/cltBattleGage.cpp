/*
 * Works out how much a fight adds to the battle gauge, and books it. ComputeGageGain changes
 * nothing and holds all the conditions; AddGage tests none of them, so it should be given the
 * computed gain.
 */
#include "game/battle/cltBattleGage.h"

#include "game/char/cltCharCommon.h"
#include "game/char/cltPersonInfoChild.h"

#include <algorithm>

int32_t ComputeGageGain(cltCharCommon& character, int32_t points, int32_t targetLevel)
{
    constexpr int32_t kMaxGain = 2000; // from one filling to the next
    constexpr int32_t kWeaker = 20;    // a target so many levels below teaches nothing
    const cltCharCommon::GageState& gage = character.GetBattleGage();
    cltPersonInfoChild* const person = character.GetPersonInfo();
    if (!person || !person->GetGageSkills().HasSkill() || !character.IsInBattle() || character.TestBattleRoomFlag() ||
        character.GetLevel() - targetLevel >= kWeaker || gage.total >= kMaxGain)
        return 0;
    // Needs points >= 0. At 9800 a gain of 300 is cut to 200.
    return std::clamp(kFullGage - gage.current, 0, points);
}

void AddGage(cltCharCommon& character, int32_t points)
{
    cltCharCommon::GageState& gage = character.GetBattleGage();
    gage.current += points;
    // Reaching kFullGage starts the running total anew.
    gage.total = gage.current >= kFullGage ? 0 : gage.total + points;
}
