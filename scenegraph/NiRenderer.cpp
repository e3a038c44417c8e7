#include "scenegraph/NiRenderer.h"

#include <algorithm>
#include <cstring>

#include "platform/Canvas.h"
#include "scenegraph/NiCullingProcess.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiDynamicEffectState.h"
#include "scenegraph/NiMaterial.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiMeshDrawData.h"
#include "scenegraph/NiPropertyState.h"
#include "scenegraph/NiRenderPass.h"
#include "scenegraph/NiSkinningMeshModifier.h"
#include "scenegraph/NiSpotLight.h"
#include "scenegraph/NiStandardMaterial.h"
#include "scenegraph/NiTextureSlot.h"

namespace gpu = platform::gpu;

NiRenderer* NiRenderer::current = nullptr;

static constexpr size_t kBoneBytes = NiShaderProgram::kBoneRegisters * 4 * sizeof(float);

NiRenderer::NiRenderer() : bones(gpu::BufferKind::Uniform, kBoneBytes * 128)
{
    current = this;
    // What meshes lack: white, and a normal that points up.
    gpu::SetMissingInput(uint8_t(NiShaderProgram::GetLocation("Color")), 1, 1, 1, 1);
    gpu::SetMissingInput(uint8_t(NiShaderProgram::GetLocation("Normal")), 0, 0, 1, 0);
}

NiRenderer::~NiRenderer()
{
    if (current == this)
        current = nullptr;
}

// --- Camera ---

void NiRenderer::SetCamera(const NiCamera* value)
{
    camera = value;
    if (!camera)
        return;
    view = camera->GetView();
    projection = camera->GetProjection();
    frustum = camera->GetFrustum();
    viewport = camera->GetViewport();
    viewProjection = view * projection;
    inverseView = view.Inverse();
    UpdateTarget();
}

void NiRenderer::SetScreenCamera()
{
    camera = nullptr;
    view = inverseView = {};
    projection = {};
    projection.m[0][0] = 2;
    projection.m[1][1] = -2;
    projection.m[3][0] = -1;
    projection.m[3][1] = 1;
    viewProjection = projection;
    frustum = {};
    viewport = {};
    UpdateTarget();
}

void NiRenderer::UpdateTarget()
{
    const Size size = GetTargetSize();
    gpu::SetViewport({ int32_t(viewport.left * float(size.width)), int32_t((1 - viewport.top) * float(size.height)),
        int32_t(viewport.right * float(size.width)), int32_t((1 - viewport.bottom) * float(size.height)) });
}

// --- Drawing ---

void NiRenderer::CullAndDraw(
    const NiCamera& camera, NiAVObject& scene, NiCullingProcess& culling, NiVisibleArray& visible)
{
    visible.RemoveAll();
    culling.Cull(camera, scene);
    if (current)
        current->Draw(visible);
}

void NiRenderer::Draw(NiVisibleArray& visible)
{
    if (accumulator)
        return accumulator->RegisterObjectArray(visible);
    for (NiRenderObject* object : visible)
        object->RenderImmediate(*this);
}

