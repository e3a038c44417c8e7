/*
 * Builds OpenGL programs from a caller's vertex and pixel text and feeds them their uniforms. The
 * constructor wraps each text in fixed heads and tails, compiles and links the two, then lists the
 * active uniforms with location, type and size. Find looks a name up in that list, and Set uses
 * the entry to clamp or pad the caller's bytes before Send picks the matching OpenGL call.
 * UseProgram keeps the shared record of bound objects true, which is why Set goes through it
 * before it sends. A refused program keeps a zero handle, an empty list and a text in error.
 */
#include "core/Log.h"
#include "platform/GpuInner.h"

#include <algorithm>
#include <cstring>
#include <utility>

namespace platform::gpu
{
    namespace
    {
        // Cards that cannot gather the four texels round a place give the nearest one four times.
        constexpr std::string_view kPixelHead = "#version 330 core\n"
                                                "#extension GL_ARB_texture_gather : enable\n"
                                                "#ifndef GL_ARB_texture_gather\n"
                                                "#define textureGather(map, at) texture(map, at).rrrr\n"
                                                "#endif\n";

        // Every program keeps the header's conventions through these tails alone.
        constexpr std::string_view kVertexHead = "#version 330 core\n"
                                                 "#define main deviceMain\n";
        // The head has renamed the caller's main to deviceMain. The name is given back here so
        // that the wrapper can be the real entry point and work on the finished position.
        constexpr std::string_view kVertexTail = "\n#undef main\n"
                                                 "void main()\n"
                                                 "{\n"
                                                 "    deviceMain();\n";
        // Measured before kVertexEnd changes the position, so the plane is meant in the clip space
        // that the caller's text writes. A negative distance is cut away.
        constexpr std::string_view kVertexPlane = "    gl_ClipDistance[0] = dot(deviceClipPlane, gl_Position);\n";
        // Turns y over and stretches depth from 0..w to OpenGL's -w..w: with w = 1, z = 0 becomes
        // -1, 0.5 becomes 0 and 1 stays 1.
        constexpr std::string_view kVertexEnd =
            "    gl_Position = vec4(gl_Position.x, -gl_Position.y, 2.0 * gl_Position.z - gl_Position.w, gl_Position.w);\n"
            "}\n";

        // The alpha is compared as the 8 bits that a target would keep of it.
        constexpr std::string_view kPixelTest = R"(
#undef main
uniform ivec2 deviceAlphaTest;
void main()
{
    deviceMain();
    int alpha = int(clamp(outColor.a, 0.0, 1.0) * 255.0 + 0.5), reference = deviceAlphaTest.y;
    bool less = alpha < reference, equal = alpha == reference;
    int compare = deviceAlphaTest.x;
    bool keep = compare == 0 || (compare == 1 && less) || (compare == 2 && equal) || (compare == 3 && (less || equal)) ||
        (compare == 4 && !less && !equal) || (compare == 5 && !equal) || (compare == 6 && !less);
    if (!keep)
        discard;
}
)";

        // Returns the shader, which the caller must delete, or 0 with the driver's log in error.
        uint32_t Compile(GLenum stage, const std::string& text, std::string& error)
        {
            const uint32_t shader = glCreateShader(stage);
            const char* source = text.c_str();
            glShaderSource(shader, 1, &source, nullptr);
            glCompileShader(shader);
            GLint good = 0, length = 0;
            glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
            if (good)
                return shader;
            glGetShaderiv(shader, GL_INFO_LOG_LENGTH, &length);
            error.resize(size_t(std::max(length, 1)));
            glGetShaderInfoLog(shader, length, nullptr, error.data());
            error.insert(0, stage == GL_VERTEX_SHADER ? "vertex program: " : "pixel program: ");
            glDeleteShader(shader);
            return 0;
        }

        // How one element of a uniform lies in the caller's memory, and which call sends it.
        struct TypeForm
        {
            uint32_t bytes;
            // There is also n, for matrices that are not square; count is then the number of rows.
            char letter; // f vector, m square matrix, i whole numbers
            int32_t count;
        };

