// The fight mini-game's fighters.
#pragma once

#include <cstdint>

// Fighters are handed out by pointer, so their layout is not needed here.
struct FightGameFighter;

class cltFightGameManagerCommon
{
public:
    FightGameFighter* GetFighter(int32_t index);
    int32_t FindFighterPos(int32_t id) const;
};

int32_t GetFightGameFighterCount(int32_t type);
const char16_t* GetFightGameTypeName(int32_t type);
