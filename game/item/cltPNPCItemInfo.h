#pragma once

#include "game/item/cltPItemInfo.h"

// The container of an NPC.
class cltPNPCItemInfo final : public cltPItemInfo
{
public:
    cltPNPCItemInfo() : cltPItemInfo(main, kSolSlots) {}

    void CopyFrom(const cltPItemInfo* source) override; // of another container only what is worn

private:
    cltItem main[kSolSlots];
};
