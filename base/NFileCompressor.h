// Compresses and unpacks whole files, block by block: NZlibFileCompressor for ".nzp", NLzmaFileCompressor for ".lzma".
// The base class does the work with files and sizes; each variant drives its library.
#pragma once

#include "platform/File.h"

#include <cstdint>
#include <span>
#include <string_view>

class NFileCompressorHolder;

class NFileCompressor
{
public:
    enum Error : int32_t
    {
        kNoSource = -1,
        kNoTargetFolder = -2,
        kNoTarget = -4,
    };

    virtual ~NFileCompressor() = default;

    // The target's folder is made when it is missing. What fails leaves no half-written target behind.
    bool CompressFile(std::u16string_view source, std::u16string_view target);
    bool DecompressFile(std::u16string_view source, std::u16string_view target, platform::FileTime written = 0);

    int32_t GetLastError() const { return lastError; } // of the last file that could not be opened
    void SetHolder(NFileCompressorHolder* newHolder) { holder = newHolder; }

protected:
    struct StepResult
    {
        bool failed = false;
        bool ended = false; // the packed stream is complete
        size_t consumed = 0;
        size_t produced = 0;
    };

    virtual bool Init(bool decompress, uint64_t sourceSize) = 0;
    virtual StepResult Step(std::span<const uint8_t> input, std::span<uint8_t> output, bool finish) = 0;
    virtual void End() = 0;

    // An empty file is the packed form of an empty one.
    virtual bool KeepsEmptyFiles() const { return false; }

private:
    bool OpenTarget(std::u16string_view source, std::u16string_view path, platform::File& file);
    bool Run(bool decompress, std::u16string_view source, std::u16string_view path, platform::FileTime written);
    bool Pump(bool decompress, platform::File& source, platform::File& target);

    NFileCompressorHolder* holder = nullptr;
    int32_t lastError = 0;
};
