/*
 * Turns visible objects into calls to the card. Draw queues objects through DrawSoon, and Flush
 * sorts them by key and renders them. DrawMesh describes each pass and submesh in next and
 * compares it with the waiting call: if they are equal, only the object's place is added to
 * places, otherwise SendCall sends the waiting one first. So places is filled exactly while call
 * still has to be sent. Within DrawMesh, BindInput must run before the draw data is used, and
 * ReadLights before FillRegisters, which reads the light lists.
 */
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiDynamicEffectState.h"
#include "scenegraph/NiMaterial.h"
#include "scenegraph/NiMeshDrawData.h"
#include "scenegraph/NiPropertyState.h"
#include "scenegraph/NiRenderPass.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiSkinningMeshModifier.h"
#include "scenegraph/NiSpotLight.h"
#include "scenegraph/NiStandardMaterial.h"
#include "scenegraph/NiTextureSlot.h"

#include <algorithm>
#include <cstring>
#include <unordered_map>

namespace gpu = platform::gpu;

static constexpr size_t kPaletteBytes = NiShaderProgram::kBoneRegisters * 4 * sizeof(float);
// DrawMesh writes twelve floats for an object, so kPlaceRows has to be 3 for SendCall to count the
// objects rightly.
static constexpr size_t kPlaceFloats = NiShaderProgram::kPlaceRows * 4;
static constexpr size_t kMaxTogether = 256; // objects in a call
// A bone is three rows of four floats, 48 bytes.
static constexpr size_t kBoneBytes = 12 * sizeof(float);

// --- Order ---

void NiRenderer::Draw(NiVisibleArray& visible)
{
    if (accumulator)
        return accumulator->RegisterObjectArray(visible);
    for (NiRenderObject* object : visible)
        DrawSoon(*object);
    Flush();
}

void NiRenderer::DrawInOrder(std::span<NiRenderObject* const> objects)
{
    // While gathering is set, DrawMesh leaves its last call waiting so that the next object may
    // join it. The former value is kept because this may run inside Flush or another DrawInOrder;
    // then the outermost one sends the last call.
    const bool was = std::exchange(gathering, true);
    for (NiRenderObject* object : objects)
        object->RenderImmediate(*this);
    gathering = was;
    if (!was)
        SendCall();
}

// What is near hides what is far: drawn first, it spares the card the hidden part. Coarse steps leave neighbours in
// their order and like things together.
uint64_t NiRenderer::GetRing(const NiRenderObject& object) const
{
    static constexpr float kRings[] = { 15, 40, 100 }; // metres
    const NiBound& bound = object.GetWorldBound();
    // Measured to the near side of the bounding sphere: a centre 50 away with radius 5 gives 45,
    // which is past 15 and 40, so ring 2. With the eye inside the sphere the distance is negative
    // and the ring is 0.
    const float distance = (bound.center - GetEyePosition()).Length() - bound.radius;
    uint64_t ring = 0;
    // Three limits give at most 3, which fits the two top bits of the key in DrawSoon.
    for (const float end : kRings)
        ring += distance > end;
    return ring;
}

// The queue keeps a plain pointer, so the object must live until the next Flush.
void NiRenderer::DrawSoon(NiRenderObject& object)
{
    const NiPropertyState* properties = object.GetPropertyState();
    const NiZBufferProperty* depth = properties ? properties->GetZBuffer() : nullptr;
    // Under these conditions the depth buffer lets the nearest surface win in whatever order the
    // draws come. An object without a property state does not count as free of order.
    const bool isOrderFree = depth && depth->IsTesting() && depth->IsWriting() &&
                             !properties->GetAlpha()->IsBlending() &&
                             depth->GetTestFunction() == gpu::Compare::LessEqual;
    if (!isOrderFree)
    {
        // What was queued earlier has to be in the picture first, because this object may blend
        // with it or be tested against it.
        Flush();
        object.RenderImmediate(*this);
        return;
    }
    // In each ring like textures together, then like geometry, each in the order in which they came: where faces lie in
    // each other, the picture must not depend on addresses.
    const NiTexturingProperty* texturing = properties->GetTexturing();
    const NiMesh* mesh = NiCast<NiMesh>(&object);
    // Gives a thing the number it already has or the next free one. Textures and streams share the
    // count: the first texture gets 0, its stream 1, a second texture 2. Null gets a number like
    // the others.
    const auto place = [this](const void* thing)
    { return uint64_t(cameAs.try_emplace(thing, cameAs.size()).first->second); };
    const uint64_t texture = place(texturing ? texturing->GetTexture() : nullptr),
                   stream = place(mesh && !mesh->GetStreams().empty() ? mesh->GetStreams()[0].stream.Get() : nullptr);
    // The ring lies in bits 62 and 63, the texture from bit 32 up, the stream below: ring 1,
    // texture 2 and stream 5 give 1 << 62 | 2 << 32 | 5. So distance outweighs texture, and
    // texture outweighs stream.
    soon.emplace_back(GetRing(object) << 62 | texture << 32 | stream, &object);
}

