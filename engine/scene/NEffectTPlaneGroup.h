// Rectangles on the ground that the game shows together: skill ranges, target areas, where a fighter may go.
//
//     NEffectTPlaneGroup* marks = terrain.MakeTPlaneEffectGroup({ .rects = 100 }, world.GetEffects());
//     const int32_t mark = marks->AddRect(rect);
//     marks->Finish(); // it leaves the world
#pragma once

#include "engine/scene/NEffectManager.h"
#include "engine/scene/TPlaneRect.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiTexture.h"

#include <cstdint>
#include <optional>

class NDecalCreator;
class NTerrainManagerBase;
class NiMesh;
struct OverlayCorner;

// Pictures of equal size in one texture, shown one after the other.
struct TPlaneAtlas
{
    NiPointer<NiTexture> texture;
    int32_t columns = 1, rows = 1, frames = 1;
};

struct TPlaneEffectDesc
{
    enum Kind : int32_t
    {
        kOnTerrain,
        kOnSurfaces, // also on bridges, stages and the ground of whole-map models
    };

    Kind kind = kOnTerrain;
    int32_t rects = 100; // the most at a time
    TPlaneAtlas atlas = {};
};

class NEffectTPlaneGroup : public NEffect
{
public:
    ~NEffectTPlaneGroup() override;

    int32_t AddRect(const TPlaneRect& rect); // -1: no room
    void SetRect(int32_t index, const TPlaneRect& rect);
    void SetRectPosition(int32_t index, float x, float y);
    void SetRectColour(int32_t index, const NiColorA& colour);
    void RemoveRect(int32_t index);
    void RemoveAll();

    void SetBlink(bool on);
    void SetBlinkPeriod(float seconds) { blinkPeriod = seconds; } // as long shown as hidden
    void SetShown(bool on);
    void AttachTo(NiNode* parent);
    NiNode& GetNode() { return *node; }

    void Update(NiMeshUpdateProcess& process) override;
    void OnFinished() override;

protected:
    NEffectTPlaneGroup(const TPlaneEffectDesc& desc, NiNode* parent);

    struct Area
    {
        float left, right, top, bottom;
    };
    // Adds the triangles on the ground; pictures run from 0 to 1 over the area.
    virtual void AddTriangles(const Area& area, std::vector<OverlayCorner>& corners) const = 0;
    void MarkChanged() { changed = true; }

private:
    struct Rect
    {
        TPlaneRect rect;
        int32_t frame = 0;
    };

    Rect* Find(int32_t index);
    void Rebuild();
    void Animate(float time);

    const TPlaneAtlas atlas;
    const NiPointer<NiNode> node;
    const NiPointer<NiMesh> mesh;
    std::vector<std::optional<Rect>> rects;
    float blinkPeriod = 0.5f, blinkStart = -1, lastFrameTime = 0;
    bool blinking = false, shown = true, changed = false;
};

// On the terrain's heights.
class NEffectTPlaneGroupConcrete final : public NEffectTPlaneGroup
{
public:
    NEffectTPlaneGroupConcrete(const TPlaneEffectDesc& desc, NiNode* parent, const NTerrainManagerBase& terrain)
        : NEffectTPlaneGroup(desc, parent), terrain(terrain)
    {
    }

private:
    void AddTriangles(const Area& area, std::vector<OverlayCorner>& corners) const override;

    const NTerrainManagerBase& terrain;
};

// On whatever lies there.
class NEffectTPlaneGroupDecal final : public NEffectTPlaneGroup
{
public:
    NEffectTPlaneGroupDecal(const TPlaneEffectDesc& desc, NiNode* parent, const std::vector<NDecalCreator*>& surfaces)
        : NEffectTPlaneGroup(desc, parent), surfaces(surfaces)
    {
    }
    void Update(NiMeshUpdateProcess& process) override;

private:
    void AddTriangles(const Area& area, std::vector<OverlayCorner>& corners) const override;

    const std::vector<NDecalCreator*>& surfaces;
    uint32_t laidOn = 0; // revision of the surfaces
};
