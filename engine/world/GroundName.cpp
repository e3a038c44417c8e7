/*
 * Finds the ground's name by going from the place to a terrain cell, its block and the cell's
 * record, then from the chosen tile number to a name in the block's tile set. Anything absent on
 * the way gives an empty string.
 */
#include "engine/world/GroundName.h"

#include "engine/scene/NTerrainBlock.h"
#include "engine/scene/NTerrainTileTextures.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "scenegraph/NiPoint3.h"

#include <algorithm>

std::u16string GetGroundName(const NiPoint3& place)
{
    const NWorldManager* const world = GetCurrentWorldManager();
    const NTerrainManager* const terrain = world ? &world->GetTerrain() : nullptr;
    const NTerrainTileTextures* const tiles = GetTerrainTileTextures();
    const CellKey size = terrain ? terrain->GetCellsPerBlock() : CellKey();
    if (!tiles || size.x <= 0 || size.y <= 0)
        return {};
    const CellKey cell = terrain->WorldToCell(place.x, place.y);
    // The sign is tested first because -1 / 16 is 0 and would pick a real block. With 16 cells per
    // block, cell 37 is cell 5 of block 2.
    const NTerrainBlock* const block =
        cell.x < 0 || cell.y < 0 ? nullptr : terrain->GetBlock({ cell.x / size.x, cell.y / size.y });
    const MapCellRecord* const record = block ? block->GetCell({ cell.x % size.x, cell.y % size.y }) : nullptr;
    const NTerrainTileTextures::TileSet* const set = block ? tiles->FindSet(int16_t(block->GetTextureSet())) : nullptr;
    if (!record || !set)
        return {};
    // A mask that covers less than half of the cell is not trodden on.
    constexpr int32_t kHalf = 7;
    // Layer 0 counts whatever its coverage; a later layer that covers enough replaces it.
    int32_t tile = record->layers[0].tile & 0xF;
    for (const MapCellRecord::Layer& layer : record->layers)
        if (layer.coverage >= kHalf)
            tile = layer.tile & 0xF;
    const auto found = std::ranges::find(set->tiles, tile, &NTerrainTileTextures::Tile::id);
    return found == set->tiles.end() ? std::u16string() : found->name;
}
