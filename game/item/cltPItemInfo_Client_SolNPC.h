#pragma once

#include "game/item/cltPItemInfo_Carried.h"

// The container of a mercenary, or of a townsman in a squad.
class cltPItemInfo_Client_SolNPC final : public cltPItemInfo_Carried
{
public:
    cltPItemInfo_Client_SolNPC() : cltPItemInfo_Carried(main, kSolSlots) {}

    void CopyFrom(const cltPItemInfo* source) override;
    bool HasAnyItem() const override { return !IsWornEmpty(); }

private:
    cltItem main[kSolSlots];
};
