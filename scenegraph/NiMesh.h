// Triangles, lines or points from data streams.
//
//     NiPointer<NiMesh> mesh = new NiMesh;
//     mesh->SetStream(NiSemantic::Position, NiDataFormat::Float3, 4);
//     auto places = mesh->Write<NiPoint3>(NiSemantic::Position);
//     places[0] = …
//     mesh->SetIndices(indices);
//     mesh->RecomputeBound();
//
// Faces are counter-clockwise, textures begin at the top left. Meshes are built and changed on any thread that owns
// them.
#pragma once

#include "scenegraph/NiDataStream.h"
#include "scenegraph/NiRenderObject.h"

#include <array>

class NiMeshModifier;
class NiSkinningMeshModifier;
struct NiMeshDrawData;

enum class NiSemantic : uint8_t
{
    Index,
    Position,
    Normal,
    Binormal,
    Tangent,
    Color,
    TexCoord,
    BlendWeight,
    BlendIndices,
    BonePalette,
    PositionBP, // of skinned meshes: the pose in which they were built
    NormalBP,
    BinormalBP,
    TangentBP,
    Other, // by name; of no use to drawing
};

class NiMesh : public NiRenderObject
{
    NI_OBJECT(NiMesh, NiRenderObject);

public:
    enum class Primitive : uint32_t
    {
        Triangles,
        Strips,
        Lines,
        LineStrips,
        Quads,
        Points,
    };

    NiMesh();
    ~NiMesh() override;

    Primitive GetPrimitive() const { return primitive; }
    void SetPrimitive(Primitive value) { primitive = value; }

    // --- Streams ---
    struct Component
    {
        NiSemantic semantic = NiSemantic::Other;
        uint32_t index = 0; // texture coordinate set
        NiFixedString name; // as in the file
    };
    struct StreamRef
    {
        NiPointer<NiDataStream> stream;
        bool perInstance = false;
        std::vector<uint16_t> regionOfSubmesh;
        std::vector<Component> components; // one for each format of the stream
    };
    std::span<const StreamRef> GetStreams() const { return streams; }

    // A stream of its own for one value; takes the place of an old one.
    NiDataStream* SetStream(NiSemantic semantic, NiDataFormat format, uint32_t count,
        uint8_t access = NiDataStream::kStaticAccess, uint32_t index = 0);
    // Several meshes may share a stream.
    void AddStream(NiDataStream* stream, std::initializer_list<Component> components);
    void RemoveStream(NiSemantic semantic, uint32_t index = 0);
    void RemoveAllStreams();
    // Nobody reads or writes its normals, colours and texture places any more; where it stands stays known.
    void ForgetLooks();
    void SetIndices(std::span<const uint16_t> indices, uint8_t access = NiDataStream::kStaticAccess);
    void SetIndices(std::span<const uint32_t> indices, uint8_t access = NiDataStream::kStaticAccess);

    struct Found
    {
        NiDataStream* stream = nullptr;
        size_t component = 0;
        explicit operator bool() const { return stream; }
        NiDataFormat GetFormat() const { return stream->GetFormats()[component]; }
    };
    Found Find(NiSemantic semantic, uint32_t index = 0) const;
    bool Has(NiSemantic semantic, uint32_t index = 0) const { return bool(Find(semantic, index)); }
    uint32_t GetTexCoordSetCount() const;

    // All vertices' values, of one submesh after the other; empty when they are missing or of another size than T.
    // Places and directions may bring a fourth number, which is left out.
    template <class T>
    NiStrided<const T> Read(NiSemantic semantic, uint32_t index = 0) const
    {
        const Found found = Find(semantic, index);
        if (!found || !Fits<T>(found.GetFormat()))
            return {};
        const NiDataStream& stream = *found.stream;
        return { stream.Read() + stream.GetOffset(found.component), stream.GetCount(), stream.GetStride() };
    }
    template <class T>
    NiStrided<T> Write(NiSemantic semantic, uint32_t index = 0)
    {
        const Found found = Find(semantic, index);
        if (!found || !Fits<T>(found.GetFormat()))
            return {};
        NiDataStream& stream = *found.stream;
        return { stream.Write() + stream.GetOffset(found.component), stream.GetCount(), stream.GetStride() };
    }

    uint32_t GetLayoutRevision() const { return layoutRevision; } // grows when streams come and go

    uint32_t GetVertexCount() const;
    uint32_t GetSubmeshCount() const { return submeshCount; }
    void SetSubmeshCount(uint32_t count) { submeshCount = count; }

    struct SubmeshRange
    {
        uint32_t firstVertex = 0, vertexCount = 0, firstIndex = 0, indexCount = 0;
    };
    SubmeshRange GetSubmeshRange(uint32_t submesh) const; // indices count from the first vertex

    // Each triangle as three numbers into Read's arrays, whatever the primitive; others give none. False from visit
    // ends the walk.
    using TriangleVisitor = bool (*)(void* context, uint32_t triangle, const uint32_t (&corners)[3]);
    void ForEachTriangle(TriangleVisitor visit, void* context) const;
    template <class F>
    void ForEachTriangle(F&& visit) const
    {
        ForEachTriangle([](void* context, uint32_t triangle, const uint32_t(&corners)[3]) -> bool
            { return (*static_cast<std::remove_reference_t<F>*>(context))(triangle, corners); },
            &visit);
    }

    // Where the vertices stand in the world now, carried by their bones if there are any.
    void GetWorldPositions(std::vector<NiPoint3>& places) const;

    // --- Bound, in the mesh's own space ---
    const NiBound& GetModelBound() const { return modelBound; }
    void SetModelBound(const NiBound& bound) { modelBound = bound; }
    void RecomputeBound();

    // --- Modifiers ---
    void AttachModifier(NiMeshModifier* modifier);
    NiSkinningMeshModifier* GetSkin() const { return skin; }
    template <class T>
    const T* GetModifier() const
    {
        for (const auto& modifier : modifiers)
            if (const T* found = NiCast<T>(modifier))
                return found;
        return nullptr;
    }

    // The mesh's own work in an update; particle systems move their particles here.
    virtual bool NeedsSimulation() const { return false; }
    virtual void Simulate(float) {}

    void UpdateNodeBound() override;
    void UpdateDownward(NiMeshUpdateProcess& process) override;
    void RenderImmediate(NiRenderer& renderer) override;
    NiMeshDrawData& GetDrawData(); // the renderer's notes on this mesh

    void Stream(NiArchive&) override;
    void OnLoaded() override;

protected:
    NiMesh(const NiMesh&);
    void CloneParts(NiCloningProcess&) override;

private:
    template <class T>
    static bool Fits(NiDataFormat format)
    {
        return NiDataStream::SizeOf(format) == sizeof(T) ||
               (std::is_same_v<T, NiPoint3> && format == NiDataFormat::Float4);
    }

    StreamRef* FindRef(NiSemantic semantic, uint32_t index, size_t& component);
    void FindSkin();
    bool AreIndicesGood() const;

    std::vector<StreamRef> streams;
    std::vector<NiPointer<NiMeshModifier>> modifiers;
    NiSkinningMeshModifier* skin = nullptr; // one of the modifiers
    NiBound modelBound;
    Primitive primitive = Primitive::Triangles;
    uint32_t submeshCount = 1, layoutRevision = 1;
    bool instanced = false;
    std::unique_ptr<NiMeshDrawData> drawData;
};
