#pragma once

#include "game/item/cltPItemInfo.h"

// The container of an NPC.
class cltPNPCItemInfo final : public cltPItemInfo
{
public:
    cltPNPCItemInfo() : cltPItemInfo(main, kSolSlots) {}

    void CopyFrom(const cltPItemInfo* source) override;
    bool FindStackSlot(bool stackable, const cltItem* item, int16_t* slot, cltItem* copy = nullptr,
        const ReservationTable* pending = nullptr) const override;
    bool AddItem(const cltItemManagerCommon* manager, const cltItem& item) override;
    bool FindFirstSpecialSlot(int16_t* slot, cltItem* copy) const override;
    int32_t FindSameItem(const cltItem& item, bool compareCounts) const override;
    int32_t FindItemByUnique(int32_t unique, int32_t variant = -1) const override;
    int32_t FindSameItemFrom(const cltItem& item, bool compareCounts, int32_t start) const override;

private:
    cltItem main[kSolSlots];
};
