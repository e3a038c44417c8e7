// ".nzp" files: one zlib stream, or nothing at all for an empty file.
#pragma once

#include "base/NFileCompressor.h"

#include <memory>

struct z_stream_s;

class NZlibFileCompressor : public NFileCompressor
{
public:
    NZlibFileCompressor();
    ~NZlibFileCompressor() override;

protected:
    bool Init(bool decompress, uint64_t sourceSize) override;
    StepResult Step(std::span<const uint8_t> input, std::span<uint8_t> output, bool finish) override;
    void End() override;
    bool KeepsEmptyFiles() const override { return true; }

private:
    std::unique_ptr<z_stream_s> stream; // while an operation runs
    bool inflating = false;
};
