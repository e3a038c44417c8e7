/*
 * Ties a mesh's vertex and index streams to its submeshes, its skin and its drawing. Each entry in
 * streams says what the components of one data stream mean and which region each submesh uses;
 * Find searches these entries, and the triangle, bound and skinning code reads through it. After
 * Stream, OnLoaded must run before the mesh is used: it drops empty references, turns names into
 * semantics, checks the indices and only then looks for the skin. In an update pass the mesh is
 * submitted for simulation and gets its world bound at once, or is put on a list if bones move it.
 */
#include "scenegraph/NiMesh.h"

#include "core/Log.h"
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiDynamicEffectState.h"
#include "scenegraph/NiMeshDrawData.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiPropertyState.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiSkinningMeshModifier.h"
#include "scenegraph/NiStream.h"

#include <algorithm>
#include <iterator>

NI_STREAMABLE(NiMesh);

// Indexed by NiSemantic, so the order must be that of the enum; the assertion below checks only
// the number. Other has no entry, since its components carry names of their own.
static constexpr const char* kSemanticNames[] = { "INDEX", "POSITION", "NORMAL", "BINORMAL", "TANGENT", "COLOR",
    "TEXCOORD", "BLENDWEIGHT", "BLENDINDICES", "BONE_PALETTE", "POSITION_BP", "NORMAL_BP", "BINORMAL_BP",
    "TANGENT_BP" };
static_assert(std::size(kSemanticNames) == size_t(NiSemantic::Other));

NiMesh::NiMesh() = default;

// The copy refers to the same streams and modifiers until CloneParts replaces them. Draw data is
// not taken over; GetDrawData makes the copy its own.
NiMesh::NiMesh(const NiMesh& other)
    : NiRenderObject(other), streams(other.streams), modifiers(other.modifiers), skin(other.skin),
      modelBound(other.modelBound), primitive(other.primitive), submeshCount(other.submeshCount),
      instanced(other.instanced)
{
}

// Stands here because the draw data is held by a unique_ptr, which needs the full type to delete
// it.
NiMesh::~NiMesh() = default;

void NiMesh::CloneParts(NiCloningProcess& cloning)
{
    Super::CloneParts(cloning);
    for (StreamRef& ref : streams)
        ref.stream = cloning.Clone(ref.stream);
    for (auto& modifier : modifiers)
        modifier = cloning.Clone(modifier);
    // The skin pointer still leads to the modifier of the source mesh and has to be found again
    // among the clones.
    FindSkin();
}

// --- Streams ---

NiMesh::StreamRef* NiMesh::FindRef(NiSemantic semantic, uint32_t index, size_t& component)
{
    // The first match wins. The component number means something only when an entry is returned,
    // and the entry's address holds only until streams changes.
    for (StreamRef& ref : streams)
        for (component = 0; component < ref.components.size(); component++)
            if (ref.components[component].semantic == semantic && ref.components[component].index == index)
                return &ref;
    return nullptr;
}

NiMesh::Found NiMesh::Find(NiSemantic semantic, uint32_t index) const
{
    size_t component;
    // FindRef changes nothing, so the cast only lets both kinds of caller share one search.
    const StreamRef* ref = const_cast<NiMesh*>(this)->FindRef(semantic, index, component);
    return ref ? Found{ ref->stream, component } : Found();
}

NiDataStream* NiMesh::SetStream(
    NiSemantic semantic, NiDataFormat format, uint32_t count, uint8_t access, uint32_t index)
{
    // Without this the old stream would stand earlier in the list, and Find would go on returning
    // it.
    RemoveStream(semantic, index);
    const auto usage = semantic == NiSemantic::Index ? NiDataStream::Usage::Index : NiDataStream::Usage::Vertex;
    const NiPointer<NiDataStream> stream = new NiDataStream({ format }, count, access, usage);
    AddStream(stream, { { semantic, index, {} } });
    return stream;
}

