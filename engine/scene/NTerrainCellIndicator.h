// Marks cells on the ground: where a house may stand, where a battle's characters may go.
#pragma once

#include "engine/CellKey.h"

#include <cstdint>

class NTerrainManagerClient;

// The part of a texture that one mark shows.
struct CellMarkExtent
{
    float left = 0, top = 0, right = 1, bottom = 1;
};

class NTerrainCellIndicator
{
public:
    void Reset(NTerrainManagerClient* terrain, int32_t cells);
    void ClearCells();
    void AddCell(CellKey cell, int32_t a, int32_t b, int32_t c, int32_t d);
    CellKey GetCell(int32_t index);
    void BuildPlain(const char* texture, float height, const CellMarkExtent& extent, uint32_t flags, bool decal);
    void BuildTextured(const int32_t* indices, const char* const* textures, int32_t count, float height);
    void SetColour(float r, float g, float b, float a);
    void SetQuadColour(float r, float g, float b, float a, int32_t quad);
    void Show(bool on);
    void Refresh();
};