void NiRenderer::Flush()
{
    if (soon.empty())
        return;
    std::vector<std::pair<uint64_t, NiRenderObject*>> objects;
    // Emptied before the drawing starts, so a Flush from within RenderImmediate finds nothing and
    // does not draw these objects a second time.
    objects.swap(soon);
    cameAs.clear();
    // Stable, since objects with equal keys must keep the order in which they came.
    std::stable_sort(objects.begin(), objects.end(), [](const auto& a, const auto& b) { return a.first < b.first; });
    gathering = true;
    for (const auto& [key, object] : objects)
        object->RenderImmediate(*this);
    gathering = false;
    // The last call is still waiting; left there, it would go out later, under whatever target or
    // camera is set by then.
    SendCall();
    objects.clear();
    soon.swap(objects); // keeps its room
}

// --- One mesh ---

static gpu::RenderState StateOf(const NiPropertyState& properties)
{
    const NiAlphaProperty& alpha = *properties.GetAlpha();
    const NiZBufferProperty& depth = *properties.GetZBuffer();
    const NiStencilProperty& stencil = *properties.GetStencil();
    gpu::RenderState state;
    state.blend = alpha.IsBlending();
    state.source = alpha.GetSource();
    state.destination = alpha.GetDestination();
    // Without a test, alphaCompare keeps the default of RenderState. SendCall takes a value other
    // than Always as a request for the program variant with an alpha test.
    if (alpha.IsTesting())
    {
        state.alphaCompare = alpha.GetTestFunction();
        state.alphaReference = alpha.GetTestReference();
    }
    state.depthTest = depth.IsTesting();
    state.depthWrite = depth.IsWriting();
    state.depthCompare = depth.GetTestFunction();
    state.wireframe = properties.GetWireframe()->IsOn();
    switch (stencil.GetDrawMode())
    {
        case NiStencilProperty::DrawMode::Clockwise: state.cull = gpu::Cull::Front; break;
        case NiStencilProperty::DrawMode::Both: state.cull = gpu::Cull::None; break;
        default: state.cull = gpu::Cull::Back; break;
    }
    // Settings of a stencil that is off are not copied, so meshes that differ in them alone still
    // have equal states and can share a call.
    if (stencil.on)
    {
        state.stencil = true;
        state.stencilCompare = stencil.testFunction;
        state.stencilReference = uint8_t(stencil.reference);
        state.stencilMask = uint8_t(stencil.mask);
        state.stencilFail = stencil.fail;
        state.stencilDepthFail = stencil.depthFail;
        state.stencilPass = stencil.pass;
    }
    return state;
}

// Equal calls can go to the card as one with several places, so everything but the place is
// compared. Textures count only up to textureCount, because the entries beyond it may be left over
// from earlier meshes.
bool NiRenderer::Call::operator==(const Call& other) const
{
    return program == other.program && input == other.input && first == other.first && count == other.count &&
           baseVertex == other.baseVertex && primitive == other.primitive && indexed == other.indexed &&
           textureCount == other.textureCount &&
           std::equal(textures.begin(), textures.begin() + ptrdiff_t(textureCount), other.textures.begin()) &&
           state == other.state && vertexRegisters == other.vertexRegisters && pixelRegisters == other.pixelRegisters;
}

