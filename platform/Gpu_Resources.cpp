/*
 * Owns the objects on the card: buffers, vertex inputs, textures and render targets. Textures and
 * targets are made on the first call of Handle, so they can be constructed before any OpenGL call
 * is possible. Destructors only queue their handle through Release; DeleteReleased later deletes
 * the queue and clears each deleted name from the shared record of bindings. StreamBuffer hands
 * out space in a ring and compares picture numbers to avoid overwriting what the card may still
 * read.
 */
#include "core/Log.h"
#include "platform/GpuInner.h"

#include <algorithm>
#include <cstring>
#include <mutex>

namespace platform::gpu
{
    namespace
    {
        struct Released
        {
            Kind kind;
            uint32_t handle;
        };
        std::mutex releasedMutex;
        auto& released = *new std::vector<Released>; // for objects that static destructors release

        // The driver is asked once. The first call needs a live device, which Texture::Handle has
        // checked before it gets here.
        bool HasBlocks()
        {
            static const bool has = epoxy_has_gl_extension("GL_EXT_texture_compression_s3tc");
            return has;
        }

        // Fills one level of the texture bound by BindForChange. Rows are read without padding, so
        // the unpack alignment must already be 1.
        void SendLevel(const Image& picture, int32_t level, PixelTransfer transfer)
        {
            const auto size = picture.LevelSize(level);
            const auto pixels = picture.Level(level);
            if (IsBlockCompressed(picture.format))
                glCompressedTexImage2D(GL_TEXTURE_2D, level, transfer.inner, size.width, size.height, 0,
                    GLsizei(pixels.size()), pixels.data());
            else
                glTexImage2D(GL_TEXTURE_2D, level, GLint(transfer.inner), size.width, size.height, 0, transfer.format,
                    transfer.type, pixels.data());
        }
    }

    void Release(Kind kind, uint32_t handle)
    {
        // Zero means that the object was never made, so destructors need not check.
        if (!handle)
            return;
        const std::lock_guard lock(releasedMutex);
        released.push_back({ kind, handle });
    }

    void DeleteReleased()
    {
        // The queue is taken over in one swap, so other threads calling Release do not wait for
        // the OpenGL calls. Whatever they add from now on is left for the next call.
        std::vector<Released> now;
        {
            const std::lock_guard lock(releasedMutex);
            now.swap(released);
        }
        // OpenGL may give a deleted name to a new object. If the record still held the old name,
        // the new object would be taken for bound and its binding skipped.
        for (const auto [kind, handle] : now)
            switch (kind)
            {
                case Kind::Buffer:
                    glDeleteBuffers(1, &handle);
                    if (bound.elements == handle)
                        bound.elements = 0;
                    break;
                case Kind::Texture:
                    glDeleteTextures(1, &handle);
                    // A texture may sit on several units at once, so the whole list is searched.
                    std::replace(std::begin(bound.textures), std::end(bound.textures), handle, 0u);
                    break;
                case Kind::VertexInput:
                    glDeleteVertexArrays(1, &handle);
                    if (bound.vertexInput == handle)
                        bound.vertexInput = 0;
                    break;
                case Kind::Framebuffer:
                    glDeleteFramebuffers(1, &handle);
                    if (bound.framebuffer == handle)
                        bound.framebuffer = 0;
                    break;
                case Kind::Program:
                    // OpenGL keeps a deleted program alive while it is in use, so it is taken out
                    // of use first.
                    if (bound.program == handle)
                        UseProgram(0);
                    glDeleteProgram(handle);
                    break;
            }
    }

    // --- Buffers ----------------------------------------------------------------------------------------------------

    Buffer::~Buffer() { Release(Kind::Buffer, handle); }

    // Replaces the whole store, whatever its former size. Null data only reserves the room, as
    // StreamBuffer does.
    void Buffer::Fill(const void* data, size_t newSize, bool changesOften)
    {
        if (!IsRunning())
            return;
        if (!handle)
            glGenBuffers(1, &handle);
        // A binding of its own, so that no vertex input's index buffer is disturbed.
        glBindBuffer(GL_COPY_WRITE_BUFFER, handle);
        glBufferData(GL_COPY_WRITE_BUFFER, GLsizeiptr(newSize), data, changesOften ? GL_STREAM_DRAW : GL_STATIC_DRAW);
        size = newSize;
        if (bound.elements == handle)
            bound.elements = 0; // not every driver looks where the content lies now
    }

