// Draws the two pictures of NShadowMap. Their cameras stand where the sun is: the first sees just the characters about
// the target, the second a square of ground round it, which follows the target in steps, so that shadows stand still
// while it moves a little.
#pragma once

#include "engine/render/NShadowSorter.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiRenderTargetGroup.h"

class NAtmosphereDome;
class NCameraController;
class NShadowMap;
class NiRenderer;

class NShadowTechnique
{
public:
    NShadowTechnique(const NCameraController& camera, const NAtmosphereDome& dome, int32_t size);

    NiTexture* GetShadowTexture(size_t index) const { return groups[index]->GetDepthTexture(); }
    void Render(const NShadowMap& map, const NiCamera& camera, bool characters, bool bigObjects);

private:
    void BuildOrthoShadow(const NShadowMap& map, const NiCamera& camera);
    void BuildBigObjectShadow(const NShadowMap& map);
    void DrawFrom(NiRenderer& renderer, const NiCamera& camera, const char* constant);

    const NCameraController& controller;
    const NAtmosphereDome& dome;
    NiPointer<NiRenderTargetGroup> groups[2];
    const NiPointer<NiCamera> shadowCamera, nearCamera; // the sun; the eye, brought close to the characters
    const NiPointer<NShadowSorter> sorter;
    NiVisibleArray visible;
    NiPoint3 lastFocus;
    bool hasFocus = false;
};