static gpu::RenderState StateOf(const NiPropertyState& properties)
{
    const NiAlphaProperty& alpha = *properties.GetAlpha();
    const NiZBufferProperty& depth = *properties.GetZBuffer();
    const NiStencilProperty& stencil = *properties.GetStencil();
    gpu::RenderState state;
    state.blend = alpha.IsBlending();
    state.source = alpha.GetSource();
    state.destination = alpha.GetDestination();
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

void NiRenderer::DrawMesh(NiMesh& mesh)
{
    if (!mesh.GetPropertyState())
        mesh.UpdateProperties(); // made in code and drawn before anyone asked for it
    const NiPropertyState& properties = *mesh.GetPropertyState();

    NiMaterial* material = mesh.GetActiveMaterial();
    const NiRenderPasses* passes = material ? material->GetPasses(mesh, *this) : nullptr;
    if (!passes)
        passes = NiStandardMaterial::Get().GetPasses(mesh, *this);
    if (!passes)
        return;

    BindInput(mesh);
    NiMeshDrawData& notes = mesh.GetDrawData();
    if (!notes.input.IsSet())
        return;
    const bool indexed = mesh.Has(NiSemantic::Index);
    static constexpr gpu::Primitive kPrimitives[] = { gpu::Primitive::Triangles, gpu::Primitive::TriangleStrip,
        gpu::Primitive::Lines, gpu::Primitive::LineStrip, gpu::Primitive::Triangles, gpu::Primitive::Points };
    const gpu::Primitive primitive = kPrimitives[size_t(mesh.GetPrimitive())];

    const gpu::RenderState base = StateOf(properties);
    for (const NiRenderPass& pass : passes->passes)
    {
        gpu::RenderState state = base;
        pass.states.ApplyTo(state);
        state.depthBias = depthBias;
        state.slopeBias = slopeBias;
        gpu::SetState(state);

        NiShaderProgram& program = *pass.program;
        NiShaderProgram::Variant* variant = program.GetVariant(state.alphaCompare != gpu::Compare::Always, clipping);
        if (!variant)
            continue;
        gpu::SetProgram(variant->program);
        SendConstants(program, *variant, mesh);
        for (size_t unit = 0; unit < program.samplers.size(); unit++)
        {
            const NiTextureMap* map = NiFindTextureMap(properties.GetTexturing(), program.samplers[unit]);
            gpu::SetTexture(
                int32_t(unit), map ? map->texture->GetGpuTexture() : nullptr, map ? map->GetSampler() : gpu::Sampler());
        }
        for (uint32_t submesh = 0; submesh < mesh.GetSubmeshCount(); submesh++)
        {
            const NiMesh::SubmeshRange range = mesh.GetSubmeshRange(submesh);
            if (program.usesBones)
                SendBones(mesh, submesh);
            if (indexed)
                gpu::DrawIndexed(notes.input, primitive, int32_t(range.firstIndex), int32_t(range.indexCount),
                    int32_t(range.firstVertex));
            else
                gpu::Draw(notes.input, primitive, int32_t(range.firstVertex), int32_t(range.vertexCount));
            counters.draws++;
            counters.triangles += (indexed ? range.indexCount : range.vertexCount) / 3;
        }
    }
}

// --- Vertices ---

void NiMeshDrawData::Refresh(const NiMesh& mesh)
{
    if (layoutRevision == mesh.GetLayoutRevision())
        return;
    layoutRevision = mesh.GetLayoutRevision();
    isInputSet = false;
    const auto has = [&](NiSemantic plain, NiSemantic skinned) { return mesh.Has(plain) || mesh.Has(skinned); };
    hasNormals = has(NiSemantic::Normal, NiSemantic::NormalBP);
    hasTangents = has(NiSemantic::Binormal, NiSemantic::BinormalBP) && has(NiSemantic::Tangent, NiSemantic::TangentBP);
    hasColors = mesh.Has(NiSemantic::Color);
    texCoordSets = uint8_t(std::min(mesh.GetTexCoordSetCount(), uint32_t(NiShaderProgram::kTexCoords)));
}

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

void NiRenderer::BindInput(NiMesh& mesh)
{
    NiMeshDrawData& notes = mesh.GetDrawData();
    notes.Refresh(mesh);
    // Changed data is fetched here; the buffers stay the same objects.
    for (const NiMesh::StreamRef& ref : mesh.GetStreams())
        if (ref.stream->GetUsage() <= NiDataStream::Usage::Vertex)
            ref.stream->GetGpuBuffer();
    if (notes.isInputSet)
        return;

    std::vector<gpu::VertexAttribute> attributes;
    const auto add = [&](int location, NiSemantic semantic, uint32_t index = 0)
    {
        const NiMesh::Found found = mesh.Find(semantic, index);
        gpu::VertexFormat format;
        if (!found || !FormatOf(found.GetFormat(), format))
            return false;
        attributes.push_back({ uint8_t(location), format, &found.stream->GetGpuBuffer(),
            found.stream->GetOffset(found.component), found.stream->GetStride() });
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
    for (const auto& input : kInputs)
        if (!add(NiShaderProgram::GetLocation(input.input), input.semantic) && input.skinned != NiSemantic::Other)
            add(NiShaderProgram::GetLocation(input.input), input.skinned);
    for (int set = 0; set < NiShaderProgram::kTexCoords; set++)
        add(NiShaderProgram::kFirstTexCoord + set, NiSemantic::TexCoord, uint32_t(set));

    const NiMesh::Found indices = mesh.Find(NiSemantic::Index);
    if (!attributes.empty())
        notes.input.Set(attributes, indices ? &indices.stream->GetGpuBuffer() : nullptr,
            indices && indices.GetFormat() == NiDataFormat::UInt32);
    notes.isInputSet = true;
}

// --- Constants ---

void NiRenderer::SendConstants(NiShaderProgram& program, NiShaderProgram::Variant& variant, const NiMesh& mesh)
{
    const NiDynamicEffectState* effects = mesh.GetEffectState();
    directional.clear();
    local.clear();
    ambientLight = {};
    if (effects)
        for (const auto& light : effects->lights)
        {
            if (!light->IsOn() || directional.size() + local.size() >= NiDynamicEffectState::kMaxLights)
                continue;
            if (light->GetType().IsKindOf(NiDirectionalLight::kType))
                directional.push_back(light);
            else if (light->GetType().IsKindOf(NiPointLight::kType))
                local.push_back(light);
            else
                ambientLight = ambientLight + light->GetAmbient() * light->GetDimmer();
        }

    const auto send = [&](const std::vector<NiShaderConstant>& constants, const gpu::Program::Uniform* uniform,
                          std::vector<float>& sent)
    {
        if (!uniform)
            return;
        FillRegisters(constants, mesh);
        if (registers == sent)
            return;
        variant.program.Set(uniform, registers.data(), registers.size() * sizeof(float));
        sent = registers;
    };
    send(program.vertexConstants, variant.vertexConstants, variant.vertexSent);
    send(program.pixelConstants, variant.pixelConstants, variant.pixelSent);
}

void NiRenderer::FillRegisters(std::span<const NiShaderConstant> constants, const NiMesh& mesh)
{
    const NiShaderConstant& last = constants.back();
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
        const auto putMatrix = [&](const NiMatrix4& matrix) { std::memcpy(out, matrix.m, sizeof(matrix.m)); };
        const auto light = [&](const std::vector<const NiLight*>& lights)
        { return constant.index < lights.size() ? lights[constant.index] : nullptr; };

        using Source = NiConstantSource;
        switch (constant.source)
        {
            case Source::World: putMatrix(NiMatrix4(mesh.GetWorld())); break;
            case Source::View: putMatrix(view); break;
            case Source::WorldView: putMatrix(NiMatrix4(mesh.GetWorld()) * view); break;
            case Source::ViewProj: putMatrix(viewProjection); break;
            case Source::MaterialEmissive: putColor(material.GetEmissive(), material.GetAlpha()); break;
            case Source::MaterialAmbient: putColor(material.GetAmbient(), material.GetAlpha()); break;
            case Source::MaterialDiffuse: putColor(material.GetDiffuse(), material.GetAlpha()); break;
            case Source::MaterialSpecular: putColor(material.GetSpecular(), 1); break;
            case Source::MaterialPower: put(material.GetGlossiness(), 0, 0, 0); break;
            case Source::EyePos: putPoint(GetEyePosition(), 1); break;
            case Source::EyeDir: put(view.m[0][2], view.m[1][2], view.m[2][2], 0); break;
            case Source::FogNearFar:
            {
                const NiFogProperty& fog = *properties.GetFog();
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
                if (const auto* found = static_cast<const NiPointLight*>(light(local)))
                    put(found->constantAttenuation, found->linearAttenuation, found->quadraticAttenuation, 0);
                break;
            case Source::Attribute:
            {
                const size_t size = size_t(constant.registers) * 4;
                float value[16];
                size_t count = 0;
                const float* from = value;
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
    boneRows.resize(NiShaderProgram::kBoneRegisters * 4);
    skin->GetPalette(boneRows.data());
    // A submesh may number its bones through a palette of its own.
    if (const NiMesh::Found palette = mesh.Find(NiSemantic::BonePalette);
        palette && palette.GetFormat() == NiDataFormat::UInt16)
    {
        const auto slots = mesh.Read<uint16_t>(NiSemantic::BonePalette);
        NiDataStream::Region region = palette.stream->GetRegions()[0];
        for (const NiMesh::StreamRef& ref : mesh.GetStreams())
            if (ref.stream == palette.stream && submesh < ref.regionOfSubmesh.size() &&
                ref.regionOfSubmesh[submesh] < ref.stream->GetRegions().size())
                region = ref.stream->GetRegions()[ref.regionOfSubmesh[submesh]];
        static thread_local std::vector<float> all;
        all.assign(boneRows.begin(), boneRows.end());
        for (uint32_t i = 0; i < region.count && i < NiSkinningMeshModifier::kMaxBones; i++)
            if (const uint16_t bone = slots[region.first + i]; bone < skin->GetBoneCount())
                std::copy_n(&all[size_t(bone) * 12], 12, &boneRows[size_t(i) * 12]);
    }
    const size_t offset = bones.Append(boneRows.data(), kBoneBytes, gpu::UniformBlockAlignment());
    gpu::SetUniformBlock(NiShaderProgram::kBoneSlot, bones.Ring(), offset, kBoneBytes);
}

// --- Targets ---

static void UseTarget(const NiRenderTargetGroup* group) { gpu::SetTarget(group ? group->GetGpuTarget() : nullptr); }

void NiRenderer::BeginTarget(NiRenderTargetGroup* group, uint32_t clear)
{
    platform::GetCanvas().Flush();
    targets.push_back(group);
    UseTarget(group);
    Clear(clear);
}

void NiRenderer::EndTarget()
{
    if (targets.empty())
        return;
    targets.pop_back();
    UseTarget(GetCurrentTarget());
}

NiRenderTargetGroup* NiRenderer::GetCurrentTarget() const { return targets.empty() ? nullptr : targets.back().Get(); }

Size NiRenderer::GetTargetSize() const
{
    const NiRenderTargetGroup* group = GetCurrentTarget();
    return group ? Size{ group->GetWidth(), group->GetHeight() } : GetDefaultTargetSize();
}

Size NiRenderer::GetDefaultTargetSize() const { return { gpu::MainTarget().Width(), gpu::MainTarget().Height() }; }

void NiRenderer::Clear(uint32_t clear)
{
    if (!clear)
        return;
    const auto part = [](float value) { return Color(std::clamp(value, 0.0f, 1.0f) * 255 + 0.5f); };
    gpu::Clear(
        clear, part(background.a) << 24 | part(background.r) << 16 | part(background.g) << 8 | part(background.b));
}

platform::Image NiRenderer::Capture() const { return gpu::ReadTarget(gpu::MainTarget()); }

// --- State ---

void NiRenderer::SetDepthBias(float bias, float slope)
{
    depthBias = bias;
    slopeBias = slope;
}

void NiRenderer::SetScissor(const Rect* area) { gpu::SetScissor(area); }

void NiRenderer::SetClipPlane(const NiPlane* plane)
{
    clipping = plane != nullptr;
    if (!plane)
        return;
    // A plane goes the other way than points do: through the inverse matrix.
    const NiMatrix4 inverse = viewProjection.Inverse();
    const float world[4] = { plane->normal.x, plane->normal.y, plane->normal.z, -plane->constant };
    float clip[4] = {};
    for (int row = 0; row < 4; row++)
        for (int column = 0; column < 4; column++)
            clip[row] += inverse.m[row][column] * world[column];
    gpu::SetClipPlane(clip);
}

bool NiRenderer::SupportsTextureFormat(platform::PixelFormat format) const
{
    // The passes that draw into the other formats are not there yet: callers then leave them out.
    return format == platform::PixelFormat::Rgba8 || platform::IsBlockCompressed(format);
}

bool NiRenderer::PurgeTexture(NiTexture*) { return true; } // the card's copy goes with its last owner
