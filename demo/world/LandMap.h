// Writes a map's files from a description of its land: what it is like at every place.
#pragma once

#include "demo/world/VillageGround.h"
#include "engine/CellKey.h"
#include "engine/scene/MapCellRecord.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiPoint3.h"

#include <optional>
#include <string>
#include <vector>

namespace demo
{
    struct Land
    {
        const char* path; // of its files, without an ending
        int32_t blocks;   // a side
        float (*height)(float x, float y);
        Cover (*cover)(float x, float y);
        NiColorA (*tint)(float x, float y); // thinly over the tiles
        uint16_t (*area)(float x, float y, Cover cover);
        float waterLevel;
        std::optional<float> (*deck)(float x, float y) = nullptr; // of a bridge: one walks there, above the ground
    };

    class LandMap
    {
    public:
        static constexpr int32_t kCellsPerBlock = 32;

        explicit LandMap(const Land& land);

        int32_t GetBlocks() const { return land.blocks; }
        int32_t GetPathCells() const { return 2 * cells; } // a side
        float GetHalf() const { return half; }             // of its width
        std::string GetPath() const { return land.path; }

        float CornerHeight(int32_t x, int32_t y) const { return CornerAt(x, y).height; } // rows from the north
        float HeightAt(float x, float y) const;                                          // as it is drawn

        // Path cells that something stands on are written as blocked.
        void BlockBox(float x, float y, float halfWidth, float halfDepth, float yaw);

        bool Save() const; // and its picture for the small map

    private:
        struct Corner
        {
            float height;
            Cover cover;
        };
        const Corner& CornerAt(int32_t x, int32_t y) const;
        NiPoint3 CornerNormal(int32_t x, int32_t y) const;
        float WorldX(float corner) const;
        float WorldY(float corner) const;
        MapCellRecord MakeCell(int32_t x, int32_t y) const;
        uint16_t PathFlags(int32_t x, int32_t y) const;
        std::optional<float> DeckAt(int32_t x, int32_t y) const; // path corners
        bool IsDeep(float ground) const { return ground < land.waterLevel - 0.6f; }
        bool SavePicture() const;

        const Land& land;
        int32_t cells; // a side
        float half;
        std::vector<Corner> corners;
        std::vector<bool> blocked;
    };
}
