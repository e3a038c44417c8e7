// .ini files: [section] and key=value lines; the first match counts, letter case and blanks round names do not.
#pragma once

#include "platform/TextCoding.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace platform
{
    class Ini
    {
    public:
        // A missing file has no keys; it is made by the first Set, in the given encoding.
        explicit Ini(std::u16string_view path, TextEncoding encodingWhenNew = TextEncoding::CodePage);
        static Ini OfInstallation(std::u16string_view path); // whatever the player has of that name; only for reading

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
        Ini(std::u16string_view path, TextEncoding encoding, const std::optional<std::string>& data);

        struct Place;
        Place Find(std::u16string_view section, std::u16string_view key) const;
        bool Replace(const Place& place, std::u16string_view line);

        std::u16string path;
        std::u16string text;
        bool loaded = false;
        bool marked = false; // the file begins with its encoding's mark
        TextEncoding encoding;
    };
}
