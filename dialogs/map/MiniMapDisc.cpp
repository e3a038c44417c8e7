/*
 * Builds a flat disc as a fan of 48 triangles and lays a part of a picture on it. The corners and
 * triangles are set once in the constructor; afterwards SetPart moves only the texture
 * coordinates, so the map slides under a rim that stays still. Both use AtStep, which keeps each
 * corner matched to its point in the picture.
 */
#include "dialogs/map/MiniMapDisc.h"

#include "present/SceneHelpers.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"

#include <cmath>
#include <numbers>

static constexpr uint32_t kSteps = 48; // round the rim

static NiPoint2 AtStep(uint32_t step)
{
    const float angle = float(step) * 2 * std::numbers::pi_v<float> / kSteps;
    return { std::cos(angle), std::sin(angle) };
}

// The first corner is the middle. Pictures grow downwards, models upwards.
MiniMapDisc::MiniMapDisc() : mesh(new NiMesh)
{
    mesh->SetName("MinimapNode");
    mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, kSteps + 1);
    // Only this stream is asked for with mutable access, since SetPart rewrites it later.
    mesh->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, kSteps + 1, NiDataStream::kMutableAccess);
    const auto places = mesh->Write<NiPoint3>(NiSemantic::Position);
    places[0] = {};
    std::vector<uint16_t> indices;
    for (uint32_t i = 0; i < kSteps; i++)
    {
        const NiPoint2 rim = AtStep(i);
        places[i + 1] = { rim.x * kRadius, 0, -rim.y * kRadius };
        // The remainder closes the circle: the last triangle joins corner 48 to corner 1.
        for (const uint32_t corner : { 0u, (i + 1) % kSteps + 1, i + 1 })
            indices.push_back(uint16_t(corner));
    }
    mesh->SetIndices(indices);
    mesh->RecomputeBound();
    ApplyPictureLook(*mesh, nullptr, { .depthTest = false });
    SetPart({ 0.5f, 0.5f }, { 0.5f, 0.5f });
}

void MiniMapDisc::SetPicture(std::u16string_view path)
{
    if (auto* const texturing = mesh->GetProperty<NiTexturingProperty>())
        texturing->SetTexture(NiTexturingProperty::Base, NiSourceTexture::Create(path));
}

// A centre of 0.5 and a radius of 0.25 show the picture from a quarter to three quarters. The two
// radii are separate, so a picture that is not square can stay undistorted.
void MiniMapDisc::SetPart(NiPoint2 centre, NiPoint2 radius)
{
    const auto corners = mesh->Write<NiPoint2>(NiSemantic::TexCoord);
    corners[0] = centre;
    for (uint32_t i = 0; i < kSteps; i++)
    {
        const NiPoint2 rim = AtStep(i);
        corners[i + 1] = { centre.x + rim.x * radius.x, centre.y + rim.y * radius.y };
    }
}
