/*
 * Builds the GLSL of one shader stage as text. Inputs, constants, samplers and literals are handed
 * out as typed snippets of code; Call and Output convert such snippets and append statements to
 * the body, so the order of calls is the order of execution. What gets used is noted on the way,
 * and GetText turns the notes into declarations around the body. The vertex stage has to be
 * complete before the pixel stage is built, for the latter reads from a copy of its outputs. The
 * first failure is kept and building goes on.
 */
#include "scenegraph/NiShaderGraph.h"

#include "core/Format.h"
#include "scenegraph/NiShaderConstants.h"
#include "scenegraph/NiShaderProgram.h"

#include <algorithm>
#include <charconv>

// The result serves as a declared type and as a constructor alike. An unknown type becomes vec4.
std::string NiShaderGraph::ToGlsl(const std::string& type)
{
    static constexpr std::pair<std::string_view, std::string_view> kTypes[] = { { "float", "float" },
        { "float2", "vec2" }, { "float3", "vec3" }, { "float4", "vec4" }, { "int4", "ivec4" }, { "float4x4", "mat4" },
        { "sampler", "sampler2D" } };
    for (const auto& [name, glsl] : kTypes)
        if (type == name)
            return std::string(glsl);
    return "vec4";
}

// float3 has six letters and ends in its count, so it gives 3. float4x4, int4 and sampler give 0,
// which tells Convert that they can be neither cut nor filled.
static int FloatCount(const std::string& type)
{
    return type == "float" ? 1 : type.size() == 6 && type.starts_with("float") ? type[5] - '0' : 0;
}

void NiShaderGraph::Fail(const std::string& reason)
{
    // Later failures tend to follow from the first, so that one is kept.
    if (error.empty())
        error = reason;
}

// Shorter values are cut from longer ones, and a number fills a whole vector.
std::string NiShaderGraph::Convert(const NiShaderValue& value, const std::string& type)
{
    const int from = FloatCount(value.type), to = FloatCount(type);
    if (value.type == type)
        return value.code;
    // Equal types have left already, so a matrix or a sampler gets here only where another type
    // was wanted.
    if (!from || !to)
    {
        Fail("a value of the type " + value.type + " stands for one of " + type);
        return value.code;
    }
    if (from > to)
        return "(" + value.code + ")." + std::string("xyzw").substr(0, size_t(to));
    if (from == 1)
        return ToGlsl(type) + "(" + value.code + ")";
    std::string filled = ToGlsl(type) + "(" + value.code;
    // The fourth place gets 1, as a point needs it: a float2 p as a float4 is vec4(p, 0.0, 1.0).
    for (int i = from; i < to; i++)
        filled += i == 3 ? ", 1.0" : ", 0.0";
    return filled + ")";
}

NiShaderValue NiShaderGraph::Input(const std::string& name, const std::string& type)
{
    const auto isSame = [&](const Variable& variable) { return variable.name == name; };
    if (stage == Stage::Pixel)
    {
        // Output sends a vertex stage's Position to gl_Position and does not list it, so the pixel
        // stage reads the built-in window position.
        if (name == "Position")
            return { "gl_FragCoord", "float4" };
        const auto written = std::find_if(vertexOutputs.begin(), vertexOutputs.end(), isSame);
        if (written == vertexOutputs.end())
            return { ToGlsl(type) + "(0.0)", type };
        // Declared with the type that the vertex stage wrote, since both sides must agree; the
        // wanted type is made on reading.
        if (std::none_of(inputs.begin(), inputs.end(), isSame))
            inputs.push_back(*written);
        return { Convert({ "v" + name, written->type }, type), type };
    }
    if (std::none_of(inputs.begin(), inputs.end(), isSame))
        inputs.push_back({ name, type });
    // GetText declares each vertex stream as a vec4, so narrower types are cut here and int4 is
    // cast from floats.
    return { type == "int4" ? "ivec4(a" + name + ")" : Convert({ "a" + name, "float4" }, type), type };
}

void NiShaderGraph::Output(const std::string& name, const std::string& type, const NiShaderValue& value)
{
    if (!value)
        return Fail("no value for the output " + name);
    const std::string code = Convert(value, type);
    // For a pixel stage the name matters only in the failure text above.
    if (stage == Stage::Pixel)
        body += "    outColor = " + code + ";\n";
    else if (name == "Position")
        body += "    gl_Position = " + code + ";\n";
    else
    {
        // An output written twice is declared once, and the later statement wins.
        if (std::none_of(
                outputs.begin(), outputs.end(), [&](const Variable& variable) { return variable.name == name; }))
            outputs.push_back({ name, type });
        body += "    v" + name + " = " + code + ";\n";
    }
}

