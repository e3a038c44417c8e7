// The battle gauge of one side.
#pragma once

#include <cstdint>

// ComputeGain takes the character by pointer, so this declaration is enough and no header is
// needed.
class cltCharCommon;

class cltBattleGage
{
public:
    void AddGauge(int32_t points);
    bool IsFull() const;
    int32_t ComputeGain(int32_t points, cltCharCommon* character, int32_t targetLevel) const;
    void ResetGained();
    int32_t GetGauge() const;
    void SetGauge(int32_t points);
};
