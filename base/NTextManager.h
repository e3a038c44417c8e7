// The texts of one file, by key. Nearly all keys are numbers. A line is "1001<tab>Hello<tab>a comment"; "\r" in it
// stands for a line end, and quotes are dropped.
#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <string_view>
#include <unordered_map>
#include <vector>

class NTextManager
{
public:
    bool Load(std::u16string_view path, int32_t textColumn = 1); // replaces what was loaded

    // The texts stay where they are until the next load. Null when there is none.
    const char16_t* FindText(std::u16string_view key) const;
    const char16_t* FindText(int32_t number) const;
    const char16_t* GetTextOrEmpty(std::u16string_view key) const;

    bool HasKeylessText() const { return hasKeylessText; } // which nobody can find
    int32_t GetCount() const { return count; }
    int32_t GetBucketCount() const { return int32_t(numbers.size()); } // above every number that is a key

private:
    static constexpr int32_t kMaxNumber = 200'000; // larger ones are kept with the names

    void Add(std::u16string_view key, uint32_t text);

    std::unique_ptr<char16_t[]> texts; // one after the other, each ended by a zero; 0 is none
    std::vector<uint32_t> numbers;     // place of the text
    std::unordered_map<std::u16string, uint32_t> names;
    int32_t count = 0;
    bool hasKeylessText = false;
};
