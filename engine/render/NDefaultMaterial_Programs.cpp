/*
 * Builds the vertex and pixel programs by chaining named shader fragments in a graph, with the
 * descriptor's bits deciding which go in. No colour is worked out here: each NiShaderValue stands
 * for a result inside the finished shader, and an empty one means that its step was left out. The
 * vertex side sums the light and packs opacity, fog and a light's dot into one output; the pixel
 * side unpacks them and joins in maps, shadows and fog. Both sides must test matching bits, or one
 * would read an input that the other did not write.
 */
#include "engine/render/NDefaultMaterial.h"
#include "engine/render/RenderSwitches.h"

using Source = NiConstantSource;

// --- Vertex program ---

bool NDefaultMaterial::BuildVertexProgram(const NiPassDescriptor& pass, NiShaderGraph& graph)
{
    if (pass.material[kTransform] > 1)
        return false; // meshes with instances of their own
    VertexState state = { pass, graph };
    // Has to come first: it fills the world position and the normal that the eye vector, lights,
    // fog and shadow coordinates use. The lighting step in turn precedes the shadow coordinates,
    // which reuse the view position that its fog may have left in the state.
    BuildPositionPipeline(state);
    OutputNormalAndEyeVector(state);
    OutputTextureCoordinates(state);
    BuildVertexLightingOutputs(state);
    OutputShadowCoordinates(state);
    AddOutputs(state);
    return true;
}

void NDefaultMaterial::BuildPositionPipeline(VertexState& state)
{
    BuildSkinTransform(state);
    LoadLocalPosition(state);
    TransformToWorld(state);
    ProjectPosition(state);
    LoadLocalNormal(state);
    // Rigid meshes are lit by the normals of their own space: turning one does not change its shading.
    if (state.skinTransform)
        TransformNormalToWorld(state);
}

void NDefaultMaterial::BuildSkinTransform(VertexState& state)
{
    // Stays empty for a rigid mesh, and the later steps take that as the sign to use the World
    // constant instead.
    if (state[kTransform] == 1)
        state.skinTransform = state.graph.Call(
            "AtCalculateSkinBoneTransform", { { "iBlendWeights", state.graph.Input("BlendWeights", "float4") },
                                                { "iBlendIndices", state.graph.Input("BlendIndices", "int4") },
                                                { "iBones", state.graph.Palette() } })["oSkinBoneTransform"];
}

void NDefaultMaterial::LoadLocalPosition(VertexState& state)
{
    state.localPosition = state.graph.Input("Position", "float4");
}

void NDefaultMaterial::TransformToWorld(VertexState& state)
{
    // The blended bone matrix replaces World and is not combined with it, so the palette has to
    // lead straight from the mesh's space to the world.
    const NiShaderValue matrix = state.skinTransform ? state.skinTransform : state.graph.Constant(Source::World);
    state.worldPosition =
        state.graph.Call("AtTransformPosition", { { "iPos", state.localPosition }, { "iMatrix", matrix } })["oPos"];
}

void NDefaultMaterial::ProjectPosition(VertexState& state)
{
    // Starts from the world position, so skinned and rigid meshes share this step and need no
    // combined matrix of their own.
    state.graph.Output("Position", "float4",
        state.graph.Call("AtTransformPosition",
            { { "iPos", state.worldPosition }, { "iMatrix", state.graph.Constant(Source::ViewProj) } })["oPos"]);
}

void NDefaultMaterial::LoadLocalNormal(VertexState& state) { state.normal = state.graph.Input("Normal", "float3"); }

void NDefaultMaterial::TransformNormalToWorld(VertexState& state)
{
    const NiShaderValue matrix = state.skinTransform ? state.skinTransform : state.graph.Constant(Source::World);
    state.normal =
        state.graph.Call("AtTransformNormal", { { "iNormal", state.normal }, { "iWorld", matrix } })["oNormal"];
}

