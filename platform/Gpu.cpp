/*
 * Keeps one OpenGL context and draws each picture into an off-screen main target, which Present
 * then brings onto the window. Start has to succeed before the device does anything: while no
 * window is held, the calls that would reach OpenGL return at once or give an empty result.
 * Between pictures the caller sets target, state, textures and program, then draws; the program
 * and its uniforms go out at the draw itself. Much of what was last sent is remembered here, so
 * that repeated settings cost no OpenGL call, and code that binds past that memory has to mark it
 * as unknown. Fences number the pictures, so that others can tell when the card is done with one.
 */
#include "core/Log.h"
#include "core/Utf.h"
#include "platform/GpuInner.h"
#include "platform/Machine.h"
#include "platform/PromptBox.h"
#include "platform/WindowInner.h"

#include <algorithm>
#include <cstring>
#include <optional>

namespace platform::gpu
{
    // What the context has bound, as last told to it. The setters compare with it and skip a call
    // that would change nothing. A framebuffer of ~0u means unknown: the read and draw bindings
    // went apart, and the next BindFramebuffer must go through.
    Bindings bound;

    namespace
    {
        // Made once a process and carried from window to window: objects outlive the window they were made for.
        SDL_GLContext context = nullptr;
        // Null means not running, which is what IsRunning tests. The context may well exist at
        // that time, waiting for the next window.
        SDL_Window* shown = nullptr;
        std::unique_ptr<Target> mainTarget;
        Target* currentTarget = nullptr; // null: the main one
        std::unique_ptr<Texture> white;

        RenderState sent;
        // False until the first SetState, which then sends every part. The defaults of RenderState
        // differ from those of OpenGL, where the depth test, for one, starts switched off, so
        // comparing with them would leave out needed calls.
        bool sentAnything = false;
        Program* program = nullptr;
        float clipPlane[4] = {};
        // Goes up with each SetClipPlane. A program remembers the version it was last sent and
        // starts at ~0u, so its first draw with a clip plane sends one.
        uint32_t clipPlaneVersion = 0;
        Counters counters;

        // Mesa's software renderer places triangles on this thread and paints them on others, but not before it is
        // told to: so that both go on side by side, it is told now and then. What waits there takes memory, which it
        // keeps, so no more than a few pieces ever wait.
        bool paintsAside = false;
        constexpr uint64_t kPaintStep = 10'000; // triangles
        constexpr size_t kMaxPieces = 3;
        // The triangle total at which the next fence is due. It moves on from the total reached,
        // not from the old mark: a draw that ends at 12,500 puts the next one at 22,500.
        uint64_t paintFrom = kPaintStep;
        std::deque<GLsync> pieces; // that may still be painted

        // Puts a fence behind all that was sent so far and flushes, which sets the painting going.
        // When a fourth fence joins the queue, this thread waits for the oldest, a second at the
        // longest, and drops it, so three remain.
        void PaintAside()
        {
            constexpr uint64_t kLongest = 1'000'000'000;
            pieces.push_back(glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0));
            glFlush();
            if (pieces.size() <= kMaxPieces)
                return;
            glClientWaitSync(pieces.front(), 0, kLongest);
            glDeleteSync(pieces.front());
            pieces.pop_front();
        }

        struct Sent
        {
            uint64_t picture;
            GLsync done;
        };
        std::deque<Sent> sentPictures; // those that the card may still draw
        // The number of the picture now being drawn. It starts at 1, so 0 can stand for a time
        // before any picture: waiting for it returns at once.
        uint64_t picture = 1;

        std::unique_ptr<Program> gammaProgram;
        std::unique_ptr<VertexInput> gammaInput;
        std::unique_ptr<Texture> gammaTexture; // null: the picture is shown as drawn

        // Makes the main target anew when the window's inside has another size, and leaves it
        // alone otherwise. Sizes are at least 1, so a window without an inside still has something
        // to draw into.
        void MakeMainTarget()
        {
            int width = 0, height = 0;
            SDL_GL_GetDrawableSize(shown, &width, &height);
            width = std::max(width, 1);
            height = std::max(height, 1);
            if (mainTarget && mainTarget->Width() == width && mainTarget->Height() == height)
                return;
            mainTarget =
                std::make_unique<Target>(std::vector{ std::make_shared<Texture>(width, height, PixelFormat::Rgba8) },
                    std::make_shared<Texture>(width, height, PixelFormat::Depth24Stencil8));
            // The old target is gone by now, so the new one has to be bound before anything else
            // is drawn. Clear works on what is bound and therefore comes after it; it leaves
            // opaque black, depth 1 and stencil 0.
            SetTarget(nullptr);
            Clear(kClearAll, 0xFF000000);
        }

