// The dungeons that a raid group enters.
#pragma once

#include <cstdint>

// Declares lookups, progress and requests for raid group dungeons. Type entries, progress, warps
// and giving up are addressed by slot, whereas IsInDungeon takes none and answers for the manager
// as a whole.
struct RaidGroupIndunTypeInfo;

class cltRaidGroupIndunManagerClient
{
public:
    const RaidGroupIndunTypeInfo* GetTypeInfo(int32_t slot) const;
    int32_t FindTypeInfoByName(const char16_t* name) const;
    void SetProgress(int32_t slot, int32_t progress);
    bool IsInDungeon() const;
    void RequestWarp(int32_t slot);
    void RequestGiveUp(int32_t slot);
    void WarpToEntrance(int32_t slot);
};