void NDefaultMaterial::OutputNormalAndEyeVector(VertexState& state)
{
    // Only the outglow uses these two outputs, and BuildOutglow tests the same bit before it reads
    // them.
    if (!state[kDetailMap])
        return;
    state.graph.Output("Normal", "float3", state.normal);
    state.graph.Output("EyeVec", "float3",
        state.graph.Call("AtSubtractFloat3",
            { { "iV1", state.graph.Constant(Source::EyePos) }, { "iV2", state.worldPosition } })["oV"]);
}

// The emissive colour and its alpha are the starting values. Vertex colours must change them
// before the lights are summed, because AccumulateLights folds the emissive colour into the
// diffuse sum.
void NDefaultMaterial::BuildVertexLightingOutputs(VertexState& state)
{
    const auto emissive =
        state.graph.Call("AtSplitColorAndOpacity", { { "iColor", state.graph.Constant(Source::MaterialEmissive) } });
    state.emissive = emissive["oColor"];
    state.opacity = emissive["oOpacity"];
    ApplyVertexColors(state);
    AccumulateLights(state);
    ComputeOpacityFogDot(state);
    state.graph.Output("DiffAccum", "float3", state.diffuse);
    // Empty for an unlit or dull object, which then has no such output. ReadVertexOutputs asks for
    // it under the same three conditions: specular, lit texturing and lighting.
    if (state.specular)
        state.graph.Output("SpecAccum", "float3", state.specular);
}

// Tints the material's emissive colour and opacity rather than replacing them: a material opacity
// of 0.8 and a vertex alpha of 0.5 give 0.4. With another colour source the mesh's colours are not
// read at all.
void NDefaultMaterial::ApplyVertexColors(VertexState& state)
{
    if (!UsesVertexColors() || state[kColorSource] != uint32_t(NiVertexColorProperty::Source::Emissive))
        return;
    const auto colors =
        state.graph.Call("AtSplitColorAndOpacity", { { "iColor", state.graph.Input("Color", "float4") } });
    state.emissive = Multiply(state.graph, state.emissive, colors["oColor"]);
    state.opacity = Multiply(state.graph, state.opacity, colors["oOpacity"]);
}

void NDefaultMaterial::AccumulateLights(VertexState& state)
{
    NiShaderGraph& graph = state.graph;
    // An unlit object shows its emissive colour alone, and its specular stays empty.
    if (!state[kLighting])
    {
        state.diffuse = state.emissive;
        return;
    }
    const uint32_t lights = state[kDirectionalLights];
    const bool hasShadows = state[kShadowMaps] != 0, isShiny = state[kSpecular] && state[kLitTexturing];
    for (uint8_t n = 0; n < lights; n++)
    {
        const NiShaderValue direction = graph.Constant(Source::DirWorldDirection, n);
        // The shadow fragments take the angle of one light, the first, so the others do with the
        // plainer variant.
        const bool needsDot = n == 0 && hasShadows;
        const auto diffuse = graph.Call(needsDot ? "AtCalculateLightDiffuseOutDot" : "AtCalculateLightDiffuse",
            { { "iLightDiffuse", graph.Constant(Source::DirDiffuse, n) }, { "iLightDirection", direction },
                { "iSurfaceNormal", state.normal } });
        state.diffuse = Add(graph, state.diffuse, diffuse["oResult"]);
        if (needsDot)
            state.dot = diffuse["oDot"];
        // Where a shadow may fall, the first light's ambient part comes after it.
        if (!hasShadows)
            state.diffuse = Add(graph, state.diffuse, graph.Constant(Source::DirAmbient, n));
        // EyeDir is a constant of the whole draw, so the highlight uses one view direction for all
        // vertices and not a vector from each to the eye.
        if (isShiny)
            state.specular = Add(graph, state.specular,
                graph.Call("AtCalculateLightSpecular",
                    { { "iMatSpecular", graph.Constant(Source::MaterialSpecular) },
                        { "iMatPower", graph.Constant(Source::MaterialPower) },
                        { "iLightSpecular", graph.Constant(Source::DirSpecular, n) },
                        { "iEyeDir", graph.Constant(Source::EyeDir) }, { "iLightDir", direction },
                        { "iSurfaceNormal", state.normal } })["oResult"]);
    }
    // Without a directional light the surface takes the material's full diffuse colour instead of
    // turning black. A shiny one still gets a specular value of zero, because the pixel program
    // reads SpecAccum whenever its bits are set.
    if (!lights)
    {
        state.diffuse = graph.Constant(Source::MaterialDiffuse);
        if (isShiny)
            state.specular = graph.Call(
                "AtMakeColorRGB", { { "iInput", graph.Literal("float3", "(0.0f, 0.0f, 0.0f)") } })["oOutput"];
    }
    // Added once, outside the loop, so that it does not grow with the number of lights: diffuse
    // parts of 0.3 and 0.2 with an emissive 0.1 make 0.6, before any ambient.
    state.diffuse = Add(graph, state.diffuse, state.emissive);
}

