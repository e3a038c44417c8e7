// A picture of the ground from above that is bright where something lifts the fog of war; the scene's materials look it
// up. Drawn anew each frame.
#pragma once

#include "scenegraph/NiCamera.h"
#include "scenegraph/NiColor.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiRenderTargetGroup.h"

#include <mutex>
#include <vector>

class NWarFogManager
{
public:
    static constexpr size_t kMaxLights = 100;

    void Reveal(const NiPoint3& position, float radius); // for the next picture; beyond the most: nothing
    void SetCenter(const NiPoint3& point) { center = point; }
    void SetFogColour(const NiColor& colour) { fogColour = colour; } // of the spots without fog
    void RenderPre();                                                // before the scene

    NiTexture* GetTexture(); // any thread: the card learns of it at its first use

private:
    struct Light
    {
        float x = 0, y = 0, z = 0, radius = -1;
    };

    std::mutex textureLock;
    NiPointer<NiRenderedTexture> texture;
    NiPointer<NiRenderTargetGroup> target;
    NiPointer<NiMesh> quad;
    NiPointer<NiCamera> camera;
    std::vector<Light> lights;
    NiPoint3 center;
    NiColor fogColour = NiColor::White();
};
