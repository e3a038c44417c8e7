#pragma once

#include "scenegraph/NiBoundingVolume.h"
#include "scenegraph/NiObject.h"

class NiAVObject;
class NiCollisionGroup;

// How a scene object takes part in collisions; hangs on it (NiAVObject::SetCollisionData).
class NiCollisionData : public NiObject
{
    NI_OBJECT(NiCollisionData, NiObject);

public:
    enum class Propagation : uint32_t // are the objects below tested too?
    {
        OnSuccess,
        OnFailure,
        Always,
        Never,
    };
    enum class Mode : uint32_t
    {
        OrientedBox,
        Triangles,
        BoundingVolume,
        None,
        BoundingSphere,
    };

    NiAVObject* GetObject() const { return object; } // the scene object it hangs on
    void SetPropagation(Propagation value) { propagation = value; }
    Mode GetMode() const { return mode; }
    void SetMode(Mode value) { mode = value; }
    const NiBoundingVolume* GetVolume() const
    {
        return volume.type == NiBoundingVolume::Type::None ? nullptr : &volume;
    }
    void SetVolume(const NiBoundingVolume& value) { volume = value; } // in the object's space
    NiBoundingVolume GetWorldVolume() const;

    void Stream(NiArchive&) override;

protected:
    void CloneParts(NiCloningProcess&) override { object = nullptr; }

private:
    friend class NiAVObject;

    NiAVObject* object = nullptr;
    Propagation propagation = Propagation::OnSuccess;
    Mode mode = Mode::OrientedBox;
    NiBoundingVolume volume;
};