void NDefaultMaterial::ComputeFog(VertexState& state)
{
    if (!state[kFog])
        return;
    // From the place in the world: skinned vertices stand where their bones put them, not where they were built.
    NiShaderGraph& graph = state.graph;
    // Shadow coordinates need the view position too. The variant that returns both spares
    // OutputShadowCoordinates a transform of its own.
    const bool hasShadows = state[kShadowMaps] != 0;
    const auto fog = graph.Call(hasShadows ? "AtCalculateFogAndWorldViewPos" : "AtCalculateFog",
        { { "iPos", state.worldPosition }, { "iWorldView", graph.Constant(Source::View) },
            { "iFogNearFar", graph.Constant(Source::FogNearFar) } });
    state.fog = fog["oResult"];
    if (hasShadows)
        state.viewPosition = fog["oWorldViewPos"];
}

// Packs three scalars into one output: opacity in x, fog in y, dot in z. Fog and fading must be
// worked out before that. The fallbacks are neutral, so an object of opacity 0.8 without fog or
// shadows sends (0.8, 0, 1).
void NDefaultMaterial::ComputeOpacityFogDot(VertexState& state)
{
    ComputeFog(state);
    AddCullingAlpha(state);
    const auto orElse = [&](const NiShaderValue& value, const char* otherwise)
    { return value ? value : state.graph.Literal("float", otherwise); };
    state.graph.Output("OpacityFogDot", "float3",
        state.graph.Call(
            "AtXYZToFloat3", { { "iX", orElse(state.opacity, "(1.0)") }, { "iY", orElse(state.fog, "(0.0)") },
                                 { "iZ", orElse(state.dot, "(1.0)") } })["oOutput"]);
}

// Scales the opacity gathered so far: 0.8 at a culling alpha of 0.5 becomes 0.4. GeneratePasses
// switches blending on for the same bit, without which the lower alpha would not thin the object
// out.
void NDefaultMaterial::AddCullingAlpha(VertexState& state)
{
    if (state[kFaded])
        state.opacity = Multiply(state.graph, state.opacity, state.graph.Attribute("g_CullingAlpha", "float"));
}

void NDefaultMaterial::OutputShadowCoordinates(VertexState& state)
{
    NiShaderGraph& graph = state.graph;
    // Counts from 1 because the names do. ApplyShadowIntensity asks for ShadowUV1 and, with two
    // maps, for ShadowUV2.
    for (uint32_t n = 1; n <= state[kShadowMaps]; n++)
    {
        // Already there when fog was computed; otherwise made on the first turn and kept for the
        // second.
        if (!state.viewPosition)
            state.viewPosition = graph.Call("AtTransformPosition",
                { { "iPos", state.worldPosition }, { "iMatrix", graph.Constant(Source::View) } })["oPos"];
        const NiShaderValue place = graph.Call("AtTransformPosition",
            { { "iPos", state.viewPosition },
                { "iMatrix", graph.Attribute("CamViewToLightProj_" + std::to_string(n), "float4x4") } })["oPos"];
        graph.Output("ShadowUV" + std::to_string(n), "float4",
            graph.Call("AtCalculateDSShadowUV", { { "iInput", place } })["oOutput"]);
    }
}