        // For crash reports and the server's questions.
        void TellAdapter()
        {
            const auto text = [](GLenum which)
            { return std::string(reinterpret_cast<const char*>(glGetString(which))); };
            DisplayAdapter adapter;
            adapter.name = ToUtf16(text(GL_RENDERER));
            adapter.vendor = ToUtf16(text(GL_VENDOR));
            const std::string version = text(GL_VERSION); // "4.5 (Core Profile) Mesa 22.3.6", "3.3.0 NVIDIA 535.183.01"
            adapter.driver = ToUtf16(version);
            // Starts at the last word: "3.3.0 NVIDIA 535.183.01" gives 535, 183 and 1. Without a
            // space, npos + 1 wraps round to 0 and the whole text is read. Once the text has
            // ended, strtoul gives 0 for the parts that are left.
            const char* at = version.c_str() + std::min(version.find_last_of(' ') + 1, version.size());
            for (uint16_t& part : adapter.driverVersion)
            {
                char* end = nullptr;
                part = uint16_t(std::strtoul(at, &end, 10));
                at = *end == '.' ? end + 1 : end;
            }
            const VideoMemory memory = ReadVideoMemory();
            adapter.totalMemory = memory.total;
            adapter.availableMemory = memory.available;
            adapter.isSoftware = paintsAside;
            SetDisplayAdapter(adapter);
        }

        void BindFramebuffer(uint32_t handle)
        {
            if (bound.framebuffer != handle)
                glBindFramebuffer(GL_FRAMEBUFFER, bound.framebuffer = handle);
        }

        void Switch(GLenum what, bool on) { on ? glEnable(what) : glDisable(what); }

        // This table and the three after it are indexed by the values of the enums in the header.
        // Their order has to be the same: a value put into the middle of an enum needs its entry
        // at the same place here.
        constexpr GLenum kCompares[] = { GL_ALWAYS, GL_LESS, GL_EQUAL, GL_LEQUAL, GL_GREATER, GL_NOTEQUAL, GL_GEQUAL,
            GL_NEVER };
        constexpr GLenum kBlends[] = { GL_ONE, GL_ZERO, GL_SRC_COLOR, GL_ONE_MINUS_SRC_COLOR, GL_DST_COLOR,
            GL_ONE_MINUS_DST_COLOR, GL_SRC_ALPHA, GL_ONE_MINUS_SRC_ALPHA, GL_DST_ALPHA, GL_ONE_MINUS_DST_ALPHA,
            GL_SRC_ALPHA_SATURATE };
        constexpr GLenum kStencilActions[] = { GL_KEEP, GL_ZERO, GL_REPLACE, GL_INCR, GL_DECR, GL_INVERT };
        constexpr GLenum kPrimitives[] = { GL_TRIANGLES, GL_TRIANGLE_STRIP, GL_LINES, GL_LINE_STRIP, GL_POINTS };

        GLenum CompareOf(Compare compare) { return kCompares[size_t(compare)]; }

