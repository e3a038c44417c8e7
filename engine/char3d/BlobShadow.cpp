#include "engine/char3d/BlobShadow.h"

#include "engine/render/Materials.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiZBufferProperty.h"

static constexpr uint32_t kSteps = 4; // a side
static constexpr float kLift = 0.03f;

BlobShadow::BlobShadow(NWorldManager& world) : world(world), mesh(new NiMesh)
{
    constexpr uint32_t kCorners = (kSteps + 1) * (kSteps + 1);
    mesh->SetName("BlobShadow");
    mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, kCorners, NiDataStream::kMutableAccess);
    mesh->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, kCorners);
    const auto pictures = mesh->Write<NiPoint2>(NiSemantic::TexCoord);
    std::vector<uint16_t> indices;
    for (uint32_t row = 0; row <= kSteps; row++)
        for (uint32_t column = 0; column <= kSteps; column++)
        {
            const uint32_t at = row * (kSteps + 1) + column;
            pictures[at] = { float(column) / kSteps, float(row) / kSteps };
            if (row < kSteps && column < kSteps)
                for (const uint32_t corner : { 0u, kSteps + 1, 1u, 1u, kSteps + 1, kSteps + 2 })
                    indices.push_back(uint16_t(at + corner));
        }
    mesh->SetIndices(indices);

    static const NiPointer<NiSourceTexture> texture = NiSourceTexture::Create(u"NTexture\\cshadow.tga");
    NiTextureMap map;
    map.texture = texture.Get();
    map.clamp = NiTextureMap::Clamp::ClampBoth;
    const NiPointer<NiTexturingProperty> texturing = new NiTexturingProperty;
    texturing->SetMap(NiTexturingProperty::Base, map);
    mesh->AttachProperty(texturing);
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
    if (mesh->GetParent())
        mesh->GetParent()->DetachChild(mesh);
}

void BlobShadow::SetHalfSize(float value)
{
    halfSize = value;
    isNew = true;
}

void BlobShadow::SetAlpha(float alpha) { mesh->GetProperty<NiMaterialProperty>()->SetAlpha(alpha); }

void BlobShadow::Place(const NiPoint3& character)
{
    if (!isNew && character == place)
        return;
    isNew = false;
    place = character;
    const auto corners = mesh->Write<NiPoint3>(NiSemantic::Position);
    for (uint32_t at = 0; at < corners.size(); at++)
    {
        const float x = place.x + (float(at % (kSteps + 1)) / kSteps * 2 - 1) * halfSize;
        const float y = place.y + (1 - float(at / (kSteps + 1)) / kSteps * 2) * halfSize;
        corners[at] = { x, y, world.GetTerrain()->GetPathGridHeight(x, y) + kLift };
    }
    mesh->RecomputeBound();
    mesh->Update(0);
}
