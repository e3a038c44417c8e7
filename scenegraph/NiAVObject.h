// Something with a place in the scene: nodes, meshes, lights, cameras.
//
// Changes show after an update; the four kinds of update are separate calls:
//   Update             controllers, world transforms and bounds of the subtree, top down in one pass
//   UpdateProperties   which properties apply to each mesh below; their values are read when drawing
//   UpdateEffects      which lights shine on each mesh below
//   UpdateNodeBound    this node's bound from its children's
// None of them writes to the parent, so workers may update brothers side by side.
#pragma once

#include "scenegraph/NiBound.h"
#include "scenegraph/NiObjectNET.h"
#include "scenegraph/NiProperty.h"

class NiCollisionData;
class NiCullingProcess;
class NiDynamicEffectState;
class NiMeshUpdateProcess;
class NiNode;
class NiPropertyState;

class NiAVObject : public NiObjectNET
{
    NI_ABSTRACT(NiAVObject, NiObjectNET);

public:
    enum Flags : uint16_t
    {
        kCulled = 0x1, // hidden, with all below
        kSelectiveUpdate = 0x2,
        kSelectiveTransforms = 0x4,
        kSelectivePropertyControllers = 0x8,
        kRigid = 0x10, // nothing below moves by itself
        kAnimated = 0x80,
        kNoSort = 0x8000, // this program's own: files use the lower ones, some for what is not known
    };

    NiAVObject();
    ~NiAVObject() override;

    // --- Place ---
    const NiTransform& GetLocal() const { return local; }
    void SetLocal(const NiTransform& value) { local = value; }
    const NiPoint3& GetTranslate() const { return local.translation; }
    void SetTranslate(const NiPoint3& value) { local.translation = value; }
    void SetTranslate(float x, float y, float z) { local.translation = { x, y, z }; }
    const NiMatrix3& GetRotate() const { return local.rotation; }
    void SetRotate(const NiMatrix3& value) { local.rotation = value; }
    void SetRotate(float radians, const NiPoint3& axis) { local.rotation = NiMatrix3::FromAngleAxis(radians, axis); }
    float GetScale() const { return local.scale; }
    void SetScale(float value) { local.scale = std::abs(value); }

    const NiTransform& GetWorld() const { return world; }
    const NiPoint3& GetWorldTranslate() const { return world.translation; }
    const NiMatrix3& GetWorldRotate() const { return world.rotation; }
    float GetWorldScale() const { return world.scale; }
    const NiBound& GetWorldBound() const { return worldBound; }

    // --- Tree ---
    NiNode* GetParent() const { return parent; }
    NiAVObject* GetObjectByName(const NiFixedString& name); // the first, depth first, from this object on

    // --- Flags ---
    uint16_t GetFlags() const { return flags; }
    void SetFlags(uint16_t value) { flags = value; }
    bool HasFlag(uint16_t flag) const { return (flags & flag) != 0; }
    void SetFlag(uint16_t flag, bool on) { flags = uint16_t(on ? flags | flag : flags & ~flag); }
    bool IsCulled() const { return HasFlag(kCulled); }
    void SetCulled(bool on) { SetFlag(kCulled, on); }
    bool IsNoSort() const { return HasFlag(kNoSort); }
    void SetNoSort(bool on) { SetFlag(kNoSort, on); }

    // --- Properties: apply to all below, until a lower one of the same kind replaces them ---
    void AttachProperty(NiProperty* property); // takes the place of one of its kind
    void DetachProperty(NiPropertyKind kind);
    NiProperty* GetProperty(NiPropertyKind kind) const; // attached here
    template <class T>
    T* GetProperty() const
    {
        return static_cast<T*>(GetProperty(T::kKind));
    }
    std::span<const NiPointer<NiProperty>> GetProperties() const { return properties; }

    NiCollisionData* GetCollisionData() const { return collision; }
    void SetCollisionData(NiCollisionData* data);

    // --- Updates ---
    void Update(NiMeshUpdateProcess& process);
    void Update(float time); // with a process of its own
    void UpdateProperties();
    void UpdateEffects();
    virtual void UpdateNodeBound() {}

    // A parent's call, and the place for own kinds to act in an update.
    virtual void UpdateDownward(NiMeshUpdateProcess& process);
    virtual void UpdatePropertiesDownward(const NiPointer<NiPropertyState>& parentState) = 0;
    virtual void UpdateEffectsDownward(const NiPointer<NiDynamicEffectState>& parentState) = 0;

    // The culling process found the object in view.
    virtual void OnVisible(NiCullingProcess&) {}

    void Stream(NiArchive&) override;
    void OnLoaded() override;

protected:
    friend class NiNode;

    NiAVObject(const NiAVObject&);
    virtual NiAVObject* FindNamed(const NiFixedString& name) { return GetName() == name ? this : nullptr; }
    void CloneParts(NiCloningProcess&) override;

    void UpdateWorldTransform();
    // The parent's state with this object's own properties laid over it.
    NiPointer<NiPropertyState> MergeProperties(const NiPointer<NiPropertyState>& parentState) const;

    NiBound worldBound;

private:
    NiNode* parent = nullptr;
    NiTransform local, world;
    uint16_t flags = kSelectiveUpdate | kSelectiveTransforms | kSelectivePropertyControllers;
    std::vector<NiPointer<NiProperty>> properties;
    NiPointer<NiCollisionData> collision;
};
