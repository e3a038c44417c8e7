// The picture that a plane mirrors, and the meshes that show it.
#pragma once

#include "scenegraph/NiCamera.h"
#include "scenegraph/NiMesh.h"

#include <functional>
#include <vector>

class NReflection : public NiRefObject
{
public:
    bool AddTarget(NiMesh& mesh, int32_t level, int32_t value);
    void RemoveTarget(NiMesh& mesh);
    size_t GetTargetCount() const { return targets.size(); }
    void Render(const NiCamera& camera, const std::function<void(const NiCamera&)>& drawScene);

private:
    std::vector<NiPointer<NiMesh>> targets;
};
