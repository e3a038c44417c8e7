// How the monsters of a stage grow stronger.
#pragma once

#include <cstdint>

class cltCharCommon;
class cltSolInfo;

class cltPopStageBuffTable
{
public:
    int32_t GetStageValue(int32_t column, const cltSolInfo* sol, const cltCharCommon* character, bool boss) const;
};
