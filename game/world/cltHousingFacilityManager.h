// The facilities of the player's house.
#pragma once

#include <cstdint>

class cltHousingFacilityManager
{
public:
    int32_t GetFacilityKind(const char16_t* code) const;
    int32_t GetFacilityTextId(int32_t kind) const;
    int32_t FindFacilitySlot(int32_t id) const;
    void RequestFacilityInfo();
    bool IsPeriodItem(int32_t unique) const;
    bool IsPeriodItemValid(int32_t unique) const;
    int32_t GetRemainingTime(int32_t unique) const;
};
