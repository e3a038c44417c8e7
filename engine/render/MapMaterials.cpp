/*
 * Builds the shader graphs for scenery that differs from the default material: darkened by the fog
 * of war, blended from two textures, or swayed by wind. The vertex side writes named outputs,
 * which the pixel side reads back under the same names, so both must change together. Two
 * file-wide templates hold the fog code, because the blending materials and the default ones share
 * no fog base class.
 */
#include "engine/render/MapMaterials.h"

static constexpr uint8_t kUpperSlot = kFirstShaderMapSlot, kLowerSlot = kFirstShaderMapSlot + 1;

// --- Fog of war ---

// Where a point lies on the map of what is seen.
template <class VertexState>
static void OutputPlaceInFog(VertexState& state)
{
    // DarkenByFog tests the same bit, so WFUV is read just when it was written.
    if (!state[NDefaultMaterial::kDarkMap])
        return;
    NiShaderGraph& graph = state.graph;
    const NiShaderValue seen = graph.Call("AtTransformPosition",
        { { "iPos", state.worldPosition }, { "iMatrix", graph.Attribute("ViewProjTopCamera", "float4x4") } })["oPos"];
    graph.Output("WFUV", "float4", graph.Call("AtCalculateDSShadowUV", { { "iInput", seen } })["oOutput"]);
}

template <class PixelState>
static void DarkenByFog(PixelState& state)
{
    NiShaderGraph& graph = state.graph;
    if (state[NDefaultMaterial::kDarkMap])
        state.color = graph.Call("WarFog", { { "iColor", state.color }, { "iUV", graph.Input("WFUV", "float4") },
                                               { "Sampler", graph.Sampler(NiTexturingProperty::Dark) } })["oColor"];
}

void NDefaultMaterialTB::AddOutputs(VertexState& state) { OutputPlaceInFog(state); }

void NDefaultMaterialTB::ApplyWarFog(PixelState& state) { DarkenByFog(state); }

// The order is fixed: the colour must exist before it is masked and lit, and the fog of war comes
// after the light, so it darkens the lit result.
void NDefaultMaterial_TBSWholeMap::ComposeFinalColor(PixelState& state)
{
    ReadVertexOutputs(state);
    ApplyBaseMap(state);
    ApplyTextureMasks(state);
    AddAmbientAfterShadow(state);
    ApplyLight(state);
    ApplyWarFog(state);
    ApplyFog(state);
    OutputColor(state);
}

// --- Two textures ---

void NTexBlendingMaterial::AddOutputs(VertexState& state)
{
    OutputTextureCoordinates(state, { kUpperSlot, kLowerSlot });
    if (state[kVertexColors])
        state.graph.Output("VertexColors", "float4", state.graph.Input("Color", "float4"));
}

void NTexBlendingMaterial::ComposeFinalColor(PixelState& state)
{
    NiShaderGraph& graph = state.graph;
    ReadVertexOutputs(state);
    // A missing texture becomes a constant: white for map 0, black for map 1.
    const auto sample = [&](int map, const char* otherwise)
    {
        return state[kShaderMaps + map] ? Sample(state, uint8_t(kFirstShaderMapSlot + map))
                                        : graph.Literal("float3", otherwise);
    };
    state.color = sample(0, "(1.0f, 1.0f, 1.0f)");
    // Without a colour source there is no weight to blend by, and map 0 alone gives the colour.
    if (state[kColorSource])
    {
        const auto blend =
            graph.Call("AtSplitColorAndOpacity", { { "iColor", graph.Input("VertexColors", "float4") } });
        // The opacity leads from map 1 to map 0: 0.25 gives a quarter of map 0 and three quarters
        // of map 1.
        state.color = Lerp(graph, sample(1, "(0.0f, 0.0f, 0.0f)"), state.color, blend["oOpacity"]);
    }
    ApplyDarkMap(state);
    ApplyShadowIntensity(state);
    AddAmbientAfterShadow(state);
    ApplyLight(state);
    ApplyFog(state);
    ApplyBrighten(state);
    OutputColor(state);
}

void NTexBlendingMaterialTB::AddOutputs(VertexState& state)
{
    NTexBlendingMaterial::AddOutputs(state);
    OutputPlaceInFog(state);
}

// The base class calls this step before the light, so here the fog darkens the unlit colour,
// unlike in NDefaultMaterialTB.
void NTexBlendingMaterialTB::ApplyDarkMap(PixelState& state) { DarkenByFog(state); }

// --- Plants ---

void NSpeedTreeMaterial::BuildPositionPipeline(VertexState& state)
{
    NiShaderGraph& graph = state.graph;
    BuildSkinTransform(state);
    LoadLocalPosition(state);
    TransformToWorld(state);
    // The sway must come between the world transform and the projection: it needs a world
    // position, and a later shift would not reach the screen.
    state.worldPosition = graph.Call(
        "SwayInWind", { { "iPos", state.worldPosition }, { "iWorld", graph.Constant(NiConstantSource::World) },
                          { "iWind", graph.Attribute("TreeWind", "float3") },
                          { "iTime", graph.Attribute("TreeTime", "float") } })["oPos"];
    ProjectPosition(state);
    LoadLocalNormal(state);
}
