/*
 * Turns a mesh and its render properties into a compact descriptor, and that descriptor into a
 * single pass with its blend states. GenerateDescriptor fills the fields in a fixed order, since
 * later steps read back bits that earlier ones have stored. The program-building methods take
 * their decisions from the descriptor, so whatever changes the shape of a program has to be
 * recorded here. The texture helpers at the end decode the fields again for both programs, and
 * they work only while they walk kTextureOrder just as RecordTextures does.
 */
#include "engine/render/NDefaultMaterial.h"

#include "engine/render/Materials.h"
#include "engine/render/RenderSwitches.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiDynamicEffectState.h"
#include "scenegraph/NiFloatExtraData.h"
#include "scenegraph/NiMeshDrawData.h"
#include "scenegraph/NiRenderer.h"
#include "scenegraph/NiSpotLight.h"

#include <algorithm>
#include <cfloat>

static constexpr float kShadowDistance = 128; // without soft shadows, nothing farther off receives any

// The order in which textures are numbered for their coordinates.
static constexpr uint8_t kTextureOrder[] = { NiTexturingProperty::Parallax, NiTexturingProperty::Base,
    NiTexturingProperty::Normal, NiTexturingProperty::Dark, NiTexturingProperty::Detail, NiTexturingProperty::Bump,
    NiTexturingProperty::Gloss, NiTexturingProperty::Glow, kFirstShaderMapSlot, kFirstShaderMapSlot + 1,
    kFirstShaderMapSlot + 2, kFirstShaderMapSlot + 3, kFirstShaderMapSlot + 4, NiTexturingProperty::Decal0,
    NiTexturingProperty::Decal1, NiTexturingProperty::Decal2 };

// The fallback is returned both when there is no data and when GetConstant reports failure. The
// array starts uninitialised and is not read in either case.
static float FirstNumber(const NiExtraData* data, float otherwise)
{
    float value[16];
    return data && data->GetConstant(value) ? value[0] : otherwise;
}

// Stores 1 for ZLinear and 2 for RangeSquared; other modes store 0, which the programs treat as no
// fog. A blending object keeps its fog when at least one factor follows the source alpha; if
// neither does, the function leaves before it stores anything.
static void RecordFog(const NiPropertyState& properties, NiMaterialDescriptor& out)
{
    const NiFogProperty& fog = *properties.GetFog();
    const NiAlphaProperty& alpha = *properties.GetAlpha();
    const auto followsAlpha = [](NiAlphaProperty::Factor factor)
    { return factor == NiAlphaProperty::Factor::SourceAlpha || factor == NiAlphaProperty::Factor::InverseSourceAlpha; };
    // What is added to the picture must not add the fog's colour, too.
    if (!GetFogEnabled() || !fog.IsOn() ||
        (alpha.IsBlending() && !followsAlpha(alpha.GetSource()) && !followsAlpha(alpha.GetDestination())))
        return;
    out.Set(NDefaultMaterial::kFog, fog.GetMode() == NiFogProperty::Mode::ZLinear        ? 1
                                    : fog.GetMode() == NiFogProperty::Mode::RangeSquared ? 2
                                                                                         : 0);
}

