// The named areas of the maps' path grids: each path cell carries the number of one.
#pragma once

#include "scenegraph/NiColor.h"

#include <cstdint>
#include <string>
#include <vector>

class NTextManager;

struct PathArea
{
    int32_t id = 0, kind = 0;
    std::u16string name, text;
    NiColor colour;
};

class PathAreaList
{
public:
    bool Load(const char* folder, const char* file);
    bool LocalizeTexts(NTextManager* texts); // the file holds keys; false without texts

    const PathArea* Find(int32_t id) const; // null: unknown; the first of its number
    const std::vector<PathArea>& GetAreas() const { return areas; }

    static const PathArea* FindArea(int32_t id); // of the program's own list

private:
    std::vector<PathArea> areas;
};

PathAreaList& GetPathAreaList();
bool GetAreaText(uint32_t id, char16_t (&out)[256]); // false, and nothing changes, for an unknown area
bool LocalizePathAreas(NTextManager* texts);
