// Where an item lies: owner, container and position. Also the body of several item requests.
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

    static ItemLocation Make(
        uint8_t ownerKind, uint8_t place, int16_t position, int64_t solId, uint8_t b3 = 0, uint8_t b4 = 0)
    {
        return { 1, ownerKind, 0, b3, b4, place, position, solId };
    }
    bool operator==(const ItemLocation&) const = default;

    bool IsWorn() const { return valid && placeKind == Carried && position >= 0 && position < 15; }
    bool IsIn(PlaceKind kind) const { return valid && placeKind == kind; }

    uint8_t valid = 0;
    uint8_t ownerKind = 0;
    uint8_t placeKind = 0;
    uint8_t b3 = 0, b4 = 0;
    uint8_t place = 0; // squad place
    int16_t position = -1;
    int64_t solId = 0;
};
static_assert(sizeof(ItemLocation) == 16);