static void RecordTextures(
    const NiMaterialInput& input, const NiTexturingProperty& texturing, NiMaterialDescriptor& out)
{
    using Material = NDefaultMaterial;
    const uint32_t sets = input.mesh.GetDrawData().texCoordSets;
    // Set before the early return below, because GenerateDescriptor asks for lights only when this
    // bit is on: a mesh without texture coordinates can still be lit.
    out.Set(Material::kLitTexturing, texturing.GetApply() != NiTexturingProperty::Apply::Replace);
    if (!sets)
        return;

    // Reads back what GenerateDescriptor stored. Parallax and normal maps are left out for a mesh
    // without tangents.
    const bool hasTangents = out[Material::kNormals] == 2;
    // The detail slot serves the outglow, so it counts only while that is switched on and the mesh
    // carries a multiplier. A multiplier of -FLT_MAX stands for none.
    const auto isOutglowing = [&]
    {
        const auto* multiplier = input.mesh.GetExtraData<NiFloatExtraData>(GetMaterialNames().outglowMultiplier);
        return GetOutlineGlowEnabled() && multiplier && multiplier->GetValue() != -FLT_MAX;
    };
    // Index of the next coordinate entry. It may advance only for a texture whose bit has been
    // set, because CoordinatesOf finds an entry by counting those bits; a mismatch would shift the
    // entries of the textures that follow.
    int used = 0;
    uint32_t decals = 0;
    for (const uint8_t slot : kTextureOrder)
    {
        const NiTextureMap* map = NiFindTextureMap(&texturing, slot);
        // Twelve entries of four bits run from bit 8 of word 2 to bit 23 of word 3, right up to
        // kFadedAndBlending at bit 24. A thirteenth would run into the fading bits, so further
        // textures are dropped.
        if (!map || used == Material::kMaxCoordinates)
            continue;
        switch (slot)
        {
            case NiTexturingProperty::Parallax:
                if (!hasTangents)
                    continue;
                out.Set(Material::kParallaxMap);
                break;
            case NiTexturingProperty::Normal:
                if (!hasTangents)
                    continue;
                out.Set(Material::kNormalMap);
                break;
            case NiTexturingProperty::Base: out.Set(Material::kBaseMap); break;
            case NiTexturingProperty::Dark: out.Set(Material::kDarkMap); break;
            case NiTexturingProperty::Detail:
                if (!isOutglowing())
                    continue;
                out.Set(Material::kDetailMap);
                break;
            case NiTexturingProperty::Bump: continue; // bends environment maps, which no object has
            case NiTexturingProperty::Gloss:
                // Gloss does nothing but scale the specular light, so without specular it would
                // only use up a coordinate entry.
                if (!out[Material::kSpecular])
                    continue;
                out.Set(Material::kGlossMap);
                break;
            case NiTexturingProperty::Glow: out.Set(Material::kGlowMap); break;
            case NiTexturingProperty::Decal0:
            case NiTexturingProperty::Decal1:
            case NiTexturingProperty::Decal2: out.Set(Material::kDecals, ++decals); break;
            default: out.Set(Material::kShaderMaps + (slot - kFirstShaderMapSlot)); break;
        }
        // A map that asks for a set the mesh lacks gets the last one: with two sets, a request for
        // set 3 becomes 1. The early return above keeps sets - 1 from wrapping round at zero. The
        // 8 marks a transform, so set 1 with a transform is stored as 9.
        const uint32_t set = std::min<uint32_t>(map->coordinateSet, sets - 1);
        out.Set(Material::kCoordinates + used++, set | (map->hasTransform ? 8u : 0u));
    }
    // Seven is the most that the three bits of this field can hold.
    out.Set(Material::kTexCoordSets, std::min(sets, 7u));
}

// Counts the chosen lights by kind and passes over a light that is none of the three.
// AccumulateLights loops over the directional count, so that number decides how many light
// fragments the vertex program contains.
static void RecordLights(const NiDynamicEffectState::Chosen& lights, NiMaterialDescriptor& out)
{
    uint32_t point = 0, spot = 0, directional = 0;
    for (const NiLight* light : lights)
    {
        const NiType& type = light->GetType();
        // The spot test stands before the point test, so that a type that is a kind of both is
        // counted once, as a spot.
        if (type.IsKindOf(NiDirectionalLight::kType))
            directional++;
        else if (type.IsKindOf(NiSpotLight::kType))
            spot++;
        else if (type.IsKindOf(NiPointLight::kType))
            point++;
    }
    out.Set(NDefaultMaterial::kPointLights, point);
    out.Set(NDefaultMaterial::kSpotLights, spot);
    out.Set(NDefaultMaterial::kDirectionalLights, directional);
}

// Stores how many of shader maps 3 and 4 are present. When the mesh is to receive no shadow, both
// fields are left as they were, and the shadow steps of the programs drop out.
static void RecordShadows(const NiMaterialInput& input, const NiTexturingProperty& texturing, NiMaterialDescriptor& out)
{
    uint32_t maps = 0;
    for (const size_t map : { 3, 4 })
        maps += texturing.GetShaderMap(map) != nullptr;
    if (!maps || !IsInShadowColumn(input.mesh.GetWorldBound()))
        return;
    if (!GetSoftShadows())
    {
        // Whatever pass is drawn: the frame's own camera decides.
        const NiCamera* camera = input.renderer.GetMainCamera();
        const NiPoint3 eye = camera ? camera->GetWorldTranslate() : input.renderer.GetEyePosition();
        const NiBound& bound = input.mesh.GetWorldBound();
        // Measures to the near side of the bounding sphere: a mesh 150 away with a radius of 30
        // counts as 120 and still receives shadows. Written as a negated less-than, the test also
        // turns away a distance that is not a number.
        if (!((bound.center - eye).Length() - bound.radius < kShadowDistance))
            return;
    }
    out.Set(NDefaultMaterial::kShadowMaps, maps);
    out.Set(NDefaultMaterial::kSoftShadows, GetSoftShadows());
}