NiShaderValue NiShaderGraph::AddConstant(NiShaderConstant constant, const std::string& type)
{
    // Source, index and name identify a constant, so asking again shares its registers. ViewProj
    // and then EyePos start at registers 0 and 4, and registerCount ends at 5.
    size_t place = 0;
    while (place < constants.size() &&
           !(constants[place].source == constant.source && constants[place].index == constant.index &&
               constants[place].name == constant.name))
        place++;
    if (place == constants.size())
    {
        constant.firstRegister = registerCount;
        registerCount = uint16_t(registerCount + constant.registers);
        constants.push_back(std::move(constant));
    }
    const std::string array = stage == Stage::Vertex ? "vertexConstants[" : "pixelConstants[";
    const int first = constants[place].firstRegister;
    const auto at = [&](int offset) { return array + std::to_string(first + offset) + "]"; };
    // Each register becomes a column, as the mat4 constructor takes its vectors.
    if (type == "float4x4")
        return { "mat4(" + at(0) + ", " + at(1) + ", " + at(2) + ", " + at(3) + ")", type };
    // Two registers fill the first two columns. The value is then a float4x4, whatever type was
    // asked for.
    if (constants[place].registers == 2)
        return { "mat4(" + at(0) + ", " + at(1) + ", vec4(0.0), vec4(0.0))", "float4x4" };
    return { Convert({ at(0), "float4" }, type), type };
}

NiShaderValue NiShaderGraph::Constant(NiConstantSource source, uint8_t index)
{
    using Source = NiConstantSource;
    NiShaderConstant constant;
    constant.source = source;
    constant.index = index;
    switch (source)
    {
        // Takes no register: objectWorld is a macro that GetText defines from vertex attributes.
        case Source::World: usesWorld = true; return { "objectWorld", "float4x4" };
        case Source::View:
        case Source::ViewProj: constant.registers = 4; return AddConstant(constant, "float4x4");
        case Source::TexTransform: constant.registers = 2; return AddConstant(constant, "float4");
        case Source::MaterialEmissive:
        case Source::PointPosition: return AddConstant(constant, "float4");
        case Source::MaterialPower: return AddConstant(constant, "float");
        case Source::FogNearFar: return AddConstant(constant, "float2");
        default: return AddConstant(constant, "float3");
    }
}

NiShaderValue NiShaderGraph::Attribute(const std::string& name, const std::string& type)
{
    NiShaderConstant constant;
    constant.name = name;
    // The slot is made if there is none, so a value set later is found through the same pointer.
    constant.global = NiShaderConstants::GetSlot(name);
    constant.registers = type == "float4x4" ? 4 : 1;
    // "1.0, 0.5": the rest stays zero.
    const std::string value = library.GetAttributeDefault(name);
    const char* at = value.data();
    const char* end = at + value.size();
    for (float& number : constant.defaultValue)
    {
        while (at != end && (*at == ' ' || *at == ',' || *at == '('))
            at++;
        // On failure from_chars changes neither the number nor the position, so places without a
        // number keep their zero.
        at = std::from_chars(at, end, number).ptr;
    }
    return AddConstant(std::move(constant), type);
}

NiShaderValue NiShaderGraph::Palette()
{
    // Makes GetText declare the block of bones. The value itself is never passed, since Call
    // leaves palette inputs out.
    usesPalette = true;
    return { "skinBones", "palette" };
}

NiShaderValue NiShaderGraph::Sampler(uint8_t slot)
{
    const auto found = std::find(samplers.begin(), samplers.end(), slot);
    // The unit is the slot's place in the list: slot 3 and then slot 0 give sampler0 and sampler1.
    // It is worked out before push_back, which may invalidate the iterator.
    const size_t unit = size_t(found - samplers.begin());
    if (found == samplers.end())
        samplers.push_back(slot);
    return { "sampler" + std::to_string(unit), "sampler" };
}

// "(1.0f, 0.5f)", as the fragments' callers write it, is "vec2(1.0, 0.5)" here.
NiShaderValue NiShaderGraph::Literal(const std::string& type, const std::string& value)
{
    std::string number;
    for (const char c : value)
        if (c != 'f')
            number += c;
    // A lone number gets its own brackets: 0.5f as a float becomes float(0.5).
    return { ToGlsl(type) + (number.starts_with('(') ? number : "(" + number + ")"), type };
}