void NiRenderer::DrawMesh(NiMesh& mesh, uint32_t only)
{
    if (!mesh.GetPropertyState())
        mesh.UpdateProperties(); // made in code and drawn before anyone asked for it
    const NiPropertyState& properties = *mesh.GetPropertyState();

    // Index 0 is for rigid meshes and 1 for skinned ones, as SetOverride stores them.
    NiMaterial* override = overrides[mesh.GetSkin() != nullptr];
    NiMaterial* material = override ? override : mesh.GetActiveMaterial();
    const NiRenderPasses* passes = material ? material->GetPasses(mesh, *this) : nullptr;
    // A mesh whose own material is missing or gives no passes falls back to the standard look.
    // Under an override it is left out instead.
    if (!passes && !override)
        passes = standardMaterial->GetPasses(mesh, *this);
    if (!passes)
        return;
    BindInput(mesh);
    const NiMeshDrawData& notes = mesh.GetDrawData();
    // BindInput leaves input null when the mesh has no vertex element that can be used.
    if (!notes.input || !notes.input->IsSet())
        return;
    ReadLights(mesh);

    // Indexed by the mesh's primitive type, so the order here must match that enum.
    static constexpr gpu::Primitive kPrimitives[] = { gpu::Primitive::Triangles, gpu::Primitive::TriangleStrip,
        gpu::Primitive::Lines, gpu::Primitive::LineStrip, gpu::Primitive::Triangles, gpu::Primitive::Points };
    const gpu::RenderState base = StateOf(properties);
    for (const NiRenderPass& pass : passes->passes)
    {
        next.program = pass.program.get();
        next.state = base;
        pass.states.ApplyTo(next.state);
        next.state.depthBias = depthBias;
        next.state.slopeBias = slopeBias;
        next.input = notes.input.get();
        next.primitive = kPrimitives[size_t(mesh.GetPrimitive())];
        next.indexed = notes.indices != nullptr;
        FillRegisters(pass.program->vertexConstants, mesh, next.vertexRegisters);
        FillRegisters(pass.program->pixelConstants, mesh, next.pixelRegisters);
        next.textureCount = std::min(pass.program->samplers.size(), next.textures.size());
        for (size_t unit = 0; unit < next.textureCount; unit++)
        {
            // A sampler for which the mesh has no map still takes its unit, with a null texture,
            // so that unit numbers keep matching the program's list.
            const NiTextureMap* map = NiFindTextureMap(properties.GetTexturing(), pass.program->samplers[unit]);
            next.textures[unit] = { map ? map->texture->GetGpuTexture() : nullptr,
                map ? map->GetSampler() : gpu::Sampler() };
            if (unit == 0)
                next.textures[unit].second.levelBias = levelBias;
        }
        for (uint32_t submesh = 0; submesh < notes.ranges.size(); submesh++)
        {
            if (only != kAllSubmeshes && only != submesh)
                continue;
            const NiMesh::SubmeshRange& range = notes.ranges[submesh];
            // With indices, first and count are in indices and baseVertex is added to each index:
            // with firstVertex 100, index 3 reads vertex 103. Without them, first is the vertex
            // itself.
            next.first = int32_t(next.indexed ? range.firstIndex : range.firstVertex);
            next.count = int32_t(next.indexed ? range.indexCount : range.vertexCount);
            next.baseVertex = next.indexed ? int32_t(range.firstVertex) : 0;
            // A call goes out by itself when nobody is gathering, when the program uses bones,
            // since one bound palette serves the whole call, or when the mesh is drawn in several
            // passes.
            const bool isAlone = !gathering || pass.program->usesBones || passes->passes.size() > 1;
            // Sends the waiting call when it is full or when this piece cannot join it. Two meshes
            // with equal calls gather 24 floats; a third with another texture first sends those as
            // one call of 2 objects, then starts its own.
            if (places.size() == kMaxTogether * kPlaceFloats || (!places.empty() && (isAlone || !(next == call))))
                SendCall();
            if (places.empty())
                call = next;
            const NiTransform& world = mesh.GetWorld();
            for (int axis = 0; axis < 3; axis++)
            {
                // Each row holds rotation times scale, then the translation. Scale 2 without
                // rotation, moved by 5 along x, gives 2 0 0 5, then 0 2 0 0, then 0 0 2 0.
                for (int column = 0; column < 3; column++)
                    places.push_back(world.rotation.m[axis][column] * world.scale);
                places.push_back(world.translation[axis]);
            }
            // Must come before the SendCall below, which draws with the bound palette. A waiting
            // call of another mesh has already gone out above, so it does not get these bones.
            if (pass.program->usesBones)
                SendBones(mesh, submesh);
            if (isAlone)
                SendCall();
        }
    }
}

