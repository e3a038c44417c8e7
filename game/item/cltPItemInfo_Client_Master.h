/*
 * Supplies the storage behind the base's searches: 105 main records, of which 15..104 are carried,
 * and a second list of 10.
 */
#pragma once

#include "game/item/cltPItemInfo.h"

// The player character's container.
class cltPItemInfo_Client_Master final : public cltPItemInfo
{
public:
    // Only addresses are passed on: the arrays are constructed after the base, so its constructor
    // must not read them.
    cltPItemInfo_Client_Master() : cltPItemInfo(main, kMasterSlots, extra, kMasterSecondSlots) {}

    void CopyFrom(const cltPItemInfo* source) override; // only from a master's
    bool HasAnyItem() const override;
    void GetLookParts(int32_t kind, ArmourLook* look, LookGrades* grades) const override;

private:
    cltItem main[kMasterSlots];
    cltItem extra[kMasterSecondSlots];
};
