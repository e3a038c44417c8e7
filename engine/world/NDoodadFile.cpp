/*
 * Reads and writes doodad files: a header, an index with one entry per block and one for the
 * global list, then the records. Load keeps the whole file in memory and checks header and index;
 * ReadRecords checks and copies one block's records on demand. Save writes the newest form, with
 * the same offsets that Load reads.
 */
#include "engine/world/NDoodadFile.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "platform/File.h"

#include <cmath>
#include <cstring>

static constexpr size_t kHeaderSize = 32, kOldHeaderSize = 28, kOldRecordSize = 48;
static constexpr size_t kMaxFileSize = size_t(64) << 20;
static constexpr int32_t kMaxBlocksPerSide = 256;

// Copies the bytes, as a value may lie at any offset; one that reaches past the end reads as 0.
template <class T>
static T ValueAt(const std::string& bytes, size_t offset)
{
    T value{};
    if (offset + sizeof(T) <= bytes.size())
        std::memcpy(&value, &bytes[offset], sizeof(T));
    return value;
}

// Empties the index, so ReadRecords refuses every block after a failed Load.
bool NDoodadFile::Fail(const char* reason)
{
    LogError("%s: %s", path, reason);
    bytes.clear();
    index.clear();
    blockCounts = {};
    return false;
}

bool NDoodadFile::Load(const char* newPath)
{
    path = newPath;
    auto content = platform::ReadFile(ToUtf16(path), kMaxFileSize);
    if (!content)
        return Fail("the doodads cannot be read");
    bytes = std::move(*content);
    if (bytes.size() < kOldHeaderSize)
        return Fail("no doodad file: the header is missing");

    // The first number tells the header's size; anything but 32 counts as the old header, which
    // ends before the format field, so format is 0.
    const size_t headerSize = ValueAt<uint32_t>(bytes, 0) == kHeaderSize ? kHeaderSize : kOldHeaderSize;
    blockCounts = { ValueAt<int16_t>(bytes, 4), ValueAt<int16_t>(bytes, 6) };
    doodadCount = ValueAt<uint32_t>(bytes, 24);
    format = headerSize == kHeaderSize ? ValueAt<uint32_t>(bytes, 28) : 0;
    if (blockCounts.x < 1 || blockCounts.y < 1 || blockCounts.x > kMaxBlocksPerSide ||
        blockCounts.y > kMaxBlocksPerSide)
        return Fail("the doodad file has an impossible number of blocks");
    if (format > 2)
        return Fail("the doodad file has records of an unknown form");

    // The additional entry is the global list. At 256 by 256 blocks that makes 65537.
    const size_t entries = size_t(GetBlockCount()) + 1;
    if (bytes.size() < headerSize + entries * sizeof(IndexEntry))
        return Fail("the doodad file ends within its index");
    index.resize(entries);
    std::memcpy(index.data(), &bytes[headerSize], entries * sizeof(IndexEntry));
    return true;
}

bool NDoodadFile::ReadRecords(int32_t block, std::vector<DoodadDesc>& out) const
{
    out.clear();
    if (block < 0 || size_t(block) >= index.size())
        return false;
    const IndexEntry& entry = index[size_t(block)];
    const bool global = block == GetBlockCount();
    // An empty block is a success with no records. So is a last entry without the global mark,
    // whose numbers are then not used.
    if (entry.count <= 0 || (global && (entry.blockX != kGlobalList || entry.blockY != kGlobalList)))
        return true;

    // Old records fill the first 48 bytes of a DoodadDesc; the rest keeps its defaults.
    const size_t recordSize = format == 2 ? sizeof(DoodadDesc) : kOldRecordSize;
    const size_t size = size_t(entry.count) * recordSize;
    // The offset is checked before it is subtracted, so the difference cannot wrap round.
    if (entry.count > (global ? kMaxGlobal : kMaxPerBlock) || entry.offset < 0 || size_t(entry.offset) > bytes.size() ||
        size > bytes.size() - size_t(entry.offset))
    {
        LogError("%s: the doodads of block %d are broken", path, block);
        return false;
    }
    out.resize(size_t(entry.count));
    for (size_t i = 0; i < out.size(); i++)
    {
        std::memcpy(static_cast<void*>(&out[i]), &bytes[size_t(entry.offset) + i * recordSize], recordSize);
        const DoodadDesc& desc = out[i];
        // The negated test also catches NaN, for which every comparison is false. FLT_MAX itself
        // is let through. One bad value discards the whole block.
        for (float value : { desc.x, desc.y, desc.z, desc.scale, desc.rotation[0], desc.rotation[1], desc.rotation[2] })
            if (!(std::abs(value) < 1e9f) && value != FLT_MAX)
            {
                LogError("%s: a doodad of block %d has an impossible place", path, block);
                out.clear();
                return false;
            }
    }
    return true;
}

bool NDoodadFile::Save(const char* path, CellKey blockCounts, const std::vector<std::vector<DoodadDesc>>& blocks)
{
    std::string header(kHeaderSize, '\0'), entries, records;
    const auto put = [](std::string& target, size_t offset, auto value)
    { std::memcpy(&target[offset], &value, sizeof(value)); };
    const size_t blockCount = size_t(blockCounts.x) * size_t(blockCounts.y);
    uint32_t count = 0;
    // Runs one past the last block, for the global list. Blocks missing from the vector are
    // written as empty. blockCounts.x must not be 0, as the entries divide by it.
    for (size_t block = 0; block <= blockCount; block++)
    {
        const std::vector<DoodadDesc> list = block < blocks.size() ? blocks[block] : std::vector<DoodadDesc>();
        // Blocks are numbered row by row: with 4 in a row, block 5 is x 1, y 1.
        IndexEntry entry{ int16_t(block % size_t(blockCounts.x)), int16_t(block / size_t(blockCounts.x)),
            int32_t(list.size()), 0 };
        if (block == blockCount)
            entry.blockX = entry.blockY = kGlobalList;
        // Counted from the start of the file, so header and full index come before the records
        // gathered so far; empty blocks keep 0.
        if (!list.empty())
            entry.offset = int32_t(kHeaderSize + (blockCount + 1) * sizeof(IndexEntry) + records.size());
        entries.append(reinterpret_cast<const char*>(&entry), sizeof(entry));
        records.append(reinterpret_cast<const char*>(list.data()), list.size() * sizeof(DoodadDesc));
        count += uint32_t(list.size());
    }
    put(header, 0, uint32_t(kHeaderSize));
    put(header, 4, blockCounts.x);
    put(header, 6, blockCounts.y);
    put(header, 24, count);
    // Form 2 means whole DoodadDesc records, as appended above.
    put(header, 28, uint32_t(2));
    return platform::WriteFile(ToUtf16(path), header + entries + records);
}