// The fog, alpha, vertex colour and specular properties must be present. Texturing and effects may
// be null: the first leaves the object without maps, the second without lights and shadows.
bool NDefaultMaterial::GenerateDescriptor(const NiMaterialInput& input, NiMaterialDescriptor& out)
{
    out.name = descriptorName.CStr();
    NiMeshDrawData& notes = input.mesh.GetDrawData();
    // Comes first, because the tangents, normals, colours and coordinate sets used below are read
    // from these notes.
    notes.Refresh(input.mesh);
    const NiPropertyState& properties = input.properties;

    out.Set(kTransform, input.mesh.GetSkin() != nullptr);
    // 2 for tangents, 1 for normals alone, 0 for neither. This and kSpecular must be stored before
    // RecordTextures runs, which reads both to decide on the normal, parallax and gloss maps.
    out.Set(kNormals, notes.hasTangents ? 2 : notes.hasNormals);
    out.Set(kVertexColors, notes.hasColors);
    const NiVertexColorProperty& colors = *properties.GetVertexColor();
    if (notes.hasColors)
        out.Set(kColorSource, uint32_t(colors.GetSource()));
    out.Set(kLighting, uint32_t(colors.GetLighting()));
    out.Set(kSpecular, properties.GetSpecular()->IsOn());
    RecordFog(properties, out);

    // Missing data reads as 1, which is not faded. Only the fact of fading goes into the
    // descriptor; the amount reaches the vertex program as g_CullingAlpha, so one program serves
    // all degrees of fading.
    if (FirstNumber(input.mesh.GetExtraData(GetMaterialNames().cullingAlpha), 1) < 1)
    {
        out.Set(kFaded);
        out.Set(kFadedAndBlending, properties.GetAlpha()->IsBlending());
    }
    const NiTexturingProperty* texturing = properties.GetTexturing();
    if (texturing)
        RecordTextures(input, *texturing, out);
    if (input.effects)
    {
        // RecordTextures is what writes kLitTexturing, so this has to come after it.
        if (out[kLitTexturing] && notes.hasNormals)
            RecordLights(input.effects->ChooseFor(input.mesh.GetWorldBound()), out);
        if (GetShadowsEnabled() && texturing && out[kLighting])
            RecordShadows(input, *texturing, out);
    }
    return true;
}

// Returns false and leaves the list alone for a descriptor that does not carry this material's
// name; otherwise appends one pass to what the list already holds.
bool NDefaultMaterial::GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes)
{
    if (descriptor.name != descriptorName.CStr())
        return false;
    NiPassDescriptor pass = { descriptor, {} };
    if (descriptor[kFaded])
    {
        pass.states.SetBlend(true);
        // An object that blends anyway keeps its own factors and only loses opacity. An opaque one
        // has none that suit, so it gets the usual pair: at alpha 0.25 it gives a quarter of the
        // colour and the background three quarters.
        if (!descriptor[kFadedAndBlending])
            pass.states.SetBlendFunctions(platform::gpu::Blend::SourceAlpha, platform::gpu::Blend::InverseSourceAlpha);
        // Fading lowers alpha over the whole surface. With a test against 0.5, say, an object at
        // 0.4 would vanish at once instead of thinning out.
        pass.states.ClearAlphaTest();
        // Otherwise a half-faded object would hide what is drawn behind it later.
        pass.states.SetDepthWrite(false);
    }
    passes.push_back(pass);
    return true;
}

// --- Small steps ---

NiShaderValue NDefaultMaterial::Add(NiShaderGraph& graph, const NiShaderValue& a, const NiShaderValue& b)
{
    // A missing value counts as zero: the other operand comes back as it is and no fragment is
    // added. Sums can therefore start from an empty value; two empty ones give an empty one.
    return !a ? b : !b ? a : graph.Call("AtAddFloat3", { { "iV1", a }, { "iV2", b } })["oV"];
}

// A missing value counts as one. The scalar fragment is chosen only when both operands are float,
// which keeps opacity a scalar; otherwise the float3 fragment is called.
NiShaderValue NDefaultMaterial::Multiply(NiShaderGraph& graph, const NiShaderValue& a, const NiShaderValue& b)
{
    const bool single = a.type == "float" && b.type == "float";
    return !a   ? b
           : !b ? a
                : graph.Call(single ? "AtMultplyFloat" : "AtMultplyFloat3", { { "iV1", a }, { "iV2", b } })["oV"];
}

NiShaderValue NDefaultMaterial::Lerp(
    NiShaderGraph& graph, const NiShaderValue& from, const NiShaderValue& to, const NiShaderValue& share)
{
    return graph.Call("AtLerpFloat3", { { "iV1", from }, { "iV2", to }, { "iInterp", share } })["oV"];
}

