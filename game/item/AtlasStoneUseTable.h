#pragma once

#include <cstdint>

class cltCharCommon;

// What the stones of the instance dungeons buy, and how often.
class AtlasStoneUseTable
{
public:
    void Load();
    int32_t GetNeededStones(int32_t useKind, int32_t key) const;
    bool HasEnoughStones(int32_t useKind, const cltCharCommon& character, int32_t key) const;
    bool CanUseMore(int32_t useKind, const cltCharCommon& character, int32_t key) const;
    int32_t GetAddedAmount(int32_t useKind, int32_t level) const;
    int32_t GetPersonIndunExtraTime(int32_t indun) const;
};
