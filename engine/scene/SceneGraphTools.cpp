/*
 * Helpers for loaded models: they find nodes, choose materials for meshes and measure sizes.
 * BlendTextures picks its material by whether SetWarFogMap could place the fog, and GetModelSize
 * can keep its result on the model itself as extra data.
 */
#include "engine/scene/SceneGraphTools.h"

#include "core/Case.h"
#include "engine/render/Materials.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiVectorExtraData.h"

#include <algorithm>
#include <cfloat>

NiAVObject* FindNodeWithName(NiAVObject* root, const char* name)
{
    return root ? root->GetObjectByName(name) : nullptr;
}

bool SetWarFogMap(NiMesh& mesh, NiTexture& fog)
{
    NiTexturingProperty* texturing = nullptr;
    for (NiAVObject* at = &mesh; at && !texturing; at = at->GetParent()) // a model may have one for all parts
        texturing = at->GetProperty<NiTexturingProperty>();
    if (!texturing)
        mesh.AttachProperty(texturing = new NiTexturingProperty);
    // The dark map may be taken already. If it holds this same fog, perhaps set through another
    // part that shares the property, all is well; any other texture stays, and BlendTextures then
    // uses the material without fog.
    if (const NiTextureMap* const own = texturing->GetMap(NiTexturingProperty::Dark))
        return own->texture == &fog;
    NiTextureMap map;
    map.texture = &fog;
    // The fog is read with the mesh's second set of coordinates, and clamping keeps it from
    // repeating beyond its edges.
    map.coordinateSet = 1;
    map.clamp = NiTextureMap::Clamp::ClampBoth;
    map.filter = NiTextureMap::Filter::Bilinear;
    texturing->SetMap(NiTexturingProperty::Dark, map);
    return true;
}

void BlendTextures(NiMesh& mesh, NiTexture* warFog)
{
    const bool isInFog = warFog && SetWarFogMap(mesh, *warFog);
    mesh.ApplyMaterial(FindOrCreateMaterial(isInFog ? "NTexBlendingMaterialTB" : "NTexBlendingMaterial"));
}

bool UseOwnMaterial(NiMesh& mesh)
{
    constexpr std::string_view kFlow = "qvr_flow";
    const std::string name(mesh.GetActiveMaterialName().View());
    // Only the first eight characters count, in any case; the "Nk" below must match exactly.
    const bool flows = EqualNoCase(std::string_view(name).substr(0, kFlow.size()), kFlow);
    if (!flows && !name.starts_with("Nk"))
        return false;
    if (NiMaterial* const own = FindOrCreateMaterial(name.c_str()))
        mesh.ApplyMaterial(own);
    return true;
}

NiPoint3 GetModelSize(NiAVObject* model, bool cache, bool force, NiPoint3* corner)
{
    static constexpr const char* kCacheName = "M:Dims";
    auto* known = model ? model->GetExtraData<NiVectorExtraData>(kCacheName) : nullptr;
    // A kept size is returned without touching the corner, so a caller who needs the corner has to
    // force a measurement.
    if (!model || (cache && known && !force))
        return known ? NiPoint3{ known->GetValue().x, known->GetValue().y, known->GetValue().z } : NiPoint3();

    // Turned inside out, so that the first vertex sets both ends. If low is still above high
    // afterwards, no vertex was met and the size is zero.
    NiPoint3 low{ FLT_MAX, FLT_MAX, FLT_MAX }, high = -low;
    NiForEach(model,
        [&](NiAVObject& object)
        {
            auto* mesh = NiCast<NiMesh>(&object);
            if (!mesh)
                return;
            for (const NiPoint3& vertex : mesh->Read<NiPoint3>(NiSemantic::Position))
            {
                const NiPoint3 place = vertex * mesh->GetWorldScale() + mesh->GetWorldTranslate();
                for (int axis = 0; axis < 3; axis++)
                {
                    low[axis] = std::min(low[axis], place[axis]);
                    high[axis] = std::max(high[axis], place[axis]);
                }
            }
        });
    const NiPoint3 size = low.x > high.x ? NiPoint3() : high - low;
    if (corner)
        *corner = { low.x, high.y, low.z };
    if (cache)
    {
        // A forced measurement refreshes the record that is there instead of adding a second one.
        if (!known)
            model->AddExtraData(kCacheName, known = new NiVectorExtraData);
        known->SetValue({ size.x, size.y, size.z, 0 });
    }
    return size;
}
