/*
 * Turns a character mesh's extra data into descriptor bits, the bits into render passes, and each
 * pass into vertex and pixel programs. The plain material changes only the last pass of its base
 * class; the hair and edge materials copy that pass and then give each copy its own culling,
 * blending and depth rules. Passes are drawn in the order of the vector, so their positions
 * matter. The edge materials also mark each pass with a kind, by which the program builders tell
 * band from body.
 */
#include "engine/render/NCharacterMaterial.h"

#include "engine/render/Materials.h"

using platform::gpu::Blend;
using platform::gpu::Compare;
using platform::gpu::Cull;

// Faces are counter-clockwise: dropping the clockwise ones is the usual way, dropping the others shows the far side.
static constexpr Cull kDropClockwise = Cull::Back, kDropCounterClockwise = Cull::Front;

bool NCharacterMaterial::GenerateDescriptor(const NiMaterialInput& input, NiMaterialDescriptor& out)
{
    if (!Super::GenerateDescriptor(input, out))
        return false;
    float value[16];
    const NiExtraData* alpha = input.mesh.GetExtraData(GetMaterialNames().characterAlpha);
    // Only a value below 1 makes the character see-through; at exactly 1 the bit stays unset and
    // the mesh keeps its usual states.
    if (alpha && alpha->GetConstant(value) && value[0] < 1)
    {
        out.Set(kCharacterAlpha);
        // Remembered apart, because a mesh that blends anyway must keep its own blend functions
        // when it fades.
        if (input.properties.GetAlpha()->IsBlending())
            out.Set(kFadedAndBlending);
    }
    const NiExtraData* brighten = input.mesh.GetExtraData(GetMaterialNames().characterBrighten);
    // Needs at least three numbers, one for each colour channel. The bit is set when one of them
    // is above 0, so (0, 0, 0) costs no extra shader step.
    if (brighten && brighten->GetConstant(value) >= 3)
        out.Set(kCharacterBrighten, value[0] > 0 || value[1] > 0 || value[2] > 0);
    return true;
}

// What every pass of a see-through character keeps to.
static void MakeTransparent(const NiMaterialDescriptor& descriptor, NiPassStates& states)
{
    if (!descriptor[NDefaultMaterial::kCharacterAlpha])
        return;
    // Fading lowers the alpha, and an alpha test would then cut pixels away instead of thinning
    // them. Without depth writes, what lies behind can still be drawn.
    states.ClearAlphaTest();
    states.SetDepthWrite(false);
}

bool NCharacterMaterial::GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes)
{
    if (!Super::GeneratePasses(descriptor, passes))
        return false;
    NiPassStates& states = passes.back().states;
    if (descriptor[kCharacterAlpha])
    {
        states.SetBlend(true);
        // A mesh that was opaque before has no blend functions to rely on, so it gets the usual
        // ones: at alpha 0.25, a quarter of the mesh over three quarters of the background.
        if (!descriptor[kFadedAndBlending])
            states.SetBlendFunctions(Blend::SourceAlpha, Blend::InverseSourceAlpha);
    }
    MakeTransparent(descriptor, states);
    return true;
}

void NCharacterMaterial::AddCullingAlpha(VertexState& state)
{
    Super::AddCullingAlpha(state);
    // The fade multiplies what the base class worked out: an opacity of 0.5 with a character alpha
    // of 0.4 gives 0.2.
    if (state[kCharacterAlpha])
        state.opacity = Multiply(state.graph, state.opacity, state.graph.Attribute("g_CharacterAlpha", "float"));
}

void NCharacterMaterial::ApplyTextureMasks(PixelState& state)
{
    // Dyeing needs both a mask and a colour to dye; without either the colour stays as it is.
    if (!state[kShaderMaps] || !state.color)
        return;
    NiShaderGraph& graph = state.graph;
    // The mask is read at the base map's coordinates, so it must be laid out like the base
    // texture.
    const NiShaderValue mask =
        graph.Call("GetTextureSample", { { "iTexCoord", TexCoord(state, NiTexturingProperty::Base) },
                                           { "iSampler", graph.Sampler(kFirstShaderMapSlot) } })["oColor"];
    state.color = graph.Call("GetColorWithMask",
        { { "iV1", state.color }, { "iV2", mask }, { "iC1", graph.Attribute("ColorMain", "float3") },
            { "iC2", graph.Attribute("ColorSub1", "float3") },
            { "iC3", graph.Attribute("ColorSub2", "float3") } })["oColor"];
}

