// Draws every lit, textured object that has no shader of its own: scenery, buildings and, through its children,
// characters and terrain. Light is reckoned by vertex; the pixel program joins textures, shadows, glow and fog. The
// fragments are those of Shaders\Fragments.xml. Children change single steps.
#pragma once

#include "scenegraph/NiShaderGraph.h"
#include "scenegraph/NiStandardMaterial.h"
#include "scenegraph/NiTextureSlot.h"

class NDefaultMaterial : public NiStandardMaterial
{
    NI_ABSTRACT(NDefaultMaterial, NiStandardMaterial);

public:
    explicit NDefaultMaterial(NiFragmentLibrary* library) : NDefaultMaterial("NDefaultMaterial", library) {}

    // Places in the descriptor.
    using Bits = NiMaterialBits;
    static constexpr Bits kTransform = { 0, 0, 2 }, kNormals = { 0, 2, 2 }, kSpecular = { 0, 4 },
                          kVertexColors = { 0, 5 }, kColorSource = { 0, 6, 2 }, kLighting = { 0, 8 },
                          kLitTexturing = { 0, 9 }, kFog = { 0, 10, 2 }, kTexCoordSets = { 0, 12, 3 },
                          kParallaxMap = { 0, 15 }, kBaseMap = { 0, 16 }, kNormalMap = { 0, 17 }, kDarkMap = { 0, 20 },
                          kDetailMap = { 0, 21 }, kBumpMap = { 0, 22 }, kGlossMap = { 0, 23 }, kGlowMap = { 0, 24 },
                          kShaderMaps = { 0, 28 }, // five, into the next word
        kDecals = { 1, 1, 2 }, kPointLights = { 1, 4, 4 }, kSpotLights = { 1, 8, 4 }, kDirectionalLights = { 1, 12, 4 },
                          kShadowMaps = { 2, 0, 2 }, kSoftShadows = { 2, 2 },
                          // Of the k-th texture in use: the coordinate set, and whether it is moved.
        kCoordinates = { 2, 8, 4 }, kFadedAndBlending = { 3, 24 }, kFaded = { 3, 25 }, kCharacterAlpha = { 3, 26 },
                          kCharacterBrighten = { 3, 27 };
    static constexpr int kMaxCoordinates = 12, kMaxSpotAndPointLights = 8;

    // Public, so that it can be looked at without drawing.
    bool GenerateDescriptor(const NiMaterialInput& input, NiMaterialDescriptor& descriptor) override;
    bool GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes) override;

protected:
    NDefaultMaterial(const NiFixedString& name, NiFragmentLibrary* library,
        const NiFixedString& descriptorName = "NDefaultMaterialDescriptor")
        : NiStandardMaterial(name, library), descriptorName(descriptorName)
    {
    }

    bool BuildVertexProgram(const NiPassDescriptor& pass, NiShaderGraph& graph) override;
    bool BuildPixelProgram(const NiPassDescriptor& pass, NiShaderGraph& graph) override;

    // --- Vertex program: what the steps hand to each other ---
    struct VertexState
    {
        const NiPassDescriptor& pass;
        NiShaderGraph& graph;
        NiShaderValue skinTransform, localPosition, worldPosition, viewPosition, normal;
        NiShaderValue emissive, opacity, diffuse, specular, dot, fog;

        uint32_t operator[](Bits bits) const { return pass.material[bits]; }
    };
    virtual void BuildPositionPipeline(VertexState& state);
    void BuildSkinTransform(VertexState& state);
    void LoadLocalPosition(VertexState& state);
    void TransformToWorld(VertexState& state);
    void ProjectPosition(VertexState& state);
    void LoadLocalNormal(VertexState& state);
    void TransformNormalToWorld(VertexState& state);
    void OutputNormalAndEyeVector(VertexState& state);
    void OutputTextureCoordinates(VertexState& state);
    void OutputTextureCoordinates(VertexState& state, std::initializer_list<uint8_t> slots);
    void BuildVertexLightingOutputs(VertexState& state);
    virtual bool UsesVertexColors() const { return true; }
    void ApplyVertexColors(VertexState& state);
    void AccumulateLights(VertexState& state);
    void ComputeFog(VertexState& state);
    void ComputeOpacityFogDot(VertexState& state);
    virtual void AddCullingAlpha(VertexState& state);
    void OutputShadowCoordinates(VertexState& state);
    virtual void AddOutputs(VertexState&) {}

    // --- Pixel program ---
    struct PixelState
    {
        const NiPassDescriptor& pass;
        NiShaderGraph& graph;
        NiShaderValue color, opacity, diffuse, specular, outglow, fog, dot;

        uint32_t operator[](Bits bits) const { return pass.material[bits]; }
    };
    void BuildOutglow(PixelState& state);
    void ReadVertexOutputs(PixelState& state);
    void ApplyBaseMap(PixelState& state);
    virtual void ApplyDarkMap(PixelState& state);
    virtual void ApplyTextureMasks(PixelState&) {}
    virtual void ApplyExtraMaps(PixelState&) {}
    void ApplyShadowIntensity(PixelState& state);
    void AddAmbientAfterShadow(PixelState& state);
    void ApplyLight(PixelState& state);
    virtual void ApplyWarFog(PixelState&) {}
    void ApplyFog(PixelState& state);
    virtual void ApplyBrighten(PixelState&) {}
    void OutputColor(PixelState& state);
    virtual void ComposeFinalColor(PixelState& state);

    // --- Small steps ---
    static NiShaderValue Add(
        NiShaderGraph& graph, const NiShaderValue& a, const NiShaderValue& b); // either may be missing
    static NiShaderValue Multiply(NiShaderGraph& graph, const NiShaderValue& a, const NiShaderValue& b);
    static NiShaderValue Lerp(
        NiShaderGraph& graph, const NiShaderValue& from, const NiShaderValue& to, const NiShaderValue& share);
    // A texture's coordinates as the pixel program gets them.
    static NiShaderValue TexCoord(const PixelState& state, uint8_t slot);
    static NiShaderValue Sample(const PixelState& state, uint8_t slot, NiShaderValue* opacity = nullptr);

private:
    NiFixedString descriptorName;
};
