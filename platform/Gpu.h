// The graphics device: a thin layer over OpenGL 3.3 core for the scene engine and the canvas. One device a process,
// driven by the thread that started it. Textures may be made, and everything may be released, on any thread.
//
// Conventions, for every program, target and texture alike: clip depth runs from 0 to 1, row 0 is the top, viewports
// and scissors count from the top left corner, front faces are counter-clockwise as seen on the screen. Matrices are
// sent as they lie in memory: rows of a row-vector matrix arrive as GLSL columns, so a shader writes "matrix * vector".
#pragma once

#include "core/Geometry.h"
#include "platform/Image.h"

#include <array>
#include <cstdint>
#include <deque>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

namespace platform
{
    class Window;
}

namespace platform::gpu
{
    // --- Device -----------------------------------------------------------------------------------------------------

    bool Start(Window& window); // false, with a log line, when the machine offers no OpenGL 3.3
    void Stop();
    bool IsRunning();
    std::string Name(); // renderer and version, for reports
    struct VideoMemory  // bytes
    {
        uint64_t total = 0, available = 0;
    };
    VideoMemory ReadVideoMemory(); // nothing where the driver does not tell

    // Shows the main target in the window, unless that is minimised, and frees what was released since. The main target
    // keeps its picture.
    void Present();
    void SetVerticalSync(bool on);
    // What Present lays over the finished picture: a value for each of 256 red, green and blue levels. Null: as drawn.
    using GammaRamp = std::array<std::array<uint8_t, 256>, 3>;
    void SetGamma(const GammaRamp* ramp);

    // --- Buffers and vertices ---------------------------------------------------------------------------------------

    enum class BufferKind : uint8_t
    {
        Vertex,
        Index,
        Uniform,
    };

    class Buffer
    {
    public:
        explicit Buffer(BufferKind kind) : kind(kind) {}
        ~Buffer();
        Buffer(const Buffer&) = delete;
        Buffer& operator=(const Buffer&) = delete;

        void Fill(const void* data, size_t size, bool changesOften = false); // replaces the content and the size
        void Write(size_t offset, const void* data, size_t size);            // inside the present size
        uint32_t Handle() const { return handle; }

    private:
        BufferKind kind;
        uint32_t handle = 0;
        size_t size = 0;
    };

    // For data that lives one draw long: a ring in one piece of memory, in which nothing is written over before its
    // picture is done. It grows while one picture needs more.
    class StreamBuffer
    {
    public:
        StreamBuffer(BufferKind kind, size_t capacity) : buffer(kind), capacity(capacity) {}
        // Answers the offset; a multiple of `alignment`, which need not be a power of two. A shader's block may be
        // larger than what is sent: then `reach` is its size. All data appended before has to be drawn.
        size_t Append(const void* data, size_t size, size_t alignment, size_t reach = 0);
        const Buffer& Ring() const { return buffer; }

    private:
        bool MakeRoom(uint64_t begin, uint64_t end);

        struct Stretch
        {
            uint64_t picture, end;
        };
        Buffer buffer;
        size_t capacity;
        // Counted from the first byte of the first round.
        uint64_t used = 0, kept = 0; // what lies between them may still be read
        std::deque<Stretch> stretches;
    };

    enum class VertexFormat : uint8_t
    {
        Float1,
        Float2,
        Float3,
        Float4,
        Color4, // four bytes, 0 … 255 arrive as 0 … 1, in memory order
        Byte4,  // four bytes, arrive as the same numbers in a vec4
        Short2, // signed, arrive as the same numbers in a vec2
        Short4,
    };

    struct VertexAttribute
    {
        uint8_t location; // as the program's "layout(location = n) in"
        VertexFormat format;
        const Buffer* buffer;
        uint32_t offset = 0;
        uint32_t stride = 0; // 0: packed
    };

    // Which buffers feed a program's inputs. Make it anew when a buffer object is replaced; refilling one needs
    // nothing.
    class VertexInput
    {
    public:
        VertexInput() = default;
        ~VertexInput();
        VertexInput(const VertexInput&) = delete;
        VertexInput& operator=(const VertexInput&) = delete;

