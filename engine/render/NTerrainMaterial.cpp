/*
 * Builds the ground's two programs so that they fit each other. The vertex program works out
 * position, light and fog and packs them with the coordinates into few outputs; the pixel program
 * unpacks these, lays the tile layers over each other and then applies shadow, fog of war, light
 * and fog in that order. Both decide by the same pass descriptor and by CountLayers which values
 * exist, so a condition or name changed in one must change in the other.
 */
#include "engine/render/NTerrainMaterial.h"

#include <algorithm>

using Source = NiConstantSource;

static constexpr uint8_t kMaskSlot = kFirstShaderMapSlot;

// What the mesh has coordinates for.
static int CountLayers(const NiPassDescriptor& pass)
{
    // One set belongs to the lowest tile and each layer needs two more: 1 set gives 0 layers, 3
    // give 1, 5 give 2. A set left without a partner is ignored, so 4 still give 1, and with no
    // set -1 / 2 rounds to 0.
    return std::clamp((int(pass.material[NDefaultMaterial::kTexCoordSets]) - 1) / 2, 0, 2);
}

static std::string LayerName(int layer) { return "LayerUV" + std::to_string(layer); }

bool NTerrainMaterial::BuildVertexProgram(const NiPassDescriptor& pass, NiShaderGraph& graph)
{
    if (pass.material[kTransform] > 1)
        return false;
    VertexState state = { pass, graph };
    // Comes first, because the light reads the normal and the fog of war further down reads the
    // world position.
    BuildPositionPipeline(state);
    AccumulateLight(state);
    graph.Output("DiffAccum", "float3", state.diffuse);
    if (state.specular)
        graph.Output("SpecAccum", "float3", state.specular);

    // Two coordinates, fog and dot fill one float4. The pixel program splits it in any case, so a
    // missing fog goes in as 0 and a missing dot, as without a directional light, as 1.
    graph.Output("BaseUVFogDot", "float4",
        graph.Call("AtCompositeBaseUVFogDot",
            { { "iBaseUV", graph.Input("TexCoord0", "float2") },
                { "iFog", state.fog ? state.fog : graph.Literal("float", "(0.0)") },
                { "iDot", state.dot ? state.dot : graph.Literal("float", "(1.0)") } })["oOutput"]);
    for (int layer = 0; layer < CountLayers(pass); layer++)
    {
        // Set 0 is the lowest tile's, so layer 0 takes TexCoord1 and TexCoord2, layer 1 TexCoord3
        // and TexCoord4.
        const auto set = [&](int offset)
        { return graph.Input("TexCoord" + std::to_string(layer * 2 + offset), "float2"); };
        graph.Output(LayerName(layer), "float4",
            graph.Call("AtCompositeTwoUV", { { "iUV1", set(1) }, { "iUV2", set(2) } })["oOutput"]);
    }
    OutputShadowCoordinates(state);
    if (state[kDarkMap])
    {
        // The world position is projected with the top camera's matrix, not the viewer's, to find
        // its place in the dark map.
        const NiShaderValue seen = graph.Call(
            "AtTransformPosition", { { "iPos", state.worldPosition },
                                       { "iMatrix", graph.Attribute("ViewProjTopCamera", "float4x4") } })["oPos"];
        graph.Output("WFUV", "float4", graph.Call("AtCalculateDSShadowUV", { { "iInput", seen } })["oOutput"]);
    }
    if (state[kVertexColors])
        graph.Output("VertexColors", "float4", graph.Input("Color", "float4"));
    return true;
}

