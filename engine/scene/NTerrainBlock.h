// One block of a map's terrain: its heights, the tiles and water of its cells, and the mesh made of them. Loading may
// run on a loader's thread; the scene gets the block on the main thread.
#pragma once

#include "engine/scene/MapCellRecord.h"
#include "engine/scene/NTerrainBlockBase.h"
#include "scenegraph/NiPointer.h"

#include <vector>

class NMapFile;
class NTerrainManager;
class NTerrainMesh;
class NTerrainTileTextures;
class NiNode;
class NiTexture;

class NTerrainBlock : public NTerrainBlockBase
{
public:
    NTerrainBlock();
    ~NTerrainBlock() override;

    enum Kind : int32_t
    {
        kBlock = 1,
        kPartOfWholeMap = 2, // heights only: one model shows the whole ground
    };
    void Setup(Kind kind, int32_t index, float originX, float originY, float defaultHeight);

    // From the file's selected block. Answers false, and stays empty, when it lacks data. The war-fog texture may be
    // null.
    bool Load(const NMapFile& file, NTerrainTileTextures& tiles, NiTexture* warFog);
    void SetHeights(CellKey cellCount, std::vector<float> corners); // ground without a mesh: for tests and previews
    void SetTextureSet(int32_t set, NTerrainTileTextures& tiles);
    int32_t GetTextureSet() const { return textureSet; }

    // Main thread. Attaching twice is attaching once.
    bool Attach(NTerrainManager& owner);
    bool Detach(NTerrainManager& owner);
    bool IsAttached() const { return attached; }
    void ReleaseData();

    int32_t GetIndex() const { return index; }
    NiNode* GetNode() const { return node; }
    NTerrainMesh* GetMesh() const { return mesh; }
    const MapCellRecord* GetCell(CellKey cell) const; // null while nothing is loaded, and outside

private:
    void BuildMesh(const NMapFile& file, NTerrainTileTextures& tiles, NiTexture* warFog);
    void SetCellLayer(int32_t cell, int32_t layer, const MapCellRecord::Layer& value);
    void RegisterWater(NTerrainManager& owner);

    Kind kind = kBlock;
    int32_t index = -1, textureSet = -1;
    float originX = 0, originY = 0, defaultHeight = 0;
    bool attached = false;
    std::vector<MapCellRecord> cells; // row by row
    NiPointer<NiNode> node;
    NiPointer<NTerrainMesh> mesh;
};