void NiRenderer::SendCall()
{
    if (places.empty())
        return;
    const int32_t objects = int32_t(places.size() / kPlaceFloats);
    const size_t offset =
        call.program->usesPlace ? placeRing.Append(places.data(), places.size() * sizeof(float), 4 * sizeof(float)) : 0;
    // Cleared before the variant is looked up: a call without a variant is dropped and does not
    // hold up those after it.
    places.clear();
    // The variant depends on clipping as it is at sending, not at queueing. That is why
    // SetClipPlane flushes before it changes the flag.
    NiShaderProgram::Variant* variant =
        call.program->GetVariant(call.state.alphaCompare != gpu::Compare::Always, clipping);
    if (!variant)
        return;
    gpu::SetState(call.state);
    gpu::SetProgram(variant->program);
    const auto send =
        [&](const gpu::Program::Uniform* uniform, const std::vector<float>& registers, std::vector<float>& sent)
    {
        // Registers stay in the variant's program between draws. What was last sent is therefore
        // kept with the variant, and equal values are not sent again.
        if (!uniform || registers == sent)
            return;
        variant->program.Set(uniform, registers.data(), registers.size() * sizeof(float));
        sent = registers;
    };
    send(variant->vertexConstants, call.vertexRegisters, variant->vertexSent);
    send(variant->pixelConstants, call.pixelRegisters, variant->pixelSent);
    for (size_t unit = 0; unit < call.textureCount; unit++)
        gpu::SetTexture(int32_t(unit), call.textures[unit].first, call.textures[unit].second);

    // Many draws can share one vertex input, so its place rows are pointed at this call's part of
    // the ring each time.
    if (call.program->usesPlace)
        call.input->SetObjects(NiShaderProgram::kFirstPlaceRow, NiShaderProgram::kPlaceRows, placeRing.Ring(), offset);
    if (call.indexed)
        gpu::DrawIndexed(*call.input, call.primitive, call.first, call.count, call.baseVertex, objects);
    else
        gpu::Draw(*call.input, call.primitive, call.first, call.count, objects);
}

// --- Vertices ---

void NiMeshDrawData::Refresh(const NiMesh& mesh)
{
    // The notes hold as long as the layout revision does. A new revision drops the input, and
    // BindInput then builds another.
    if (layoutRevision == mesh.GetLayoutRevision())
        return;
    layoutRevision = mesh.GetLayoutRevision();
    input = nullptr;
    positions = indices = nullptr;
    positionRegions = indexRegions = 0;
    // Either form counts, since BindInput takes the skinned element where the plain one is
    // lacking.
    const auto has = [&](NiSemantic plain, NiSemantic skinned) { return mesh.Has(plain) || mesh.Has(skinned); };
    hasNormals = has(NiSemantic::Normal, NiSemantic::NormalBP);
    hasTangents = has(NiSemantic::Binormal, NiSemantic::BinormalBP) && has(NiSemantic::Tangent, NiSemantic::TangentBP);
    hasColors = mesh.Has(NiSemantic::Color);
    texCoordSets = uint8_t(std::min(mesh.GetTexCoordSetCount(), uint32_t(NiShaderProgram::kTexCoords)));
}

