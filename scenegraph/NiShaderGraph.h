// Puts one stage of a shader program together from library fragments. Values flow forwards only: each call answers
// values that later calls take.
//
//     auto position = graph.Input("Position", "float4");
//     auto world = graph.Call("AtTransformPosition", { { "iPos", position }, { "iMatrix", graph.Constant(World) }
//     })["oPos"]; graph.Output("Position", "float4", projected);
//
// A fragment that the library lacks, or an output that it does not have, marks the graph as failed; go on regardless
// and ask at the end.
#pragma once

#include "scenegraph/NiFragmentLibrary.h"
#include "scenegraph/NiShaderConstant.h"

#include <initializer_list>
#include <span>
#include <string>
#include <vector>

struct NiShaderValue
{
    std::string code, type; // GLSL; an empty type: no value
    explicit operator bool() const { return !type.empty(); }
};

class NiShaderGraph
{
public:
    enum class Stage
    {
        Vertex,
        Pixel,
    };

    NiShaderGraph(Stage stage, const NiFragmentLibrary& library) : stage(stage), library(library) {}

    // A vertex program's inputs are the mesh's streams: Position, Normal, Binormal, Tangent, Color, BlendWeights,
    // BlendIndices, TexCoord0 … 7. A pixel program's are the vertex program's outputs; one that is not there reads as
    // zero.
    NiShaderValue Input(const std::string& name, const std::string& type);
    void Output(const std::string& name, const std::string& type, const NiShaderValue& value);

    NiShaderValue Constant(NiConstantSource source, uint8_t index = 0);
    NiShaderValue Attribute(const std::string& name, const std::string& type);
    NiShaderValue Palette(); // of the bones, for fragments that carry vertices
    NiShaderValue Sampler(uint8_t slot);
    NiShaderValue Literal(const std::string& type, const std::string& value); // "(1.0f, 0.5f)"

    struct Argument
    {
        const char* name;
        NiShaderValue value;
    };
    class Result
    {
    public:
        NiShaderValue operator[](const char* output) const;

    private:
        friend class NiShaderGraph;
        NiShaderGraph* graph;
        std::string prefix;
        const NiFragmentLibrary::Fragment* fragment = nullptr;
    };
    Result Call(const std::string& fragment, std::initializer_list<Argument> arguments)
    {
        return Call(fragment, std::span(arguments.begin(), arguments.size()));
    }
    Result Call(const std::string& fragment, std::span<const Argument> arguments);

    void Fail(const std::string& reason);
    bool HasFailed() const { return !error.empty(); }
    const std::string& GetError() const { return error; }

    // The finished stage. A pixel program's text needs the outputs of its vertex program.
    std::string GetText() const;
    void SetVertexOutputs(const NiShaderGraph& vertex) { vertexOutputs = vertex.outputs; }
    const std::vector<NiShaderConstant>& GetConstants() const { return constants; }
    const std::vector<uint8_t>& GetSamplers() const { return samplers; } // slots, in the order of texture units

private:
    struct Variable
    {
        std::string name, type;
    };
    static std::string ToGlsl(const std::string& type);
    std::string Convert(const NiShaderValue& value, const std::string& type);
    NiShaderValue AddConstant(NiShaderConstant constant, const std::string& type);

    Stage stage;
    const NiFragmentLibrary& library;
    std::vector<Variable> inputs, outputs, vertexOutputs;
    std::vector<NiShaderConstant> constants;
    std::vector<uint8_t> samplers;
    std::vector<const NiFragmentLibrary::Fragment*> used;
    std::string body, error;
    uint16_t registerCount = 0;
    uint32_t calls = 0;
    bool usesPalette = false, usesWorld = false;
};
