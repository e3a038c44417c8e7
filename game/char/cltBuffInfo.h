// The timed and premium states of one person, an entry for each buff kind.
#pragma once

#include "game/char/BuffEntry.h"

#include <array>
#include <span>

class cltCharCommon;
class cltPersonInfoChild;

class cltBuffInfo
{
public:
    static constexpr int32_t kKinds = 215;

    cltBuffInfo() { Reset(); }
    void Reset();

    // In effect at that date: by its entry, or by a service or a level that grants it.
    bool IsBuffActive(PackedTime date, int32_t kind, int32_t subKind, int32_t level, bool checkSuspended) const;
    bool IsBuffActiveNow(int32_t kind, int32_t subKind, int32_t level) const;
    bool IsActiveAt(PackedTime date, int32_t kind, bool checkSuspended) const; // by its entry alone

    const BuffEntry* GetBuffEntry(int32_t kind) const;
    void SetBuffEntry(int32_t kind, const BuffEntry& entry);
    GameMinutes GetRemaining(PackedTime date, int32_t kind) const;
    void LoadEntries(std::span<const BuffEntry> records); // of a message

    // Reasons: 1 wrong map, 2 another buff of its group is active.
    static bool CanUseBuff(int32_t kind, const cltPersonInfoChild* person, int32_t& reason);
    static int32_t GetAutoPlusPercent(cltCharCommon& character);

    void SetGroupSlot(int32_t group, int32_t kind);
    int32_t GetGroupSlot(int32_t group) const; // the active kind of an exclusive group, 215 none
    void SetPremiumFlags(int32_t kind, uint32_t flags);
    uint32_t GetPremiumFlags(int32_t kind) const;
    bool TestPremiumFlags(int32_t kind, uint32_t mask) const { return GetPremiumFlags(kind) & mask; }

private:
    std::array<BuffEntry, kKinds> entries;
    std::array<uint32_t, kKinds> premiumFlags;
    std::array<int32_t, 6> groupSlots;
};
