// One row of the table of doodads: a kind of house, tree or rock, by its number.
#pragma once

#include "engine/CellKey.h"
#include "scenegraph/NiPoint3.h"

#include <cstdint>
#include <string>

struct DoodadKind
{
    enum Type : int32_t
    {
        kNone,
        kDoodad,
        kDestructible,
    };

    int32_t id = 0;
    int32_t type = kNone, category = 0;
    std::u16string modelPath; // a .nif or .spt, relative to the library's folder
    std::u16string modelName; // its file name alone

    float scale = 1;           // at which the model was built
    float cullingFactor = 1;   // on the distance at which it vanishes
    float treeCollision = 0;   // width of a tree's body; 0: none
    bool alwaysCulled = false; // by the distance, even when that is switched off
    bool offGrid = false;      // comes with the map, not with the blocks
    CellKey footprint;         // path cells that it covers
    NiPoint3 footprintOffset;  // in model units
};
