// .ini files: [section] and key=value lines; the first match counts, letter case and blanks round names do not.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace platform
{
    class Ini
    {
    public:
        explicit Ini(std::u16string_view path); // a missing file has no keys

        bool IsLoaded() const { return loaded; }
        bool Has(std::u16string_view section, std::u16string_view key) const;
        std::u16string Text(
            std::u16string_view section, std::u16string_view key, std::u16string_view missing = {}) const;
        int32_t Number(std::u16string_view section, std::u16string_view key, int32_t missing = 0) const;

        // Changes one key, keeps every other line and saves the file at once.
        bool Set(std::u16string_view section, std::u16string_view key, std::u16string_view value);
        bool Set(std::u16string_view section, std::u16string_view key, int32_t value);
        bool Remove(std::u16string_view section, std::u16string_view key);

    private:
        struct Place // of a key's line, or where it would be inserted
        {
            size_t begin, end, value;
            bool found, sectionFound;
        };
        Place Find(std::u16string_view section, std::u16string_view key) const;
        bool Save() const;

        std::u16string path;
        std::u16string text;
        bool loaded = false;
        bool wide = false; // UTF-16 with mark, else 8-bit text of the code page
    };
}
