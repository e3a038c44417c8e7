// Something that is drawn. It has a list of materials, one of them active: the program that draws it. Passes swap the
// active one and swap it back. Model files name materials, and the name stays even where no such material exists.
#pragma once

#include "scenegraph/NiAVObject.h"

class NiMaterial;
class NiRenderer;

class NiRenderObject : public NiAVObject
{
    NI_ABSTRACT(NiRenderObject, NiAVObject);

public:
    ~NiRenderObject() override;

    // --- Materials ---
    struct MaterialEntry
    {
        NiFixedString name;
        int32_t extra = -1;
        NiPointer<NiMaterial> material; // null: looked up by name when it is asked for
    };
    std::span<const MaterialEntry> GetMaterials() const { return materials; }
    bool HasMaterial(const NiFixedString& name) const;
    void AddMaterial(NiMaterial* material); // changes nothing when the name is there
    void AddMaterial(const NiFixedString& name);
    bool SetActiveMaterial(const NiFixedString& name); // false when the list lacks it
    void ApplyMaterial(NiMaterial* material);          // adds it and makes it active; null: the standard look
    void ApplyMaterial(const NiFixedString& name);
    const NiFixedString& GetActiveMaterialName() const; // empty: the standard look
    NiMaterial* GetActiveMaterial();                    // null for the standard look and for unknown names
    // What a program depends on is looked at afresh with each draw, so this costs nothing and needs not be called.

    // --- What it is drawn with; null before the first UpdateProperties ---
    const NiPointer<NiPropertyState>& GetPropertyState() const { return propertyState; }
    const NiPointer<NiDynamicEffectState>& GetEffectState() const { return effectState; }

    virtual void RenderImmediate(NiRenderer& renderer) = 0; // now, past any sorting

    void UpdatePropertiesDownward(const NiPointer<NiPropertyState>& parentState) override;
    void UpdateEffectsDownward(const NiPointer<NiDynamicEffectState>& parentState) override;
    void OnVisible(NiCullingProcess& process) override;
    void Stream(NiArchive&) override;

protected:
    NiRenderObject();
    NiRenderObject(const NiRenderObject&);
    void CloneParts(NiCloningProcess&) override;

private:
    std::vector<MaterialEntry> materials;
    int32_t activeMaterial = -1;
    NiPointer<NiPropertyState> propertyState;
    NiPointer<NiDynamicEffectState> effectState;
};
