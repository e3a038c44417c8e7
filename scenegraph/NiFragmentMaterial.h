// A material that writes its programs itself. What counts about a mesh goes into a descriptor, a few words of bits; for
// each descriptor that is new, passes and programs are made, and kept.
#pragma once

#include <array>
#include <unordered_map>

#include "scenegraph/NiFragmentLibrary.h"
#include "scenegraph/NiMaterial.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiPropertyState.h"
#include "scenegraph/NiRenderPass.h"

class NiShaderGraph;

// Four words of bits under the name of the scheme by which they were set.
struct NiMaterialDescriptor
{
    NiFixedString name;
    std::array<uint32_t, 4> words = {};

    uint32_t Get(int word, int first, int count = 1) const
    {
        return words[size_t(word)] >> first & ((1u << count) - 1);
    }
    void Set(int word, int first, int count, uint32_t value)
    {
        const uint32_t mask = ((1u << count) - 1) << first;
        words[size_t(word)] = (words[size_t(word)] & ~mask) | (value << first & mask);
    }
    void Set(int word, int bit, bool value = true) { Set(word, bit, 1, value); }
    bool operator==(const NiMaterialDescriptor&) const = default;
};

struct NiPassDescriptor
{
    NiMaterialDescriptor vertex, pixel;
    NiPassStates states;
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
    virtual bool BuildVertexProgram(const NiMaterialDescriptor& pass, NiShaderGraph& graph) = 0;
    virtual bool BuildPixelProgram(const NiMaterialDescriptor& pass, NiShaderGraph& graph) = 0;
    virtual void ReportFailure(Stage stage, const std::string& reason);

private:
    struct Hash
    {
        size_t operator()(const NiMaterialDescriptor& descriptor) const;
    };

    NiPointer<NiFragmentLibrary> library;
    std::unordered_map<NiMaterialDescriptor, NiRenderPasses, Hash> known;
};
