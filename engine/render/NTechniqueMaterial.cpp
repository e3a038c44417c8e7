/*
 * Builds a vertex and a pixel program out of two library fragments that bear the material's name,
 * with no code for any single look. CallByNames goes through a fragment's inputs and finds a value
 * for each by type and name: samplers first, then what the calling program offers, then the known
 * constants, and last an attribute. The outputs of the vertex fragment are passed on under their
 * own names, which is how the pixel program recognises its inputs.
 */
#include "engine/render/NTechniqueMaterial.h"

#include "scenegraph/NiShaderGraph.h"
#include "scenegraph/NiTextureSlot.h"

#include <algorithm>

// Both halves must exist. The Build methods read the vertex fragment's outputs straight from Find,
// so a name has to pass this test before a material is made of it.
bool NTechniqueMaterial::IsIn(const NiFragmentLibrary& library, const std::string& name)
{
    return library.Find(name + "_Vertex") && library.Find(name + "_Pixel");
}

// Reads the digits that follow a prefix and keeps them within 0 to 15: "3" gives the fourth shader
// map, no digits give the first, and "20" gives the last.
static uint8_t ShaderMapSlot(const char* number)
{
    return uint8_t(kFirstShaderMapSlot + std::clamp(std::atoi(number), 0, 15));
}

static NiShaderValue FindConstant(NiShaderGraph& graph, const std::string& name)
{
    using Source = NiConstantSource;
    static constexpr std::pair<std::string_view, Source> kConstants[] = { { "World", Source::World },
        { "View", Source::View }, { "ViewProj", Source::ViewProj }, { "EyePos", Source::EyePos },
        { "EyeDir", Source::EyeDir }, { "MaterialEmissive", Source::MaterialEmissive },
        { "MaterialAmbient", Source::MaterialAmbient }, { "MaterialDiffuse", Source::MaterialDiffuse },
        { "FogNearFar", Source::FogNearFar }, { "FogColor", Source::FogColor } };
    for (const auto& [known, source] : kConstants)
        if (name == known)
            return graph.Constant(source);
    // Nine letters are skipped to reach the number, so "Transform2" takes the texture transform of
    // shader map 2.
    if (name.starts_with("Transform"))
        return graph.Constant(Source::TexTransform, ShaderMapSlot(name.c_str() + 9));
    // An empty value is no failure; it lets CallByNames go on to an attribute.
    return {};
}

static NiShaderValue FindSampler(NiShaderGraph& graph, const std::string& name)
{
    static constexpr std::pair<std::string_view, NiTexturingProperty::Slot> kSlots[] = {
        { "Base", NiTexturingProperty::Base }, { "Dark", NiTexturingProperty::Dark },
        { "Detail", NiTexturingProperty::Detail }, { "Gloss", NiTexturingProperty::Gloss },
        { "Glow", NiTexturingProperty::Glow }, { "Normal", NiTexturingProperty::Normal }
    };
    for (const auto& [known, slot] : kSlots)
        if (name == known)
            return graph.Sampler(slot);
    // A sampler always gets a slot: "Shader4" means shader map 4, and a name that is not known at
    // all falls back to shader map 0.
    return graph.Sampler(ShaderMapSlot(name.starts_with("Shader") ? name.c_str() + 6 : "0"));
}

// Calls the fragment with everything that its inputs ask for.
template <class F>
static NiShaderGraph::Result CallByNames(
    NiShaderGraph& graph, const NiFragmentLibrary& library, const std::string& name, F findVariable)
{
    std::vector<NiShaderGraph::Argument> arguments;
    if (const auto* fragment = library.Find(name))
        for (const auto& input : fragment->inputs)
        {
            // The type is looked at before the name, so "Normal" as a sampler is the normal map,
            // while with another type it can be the vertex normal.
            NiShaderValue value = input.type == "sampler" ? FindSampler(graph, input.name) : findVariable(input);
            if (!value)
                value = FindConstant(graph, input.name);
            if (!value)
                value = graph.Attribute(input.name, input.type);
            arguments.push_back({ input.name.c_str(), value });
        }
    return graph.Call(name, arguments);
}

bool NTechniqueMaterial::GeneratePasses(const NiMaterialDescriptor& descriptor, std::vector<NiPassDescriptor>& passes)
{
    NiPassDescriptor pass = { descriptor, {} };
    // Only the beginning is compared, so longer names that start this way get the same states.
    if (GetName().View().starts_with("qvr_silhouette"))
    {
        // Only what stands behind something shows, and it hides nothing.
        pass.states.SetDepthCompare(platform::gpu::Compare::Greater);
        pass.states.SetDepthWrite(false);
    }
    passes.push_back(pass);
    return true;
}

bool NTechniqueMaterial::BuildVertexProgram(const NiPassDescriptor&, NiShaderGraph& graph)
{
    const std::string name = std::string(GetName().View()) + "_Vertex";
    const auto result = CallByNames(graph, GetLibrary(), name,
        [&](const NiFragmentLibrary::Parameter& input) -> NiShaderValue
        {
            // Prefixes cover the numbered sets and both blend inputs. A palette is known by its
            // type, whatever its name; anything else returns empty and is looked for among the
            // constants, as "World" is.
            const bool isVertex = input.name == "Position" || input.name == "Normal" || input.name == "Color" ||
                                  input.name.starts_with("TexCoord") || input.name.starts_with("Blend");
            return input.type == "palette" ? graph.Palette()
                   : isVertex              ? graph.Input(input.name, input.type)
                                           : NiShaderValue();
        });
    // ScreenPosition becomes the program's Position; the other outputs keep their names, on which
    // the pixel program relies.
    for (const auto& output : GetLibrary().Find(name)->outputs)
        graph.Output(
            output.name == "ScreenPosition" ? "Position" : output.name, output.type, result[output.name.c_str()]);
    return true;
}

bool NTechniqueMaterial::BuildPixelProgram(const NiPassDescriptor&, NiShaderGraph& graph)
{
    const std::string name = std::string(GetName().View());
    const auto& written = GetLibrary().Find(name + "_Vertex")->outputs;
    const auto result = CallByNames(graph, GetLibrary(), name + "_Pixel",
        [&](const NiFragmentLibrary::Parameter& input) -> NiShaderValue
        {
            // An output of the vertex fragment wins over a constant or attribute of the same name.
            for (const auto& output : written)
                if (output.name == input.name)
                    return graph.Input(input.name, input.type);
            return {};
        });
    graph.Output("Color", "float4", result["Color"]);
    return true;
}