        TypeForm FormOf(GLenum type)
        {
            switch (type)
            {
                case GL_FLOAT: return { 4, 'f', 1 };
                case GL_FLOAT_VEC2: return { 8, 'f', 2 };
                case GL_FLOAT_VEC3: return { 12, 'f', 3 };
                case GL_FLOAT_VEC4: return { 16, 'f', 4 };
                case GL_FLOAT_MAT2: return { 16, 'm', 2 };
                case GL_FLOAT_MAT3: return { 36, 'm', 3 };
                case GL_FLOAT_MAT4: return { 64, 'm', 4 };
                case GL_FLOAT_MAT4x3: return { 48, 'n', 3 }; // four columns of three
                case GL_FLOAT_MAT3x4: return { 48, 'n', 4 };
                case GL_INT_VEC2:
                case GL_BOOL_VEC2: return { 8, 'i', 2 };
                case GL_INT_VEC3:
                case GL_BOOL_VEC3: return { 12, 'i', 3 };
                case GL_INT_VEC4:
                case GL_BOOL_VEC4: return { 16, 'i', 4 };
                default: return { 4, 'i', 1 }; // samplers too
            }
        }

        // Reads count times form.bytes from data and writes to the program in use, so the right
        // one must be bound first. Matrices are taken column by column, as GL_FALSE asks for no
        // transposing.
        void Send(int32_t location, TypeForm form, int32_t count, const void* data)
        {
            const auto* f = static_cast<const GLfloat*>(data);
            const auto* i = static_cast<const GLint*>(data);
            switch (form.letter)
            {
                case 'f':
                    switch (form.count)
                    {
                        case 1: glUniform1fv(location, count, f); break;
                        case 2: glUniform2fv(location, count, f); break;
                        case 3: glUniform3fv(location, count, f); break;
                        case 4: glUniform4fv(location, count, f); break;
                    }
                    break;
                case 'm':
                    switch (form.count)
                    {
                        case 2: glUniformMatrix2fv(location, count, GL_FALSE, f); break;
                        case 3: glUniformMatrix3fv(location, count, GL_FALSE, f); break;
                        case 4: glUniformMatrix4fv(location, count, GL_FALSE, f); break;
                    }
                    break;
                case 'n':
                    if (form.count == 3)
                        glUniformMatrix4x3fv(location, count, GL_FALSE, f);
                    else
                        glUniformMatrix3x4fv(location, count, GL_FALSE, f);
                    break;
                default:
                    switch (form.count)
                    {
                        case 1: glUniform1iv(location, count, i); break;
                        case 2: glUniform2iv(location, count, i); break;
                        case 3: glUniform3iv(location, count, i); break;
                        case 4: glUniform4iv(location, count, i); break;
                    }
            }
        }
    }

    // A glUseProgram elsewhere that bypasses this would leave bound.program stale, and a needed
    // switch could then be skipped.
    void UseProgram(uint32_t handle)
    {
        if (bound.program != handle)
            glUseProgram(bound.program = handle);
    }

    Program::Program(const ProgramText& text)
    {
        if (!IsRunning())
        {
            error = "no graphics device";
            return;
        }
        CountProgram();

        // The order matters: #version has to come first, and the renaming of main before the
        // caller's text. The #line directive makes the driver's messages count from the first line
        // of that text.
        std::string vertex(kVertexHead);
        if (text.clipPlane)
            vertex += "uniform vec4 deviceClipPlane;\n";
        vertex.append("#line 1\n").append(text.vertex).append(kVertexTail);
        if (text.clipPlane)
            vertex += kVertexPlane;
        vertex += kVertexEnd;

        std::string pixel(kPixelHead);
        // Comes after kPixelHead because an #extension line must precede all ordinary
        // declarations.
        pixel += "layout(location = 0) out vec4 outColor;\n";
        // Outputs 1 to 3 are declared only if their name occurs somewhere in the text. Location i
        // is the target's colour texture i, as Target::Handle attaches them in order.
        for (int i = 1; i < 4; i++)
            if (const auto name = Format("outColor%d", i); text.pixel.find(name) != text.pixel.npos)
                pixel += Format("layout(location = %d) out vec4 %s;\n", i, name);
        // Without an alpha test no wrapper is appended, so the caller's main must keep its name.
        pixel.append(text.alphaTest ? "#define main deviceMain\n#line 1\n" : "#line 1\n").append(text.pixel);
        if (text.alphaTest)
            pixel += kPixelTest;

        // The pixel text is not tried after a vertex failure, so error keeps the first message.
        const uint32_t vertexShader = Compile(GL_VERTEX_SHADER, vertex, error);
        const uint32_t pixelShader = vertexShader ? Compile(GL_FRAGMENT_SHADER, pixel, error) : 0;
        if (pixelShader)
        {
            handle = glCreateProgram();
            glAttachShader(handle, vertexShader);
            glAttachShader(handle, pixelShader);
            glLinkProgram(handle);
            glDetachShader(handle, vertexShader); // or they would live as long as the program
            glDetachShader(handle, pixelShader);
            GLint good = 0, length = 0;
            glGetProgramiv(handle, GL_LINK_STATUS, &good);
            if (!good)
            {
                glGetProgramiv(handle, GL_INFO_LOG_LENGTH, &length);
                error.resize(size_t(std::max(length, 1)));
                glGetProgramInfoLog(handle, length, nullptr, error.data());
                // With handle back at 0 the check below sees the failure, and the destructor has
                // nothing to release.
                glDeleteProgram(std::exchange(handle, 0));
            }
        }
        // OpenGL ignores a shader of 0, so these two lines serve every path, whether a stage
        // failed or both were linked.
        glDeleteShader(vertexShader);
        glDeleteShader(pixelShader);
        if (!handle)
        {
            LogError("shader program refused: %s", error);
            return;
        }

        GLint count = 0;
        glGetProgramiv(handle, GL_ACTIVE_UNIFORMS, &count);
        for (GLint i = 0; i < count; i++)
        {
            char name[256];
            GLint elements = 0;
            GLenum type = 0;
            glGetActiveUniform(handle, GLuint(i), sizeof name, nullptr, &elements, &type, name);
            const GLint location = glGetUniformLocation(handle, name);
            if (location < 0)
                continue; // lies in a block
            // Arrays are reported with an index: "bones[0]" with 32 elements is stored as "bones"
            // with count 32, so callers search by the plain name.
            if (char* bracket = std::strchr(name, '['))
                *bracket = 0;
            uniforms.push_back({ name, location, type, elements, FormOf(type).bytes });
        }
        // The first number selects the comparison, 0 to 6, and the second is the reference on the
        // 0..255 scale. Linking sets uniforms to zero, and comparison 0 keeps every pixel. A
        // location is -1 when the uniform was not compiled in.
        alphaTestLocation = glGetUniformLocation(handle, "deviceAlphaTest");
        clipPlaneLocation = glGetUniformLocation(handle, "deviceClipPlane");
    }

    Program::~Program() { Release(Kind::Program, handle); }

    // Null for a name that is unknown or that the driver dropped as unused; Set accepts that null
    // and does nothing. The pointer leads into uniforms, so it must not outlive the program.
    const Program::Uniform* Program::Find(std::string_view name) const
    {
        const auto found = std::find_if(uniforms.begin(), uniforms.end(), [&](auto& u) { return u.name == name; });
        return found == uniforms.end() ? nullptr : &*found;
    }

    void Program::Set(const Uniform* uniform, const void* data, size_t bytes)
    {
        if (!uniform || !bytes)
            return;
        UseProgram(handle);
        const auto form = FormOf(uniform->type);
        // Whole elements only, and no more than the uniform has: 130 bytes for an array of 4x4
        // matrices send two of 64 bytes and drop the last 2.
        const auto whole = std::min<size_t>(bytes / uniform->bytes, size_t(uniform->count));
        if (whole)
            return Send(uniform->location, form, int32_t(whole), data);
        // Less than one element was given, so the rest is filled with zeros: 12 bytes for a
        // four-part vector leave its last part 0. The largest form, a 4x4 matrix, takes 64 bytes,
        // so data always fits.
        char padded[64] = {};
        std::memcpy(padded, data, bytes);
        Send(uniform->location, form, 1, padded);
    }

    void Program::SetTextureUnit(std::string_view sampler, int32_t unit) { Set(Find(sampler), &unit, sizeof unit); }

    void Program::SetBlock(std::string_view block, int32_t slot)
    {
        if (!handle)
            return;
        // OpenGL wants a terminated name, which a string_view does not promise, hence the copy.
        // The link from block to slot is stored in the program and needs no repeating per draw.
        const auto index = glGetUniformBlockIndex(handle, std::string(block).c_str());
        if (index != GL_INVALID_INDEX)
            glUniformBlockBinding(handle, index, GLuint(slot));
    }

    // The slot belongs to the context, not to a program: each program whose block SetBlock tied to
    // it reads this range. The offset must be a multiple of UniformBlockAlignment.
    void SetUniformBlock(int32_t slot, const Buffer& buffer, size_t offset, size_t size)
    {
        if (buffer.Handle())
            glBindBufferRange(GL_UNIFORM_BUFFER, GLuint(slot), buffer.Handle(), GLintptr(offset), GLsizeiptr(size));
    }

    size_t UniformBlockAlignment()
    {
        // Asked once and kept, so a first call made before the device runs fixes the answer at
        // 256.
        static const size_t alignment = []
        {
            GLint value = 256;
            if (IsRunning())
                glGetIntegerv(GL_UNIFORM_BUFFER_OFFSET_ALIGNMENT, &value);
            return size_t(std::max(value, 1));
        }();
        return alignment;
    }
}
