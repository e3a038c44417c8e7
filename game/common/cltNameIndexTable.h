// From a key of the tables to its number: "KIND_HEROMSWD2" -> 1. Letter case counts; a key that comes twice keeps its
// last number. One instance a table.
#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>

class cltNameIndexTable
{
public:
    void Init(size_t buckets, size_t nodes = 0); // empties it and makes room
    void Clear() { values.clear(); }
    void SetValue(std::u16string_view key, int32_t value);
    int32_t FindIndex(std::u16string_view key) const; // -1 when unknown

    // Takes every row {key, number, …} of the section; false when the file cannot be read.
    bool LoadSection(const char16_t* path, const char16_t* section);

private:
    struct Hash
    {
        using is_transparent = void;
        size_t operator()(std::u16string_view key) const { return std::hash<std::u16string_view>()(key); }
    };
    std::unordered_map<std::u16string, int32_t, Hash, std::equal_to<>> values;
};
