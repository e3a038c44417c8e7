/*
 * Walks a model's scene graph and considers only the meshes that belong to its body. One walk
 * grows a box round their vertices, the other picks the first of them that has vertices, and both
 * share one filter.
 */
#include "game/housing/ModelBox.h"

#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiPSParticleSystem.h"

#include <algorithm>

namespace DECSYS
{
    static NiMesh* AsBody(NiAVObject& object)
    {
        auto* const mesh = NiCast<NiMesh>(&object);
        // A particle system is a mesh too, so the first cast alone would let it through.
        return mesh && !NiCast<NiPSParticleSystem>(&object) && mesh->GetName() != "Shadow" ? mesh : nullptr;
    }

    NiAVObject* FindBody(NiAVObject& root)
    {
        NiAVObject* body = nullptr;
        NiForEach(&root,
            [&](NiAVObject& object)
            {
                if (NiMesh* const mesh = body ? nullptr : AsBody(object);
                    mesh && mesh->Read<NiPoint3>(NiSemantic::Position).size() > 0)
                    body = mesh;
            });
        return body;
    }

    ModelBox MeasureModel(NiAVObject& root, const NiTransform& fromWorld)
    {
        // The box starts inside out, so the first vertex sets both corners; without any vertex it
        // stays so and IsEmpty holds.
        ModelBox box;
        NiForEach(&root,
            [&](NiAVObject& object)
            {
                const NiMesh* const mesh = AsBody(object);
                if (!mesh)
                    return;
                for (const NiPoint3& vertex : mesh->Read<NiPoint3>(NiSemantic::Position))
                {
                    // Read from right to left: from the mesh to the world, then to the wanted
                    // coordinates.
                    const NiPoint3 place = fromWorld * (mesh->GetWorld() * vertex);
                    for (int axis = 0; axis < 3; axis++)
                    {
                        box.low[axis] = std::min(box.low[axis], place[axis]);
                        box.high[axis] = std::max(box.high[axis], place[axis]);
                    }
                }
            });
        return box;
    }
}
