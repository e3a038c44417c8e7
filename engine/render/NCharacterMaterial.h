// Characters: bodies and hair, dyed through masks, see-through and brightened one by one, and the same with a coloured
// band round them. A mesh carries both forms; only the active one draws.
#pragma once

#include "engine/render/NDefaultMaterial.h"

// Base of the character family. It adds fading, dyeing and brightening by overriding single steps
// of NDefaultMaterial, which keeps the overall course; the derived classes mostly rearrange
// passes.
class NCharacterMaterial : public NDefaultMaterial
{
    NI_ABSTRACT(NCharacterMaterial, NDefaultMaterial);

public:
    explicit NCharacterMaterial(NiFragmentLibrary* library) : NCharacterMaterial("NCharacterMaterial", library) {}

    // Reads the mesh's extra data. The later steps see only the bits set here, so a new effect
    // that changes passes or programs needs its bit here first.
    bool GenerateDescriptor(const NiMaterialInput& input, NiMaterialDescriptor& descriptor) override;
    bool GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes) override;

protected:
    // Derived classes bring their own name but share one descriptor name, as they use the same
    // bits.
    NCharacterMaterial(const NiFixedString& name, NiFragmentLibrary* library)
        : NDefaultMaterial(name, library, "NCharacterMaterialDescriptor")
    {
    }

    void AddCullingAlpha(VertexState& state) override;
    void ApplyTextureMasks(PixelState& state) override;
    void ApplyBrighten(PixelState& state) override;
};

// Armour and glass with light along their rims. It fades by a value of its own.
class NRimMaterial : public NCharacterMaterial
{
    NI_ABSTRACT(NRimMaterial, NCharacterMaterial);

public:
    // Must equal the name in the table of FindOrCreateMaterial, though it differs from the class
    // name.
    explicit NRimMaterial(NiFragmentLibrary* library) : NCharacterMaterial("gameBryo_Rim_shader", library) {}

protected:
    void AddCullingAlpha(VertexState& state) override;
    void AddOutputs(VertexState& state) override;
    void ApplyBrighten(PixelState& state) override;
};

// Hair drawn in four passes, so that blended strands come far side first. Shading is inherited
// unchanged.
class NHairMaterial : public NCharacterMaterial
{
    NI_ABSTRACT(NHairMaterial, NCharacterMaterial);

public:
    explicit NHairMaterial(NiFragmentLibrary* library) : NCharacterMaterial("NHairMaterial", library) {}

    bool GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes) override;
};

// Adds the band as a pass of its own before the body. Only that pass has special programs; the
// body uses the inherited ones.
class NrCharacterEdgeMaterial : public NCharacterMaterial
{
    NI_ABSTRACT(NrCharacterEdgeMaterial, NCharacterMaterial);

public:
    explicit NrCharacterEdgeMaterial(NiFragmentLibrary* library)
        : NrCharacterEdgeMaterial("NrCharacterEdgeMaterial", library)
    {
    }

    bool GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes) override;

protected:
    using NCharacterMaterial::NCharacterMaterial;

    // Stored in each pass and read when programs are built. With two passes the values are also
    // the positions, 0 and 1; edged hair has one kOutline and four kBody passes.
    enum PassKind
    {
        kOutline,
        kBody,
    };

    void BuildPositionPipeline(VertexState& state) override;
    bool BuildVertexProgram(const NiPassDescriptor& pass, NiShaderGraph& graph) override;
    bool BuildPixelProgram(const NiPassDescriptor& pass, NiShaderGraph& graph) override;
};

// Takes the band's programs from its base class and replaces only the passes.
class NrHairEdgeMaterial : public NrCharacterEdgeMaterial
{
    NI_ABSTRACT(NrHairEdgeMaterial, NrCharacterEdgeMaterial);

public:
    explicit NrHairEdgeMaterial(NiFragmentLibrary* library) : NrCharacterEdgeMaterial("NrHairEdgeMaterial", library) {}

    bool GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes) override;
};
