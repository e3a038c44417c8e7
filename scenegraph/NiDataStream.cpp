/*
 * Keeps vertex or index data as raw bytes and sends them to the graphics card when they have
 * changed. The formats, the stride and the bytes must agree: a value lies at element * stride +
 * GetOffset(format). Write, Resize and UnifyFormats raise the revision, and GetGpuBuffer uploads
 * when it differs from the one last sent. Stream serves reading and writing alike; after reading
 * it checks the regions and has UnifyFormats turn unusual vertex formats into known ones.
 */
#include "scenegraph/NiDataStream.h"

#include "platform/Gpu.h"
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiStream.h"

#include <algorithm>
#include <atomic>
#include <cmath>

NI_STREAMABLE(NiDataStream);

NiDataStream::NiDataStream(std::initializer_list<NiDataFormat> formats, uint32_t count, uint8_t access, Usage usage)
    : formats(formats), usage(usage), access(access)
{
    // Must come before Resize, which multiplies by the stride. Float3 with NormUInt8x4 gives 12 +
    // 4 = 16 bytes.
    for (const NiDataFormat format : formats)
        stride += SizeOf(format);
    // Data that will be rewritten is copied for each clone, so that a change to one does not show
    // in the other.
    cloning = access & (kWriteMutable | kWriteVolatile) ? Cloning::Copy : Cloning::Share;
    Resize(count);
}

// The id, the revisions and the buffer are left out on purpose: the copy gets an id of its own and
// uploads its own bytes at first use.
NiDataStream::NiDataStream(const NiDataStream& other)
    : NiObject(other), bytes(other.bytes), formats(other.formats), regions(other.regions), stride(other.stride),
      usage(other.usage), access(other.access), cloning(other.cloning)
{
    // A blank clone keeps the size and layout but starts with zeroed bytes.
    if (cloning == Cloning::Blank)
        std::fill(bytes.begin(), bytes.end(), std::byte());
}

NiDataStream::~NiDataStream() = default;

uint32_t NiDataStream::NewId()
{
    // Atomic, so that streams made on different threads cannot get the same id. The first one is
    // 1.
    static std::atomic<uint32_t> last = 0;
    return ++last;
}

NiObject* NiDataStream::CreateCopy() const { return cloning == Cloning::Share ? nullptr : new NiDataStream(*this); }

// The argument is an index into the formats, not a format: with Float3 and Float2, index 1 gives
// 12.
uint32_t NiDataStream::GetOffset(size_t format) const
{
    uint32_t offset = 0;
    for (size_t i = 0; i < format; i++)
        offset += SizeOf(formats[i]);
    return offset;
}

void NiDataStream::Resize(uint32_t count)
{
    bytes.resize(size_t(count) * stride);
    if (regions.size() == 1)
        regions[0] = { 0, count };
    revision++;
    regionRevision++;
}

void NiDataStream::SetRegions(std::vector<Region> value)
{
    regionRevision++;
    regions = std::move(value);
    if (regions.empty())
        regions.push_back({ 0, GetCount() });
}

platform::gpu::Buffer& NiDataStream::GetGpuBuffer()
{
    using namespace platform::gpu;
    if (!buffer)
        buffer = std::make_unique<Buffer>(usage == Usage::Index ? BufferKind::Index : BufferKind::Vertex);
    // The revision starts at 1 and the sent one at 0, so the first call always fills the buffer.
    if (sentRevision != revision)
    {
        buffer->Fill(bytes.data(), bytes.size(), access & (kWriteMutable | kWriteVolatile));
        sentRevision = revision;
        // The bytes go only once the buffer has a handle. From then on GetCount answers 0, while
        // the regions keep their counts.
        if (isForgotten && buffer->Handle())
            bytes = std::vector<std::byte>(); // {} would keep its room
    }
    return *buffer;
}

void NiDataStream::Stream(NiArchive& io)
{
    uint32_t size = uint32_t(bytes.size());
    io(size);
    io.Enum<uint32_t>(cloning, Cloning::Blank);
    io.List(regions, [&](Region& region) { io(region.first)(region.count); });
    io.List(formats);
    if (io.IsReading())
    {
        // The stride is not stored in the file; it follows from the formats just read.
        stride = 0;
        for (const NiDataFormat format : formats)
            stride += SizeOf(format);
        // Checked before the resize, so that a wrong size cannot ask for a huge amount of memory.
        if (size > io.GetBytesLeft())
            return io.Fail("a data stream is longer than its block");
        bytes.resize(size);
    }
    io.Bytes(bytes.data(), bytes.size());
    bool streamable = true;
    io(streamable);
    if (io.IsReading())
    {
        if (regions.empty())
            regions.push_back({ 0, GetCount() });
        // Added in 64 bits: first 4294967295 with count 2 would otherwise wrap to 1 and pass.
        for (const Region& region : regions)
            if (uint64_t(region.first) + region.count > GetCount())
                return io.Fail("a region lies outside its data stream");
        UnifyFormats();
    }
}

// Exponent 0 means a tiny number without the hidden leading bit; 31 gives infinity whatever the
// mantissa. 0x3C00 has exponent 15 and mantissa 0: 1024 * 2^-10 = 1.
static float HalfToFloat(uint16_t half)
{
    const int exponent = half >> 10 & 31, mantissa = half & 1023;
    const float value = exponent == 31  ? INFINITY
                        : exponent == 0 ? std::ldexp(float(mantissa), -24)
                                        : std::ldexp(float(mantissa + 1024), exponent - 25);
    return half & 0x8000 ? -value : value;
}

