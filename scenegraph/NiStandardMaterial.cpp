/*
 * Draws meshes with shader programs put together from small GLSL fragments. GenerateDescriptor
 * packs what a mesh, its properties and its lights call for into the bits of a descriptor,
 * GeneratePasses wraps that in a single pass, and the two Build methods read the same bits back to
 * wire fragments into a graph. Light and fog are worked out for each vertex; the pixel program
 * samples the maps and combines them. The vertex outputs Light, Place0 to Place3 and Fog must
 * agree by name, type and condition with the inputs of the pixel program.
 */
#include "scenegraph/NiStandardMaterial.h"

#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiDynamicEffectState.h"
#include "scenegraph/NiMeshDrawData.h"
#include "scenegraph/NiShaderGraph.h"
#include "scenegraph/NiSpotLight.h"

// Built in, since this look is also the last resort when the fragment file is missing.
static constexpr std::string_view kFragments = R"(<fragments>
<fragment name="Transform"><in name="iPosition" type="float4"/><in name="iMatrix" type="float4x4"/>
  <out name="oPosition" type="float4"/><code>oPosition = iMatrix * vec4(iPosition.xyz, 1.0);</code></fragment>
<fragment name="Turn"><in name="iNormal" type="float3"/><in name="iMatrix" type="float4x4"/>
  <out name="oNormal" type="float3"/><code>oNormal = normalize(mat3(iMatrix) * iNormal);</code></fragment>
<fragment name="BoneMatrix"><in name="iWeights" type="float4"/><in name="iBones" type="int4"/>
  <in name="iPalette" type="palette"/><out name="oMatrix" type="float4x4"/>
  <code>vec4 w = vec4(iWeights.xyz, max(1.0 - iWeights.x - iWeights.y - iWeights.z, 0.0));
  ivec4 b = iBones * 3;
  vec4 x = iPalette[b.x] * w.x + iPalette[b.y] * w.y + iPalette[b.z] * w.z + iPalette[b.w] * w.w;
  vec4 y = iPalette[b.x + 1] * w.x + iPalette[b.y + 1] * w.y + iPalette[b.z + 1] * w.z + iPalette[b.w + 1] * w.w;
  vec4 z = iPalette[b.x + 2] * w.x + iPalette[b.y + 2] * w.y + iPalette[b.z + 2] * w.z + iPalette[b.w + 2] * w.w;
  oMatrix = transpose(mat4(x, y, z, vec4(0.0, 0.0, 0.0, 1.0)));</code></fragment>
<fragment name="DirectionalLight"><in name="iSum" type="float3"/><in name="iAmbient" type="float3"/>
  <in name="iDiffuse" type="float3"/><in name="iDirection" type="float3"/><in name="iNormal" type="float3"/>
  <in name="iMaterial" type="float3"/><out name="oSum" type="float3"/>
  <code>oSum = iSum + iMaterial * (iAmbient + iDiffuse * max(dot(iNormal, -iDirection), 0.0));</code></fragment>
<fragment name="PointLight"><in name="iSum" type="float3"/><in name="iDiffuse" type="float3"/>
  <in name="iPlace" type="float3"/><in name="iAttenuation" type="float3"/><in name="iPosition" type="float3"/>
  <in name="iNormal" type="float3"/><in name="iMaterial" type="float3"/><out name="oSum" type="float3"/>
  <code>vec3 way = iPlace - iPosition;
  float far = length(way);
  float fading = 1.0 / max(dot(iAttenuation, vec3(1.0, far, far * far)), 0.0001);
  oSum = iSum + iMaterial * iDiffuse * (max(dot(iNormal, way / max(far, 0.0001)), 0.0) * min(fading, 1.0));</code>
</fragment>
<fragment name="Fog"><in name="iPosition" type="float3"/><in name="iEye" type="float3"/>
  <in name="iDirection" type="float3"/><in name="iNearFar" type="float2"/><out name="oFog" type="float"/>
  <code>oFog = clamp((dot(iPosition - iEye, iDirection) - iNearFar.x) / max(iNearFar.y - iNearFar.x, 0.0001), 0.0, 1.0);
  </code></fragment>
<fragment name="Multiply"><in name="iA" type="float4"/><in name="iB" type="float4"/><out name="oValue" type="float4"/>
  <code>oValue = iA * iB;</code></fragment>
<fragment name="Add"><in name="iA" type="float3"/><in name="iB" type="float3"/><out name="oValue" type="float3"/>
  <code>oValue = iA + iB;</code></fragment>