// False means the card has no counterpart here; BindInput then leaves the element out.
static bool FormatOf(NiDataFormat format, gpu::VertexFormat& out)
{
    switch (format)
    {
        case NiDataFormat::Float1: out = gpu::VertexFormat::Float1; return true;
        case NiDataFormat::Float2: out = gpu::VertexFormat::Float2; return true;
        case NiDataFormat::Float3: out = gpu::VertexFormat::Float3; return true;
        case NiDataFormat::Float4: out = gpu::VertexFormat::Float4; return true;
        case NiDataFormat::NormUInt8x4: out = gpu::VertexFormat::Color4; return true;
        case NiDataFormat::UInt8x4: out = gpu::VertexFormat::Byte4; return true;
        case NiDataFormat::Int16x2: out = gpu::VertexFormat::Short2; return true;
        case NiDataFormat::Int16x4: out = gpu::VertexFormat::Short4; return true;
        default: return false;
    }
}

// Where a program's input comes from; equal lists are one input of the card.
struct VertexSource
{
    uint32_t stream, offset, stride;
    gpu::VertexFormat format;
    uint8_t location;
    bool operator==(const VertexSource&) const = default;
};

static std::shared_ptr<gpu::VertexInput> FindInput(
    const std::vector<VertexSource>& sources, std::span<const gpu::VertexAttribute> attributes, NiDataStream* indices)
{
    struct Known
    {
        std::vector<VertexSource> sources;
        uint32_t indices;
        // Weak, so the table keeps no input alive; the draw data of the meshes does.
        std::weak_ptr<gpu::VertexInput> input;
    };
    static std::unordered_multimap<uint32_t, Known> inputs;
    static size_t purgeAt = 256;
    // Needs at least one source. Different inputs may share a key: stream 5 with index stream 7
    // and stream 4 with index stream 38 both give 162. So the index id and the whole source list
    // are compared below.
    const uint32_t indexId = indices ? indices->GetId() : 0, key = sources[0].stream * 31 + indexId;
    const auto [first, last] = inputs.equal_range(key);
    // Meshes over the same streams get the same input object. Call::operator== compares that
    // pointer, so without this sharing they could not be joined into one call.
    for (auto known = first; known != last; ++known)
        if (known->second.indices == indexId && known->second.sources == sources)
            if (auto input = known->second.input.lock())
                return input;
    // Expired entries are swept out only past a mark that grows with the table: if 100 remain, the
    // next sweep waits for more than 100 * 2 + 256 = 456.
    if (inputs.size() > purgeAt)
    {
        std::erase_if(inputs, [](const auto& entry) { return entry.second.input.expired(); });
        purgeAt = inputs.size() * 2 + 256;
    }
    const auto input = std::make_shared<gpu::VertexInput>();
    input->Set(attributes, indices ? &indices->GetGpuBuffer() : nullptr,
        indices && indices->GetFormats()[0] == NiDataFormat::UInt32);
    inputs.emplace(key, Known{ sources, indexId, input });
    return input;
}

