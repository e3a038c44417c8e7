#pragma once

#include "game/item/cltPItemInfo.h"

// The container of a mercenary, or of a townsman in a squad.
class cltPItemInfo_Client_SolNPC final : public cltPItemInfo
{
public:
    cltPItemInfo_Client_SolNPC() : cltPItemInfo(main, kSolSlots) {}

    void CopyFrom(const cltPItemInfo* source) override; // only from one of the same
    void GetLookParts(int32_t kind, ArmourLook* look, LookGrades* grades) const override;

private:
    cltItem main[kSolSlots];
};
