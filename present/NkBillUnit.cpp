/*
 * Builds a picture, or a row of equal cells, as quads under one billboard node that turns them to
 * the camera. Each of the public Create variants works out corners and a Row in world units and
 * ends in the private-style common step Create, which succeeds once per object. The setters need
 * that node and return false before it exists. One alpha value is shared by all cells, while each
 * cell has its own texture offset.
 */
#include "present/NkBillUnit.h"

#include "present/SceneHelpers.h"
#include "scenegraph/NiBillboardNode.h"
#include "scenegraph/NiFloatExtraData.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiTexturingProperty.h"

namespace
{
    constexpr float kFirstAlpha = 0.8f;

    // Null when the quad, its texturing property or its base map is absent, so callers need only
    // one check.
    NiTextureMap* BaseMap(NiAVObject* quad)
    {
        auto* texturing = quad ? quad->GetProperty<NiTexturingProperty>() : nullptr;
        return texturing ? texturing->GetMap(NiTexturingProperty::Base) : nullptr;
    }
}

NkBillUnit::NkBillUnit() : alpha(new NiFloatExtraData(kFirstAlpha)) { alpha->SetName("BillAlpha"); }
NkBillUnit::~NkBillUnit() = default;

bool NkBillUnit::Create(const NiPoint3 (&corners)[4], const Row& row, int32_t mode)
{
    // A second call is refused, as is an empty row or a negative texture share.
    if (node || row.count < 1 || row.u < 0 || row.v < 0)
        return false;
    node = new NiBillboardNode;
    // Only the lowest three bits count: 9 becomes 1.
    node->SetMode(NiBillboardNode::Mode(mode & 7));
    for (int32_t i = 0; i < row.count; i++)
    {
        const auto quad = BuildCornerQuad(corners);
        // Cuts the texture down to one cell's share. With u at 0.1 and v at 1, the corner 1, 1
        // becomes 0.1, 1, a tenth of the width.
        for (auto& place : quad->Write<NiPoint2>(NiSemantic::TexCoord))
            place = { place.x * row.u, place.y * row.v };
        ApplyPictureLook(*quad, nullptr, { .depthTest = row.depthTest });
        quad->GetProperty<NiMaterialProperty>()->SetAlpha(alpha->GetValue());
        // A start of -2 and a step of 2 put three cells at -2, 0 and 2.
        quad->SetTranslate(row.start + float(i) * row.step, 0, 0);
        node->AttachChild(quad);
    }
    node->Update(0);
    ApplyMaterial(row.depthTest ? "NkBillUnit" : "qvr_billunit_noZbuffer");
    node->UpdateProperties();
    return true;
}

// The order is top left, top right, bottom left, bottom right, with y pointing up.
static void SetCorners(NiPoint3 (&corners)[4], float left, float top, float right, float bottom)
{
    corners[0] = { left, top, 0 };
    corners[1] = { right, top, 0 };
    corners[2] = { left, bottom, 0 };
    corners[3] = { right, bottom, 0 };
}

bool NkBillUnit::CreateQuad(float worldWidth, float worldHeight, int32_t mode)
{
    // Checked here as well as in Create, so that a refused call leaves the measures of the
    // existing picture alone.
    if (node)
        return false;
    width = worldWidth;
    height = worldHeight;
    NiPoint3 corners[4];
    // The origin is the top left corner; the picture hangs below it, hence the minus.
    SetCorners(corners, 0, 0, width, -height);
    return Create(corners, {}, mode);
}

bool NkBillUnit::CreateAnchored(float pixelWidth, float pixelHeight, int32_t anchor, int32_t mode)
{
    if (node)
        return false;
    width = pixelWidth * kWorldPerPixel;
    height = pixelHeight * kWorldPerPixel;
    constexpr float kMoved = -0.625f;
    const bool acrossCentre = anchor == kBillCentre || anchor == kBillBottomCentre;
    // For 40 x 20 pixels, kBillCentre spans -20 to 20 across and 10 to -10 down, kBillBottomCentre
    // the same width from 20 to 0. kBillTopLeft hangs below the origin, and the others stand on
    // it. kMoved is in world units and does not grow with the picture.
    const float left = acrossCentre ? -width / 2 : anchor == kBillBottomLeftMoved ? kMoved : 0;
    const float top = anchor == kBillCentre ? height / 2 : anchor == kBillTopLeft ? 0 : height;
    NiPoint3 corners[4];
    SetCorners(corners, left, top, left + width, top - height);
    return Create(corners, {}, mode);
}

bool NkBillUnit::CreateCentredRow(float pixelWidth, float pixelHeight, Row row, int32_t mode)
{
    if (node)
        return false;
    width = pixelWidth * kWorldPerPixel;
    height = pixelHeight * kWorldPerPixel;
    NiPoint3 corners[4];
    SetCorners(corners, -width / 2, height / 2, width / 2, -height / 2);
    return Create(corners, row, mode);
}

