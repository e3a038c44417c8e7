// The text of a whole table, as the readers walk over it: UTF-16 with a guard behind the last character.
#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <string_view>

class TableText
{
public:
    static constexpr size_t kMaxBytes = size_t(512) << 20;

    enum class Form
    {
        Wide,   // UTF-16 throughout; a mark counts as a character
        Marked, // UTF-16 behind its mark, else 8-bit text of the edition's code page
    };

    TableText() = default;
    ~TableText() { Release(); }
    TableText(const TableText&) = delete;
    TableText& operator=(const TableText&) = delete;

    // The last text's memory is kept for the next, since touching new pages takes longer than reading them. Called when
    // all tables are loaded.
    static void FreeSpare();

    // False when the file is missing, without a word, or cannot be read as such a text, which the log tells.
    bool Load(std::u16string_view path, Form form, std::u16string_view language = {});
    void Set(std::u16string_view text);

    const char16_t* Begin() const { return text.get() + start; }
    const char16_t* End() const { return text.get() + end; }

private:
    void Allocate(size_t units);
    void Release();

    std::unique_ptr<char16_t[]> text;
    size_t capacity = 0;
    size_t start = 0, end = 0;
};
