// The shadows that the sun casts, in two pictures of the scene as the sun sees it: one drawn closely round the
// characters near the camera's target, one of everything else about there. Whatever receives shadows carries both, with
// a mask that lets them end softly, as shader maps of its own.
#pragma once

#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"

#include <cstdint>
#include <memory>
#include <vector>

class NAtmosphereDome;
class NCameraController;
class NShadowTechnique;
class NiCamera;
class NiLight;
class NiRenderer;
class NiTexture;

class NShadowMap : public NiRefObject
{
public:
    // The pictures are two to the exponent wide. Null when the machine cannot hold them, or the light is no sun.
    static NiPointer<NShadowMap> Create(NiLight* light, int32_t exponent, NCameraController* camera,
        NAtmosphereDome* dome, NiRenderer* renderer, NiTexture* mask);
    ~NShadowMap() override;

    bool AddCaster(NiAVObject* object); // with all below; false: a particle system, or it is there already
    void RemoveCasters();
    const std::vector<NiPointer<NiAVObject>>& GetCasters() const { return casters; }
    void AddReceiver(NiAVObject* root); // with all below now; what comes later is told by itself
    void RemoveReceiver(NiNode* node);
    static void SetSkipShadow(NiAVObject* object, bool skip); // nothing below receives shadows

    void Render(const NiCamera& camera, bool characters, bool bigObjects); // before the scene

private:
    NShadowMap(const NCameraController& camera, const NAtmosphereDome& dome, int32_t size, NiTexture* mask);
    void AttachShadow(NiMesh& mesh) const;
    static void DetachShadow(NiMesh& mesh);

    const NiPointer<NiTexture> mask;
    std::vector<NiPointer<NiAVObject>> casters;
    std::unique_ptr<NShadowTechnique> technique;
};
