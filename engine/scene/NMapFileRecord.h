// A whole map in memory, to be changed and written back: for tools that make maps. The game reads maps block by block
// (NMapFile).
//
//     NMapFileRecord map;
//     map.Create(kBlockMap, { 8, 8 }, { 32, 32 });
//     for each block: map.UnpackBlock(block), fill the sections, map.PackBlock(block);
//     map.Save("nmap\\Village\\Village.Map");
#pragma once

#include "engine/scene/MapCellRecord.h"
#include "engine/world/NMapFile.h"

#include <array>

class NMapFileRecord
{
public:
    bool LoadAllBlocks(const char* path);
    void Create(MapType type, CellKey blocks, CellKey cellsPerBlock);
    bool Save(const char* path) const;
    void FreeStore();

    void SetWholeMapModelName(std::string_view name); // of the file beside it

    int32_t GetHeaderValue(int32_t id) const; // -1: unknown
    bool SetHeaderValue(int32_t id, int32_t value);
    bool SetBlockEntry(int32_t field, int32_t value, int32_t block);
    int32_t GetBlockEntry(int32_t field, int32_t block) const; // -1: unknown

    // The current block: unpacked from the store, changed in its sections, packed again.
    bool UnpackBlock(int32_t block);
    bool PackBlock(int32_t block);
    std::byte* GetSection(int32_t section, size_t minimumSize = 1); // null when it is smaller
    bool SetSection(int32_t section, const void* source, size_t size);
    template <class T>
    bool SetSection(int32_t section, const std::vector<T>& values)
    {
        return SetSection(section, values.data(), values.size() * sizeof(T));
    }

private:
    void SetSectionSizes(bool pathAreas);
    void MakeTable();
    void UpdateTableEntry(int32_t block);
    size_t GetBlockSize() const;
    int32_t GetBlockCount() const { return int32_t(blocks.size()); }
    bool CopyBlock(NMapFile& file, int32_t block);

    std::array<int32_t, kMapPropertyCount> header{};
    std::vector<std::array<int32_t, NMapFile::kEntryFields>> table;
    std::vector<std::vector<std::byte>> blocks;
    std::array<std::vector<std::byte>, kMapSectionCount> sections;
    std::array<char, 132> wholeMapBlock{}; // the model's name stands from byte 4
    int32_t current = -1;
};
