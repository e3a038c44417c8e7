// The tiles that terrain is painted with. Tiles come in sets, each a texture of 4 x 4 tiles; one more texture holds the
// masks by which a tile ends within a cell. Any thread.
#pragma once

#include "scenegraph/NiPoint3.h"
#include "scenegraph/NiSourceTexture.h"

#include <cstdint>
#include <mutex>
#include <string>
#include <vector>

class NTerrainTileTextures
{
public:
    bool Load(const char* folder); // false, with the reason in the log, without sets or masks

    struct Tile
    {
        int32_t id = -1;
        std::u16string name;
    };
    struct TileSet
    {
        int16_t id = 0;
        std::u16string name; // also of its folder and files
        std::vector<Tile> tiles;
        NiPointer<NiSourceTexture> texture;
        int32_t uses = 0;
    };
    const TileSet* FindSet(int16_t id) const { return const_cast<NTerrainTileTextures*>(this)->Find(id); }

    // Counted: each successful load wants a release.
    bool LoadSetTexture(int16_t id); // false without such a set, or without its texture
    void ReleaseSetTexture(int16_t id);
    int32_t LoadAllSetTextures();
    NiPointer<NiSourceTexture> GetSetTexture(int16_t id); // null while it is not loaded
    NiSourceTexture* GetEdgePatternTexture() const { return edgePattern; }

    // Places in the textures, for a cell's corners: north-west, south-west, north-east, south-east.
    struct Quad
    {
        NiPoint2 corners[4];
    };
    static constexpr int32_t kTiles = 16, kEdgeShapes = 15;
    // One of the tile's four pictures, by chance. Nothing for a tile that does not exist.
    static bool GetTileQuad(int32_t tile, Quad& out);
    static bool GetEdgeQuad(int32_t variant, int32_t shape, Quad& out);
    static const Quad& GetFillQuad();  // a mask that shows nothing: of a layer that the cell lacks
    static const Quad& GetWholeQuad(); // a mask that covers the cell
    static const Quad& GetEmptyQuad(); // a place without a picture

private:
    TileSet* Find(int16_t id);
    bool LoadSetList();
    bool LoadEdgePattern();
    std::u16string GetFile(std::u16string_view name, std::u16string_view extension) const;

    std::u16string folder;
    std::vector<TileSet> sets;
    NiPointer<NiSourceTexture> edgePattern;
    std::mutex lock; // over the sets' textures
};
