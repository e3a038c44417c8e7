#pragma once

#include "scenegraph/NiAVObject.h"
#include "scenegraph/NiBoundingVolume.h"

#include <functional>
#include <vector>

// Finds where colliders touch collidees, by the bounding volumes of their collision data.
class NiCollisionGroup
{
public:
    struct Intersection
    {
        NiAVObject* collidee;
        NiPoint3 point, normal; // out of the collidee
        float time;
    };
    using Callback = std::function<void(const Intersection&)>;

    bool AddCollider(NiAVObject* object); // false when it is there already, or has no collision data
    bool AddCollidee(NiAVObject* object);
    void RemoveCollider(NiAVObject* object);
    void RemoveCollidee(NiAVObject* object);
    void RemoveAll();

    void SetCallback(Callback value) { callback = std::move(value); }
    void TestCollisions(float time); // world transforms as they are

private:
    std::vector<NiPointer<NiAVObject>> colliders, collidees;
    Callback callback;
};