<fragment name="Join"><in name="iColor" type="float3"/><in name="iAlpha" type="float"/><out name="oValue" type="float4"/>
  <code>oValue = vec4(iColor, iAlpha);</code></fragment>
<fragment name="Alpha"><in name="iColor" type="float4"/><out name="oAlpha" type="float"/>
  <code>oAlpha = iColor.a;</code></fragment>
<fragment name="MoveTexture"><in name="iPlace" type="float2"/><in name="iMatrix" type="float4x4"/>
  <out name="oPlace" type="float2"/>
  <code>oPlace = vec2(dot(iMatrix[0].xyz, vec3(iPlace, 1.0)), dot(iMatrix[1].xyz, vec3(iPlace, 1.0)));</code></fragment>
<fragment name="Texture"><in name="iPlace" type="float2"/><in name="iSampler" type="sampler"/>
  <out name="oColor" type="float4"/><code>oColor = texture(iSampler, iPlace);</code></fragment>
<fragment name="Detail"><in name="iColor" type="float4"/><in name="iDetail" type="float4"/><out name="oColor" type="float4"/>
  <code>oColor = vec4(iColor.rgb * iDetail.rgb * 2.0, iColor.a);</code></fragment>
<fragment name="Glow"><in name="iColor" type="float4"/><in name="iGlow" type="float4"/><out name="oColor" type="float4"/>
  <code>oColor = vec4(iColor.rgb + iGlow.rgb, iColor.a);</code></fragment>
<fragment name="Decal"><in name="iColor" type="float4"/><in name="iTexture" type="float4"/><out name="oColor" type="float4"/>
  <code>oColor = vec4(mix(iColor.rgb, iTexture.rgb, iTexture.a), iColor.a);</code></fragment>
<fragment name="Mist"><in name="iColor" type="float4"/><in name="iMist" type="float3"/><in name="iAmount" type="float"/>
  <out name="oColor" type="float4"/><code>oColor = vec4(mix(iColor.rgb, iMist, iAmount), iColor.a);</code></fragment>
</fragments>)";

NiStandardMaterial& NiStandardMaterial::Get()
{
    static const NiFixedString name = "NiStandardMaterial";
    // The look-up comes before the building, so that later calls answer the registered material
    // and do not read the fragments again.
    if (NiMaterial* known = GetMaterial(name))
        return static_cast<NiStandardMaterial&>(*known);
    const NiPointer<NiFragmentLibrary> library = new NiFragmentLibrary;
    library->Read(kFragments);
    return *new NiStandardMaterial(name, library); // the registry owns it
}

using Bits = NiMaterialBits;
// Each entry gives a word, its first bit and a width, which is left out for single bits. The
// ranges must not overlap: kSource takes bits 2 and 3, kUnlit bit 4, kApply bits 5 and 6. Four
// bits for each kind of light leave room for counts up to 15.
static constexpr Bits kSkinned = { 0, 0 }, kNormals = { 0, 1 }, kSource = { 0, 2, 2 }, kUnlit = { 0, 4 },
                      kApply = { 0, 5, 2 }, kFog = { 0, 7 }, kDirectional = { 0, 8, 4 }, kPoint = { 0, 12, 4 },
                      kAdds = { 0, 16 };
// For each map of these four: is it there, is it moved, its coordinate set.
static constexpr NiTexturingProperty::Slot kMaps[] = { NiTexturingProperty::Base, NiTexturingProperty::Dark,
    NiTexturingProperty::Detail, NiTexturingProperty::Glow };
// Adding a map's index leads to that map's own field, so each group needs room for four: presence
// in bits 0 to 3, movement in bits 4 to 7, and from bit 8 on three bits a map for a coordinate set
// from 0 to 7.
static constexpr Bits kMapPresent = { 1, 0 }, kMapMoved = { 1, 4 }, kMapSet = { 1, 8, 3 };

// Light that is added to the picture fades in the fog, but takes no colour from it: a spark would be a square of that.
static void RecordFog(const NiPropertyState& properties, NiMaterialDescriptor& out)
{
    using Factor = NiAlphaProperty::Factor;
    const NiAlphaProperty& alpha = *properties.GetAlpha();
    const auto followsAlpha = [](Factor factor)
    { return factor == Factor::SourceAlpha || factor == Factor::InverseSourceAlpha; };
    // With a destination factor of One the picture behind stays whole and the drawn colour comes
    // on top.
    const bool adds = alpha.IsBlending() && alpha.GetDestination() == Factor::One;
    // Fog needs a surface that is opaque, additive or blended by its alpha. SourceAlpha with
    // InverseSourceAlpha gets kFog alone, SourceAlpha with One gets kFog and kAdds, and a blend
    // that multiplies two colours gets neither.
    if (!properties.GetFog()->IsOn() ||
        (alpha.IsBlending() && !adds && !followsAlpha(alpha.GetSource()) && !followsAlpha(alpha.GetDestination())))
        return;
    out.Set(kFog);
    out.Set(kAdds, adds);
}

