// Walks a scene and finds what the camera sees. Own kinds override Process, which is called for every object reached,
// and end by calling the object's OnVisible; nodes then pass on their children.
#pragma once

#include "scenegraph/NiAVObject.h"
#include "scenegraph/NiFrustum.h"
#include "scenegraph/NiPlane.h"
#include "scenegraph/NiVisibleArray.h"

class NiCamera;
class NiRenderObject;

class NiCullingProcess
{
public:
    virtual ~NiCullingProcess() = default;

    // The whole scene below an object; several calls can go into one array.
    void Cull(const NiCamera& camera, NiAVObject& scene);

    // For every object reached: hidden ones are skipped, the others go to Process.
    void Visit(NiAVObject& object)
    {
        if (!object.IsCulled())
            Process(object);
    }
    virtual void Process(NiAVObject& object);
    virtual void Append(NiRenderObject& object) = 0;

    const NiCamera* GetCamera() const { return camera; }
    void SetCamera(const NiCamera* value);

    // The planes that still matter for the objects below; a child's walk changes them and puts them back.
    uint32_t GetActivePlanes() const { return activePlanes; }
    void SetActivePlanes(uint32_t mask) { activePlanes = mask; }
    // False when the bound is outside. Planes that it lies wholly inside are taken from the mask.
    bool TestPlanes(const NiBound& bound);

protected:
    const NiCamera* camera = nullptr;
    NiPlane planes[6];
    uint32_t activePlanes = 0;
};

// Puts what it finds into an array.
class NiMeshCullingProcess : public NiCullingProcess
{
public:
    explicit NiMeshCullingProcess(NiVisibleArray* visible) : visible(visible) {}

    void Append(NiRenderObject& object) override { visible->Add(object); }
    NiVisibleArray* GetVisibleArray() const { return visible; }

protected:
    NiVisibleArray* visible;
};