void NCharacterMaterial::ApplyBrighten(PixelState& state)
{
    if (state[kCharacterBrighten])
        state.color = state.graph.Call(
            "AtBrighten", { { "iColor", state.color },
                              { "iBrighten", state.graph.Attribute("g_CharacterBrighten", "float3") } })["oColor"];
}

// Goes past NCharacterMaterial on purpose of its own value: g_CharacterAlpha has no part in this
// opacity, RimAlpha takes its place.
void NRimMaterial::AddCullingAlpha(VertexState& state)
{
    NDefaultMaterial::AddCullingAlpha(state);
    state.opacity = Multiply(state.graph, state.opacity, state.graph.Attribute("RimAlpha", "float"));
}

void NRimMaterial::AddOutputs(VertexState& state)
{
    // Turning the normal a second time would point it the wrong way.
    if (!state.skinTransform) // others have turned it already
        TransformNormalToWorld(state);
    state.graph.Output("RimNormal", "float3", state.normal);
    // Eye minus position points from the surface to the viewer. It is not brought to length 1
    // here.
    state.graph.Output("RimEye", "float3",
        state.graph.Call("AtSubtractFloat3",
            { { "iV1", state.graph.Constant(NiConstantSource::EyePos) }, { "iV2", state.worldPosition } })["oV"]);
}

void NRimMaterial::ApplyBrighten(PixelState& state)
{
    NiShaderGraph& graph = state.graph;
    // The rim light goes in before the brightening, which therefore acts on it as well.
    state.color =
        graph.Call("AtRimLight", { { "iColor", state.color }, { "iNormal", graph.Input("RimNormal", "float3") },
                                     { "iEye", graph.Input("RimEye", "float3") } })["oColor"];
    Super::ApplyBrighten(state);
}

bool NHairMaterial::GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes)
{
    if (!Super::GeneratePasses(descriptor, passes))
        return false;
    // The last pass is copied before the vector grows, so every new pass starts from the base
    // class's final states. Passes 0 and 1 get no changes here.
    passes.resize(4, NiPassDescriptor(passes.back()));
    NiPassStates& farSide = passes[2].states;
    // Far strands are blended before near ones, so the near ones lie over them. They write no
    // depth and so cannot hide what follows.
    farSide.SetCull(kDropCounterClockwise);
    farSide.SetBlend(true);
    farSide.SetDepthCompare(Compare::Less);
    farSide.SetDepthWrite(false);
    // The near side writes depth even for a see-through character.
    passes[3].states.SetCull(kDropClockwise);
    passes[3].states.SetDepthWrite(true);
    return true;
}

// --- With a band ---

bool NrCharacterEdgeMaterial::GeneratePasses(
    const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes)
{
    if (!Super::GeneratePasses(descriptor, passes))
        return false;
    // The band is drawn first, from the far faces of the swollen mesh and without depth. The body
    // then covers its middle, and only the rim stays visible.
    passes.resize(2, NiPassDescriptor(passes.back()));
    passes[0].kind = kOutline;
    NiPassStates& outline = passes[0].states;
    outline.SetBlendFunctions(Blend::SourceAlpha, Blend::InverseSourceAlpha);
    outline.SetBlend(true);
    outline.SetCull(kDropCounterClockwise);
    outline.SetDepthWrite(false);
    passes[1].kind = kBody;
    NiPassStates& body = passes[1].states;
    body.SetBlend(false);
    body.SetCull(kDropClockwise);
    body.SetDepthWrite(true);
    // Must come last, as it takes back the body's depth writing for a see-through character.
    for (NiPassDescriptor& pass : passes)
        MakeTransparent(descriptor, pass.states);
    return true;
}