void NiMesh::AddStream(NiDataStream* stream, std::initializer_list<Component> components)
{
    StreamRef ref = { stream, false, std::vector<uint16_t>(submeshCount), components };
    // Submesh i takes region i where the stream has one, else region 0: three submeshes over two
    // regions get 0, 1, 0. Both the submesh count and the stream's regions must therefore be set
    // before the stream is added.
    for (uint16_t i = 0; i < submeshCount; i++)
        ref.regionOfSubmesh[i] = i < stream->GetRegions().size() ? i : 0;
    // The name is what Stream passes to the archive, not the number of the semantic, so known
    // semantics are given theirs here.
    for (Component& component : ref.components)
        if (component.semantic != NiSemantic::Other)
            component.name = kSemanticNames[size_t(component.semantic)];
    streams.push_back(std::move(ref));
    layoutRevision++;
}

void NiMesh::RemoveStream(NiSemantic semantic, uint32_t index)
{
    size_t component;
    // The whole entry goes, with every component in it: removing the normals of an interleaved
    // stream removes its positions too.
    if (StreamRef* ref = FindRef(semantic, index, component))
        streams.erase(streams.begin() + (ref - streams.data()));
    // Counts even when nothing was found.
    layoutRevision++;
}

void NiMesh::RemoveAllStreams()
{
    streams.clear();
    layoutRevision++;
}

template <class T>
static void FillIndices(NiMesh& mesh, NiDataFormat format, std::span<const T> indices, uint8_t access)
{
    NiDataStream* stream = mesh.SetStream(NiSemantic::Index, format, uint32_t(indices.size()), access);
    // An empty span may have a null pointer, which memcpy must not be given even for 0 bytes.
    if (!indices.empty())
        std::memcpy(stream->Write(), indices.data(), indices.size_bytes());
}

void NiMesh::SetIndices(std::span<const uint16_t> indices, uint8_t access)
{
    FillIndices(*this, NiDataFormat::UInt16, indices, access);
}

void NiMesh::SetIndices(std::span<const uint32_t> indices, uint8_t access)
{
    FillIndices(*this, NiDataFormat::UInt32, indices, access);
}

void NiMesh::ForgetLooks()
{
    const auto isLook = [](const Component& component)
    {
        return component.semantic == NiSemantic::Normal || component.semantic == NiSemantic::Color ||
               component.semantic == NiSemantic::TexCoord;
    };
    // Only a stream made up wholly of such components is told to forget. One that also holds
    // positions or bone weights is left alone, because bounds, triangles and world positions are
    // read from memory later.
    for (const StreamRef& ref : streams)
        if (std::ranges::all_of(ref.components, isLook))
            ref.stream->ForgetWhenSent();
}

uint32_t NiMesh::GetTexCoordSetCount() const
{
    uint32_t count = 0;
    // Components are counted, not streams: one interleaved stream with two sets adds 2.
    for (const StreamRef& ref : streams)
        for (const Component& component : ref.components)
            count += component.semantic == NiSemantic::TexCoord;
    return count;
}

static NiMesh::Found FindPositions(const NiMesh& mesh)
{
    // A mesh may have its positions under either semantic; the plain one goes first.
    const NiMesh::Found found = mesh.Find(NiSemantic::Position);
    return found ? found : mesh.Find(NiSemantic::PositionBP);
}

uint32_t NiMesh::GetVertexCount() const
{
    const Found positions = FindPositions(*this);
    return positions ? positions.stream->GetCount() : 0;
}

static NiStrided<const NiPoint3> ReadPositions(const NiMesh& mesh)
{
    const auto places = mesh.Read<NiPoint3>(NiSemantic::Position);
    return places.empty() ? mesh.Read<NiPoint3>(NiSemantic::PositionBP) : places;
}

