/*
 * Recognises, unwraps and wraps data files, in memory or on disk, by format code. The functions
 * put a buffer into a FormatBlock and leave the byte work to the codec for that code; the file
 * versions add reading, writing and the time stamp. Probing tries codes in turn and answers the
 * first that matches, so the order of codes matters.
 */
#include "base/DataFile.h"

#include "platform/CodePage.h"
#include "platform/File.h"

#include <algorithm>
#include <cstring>
#include <string>

using platform::File;
using platform::OpenMode;

static constexpr int32_t kCodes = 11;
static constexpr size_t kDisguiseLength = 128; // as far as a disguise reaches

// The codecs only read what IsEncoded looks at; the block's type serves both directions.
static std::span<uint8_t> Bytes(const void* data, size_t length)
{
    return { static_cast<uint8_t*>(const_cast<void*>(data)), length };
}

int32_t DataFileDecodeStep(int32_t code, void* buffer, int32_t length, bool decode)
{
    if (length <= 0)
        return 0;
    // Codes outside 5 to 11, the disguises among them, are read as code 1, so the codec is not
    // null here.
    const auto codec = CreateFormatCodec(code >= 5 && code <= kCodes ? code : 1);
    FormatBlock block(code, Bytes(buffer, size_t(length)), uint64_t(length));
    if (!codec->IsEncoded(block))
        return 0;
    if (decode)
        codec->Decode(block);
    // For code 1, decoding a 124-byte buffer gives 24, and the caller finds 100 plain bytes at the
    // start.
    return int32_t(codec->HeaderLength());
}

bool HasContainerMark(const void* data, size_t length)
{
    const auto* bytes = static_cast<const char*>(data);
    // Four bytes are compared, so the zero after the letters counts too.
    return (length >= 4 && !std::memcmp(bytes, "NCR", 4)) || (length >= 13 && !std::memcmp(bytes + 9, "NCR", 4));
}

bool IsBufferOfFormat(const void* data, uint32_t length, int32_t code)
{
    const auto codec = CreateFormatCodec(code);
    return codec && codec->IsEncoded(FormatBlock(code, Bytes(data, length), length));
}

int32_t ProbeImageFormat(const void* data, uint32_t length)
{
    // 2 must come before 3: a disguised model also begins with the "QVR" that the texture codec
    // looks for.
    for (const int32_t code : { 2, 3, 4 })
    {
        if (IsBufferOfFormat(data, length, code))
            return code;
    }
    return 0;
}

bool DecodeBuffer(void* data, uint32_t length, int32_t code, uint32_t* decodedLength)
{
    FormatBlock block(code, Bytes(data, length));
    const bool decoded = DecodeBlock(block);
    if (decodedLength)
        *decodedLength = block.decodedLength.value_or(0);
    return decoded;
}

bool IsFileOfFormat(std::u16string_view path, int32_t code)
{
    File file(path, OpenMode::Read);
    uint8_t start[kDisguiseLength] = {};
    const int64_t length = file.Read(start, sizeof(start));
    const auto codec = CreateFormatCodec(code);
    // The codec sees the start alone, so the true file size goes along for checking the length in
    // a container's header.
    return codec && length > 0 &&
           codec->IsEncoded(FormatBlock(code, Bytes(start, size_t(length)), uint64_t(file.Size())));
}

int32_t ProbeFileFormat(std::u16string_view path)
{
    // Code 11 uses the same codec as 6, so such a file is answered as 6.
    for (int32_t code = 1; code <= kCodes; ++code)
    {
        if (IsFileOfFormat(path, code))
            return code;
    }
    return 0;
}

static bool TransformFile(
    std::u16string_view path, int32_t code, bool (*transform)(FormatBlock&), std::u16string_view copy)
{
    auto data = platform::ReadFile(path);
    // Taken before the write, which would otherwise change it when the file is rewritten in place.
    const auto written = platform::LastWriteTime(path);
    if (!data || data->empty() || !written)
        return false;

    FormatBlock block(code, Bytes(data->data(), data->size()), data->size());
    if (!transform(block))
        return false;
    std::span<const uint8_t> result = block.Result();
    // Decoding in place leaves old bytes after the plain ones; they are cut off here.
    if (block.decodedLength)
        result = result.first(*block.decodedLength);
    const std::u16string_view target = copy.empty() ? path : copy;
    return platform::WriteFile(target, { reinterpret_cast<const char*>(result.data()), result.size() }) &&
           platform::SetLastWriteTime(target, *written);
}

bool EncodeFile(std::u16string_view path, int32_t code, std::u16string_view copy)
{
    return TransformFile(path, code, EncodeBlock, copy);
}

bool DecodeFile(std::u16string_view path, int32_t code, std::u16string_view copy)
{
    return TransformFile(path, code, DecodeBlock, copy);
}

bool EncodeToFileA(std::string_view path, const void* data, uint32_t length)
{
    return EncodeToFileW(platform::FromCodePage(path), data, length);
}

bool EncodeToFileW(std::u16string_view path, const void* data, uint32_t length)
{
    FormatBlock block(1, Bytes(data, length));
    return EncodeBlock(block) && WriteNewFileW(path, block.output.data(), uint32_t(block.output.size()));
}

bool WriteNewFileA(std::string_view path, const void* data, uint32_t length)
{
    return WriteNewFileW(platform::FromCodePage(path), data, length);
}

bool WriteNewFileW(std::u16string_view path, const void* data, uint32_t length)
{
    return platform::WriteFile(path, { static_cast<const char*>(data), length });
}
