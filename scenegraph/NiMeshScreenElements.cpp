/*
 * Keeps a list of rectangles as a mesh of four vertices and two triangles each. Adding one writes
 * the vertices of the whole list again and renews the bound; drawing swaps the renderer's camera
 * for the screen camera and then puts the old one back.
 */
#include "scenegraph/NiMeshScreenElements.h"

#include "scenegraph/NiRenderer.h"

size_t NiMeshScreenElements::AddRectangle(float left, float top, float width, float height)
{
    rectangles.push_back({ left, top, width, height });
    Rebuild();
    return rectangles.size() - 1;
}

void NiMeshScreenElements::Rebuild()
{
    const uint32_t corners = uint32_t(rectangles.size() * 4);
    // Streams and indices depend only on the number of corners. Two rectangles make 8 corners, and
    // the second one's triangles are 4, 5, 6 and 4, 6, 7.
    if (GetVertexCount() != corners)
    {
        SetStream(NiSemantic::Position, NiDataFormat::Float3, corners, NiDataStream::kMutableAccess);
        SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, corners, NiDataStream::kMutableAccess);
        std::vector<uint16_t> indices;
        for (uint32_t i = 0; i < corners; i += 4)
            for (const uint32_t corner : { 0, 1, 2, 0, 2, 3 })
                indices.push_back(uint16_t(i + corner));
        SetIndices(indices);
    }
    auto places = Write<NiPoint3>(NiSemantic::Position);
    auto texture = Write<NiPoint2>(NiSemantic::TexCoord);
    for (size_t i = 0; i < rectangles.size(); i++)
    {
        // Counter-clockwise on the screen, where y runs down.
        const Rectangle& r = rectangles[i];
        places[i * 4] = { r.left, r.top + r.height, 0 };
        places[i * 4 + 1] = { r.left + r.width, r.top + r.height, 0 };
        places[i * 4 + 2] = { r.left + r.width, r.top, 0 };
        places[i * 4 + 3] = { r.left, r.top, 0 };
        texture[i * 4] = { r.u0, r.v1 };
        texture[i * 4 + 1] = { r.u1, r.v1 };
        texture[i * 4 + 2] = { r.u1, r.v0 };
        texture[i * 4 + 3] = { r.u0, r.v0 };
    }
    RecomputeBound();
}

void NiMeshScreenElements::Draw(NiRenderer& renderer)
{
    // The full-target rectangle stays in the list, so one that is added after such a draw gets
    // index 1.
    if (rectangles.empty())
        AddRectangle(0, 0, 1, 1);
    const NiCamera* camera = renderer.GetCamera();
    renderer.SetScreenCamera();
    renderer.DrawMesh(*this);
    renderer.SetCamera(camera);
}