    void Buffer::Write(size_t offset, const void* data, size_t count)
    {
        // Comparing with size - offset avoids a sum that could overflow, and the test before it
        // keeps the difference from wrapping. With size 100 and offset 90, a count of 20 is
        // refused whole, not cut to 10.
        if (!handle || offset > size || count > size - offset)
            return;
        glBindBuffer(GL_COPY_WRITE_BUFFER, handle);
        glBufferSubData(GL_COPY_WRITE_BUFFER, GLintptr(offset), GLsizeiptr(count), data);
    }

    // Whether [begin, end) is free, after waiting for earlier pictures that still read it.
    bool StreamBuffer::MakeRoom(uint64_t begin, uint64_t end)
    {
        // Positions count up without end, and the place in the store is the position modulo
        // capacity. Everything below kept is done with, so a range is free if it ends within one
        // capacity above kept: with kept 2100 and capacity 1000, up to 3100.
        while (end > kept + capacity)
        {
            if (stretches.empty())
            {
                // No picture reads the store any more, so all before begin counts as free.
                kept = begin;
                break;
            }
            // The current picture has not been presented yet, so waiting for it here could not
            // end. Append takes a new store instead.
            if (stretches.front().picture == GetPicture())
                return false;
            // The oldest picture is at the front, so each wait frees the next part of the ring in
            // order.
            WaitForPicture(stretches.front().picture);
            kept = stretches.front().end;
            stretches.pop_front();
        }
        return true;
    }

    size_t StreamBuffer::Append(const void* data, size_t size, size_t alignment, size_t reach)
    {
        if (!IsRunning())
            return 0;
        // The range from offset must have reach bytes before the end of the store, though only
        // size bytes are written and counted as used.
        reach = std::max(reach, size);
        // With capacity 1000, used 2950, alignment 16 and 100 bytes, round is 2000 and offset 950
        // goes up to 960. As 1060 passes the end, the data moves to round 3000, offset 0, and the
        // last bytes of the store stay unused.
        uint64_t round = used / capacity * capacity;
        size_t offset = (size_t(used - round) + alignment - 1) / alignment * alignment;
        if (offset + reach > capacity)
        {
            round += capacity;
            offset = 0;
        }
        if (!buffer.Handle() || reach > capacity || !MakeRoom(round + offset, round + offset + size))
        {
            // The old store lives on until its draws are done.
            constexpr size_t kLargest = 16 << 20;
            // A first store is not doubled. Later ones double up to 16 MiB; beyond that the size
            // grows only if reach demands it, and otherwise a new store of equal size replaces the
            // old.
            capacity = std::max({ reach, capacity, buffer.Handle() ? std::min(capacity * 2, kLargest) : 0 });
            buffer.Fill(nullptr, capacity, true);
            // The recorded stretches describe the old store, so positions start again from 0.
            stretches.clear();
            kept = round = offset = 0;
        }
        used = round + offset + size;
        // One stretch per picture: further appends in the same picture only move its end.
        if (stretches.empty() || stretches.back().picture != GetPicture())
            stretches.push_back({ GetPicture(), used });
        stretches.back().end = used;
        // Mapping a range of no bytes is an OpenGL error, so empty data gets an offset and nothing
        // more.
        if (!size || !buffer.Handle())
            return offset;
        glBindBuffer(GL_COPY_WRITE_BUFFER, buffer.Handle());
        // Unsynchronized means that the driver does not wait for draws reading this buffer. That
        // is allowed only because MakeRoom has waited for the range, or the store is new.
        if (void* out = glMapBufferRange(GL_COPY_WRITE_BUFFER, GLintptr(offset), GLsizeiptr(size),
                GL_MAP_WRITE_BIT | GL_MAP_INVALIDATE_RANGE_BIT | GL_MAP_UNSYNCHRONIZED_BIT))
        {
            std::memcpy(out, data, size);
            glUnmapBuffer(GL_COPY_WRITE_BUFFER);
        }
        return offset;
    }