// Arguments are matched by name but written in the order of the fragment's inputs, then its
// outputs. GetText lists the parameters in the same order, so the two must change together.
NiShaderGraph::Result NiShaderGraph::Call(const std::string& name, std::span<const Argument> arguments)
{
    Result result;
    result.graph = this;
    result.fragment = library.Find(name);
    if (!result.fragment)
    {
        Fail("the fragment library lacks " + name);
        // Without a fragment, each output asked of this result is an empty value, which a later
        // call treats as an argument not given.
        return result;
    }
    if (std::find(used.begin(), used.end(), result.fragment) == used.end())
        used.push_back(result.fragment);
    // The number keeps the locals of two calls to one fragment apart: f0_oPos, then f1_oPos.
    result.prefix = "f" + std::to_string(calls++) + "_";

    std::string call;
    for (const auto& input : result.fragment->inputs)
    {
        if (input.type == "palette")
            continue; // read where it stands
        const auto given = std::find_if(arguments.begin(), arguments.end(),
            [&](const Argument& argument) { return input.name == argument.name && argument.value; });
        if (given != arguments.end())
            call += Convert(given->value, input.type) + ", ";
        else if (!input.defaultValue.empty())
            call += Literal(input.type, input.defaultValue).code + ", ";
        else
            Fail(name + " needs " + input.name);
    }
    for (const auto& output : result.fragment->outputs)
    {
        body += "    " + ToGlsl(output.type) + " " + result.prefix + output.name + ";\n";
        call += result.prefix + output.name + ", ";
    }
    if (call.size() > 2)
        call.resize(call.size() - 2);
    body += "    " + name + "(" + call + ");\n";
    return result;
}

NiShaderValue NiShaderGraph::Result::operator[](const char* output) const
{
    if (!fragment)
        return {};
    for (const auto& known : fragment->outputs)
        if (known.name == output)
            return { prefix + known.name, known.type };
    graph->Fail(fragment->name + " has no output " + output);
    return {};
}

// Whole names only.
static std::string Rename(std::string code, const std::string& from, const std::string& to)
{
    const auto isLetter = [](char c) { return std::isalnum(uint8_t(c)) || c == '_'; };
    for (size_t at = code.find(from); at != std::string::npos; at = code.find(from, at))
    {
        // A match inside a longer name is skipped: iBones does not touch iBonesCount.
        const size_t end = at + from.size();
        if ((at > 0 && isLetter(code[at - 1])) || (end < code.size() && isLetter(code[end])))
            at = end;
        else
        {
            code.replace(at, from.size(), to);
            // Going on behind the new name keeps the search from finding the old name within its
            // own replacement.
            at += to.size();
        }
    }
    return code;
}

// Changes nothing, so it may be called repeatedly, and it does not look at the error. An empty
// register array is left out, as GLSL allows no array of size zero.
std::string NiShaderGraph::GetText() const
{
    std::string text;
    if (registerCount)
        text += Format(
            "uniform vec4 %s[%d];\n", stage == Stage::Vertex ? "vertexConstants" : "pixelConstants", registerCount);
    if (usesWorld)
    {
        for (int row = 0; row < NiShaderProgram::kPlaceRows; row++)
            text += Format("layout(location = %d) in vec4 placeRow%d;\n", NiShaderProgram::kFirstPlaceRow + row, row);
        // The attributes hold rows while mat4 takes columns, hence the transpose; the fixed last
        // row completes the matrix.
        text += "#define objectWorld transpose(mat4(placeRow0, placeRow1, placeRow2, vec4(0.0, 0.0, 0.0, 1.0)))\n";
    }
    if (usesPalette)
        text += Format("layout(std140) uniform Bones { vec4 skinBones[%d]; };\n", int(NiShaderProgram::kBoneRegisters));
    for (size_t unit = 0; unit < samplers.size(); unit++)
        text += Format("uniform sampler2D sampler%d;\n", int(unit));
    for (const Variable& input : inputs)
        text += stage == Stage::Vertex ? Format("layout(location = %d) in vec4 a%s;\n",
                                             NiShaderProgram::GetLocation(input.name), input.name)
                                       : Format("in %s v%s;\n", ToGlsl(input.type), input.name);
    for (const Variable& output : outputs)
        text += Format("out %s v%s;\n", ToGlsl(output.type), output.name);
    // GLSL wants functions declared before main calls them. Each fragment is in the list once,
    // however often it was called.
    for (const auto* fragment : used)
    {
        std::string parameters, code = fragment->code;
        // A palette is no parameter: its name in the code is replaced by the block's array,
        // matching the argument that Call leaves out.
        for (const auto& input : fragment->inputs)
            if (input.type == "palette")
                code = Rename(code, input.name, "skinBones");
            else
                parameters += ToGlsl(input.type) + " " + input.name + ", ";
        for (const auto& output : fragment->outputs)
            parameters += "out " + ToGlsl(output.type) + " " + output.name + ", ";
        if (parameters.size() > 2)
            parameters.resize(parameters.size() - 2);
        text += "void " + fragment->name + "(" + parameters + ")\n{\n" + code + "\n}\n";
    }
    return text + "void main()\n{\n" + body + "}\n";
}
