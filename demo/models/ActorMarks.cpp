/*
 * Builds the named, shapeless nodes of a moving model and hangs them below its root.
 */
#include "demo/models/ActorMarks.h"

#include "scenegraph/NiCollisionData.h"

namespace demo
{
    NiPointer<NiNode> MakeMark(const char* name, const NiPoint3& place)
    {
        const NiPointer<NiNode> node = new NiNode;
        node->SetName(name);
        node->SetTranslate(place);
        return node;
    }

    // The box sits in the collision data of ABV_SEL and not in a mesh, so it adds nothing to draw.
    // Middle and half sizes count from the root.
    void AddOutline(NiNode& root, const NiPoint3& middle, const NiPoint3& half)
    {
        root.AttachChild(MakeMark("ROOT", {}));
        const NiPointer<NiNode> selection = MakeMark("ABV_SEL", {});
        const NiPointer<NiCollisionData> volume = new NiCollisionData;
        volume->SetMode(NiCollisionData::Mode::BoundingVolume);
        volume->SetVolume(NiBoundingVolume::Box(middle, half));
        selection->SetCollisionData(volume);
        root.AttachChild(selection);
    }
}
