/*
 * Storage for exactly the fifteen worn slots: GetRecord(14) is the last record, GetRecord(15) is
 * null, and there is no second list.
 */
#pragma once

#include "game/item/cltPItemInfo.h"

// Worn equipment alone.
class cltPSolItemInfo final : public cltPItemInfo
{
public:
    cltPSolItemInfo() : cltPItemInfo(main, kWornSlots) {}

    void CopyFrom(const cltPItemInfo* source) override;
    void GetLookParts(int32_t kind, ArmourLook* look, LookGrades* grades) const override;

private:
    cltItem main[kWornSlots];
};
