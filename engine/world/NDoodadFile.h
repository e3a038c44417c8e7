// The file beside a map's that says which doodads stand on it: a header, an index of the blocks, and their records.
#pragma once

#include "engine/world/DoodadDesc.h"

#include <string>
#include <vector>

class NDoodadFile
{
public:
    static constexpr int32_t kMaxPerBlock = 1000, kMaxGlobal = 50;

    bool Load(const char* path); // false, with the reason in the log
    const std::string& GetPath() const { return path; }
    CellKey GetBlockCounts() const { return blockCounts; }
    int32_t GetBlockCount() const { return blockCounts.x * blockCounts.y; }
    uint32_t GetDoodadCount() const { return doodadCount; }

    // Block by block, row by row; index GetBlockCount() is the list of those that stand in no block. False when the
    // file is broken there, or lists more than a block may have.
    bool ReadRecords(int32_t block, std::vector<DoodadDesc>& out) const;

    // Blocks as ReadRecords counts them, the global list last.
    static bool Save(const char* path, CellKey blockCounts, const std::vector<std::vector<DoodadDesc>>& blocks);

private:
    struct IndexEntry
    {
        int16_t blockX, blockY;
        int32_t count, offset;
    };
    static_assert(sizeof(IndexEntry) == 12);
    static constexpr int16_t kGlobalList = 0x7FFF;

    bool Fail(const char* reason);

    std::string path, bytes;
    CellKey blockCounts;
    uint32_t doodadCount = 0, format = 0;
    std::vector<IndexEntry> index;
};