// --- Pixel program ---

bool NDefaultMaterial::BuildPixelProgram(const NiPassDescriptor& pass, NiShaderGraph& graph)
{
    PixelState state = { pass, graph };
    // Only prepares the outglow. ComposeFinalColor adds it later, once light and shadow are done.
    BuildOutglow(state);
    ComposeFinalColor(state);
    return true;
}

void NDefaultMaterial::BuildOutglow(PixelState& state)
{
    if (!state[kDetailMap])
        return;
    NiShaderGraph& graph = state.graph;
    // Vectors change their length when they are interpolated between vertices, so both are brought
    // back to unit length for each pixel.
    const auto unit = [&](const char* input) {
        return graph.Call("AtNormalizeFloat3", { { "iInput", graph.Input(input, "float3") } })["oOutput"];
    };
    // The place in the detail map follows from the two vectors and a colour index, not from the
    // mesh's texture coordinates.
    const NiShaderValue place =
        graph.Call("AtCalculateOutglowUV", { { "iV1", unit("Normal") }, { "iV2", unit("EyeVec") },
                                               { "iIdx", graph.Attribute("OutglowColorIndex", "float") } })["oUV"];
    const NiShaderValue color = graph.Call("AtTextureRGBSample",
        { { "iTexCoord", place }, { "iSampler", graph.Sampler(NiTexturingProperty::Detail) } })["oColor"];
    // The multiplier is a single number; widened to three equal parts, it matches the colour in
    // the float3 multiplication.
    const NiShaderValue strength =
        graph.Call("AtFloatToFloat3", { { "iInput", graph.Attribute("OutglowMultiplier", "float") } })["oOutput"];
    state.outglow = Multiply(graph, color, strength);
}

// Needs the dot and the diffuse sum from ReadVertexOutputs. It scales all the light that was
// summed by vertex, the emissive part included.
void NDefaultMaterial::ApplyShadowIntensity(PixelState& state)
{
    const uint32_t count = state[kShadowMaps];
    if (!count)
        return;
    NiShaderGraph& graph = state.graph;
    // Indices count from the first shader map. Map 2 is handed over as the mask; 3 and 4 are the
    // shadow maps that RecordShadows counted.
    const auto map = [&](int index) { return graph.Sampler(uint8_t(kFirstShaderMapSlot + index)); };
    // The number of maps completes the fragment's name: two soft ones call
    // AtCalculateDSSoftShadowIntensity_2.
    const char* soft = state[kSoftShadows] ? "AtCalculateDSSoftShadowIntensity_" : "AtCalculateDSShadowIntensity_";
    const NiShaderValue uv1 = graph.Input("ShadowUV1", "float4");
    const auto intensity =
        count == 1
            ? graph.Call(std::string(soft) + "1", { { "iLightingDot", state.dot }, { "iMaskSampler", map(2) },
                                                      { "iUV1", uv1 }, { "iSampler1", map(3) } })
            : graph.Call(std::string(soft) + "2",
                  { { "iLightingDot", state.dot }, { "iMaskSampler", map(2) }, { "iUV1", uv1 }, { "iSampler1", map(3) },
                      { "iUV2", graph.Input("ShadowUV2", "float4") }, { "iSampler2", map(4) } });
    state.diffuse = Multiply(graph, state.diffuse, intensity["oOutput"]);
}

void NDefaultMaterial::AddAmbientAfterShadow(PixelState& state)
{
    if (state[kShadowMaps] && state[kDirectionalLights])
        state.diffuse = Add(state.graph, state.diffuse, state.graph.Constant(Source::DirAmbient));
}