// Records just what changes the shape of the programs. Colours, matrices and the values of lights
// stay out, since the programs read them as constants. A new feature that alters the graph needs a
// bit here, or meshes with and without it would have the same descriptor.
bool NiStandardMaterial::GenerateDescriptor(const NiMaterialInput& input, NiMaterialDescriptor& out)
{
    static const NiFixedString name = "NiStandardMaterial";
    out.name = name.CStr();
    NiMeshDrawData& notes = input.mesh.GetDrawData();
    // Must come before the notes are read: normals, colours and coordinate sets below are taken
    // from them.
    notes.Refresh(input.mesh);
    const NiPropertyState& properties = input.properties;

    out.Set(kSkinned, input.mesh.GetSkin() != nullptr);
    out.Set(kNormals, notes.hasNormals);
    const NiVertexColorProperty* colors = properties.GetVertexColor();
    // Each source but Ignore makes the vertex program read the Color input, so one is recorded
    // only for a mesh that has colours.
    if (notes.hasColors)
        // Where nobody says what vertex colours are for, they are the surface's.
        out.Set(kSource, uint32_t(colors == NiPropertyState::GetDefault()->GetVertexColor()
                                      ? NiVertexColorProperty::Source::AmbientDiffuse
                                      : colors->GetSource()));
    out.Set(kUnlit, colors->GetLighting() == NiVertexColorProperty::Lighting::Emissive);
    RecordFog(properties, out);
    // Holds for meshes without a texturing property; the others bring their own value below.
    out.Set(kApply, uint32_t(NiTexturingProperty::Apply::Modulate));
    if (const NiTexturingProperty* texturing = properties.GetTexturing())
    {
        out.Set(kApply, uint32_t(texturing->GetApply()));
        for (int i = 0; i < int(std::size(kMaps)); i++)
            if (const NiTextureMap* map = texturing->GetMap(kMaps[i]); map && notes.texCoordSets)
            {
                out.Set(kMapPresent + i);
                out.Set(kMapMoved + i, map->hasTransform);
                // A map that asks for a set the mesh lacks gets the last one: with two sets, a
                // request for set 3 becomes set 1. The test of texCoordSets above keeps the
                // subtraction from wrapping round at zero.
                out.Set(kMapSet + i, std::min<uint32_t>(map->coordinateSet, notes.texCoordSets - 1u));
            }
    }
    // Light by vertex needs normals. Without them no light is counted, and the vertex program
    // takes its branch for unlit surroundings.
    if (input.effects && notes.hasNormals)
    {
        uint32_t directional = 0, point = 0;
        for (const NiLight* light : input.effects->ChooseFor(input.mesh.GetWorldBound()))
        {
            directional += light->GetType().IsKindOf(NiDirectionalLight::kType);
            // A spot light derives from NiPointLight and so counts as a point light. A light of
            // neither kind raises neither count.
            point += light->GetType().IsKindOf(NiPointLight::kType);
        }
        out.Set(kDirectional, directional);
        out.Set(kPoint, point);
    }
    return true;
}

bool NiStandardMaterial::GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes)
{
    // One pass is enough, as all maps and lights are combined in one pair of programs.
    passes.push_back({ descriptor, {} });
    return true;
}

