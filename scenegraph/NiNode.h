#pragma once

#include "scenegraph/NiAVObject.h"

class NiDynamicEffect;

// Carries children in order. Slots can be empty: taking a child off leaves its place free, so that indices stay true.
class NiNode : public NiAVObject
{
    NI_OBJECT(NiNode, NiAVObject);

public:
    NiNode();
    ~NiNode() override;

    size_t GetChildCount() const { return children.size(); } // with the empty slots
    NiAVObject* GetAt(size_t index) const { return index < children.size() ? children[index].Get() : nullptr; }

    void AttachChild(NiAVObject* child, bool firstFree = false);  // leaves its old parent
    NiPointer<NiAVObject> SetAt(size_t index, NiAVObject* child); // answers what stood there
    NiPointer<NiAVObject> DetachChild(NiAVObject* child);
    NiPointer<NiAVObject> DetachChildAt(size_t index) { return SetAt(index, nullptr); }
    void DetachAllChildren();
    void CompactChildren(); // drops the empty slots

    // Lights that shine on all below; NiDynamicEffect::AttachAffectedNode does it.
    std::span<const NiPointer<NiDynamicEffect>> GetEffects() const { return effects; }
    void AttachEffect(NiDynamicEffect* effect);
    void DetachEffect(NiDynamicEffect* effect);

    void UpdateNodeBound() override;
    void UpdateDownward(NiMeshUpdateProcess& process) override;
    void UpdatePropertiesDownward(const NiPointer<NiPropertyState>& parentState) override;
    void UpdateEffectsDownward(const NiPointer<NiDynamicEffectState>& parentState) override;
    void OnVisible(NiCullingProcess& process) override;

    void Stream(NiArchive&) override;
    void OnLoaded() override;

    NiPointer<NiDynamicEffectState> MergeEffects(const NiPointer<NiDynamicEffectState>& parentState) const;

protected:
    NiNode(const NiNode&);
    NiAVObject* FindNamed(const NiFixedString& name) override;
    void CloneParts(NiCloningProcess&) override;
    void RedirectLinks(NiLinkMap& links) override;

private:
    friend class NiDynamicEffect;

    std::vector<NiPointer<NiAVObject>> children;
    std::vector<NiPointer<NiDynamicEffect>> effects;
    std::vector<NiDynamicEffect*> excludedFrom;
};

// Calls visit(object) for the object and everything below it, parents first.
template <class F>
void NiForEach(NiAVObject* object, F&& visit)
{
    if (!object)
        return;
    visit(*object);
    if (NiNode* node = NiCast<NiNode>(object))
        for (size_t i = 0; i < node->GetChildCount(); i++)
            NiForEach(node->GetAt(i), visit);
}
