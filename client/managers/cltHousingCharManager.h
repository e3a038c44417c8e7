// Everybody in the house that the player visits, by slot.
#pragma once

#include <array>
#include <cstdint>
#include <memory>

// Keeps up to 141 characters in a fixed table, where the slot number alone tells what sort of
// character it is. A used flag and an owning pointer stand side by side for each slot, and the
// inline lookups check the range before they touch either.
class cltHousingCharInfo;

class cltHousingCharManager
{
public:
    // One more than the last mount slot, 140, so valid slots run from 0 to 140.
    static constexpr int32_t kSlots = 141;
    enum Slot : int32_t
    {
        kOwnSlot = 1,
        kFirstPerson = 2, // to 99
        kFirstEmployee = 100,
        kFirstFacilityNpc = 120,
        kHost = 135,
        kFirstMount = 136, // to 140
    };

    cltHousingCharManager();
    ~cltHousingCharManager();
    void Action();

    bool IsSlotUsed(int32_t slot) const { return slot >= 0 && slot < kSlots && used[slot]; }
    // Looks at the pointer and not at the used flag, so callers must test for null even after
    // IsSlotUsed. GetChar(141) and GetChar(-1) both give null.
    cltHousingCharInfo* GetChar(int32_t slot) const { return slot >= 0 && slot < kSlots ? chars[slot].get() : nullptr; }
    int32_t FindPersonSlot(int32_t unique) const; // 0: not here
    int32_t FindFreePersonSlot() const;           // 0: full
    // Works because 0 means absent and the named slots start at 1.
    bool HasPerson(int32_t unique) const { return FindPersonSlot(unique) != 0; }
    void DeleteChar(int32_t slot);
    void PlayEffectOnPerson(int32_t unique, int32_t effect, int32_t loadFlag);
    void StopPersonActions();
    void RefreshNamePlates();

private:
    std::array<bool, kSlots> used{};
    std::array<std::unique_ptr<cltHousingCharInfo>, kSlots> chars;
};