bool NiStandardMaterial::BuildVertexProgram(const NiPassDescriptor& descriptor, NiShaderGraph& graph)
{
    const NiMaterialDescriptor& pass = descriptor.material;
    using Source = NiConstantSource;
    // Both ways lead to world space, where lights, eye and fog are reckoned too. BoneMatrix
    // derives the fourth weight from the other three: 0.5, 0.3 and 0.1 leave 0.1. Bone 2 begins at
    // palette row 6. The blended rows are transposed at the end because mat4 takes columns.
    NiShaderValue matrix = pass[kSkinned]
                               ? graph.Call("BoneMatrix", { { "iWeights", graph.Input("BlendWeights", "float4") },
                                                              { "iBones", graph.Input("BlendIndices", "int4") },
                                                              { "iPalette", graph.Palette() } })["oMatrix"]
                               : graph.Constant(Source::World);
    // The world position is kept apart from the projected one, since point lights and fog need it
    // further down.
    const NiShaderValue position = graph.Call(
        "Transform", { { "iPosition", graph.Input("Position", "float4") }, { "iMatrix", matrix } })["oPosition"];
    graph.Output("Position", "float4",
        graph.Call(
            "Transform", { { "iPosition", position }, { "iMatrix", graph.Constant(Source::ViewProj) } })["oPosition"]);

    // The surface's own colour, by material or by vertex.
    const auto colors = NiVertexColorProperty::Source(pass[kSource]);
    // This colour goes into the lights as iMaterial, which scales ambient and diffuse light alike.
    const NiShaderValue diffuse = colors == NiVertexColorProperty::Source::AmbientDiffuse
                                      ? graph.Input("Color", "float4")
                                      : graph.Constant(Source::MaterialDiffuse);
    const NiShaderValue emissive = colors == NiVertexColorProperty::Source::Emissive
                                       ? graph.Input("Color", "float3")
                                       : graph.Constant(Source::MaterialEmissive);
    const uint32_t directional = pass[kDirectional], point = pass[kPoint];
    NiShaderValue sum = emissive;
    // Here the counted lights are passed over. The sum stays the emissive colour, of the material
    // or the vertex, unless the vertex colours belong to the surface.
    if (pass[kUnlit])
    {
        if (colors == NiVertexColorProperty::Source::AmbientDiffuse)
            sum = diffuse; // no light is to change the colours: they are seen as they are
    }
    else if (directional + point == 0)
    {
        // With no light counted, the surface shows as if fully lit: emissive 0.1 and diffuse 0.6
        // give 0.7.
        if (colors != NiVertexColorProperty::Source::Emissive) // sparks bring all their light along
            sum = graph.Call("Add", { { "iA", emissive }, { "iB", diffuse } })["oValue"];
    }
    else
    {
        // The same matrix as for the position, so normals follow the bones. The fragment drops the
        // translation and normalizes away the scale.
        const NiShaderValue normal =
            graph.Call("Turn", { { "iNormal", graph.Input("Normal", "float3") }, { "iMatrix", matrix } })["oNormal"];
        // The counts are fixed in the descriptor, so the loop unrolls into a chain of calls, each
        // taking the sum of the one before. The index i picks the light's constants.
        for (uint8_t i = 0; i < directional; i++)
            sum =
                graph.Call("DirectionalLight", { { "iSum", sum }, { "iAmbient", graph.Constant(Source::DirAmbient, i) },
                                                   { "iDiffuse", graph.Constant(Source::DirDiffuse, i) },
                                                   { "iDirection", graph.Constant(Source::DirWorldDirection, i) },
                                                   { "iNormal", normal }, { "iMaterial", diffuse } })["oSum"];
        // The fragment caps the fading at 1. With attenuation (0, 0.1, 0) a light at distance 20
        // counts half, while at distance 5 the quotient 2 is cut to 1.
        for (uint8_t i = 0; i < point; i++)
            sum = graph.Call(
                "PointLight", { { "iSum", sum }, { "iDiffuse", graph.Constant(Source::PointDiffuse, i) },
                                  { "iPlace", graph.Constant(Source::PointPosition, i) },
                                  { "iAttenuation", graph.Constant(Source::PointAttenuation, i) },
                                  { "iPosition", position }, { "iNormal", normal }, { "iMaterial", diffuse } })["oSum"];
        // General ambient light borrows the directional fragment. The zero diffuse colour cancels
        // the term with the direction, so the normal merely fills that input, and material times
        // ambient remains.
        sum = graph.Call(
            "DirectionalLight", { { "iSum", sum }, { "iAmbient", graph.Constant(Source::AmbientLight) },
                                    { "iDiffuse", graph.Literal("float3", "(0.0)") }, { "iDirection", normal },
                                    { "iNormal", normal }, { "iMaterial", diffuse } })["oSum"];
    }
    // The material's alpha is read from the fourth component of its emissive constant.
    const NiShaderValue materialAlpha =
        graph.Call("Alpha", { { "iColor", graph.Constant(Source::MaterialEmissive) } })["oAlpha"];
    NiShaderValue light = graph.Call("Join", { { "iColor", sum }, { "iAlpha", materialAlpha } })["oValue"];
    if (colors != NiVertexColorProperty::Source::Ignore)
    {
        const NiShaderValue alpha = graph.Call("Alpha", { { "iColor", graph.Input("Color", "float4") } })["oAlpha"];
        // White with the vertex alpha leaves the colour alone and scales only alpha: a material
        // alpha of 0.5 and a vertex alpha of 0.5 give 0.25.
        const NiShaderValue fade =
            graph.Call("Join", { { "iColor", graph.Literal("float3", "(1.0)") }, { "iAlpha", alpha } })["oValue"];
        light = graph.Call("Multiply", { { "iA", light }, { "iB", fade } })["oValue"];
    }
    graph.Output("Light", "float4", light);

    for (int i = 0; i < int(std::size(kMaps)); i++)
        if (pass[kMapPresent + i])
        {
            // The input is numbered by coordinate set, the output by map. A detail map on set 0
            // reads TexCoord0 and writes Place2, so maps can share a set and still move
            // separately. The transform is chosen by texture slot, not by i.
            NiShaderValue place = graph.Input("TexCoord" + std::to_string(pass[kMapSet + i]), "float2");
            if (pass[kMapMoved + i])
                place = graph.Call("MoveTexture",
                    { { "iPlace", place }, { "iMatrix", graph.Constant(Source::TexTransform, kMaps[i]) } })["oPlace"];
            graph.Output("Place" + std::to_string(i), "float2", place);
        }
    // Depth is measured along the view direction, not as distance from the eye. With fog from 100
    // to 300, a depth of 150 gives 0.25; the result is clamped to 0 to 1.
    if (pass[kFog])
        graph.Output("Fog", "float",
            graph.Call("Fog", { { "iPosition", position }, { "iEye", graph.Constant(Source::EyePos) },
                                  { "iDirection", graph.Constant(Source::EyeDir) },
                                  { "iNearFar", graph.Constant(Source::FogNearFar) } })["oFog"]);
    return true;
}