// The part of a stream that a submesh uses.
static NiDataStream::Region RegionOf(const NiMesh& mesh, const NiDataStream* stream, uint32_t submesh)
{
    for (const NiMesh::StreamRef& ref : mesh.GetStreams())
        if (ref.stream == stream)
        {
            // A submesh added after the stream has no entry of its own and falls back to region 0.
            // A region number that the stream does not have leads to the default region at the
            // end.
            const size_t region = submesh < ref.regionOfSubmesh.size() ? ref.regionOfSubmesh[submesh] : 0;
            if (region < stream->GetRegions().size())
                return stream->GetRegions()[region];
        }
    return {};
}

NiMesh::SubmeshRange NiMesh::GetSubmeshRange(uint32_t submesh) const
{
    SubmeshRange range;
    if (const Found positions = FindPositions(*this))
    {
        const auto region = RegionOf(*this, positions.stream, submesh);
        range.firstVertex = region.first;
        range.vertexCount = region.count;
    }
    if (const Found indices = Find(NiSemantic::Index))
    {
        const auto region = RegionOf(*this, indices.stream, submesh);
        range.firstIndex = region.first;
        range.indexCount = region.count;
    }
    return range;
}

// Calls visit with vertex numbers that count over the whole mesh, until it returns false. Triangle
// numbers run on through all submeshes. Other primitives and index formats visit nothing.
void NiMesh::ForEachTriangle(TriangleVisitor visit, void* context) const
{
    const Found indices = Find(NiSemantic::Index);
    const bool wide = indices && indices.GetFormat() == NiDataFormat::UInt32;
    if ((primitive != Primitive::Triangles && primitive != Primitive::Strips) ||
        (indices && !wide && indices.GetFormat() != NiDataFormat::UInt16))
        return;
    const std::byte* data = indices ? indices.stream->Read() : nullptr;
    uint32_t triangle = 0;
    for (uint32_t submesh = 0; submesh < submeshCount; submesh++)
    {
        const SubmeshRange range = GetSubmeshRange(submesh);
        // Indices count from the first vertex of their submesh: index 5 in a submesh that starts
        // at vertex 100 is vertex 105. Without indices the vertices are taken in order.
        const auto corner = [&](uint32_t i) -> uint32_t
        {
            if (!data)
                return range.firstVertex + i;
            i += range.firstIndex;
            return range.firstVertex + (wide ? reinterpret_cast<const uint32_t*>(data)[i]
                                             : uint32_t(reinterpret_cast<const uint16_t*>(data)[i]));
        };
        const uint32_t count = data ? range.indexCount : range.vertexCount;
        const uint32_t step = primitive == Primitive::Strips ? 1 : 3;
        // A list of 7 corners gives 2 triangles and leaves one corner over; a strip of 5 gives 3.
        // The test adds to i because count - 3 would wrap for fewer than three corners.
        for (uint32_t i = 0; i + 3 <= count; i += step, triangle++)
        {
            // The strip 0 1 2 3 gives 0 1 2 and then 1 3 2, so both face the same way.
            const bool odd = step == 1 && i % 2; // every other triangle of a strip turns the other way
            const uint32_t corners[3] = { corner(i), corner(i + (odd ? 2 : 1)), corner(i + (odd ? 1 : 2)) };
            // Strips are often joined by repeated corners, which make triangles without area. They
            // are not visited, but the loop header still counts them, so the numbers keep matching
            // the place in the data.
            if (corners[0] == corners[1] || corners[1] == corners[2] || corners[0] == corners[2])
                continue;
            if (!visit(context, triangle, corners))
                return;
        }
    }
}

