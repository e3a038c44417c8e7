/*
 * Builds the decal mesh below a character and lays it on the ground again when needed. Place does
 * the costly work, and only if the character has moved, the ground has another revision, or
 * SetHalfSize has put laidOn back to 0.
 */
#include "engine/char3d/BlobShadow.h"

#include "engine/render/Materials.h"
#include "engine/world/NDecalCreator.h"
#include "engine/world/NWorldManager.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiZBufferProperty.h"

#include <utility>

BlobShadow::BlobShadow(NWorldManager& world) : world(world), mesh(NDecalCreator::CreateDecalMesh())
{
    mesh->SetName("BlobShadow");
    mesh->AttachProperty(new NiTexturingProperty);
    // Needs the texturing property attached just before, as SetTexture looks it up on the mesh.
    SetTexture(0);
    const NiPointer<NiAlphaProperty> clear = new NiAlphaProperty;
    clear->SetBlending(true);
    mesh->AttachProperty(clear);
    const NiPointer<NiZBufferProperty> depth = new NiZBufferProperty;
    depth->SetWriting(false);
    mesh->AttachProperty(depth);
    mesh->AttachProperty(new NiMaterialProperty);
    mesh->ApplyMaterial(FindOrCreateMaterial("NkBlobShadow"));
    if (NiNode* root = world.GetBlobShadowRoot())
        root->AttachChild(mesh, true);
    mesh->UpdateProperties();
}

BlobShadow::~BlobShadow()
{
    // There is no parent if the world had no root for shadows.
    if (mesh->GetParent())
        mesh->GetParent()->DetachChild(mesh);
}

void BlobShadow::SetTexture(int32_t look)
{
    static constexpr const char16_t* files[] = { u"NTexture\\cshadow.tga", u"NTexture\\cshadow1.tga",
        u"NTexture\\cshadow2.tga" };
    // Shared by all shadows: each picture is created when first asked for and then kept.
    static NiPointer<NiSourceTexture> textures[std::size(files)];
    if (look < 0 || look >= int32_t(std::size(files)))
        return;
    if (!textures[look])
        textures[look] = NiSourceTexture::Create(files[look]);
    NiTextureMap map;
    map.texture = textures[look].Get();
    map.clamp = NiTextureMap::Clamp::ClampBoth;
    mesh->GetProperty<NiTexturingProperty>()->SetMap(NiTexturingProperty::Base, map);
}

void BlobShadow::SetHalfSize(float value)
{
    // The exchange stores the new size and compares the old: from 0.4 to 0.6 the next Place lays
    // the decal anew, even under a character that stands still.
    if (std::exchange(halfSize, value) != value)
        laidOn = 0;
}

void BlobShadow::SetAlpha(float alpha) { mesh->GetProperty<NiMaterialProperty>()->SetAlpha(alpha); }

void BlobShadow::Place(const NiPoint3& character)
{
    if (laidOn == NDecalCreator::GetRevision() && character == place)
        return;
    laidOn = NDecalCreator::GetRevision();
    place = character;
    NDecalCreator::CreateDecal(*mesh, DecalArea::Around(place, halfSize), world.GetDecalCreators());
    mesh->Update(0);
}
