// The named areas of the maps' path grids.
#pragma once

#include <cstdint>

class NTextManager;

struct PathArea
{
    int32_t id = 0, kind = 0;
    uint32_t colour = 0;
};

class PathAreaList
{
public:
    static const PathArea* FindArea(int32_t id); // null: unknown
};

bool GetAreaText(uint32_t id, char16_t (&out)[256]);
bool LocalizePathAreas(NTextManager* texts);