        void Set(
            std::span<const VertexAttribute> attributes, const Buffer* indices = nullptr, bool wideIndices = false);
        // What each object of the next draws brings along, packed: so many inputs of four floats, from the location on.
        void SetObjects(uint8_t location, uint8_t count, const Buffer& buffer, size_t offset);
        bool IsSet() const { return handle != 0; }
        uint32_t Handle() const { return handle; }
        bool HasWideIndices() const { return wideIndices; } // 32 bits in place of 16

    private:
        uint32_t handle = 0;
        bool wideIndices = false, hasObjects = false;
    };

    void SetMissingInput(
        uint8_t location, float x, float y, float z, float w); // read where no buffer feeds the location

    // --- Textures and targets ---------------------------------------------------------------------------------------

    // Made from a picture on any thread and sent to the card at first use, after which the picture is freed. One of
    // format R8 reads as white with the value as its alpha.
    class Texture
    {
    public:
        explicit Texture(Image picture, bool withLevels = false);   // levels are made when the picture brings none
        Texture(int32_t width, int32_t height, PixelFormat format); // to draw into, or to fill
        ~Texture();
        Texture(const Texture&) = delete;
        Texture& operator=(const Texture&) = delete;

        int32_t Width() const { return width; }
        int32_t Height() const { return height; }
        PixelFormat Format() const { return format; }
        void Write(Rect area, const void* pixels); // the largest level; rows are packed
        Image Read();                              // back from the card; Rgba8, R8 and R32F
        uint32_t Handle();                         // sends a waiting picture first

    private:
        Image waiting;
        int32_t width, height;
        PixelFormat format;
        uint32_t handle = 0;
    };

    enum class Filter : uint8_t
    {
        Nearest,
        Linear,
        NearestMipNearest,
        LinearMipNearest,
        LinearMipLinear,
    };

    enum class Wrap : uint8_t
    {
        Clamp,
        Repeat,
        Mirror,
    };

    struct Sampler
    {
        Filter filter = Filter::Linear;
        Wrap wrapU = Wrap::Clamp, wrapV = Wrap::Clamp;
        int8_t levelBias = 0; // in quarters of a level
        bool operator==(const Sampler&) const = default;
    };

    constexpr int32_t kTextureUnits = 16;
    void SetTexture(int32_t unit, Texture* texture, Sampler sampler = {}); // null reads white

    // A buffer that programs read as their "usamplerBuffer", in elements of four 32-bit numbers each.
    constexpr int32_t kElementsUnit = kTextureUnits + 1;
    void SetElements(const Buffer& buffer);

    class Target
    {
    public:
        // Up to four colour textures of one size, and a depth texture; either may be missing. Made at first use.
        Target(std::vector<std::shared_ptr<Texture>> colors, std::shared_ptr<Texture> depth);
        ~Target();
        Target(const Target&) = delete;
        Target& operator=(const Target&) = delete;

        int32_t Width() const;
        int32_t Height() const;
        const std::shared_ptr<Texture>& ColorTexture(size_t index = 0) const;
        uint32_t Handle();

    private:
        std::vector<std::shared_ptr<Texture>> colors;
        std::shared_ptr<Texture> depth;
        uint32_t handle = 0;
    };

    Target& MainTarget();           // as large as the window's inside; a new object after its size changed
    void SetTarget(Target* target); // null: the main target. Viewport becomes the whole target, the scissor goes off
    Target* CurrentTarget();        // null: the main target
    void SetViewport(Rect area, float nearDepth = 0, float farDepth = 1);
    void SetScissor(const Rect* area);                                        // null: off
    void CopyTarget(Target& from, Target& to, Rect source, Rect destination); // colours, stretched

    enum ClearBits : uint32_t
    {
        kClearColor = 1,
        kClearDepth = 2,
        kClearStencil = 4,
        kClearAll = 7,
    };
    void Clear(uint32_t bits, Color color = 0, float depth = 1, uint8_t stencil = 0); // inside the scissor

    // --- Programs ---------------------------------------------------------------------------------------------------

    // GLSL 3.30 without the version line. The vertex program writes gl_Position in the conventions above, the pixel
    // program writes "outColor", a vec4 that is declared for it (outColor1 … 3 for further colour textures).
    struct ProgramText
    {
        std::string_view vertex, pixel;
        bool alphaTest = false; // drops pixels by the render state's alpha test; leave it off where nothing needs it
        bool clipPlane = false; // cuts by SetClipPlane
    };

