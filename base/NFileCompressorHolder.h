// Holds the compressor that fits a file, and hears of its progress.
#pragma once

#include "platform/Clock.h"

#include <cstdint>
#include <memory>
#include <string_view>

class NFileCompressor;

class NFileCompressorHolder
{
public:
    using Progress = void (*)(int32_t percent, uint32_t userValue);

    NFileCompressorHolder();
    ~NFileCompressorHolder();
    NFileCompressorHolder(const NFileCompressorHolder&) = delete;
    NFileCompressorHolder& operator=(const NFileCompressorHolder&) = delete;

    void Set(NFileCompressor* newCompressor, bool owned); // owned: destroyed by the next Set or with the holder
    void SetProgress(Progress callback, uint32_t value);

    // False without a compressor.
    bool CompressA(std::string_view source, std::string_view target);
    bool CompressW(std::u16string_view source, std::u16string_view target);
    bool DecompressA(std::string_view source, std::string_view target, platform::FileTime written = 0);
    bool DecompressW(std::u16string_view source, std::u16string_view target, platform::FileTime written = 0);

    uint32_t GetInputSize() const { return inputSize; } // of the last operation that went well

    // For the compressor.
    void SetSizes(uint32_t input, uint32_t output);
    void TellProgress(int32_t percent) const;

private:
    NFileCompressor* compressor = nullptr;
    std::unique_ptr<NFileCompressor> ownedCompressor;
    Progress progress = nullptr;
    uint32_t userValue = 0;
    uint32_t inputSize = 0, outputSize = 0;
};
