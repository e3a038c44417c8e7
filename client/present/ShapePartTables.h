// Heads, hair and skins that players choose from, with the codes that their model files are named by.
#pragma once

#include <cstdint>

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
    kSkins,
};

class ShapePartTables
{
public:
    ShapePartEntry* GetEntry(int32_t list, int32_t slot); // slots 0 … 9; null for an unused one
    int32_t FindSlot(int32_t list, int32_t id) const;
    int32_t CountEntries(int32_t list) const;
    const char* GetHeadCode(int32_t id) const;
    const char* GetHairCode(int32_t id) const;
    int16_t GetHairMapCode(int32_t id, char (&out)[32]) const;
};
