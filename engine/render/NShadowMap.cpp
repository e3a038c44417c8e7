/*
 * Keeps the objects that cast shadows and puts the shadow textures on the meshes that receive
 * them, while the technique makes the textures and does the drawing. AddReceiver walks a branch
 * and gives each mesh the mask and two shadow textures as shader maps, or takes them off where a
 * skip mark is set. Render passes this object to the technique along with the camera. The skip
 * marks lie on the meshes themselves, so they hold for whichever shadow map a mesh is added to
 * later.
 */
#include "engine/render/NShadowMap.h"

#include "base/NProfiler.h"
#include "engine/render/NShadowTechnique.h"
#include "engine/render/RenderSwitches.h"
#include "scenegraph/NiBooleanExtraData.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiPSParticleSystem.h"
#include "scenegraph/NiPropertyState.h"

#include <algorithm>

// Where the materials look for them.
enum ShadowSlot : size_t
{
    // AttachShadow and DetachShadow must agree on these slots. Shader maps 0 and 1 are not touched
    // here.
    kMaskMap = 2,
    kCharacterMap = 3,
    kBigObjectMap = 4,
};

static const NiFixedString& SkipName()
{
    static const NiFixedString name = "**KEY_SKIP_SHADOW";
    return name;
}

NiPointer<NShadowMap> NShadowMap::Create(NiLight* light, int32_t exponent, NCameraController* camera,
    NAtmosphereDome* dome, NiRenderer* renderer, NiTexture* mask)
{
    PROFILE("NShadowMap::Create");
    // Camera and dome go on as references, so null has to end here.
    if (!renderer || !camera || !dome || !IsDepthTextureSupported() || !NiCast<NiDirectionalLight>(light))
        return nullptr;
    // An exponent of 10 gives pictures 1024 wide.
    return new NShadowMap(*camera, *dome, 1 << exponent, mask);
}

NShadowMap::NShadowMap(const NCameraController& camera, const NAtmosphereDome& dome, int32_t size, NiTexture* mask)
    : mask(mask), technique(std::make_unique<NShadowTechnique>(camera, dome, size))
{
}

// Defined here, where NShadowTechnique is a complete type: the header only declares it, and a
// unique_ptr cannot delete such a type.
NShadowMap::~NShadowMap() = default;

bool NShadowMap::AddCaster(NiAVObject* object)
{
    if (!object || NiCast<NiPSParticleSystem>(object) || std::count(casters.begin(), casters.end(), object))
        return false;
    // The list shares ownership, so a caster lives at least until RemoveCasters.
    casters.emplace_back(object);
    return true;
}

void NShadowMap::RemoveCasters() { casters.clear(); }

void NShadowMap::AddReceiver(NiAVObject* root)
{
    NiForEach(root,
        [this](NiAVObject& object)
        {
            NiMesh* mesh = NiCast<NiMesh>(&object);
            if (!mesh || NiCast<NiPSParticleSystem>(mesh))
                return;
            // A mark with the value false counts as none, so SetSkipShadow can lift a skip without
            // removing the mark.
            const auto* skip = mesh->GetExtraData<NiBooleanExtraData>(SkipName());
            skip && skip->GetValue() ? DetachShadow(*mesh) : AttachShadow(*mesh);
        });
}

void NShadowMap::RemoveReceiver(NiNode* node)
{
    NiForEach(node,
        [](NiAVObject& object)
        {
            if (NiMesh* mesh = NiCast<NiMesh>(&object))
                DetachShadow(*mesh);
        });
}

void NShadowMap::SetSkipShadow(NiAVObject* root, bool skip)
{
    NiForEach(root,
        [skip](NiAVObject& object)
        {
            NiMesh* mesh = NiCast<NiMesh>(&object);
            if (!mesh)
                return;
            auto* mark = mesh->GetExtraData<NiBooleanExtraData>(SkipName());
            if (!mark)
                mesh->AddExtraData(SkipName(), mark = new NiBooleanExtraData);
            mark->SetValue(skip);
            // Lifting the skip does not bring the shadows back by itself, as this static method
            // has no textures to give. AddReceiver has to run again for that.
            if (skip)
                DetachShadow(*mesh);
        });
}

void NShadowMap::AttachShadow(NiMesh& mesh) const
{
    auto* texturing = mesh.GetProperty<NiTexturingProperty>();
    if (!texturing)
    {
        // Its textures may come from further up, where others share them.
        const NiPropertyState* state = mesh.GetPropertyState();
        const NiTexturingProperty* inherited = state ? state->GetTexturing() : nullptr;
        if (!inherited)
            return; // without textures nothing of it is lit, and nothing shaded
        const NiPointer<NiTexturingProperty> own = NiClone(inherited); // what moves its textures comes along
        mesh.AttachProperty(texturing = own);
        // Without this the mesh's property state would still lead to the inherited property, which
        // has no shadow maps from here.
        mesh.UpdateProperties();
    }
    NiTextureMap map;
    map.clamp = NiTextureMap::Clamp::ClampBoth;
    map.filter = NiTextureMap::Filter::Nearest; // depths have no middle
    const std::pair<size_t, NiTexture*> maps[] = { { kMaskMap, mask },
        { kCharacterMap, technique->GetShadowTexture(0) }, { kBigObjectMap, technique->GetShadowTexture(1) } };
    for (const auto& [slot, texture] : maps)
    {
        map.texture = texture;
        map.id = uint32_t(slot);
        texturing->SetShaderMap(slot, map);
    }
}

void NShadowMap::DetachShadow(NiMesh& mesh)
{
    // Also fit for a mesh that never had shadows: slots beyond the count are passed over. With a
    // count of 3 only the mask's slot is cleared.
    if (auto* texturing = mesh.GetProperty<NiTexturingProperty>())
        for (const size_t slot : { kMaskMap, kCharacterMap, kBigObjectMap })
            if (slot < texturing->GetShaderMapCount())
                texturing->ClearShaderMap(slot);
}

void NShadowMap::Render(const NiCamera& camera, bool characters, bool bigObjects)
{
    PROFILE("NShadowDLightMap::Render");
    technique->Render(*this, camera, characters, bigObjects);
}