        // Gives one sampler object for each different set of settings and makes it at the first
        // request. The objects are kept for the rest of the process, which works because the
        // context outlives its windows.
        uint32_t SamplerHandle(Sampler sampler)
        {
            struct Made
            {
                Sampler sampler;
                uint32_t handle;
            };
            static std::vector<Made> all;
            for (const auto& made : all)
                if (made.sampler == sampler)
                    return made.handle;

            // One row for each Filter, in its order: first the filter for shrinking, then the one
            // for enlarging. Enlarging reads the largest level alone, so it has no mip variants.
            static constexpr GLint filters[][2] = { { GL_NEAREST, GL_NEAREST }, { GL_LINEAR, GL_LINEAR },
                { GL_NEAREST_MIPMAP_NEAREST, GL_NEAREST }, { GL_LINEAR_MIPMAP_NEAREST, GL_LINEAR },
                { GL_LINEAR_MIPMAP_LINEAR, GL_LINEAR } };
            const auto& [smaller, larger] = filters[size_t(sampler.filter)];
            static constexpr GLint wraps[] = { GL_CLAMP_TO_EDGE, GL_REPEAT, GL_MIRRORED_REPEAT };
            uint32_t handle = 0;
            glGenSamplers(1, &handle);
            // Reading two levels for each pixel takes software painters twice the time.
            glSamplerParameteri(handle, GL_TEXTURE_MIN_FILTER,
                paintsAside && smaller == GL_LINEAR_MIPMAP_LINEAR ? GL_LINEAR_MIPMAP_NEAREST : smaller);
            glSamplerParameteri(handle, GL_TEXTURE_MAG_FILTER, larger);
            glSamplerParameteri(handle, GL_TEXTURE_WRAP_S, wraps[size_t(sampler.wrapU)]);
            glSamplerParameteri(handle, GL_TEXTURE_WRAP_T, wraps[size_t(sampler.wrapV)]);
            // The bias is kept in quarters: -2 becomes half a level towards the sharper picture.
            glSamplerParameterf(handle, GL_TEXTURE_LOD_BIAS, float(sampler.levelBias) / 4);
            all.push_back({ sampler, handle });
            return handle;
        }

        // Binds the vertex input and sends the program's state right before a draw. It answers
        // false when no program is set, the program failed to compile or the input was not set up;
        // the draw is then left out without a word.
        bool PrepareDraw(const VertexInput& input)
        {
            if (!program || !program->IsValid() || !input.IsSet())
                return false;
            if (bound.vertexInput != input.Handle())
                glBindVertexArray(bound.vertexInput = input.Handle());
            SendProgramState(*program);
            return true;
        }

        // Seven vertices count as 2 triangles in a list and as 5 in a strip, times the instances.
        // Lines and points count as draws alone. The total also decides when a software painter is
        // told to go on.
        void Count(Primitive primitive, int32_t count, int32_t instances)
        {
            counters.draws++;
            if (primitive == Primitive::Triangles)
                counters.triangles += uint64_t(count / 3) * uint64_t(instances);
            else if (primitive == Primitive::TriangleStrip)
                counters.triangles += uint64_t(std::max(count - 2, 0)) * uint64_t(instances);
            if (paintsAside && counters.triangles >= paintFrom)
            {
                PaintAside();
                paintFrom = counters.triangles + kPaintStep;
            }
        }

        // The picture through the ramp, onto the window. Row 0 is the top here and the bottom there.
        void DrawWithGamma(int width, int height)
        {
            if (!gammaProgram)
            {
                // Vertices 0, 1 and 2 land at (-1, -1), (3, -1) and (-1, 3): one triangle that
                // covers the whole window, with place running from 0 to 1 inside it. The pixel
                // program turns each channel back into its level, 0 to 255, and takes that column
                // of the ramp.
                gammaProgram = std::make_unique<Program>(ProgramText{
                    "out vec2 place;\n"
                    "void main()\n"
                    "{\n"
                    "    place = vec2(gl_VertexID & 1, gl_VertexID >> 1) * 2.0;\n"
                    "    gl_Position = vec4(place * 2.0 - 1.0, 0.0, 1.0);\n"
                    "}\n",
                    "in vec2 place;\n"
                    "uniform sampler2D picture, ramp;\n"
                    "void main()\n"
                    "{\n"
                    "    ivec3 level = ivec3(texture(picture, place).rgb * 255.0 + 0.5);\n"
                    "    outColor = vec4(texelFetch(ramp, ivec2(level.r, 0), 0).r, texelFetch(ramp, ivec2(level.g, 0), 0).g,\n"
                    "        texelFetch(ramp, ivec2(level.b, 0), 0).b, 1.0);\n"
                    "}\n" });
                gammaProgram->SetTextureUnit("ramp", 1);
                gammaInput = std::make_unique<VertexInput>();
                // The vertex program works from gl_VertexID and reads no buffer, but the core
                // profile still wants a vertex array bound, and PrepareDraw turns down an input
                // that was not set.
                gammaInput->Set({});
            }
            RenderState state;
            state.depthTest = state.depthWrite = false;
            state.cull = Cull::None;
            // Goes through SetState, not straight to OpenGL, so that the remembered state stays
            // true for the next picture. Scissor and viewport are not remembered; Present sets
            // both again afterwards through SetTarget.
            SetState(state);
            glViewport(0, 0, width, height);
            glDisable(GL_SCISSOR_TEST);
            SetTexture(0, mainTarget->ColorTexture().get(), { Filter::Nearest });
            SetTexture(1, gammaTexture.get(), { Filter::Nearest });
            SetProgram(*gammaProgram);
            Draw(*gammaInput, Primitive::Triangles, 0, 3);
        }

