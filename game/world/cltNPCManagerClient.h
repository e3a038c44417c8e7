// Where the characters of the villages and fields stand.
#pragma once

#include <cstdint>

class cltNPCManagerClient
{
public:
    bool FindNPCLocation(int32_t kind, int32_t& map, int32_t& x, int32_t& y) const;
    void SetSide(int32_t side);
    bool AddLocation(int32_t kind, int32_t map, int32_t x, int32_t y, const char16_t* text);
};
