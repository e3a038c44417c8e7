// Heads, hair and skins that players choose from, with the codes that their model files are named by. Ten of each.
#pragma once

#include <array>
#include <cstddef>
#include <cstdint>
#include <vector>

struct ShapePartEntry
{
    int16_t id = 0;
    char16_t name[32] = {};
    char code[32] = {};
    int32_t value = 0;
};

enum ShapePartList : int32_t
{
    kHeads,
    kHair,
    kHairColours,
    kSkins, // chosen by their place in the list, not by id
};

class ShapePartTables
{
public:
    static constexpr size_t kSlots = 10;

    ShapePartTables();

    const ShapePartEntry* GetEntry(int32_t list, int32_t slot) const; // null for an unused slot
    int32_t FindSlot(int32_t list, int32_t id) const;                 // the first with that id; -1 none
    int32_t CountEntries(int32_t list) const;
    const char* GetHeadCode(int32_t id) const { return FindCode(kHeads, id); } // null when unknown
    const char* GetHairCode(int32_t id) const { return FindCode(kHair, id); }
    int16_t GetHairMapCode(int32_t id, char (&out)[32]) const; // its value; 0 and nothing written when unknown

private:
    const char* FindCode(int32_t list, int32_t id) const;

    std::array<std::vector<ShapePartEntry>, 4> lists;
};
