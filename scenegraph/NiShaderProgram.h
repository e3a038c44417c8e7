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
    static constexpr size_t kBoneRegisters = 3 * 256;
    static constexpr int32_t kBoneSlot = 0;
    // The last of a card's sixteen inputs are the rows of an object's place: so like objects are drawn together.
    static constexpr int kFirstTexCoord = 7, kTexCoords = 6, kFirstPlaceRow = 13, kPlaceRows = 3;

    // Where a vertex program reads its inputs.
    static int GetLocation(std::string_view input);

    static std::shared_ptr<NiShaderProgram> Make(const NiShaderGraph& vertex, const NiShaderGraph& pixel);

    // The same program with and without alpha test and clip plane, which cost time where nobody needs them.
    struct Variant
    {
        explicit Variant(const platform::gpu::ProgramText& text);

        platform::gpu::Program program;
        const platform::gpu::Program::Uniform *vertexConstants, *pixelConstants;
        std::vector<float> vertexSent, pixelSent; // what the program holds
    };
    Variant* GetVariant(bool alphaTest, bool clipPlane); // null, with a log line, when the card refuses it

    std::vector<NiShaderConstant> vertexConstants, pixelConstants;
    std::vector<uint8_t> samplers; // texture slot of each unit
    bool usesBones = false, usesPlace = false;

private:
    std::string vertexText, pixelText;
    std::unique_ptr<Variant> variants[4];
};
