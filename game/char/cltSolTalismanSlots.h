#pragma once

#include <cstdint>

class cltItem;

// The talismans of the nine members, three each: references to items, place kind in the high byte, index in the low.
class cltSolTalismanSlots
{
public:
    static constexpr int32_t kMembers = 9, kSlots = 3;
    static constexpr int16_t kEmpty = -1, kOutside = -2;
    enum PlaceKind
    {
        Carried = 2, // index 15..104
        Storage = 4, // index 0..89
    };

    cltSolTalismanSlots() { Reset(); }
    void Reset();

    int16_t GetEntry(int32_t place, int32_t column) const;
    bool SetEntry(int32_t place, int32_t column, int16_t value);
    static int16_t MakeEntry(int32_t kind, int32_t position); // -1 for an unknown kind
    uint8_t FindFreeInRow(int32_t place) const;               // 255 full
    // Mark the talisman that the value names as worn; 0 when there is none.
    int32_t AddEntry(int16_t value) const;
    int32_t RemoveEntry(int16_t value) const;
    bool HasStorageEntry() const;

private:
    static cltItem* FindItem(int16_t value);

    int16_t entries[kMembers][kSlots];
};
