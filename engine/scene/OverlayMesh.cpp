/*
 * Makes meshes that blend over the scene and refills their triangles. MakeOverlayMesh sets up
 * three empty streams, and SetOverlayTriangles relies on those semantics and formats when it
 * writes the corners. The properties are attached apart from this, so that meshes with streams of
 * their own can share the look.
 */
#include "engine/scene/OverlayMesh.h"

#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiTexturingProperty.h"
#include "scenegraph/NiVertexColorProperty.h"
#include "scenegraph/NiZBufferProperty.h"

void AttachOverlayProperties(NiMesh& mesh)
{
    auto* colour = new NiVertexColorProperty;
    colour->SetSource(NiVertexColorProperty::Source::Emissive);
    colour->SetLighting(NiVertexColorProperty::Lighting::Emissive);
    mesh.AttachProperty(colour);
    auto* alpha = new NiAlphaProperty;
    alpha->SetBlending(true);
    mesh.AttachProperty(alpha);
    auto* depth = new NiZBufferProperty;
    // Tested but not written: the ground can hide an overlay, yet an overlay hides nothing drawn
    // after it.
    depth->SetWriting(false);
    mesh.AttachProperty(depth);
}

NiPointer<NiMesh> MakeOverlayMesh(const char* name, NiTexture* texture)
{
    const NiPointer<NiMesh> mesh = new NiMesh;
    mesh->SetName(name);
    mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, 0, NiDataStream::kMutableAccess);
    mesh->SetStream(NiSemantic::Color, NiDataFormat::Float4, 0, NiDataStream::kMutableAccess);
    mesh->SetStream(NiSemantic::TexCoord, NiDataFormat::Float2, 0, NiDataStream::kMutableAccess);
    AttachOverlayProperties(*mesh);
    if (texture)
    {
        auto* texturing = new NiTexturingProperty;
        texturing->SetTexture(NiTexturingProperty::Base, texture);
        mesh->AttachProperty(texturing);
    }
    return mesh;
}

void SetOverlayTriangles(NiMesh& mesh, std::span<const OverlayCorner> corners)
{
    // All streams get the new length before any is opened for writing, so that their counts agree
    // and the spans cover every corner.
    for (const NiMesh::StreamRef& stream : mesh.GetStreams())
        stream.stream->Resize(uint32_t(corners.size()));
    const auto places = mesh.Write<NiPoint3>(NiSemantic::Position);
    const auto colours = mesh.Write<NiColorA>(NiSemantic::Color);
    const auto pictures = mesh.Write<NiPoint2>(NiSemantic::TexCoord);
    for (size_t i = 0; i < corners.size(); i++)
    {
        places[i] = corners[i].place;
        colours[i] = corners[i].colour;
        pictures[i] = corners[i].picture;
    }
    // The old bound no longer fits the new places, and culling by it could drop a visible mesh.
    mesh.RecomputeBound();
}
