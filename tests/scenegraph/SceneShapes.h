// Small meshes for tests.
#pragma once

#include "scenegraph/NiMesh.h"

// Sides outwards, with normals and texture coordinates; the picture stands upright on each side wall.
inline NiPointer<NiMesh> MakeBox(const NiPoint3& half)
{
    const NiPointer<NiMesh> mesh = new NiMesh;
    // Sides share no corners: 6 * 4 = 24 vertices let each side have its own normal and its own
    // whole picture.
    mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, 24);
    mesh->SetStream(NiSemantic::Normal, NiDataFormat::Float3, 24);
    mesh->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, 24);
    const auto places = mesh->Write<NiPoint3>(NiSemantic::Position),
               normals = mesh->Write<NiPoint3>(NiSemantic::Normal);
    const auto texture = mesh->Write<NiPoint2>(NiSemantic::TexCoord);
    std::vector<uint16_t> indices;
    const NiPoint3 sides[6] = { { 1, 0, 0 }, { -1, 0, 0 }, { 0, 1, 0 }, { 0, -1, 0 }, { 0, 0, 1 }, { 0, 0, -1 } };
    for (uint16_t side = 0; side < 6; side++)
    {
        // On top and bottom the z axis is parallel to out, and the cross product would be zero;
        // hence y there.
        const NiPoint3 out = sides[side], up = out.z ? NiPoint3{ 0, 1, 0 } : NiPoint3{ 0, 0, 1 }, right = up.Cross(out);
        for (uint16_t corner = 0; corner < 4; corner++)
        {
            // The corners go round counter-clockwise as seen from outside, and both triangles
            // below keep that order.
            const float x = corner == 1 || corner == 2 ? 1.0f : -1.0f, y = corner < 2 ? -1.0f : 1.0f;
            const NiPoint3 place = out + right * x + up * y;
            const size_t i = size_t(side * 4 + corner);
            places[i] = { place.x * half.x, place.y * half.y, place.z * half.z };
            normals[i] = out;
            // The second coordinate counts downwards: y = 1 gives 0, the top of the picture.
            texture[i] = { (x + 1) / 2, (1 - y) / 2 };
        }
        for (const int corner : { 0, 1, 2, 0, 2, 3 })
            indices.push_back(uint16_t(side * 4 + corner));
    }
    mesh->SetIndices(indices);
    mesh->RecomputeBound();
    return mesh;
}
