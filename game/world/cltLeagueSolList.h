// The mercenaries a league lends.
#pragma once

#include <cstdint>

class cltLeagueSolList
{
public:
    bool GetEntry(int32_t position, int32_t& kind, int32_t& value) const;
    int32_t FindPosForKind(int32_t kind) const;
    int32_t FindValueForKind(int32_t kind) const;
};