    VertexInput::~VertexInput() { Release(Kind::VertexInput, handle); }

    // Makes a new vertex array each time, so no attribute of the former layout stays enabled. The
    // old one is only queued, and its name cannot come back from glGenVertexArrays yet.
    void VertexInput::Set(std::span<const VertexAttribute> attributes, const Buffer* indices, bool wide)
    {
        if (!IsRunning())
            return;
        Release(Kind::VertexInput, handle);
        glGenVertexArrays(1, &handle);
        glBindVertexArray(bound.vertexInput = handle);
        wideIndices = wide;
        hasObjects = false;

        // The row is picked by the numeric value of the attribute's format, so the order here must
        // follow that type. The bytes serve as stride when the attribute gives 0, meaning tightly
        // packed.
        static constexpr struct
        {
            GLint count;
            GLenum type;
            GLboolean normalized;
            GLsizei bytes;
        } forms[] = {
            { 1, GL_FLOAT, GL_FALSE, 4 },
            { 2, GL_FLOAT, GL_FALSE, 8 },
            { 3, GL_FLOAT, GL_FALSE, 12 },
            { 4, GL_FLOAT, GL_FALSE, 16 },
            { 4, GL_UNSIGNED_BYTE, GL_TRUE, 4 },
            { 4, GL_UNSIGNED_BYTE, GL_FALSE, 4 },
            { 2, GL_SHORT, GL_FALSE, 4 },
            { 4, GL_SHORT, GL_FALSE, 8 },
        };
        for (const auto& attribute : attributes)
        {
            const auto& form = forms[size_t(attribute.format)];
            // glVertexAttribPointer stores the buffer bound at this moment, so each attribute may
            // come from another buffer.
            glBindBuffer(GL_ARRAY_BUFFER, attribute.buffer->Handle());
            glVertexAttribPointer(attribute.location, form.count, form.type, form.normalized,
                attribute.stride ? GLsizei(attribute.stride) : form.bytes,
                reinterpret_cast<const void*>(uintptr_t(attribute.offset)));
            glEnableVertexAttribArray(attribute.location);
        }
        // The index buffer's binding is part of the vertex array, so this must come after that
        // array was bound.
        if (indices)
            glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices->Handle());
    }

    // Adds inputs that advance once per instance, each of four floats. With count 4 the stride is
    // 64 bytes and the inputs start at 0, 16, 32 and 48 after offset, as for one matrix. Must
    // follow Set, which makes the vertex array.
    void VertexInput::SetObjects(uint8_t location, uint8_t count, const Buffer& buffer, size_t offset)
    {
        if (!handle)
            return;
        if (bound.vertexInput != handle)
            glBindVertexArray(bound.vertexInput = handle);
        glBindBuffer(GL_ARRAY_BUFFER, buffer.Handle());
        constexpr size_t bytes = 4 * sizeof(float);
        for (uint8_t i = 0; i < count; i++)
            glVertexAttribPointer(GLuint(location + i), 4, GL_FLOAT, GL_FALSE, GLsizei(count * bytes),
                reinterpret_cast<const void*>(uintptr_t(offset + i * bytes)));
        // Divisor and enabling stay in the vertex array, so later calls only move the pointers to
        // another buffer or offset.
        for (uint8_t i = 0; i < count && !hasObjects; i++)
        {
            glVertexAttribDivisor(GLuint(location + i), 1);
            glEnableVertexAttribArray(GLuint(location + i));
        }
        hasObjects = true;
    }

    // The value that shaders read at a location whose array is not enabled. It belongs to the
    // context, not to a vertex input, and holds until it is set again.
    void SetMissingInput(uint8_t location, float x, float y, float z, float w)
    {
        if (IsRunning())
            glVertexAttrib4f(location, x, y, z, w);
    }

    // --- Textures ---------------------------------------------------------------------------------------------------

    PixelTransfer TransferOf(PixelFormat format)
    {
        // For the block formats SendLevel passes on only the inner format; the other two matter
        // where pixels are sent or read uncompressed.
        switch (format)
        {
            case PixelFormat::Rgba8: return { GL_RGBA8, GL_RGBA, GL_UNSIGNED_BYTE };
            case PixelFormat::R8: return { GL_R8, GL_RED, GL_UNSIGNED_BYTE };
            case PixelFormat::Bc1: return { GL_COMPRESSED_RGBA_S3TC_DXT1_EXT, GL_RGBA, GL_UNSIGNED_BYTE };
            case PixelFormat::Bc2: return { GL_COMPRESSED_RGBA_S3TC_DXT3_EXT, GL_RGBA, GL_UNSIGNED_BYTE };
            case PixelFormat::Bc3: return { GL_COMPRESSED_RGBA_S3TC_DXT5_EXT, GL_RGBA, GL_UNSIGNED_BYTE };
            case PixelFormat::R32F: return { GL_R32F, GL_RED, GL_FLOAT };
            case PixelFormat::Rgba16F: return { GL_RGBA16F, GL_RGBA, GL_HALF_FLOAT };
            case PixelFormat::Depth24Stencil8: return { GL_DEPTH24_STENCIL8, GL_DEPTH_STENCIL, GL_UNSIGNED_INT_24_8 };
            case PixelFormat::Depth32F: return { GL_DEPTH_COMPONENT32F, GL_DEPTH_COMPONENT, GL_FLOAT };
        }
        return { GL_RGBA8, GL_RGBA, GL_UNSIGNED_BYTE };
    }

    // Not left to the card: this thread may be a loader's, and software drivers wait for their own pictures afterwards.
    Texture::Texture(Image picture, bool withLevels)
        : waiting(withLevels ? MakeLevels(std::move(picture)) : std::move(picture)), width(waiting.width),
          height(waiting.height), format(waiting.format)
    {
    }

    // Sizes below 1 are raised to 1. No picture is waiting, so Handle will reserve the room
    // without giving it content.
    Texture::Texture(int32_t width, int32_t height, PixelFormat format)
        : width(std::max(width, 1)), height(std::max(height, 1)), format(format)
    {
    }

    Texture::~Texture() { Release(Kind::Texture, handle); }

    // Leaves this unit active, and the texture calls that follow rely on that. The units that
    // draws read keep their textures.
    void BindForChange(uint32_t texture)
    {
        if (bound.unit != kTextureUnits)
            glActiveTexture(GL_TEXTURE0 + GLenum(bound.unit = kTextureUnits));
        if (bound.textures[kTextureUnits] != texture)
            glBindTexture(GL_TEXTURE_2D, bound.textures[kTextureUnits] = texture);
    }

    // Makes the texture on the first call and sends the waiting picture; later calls only return
    // the name. It must run where OpenGL may be called, unlike the constructor.
    uint32_t Texture::Handle()
    {
        if (handle || !IsRunning() || width <= 0 || height <= 0)
            return handle;
        glGenTextures(1, &handle);
        BindForChange(handle);
        // By default OpenGL expects each row to start at a multiple of 4 bytes: a one-byte picture
        // 5 wide would be read in steps of 8 and come out slanted.
        glPixelStorei(GL_UNPACK_ALIGNMENT, 1);

        // Without driver support the blocks are unpacked here. The format must change before
        // TransferOf is asked, and from then on Format tells the unpacked one.
        if (IsBlockCompressed(waiting.format) && !waiting.IsEmpty() && !HasBlocks())
        {
            waiting = UnpackBlocks(waiting);
            format = waiting.format;
        }
        const auto transfer = TransferOf(format);
        const int32_t levels = waiting.IsEmpty() ? 1 : waiting.levels;
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, levels - 1); // first: drivers take room for what they know
        if (waiting.IsEmpty())
            glTexImage2D(
                GL_TEXTURE_2D, 0, GLint(transfer.inner), width, height, 0, transfer.format, transfer.type, nullptr);
        for (int32_t level = 0; level < levels && !waiting.IsEmpty(); level++)
            SendLevel(waiting, level, transfer);

        // Shaders then read white with the stored byte as alpha. Only sampling is changed, so Read
        // still gets the byte itself.
        if (format == PixelFormat::R8)
        {
            const GLint whiteWithAlpha[] = { GL_ONE, GL_ONE, GL_ONE, GL_RED };
            glTexParameteriv(GL_TEXTURE_2D, GL_TEXTURE_SWIZZLE_RGBA, whiteWithAlpha);
        }
        // Frees the copy in main memory; from here on the content is on the card alone.
        waiting = {};
        return handle;
    }

    void Texture::Write(Rect area, const void* pixels)
    {
        // An area that reaches outside is refused, not cut. Handle comes last, so a waiting
        // picture is sent before the change is laid over it, and a refused call creates nothing.
        if (area.left < 0 || area.top < 0 || area.right > width || area.bottom > height || area.IsEmpty() || !Handle())
            return;
        const auto transfer = TransferOf(format);
        BindForChange(handle);
        glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
        // Changes the largest level only; smaller ones keep their former content.
        glTexSubImage2D(
            GL_TEXTURE_2D, 0, area.left, area.top, area.Width(), area.Height(), transfer.format, transfer.type, pixels);
    }

    Image Texture::Read()
    {
        // Other formats give an empty picture. For these three the pixels are copied as stored,
        // with rows packed tightly.
        if (!Handle() || (format != PixelFormat::Rgba8 && format != PixelFormat::R8 && format != PixelFormat::R32F))
            return {};
        Image picture(width, height, format);
        const auto transfer = TransferOf(format);
        BindForChange(handle);
        glPixelStorei(GL_PACK_ALIGNMENT, 1);
        glGetTexImage(GL_TEXTURE_2D, 0, transfer.format, transfer.type, picture.pixels.data());
        return picture;
    }

    // --- Targets ----------------------------------------------------------------------------------------------------

    Target::Target(std::vector<std::shared_ptr<Texture>> colors, std::shared_ptr<Texture> depth)
        : colors(std::move(colors)), depth(std::move(depth))
    {
    }

    Target::~Target() { Release(Kind::Framebuffer, handle); }

    // The first colour texture decides the size, or the depth texture if there are no colours;
    // with neither it is 0.
    int32_t Target::Width() const { return !colors.empty() ? colors[0]->Width() : depth ? depth->Width() : 0; }
    int32_t Target::Height() const { return !colors.empty() ? colors[0]->Height() : depth ? depth->Height() : 0; }

    const std::shared_ptr<Texture>& Target::ColorTexture(size_t index) const
    {
        // The result is a reference, so the empty answer needs an object that outlives the call.
        static const std::shared_ptr<Texture> none;
        return index < colors.size() ? colors[index] : none;
    }

    // Makes the framebuffer on the first call and leaves it bound, with the record updated to
    // match.
    uint32_t Target::Handle()
    {
        if (handle || !IsRunning())
            return handle;
        // Each colour must be a real texture, as it is used unchecked; only depth may be null.
        for (const auto& color : colors)
            color->Handle();
        if (depth)
            depth->Handle();

        glGenFramebuffers(1, &handle);
        glBindFramebuffer(GL_FRAMEBUFFER, bound.framebuffer = handle);
        GLenum buffers[4] = {};
        // At most four colours are attached, and any beyond that are left out. Entry i of buffers
        // sends shader output i to colour i.
        const auto count = std::min<size_t>(colors.size(), std::size(buffers));
        for (size_t i = 0; i < count; i++)
        {
            buffers[i] = GL_COLOR_ATTACHMENT0 + GLenum(i);
            glFramebufferTexture2D(GL_FRAMEBUFFER, buffers[i], GL_TEXTURE_2D, colors[i]->Handle(), 0);
        }
        if (depth)
            glFramebufferTexture2D(GL_FRAMEBUFFER,
                depth->Format() == PixelFormat::Depth24Stencil8 ? GL_DEPTH_STENCIL_ATTACHMENT : GL_DEPTH_ATTACHMENT,
                GL_TEXTURE_2D, depth->Handle(), 0);
        glDrawBuffers(GLsizei(count), buffers);
        // With no colour attached the default read buffer would name a missing attachment, and the
        // framebuffer would count as incomplete.
        if (!count)
            glReadBuffer(GL_NONE);
        // A refusal is logged once: the handle stays set, so later calls return at the top.
        if (const auto status = glCheckFramebufferStatus(GL_FRAMEBUFFER); status != GL_FRAMEBUFFER_COMPLETE)
            LogError("render target of %d x %d refused by the graphics driver (0x%X)", Width(), Height(), status);
        return handle;
    }
}
