/*
 * Runs a file through a streaming library, in the same way for packing and unpacking. Run opens
 * source and target and calls Pump between the variant's Init and End; Pump feeds input blocks to
 * Step and writes out what it yields. If that fails, Run deletes the target. An attached holder
 * hears the progress from Pump and, after a success, both sizes from Run.
 */
#include "base/NFileCompressor.h"

#include "base/Directories.h"
#include "base/LogUncompressError.h"
#include "base/NFileCompressorHolder.h"
#include "base/PathText.h"
#include "core/Log.h"

#include <cerrno>
#include <memory>

static constexpr size_t kInputBlock = 256 << 10, kOutputBlock = 1 << 20; // both stay in the processor's cache
static constexpr int64_t kMaxUnpacked = int64_t(4) << 30; // no game file comes near: a bomb would fill the disk

bool NFileCompressor::CompressFile(std::u16string_view source, std::u16string_view target)
{
    return Run(false, source, target, 0);
}

bool NFileCompressor::DecompressFile(std::u16string_view source, std::u16string_view target, platform::FileTime written)
{
    return Run(true, source, target, written);
}

bool NFileCompressor::OpenTarget(std::u16string_view source, std::u16string_view path, platform::File& file)
{
    const auto report = [&](Error error, int line)
    {
        lastError = error;
        LogUncompressError(u"%s (ErrorCode:%d, APIError:%d line:%d)", source, error, errno, line);
    };
    std::u16string folder(path);
    // A failure here is only reported; whether the file can be created below decides the result.
    if (pathtext::RemoveFileSpec(folder) && !folder.empty() && !CreateDirectoryTreeW(folder))
        report(kNoTargetFolder, 686);
    if (file.Open(path, platform::OpenMode::Create))
        return true;
    // A read-only file of that name can refuse the first try, so its mark is cleared and the file
    // opened once more.
    if (platform::ClearReadOnly(path) && file.Open(path, platform::OpenMode::Create))
        return true;
    report(kNoTarget, 706);
    return false;
}

bool NFileCompressor::Run(
    bool decompress, std::u16string_view source, std::u16string_view path, platform::FileTime written)
{
    // The source is opened first: if that fails, an existing target stays untouched.
    platform::File from(source, platform::OpenMode::Read);
    if (!from.IsOpen())
    {
        lastError = kNoSource;
        return false;
    }
    platform::File to;
    if (!OpenTarget(source, path, to))
        return false;

    // The target was just created empty, so for a variant that keeps empty files the work is
    // already done.
    bool done = from.Size() == 0 && KeepsEmptyFiles();
    if (!done)
    {
        done = Init(decompress, uint64_t(from.Size())) && Pump(decompress, from, to);
        // Runs after a failed Init, too, so a variant must be able to clean up a half-finished
        // setup.
        End();
    }
    if (!done)
    {
        LogError(decompress ? "%s cannot be unpacked" : "%s cannot be compressed", source);
        to.Close();
        platform::DeleteFile(path);
        return false;
    }
    if (written)
        to.SetTimes({ .written = written });
    if (holder)
        holder->SetSizes(uint32_t(from.Size()), uint32_t(to.Size()));
    return true;
}

bool NFileCompressor::Pump(bool decompress, platform::File& source, platform::File& target)
{
    const auto input = std::make_unique_for_overwrite<uint8_t[]>(kInputBlock);
    const auto output = std::make_unique_for_overwrite<uint8_t[]>(kOutputBlock);
    const int64_t size = source.Size();
    int64_t total = 0, unpacked = 0;
    bool ended = false;
    while (total < size || !ended)
    {
        const int64_t count = source.Read(input.get(), kInputBlock);
        // Reading nothing is in order only when nothing was due: an empty source still needs one
        // round with finish set, in which its stream is ended.
        if (count < 0 || (count == 0 && total < size)) // the file shrank meanwhile
            return false;
        total += count;
        const bool finish = total >= size;

        std::span<const uint8_t> left(input.get(), size_t(count));
        // Goes on while input is left, while a full output block suggests that more is waiting in
        // the library, or, after the last block, until the stream has ended.
        for (bool full = false; !left.empty() || full || (finish && !ended);)
        {
            if (ended)
                return false; // something follows the stream
            const StepResult step = Step(left, { output.get(), kOutputBlock }, finish);
            unpacked += decompress ? int64_t(step.produced) : 0;
            if (step.failed || unpacked > kMaxUnpacked || !target.Write(output.get(), step.produced))
                return false;
            // A step that moves nothing would repeat forever. With input left or after the last
            // block it means failure, as for a packed file that was cut short.
            if (!step.consumed && !step.produced && !step.ended)
            {
                if (finish || !left.empty())
                    return false;
                break; // the output was full just when the input was used up
            }
            left = left.subspan(step.consumed);
            full = step.produced == kOutputBlock && !step.ended;
            ended = step.ended;
        }
        // With a source of 1 MiB and full reads of 256 KiB the holder hears 25, 50, 75 and 100.
        // The lower limit of 1 avoids a division by zero for an empty source.
        if (holder)
            holder->TellProgress(int32_t(total * 100 / std::max<int64_t>(size, 1)));
    }
    return true;
}