        void ShowPicture()
        {
            int width = 0, height = 0;
            SDL_GL_GetDrawableSize(shown, &width, &height);
            if (gammaTexture)
            {
                BindFramebuffer(0);
                DrawWithGamma(width, height);
            }
            else
            {
                // The scissor would cut the blit as it cuts drawing.
                glDisable(GL_SCISSOR_TEST);
                glBindFramebuffer(GL_READ_FRAMEBUFFER, mainTarget->Handle());
                glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
                // The destination runs from height down to 0, which turns the picture over: in a
                // window 600 high, row 0 of the target lands in row 599, the top one.
                glBlitFramebuffer(0, 0, mainTarget->Width(), mainTarget->Height(), 0, height, width, 0,
                    GL_COLOR_BUFFER_BIT, GL_NEAREST);
                bound.framebuffer = ~0u;
            }
            SDL_GL_SwapWindow(shown);
        }
    }

    // --- Device -----------------------------------------------------------------------------------------------------

    bool Start(Window& window)
    {
        // Lets go of an earlier window first. The context stays, so a later start merely makes it
        // current for the new window. Since shown is null from here on, a failure below leaves the
        // device not running.
        Stop();
        auto* sdlWindow = window.Inner().window;
        if (!context)
        {
            context = SDL_GL_CreateContext(sdlWindow);
            if (!context)
            {
                LogError("no OpenGL 3.3 on this machine: %s", SDL_GetError());
                return false;
            }
            // Has to be set before Name and TellAdapter, which find out about the card only while
            // the device is running.
            shown = sdlWindow;
            glFrontFace(GL_CW); // the vertex tail turns the picture over
            // Must be known before TellAdapter reports it and before the first sampler is made,
            // since SamplerHandle chooses a filter by it and keeps the result for good.
            paintsAside = Name().starts_with("llvmpipe");
            const uint8_t pixel[] = { 255, 255, 255, 255 };
            Image picture(1, 1);
            std::copy(std::begin(pixel), std::end(pixel), picture.pixels.begin());
            white = std::make_unique<Texture>(std::move(picture));
            LogInfo("graphics: %s", Name());
            TellAdapter();
        }
        else if (SDL_GL_MakeCurrent(sdlWindow, context) != 0)
        {
            LogError("the graphics device does not take the new window: %s", SDL_GetError());
            return false;
        }
        shown = sdlWindow;
        window.Inner().hasGpu = true;
        // Every start switches it on again, so a caller who wants it off has to say so after
        // Start.
        SetVerticalSync(true);
        MakeMainTarget();
        SetTarget(nullptr);
        UsePromptBox(window.IsVisible() ? &window : nullptr);
        return true;
    }

    // Lets go of the window but keeps the context, the white texture, the remembered state and the
    // counters. Textures and targets go while the context is still current, as OpenGL can delete
    // nothing without one. The gamma ramp is dropped too and has to be set again after the next
    // Start.
    void Stop()
    {
        if (!shown)
            return;
        gammaTexture.reset();
        mainTarget.reset();
        DeleteReleased();
        SDL_GL_MakeCurrent(shown, nullptr);
        shown = nullptr;
        program = nullptr;
        currentTarget = nullptr;
    }

    bool IsRunning() { return shown != nullptr; }

    VideoMemory ReadVideoMemory()
    {
        constexpr GLenum dedicated = 0x9047, available = 0x9049; // in kilobytes
        GLint kilobytes[2] = {};
        if (IsRunning() && epoxy_has_gl_extension("GL_NVX_gpu_memory_info"))
        {
            glGetIntegerv(dedicated, &kilobytes[0]);
            glGetIntegerv(available, &kilobytes[1]);
        }
        // Zeros stay where the extension is missing, and a negative answer becomes 0. The numbers
        // are widened before they are multiplied: 8,388,608 kilobytes make 8,589,934,592 bytes,
        // too many for 32 bits.
        return { uint64_t(std::max(kilobytes[0], 0)) * 1024, uint64_t(std::max(kilobytes[1], 0)) * 1024 };
    }

    bool PaintsInSoftware() { return paintsAside; }

    void ReleaseCompiler()
    {
        if (IsRunning() && epoxy_has_gl_extension("GL_ARB_ES2_compatibility"))
            glReleaseShaderCompiler();
    }

    std::string Name()
    {
        if (!IsRunning())
            return {};
        return Format("%s, OpenGL %s", reinterpret_cast<const char*>(glGetString(GL_RENDERER)),
            reinterpret_cast<const char*>(glGetString(GL_VERSION)));
    }

    void Present()
    {
        if (!IsRunning())
            return;
        FlushCanvas();
        if (!(SDL_GetWindowFlags(shown) & SDL_WINDOW_MINIMIZED)) // else the swap might wait until it is seen again
            ShowPicture();
        // A minimised window gets its fence and number too, so whoever waits for a picture is not
        // held up by it. After the fourth call, pictures 1 to 4 are in the queue; picture 1 is
        // waited for and three remain.
        sentPictures.push_back({ picture++, glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0) });
        constexpr size_t kMaxSent = 3; // beyond that the player would see what he did too late
        if (sentPictures.size() > kMaxSent)
            WaitForPicture(sentPictures.front().picture);
        DeleteReleased();
        // A new window size takes effect here, between two pictures, so a reference from
        // MainTarget must not be kept across Present. SetTarget is needed even at the same size,
        // because showing the picture left other framebuffers bound.
        MakeMainTarget();
        SetTarget(nullptr);
    }

    uint64_t GetPicture() { return picture; }

    // Waits, oldest first, for the pictures up to and including this number. The one still being
    // drawn has no fence yet: with 7 in the making, a call with 7 waits for those up to 6 and
    // returns.
    void WaitForPicture(uint64_t last)
    {
        constexpr uint64_t kLongest = 1'000'000'000; // a second: a card that hangs must not hang the game
        while (!sentPictures.empty() && sentPictures.front().picture <= last)
        {
            // The flush bit makes sure that the fence itself has been sent; otherwise the wait
            // could run its full time for a command still held back. After a second the picture
            // counts as done either way.
            glClientWaitSync(sentPictures.front().done, GL_SYNC_FLUSH_COMMANDS_BIT, kLongest);
            glDeleteSync(sentPictures.front().done);
            sentPictures.pop_front();
        }
    }

    void SetVerticalSync(bool on)
    {
        if (IsRunning())
            SDL_GL_SetSwapInterval(on);
    }

    // Copies the ramp into a texture of 256 by 1, so the caller need not keep it. The green value
    // for level 200 goes to byte 200 * 4 + 1 = 801. Without a running device the ramp is not
    // stored.
    void SetGamma(const GammaRamp* ramp)
    {
        if (!ramp || !IsRunning())
        {
            gammaTexture.reset();
            return;
        }
        Image picture(256, 1);
        for (size_t level = 0; level < 256; level++)
            for (size_t channel = 0; channel < 3; channel++)
                picture.pixels[level * 4 + channel] = (*ramp)[channel][level];
        gammaTexture = std::make_unique<Texture>(std::move(picture));
    }

    // --- Textures and targets ---------------------------------------------------------------------------------------

    void SetTexture(int32_t unit, Texture* texture, Sampler sampler)
    {
        if (!IsRunning() || unit < 0 || unit >= kTextureUnits)
            return;
        // Handle may first send a waiting picture to the card, so it is asked before the bindings
        // are compared and the unit is chosen. A texture without a handle reads as white, just as
        // null does.
        uint32_t handle = texture ? texture->Handle() : 0;
        if (!handle)
            handle = white->Handle();
        if (bound.textures[unit] != handle)
        {
            if (bound.unit != unit)
                glActiveTexture(GL_TEXTURE0 + GLenum(bound.unit = unit));
            glBindTexture(GL_TEXTURE_2D, bound.textures[unit] = handle);
        }
        const uint32_t samplerHandle = SamplerHandle(sampler);
        // Samplers are bound to a unit by its number, so unlike the texture above this needs no
        // glActiveTexture.
        if (bound.samplers[unit] != samplerHandle)
            glBindSampler(GLuint(unit), bound.samplers[unit] = samplerHandle);
    }

    void SetElements(const Buffer& buffer)
    {
        if (!IsRunning() || bound.elements == buffer.Handle())
            return;
        static uint32_t texture = 0; // stays on its unit
        glActiveTexture(GL_TEXTURE0 + GLenum(bound.unit = kElementsUnit));
        if (!texture)
        {
            glGenTextures(1, &texture);
            glBindTexture(GL_TEXTURE_BUFFER, texture);
        }
        // The unit lies beyond those that SetTexture accepts, so nothing there displaces this
        // texture. An element takes 16 bytes: a buffer of 64 holds four. The texture reads the
        // buffer itself, so new content under the same handle needs no further call.
        glTexBuffer(GL_TEXTURE_BUFFER, GL_RGBA32UI, bound.elements = buffer.Handle());
    }

    Target& MainTarget()
    {
        // Stands in while the device is not running, so that callers get a reference at any time.
        static Target none({}, nullptr);
        return mainTarget ? *mainTarget : none;
    }

    void SetTarget(Target* target)
    {
        if (!IsRunning())
            return;
        // The main target is noted as null even when it is passed by its address. Thus no pointer
        // to it is left behind when a change of size replaces it.
        currentTarget = target == mainTarget.get() ? nullptr : target;
        auto& used = currentTarget ? *currentTarget : *mainTarget;
        BindFramebuffer(used.Handle());
        SetScissor(nullptr);
        SetViewport({ 0, 0, used.Width(), used.Height() });
    }

    Target* CurrentTarget() { return currentTarget; }

    void SetViewport(Rect area, float nearDepth, float farDepth)
    {
        if (!IsRunning())
            return;
        // The top goes to OpenGL as it is, though OpenGL counts from the bottom: pictures here lie
        // with row 0 at the top, so both count the same way. Negative sizes become 0, as OpenGL
        // refuses them.
        glViewport(area.left, area.top, std::max(area.Width(), 0), std::max(area.Height(), 0));
        glDepthRange(double(nearDepth), double(farDepth));
    }

    void SetScissor(const Rect* area)
    {
        if (!IsRunning())
            return;
        Switch(GL_SCISSOR_TEST, area != nullptr);
        if (area)
            glScissor(area->left, area->top, std::max(area->Width(), 0), std::max(area->Height(), 0));
    }

    void CopyTarget(Target& from, Target& to, Rect source, Rect destination)
    {
        if (!IsRunning())
            return;
        // Targets are made at first use, so both handles are fetched before anything is bound for
        // the copy.
        const uint32_t read = from.Handle(), draw = to.Handle();
        const bool stretched = source.Width() != destination.Width() || source.Height() != destination.Height();
        // The scissor is not remembered on this side, so OpenGL is asked. It is switched off for
        // the blit, which it would cut, and put back at the end.
        const bool scissor = glIsEnabled(GL_SCISSOR_TEST);
        glDisable(GL_SCISSOR_TEST);
        glBindFramebuffer(GL_READ_FRAMEBUFFER, read);
        glBindFramebuffer(GL_DRAW_FRAMEBUFFER, draw);
        glBlitFramebuffer(source.left, source.top, source.right, source.bottom, destination.left, destination.top,
            destination.right, destination.bottom, GL_COLOR_BUFFER_BIT, stretched ? GL_LINEAR : GL_NEAREST);
        // Without this mark, BindFramebuffer could find the number it wants already noted and skip
        // the call, leaving later draws in the destination of the copy.
        bound.framebuffer = ~0u;
        BindFramebuffer((currentTarget ? currentTarget : mainTarget.get())->Handle());
        Switch(GL_SCISSOR_TEST, scissor);
    }

    void Clear(uint32_t bits, Color color, float depth, uint8_t stencil)
    {
        if (!IsRunning())
            return;
        // Clearing follows the write masks: they are opened for it.
        GLbitfield mask = 0;
        const auto writes = [](int on) { return GLboolean(on != 0); };
        if (bits & kClearColor)
        {
            mask |= GL_COLOR_BUFFER_BIT;
            // A colour holds alpha, red, green and blue from the top byte down: 0xFF000000 gives
            // alpha 1 and the rest 0.
            const auto part = [&](int shift) { return float(color >> shift & 0xFF) / 255; };
            glClearColor(part(16), part(8), part(0), part(24));
            glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
        }
        if (bits & kClearDepth)
        {
            mask |= GL_DEPTH_BUFFER_BIT;
            glClearDepth(double(depth));
            glDepthMask(GL_TRUE);
        }
        if (bits & kClearStencil)
        {
            mask |= GL_STENCIL_BUFFER_BIT;
            glClearStencil(stencil);
            glStencilMask(0xFF);
        }
        glClear(mask);
        // Puts the write masks back to those of the last state, which SetState takes to be in
        // force. Before the first SetState these are the defaults, all open, as OpenGL itself
        // starts.
        const auto& m = sent.colorMask;
        glColorMask(writes(m & 1), writes(m & 2), writes(m & 4), writes(m & 8));
        glDepthMask(writes(sent.depthWrite));
        glStencilMask(sent.stencilMask);
    }

    // --- State and drawing ------------------------------------------------------------------------------------------

    void SetState(const RenderState& state)
    {
        if (!IsRunning() || (sentAnything && state == sent))
            return;
        counters.stateChanges++;
        const bool all = !sentAnything;
        if (all || state.blend != sent.blend)
            Switch(GL_BLEND, state.blend);
        if (all || state.source != sent.source || state.destination != sent.destination)
            glBlendFunc(kBlends[size_t(state.source)], kBlends[size_t(state.destination)]);
        // Without the test OpenGL does not write depth either.
        const auto tests = [](const RenderState& s) { return s.depthTest || s.depthWrite; };
        // Depth written without a test becomes a test that lets everything through. With depthTest
        // off and depthWrite on, the test is enabled with GL_ALWAYS; with both off it is disabled.
        const auto compare = [](const RenderState& s) { return s.depthTest ? s.depthCompare : Compare::Always; };
        if (all || tests(state) != tests(sent))
            Switch(GL_DEPTH_TEST, tests(state));
        if (all || compare(state) != compare(sent))
            glDepthFunc(CompareOf(compare(state)));
        if (all || state.depthWrite != sent.depthWrite)
            glDepthMask(state.depthWrite);
        if (all || state.cull != sent.cull)
        {
            Switch(GL_CULL_FACE, state.cull != Cull::None);
            glCullFace(state.cull == Cull::Front ? GL_FRONT : GL_BACK);
        }
        if (all || state.colorMask != sent.colorMask)
            glColorMask((state.colorMask & 1) != 0, (state.colorMask & 2) != 0, (state.colorMask & 4) != 0,
                (state.colorMask & 8) != 0);
        if (all || state.wireframe != sent.wireframe)
            glPolygonMode(GL_FRONT_AND_BACK, state.wireframe ? GL_LINE : GL_FILL);
        if (all || state.depthBias != sent.depthBias || state.slopeBias != sent.slopeBias)
        {
            Switch(GL_POLYGON_OFFSET_FILL, state.depthBias != 0 || state.slopeBias != 0);
            glPolygonOffset(state.slopeBias, state.depthBias);
        }
        if (all || state.stencil != sent.stencil)
            Switch(GL_STENCIL_TEST, state.stencil);
        // Sent whole whenever the test is on, without comparing the parts. While it is off they
        // have no effect, and they may differ from what OpenGL has, so switching it on must send
        // them all.
        if (state.stencil)
        {
            glStencilFunc(CompareOf(state.stencilCompare), state.stencilReference, state.stencilMask);
            glStencilMask(state.stencilMask);
            glStencilOp(kStencilActions[size_t(state.stencilFail)], kStencilActions[size_t(state.stencilDepthFail)],
                kStencilActions[size_t(state.stencilPass)]);
        }
        // Stored last, as the comparisons above need the old state. The alpha test is merely noted
        // here: it is a uniform, and SendProgramState passes it to the program at the next draw.
        sent = state;
        sentAnything = true;
    }

    void SetClipPlane(const float (&plane)[4])
    {
        std::copy(std::begin(plane), std::end(plane), clipPlane);
        clipPlaneVersion++;
    }

    // Brings the program's own uniforms up to date with the state and clip plane. UseProgram comes
    // first because glUniform calls write into the program in use.
    void SendProgramState(Program& used)
    {
        UseProgram(used.Handle());
        if (used.alphaTestLocation >= 0)
        {
            // Both settings in one number for a single comparison: Greater, which is 4, with a
            // reference of 128 gives 4 * 256 + 128 = 1152. The starting value ~0u matches no such
            // number, so the first draw sends it.
            const uint32_t now = uint32_t(sent.alphaCompare) << 8 | sent.alphaReference;
            if (used.alphaTestSent != now)
                glUniform2i(used.alphaTestLocation, GLint(sent.alphaCompare), sent.alphaReference);
            used.alphaTestSent = now;
        }
        static bool clips = false;
        const bool clip = used.clipPlaneLocation >= 0;
        if (clip && used.clipPlaneSent != clipPlaneVersion)
        {
            glUniform4fv(used.clipPlaneLocation, 1, clipPlane);
            used.clipPlaneSent = clipPlaneVersion;
        }
        // Clipping is on just for programs that have the plane. With it on, a program that writes
        // no clip distance would give undefined results.
        if (clip != clips)
            Switch(GL_CLIP_DISTANCE0, clips = clip);
    }

    // Keeps the address alone and sends nothing yet, so the program has to live until its last
    // draw or until another is set.
    void SetProgram(Program& used) { program = &used; }

    void Draw(const VertexInput& input, Primitive primitive, int32_t first, int32_t count, int32_t instances)
    {
        if (!IsRunning() || count <= 0 || !PrepareDraw(input))
            return;
        const auto mode = kPrimitives[size_t(primitive)];
        if (instances == 1)
            glDrawArrays(mode, first, count);
        else
            glDrawArraysInstanced(mode, first, count, instances);
        Count(primitive, count, instances);
    }

    void DrawIndexed(const VertexInput& input, Primitive primitive, int32_t firstIndex, int32_t count,
        int32_t baseVertex, int32_t instances)
    {
        if (!IsRunning() || count <= 0 || !PrepareDraw(input))
            return;
        const auto mode = kPrimitives[size_t(primitive)];
        const GLenum type = input.HasWideIndices() ? GL_UNSIGNED_INT : GL_UNSIGNED_SHORT;
        // A byte offset into the index buffer, passed in the form of a pointer: index 100 lies at
        // byte 200 with 16-bit indices and at 400 with 32-bit ones.
        const void* offset = reinterpret_cast<const void*>(uintptr_t(firstIndex) * (input.HasWideIndices() ? 4 : 2));
        if (instances != 1)
            glDrawElementsInstancedBaseVertex(mode, count, type, offset, instances, baseVertex);
        else if (baseVertex)
            glDrawElementsBaseVertex(mode, count, type, offset, baseVertex);
        else
            glDrawElements(mode, count, type, offset);
        Count(primitive, count, instances);
    }

    Image ReadTarget(Target& target)
    {
        if (!IsRunning() || !target.ColorTexture())
            return {};
        FlushCanvas();
        Image picture(target.Width(), target.Height());
        glBindFramebuffer(GL_READ_FRAMEBUFFER, target.Handle());
        glPixelStorei(GL_PACK_ALIGNMENT, 1);
        // Waits until the card has finished drawing the target. Row 0 is the top in targets and
        // images alike, so the rows need no turning over.
        glReadPixels(0, 0, picture.width, picture.height, GL_RGBA, GL_UNSIGNED_BYTE, picture.pixels.data());
        bound.framebuffer = ~0u;
        BindFramebuffer((currentTarget ? currentTarget : mainTarget.get())->Handle());
        if (&target == mainTarget.get())
            for (size_t i = 3; i < picture.pixels.size(); i += 4)
                picture.pixels[i] = 255; // the window shows it so
        return picture;
    }

    // Stop does not reset these, so they run on from window to window. The pass that applies the
    // gamma ramp is counted as a draw as well.
    const Counters& CountersSinceStart() { return counters; }
    void CountProgram() { counters.programs++; }
}
