// ".lzma" files: 5 bytes of properties, the plain size in 8, then the stream.
#pragma once

#include "base/NFileCompressor.h"

#include <memory>

class NLzmaFileCompressor : public NFileCompressor
{
public:
    NLzmaFileCompressor();
    ~NLzmaFileCompressor() override;

protected:
    bool Init(bool decompress, uint64_t sourceSize) override;
    StepResult Step(std::span<const uint8_t> input, std::span<uint8_t> output, bool finish) override;
    void End() override;

private:
    struct Stream;
    std::unique_ptr<Stream> stream; // while an operation runs
};