bool NiMesh::AreIndicesGood() const
{
    const Found indices = Find(NiSemantic::Index);
    if (!indices)
        return true;
    // Both this and ForEachTriangle know 16 and 32 bit indices only; any other format counts as
    // bad.
    const bool wide = indices.GetFormat() == NiDataFormat::UInt32;
    if (!wide && indices.GetFormat() != NiDataFormat::UInt16)
        return false;
    const std::byte* data = indices.stream->Read();
    for (uint32_t submesh = 0; submesh < submeshCount; submesh++)
    {
        const SubmeshRange range = GetSubmeshRange(submesh);
        // The limit is the vertex count of the submesh, not of the mesh, since indices are
        // relative to its first vertex.
        for (uint32_t i = range.firstIndex; i < range.firstIndex + range.indexCount; i++)
            if ((wide ? reinterpret_cast<const uint32_t*>(data)[i] : reinterpret_cast<const uint16_t*>(data)[i]) >=
                range.vertexCount)
                return false;
    }
    return true;
}

// --- Bounds and places ---

void NiMesh::RecomputeBound()
{
    const auto places = ReadPositions(*this);
    // The stride is that of the whole stream, so positions that are interleaved with other
    // components are stepped through rightly.
    modelBound = places.empty()
                     ? NiBound()
                     : NiBound::OfPoints(&places[0], places.size(), FindPositions(*this).stream->GetStride());
}

// What carries a vertex.
struct Bearers
{
    // kMaxBones stands for no bone.
    uint16_t bones[4];
    float weights[4];
};

// Of all vertices; empty when something is missing.
static std::vector<Bearers> ReadBearers(const NiMesh& mesh)
{
    constexpr uint16_t none = NiSkinningMeshModifier::kMaxBones;
    const NiMesh::Found bonesAt = mesh.Find(NiSemantic::BlendIndices), weightsAt = mesh.Find(NiSemantic::BlendWeight);
    const uint32_t count = mesh.GetVertexCount();
    // The three streams are read with one vertex number, so their counts must agree.
    if (!bonesAt || !weightsAt || bonesAt.stream->GetCount() != count || weightsAt.stream->GetCount() != count)
        return {};
    std::vector<Bearers> all(count);
    for (size_t i = 0; i < count; i++)
    {
        // left is what remains of a total weight of 1. With 0.5 and 0.3 given, the third weight
        // becomes 0.2 and the fourth 0; given weights that add up to more than 1 leave 0, not a
        // negative rest.
        float numbers[4], left = 1;
        bonesAt.stream->GetNumbers(bonesAt.component, i, numbers);
        const uint32_t given = weightsAt.stream->GetNumbers(weightsAt.component, i, all[i].weights);
        for (size_t b = 0; b < 4; b++)
        {
            // The range is tested before the cast, and a NaN fails the test and becomes none as
            // well.
            all[i].bones[b] = numbers[b] >= 0 && numbers[b] < none ? uint16_t(numbers[b]) : none;
            if (b >= given)
                all[i].weights[b] = std::max(left, 0.0f); // the last one is what the others leave
            left -= all[i].weights[b];
        }
    }

    // A submesh may number the bones that it uses through a palette of its own.
    const NiMesh::Found palette = mesh.Find(NiSemantic::BonePalette);
    const auto numbers = mesh.Read<uint16_t>(NiSemantic::BonePalette);
    for (uint32_t submesh = 0; !numbers.empty() && submesh < mesh.GetSubmeshCount(); submesh++)
    {
        // Bone numbers count from the start of the submesh's palette region: with a region that
        // starts at 10, bone 3 is replaced by entry 13. A number past the region becomes none.
        const NiDataStream::Region region = RegionOf(mesh, palette.stream, submesh);
        const NiMesh::SubmeshRange range = mesh.GetSubmeshRange(submesh);
        for (uint32_t i = range.firstVertex; i < range.firstVertex + range.vertexCount && i < count; i++)
            for (uint16_t& bone : all[i].bones)
                bone = bone < region.count ? numbers[region.first + bone] : none;
    }
    return all;
}