void NiRenderer::BindInput(NiMesh& mesh)
{
    NiMeshDrawData& notes = mesh.GetDrawData();
    notes.Refresh(mesh);
    // Changed data is fetched here; the buffers stay the same objects.
    for (const NiMesh::StreamRef& ref : mesh.GetStreams())
        if (ref.stream->GetUsage() <= NiDataStream::Usage::Vertex)
            ref.stream->GetGpuBuffer();
    // An existing input still fits the layout; only the submesh ranges may have changed.
    if (notes.input)
        return notes.RefreshRanges(mesh);

    std::vector<gpu::VertexAttribute> attributes;
    std::vector<VertexSource> sources;
    // Enters an element in both lists and tells whether it could: attributes go to the card,
    // sources let FindInput recognise an equal input.
    const auto add = [&](int location, NiSemantic semantic, uint32_t index = 0)
    {
        const NiMesh::Found found = mesh.Find(semantic, index);
        gpu::VertexFormat format;
        if (!found || !FormatOf(found.GetFormat(), format))
            return false;
        const uint32_t offset = found.stream->GetOffset(found.component), stride = found.stream->GetStride();
        attributes.push_back({ uint8_t(location), format, &found.stream->GetGpuBuffer(), offset, stride });
        sources.push_back({ found.stream->GetId(), offset, stride, format, uint8_t(location) });
        return true;
    };
    static constexpr struct
    {
        const char* input;
        NiSemantic semantic, skinned;
    } kInputs[] = {
        { "Position", NiSemantic::Position, NiSemantic::PositionBP },
        { "Normal", NiSemantic::Normal, NiSemantic::NormalBP },
        { "Binormal", NiSemantic::Binormal, NiSemantic::BinormalBP },
        { "Tangent", NiSemantic::Tangent, NiSemantic::TangentBP },
        { "Color", NiSemantic::Color, NiSemantic::Other },
        { "BlendWeights", NiSemantic::BlendWeight, NiSemantic::Other },
        { "BlendIndices", NiSemantic::BlendIndices, NiSemantic::Other },
    };
    // The skinned semantic is tried only when the plain one fails; Other marks an input without a
    // second choice. For a colour or normal found in neither way, the card uses the value set in
    // the renderer's constructor.
    for (const auto& input : kInputs)
        if (!add(NiShaderProgram::GetLocation(input.input), input.semantic) && input.skinned != NiSemantic::Other)
            add(NiShaderProgram::GetLocation(input.input), input.skinned);
    for (int set = 0; set < NiShaderProgram::kTexCoords; set++)
        add(NiShaderProgram::kFirstTexCoord + set, NiSemantic::TexCoord, uint32_t(set));

    // FindInput reads the first source, so an empty list must stop here.
    if (attributes.empty())
        return;
    const NiMesh::Found positions = mesh.Find(NiSemantic::Position), indices = mesh.Find(NiSemantic::Index);
    notes.positions = positions ? positions.stream : mesh.Find(NiSemantic::PositionBP).stream;
    notes.indices = indices.stream;
    notes.input = FindInput(sources, attributes, indices.stream);
    notes.RefreshRanges(mesh);
}

void NiMeshDrawData::RefreshRanges(const NiMesh& mesh)
{
    // The ranges are read again when the regions of either stream or the number of submeshes
    // changed. A missing stream counts as revision 0.
    const uint32_t nowPositions = positions ? positions->GetRegionRevision() : 0,
                   nowIndices = indices ? indices->GetRegionRevision() : 0;
    if (positionRegions == nowPositions && indexRegions == nowIndices && ranges.size() == mesh.GetSubmeshCount())
        return;
    positionRegions = nowPositions;
    indexRegions = nowIndices;
    ranges.clear();
    for (uint32_t submesh = 0; submesh < mesh.GetSubmeshCount(); submesh++)
        ranges.push_back(mesh.GetSubmeshRange(submesh));
}

// --- Constants ---

void NiRenderer::ReadLights(const NiMesh& mesh)
{
    // These lists are members and still hold the lights of the mesh before.
    directional.clear();
    local.clear();
    ambientLight = {};
    const NiDynamicEffectState* effects = mesh.GetEffectState();
    if (!effects)
        return;
    // Keeps the order that ChooseFor gives within a kind, and a constant's index counts within its
    // kind: index 1 is the second directional light. Lights of neither kind are summed into one
    // ambient colour.
    for (const NiLight* light : effects->ChooseFor(mesh.GetWorldBound()))
        if (light->GetType().IsKindOf(NiDirectionalLight::kType))
            directional.push_back(light);
        else if (light->GetType().IsKindOf(NiPointLight::kType))
            local.push_back(light);
        else
            ambientLight = ambientLight + light->GetAmbient() * light->GetDimmer();
}