// Fog and dot are unpacked only when their bits are set; otherwise they stay empty and the steps
// that would use them are skipped. Opacity is always read, since OutputColor needs it.
void NDefaultMaterial::ReadVertexOutputs(PixelState& state)
{
    NiShaderGraph& graph = state.graph;
    const NiShaderValue packed = graph.Input("OpacityFogDot", "float3");
    state.opacity = graph.Call("AtXFromFloat3", { { "iInput", packed } })["oOutput"];
    if (state[kFog])
        state.fog = graph.Call("AtYFromFloat3", { { "iInput", packed } })["oOutput"];
    if (state[kShadowMaps])
        state.dot = graph.Call("AtZFromFloat3", { { "iInput", packed } })["oOutput"];
    state.diffuse = graph.Input("DiffAccum", "float3");
    if (state[kSpecular] && state[kLitTexturing] && state[kLighting])
        state.specular = graph.Input("SpecAccum", "float3");
}

// The texture's alpha goes into the opacity as well, so ReadVertexOutputs must have filled that
// before. If no map came earlier, the colour is still empty and the sample becomes the colour.
void NDefaultMaterial::ApplyBaseMap(PixelState& state)
{
    if (state[kBaseMap])
        state.color = Multiply(state.graph, state.color, Sample(state, NiTexturingProperty::Base, &state.opacity));
}

// Multiplies into whatever colour there is, and passes no opacity, so the dark map's alpha has no
// effect.
void NDefaultMaterial::ApplyDarkMap(PixelState& state)
{
    if (state[kDarkMap])
        state.color = Multiply(state.graph, state.color, Sample(state, NiTexturingProperty::Dark));
}

// An object without maps starts from white and so shows the bare light. Gloss scales only the
// highlight, which is added after the multiplication so that a dark texture does not swallow it.
void NDefaultMaterial::ApplyLight(PixelState& state)
{
    NiShaderGraph& graph = state.graph;
    if (!state.color)
        state.color = graph.Literal("float3", "(1.0f, 1.0f, 1.0f)");
    state.color = Multiply(graph, state.color, state.diffuse);
    if (state.specular && state[kGlossMap])
        state.specular = Multiply(graph, state.specular, Sample(state, NiTexturingProperty::Gloss));
    state.color = Add(graph, state.color, state.specular);
}

// Blends towards the fog colour by the share worked out per vertex: 0 keeps the colour, 1 leaves
// nothing but fog. Opacity is not touched.
void NDefaultMaterial::ApplyFog(PixelState& state)
{
    if (state[kFog])
        state.color = Lerp(state.graph, state.color, state.graph.Constant(Source::FogColor), state.fog);
}

void NDefaultMaterial::OutputColor(PixelState& state)
{
    state.graph.Output("Color", "float4",
        state.graph.Call(
            "AtCompositeColorAndOpacity", { { "iColor", state.color }, { "iOpacity", state.opacity } })["oColor"]);
}

// The order is the rule here. Maps gather in the colour while shadow and ambient change only the
// diffuse sum, and ApplyLight joins the two, so a change to that sum after it would be lost. The
// empty virtual steps let children cut in at fixed points.
void NDefaultMaterial::ComposeFinalColor(PixelState& state)
{
    NiShaderGraph& graph = state.graph;
    ReadVertexOutputs(state);
    ApplyDarkMap(state);
    ApplyBaseMap(state);
    ApplyTextureMasks(state);
    ApplyExtraMaps(state);
    ApplyShadowIntensity(state);
    AddAmbientAfterShadow(state);
    ApplyLight(state);
    // Added after the light, so that glow shows in full in the dark and under shadows, yet before
    // the fog, which covers it with distance.
    if (state[kGlowMap])
        state.color = Add(graph, state.color, Sample(state, NiTexturingProperty::Glow));
    state.color = Add(graph, state.color, state.outglow);
    ApplyWarFog(state);
    ApplyFog(state);
    ApplyBrighten(state);
    // Applies only under the default descriptor name. A child that hands another name to the
    // constructor goes without this brightening and does not ask for the FinalColorBright
    // attribute here.
    if (std::string_view(state.pass.material.name) == "NDefaultMaterialDescriptor")
        state.color = graph.Call("FinalBright",
            { { "iColor", state.color }, { "iValue", graph.Attribute("FinalColorBright", "float") } })["oColor"];
    // Comes last because it joins colour and opacity into the one output; changes to either after
    // it would not reach the picture.
    OutputColor(state);
}
