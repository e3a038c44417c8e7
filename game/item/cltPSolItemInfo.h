#pragma once

#include "game/item/cltPItemInfo.h"

// Worn equipment alone.
class cltPSolItemInfo final : public cltPItemInfo
{
public:
    cltPSolItemInfo() : cltPItemInfo(main, kWornSlots) {}

    void CopyFrom(const cltPItemInfo* source) override;
    bool HasAnyItem() const override { return !IsWornEmpty(); }
    bool IsWearing(int32_t unique) const override;
    int32_t FindSameItem(const cltItem& item, bool compareCounts) const override;
    void GetLookParts(int32_t kind, ArmourLook* look, LookGrades* grades) const override;
    const cltItem* GetSummonItem() const override;
    bool IsWornEmpty() const override;
    void GetWeaponLook(int32_t, int32_t kind, WeaponLook* look, LookGrades* grades) const override;

private:
    cltItem main[kWornSlots];
};