void NiRenderer::FillRegisters(
    std::span<const NiShaderConstant> constants, const NiMesh& mesh, std::vector<float>& registers)
{
    if (constants.empty())
        return registers.clear();
    const NiShaderConstant& last = constants.back();
    // Sized by the last constant, so the list must be in register order. If the last one starts at
    // register 10 and spans 2, that makes (10 + 2) * 4 = 48 floats.
    registers.resize(size_t(last.firstRegister + last.registers) * 4);
    const NiPropertyState& properties = *mesh.GetPropertyState();
    const NiMaterialProperty& material = *properties.GetMaterial();
    for (const NiShaderConstant& constant : constants)
    {
        float* out = &registers[size_t(constant.firstRegister) * 4];
        const auto put = [&](float x, float y, float z, float w)
        {
            out[0] = x;
            out[1] = y;
            out[2] = z;
            out[3] = w;
        };
        const auto putColor = [&](const NiColor& color, float alpha) { put(color.r, color.g, color.b, alpha); };
        const auto putPoint = [&](const NiPoint3& point, float w) { put(point.x, point.y, point.z, w); };
        // Writes 16 floats, so such a constant must span four registers.
        const auto putMatrix = [&](const NiMatrix4& matrix) { std::memcpy(out, matrix.m, sizeof(matrix.m)); };
        const auto light = [&](const std::vector<const NiLight*>& lights)
        { return constant.index < lights.size() ? lights[constant.index] : nullptr; };

        using Source = NiConstantSource;
        switch (constant.source)
        {
            // The world matrix travels in places instead. In the registers it would make the calls
            // of like meshes unequal and keep them from being joined.
            case Source::World: break;
            case Source::View: putMatrix(view); break;
            case Source::ViewProj: putMatrix(viewProjection); break;
            case Source::MaterialEmissive: putColor(material.GetEmissive(), material.GetAlpha()); break;
            case Source::MaterialAmbient: putColor(material.GetAmbient(), material.GetAlpha()); break;
            case Source::MaterialDiffuse: putColor(material.GetDiffuse(), material.GetAlpha()); break;
            case Source::MaterialSpecular: putColor(material.GetSpecular(), 1); break;
            case Source::MaterialPower: put(material.GetGlossiness(), 0, 0, 0); break;
            case Source::EyePos: putPoint(GetEyePosition(), 1); break;
            // Points are rows multiplied from the left, so column 2 of the view matrix is the
            // world direction in which view depth changes.
            case Source::EyeDir: put(view.m[0][2], view.m[1][2], view.m[2][2], 0); break;
            case Source::FogNearFar:
            {
                const NiFogProperty& fog = *properties.GetFog();
                // The fog's depth is a share of the range between the planes, counted back from
                // the far one. Near 1, far 101 and depth 0.5 give a start of 51; a fogFactor of
                // 0.5 then puts the end at 51 + 50 / 0.5 = 151. The lower limit prevents a
                // division by zero.
                const float farPlane = frustum.farPlane,
                            start = farPlane - fog.GetDepth() * (farPlane - frustum.nearPlane);
                put(start, start + (farPlane - start) / std::max(fogFactor, 1e-6f), 0, 0);
                break;
            }
            case Source::FogColor: putColor(properties.GetFog()->GetColor(), 1); break;
            case Source::TexTransform:
            {
                float matrix[3][2] = { { 1, 0 }, { 0, 1 }, { 0, 0 } };
                const NiTextureMap* map = NiFindTextureMap(properties.GetTexturing(), constant.index);
                if (map && map->hasTransform)
                    map->transform.GetMatrix(matrix);
                // Turns three rows of two into two registers, one for each resulting coordinate.
                // out itself moves on, because put writes to where it points. Without a transform
                // the registers are 1 0 0 0 and 0 1 0 0.
                for (int row = 0; row < 2; row++, out += 4)
                    put(matrix[0][row], matrix[1][row], matrix[2][row], 0);
                break;
            }
            case Source::DirAmbient:
                if (const NiLight* found = light(directional))
                    putColor(found->GetAmbient() * found->GetDimmer(), 1);
                break;
            case Source::DirDiffuse:
                if (const NiLight* found = light(directional))
                    putColor(found->GetDiffuse() * found->GetDimmer(), 1);
                break;
            case Source::DirSpecular:
                if (const NiLight* found = light(directional))
                    putColor(found->GetSpecular() * found->GetDimmer(), 1);
                break;
            case Source::DirWorldDirection:
                // The direction is the first column of the light's rotation. Its w is 0, while a
                // position has 1.
                if (const NiLight* found = light(directional))
                    putPoint(found->GetWorldRotate().GetColumn(0), 0);
                break;
            case Source::AmbientLight: putColor(ambientLight, 1); break;
            case Source::PointDiffuse:
                if (const NiLight* found = light(local))
                    putColor(found->GetDiffuse() * found->GetDimmer(), 1);
                break;
            case Source::PointPosition:
                if (const NiLight* found = light(local))
                    putPoint(found->GetWorldTranslate(), 1);
                break;
            case Source::PointAttenuation:
                // The cast holds because ReadLights puts only lights of kind NiPointLight into
                // local.
                if (const auto* found = static_cast<const NiPointLight*>(light(local)))
                    put(found->constantAttenuation, found->linearAttenuation, found->quadraticAttenuation, 0);
                break;
            case Source::Attribute:
            {
                const size_t size = size_t(constant.registers) * 4;
                float value[16];
                size_t count = 0;
                const float* from = value;
                // Three sources are asked in turn, and the first that has values wins: extra data
                // of that name on the mesh, the global value, the default of four floats.
                if (const NiExtraData* data = mesh.GetExtraData(constant.name))
                    count = data->GetConstant(value);
                if (!count && !constant.global->empty())
                {
                    from = constant.global->data();
                    count = constant.global->size();
                }
                if (!count)
                {
                    from = constant.defaultValue;
                    count = 4;
                }
                // Keeps the copy within the constant's own registers and sets the rest to 0: a
                // single float 0.5 in one register becomes 0.5 0 0 0.
                count = std::min(count, size);
                std::copy_n(from, count, out);
                std::fill(out + count, out + size, 0.0f);
                break;
            }
        }
    }
}