// Whether the descriptor holds the texture; the bits stand in no order.
static bool HasTexture(const NiMaterialDescriptor& descriptor, uint8_t slot)
{
    using Material = NDefaultMaterial;
    switch (slot)
    {
        case NiTexturingProperty::Parallax: return descriptor[Material::kParallaxMap];
        case NiTexturingProperty::Base: return descriptor[Material::kBaseMap];
        case NiTexturingProperty::Normal: return descriptor[Material::kNormalMap];
        case NiTexturingProperty::Dark: return descriptor[Material::kDarkMap];
        case NiTexturingProperty::Detail: return descriptor[Material::kDetailMap];
        case NiTexturingProperty::Bump: return descriptor[Material::kBumpMap];
        case NiTexturingProperty::Gloss: return descriptor[Material::kGlossMap];
        case NiTexturingProperty::Glow: return descriptor[Material::kGlowMap];
        case NiTexturingProperty::Decal0: return descriptor[Material::kDecals] > 0;
        case NiTexturingProperty::Decal1: return descriptor[Material::kDecals] > 1;
        case NiTexturingProperty::Decal2: return descriptor[Material::kDecals] > 2;
        default: return descriptor[Material::kShaderMaps + (slot - kFirstShaderMapSlot)];
    }
}

struct TextureCoordinates
{
    uint32_t set = 0;
    bool isMoved = false;
    std::string name; // between the stages
};

// Finds a texture's entry by counting the textures in use before it in kTextureOrder. With only
// base and dark in use, dark is entry 1, and a stored 9 there decodes to set 1, moved. A texture
// that is not in use gets set 0, unmoved.
static TextureCoordinates CoordinatesOf(const NiMaterialDescriptor& descriptor, uint8_t slot)
{
    int used = 0;
    for (const uint8_t other : kTextureOrder)
    {
        if (!HasTexture(descriptor, other))
            continue;
        if (other == slot)
        {
            const uint32_t stored = descriptor[NDefaultMaterial::kCoordinates + used];
            TextureCoordinates found = { stored & 7, (stored & 8) != 0, {} };
            // Textures on one set that are not moved share their coordinates.
            found.name = found.isMoved ? "MovedUV" + std::to_string(slot) : "UV" + std::to_string(found.set);
            return found;
        }
        used++;
    }
    return { 0, false, "UV0" };
}

// The name comes from CoordinatesOf, as it does in the vertex program, so that both stages agree
// on it.
NiShaderValue NDefaultMaterial::TexCoord(const PixelState& state, uint8_t slot)
{
    return state.graph.Input(CoordinatesOf(state.pass.material, slot).name, "float2");
}

// Given an opacity, it picks the fragment that also returns the texture's alpha and multiplies
// that into the caller's value. Without one, the alpha is ignored.
NiShaderValue NDefaultMaterial::Sample(const PixelState& state, uint8_t slot, NiShaderValue* opacity)
{
    const auto sample = state.graph.Call(opacity ? "AtTextureRGBASample" : "AtTextureRGBSample",
        { { "iTexCoord", TexCoord(state, slot) }, { "iSampler", state.graph.Sampler(slot) } });
    if (opacity)
        *opacity = Multiply(state.graph, *opacity, sample["oOpacity"]);
    return sample["oColor"];
}

void NDefaultMaterial::OutputTextureCoordinates(VertexState& state)
{
    // The slots that this class samples at the mesh's own coordinates. Detail is left out because
    // BuildOutglow computes its place itself. A child that samples a further slot must have it
    // output through the overload below.
    OutputTextureCoordinates(state, { NiTexturingProperty::Base, NiTexturingProperty::Dark, NiTexturingProperty::Gloss,
                                        NiTexturingProperty::Glow });
}

void NDefaultMaterial::OutputTextureCoordinates(VertexState& state, std::initializer_list<uint8_t> slots)
{
    for (const uint8_t slot : slots)
    {
        if (!HasTexture(state.pass.material, slot))
            continue;
        const TextureCoordinates place = CoordinatesOf(state.pass.material, slot);
        NiShaderValue value = state.graph.Input("TexCoord" + std::to_string(place.set), "float2");
        // The transform belongs to the texture, not to the set. That is why moved coordinates are
        // named after the slot: two moved maps on one set stay apart.
        if (place.isMoved)
            value = state.graph.Call("AtTransformTexCoord",
                { { "iTexCoord", value },
                    { "iTexTransform", state.graph.Constant(NiConstantSource::TexTransform, slot) } })["oTexCoord"];
        state.graph.Output(place.name, "float2", value);
    }
}