void NiMesh::GetWorldPositions(std::vector<NiPoint3>& out) const
{
    out.clear();
    for (const NiPoint3& place : ReadPositions(*this))
        out.push_back(place);
    if (!skin)
    {
        for (NiPoint3& place : out)
            place = GetWorld() * place;
        return;
    }
    // Twelve floats a bone: three rows of four, the fourth being the translation. Bone 2 starts at
    // 24. GetWorld is not applied to the skinned result.
    std::vector<float> rows(skin->GetBoneCount() * 12);
    skin->GetPalette(rows.data());
    const std::vector<Bearers> bearers = ReadBearers(*this);
    if (bearers.size() != out.size())
        return;
    for (size_t i = 0; i < out.size(); i++)
    {
        // Summed apart from out[i], which each bone still needs unchanged.
        NiPoint3 sum;
        for (size_t b = 0; b < 4; b++)
        {
            const float weight = bearers[i].weights[b];
            const uint16_t bone = bearers[i].bones[b];
            // The bone test also keeps the read inside rows.
            if (weight <= 0 || bone >= skin->GetBoneCount())
                continue;
            const float* row = &rows[size_t(bone) * 12];
            for (int axis = 0; axis < 3; axis++, row += 4)
                sum[axis] += weight * (row[0] * out[i].x + row[1] * out[i].y + row[2] * out[i].z + row[3]);
        }
        out[i] = sum;
    }
}

void NiMesh::UpdateNodeBound()
{
    worldBound = skin ? skin->GetWorldBound() : NiBound();
    // A skin without usable bounds falls back to the mesh's own bound, as if it had no skin.
    if (worldBound.IsEmpty())
        worldBound = modelBound.Transformed(GetWorld());
}

void NiMesh::UpdateDownward(NiMeshUpdateProcess& process)
{
    Super::UpdateDownward(process);
    process.Submit(*this);
    if (!skin)
        return UpdateNodeBound();
    // The bound hangs on bones that the same pass may still have to move, so it is emptied and the
    // mesh is listed for later.
    worldBound = {};
    process.skinned.push_back(this);
}

// --- Modifiers ---

void NiMesh::AttachModifier(NiMeshModifier* modifier)
{
    modifiers.push_back(modifier);
    FindSkin();
}

void NiMesh::FindSkin()
{
    skin = nullptr;
    // With several skins the last one counts. The pointer must be renewed whenever modifiers
    // changes.
    for (const auto& modifier : modifiers)
        if (auto* found = NiCast<NiSkinningMeshModifier>(modifier))
            skin = found;
    // One bound for each bone means that the work is done already, so this can be called
    // repeatedly.
    if (!skin || skin->boneBounds.size() == skin->GetBoneCount())
        return;

    // The mesh's bound follows the bones by what hangs on each.
    const auto places = ReadPositions(*this);
    const std::vector<Bearers> bearers = ReadBearers(*this);
    if (bearers.empty() || bearers.size() != places.size())
        return;
    // Each vertex is put, in the space of the bone, under every bone that has a weight on it, so
    // up to four bounds take it in.
    std::vector<std::vector<NiPoint3>> carried(skin->GetBoneCount());
    for (size_t i = 0; i < places.size(); i++)
        for (size_t b = 0; b < 4; b++)
            if (const uint16_t bone = bearers[i].bones[b]; bone < carried.size() && bearers[i].weights[b] > 0)
                carried[bone].push_back(skin->GetSkinToBone(bone) * places[i]);
    skin->boneBounds.clear();
    // A bone that carries nothing still gets an empty bound; this keeps bounds and bones in step
    // by number and lets the size test above succeed next time.
    for (const auto& points : carried)
        skin->boneBounds.push_back(NiBound::OfPoints(points.data(), points.size(), sizeof(NiPoint3)));
}

// --- Drawing ---

NiMeshDrawData& NiMesh::GetDrawData()
{
    // Made at the first request, so a mesh that is never drawn has none.
    if (!drawData)
        drawData = std::make_unique<NiMeshDrawData>();
    return *drawData;
}

void NiMesh::RenderImmediate(NiRenderer& renderer) { renderer.DrawMesh(*this); }

// --- Files ---

