// A map's file: its kind and sizes, fog and light, and the data of its blocks, read one block at a time. A file with
// sizes or offsets that cannot be true is refused, with its name in the log.
#pragma once

#include "engine/CellKey.h"
#include "platform/File.h"
#include "scenegraph/NiColor.h"

#include <cstddef>
#include <cstdint>
#include <cstring>
#include <string>
#include <vector>

// Numbers of the header, by which its values are asked for.
enum MapProperty : int32_t
{
    kMapHeaderSize = 0,
    kMapVersion = 1,
    kMapType = 2,
    kMapBlocksX = 3,
    kMapBlocksY = 4,
    kMapCellsX = 5, // terrain cells of a block
    kMapCellsY = 6,
    kMapTableOffset = 14,
    kMapTableSize = 15,
    kMapNameOffset = 16,
    kMapNameSize = 17,
    kMapFogMode = 18,
    kMapFogNear = 19, // times 100
    kMapFogFar = 20,
    kMapFogRed = 21,
    kMapFogGreen = 22,
    kMapFogBlue = 23,
    kMapDefaultLights = 26,
    kMapLight0 = 27, // ambient, diffuse, specular, dimmer times 100
    kMapLight1 = 37,
    kMapWidth = 47,
    kMapHeight = 48,
    kMapPropertyCount = 49,
};

enum MapType : int32_t
{
    kBlockMap = 1,
    kWholeMap = 2, // one model holds the whole ground
};

// The arrays of a block.
enum MapSection : int32_t
{
    kCornerHeights,
    kCornerNormals,
    kCornerColours,
    kPathAttributes,
    kPathAreas,
    kCellRecords,
    kDetailHeights,
    kMapSectionCount,
};

struct MapLight
{
    NiColor ambient, diffuse, specular;
    float dimmer = 1;
};

class NMapFile
{
public:
    static constexpr int32_t kOldestVersion = 108, kVersion = 116;
    static constexpr size_t kMaxBlockSize = 204'800;

    bool Open(const char* path); // reads the header and the table of blocks
    bool Reopen();               // for reading blocks
    void Close();
    bool SelectBlock(int32_t block); // reads its data
    bool IsBlockPresent(int32_t block) const { return block >= 0 && block < GetBlockCount(); }
    const std::string& GetPath() const { return path; }

    int32_t GetProperty(int32_t id) const; // -1: unknown
    bool SetProperty(int32_t id, int32_t value);
    int32_t GetVersion() const { return GetProperty(kMapVersion); }
    int32_t GetMapTypeValue() const { return GetProperty(kMapType); }
    CellKey GetBlockCounts() const { return { GetProperty(kMapBlocksX), GetProperty(kMapBlocksY) }; }
    int32_t GetBlockCount() const { return int32_t(table.size()) / kEntryFields; }
    CellKey GetCellsPerBlock() const { return { GetProperty(kMapCellsX), GetProperty(kMapCellsY) }; }
    int32_t GetFogMode() const { return GetProperty(kMapFogMode); }
    float GetFogNear() const { return GetFogDistance(kMapFogNear); }
    float GetFogFar() const { return GetFogDistance(kMapFogFar); }
    NiColor GetFogColor() const { return GetColor(kMapFogRed); }
    bool GetLightSet(int32_t light, MapLight& out) const; // false when the file has none
    bool UsesDefaultLights() const { return GetProperty(kMapDefaultLights) == 1; }
    CellKey GetMapSize() const;
    std::string GetWholeMapModelName() const;

    // Of the selected block; null when it is absent.
    const std::byte* GetBlockArray(int32_t array) const;
    size_t GetBlockArraySize(int32_t array) const;
    bool PutBlockArray(int32_t array, const void* source);
    // A copy of the first values; empty when the array is absent or shorter.
    template <class T>
    std::vector<T> ReadBlockArray(int32_t array, size_t count) const
    {
        const std::byte* data = GetBlockArray(array);
        if (!data || GetBlockArraySize(array) < count * sizeof(T))
            return {};
        std::vector<T> values(count);
        std::memcpy(values.data(), data, count * sizeof(T));
        return values;
    }

    // Fields of the table of blocks.
    enum EntryField : int32_t
    {
        kEntryOffset,
        kEntrySize,
        kEntryCornerHeights, // offsets of the arrays within the block's data
        kEntryDetailHeights,
        kEntryCornerNormals,
        kEntryTileSet = 9,
        kEntryFlags,
        kEntryFields,
    };
    int32_t GetBlockEntryValue(int32_t field, int32_t block) const; // -1: unknown
    bool SetBlockEntryValue(int32_t field, int32_t block, int32_t value);

    static int32_t GetSizeProperty(int32_t array); // which header value holds an array's size

private:
    bool Fail(const char* reason);
    bool ReadHeader();
    bool ReadTable();
    int32_t GetIndex(int32_t id) const; // of a header value in this file's version
    float GetFogDistance(int32_t id) const;
    NiColor GetColor(int32_t firstId) const;
    int32_t GetArrayOffset(int32_t array) const;

    std::string path;
    platform::File file;
    std::vector<int32_t> header;
    std::vector<int32_t> table; // kEntryFields values a block, whatever the version stores
    std::vector<char> nameBlock;
    std::vector<std::byte> data; // of the selected block
    int32_t selected = -1;
};
