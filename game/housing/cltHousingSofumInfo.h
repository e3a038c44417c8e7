// The kinds of furniture: which item each is, where it may stand and what it looks like.
#pragma once

#include "core/Idle.h"
#include "core/ItemKind.h"

#include <array>
#include <cstdint>
#include <string>
#include <vector>

struct SofumKind
{
    int32_t code = 0;              // by which houses and messages name it
    int32_t decoration = 0;        // by which the scene does
    ItemKind item;                 // that one carries and buys
    std::u16string spaces, styles; // letters: "FW" floor and wall
    Idle<std::u16string> storage;  // "cabinet", "ice", "etc"
    Idle<bool> flag1, flag2;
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
