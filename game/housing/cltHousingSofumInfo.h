// The kinds of furniture: which item each is, where it may stand and what it looks like.
#pragma once

#include "core/ItemKind.h"

#include <array>
#include <cstdint>
#include <string>
#include <vector>

struct SofumKind
{
    enum Placement : int32_t
    {
        Nowhere = -1,
        Floor = 1, // and tables
        Wall = 2,  // and curtains
        Tile = 3,
        Wallpaper = 4,
        Field = 5, // before the house
    };
    enum Storage : int32_t
    {
        StoresNothing = -1,
        Cabinet = 1,
        Ice = 2,
        Other = 3,
    };

    int32_t code = 0;              // by which houses and messages name it
    int32_t decoration = 0;        // by which the scene does
    ItemKind item;                 // that one carries and buys
    std::u16string spaces, styles; // letters: "FW" floor and wall
    int32_t placement = Nowhere;
    int32_t storage = StoresNothing;
    bool flag1 = false, flag2 = false;
    std::array<std::string, 5> specs; // what the scene is told of the decoration
};

class cltHousingSofumInfo
{
public:
    cltHousingSofumInfo(); // reads the table

    const SofumKind* FindListEntryById(int32_t code) const; // null when there is none, as for the next three
    const SofumKind* FindSofumKindRecordByItem(ItemKind item) const;
    const SofumKind* FindByDecoration(int32_t decoration) const;
    const SofumKind* GetSofumKindAt(int32_t position) const;
    int32_t FindSofumKindByItem(ItemKind item) const; // its code; -1, and 0 for no item

    std::u16string GetSofumSpaceText(int32_t code) const; // "Floor/Wall"
    std::u16string GetSofumStyleText(int32_t code) const;

private:
    std::vector<SofumKind> kinds;
};