bool NrHairEdgeMaterial::GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes)
{
    // Skips the two-pass layout of NrCharacterEdgeMaterial, because hair needs five passes of its
    // own.
    if (!NCharacterMaterial::GeneratePasses(descriptor, passes))
        return false;
    passes.resize(5, NiPassDescriptor(passes.back()));
    passes[0].kind = kOutline;
    NiPassStates& outline = passes[0].states;
    outline.SetBlendFunctions(Blend::SourceAlpha, Blend::InverseSourceAlpha);
    outline.SetBlend(true);
    outline.SetCull(kDropCounterClockwise);
    // Sets a common start for the four body passes; the blocks below change only what differs.
    for (size_t i = 1; i < passes.size(); i++)
    {
        passes[i].kind = kBody;
        passes[i].states.SetBlend(false);
        passes[i].states.SetCull(kDropClockwise);
    }

    // First the depth of what is wholly opaque, then its colour, then the strands, far side before near side.
    NiPassStates& depth = passes[1].states;
    // Just pixels with full alpha, 255, pass. They leave their depth but no colour, as the colour
    // mask is 0.
    depth.SetAlphaTest(Compare::Equal, 255);
    depth.SetCull(Cull::None);
    depth.SetDepthCompare(Compare::Less);
    depth.SetDepthWrite(true);
    depth.SetColorMask(0);
    NiPassStates& color = passes[2].states;
    color.ClearAlphaTest();
    // Equal lets colour through only where the pass before left this very depth, so no alpha test
    // is needed. Both passes are kBody and get the same vertex positions; moving one of them would
    // break the match.
    color.SetDepthCompare(Compare::Equal);
    color.SetDepthWrite(false);
    color.SetColorMask(15);
    NiPassStates& farSide = passes[3].states;
    farSide.SetCull(kDropCounterClockwise);
    farSide.SetBlend(true);
    // Less drops far strands that lie behind the opaque hair.
    farSide.SetDepthCompare(Compare::Less);
    farSide.SetDepthWrite(false);
    NiPassStates& nearSide = passes[4].states;
    nearSide.SetCull(kDropClockwise);
    nearSide.SetDepthWrite(true);
    for (NiPassDescriptor& pass : passes)
        MakeTransparent(descriptor, pass.states);
    return true;
}

// The normal has to be in world space before the band is pushed out along it, and the push has to
// come before the projection. The body takes the same path without the push, so the band surrounds
// it.
void NrCharacterEdgeMaterial::BuildPositionPipeline(VertexState& state)
{
    BuildSkinTransform(state);
    LoadLocalPosition(state);
    TransformToWorld(state);
    LoadLocalNormal(state);
    TransformNormalToWorld(state);
    if (state.pass.kind == kOutline)
        state.worldPosition = state.graph.Call(
            "MovePosToNormalDir", { { "iPos", state.worldPosition }, { "iNormal", state.normal } })["oPos"];
    ProjectPosition(state);
}

bool NrCharacterEdgeMaterial::BuildVertexProgram(const NiPassDescriptor& pass, NiShaderGraph& graph)
{
    if (pass.kind != kOutline)
        return Super::BuildVertexProgram(pass, graph);
    // The band needs no textures or light: its program yields a position and DiffAccum, worked out
    // from white, the normal and the view matrix. The name must match the input in
    // BuildPixelProgram.
    VertexState state = { pass, graph };
    BuildPositionPipeline(state);
    const NiShaderValue white =
        graph.Call("SetColorFloat4", { { "iColor", graph.Literal("float4", "(1.0f, 1.0f, 1.0f, 1.0f)") } })["oColor"];
    graph.Output("DiffAccum", "float4",
        graph.Call("CalcOutlineAlpha", { { "iColor", white }, { "iNormal", state.normal },
                                           { "iMatrixView", graph.Constant(NiConstantSource::View) } })["oColor"]);
    return true;
}

bool NrCharacterEdgeMaterial::BuildPixelProgram(const NiPassDescriptor& pass, NiShaderGraph& graph)
{
    if (pass.kind != kOutline)
        return Super::BuildPixelProgram(pass, graph);
    // The colour is this fixed one for every character; what varies over the band comes in through
    // DiffAccum.
    graph.Output("Color", "float4",
        graph.Call("SetColorAlpha", { { "iColor", graph.Literal("float4", "(0.65f, 0.996f, 0.301f, 1.0f)") },
                                        { "iColorAlpha", graph.Input("DiffAccum", "float4") } })["oColor"]);
    return true;
}
