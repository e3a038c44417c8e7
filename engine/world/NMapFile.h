// A map's file: its kind and sizes, fog and light, and the data of its blocks, read one block at a time.
#pragma once

#include "engine/CellKey.h"

#include <cstddef>
#include <cstdint>

class NMapFile
{
public:
    bool Open(const char* path);
    void Close();
    bool SelectBlock(int32_t block);

    int32_t GetProperty(int32_t id) const; // 0 … 48; -1: unknown
    int32_t GetMapTypeValue() const;       // 1 blocks, 2 a whole-map model
    CellKey GetMapSize() const;
    const std::byte* GetBlockArray(int32_t array) const; // 0 … 6 of the selected block; null: absent
    int32_t GetBlockEntryValue(int32_t field, int32_t block) const;
};
