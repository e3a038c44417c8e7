// The facilities of the player's house, and the items that run as one for a while.
#pragma once

#include <cstdint>

class cltItem;

class cltHousingFacilityManager
{
public:
    struct Remaining
    {
        int32_t days = 0, hours = 0, minutes = 0;
    };

    int32_t GetFacilityKind(int32_t code) const; // 0..3, -1 unknown
    int32_t GetFacilityTextId(int32_t level, int32_t code) const;
    int32_t FindFacilitySlot(int32_t id) const;
    void RequestFacilityInfo();

    bool IsPeriodItem(const cltItem& item) const;
    bool IsPeriodItemValid(const cltItem& item) const; // still runs
    Remaining GetRemainingTime(const cltItem& item) const;
};
