// Vertex and index data. The bytes stay readable on the CPU; the graphics card gets its copy at the first draw after
// each change. One stream may hold one value per vertex or several, and may serve several meshes.
#pragma once

#include "scenegraph/NiObject.h"

#include <cstring>
#include <span>
#include <vector>

namespace platform::gpu
{
    class Buffer;
}

// Number of components, bytes of each, and an id that tells how they are read; as model files store it.
enum class NiDataFormat : uint32_t
{
    Float1 = 0x00010435,
    Float2 = 0x00020436,
    Float3 = 0x00030437,
    Float4 = 0x00040438,
    Half1 = 0x00010231,
    Half2 = 0x00020232,
    Half3 = 0x00030233,
    Half4 = 0x00040234,
    UInt16 = 0x00010215,
    UInt32 = 0x00010425,
    UInt8x4 = 0x00040108,
    NormUInt8x4 = 0x00040110,     // red first
    NormUInt8x4Bgra = 0x0004013C, // blue first
    Int16x2 = 0x00020212,
    Int16x4 = 0x00040214,
};

class NiDataStream : public NiObject
{
    NI_ABSTRACT(NiDataStream, NiObject);

public:
    enum class Usage : uint8_t
    {
        Index,
        Vertex,
        ShaderConstant,
        User,
    };
    enum Access : uint8_t
    {
        kCpuRead = 1,
        kWriteStatic = 2,   // written once
        kWriteMutable = 4,  // now and then
        kWriteVolatile = 8, // every frame
        kGpuRead = 16,
        kGpuWrite = 32,
        kStaticInitialised = 64,
    };
    static constexpr uint8_t kStaticAccess = kCpuRead | kWriteStatic | kGpuRead;
    static constexpr uint8_t kMutableAccess = kCpuRead | kWriteMutable | kGpuRead;

    struct Region
    {
        uint32_t first = 0, count = 0;
    };

    NiDataStream() = default;
    NiDataStream(std::initializer_list<NiDataFormat> formats, uint32_t count, uint8_t access = kStaticAccess,
        Usage usage = Usage::Vertex);
    ~NiDataStream() override;

    uint32_t GetCount() const { return stride ? uint32_t(bytes.size() / stride) : 0; } // elements in all
    uint32_t GetStride() const { return stride; }
    std::span<const NiDataFormat> GetFormats() const { return formats; }
    uint32_t GetOffset(size_t format) const; // of a component in its element, in bytes
    Usage GetUsage() const { return usage; }
    uint8_t GetAccess() const { return access; }
    void SetAccess(uint8_t value) { access = value; }

    const std::byte* Read() const { return bytes.data(); }
    std::byte* Write() // tells the graphics card to fetch the data anew
    {
        revision++;
        return bytes.data();
    }
    void Resize(uint32_t count); // keeps what fits; the region follows when there is only one
    // Up to four numbers of one element, whatever their form; answers how many there are. The others are 0.
    uint32_t GetNumbers(size_t format, size_t element, float (&out)[4]) const;
    uint32_t GetRevision() const { return revision; }
    uint32_t GetId() const { return id; } // never the same for two streams

    // Parts of the stream, one or more for each submesh. There is always one.
    std::span<const Region> GetRegions() const { return regions; }
    void SetRegions(std::vector<Region> value);
    uint32_t GetRegionRevision() const { return regionRevision; }

    platform::gpu::Buffer& GetGpuBuffer(); // render thread
    // Nobody reads it or writes it again: only the card's copy stays, unless clones need one of their own.
    void ForgetWhenSent() { isForgotten = cloning == Cloning::Share; }

    void Stream(NiArchive&) override;
    static uint32_t SizeOf(NiDataFormat format)
    {
        return (uint32_t(format) >> 16 & 0xFF) * (uint32_t(format) >> 8 & 0xFF);
    }

protected:
    NiObject* CreateCopy() const override; // static data is shared by clones

private:
    friend class NiStreamReader;
    friend class NiStreamWriter;
    NiDataStream(const NiDataStream& other);

    enum class Cloning : uint32_t
    {
        Share,
        Copy,
        Blank,
    };

    static uint32_t NewId();
    void UnifyFormats(); // the card and the readers know a few; the others become floats

    std::vector<std::byte> bytes;
    std::vector<NiDataFormat> formats;
    std::vector<Region> regions = { {} };
    const uint32_t id = NewId();
    uint32_t stride = 0, revision = 1, sentRevision = 0, regionRevision = 1;
    Usage usage = Usage::Vertex;
    uint8_t access = kStaticAccess;
    Cloning cloning = Cloning::Share;
    bool isForgotten = false;
    std::unique_ptr<platform::gpu::Buffer> buffer;
};

// One value of every vertex, as if it were an array.
template <class T>
class NiStrided
{
public:
    using Byte = std::conditional_t<std::is_const_v<T>, const std::byte, std::byte>;

    NiStrided() = default;
    NiStrided(Byte* first, size_t count, size_t stride) : first(first), count(count), stride(stride) {}

    size_t size() const { return count; }
    bool empty() const { return count == 0; }
    T& operator[](size_t index) const { return *reinterpret_cast<T*>(first + index * stride); }

    class Iterator
    {
    public:
        Iterator(Byte* place, size_t stride) : place(place), stride(stride) {}
        T& operator*() const { return *reinterpret_cast<T*>(place); }
        Iterator& operator++()
        {
            place += stride;
            return *this;
        }
        bool operator!=(const Iterator& other) const { return place != other.place; }

    private:
        Byte* place;
        size_t stride;
    };
    Iterator begin() const { return { first, stride }; }
    Iterator end() const { return { first + count * stride, stride }; }

private:
    Byte* first = nullptr;
    size_t count = 0, stride = sizeof(T);
};