void NiMesh::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Enum<uint32_t>(primitive, Primitive::Points);
    // The archive holds the count in 16 bits. It goes through a local and is put back afterwards,
    // so that a count just read takes effect.
    uint16_t submeshes = uint16_t(submeshCount);
    io(submeshes)(instanced)(modelBound);
    submeshCount = submeshes;
    // The order of these calls is the layout of the data and must not change. Semantics are not
    // passed; OnLoaded finds them by name.
    io.List(streams,
        [&](StreamRef& ref)
        {
            io.Ref(ref.stream);
            io(ref.perInstance);
            io.List<uint16_t>(ref.regionOfSubmesh);
            io.List(ref.components, [&](Component& component) { io(component.name)(component.index); });
        });
    io.RefList(modifiers);
}

void NiMesh::OnLoaded()
{
    Super::OnLoaded();
    // The code after this, FindSkin included, uses modifiers and streams without testing for null.
    std::erase(modifiers, nullptr);
    std::erase_if(streams, [](const StreamRef& ref) { return !ref.stream; });
    for (StreamRef& ref : streams)
    {
        // A component without a format in the stream has no data to read.
        if (ref.components.size() > ref.stream->GetFormats().size())
            ref.components.resize(ref.stream->GetFormats().size());
        for (Component& component : ref.components)
            for (size_t i = 0; i < std::size(kSemanticNames); i++)
                if (component.name == kSemanticNames[i])
                    component.semantic = NiSemantic(i);
    }
    // Where bones are to move the vertices in memory, the plain ones are only room for what comes of it.
    const std::pair<NiSemantic, NiSemantic> built[] = { { NiSemantic::PositionBP, NiSemantic::Position },
        { NiSemantic::NormalBP, NiSemantic::Normal }, { NiSemantic::BinormalBP, NiSemantic::Binormal },
        { NiSemantic::TangentBP, NiSemantic::Tangent } };
    // Works pair by pair, and only where the mesh has the first of the two. With POSITION_BP and
    // POSITION present, the former becomes Position and the latter Other. Both changes are made in
    // one expression, so a component just renamed is not then turned into Other.
    for (const auto& [from, to] : built)
        if (Has(from))
            for (StreamRef& ref : streams)
                for (Component& component : ref.components)
                    component.semantic = component.semantic == from ? to
                                         : component.semantic == to ? NiSemantic::Other
                                                                    : component.semantic;
    // Has to follow the naming above, as the indices are found by semantic. With no submeshes
    // left, ForEachTriangle has nothing to visit.
    if (!AreIndicesGood())
    {
        LogWarning("mesh \"%s\" has indices beyond its vertices and is not drawn", GetName().View());
        submeshCount = 0;
    }
    // The negated test catches a NaN radius along with a negative one.
    if (!(modelBound.radius >= 0) || !std::isfinite(modelBound.radius))
        RecomputeBound();
    // Comes last because it reads positions, bones and weights by their final semantics.
    FindSkin();
}

// --- NiMeshUpdateProcess ---

NiMeshUpdateProcess::NiMeshUpdateProcess(float time, bool deferred) : time(time), deferred(deferred) {}

// Whatever was deferred is simulated at the latest when the process ends.
NiMeshUpdateProcess::~NiMeshUpdateProcess() { FinishAll(); }

void NiMeshUpdateProcess::Submit(NiMesh& mesh)
{
    if (!mesh.NeedsSimulation())
        return;
    // A deferred mesh is stored with its time, so FinishAll simulates it for the moment at which
    // it was submitted.
    if (deferred)
        waiting.emplace_back(&mesh, time);
    else
        mesh.Simulate(time);
}

void NiMeshUpdateProcess::FinishAll()
{
    // The list is emptied before the loop, so a mesh submitted meanwhile goes into a new list
    // instead of the one being walked, and a second call does not repeat the work.
    for (const auto& [mesh, meshTime] : std::exchange(waiting, {}))
        mesh->Simulate(meshTime);
}
