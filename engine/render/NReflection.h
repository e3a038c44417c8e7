// What a plane mirrors: the scene as it looks from the other side of the plane, in a picture that all meshes on that
// plane show. A mesh carries its plane as extra data "?Plane", four floats: the normal, and minus its distance from the
// origin; it is given the picture as a map, and where a place lies in it as "ReflViewProj".
#pragma once

#include "scenegraph/NiCamera.h"
#include "scenegraph/NiFloatsExtraData.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiRenderTargetGroup.h"

#include <functional>
#include <vector>

class NReflection : public NiRefObject
{
public:
    enum MapKind : int32_t // 0 … 7 are the texturing property's own slots
    {
        kDecalMap = 8,
        kShaderMap = 9,
    };

    NReflection();
    bool AddTarget(NiMesh& mesh, int32_t mapKind, int32_t slot); // false: it is one already
    void RemoveTarget(NiMesh& mesh);
    size_t GetTargetCount() const { return targets.size(); }
    // Nothing happens while no target is in view.
    void Render(const NiCamera& camera, const std::function<void(const NiCamera&)>& drawScene);

private:
    void SetMap(NiMesh& mesh, int32_t mapKind, int32_t slot) const;
    NiBound GetWorldBound() const;
    void PlaceCamera(const NiCamera& camera, const NiPlane& plane, const NiBound& bound);

    std::vector<NiPointer<NiMesh>> targets;
    const NiPointer<NiCamera> mirrored;
    const NiPointer<NiRenderedTexture> texture;
    const NiPointer<NiFloatsExtraData> viewProjection; // shared by all targets
    NiPointer<NiRenderTargetGroup> group;
};