void NiRenderer::SendBones(const NiMesh& mesh, uint32_t submesh)
{
    const NiSkinningMeshModifier* skin = mesh.GetSkin();
    if (!skin)
        return;
    // Kept between calls, so the memory is not allocated anew for each skinned submesh.
    static thread_local std::vector<float> rows(NiShaderProgram::kBoneRegisters * 4), all;
    skin->GetPalette(rows.data());
    size_t bones = skin->GetBoneCount();
    // A submesh may number its bones through a palette of its own.
    if (const NiMesh::Found palette = mesh.Find(NiSemantic::BonePalette);
        palette && palette.GetFormat() == NiDataFormat::UInt16)
    {
        const auto slots = mesh.Read<uint16_t>(NiSemantic::BonePalette);
        // The first region serves unless the mesh's reference to the palette stream names another
        // one for this submesh.
        NiDataStream::Region region = palette.stream->GetRegions()[0];
        for (const NiMesh::StreamRef& ref : mesh.GetStreams())
            if (ref.stream == palette.stream && submesh < ref.regionOfSubmesh.size() &&
                ref.regionOfSubmesh[submesh] < ref.stream->GetRegions().size())
                region = ref.stream->GetRegions()[ref.regionOfSubmesh[submesh]];
        // Copied because rows is overwritten while bones are still being read. With the slots 7
        // and 2, the submesh's bone 0 gets the rows of bone 7 and its bone 1 those of bone 2. A
        // slot beyond the skeleton leaves its rows as they were.
        all = rows;
        for (uint32_t i = 0; i < region.count && i < NiSkinningMeshModifier::kMaxBones; i++)
            if (const uint16_t bone = slots[region.first + i]; bone < skin->GetBoneCount())
                std::copy_n(&all[size_t(bone) * 12], 12, &rows[size_t(i) * 12]);
        bones = std::max<size_t>(bones, region.count);
    }
    // Hands over only the bones in use, at most kMaxBones: 20 bones are 20 * 48 = 960 bytes. The
    // block is still bound at the full kPaletteBytes.
    const size_t offset = boneRing.Append(rows.data(), std::min(bones, NiSkinningMeshModifier::kMaxBones) * kBoneBytes,
        gpu::UniformBlockAlignment(), kPaletteBytes);
    gpu::SetUniformBlock(NiShaderProgram::kBoneSlot, boneRing.Ring(), offset, kPaletteBytes);
}