    class Program
    {
    public:
        explicit Program(const ProgramText& text); // compiled at once; the log has the compiler's words on a failure
        ~Program();
        Program(const Program&) = delete;
        Program& operator=(const Program&) = delete;

        bool IsValid() const { return handle != 0; }
        const std::string& Error() const { return error; }
        uint32_t Handle() const { return handle; }

        struct Uniform
        {
            std::string name; // without "[0]"
            int32_t location;
            uint32_t type;  // as OpenGL numbers it
            int32_t count;  // of an array
            uint32_t bytes; // of one element
        };
        const Uniform* Find(std::string_view name) const; // null when the program does not use it

        // Sets the program's own value; it stays until set again. Fewer bytes than the uniform has fill its front.
        void Set(const Uniform* uniform, const void* data, size_t bytes);
        void Set(std::string_view name, std::span<const float> values)
        {
            Set(Find(name), values.data(), values.size_bytes());
        }
        void SetTextureUnit(std::string_view sampler, int32_t unit);
        void SetBlock(std::string_view block, int32_t slot); // which slot of SetUniformBlock feeds it

    private:
        uint32_t handle = 0;
        std::vector<Uniform> uniforms;
        std::string error;
        int32_t alphaTestLocation = -1, clipPlaneLocation = -1;
        uint32_t alphaTestSent = ~0u, clipPlaneSent = ~0u;
        friend void SendProgramState(Program& program);
    };

    void SetUniformBlock(int32_t slot, const Buffer& buffer, size_t offset, size_t size);
    size_t UniformBlockAlignment();
    void SetClipPlane(
        const float (&plane)[4]); // in clip space: kept where the dot product with the position is not negative

    // --- State and drawing ------------------------------------------------------------------------------------------

    enum class Compare : uint8_t
    {
        Always,
        Less,
        Equal,
        LessEqual,
        Greater,
        NotEqual,
        GreaterEqual,
        Never,
    };

    enum class Blend : uint8_t
    {
        One,
        Zero,
        SourceColor,
        InverseSourceColor,
        DestinationColor,
        InverseDestinationColor,
        SourceAlpha,
        InverseSourceAlpha,
        DestinationAlpha,
        InverseDestinationAlpha,
        SourceAlphaSaturate,
    };

    enum class Cull : uint8_t
    {
        None,
        Back,
        Front,
    };

    enum class StencilAction : uint8_t
    {
        Keep,
        Zero,
        Replace,
        Increment,
        Decrement,
        Invert,
    };

    // All of it, for the next draws; the device sends on only what differs.
    struct RenderState
    {
        bool blend = false;
        Blend source = Blend::SourceAlpha, destination = Blend::InverseSourceAlpha;
        bool depthTest = true, depthWrite = true;
        Compare depthCompare = Compare::LessEqual;
        Cull cull = Cull::Back;
        uint8_t colorMask = 0xF; // 1 red, 2 green, 4 blue, 8 alpha
        bool wireframe = false;
        Compare alphaCompare = Compare::Always; // for programs with alphaTest
        uint8_t alphaReference = 0;
        bool stencil = false;
        Compare stencilCompare = Compare::Always;
        uint8_t stencilReference = 0, stencilMask = 0xFF;
        StencilAction stencilFail = StencilAction::Keep, stencilDepthFail = StencilAction::Keep,
                      stencilPass = StencilAction::Keep;
        float depthBias = 0, slopeBias = 0; // in the smallest steps of the depth buffer; positive is farther

        bool operator==(const RenderState&) const = default;
    };
    void SetState(const RenderState& state);

    enum class Primitive : uint8_t
    {
        Triangles,
        TriangleStrip,
        Lines,
        LineStrip,
        Points,
    };

    void SetProgram(Program& program);
    void Draw(const VertexInput& input, Primitive primitive, int32_t first, int32_t count, int32_t instances = 1);
    void DrawIndexed(const VertexInput& input, Primitive primitive, int32_t firstIndex, int32_t count,
        int32_t baseVertex = 0, int32_t instances = 1);

    // --- Reading back, counting -------------------------------------------------------------------------------------

    Image ReadTarget(Target& target); // first colour texture, as Rgba8; the main target without its alpha

    struct Counters
    {
        uint64_t draws = 0, triangles = 0, stateChanges = 0, programs = 0;
    };
    const Counters& CountersSinceStart();
}