// One component of the formats that are not drawn as they are. The ids come in fours, for one to four components.
// The size is what the file says: a wrong one gives 0.
static float ReadNumber(const std::byte* place, uint32_t size, uint32_t id)
{
    // The argument only gives the type and the zero to fall back on. Copying avoids a misaligned
    // read, as a component may start at any byte.
    const auto as = [&]<class T>(T value) -> T
    {
        if (size == sizeof(value))
            std::memcpy(&value, place, sizeof(value));
        return value;
    };
    // Half2 has id 0x32, which is 50: 49 / 4 = 12, the half floats. Id 0 wraps to a huge number
    // and ends in the default.
    switch ((id - 1) / 4)
    {
        case 0: return as(int8_t());
        case 1: return as(uint8_t());
        // -128 / 127 would fall just below -1, hence the limit.
        case 2: return std::max(as(int8_t()) / 127.0f, -1.0f);
        case 3: return as(uint8_t()) / 255.0f;
        case 4: return as(int16_t());
        case 5: return as(uint16_t());
        case 6: return std::max(as(int16_t()) / 32767.0f, -1.0f);
        case 7: return as(uint16_t()) / 65535.0f;
        case 8: return float(as(int32_t()));
        case 9: return float(as(uint32_t()));
        // Divided as a double, since a float cannot hold 2147483647 exactly.
        case 10: return std::max(float(as(int32_t()) / 2147483647.0), -1.0f);
        case 11: return float(as(uint32_t()) / 4294967295.0);
        case 12: return HalfToFloat(as(uint16_t()));
        case 13: return as(float());
        default: return 0;
    }
}

uint32_t NiDataStream::GetNumbers(size_t format, size_t element, float (&out)[4]) const
{
    // Half2, 0x00020232, splits into id 0x32, 2 bytes each and 2 components. Neither index is
    // checked, so both must be in range and the bytes still present.
    const uint32_t form = uint32_t(formats[format]), size = form >> 8 & 0xFF, count = std::min(form >> 16 & 0xFF, 4u);
    const std::byte* place = bytes.data() + element * stride + GetOffset(format);
    for (uint32_t i = 0; i < 4; i++)
        out[i] = i < count ? ReadNumber(place + i * size, size, form & 0xFF) : 0;
    return count;
}

void NiDataStream::UnifyFormats()
{
    const auto isKnown = [](NiDataFormat format)
    {
        switch (format)
        {
            case NiDataFormat::Float1:
            case NiDataFormat::Float2:
            case NiDataFormat::Float3:
            case NiDataFormat::Float4:
            case NiDataFormat::UInt16:
            case NiDataFormat::UInt32:
            case NiDataFormat::UInt8x4:
            case NiDataFormat::NormUInt8x4:
            case NiDataFormat::Int16x2:
            case NiDataFormat::Int16x4: return true;
            default: return false;
        }
    };
    // Index and other streams keep their formats as they are.
    if (usage != Usage::Vertex || std::all_of(formats.begin(), formats.end(), isKnown))
        return;

    static constexpr NiDataFormat kFloats[] = { NiDataFormat::Float1, NiDataFormat::Float2, NiDataFormat::Float3,
        NiDataFormat::Float4 };
    std::vector<NiDataFormat> newFormats;
    for (const NiDataFormat format : formats)
    {
        // Half3 becomes Float3, growing from 6 to 12 bytes. The clamp keeps the table index valid
        // for any count a file may hold.
        const uint32_t count = uint32_t(format) >> 16 & 0xFF;
        newFormats.push_back(isKnown(format)                           ? format
                             : format == NiDataFormat::NormUInt8x4Bgra ? NiDataFormat::NormUInt8x4
                                                                       : kFloats[std::clamp(count, 1u, 4u) - 1]);
    }
    const std::vector<std::byte> old = std::exchange(bytes, {});
    const uint32_t oldStride = std::exchange(stride, 0);
    for (const NiDataFormat format : newFormats)
        stride += SizeOf(format);
    // Bytes after the last whole element are dropped, and a stride of 0 gives no elements.
    const size_t count = oldStride ? old.size() / oldStride : 0;
    bytes.resize(count * stride);
    for (size_t i = 0; i < count; i++)
    {
        const std::byte* from = &old[i * oldStride];
        std::byte* to = bytes.data() + i * stride;
        for (size_t f = 0; f < formats.size(); f++)
        {
            const uint32_t size = SizeOf(formats[f]), newSize = SizeOf(newFormats[f]);
            if (formats[f] == newFormats[f])
                std::memcpy(to, from, size);
            else if (formats[f] == NiDataFormat::NormUInt8x4Bgra)
            {
                const std::byte rgba[4] = { from[2], from[1], from[0], from[3] };
                std::memcpy(to, rgba, 4);
            }
            else
                for (uint32_t c = 0, bytesEach = uint32_t(formats[f]) >> 8 & 0xFF; c < newSize / 4; c++)
                {
                    // A format with no components still becomes Float1, whose number is then 0.
                    const bool isThere = (c + 1) * bytesEach <= size;
                    const float number =
                        isThere ? ReadNumber(from + c * bytesEach, bytesEach, uint32_t(formats[f]) & 0xFF) : 0;
                    std::memcpy(to + c * 4, &number, 4);
                }
            from += size;
            to += newSize;
        }
    }
    // Replaced last, as the loop needs both lists. The element count has not changed, so the
    // regions still fit.
    formats = std::move(newFormats);
    revision++;
}
