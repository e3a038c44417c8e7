#pragma once

#include "game/item/cltPItemInfo_Carried.h"

// The player character's container.
class cltPItemInfo_Client_Master final : public cltPItemInfo_Carried
{
public:
    cltPItemInfo_Client_Master() : cltPItemInfo_Carried(main, kMasterSlots, extra, kMasterSecondSlots) {}

    void CopyFrom(const cltPItemInfo* source) override;
    bool HasAnyItem() const override;
    int32_t FindSameItemInSecondList(const cltItem& item, bool compareCounts) const override;
    int32_t FindItemByType(int32_t itemClass, int32_t variant = -1) const override;
    int32_t FindItemByTypeAfter(int32_t itemClass, int32_t slot) const override;
    int32_t FindItemByGroup(int32_t* unique, int32_t subKind) const override;
    int32_t FindItemByGroupAfter(int32_t* unique, int32_t subKind, int32_t slot) const override;
    bool IsSecondListEmpty() const override;

private:
    cltItem main[kMasterSlots];
    cltItem extra[kMasterSecondSlots];
};
