// A material that writes its programs itself. What counts about a mesh goes into a descriptor, a few words of bits; for
// each descriptor that is new, passes and programs are made, and kept.
#pragma once

#include "scenegraph/NiFragmentLibrary.h"
#include "scenegraph/NiMaterial.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiPropertyState.h"
#include "scenegraph/NiRenderPass.h"

#include <array>
#include <unordered_map>

class NiShaderGraph;

// A place in a descriptor's four words.
struct NiMaterialBits
{
    uint8_t word, first, count = 1;
    constexpr NiMaterialBits operator+(int entry) const // in a row of equal ones
    {
        const int bit = word * 32 + first + entry * count;
        return { uint8_t(bit / 32), uint8_t(bit % 32), count };
    }
};

struct NiMaterialDescriptor
{
    const char* name = ""; // of the scheme by which the bits were set; a pooled text
    std::array<uint32_t, 4> words = {};

    uint32_t operator[](NiMaterialBits bits) const { return words[bits.word] >> bits.first & ((1u << bits.count) - 1); }
    void Set(NiMaterialBits bits, uint32_t value = 1)
    {
        const uint32_t mask = ((1u << bits.count) - 1) << bits.first;
        words[bits.word] = (words[bits.word] & ~mask) | (value << bits.first & mask);
    }
    bool operator==(const NiMaterialDescriptor&) const = default;
};

struct NiPassDescriptor
{
    NiMaterialDescriptor material;
    NiPassStates states;
    int kind = 0; // tells passes with programs of their own apart
};

// What a descriptor is made from.
struct NiMaterialInput
{
    NiMesh& mesh;
    const NiPropertyState& properties;
    const NiDynamicEffectState* effects; // may be null
    const NiRenderer& renderer;
};

class NiFragmentMaterial : public NiMaterial
{
    NI_ABSTRACT(NiFragmentMaterial, NiMaterial);

public:
    enum Stage
    {
        kVertexStage = 0,
        kPixelStage = 1,
    };

    const NiFragmentLibrary& GetLibrary() const { return *library; }
    const NiRenderPasses* GetPasses(NiMesh& mesh, const NiRenderer& renderer) override;

protected:
    NiFragmentMaterial(const NiFixedString& name, NiFragmentLibrary* library);

    // Each answers false when it cannot; the mesh then gets the standard look.
    virtual bool GenerateDescriptor(const NiMaterialInput& input, NiMaterialDescriptor& descriptor) = 0;
    virtual bool GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes) = 0;
    virtual bool BuildVertexProgram(const NiPassDescriptor& pass, NiShaderGraph& graph) = 0;
    virtual bool BuildPixelProgram(const NiPassDescriptor& pass, NiShaderGraph& graph) = 0;
    virtual void ReportFailure(Stage stage, const std::string& reason);

private:
    struct Hash
    {
        size_t operator()(const NiMaterialDescriptor& descriptor) const;
    };

    NiPointer<NiFragmentLibrary> library;
    std::unordered_map<NiMaterialDescriptor, NiRenderPasses, Hash> known;
};
