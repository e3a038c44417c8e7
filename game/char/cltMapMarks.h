#pragma once

#include <cstdint>

// The maps that a person has found.
class cltMapMarks
{
public:
    bool Test(int32_t map) const;
    bool IsToBeFound(int32_t map) const; // some need not be found
    void Set(int32_t map, bool on);
    void Reset() { *this = cltMapMarks(); }

private:
    uint32_t words[15] = {};
};
