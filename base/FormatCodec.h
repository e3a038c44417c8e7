// Wraps and unwraps the bytes of one data-file format. Callers use the operations of DataFile.h.
#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <span>
#include <vector>

// Added to a model file's version number while its header is disguised; the model reader accepts such headers itself.
inline constexpr uint32_t kNifVersionAddend = 0x01000000;

struct FormatBlock
{
    explicit FormatBlock(int32_t code, std::span<uint8_t> input, uint64_t fileSize = 0)
        : code(code), input(input), fileSize(fileSize)
    {
    }
    std::span<const uint8_t> Result() const // the input for what was changed in place
    {
        return output.empty() ? std::span<const uint8_t>(input) : std::span<const uint8_t>(output);
    }

    int32_t code;
    std::span<uint8_t> input;
    uint64_t fileSize;                     // 0: not from a file; the stored length is then not held against it
    std::vector<uint8_t> output;           // of Encode
    std::optional<uint32_t> decodedLength; // of Decode, at the input's start; none when the length stays
};

class FormatCodec
{
public:
    virtual ~FormatCodec() = default;
    virtual void Encode(FormatBlock& block) const = 0;
    virtual void Decode(FormatBlock& block) const = 0; // only what IsEncoded accepts
    virtual bool IsEncoded(const FormatBlock& block) const = 0;
    virtual bool CanEncode(const FormatBlock&) const { return true; }
    virtual uint32_t HeaderLength() const { return 0; }
};

std::unique_ptr<FormatCodec> CreateFormatCodec(int32_t code); // null but for 1..11
bool EncodeBlock(FormatBlock& block);                         // false for what is encoded already
bool DecodeBlock(FormatBlock& block);
