// Everybody in the house that the player visits, by slot.
#pragma once

#include "core/WhoIds.h"

#include <array>
#include <cstdint>
#include <memory>

class cltHousingCharInfo;

class cltHousingCharManager
{
public:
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
    void UpdateNameVisibility(); // once a frame

    static bool IsMercenary(int32_t slot) { return slot >= kFirstFacilityNpc && slot < kHost; } // of the house's hall
    bool IsSlotUsed(int32_t slot) const { return slot >= 0 && slot < kSlots && used[slot]; }
    cltHousingCharInfo* GetChar(int32_t slot) const { return IsSlotUsed(slot) ? chars[slot].get() : nullptr; }
    cltHousingCharInfo* GetOwnChar() const { return GetChar(kOwnSlot); }
    cltHousingCharInfo* AddChar(
        int32_t slot, CharId charId, int32_t kind, std::u16string_view name, int32_t x, int32_t y);
    void ChangeKind(int32_t slot, int32_t kind); // where he stands he becomes somebody else
    int32_t FindPersonSlot(CharId id) const;     // 0: not here
    int32_t FindFreeGuestSlot() const;           // 0: full
    bool HasPerson(CharId id) const { return FindPersonSlot(id) != 0; }
    int32_t FindSlotOfModel(int32_t handle) const; // 0: none
    void DeleteChar(int32_t slot);
    void DeleteAll();
    void PlayEffectOnPerson(CharId id, const char16_t* effect);
    bool PlayEffectOnPerson(CharId id, int32_t effect); // false: he is not here
    void StopPersonActions();

private:
    std::array<bool, kSlots> used{};
    std::array<std::unique_ptr<cltHousingCharInfo>, kSlots> chars;
};
