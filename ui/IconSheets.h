// The sheets of icons: which file holds them, and where a cell lies. Edges come from a single-precision share of the
// sheet's size, cut off: cell 7 of a row of ten begins at 279, not at 280, as the pictures are drawn.
#pragma once

#include "core/Geometry.h"

#include <cstdint>
#include <string>

struct IconGrid
{
    int32_t columns, rows;
    int32_t width, height; // of the sheet

    Rect Cell(int32_t number) const;
};

enum class IconSheet : uint8_t
{
    Item,
    Skill,
    HeroSkill,
    BattleGauge,
    UpgradeKind,
    Emoticon,
    Mark,   // whole pictures: new, event, guild
    Preset, // whole pictures that lists show
};

const IconGrid& GetIconGrid(IconSheet kind);
int32_t GetIconSheetCount(IconSheet kind);
std::u16string GetIconSheetPath(IconSheet kind, int32_t sheet); // empty: none
