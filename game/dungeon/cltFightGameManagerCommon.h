// The fight game's eight fighters.
#pragma once

#include "net/records/FightGame.h"

#include <array>

class FightGameData
{
public:
    static constexpr int32_t kFighters = 8;

    void Reset() { *this = {}; }
    void SetInfo(int32_t index, const FightGameFighterInfo& info); // nothing outside
    const FightGameFighterInfo* GetFighter(int32_t index) const;   // null outside
    const FightGameFighterInfo* FindFighter(int32_t kind) const;   // null
    int32_t FindFighterPos(int32_t position) const;                // in the bracket; -1: nobody stands there

private:
    std::array<FightGameFighterInfo, kFighters> fighters;
};

class cltFightGameManagerCommon
{
public:
    FightGameData& GetData() { return data; }
    const FightGameData& GetData() const { return data; }

private:
    FightGameData data;
};

int32_t GetFightGameFighterCount(int32_t type); // lines of the list; 0: no such type
const char16_t* GetFightGameTypeName(int32_t type);
