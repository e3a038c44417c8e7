/*
 * Passes file operations on to the compressor that is set, and receives progress and sizes back
 * through the pointer that Set gives to that compressor. The 8-bit forms convert their paths and
 * use the wide ones.
 */
#include "base/NFileCompressorHolder.h"

#include "base/NFileCompressor.h"
#include "platform/CodePage.h"

using platform::FromCodePage;

// Defined here because destroying the unique_ptr needs the complete NFileCompressor, which the
// header only declares.
NFileCompressorHolder::NFileCompressorHolder() = default;
NFileCompressorHolder::~NFileCompressorHolder() = default;

void NFileCompressorHolder::Set(NFileCompressor* newCompressor, bool owned)
{
    // Destroys the compressor owned so far, so the new one must not be that same object. One that
    // is not owned must outlive its use here.
    ownedCompressor.reset(owned ? newCompressor : nullptr);
    compressor = newCompressor;
    if (compressor)
        compressor->SetHolder(this);
}

void NFileCompressorHolder::SetProgress(Progress callback, uint32_t value)
{
    // The value comes back to the callback unchanged; a null callback turns the reports off.
    progress = callback;
    userValue = value;
}

bool NFileCompressorHolder::CompressA(std::string_view source, std::string_view target)
{
    return CompressW(FromCodePage(source), FromCodePage(target));
}

bool NFileCompressorHolder::CompressW(std::u16string_view source, std::u16string_view target)
{
    return compressor && compressor->CompressFile(source, target);
}

bool NFileCompressorHolder::DecompressA(std::string_view source, std::string_view target, platform::FileTime written)
{
    return DecompressW(FromCodePage(source), FromCodePage(target), written);
}

bool NFileCompressorHolder::DecompressW(
    std::u16string_view source, std::u16string_view target, platform::FileTime written)
{
    return compressor && compressor->DecompressFile(source, target, written);
}

void NFileCompressorHolder::SetSizes(uint32_t input, uint32_t output)
{
    inputSize = input;
    outputSize = output;
}

void NFileCompressorHolder::TellProgress(int32_t percent) const
{
    if (progress)
        progress(percent, userValue);
}
