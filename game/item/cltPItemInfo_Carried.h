// What the containers of masters and mercenaries share: searches over worn and carried items.
#pragma once

#include "game/item/cltPItemInfo.h"

// Adds no data of its own and leaves CopyFrom pure, so no object of this class can exist by
// itself. A derived class hands its own arrays to the inherited constructor, which stays
// protected, and those arrays must live as long as the container.
class cltPItemInfo_Carried : public cltPItemInfo
{
public:
    bool IsWearing(int32_t unique) const override;
    // Default arguments are taken from the static type at the call, not from the override that
    // runs, so the two nulls must stay the same as in the base.
    bool FindStackSlot(bool stackable, const cltItem* item, int16_t* slot, cltItem* copy = nullptr,
        const ReservationTable* pending = nullptr) const override;
    bool AddItem(const cltItemManagerCommon* manager, const cltItem& item) override;
    bool FindFirstSpecialSlot(int16_t* slot, cltItem* copy) const override;
    int32_t FindSameItem(const cltItem& item, bool compareCounts) const override;
    // The -1 has to match the base's default too, or the same call would search differently
    // through another pointer type.
    int32_t FindItemByUnique(int32_t unique, int32_t variant = -1) const override;
    int32_t FindSameItemFrom(const cltItem& item, bool compareCounts, int32_t start) const override;
    int32_t FindItemByUniqueAfter(int32_t unique, int32_t slot) const override;
    int32_t FindItemByKind(int32_t useKind) const override;
    int32_t FindItemWithCount(const cltItem& item) const override;
    int32_t GetCountAt(int32_t unique, int32_t slot) const override;
    int32_t CountItems(int32_t unique) const override;
    void SummarizeItems(ItemSummary& out, int32_t unique, int32_t variant, int32_t subValue) const override;
    int32_t FindFirstByUnique(int32_t unique) const override;
    bool HasWornBelowDurability(int32_t threshold) const override;
    // LookGrades keeps armour in 3..7 and weapons in 1 and 2, so one object can serve both this
    // and GetWeaponLook.
    void GetLookParts(int32_t kind, ArmourLook* look, LookGrades* grades) const override;
    const cltItem* GetSummonItem() const override;
    bool IsWornEmpty() const override;
    bool IsCarriedFull() const override;
    void GetWeaponLook(int32_t, int32_t kind, WeaponLook* look, LookGrades* grades) const override;

protected:
    using cltPItemInfo::cltPItemInfo;
};
