// Where an item lies: container, whose it is, and position. Also the body of several item requests.
#pragma once

#include <cstdint>

struct ItemLocation
{
    enum PlaceKind : uint8_t
    {
        Carried = 0, // positions 0..14 are worn
        QuickBar = 1,
        ExtraBag = 2, // of the number `place`
        Storage = 3,  // of the page `place`
    };

    static ItemLocation Make(uint8_t kind, uint8_t place, int16_t position, int64_t solId)
    {
        return { 1, kind == ExtraBag, kind == QuickBar, kind == Storage, 0, place, position, solId };
    }
    bool operator==(const ItemLocation&) const = default;

    PlaceKind GetKind() const { return inExtraBag ? ExtraBag : inQuickBar ? QuickBar : inStorage ? Storage : Carried; }
    bool IsIn(PlaceKind kind) const { return valid && GetKind() == kind; }
    bool IsWorn() const { return IsIn(Carried) && position >= 0 && position < 15; }

    uint8_t valid = 0;
    uint8_t inExtraBag = 0, inQuickBar = 0, inStorage = 0;
    uint8_t unused4 = 0;
    uint8_t place = 0; // squad place
    int16_t position = -1;
    int64_t solId = 0;
};
static_assert(sizeof(ItemLocation) == 16);
