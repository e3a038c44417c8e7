// A region that the world map shows, or an area of an overview that leads to others.
#pragma once

#include "core/Geometry.h"

#include <cstdint>
#include <string>
#include <vector>

class CDUIImageStatic;

struct WorldMapRegion
{
    enum Kind : int32_t
    {
        kEarth,
        kWorld,
        kKestros,
        kKinds,
    };

    Kind kind = kEarth;
    int32_t map = -1;
    std::u16string name; // of its pictures; of an area on the earth: which overview it opens
    bool isEnabled = false, isBetweenServers = false;
    Size cells;
    Rect highlight, area; // in the overview
    std::u16string highlightFile;
    Size highlightPart;
    Rect picture; // where the map lies in the dialog; right and bottom are width and height
    CDUIImageStatic *areaControl = nullptr, *highlightControl = nullptr;
};

std::vector<WorldMapRegion> LoadWorldMapRegions();
