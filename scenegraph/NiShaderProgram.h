// The two stages of a shader program with the list of what each draw must tell them. Equal texts share one program.
#pragma once

#include "platform/Gpu.h"
#include "scenegraph/NiShaderConstant.h"

#include <memory>
#include <string>

class NiShaderGraph;

class NiShaderProgram
{
public:
    // Bones, or the places of objects that are drawn together: three registers each.
    static constexpr size_t kBlockEntries = 256, kBlockRegisters = 3 * kBlockEntries;
    static constexpr int32_t kBlockSlot = 0;
    static constexpr int kFirstTexCoord = 7, kTexCoords = 8;

    // Where a vertex program reads its inputs.
    static int GetLocation(std::string_view input);

    static std::shared_ptr<NiShaderProgram> Make(const NiShaderGraph& vertex, const NiShaderGraph& pixel);

    // The same program with and without alpha test and clip plane, which cost time where nobody needs them, and for one
    // object or many.
    struct Variant
    {
        explicit Variant(const platform::gpu::ProgramText& text);

        platform::gpu::Program program;
        const platform::gpu::Program::Uniform *vertexConstants, *pixelConstants, *world;
        std::vector<float> vertexSent, pixelSent; // what the program holds
    };
    Variant* GetVariant(
        bool alphaTest, bool clipPlane, bool instanced); // null, with a log line, when the card refuses it

    std::vector<NiShaderConstant> vertexConstants, pixelConstants;
    std::vector<uint8_t> samplers; // texture slot of each unit
    bool usesBones = false;

private:
    std::string vertexText, pixelText;
    std::unique_ptr<Variant> variants[8];
};
