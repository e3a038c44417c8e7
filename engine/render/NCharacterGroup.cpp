/*
 * Decides which character meshes are drawn in batches. Keys are given once to a model's opaque
 * meshes; GetSearchKey then looks again at every draw and withholds the key while a mesh is faded,
 * brightened or glowing.
 */
#include "engine/render/NCharacterGroup.h"

#include "engine/render/Materials.h"
#include "engine/render/RenderSwitches.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiFloatExtraData.h"
#include "scenegraph/NiPSParticleSystem.h"
#include "scenegraph/NiPropertyState.h"

#include <cfloat>

NBatchBase::SearchKey* NCharacterGroup::GetSearchKey(NiRenderObject& geometry)
{
    const MaterialNames& names = GetMaterialNames();
    auto* key = geometry.GetExtraData<SearchKeyImpl>(GetKeyName());
    if (!key)
        return nullptr;
    const auto* alpha = geometry.GetExtraData<NiFloatExtraData>(names.characterAlpha);
    if (alpha && alpha->GetValue() != 1)
        return nullptr;
    float value[16];
    if (const NiExtraData* brighten = geometry.GetExtraData(names.characterBrighten))
        if (brighten->GetConstant(value) >= 3 && (value[0] != 0 || value[1] != 0 || value[2] != 0))
            return nullptr;
    // -FLT_MAX stands for no glow; any other value, even 0, takes the mesh out while outline glow
    // is on.
    const auto* outglow = geometry.GetExtraData<NiFloatExtraData>(names.outglowMultiplier);
    if (GetOutlineGlowEnabled() && outglow && outglow->GetValue() != -FLT_MAX)
        return nullptr;

    // Who has other textures than the model's stands apart from it.
    const NiPropertyState* properties = geometry.GetPropertyState();
    if (const NiTexturingProperty* texturing = properties ? properties->GetTexturing() : nullptr)
        if (const auto* other = texturing->GetExtraData<SearchKeyImpl>(GetKeyName()))
            key->key.texture = other->key.texture;
    return key;
}

void AssignCharacterBatchKeys(NiAVObject* root, uint32_t owner)
{
    std::vector<NiMesh*> meshes;
    bool hasParticles = false;
    NiForEach(root,
        [&](NiAVObject& object)
        {
            hasParticles = hasParticles || NiCast<NiPSParticleSystem>(&object);
            NiMesh* mesh = NiCast<NiMesh>(&object);
            // A mesh without an alpha property counts as opaque.
            const NiAlphaProperty* alpha = mesh ? mesh->GetProperty<NiAlphaProperty>() : nullptr;
            if (mesh && !(alpha && alpha->IsBlending()))
                meshes.push_back(mesh);
        });
    if (hasParticles)
        return;
    // The index keeps the model's mesh order within one owner and texture: three meshes of owner 7
    // get {7, 0, 0}, {7, 0, 1} and {7, 0, 2}. A mesh that already has a key keeps it and uses up
    // no number.
    uint32_t index = 0;
    for (NiMesh* mesh : meshes)
        if (!mesh->GetExtraData(NBatchBase::GetKeyName()))
            mesh->AddExtraData(new NCharacterGroup::SearchKeyImpl({ owner, 0, index++ }));
}
