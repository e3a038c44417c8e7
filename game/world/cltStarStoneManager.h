// Star stones: their values, bonuses and what they fit.
#pragma once

#include <cstdint>

// Declares the lookups for star stones, addressed by unique number, slot, index or position
// depending on the method. GetStarStoneData fills a record of the caller's, whereas GetRecordAt
// returns a pointer to const, so its record cannot be changed through it.
class cltItem;
struct StarStoneRecord;

class cltStarStoneManager
{
public:
    bool IsActive() const;
    void SetActive(int32_t on);
    bool IsLoaded() const;
    bool GetStarStoneData(int32_t unique, StarStoneRecord& out) const;
    int32_t GetBonusValue(int32_t unique, int32_t slot) const;
    int32_t SumSocketBonus(const cltItem* item, int32_t slot) const;
    int32_t GetEffectValue(int32_t slot) const;
    bool IsEffectShown(int32_t slot) const;
    bool IsLevelAllowed(int32_t unique, int32_t level) const;
    bool CanSocketInto(int32_t unique, int32_t itemClass) const;
    bool IsSocketableType(int32_t itemClass) const;
    int32_t FindKeyByIndex(int32_t index) const;
    int32_t GetRankValue(int32_t rank) const;
    const StarStoneRecord* GetRecordAt(int32_t position) const;
};
