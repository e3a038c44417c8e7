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
    void BuildBigObjectShadow(const NShadowMap& map, const NiCamera& camera);
    bool IsBigPictureOld();
    static void TellMaterials(const NiCamera& camera, const char* constant, const NiMatrix4& viewProjection);

    const NCameraController& controller;
    const NAtmosphereDome& dome;
    NiPointer<NiRenderTargetGroup> groups[2];
    const NiPointer<NiCamera> shadowCamera, nearCamera; // the sun; the eye, brought close to the characters
    const NiPointer<NShadowSorter> sorter;
    NiVisibleArray visible;

    // Of the second picture
    NiPoint3 lastFocus, lastSun;
    NiMatrix4 bigViewProjection;
    int32_t bigPictureAge = 0;
    bool hasBigPicture = false;
};