bool NiStandardMaterial::BuildPixelProgram(const NiPassDescriptor& descriptor, NiShaderGraph& graph)
{
    const NiMaterialDescriptor& pass = descriptor.material;
    // May be called only for a map whose present bit is set, because the vertex program writes its
    // Place output under the same condition.
    const auto sample = [&](int map)
    {
        return graph.Call("Texture", { { "iPlace", graph.Input("Place" + std::to_string(map), "float2") },
                                         { "iSampler", graph.Sampler(kMaps[map]) } })["oColor"];
    };
    NiShaderValue color = graph.Input("Light", "float4");
    if (pass[kMapPresent])
    {
        const NiShaderValue base = sample(0);
        // Replace discards the light with its alpha. Decal lays the texture over the light by the
        // texture's alpha and keeps the light's own alpha. Modulate multiplies all four
        // components.
        switch (NiTexturingProperty::Apply(pass[kApply]))
        {
            case NiTexturingProperty::Apply::Replace: color = base; break;
            case NiTexturingProperty::Apply::Decal:
                color = graph.Call("Decal", { { "iColor", color }, { "iTexture", base } })["oColor"];
                break;
            case NiTexturingProperty::Apply::Modulate:
                color = graph.Call("Multiply", { { "iA", color }, { "iB", base } })["oValue"];
                break;
        }
    }
    if (pass[kMapPresent + 1])
        color = graph.Call("Multiply", { { "iA", color }, { "iB", sample(1) } })["oValue"];
    // The fragment doubles the product, so a detail value of 0.5 leaves the colour as it is, and
    // others darken or brighten it.
    if (pass[kMapPresent + 2])
        color = graph.Call("Detail", { { "iColor", color }, { "iDetail", sample(2) } })["oColor"];
    // Added after the multiplying maps, so that neither light nor dark map dims the glow.
    if (pass[kMapPresent + 3])
        color = graph.Call("Glow", { { "iColor", color }, { "iGlow", sample(3) } })["oColor"];
    // Comes last, so that the glow fades as well. Additive surfaces fade to black, which adds
    // nothing to the picture: at a fog of 0.25 three quarters of their colour remain. Alpha is
    // unchanged.
    if (pass[kFog])
        color = graph.Call("Mist", { { "iColor", color },
                                       { "iMist", pass[kAdds] ? graph.Literal("float3", "(0.0)")
                                                              : graph.Constant(NiConstantSource::FogColor) },
                                       { "iAmount", graph.Input("Fog", "float") } })["oColor"];
    graph.Output("Color", "float4", color);
    return true;
}
