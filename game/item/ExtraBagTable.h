#pragma once

#include "game/item/cltItem.h"

#include <cstdint>

// The four bags that a player can rent, fifteen places each.
class ExtraBagTable
{
public:
    static constexpr int32_t kBags = 4, kPlaces = 15;
    struct Bag
    {
        cltItem items[kPlaces];
    };

    Bag* GetBag(int32_t bag) { return bag >= 0 && bag < kBags ? &bags[bag] : nullptr; }
    void SetBag(int32_t bag, const Bag& content)
    {
        if (bag >= 0 && bag < kBags)
            bags[bag] = content;
    }
    cltItem* GetEntry(int32_t bag, int32_t place)
    {
        return bag >= 0 && bag < kBags && place >= 0 && place < kPlaces ? &bags[bag].items[place] : nullptr;
    }
    bool FindUnique(int32_t unique, int32_t* bag, int32_t* place) const; // goes on behind the given place
    bool FindFirstUnique(int32_t unique, int32_t* bag, int32_t* place) const;

private:
    Bag bags[kBags];
};