void NTerrainMaterial::AccumulateLight(VertexState& state)
{
    NiShaderGraph& graph = state.graph;
    const bool isShiny = state[kSpecular] && state[kLitTexturing];
    if (state[kDirectionalLights])
    {
        const NiShaderValue direction = graph.Constant(Source::DirWorldDirection);
        const auto diffuse = graph.Call("AtCalculateLightDiffuseOutDot",
            { { "iLightDiffuse", graph.Constant(Source::DirDiffuse) }, { "iLightDirection", direction },
                { "iSurfaceNormal", state.normal } });
        state.diffuse = diffuse["oResult"];
        state.dot = diffuse["oDot"];
        // With shadow maps the ambient light stays out of this sum; the pixel program calls
        // AddAmbientAfterShadow once the shadow has been applied, so that shadow does not take it
        // away.
        if (!state[kShadowMaps])
            state.diffuse = Add(graph, state.diffuse, graph.Constant(Source::DirAmbient));
        if (isShiny)
            state.specular = graph.Call("AtCalculateLightSpecular",
                { { "iMatSpecular", graph.Constant(Source::MaterialSpecular) },
                    { "iMatPower", graph.Constant(Source::MaterialPower) },
                    { "iLightSpecular", graph.Constant(Source::DirSpecular) },
                    { "iEyeDir", graph.Constant(Source::EyeDir) }, { "iLightDir", direction },
                    { "iSurfaceNormal", state.normal } })["oResult"];
    }
    else
        state.diffuse = graph.Constant(Source::MaterialDiffuse);
    ComputeFog(state);
}

bool NTerrainMaterial::BuildPixelProgram(const NiPassDescriptor& pass, NiShaderGraph& graph)
{
    PixelState state = { pass, graph };
    state.diffuse = graph.Input("DiffAccum", "float3");
    const auto packed = graph.Call("AtSplitBaseUVFogDot", { { "iInput", graph.Input("BaseUVFogDot", "float4") } });
    state.dot = packed["oDot"];

    const auto sample = [&](const NiShaderValue& place, uint8_t slot)
    {
        // Only the mask's opacity is used, so only its slot is sampled with alpha.
        return graph.Call(slot == kMaskSlot ? "AtTextureRGBASample" : "AtTextureRGBSample",
            { { "iTexCoord", place }, { "iSampler", graph.Sampler(slot) } });
    };
    if (state[kBaseMap])
        state.color = sample(packed["oBaseUV"], NiTexturingProperty::Base)["oColor"];
    for (int layer = 0; layer < CountLayers(pass); layer++)
    {
        const auto places = graph.Call("AtSplitTwoUV", { { "iInput", graph.Input(LayerName(layer), "float4") } });
        // Each layer takes its tile from the same base map at its own coordinates. The mask's
        // opacity is the share of the new tile: 0 keeps what lies below, 1 covers it, 0.25 leaves
        // three quarters of it.
        state.color = Lerp(graph, state.color, sample(places["oUV1"], NiTexturingProperty::Base)["oColor"],
            sample(places["oUV2"], kMaskSlot)["oOpacity"]);
    }
    if (state[kVertexColors] && state[kColorSource])
    {
        const auto colors =
            graph.Call("AtSplitColorAndOpacity", { { "iColor", graph.Input("VertexColors", "float4") } });
        state.color = Lerp(graph, state.color, colors["oColor"], colors["oOpacity"]);
    }
    ApplyShadowIntensity(state);
    if (state[kDarkMap])
        state.color = graph.Call("WarFog", { { "iColor", state.color }, { "iUV", graph.Input("WFUV", "float4") },
                                               { "Sampler", graph.Sampler(NiTexturingProperty::Dark) } })["oColor"];
    // Has to stand between the shadow and the multiplication below, which uses up the light
    // gathered in state.diffuse.
    AddAmbientAfterShadow(state);
    state.color = Multiply(graph, state.color, state.diffuse);
    // Fog is mixed in after the light, so its colour is neither lit nor shadowed.
    if (state[kFog])
        state.color = Lerp(graph, state.color, graph.Constant(Source::FogColor), packed["oFog"]);
    graph.Output("Color", "float4",
        graph.Call("AtCompositeColorAndOpacity",
            { { "iColor", state.color }, { "iOpacity", graph.Literal("float", "(1.0f)") } })["oColor"]);
    return true;
}
