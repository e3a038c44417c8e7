// Hours in which the server gives more of something.
#pragma once

#include <cstdint>

struct BonusTimeEntry;

class cltClientBonusTimeManager
{
public:
    void SetAll(const BonusTimeEntry* entries, int32_t count, bool special);
    void SetOne(const BonusTimeEntry& entry);
    int32_t GetSpecialRemaining() const; // ms
    void Refresh();
    void Action();
};
