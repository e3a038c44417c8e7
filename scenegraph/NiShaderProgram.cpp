/*
 * Turns a pair of finished graphs into a program and shares it among equal pairs. Make only stores
 * texts and register lists; GetVariant builds the GPU program when a combination of alpha test and
 * clip plane is first asked for.
 */
#include "scenegraph/NiShaderProgram.h"

#include "scenegraph/NiShaderGraph.h"

#include <unordered_map>

static std::unordered_map<std::string, std::shared_ptr<NiShaderProgram>>& Programs()
{
    static std::unordered_map<std::string, std::shared_ptr<NiShaderProgram>> programs;
    return programs;
}

int NiShaderProgram::GetLocation(std::string_view input)
{
    // The place in this list is the location, so Normal is 3 and reordering moves the streams.
    // TexCoord2 lies two behind kFirstTexCoord.
    static constexpr std::string_view kInputs[] = { "Position", "BlendWeights", "BlendIndices", "Normal", "Color",
        "Binormal", "Tangent" };
    for (size_t i = 0; i < std::size(kInputs); i++)
        if (input == kInputs[i])
            return int(i);
    return kFirstTexCoord + (input.starts_with("TexCoord") ? (input.back() - '0') % kTexCoords : 0);
}

std::shared_ptr<NiShaderProgram> NiShaderProgram::Make(const NiShaderGraph& vertex, const NiShaderGraph& pixel)
{
    const std::string vertexText = vertex.GetText(), pixelText = pixel.GetText();
    // The registers' meaning is not in the text.
    std::string key = vertexText + pixelText;
    for (const NiShaderGraph* graph : { &vertex, &pixel })
    {
        for (const NiShaderConstant& constant : graph->GetConstants())
            key.append({ char(constant.source), char(constant.index), char(constant.firstRegister) })
                .append(constant.name.View())
                .append(1, '\n');
        key.append(graph->GetSamplers().begin(), graph->GetSamplers().end()).append(1, '\n');
    }
    // A reference into the map: a new key gives a null pointer, and filling it below stores the
    // program for later calls.
    auto& known = Programs()[key];
    if (known)
        return known;
    known = std::make_shared<NiShaderProgram>();
    known->vertexConstants = vertex.GetConstants();
    known->pixelConstants = pixel.GetConstants();
    known->samplers = pixel.GetSamplers();
    // GetText writes these names when the graph was asked for the palette or for World.
    known->usesBones = vertexText.find("skinBones") != std::string::npos;
    known->usesPlace = vertexText.find("objectWorld") != std::string::npos;
    known->vertexText = vertexText;
    known->pixelText = pixelText;
    return known;
}

NiShaderProgram::Variant::Variant(const platform::gpu::ProgramText& text)
    : program(text), vertexConstants(program.Find("vertexConstants")), pixelConstants(program.Find("pixelConstants"))
{
}

NiShaderProgram::Variant* NiShaderProgram::GetVariant(bool alphaTest, bool clipPlane)
{
    // The two switches form an index from 0 to 3: the clip plane alone is 2, both are 3.
    auto& variant = variants[alphaTest + 2 * clipPlane];
    if (!variant)
    {
        variant = std::make_unique<Variant>(platform::gpu::ProgramText{ vertexText, pixelText, alphaTest, clipPlane });
        // Unit numbers follow the order of the slots in samplers, as the names in the text do.
        for (size_t unit = 0; unit < samplers.size(); unit++)
            variant->program.SetTextureUnit("sampler" + std::to_string(unit), int32_t(unit));
        variant->program.SetBlock("Bones", kBoneSlot);
    }
    // A variant that failed stays in its place, so it is not built again on each call; the caller
    // gets null.
    return variant->program.IsValid() ? variant.get() : nullptr;
}