bool NkBillUnit::CreateRow(float w, float h, int32_t count, float u, float v, int32_t mode)
{
    return CreateRowOffset(w, h, count, 0, u, v, mode);
}

bool NkBillUnit::CreateRowNoDepth(float w, float h, int32_t count, float u, float v, int32_t mode)
{
    const float step = w * kWorldPerPixel;
    return CreateCentredRow(w, h, { count, step, count == 1 ? 0 : -step, u, v, false }, mode);
}

bool NkBillUnit::CreateRowOffset(float w, float h, int32_t count, float offset, float u, float v, int32_t mode)
{
    // The row starts one cell left of the origin, whatever the count, unless there is a single
    // cell. Three cells 20 pixels wide lie at -20, 0 and 20; a positive offset moves them left.
    const float step = w * kWorldPerPixel, start = -offset * kWorldPerPixel - (count == 1 ? 0 : step);
    return CreateCentredRow(w, h, { count, step, start, u, v }, mode);
}

bool NkBillUnit::CreateRowHalf(float w, float h, int32_t count, float u, float v, int32_t mode)
{
    const float cellWidth = w * kWorldPerPixel;
    // Cells advance by half their width. Four of 20 pixels start at -(30 + 20) / 4 = -12.5 and go
    // on to -2.5, 7.5 and 17.5. A single cell stays at 0.
    const float start = count > 1 ? -(float(count - 1) * cellWidth / 2 + cellWidth) / float(count) : 0;
    return CreateCentredRow(w, h, { count, cellWidth / 2, start, u, v }, mode);
}

bool NkBillUnit::CreateRowFrom(
    float start, float w, float h, int32_t count, float offset, float u, float v, int32_t mode)
{
    // With start 30, offset 10 and width 16, the cells lie at 20, 28 and 36 pixels.
    return CreateCentredRow(w, h, { count, w * kWorldPerPixel / 2, (start - offset) * kWorldPerPixel, u, v }, mode);
}

bool NkBillUnit::CreateRowTight(float w, float h, int32_t count, float offset, float u, float v, int32_t mode)
{
    // Cells 10 pixels wide stand 7 apart and so overlap; the first is centred on the origin when
    // offset is 0.
    return CreateCentredRow(w, h, { count, 0.7f * w * kWorldPerPixel, -offset * kWorldPerPixel, u, v }, mode);
}

bool NkBillUnit::SetTexture(NiTexture* texture)
{
    if (!node || !texture)
        return false;
    for (size_t i = 0; i < node->GetChildCount(); i++)
        if (auto* texturing = node->GetAt(i)->GetProperty<NiTexturingProperty>())
            texturing->SetTexture(NiTexturingProperty::Base, texture);
    return true;
}

bool NkBillUnit::SetAlpha(float value)
{
    if (!node)
        return false;
    // Kept in the extra data that the meshes share, and copied to each material below.
    alpha->SetValue(value);
    // The standard look, which draws these, takes it from here.
    for (size_t i = 0; i < node->GetChildCount(); i++)
        if (auto* material = node->GetAt(i)->GetProperty<NiMaterialProperty>())
            material->SetAlpha(value);
    return true;
}

bool NkBillUnit::SetCellTextureOffset(int32_t cell, float u, float v)
{
    // A negative cell is turned away before the cast, which would make a huge index of it.
    auto* map = node && cell >= 0 ? BaseMap(node->GetAt(size_t(cell))) : nullptr;
    if (!map)
        return false;
    map->transform.translation = { u, v };
    map->hasTransform = true;
    return true;
}

bool NkBillUnit::SetTextureOffset(float u, float v)
{
    if (!node)
        return false;
    // Stops at the first cell without a base map; the cells before it have moved by then.
    for (size_t i = 0; i < node->GetChildCount(); i++)
        if (!SetCellTextureOffset(int32_t(i), u, v))
            return false;
    return true;
}

bool NkBillUnit::SetPosition(const NiPoint3& position)
{
    if (!node)
        return false;
    node->SetTranslate(position);
    // Carries the new place down to the quads at once instead of at the next scene update.
    node->Update(0);
    return true;
}

void NkBillUnit::ApplyMaterial(const char* name)
{
    NiForEach(node,
        [&](NiAVObject& object)
        {
            auto* mesh = NiCast<NiMesh>(&object);
            // Skinned meshes keep the material they have.
            if (!mesh || mesh->GetSkin())
                return;
            mesh->ApplyMaterial(NiFixedString(name));
            mesh->AddExtraData(alpha);
        });
}
