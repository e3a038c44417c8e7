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

    enum Work : int32_t
    {
        kFirst = 0, // two ways to make it better
        kSecond = 1,
        kGather = 2,
    };
    void RequestFacilityInfo() const;                  // the answer opens its window
    void StartWork(Work work, int32_t facility) const; // with a bar that fills meanwhile

    bool IsPeriodItem(const cltItem& item) const;
    bool IsPeriodItemValid(const cltItem& item) const; // still runs
    Remaining GetRemainingTime(const cltItem& item) const;
};
