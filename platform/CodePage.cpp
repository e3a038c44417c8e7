/*
 * Converts 8-bit text to UTF-16 and back by table lookup. The first use of a page asks iconv about
 * its single bytes and pairs and keeps the answers for the life of the program, so later
 * conversions cost one or two array reads per character. SetCodePage publishes a page's tables as
 * the current ones; until then, the first conversion that needs tables builds those of page 949.
 * Calls that name a page fetch its tables under a lock, and use the current ones if the page is
 * unknown.
 */
#include "platform/CodePage.h"

#include "core/Log.h"
#include "core/Utf.h"

#include <iconv.h>

#include <algorithm>
#include <atomic>
#include <cstdint>
#include <map>
#include <memory>
#include <mutex>
#include <vector>

namespace platform
{
    namespace
    {
        constexpr int kKorean = 949;
        // Marks a gap in both directions. It cannot be mistaken for an entry: U+FFFF is no
        // character, and 0xFF is never a lead byte.
        constexpr uint16_t kNone = 0xFFFF;

        struct PageTables
        {
            std::vector<uint16_t> toWide =
                std::vector<uint16_t>(0x10000, kNone); // by byte, or lead byte * 256 + second
            std::vector<uint16_t> fromWide = std::vector<uint16_t>(0x10000, kNone); // two bytes as above, or one
            bool isLead[256] = {};
        };

        class Converter
        {
        public:
            // Naming the byte order keeps iconv from putting a byte order mark before the
            // character.
            explicit Converter(int page) : handle(iconv_open("UTF-16LE", ("CP" + std::to_string(page)).c_str())) {}
            ~Converter()
            {
                if (IsOpen())
                    iconv_close(handle);
            }
            bool IsOpen() const { return handle != iconv_t(-1); }

            // Gives a unit only if the bytes make exactly one UTF-16 unit. The first iconv call
            // clears what an earlier failure left behind. A surrogate pair would fill all four
            // bytes, so outLeft is 0 and the result is kNone.
            uint16_t operator()(const uint8_t* bytes, size_t count) const
            {
                char* in = reinterpret_cast<char*>(const_cast<uint8_t*>(bytes));
                uint8_t unit[4];
                char* out = reinterpret_cast<char*>(unit);
                size_t outLeft = sizeof(unit);
                iconv(handle, nullptr, nullptr, nullptr, nullptr);
                const bool done = iconv(handle, &in, &count, &out, &outLeft) == 0 && count == 0;
                iconv(handle, nullptr, nullptr, &out, &outLeft); // some pages hold a character back for an accent
                return done && outLeft == 2 ? uint16_t(unit[0] | unit[1] << 8) : kNone;
            }

        private:
            iconv_t handle;
        };

        std::unique_ptr<PageTables> MakeTables(int page)
        {
            const Converter convert(page);
            if (!convert.IsOpen())
                return nullptr;

            auto tables = std::make_unique<PageTables>();
            // The first code that yields a unit wins the way back. Single bytes come before pairs,
            // so a character that has both is written as one byte.
            const auto add = [&](int code, uint16_t unit)
            {
                tables->toWide[code] = unit;
                if (unit != kNone && tables->fromWide[unit] == kNone)
                    tables->fromWide[unit] = uint16_t(code);
            };
            const bool twoBytes = page >= 932 && page <= 950;
            for (int byte = 0; byte < 256; ++byte)
            {
                const uint8_t bytes[] = { uint8_t(byte) };
                const uint16_t unit = convert(bytes, 1);
                // A byte that means nothing alone begins a pair. This must be settled for the
                // whole page before the pairs are tried below.
                tables->isLead[byte] = twoBytes && byte > 0x80 && byte < 0xFF && unit == kNone;
                if (!tables->isLead[byte])
                    add(byte, unit == kNone ? uint16_t(byte) : unit);
            }
            for (int lead = 0; lead < 256; ++lead)
            {
                for (int second = 0x40; tables->isLead[lead] && second < 0xFF; ++second)
                {
                    const uint8_t bytes[] = { uint8_t(lead), uint8_t(second) };
                    // On page 949, lead 0xB0 and second 0xA1 make code 0xB0A1, which stands for
                    // U+AC00.
                    add(lead << 8 | second, convert(bytes, 2));
                }
            }
            // The two rows for characters of one's own, which the C library leaves out.
            for (int i = 0; page == kKorean && i < 94; ++i)
            {
                // Each row has 94 cells: 0xC9A1 to 0xC9FE become U+E000 to U+E05D, and 0xFEA1 to
                // 0xFEFE become U+E05E to U+E0BB.
                add(0xC9A1 + i, uint16_t(0xE000 + i));
                add(0xFEA1 + i, uint16_t(0xE05E + i));
            }
            return tables;
        }

        // Null for a page that is not known.
        const PageTables* Tables(int page)
        {
            static std::mutex lock;
            // Entries are never removed, so the plain pointers handed out stay valid. An unknown
            // page is remembered as null and not tried again.
            static std::map<int, std::unique_ptr<PageTables>> all;
            const std::lock_guard guard(lock);
            const auto found = all.find(page);
            if (found != all.end())
                return found->second.get();
            return (all[page] = MakeTables(page)).get();
        }

        std::atomic<int> currentPage = kKorean;
        std::atomic<const PageTables*> currentTables;

        const PageTables& CurrentTables()
        {
            const PageTables* tables = currentTables;
            if (!tables)
                currentTables = tables = Tables(currentPage);
            // Has no lead bytes and no entries: ASCII passes and the rest becomes "?".
            static const PageTables ascii;
            return tables ? *tables : ascii;
        }

        std::u16string ToWide(std::string_view text, const PageTables& tables)
        {
            std::u16string result;
            result.reserve(text.size());
            for (size_t i = 0; i < text.size(); ++i)
            {
                const auto byte = uint8_t(text[i]);
                uint16_t unit = byte < 0x80 ? byte : tables.toWide[byte];
                if (tables.isLead[byte] && i + 1 < text.size())
                {
                    // A pair that is not in the page uses up its lead byte alone. On page 949,
                    // 0xB0 and a space give "?" and the space, so a stray byte does not swallow
                    // its neighbour.
                    unit = tables.toWide[byte << 8 | uint8_t(text[i + 1])];
                    i += unit != kNone;
                }
                result += unit == kNone ? u'?' : char16_t(unit);
            }
            return result;
        }

        std::string FromWide(std::u16string_view text, const PageTables& tables)
        {
            std::string result;
            result.reserve(text.size() * 2);
            for (const char16_t unit : text)
            {
                // Units are looked up singly, so a character outside the first 65,536 becomes two
                // question marks.
                const uint16_t code = unit < 0x80 ? uint16_t(unit) : tables.fromWide[unit];
                if (code == kNone)
                    result += '?';
                else if (code < 0x100)
                    result += char(code);
                else
                    result += { char(code >> 8), char(code) };
            }
            return result;
        }

        bool IsAscii(std::string_view text)
        {
            return std::ranges::all_of(text, [](char c) { return uint8_t(c) < 0x80; });
        }
    }

    bool SetCodePage(int page)
    {
        const PageTables* tables = Tables(page);
        if (!tables)
        {
            LogError("Code page %d is not known here", page);
            return false;
        }
        // Reached only with tables in hand: after a failure the former page stays in force.
        currentPage = page;
        currentTables = tables;
        return true;
    }

    int CodePage() { return currentPage; }

    std::u16string FromCodePage(std::string_view text)
    {
        return IsAscii(text) ? std::u16string(text.begin(), text.end()) : ToWide(text, CurrentTables());
    }

    std::string ToCodePage(std::u16string_view text) { return FromWide(text, CurrentTables()); }

    std::u16string FromCodePage(std::string_view text, int page)
    {
        const PageTables* tables = Tables(page);
        return tables ? ToWide(text, *tables) : FromCodePage(text);
    }

    std::string ToCodePage(std::u16string_view text, int page)
    {
        const PageTables* tables = Tables(page);
        return tables ? FromWide(text, *tables) : ToCodePage(text);
    }

    std::string StoredText(std::string_view text)
    {
        // Text that survives the way to UTF-16 and back unchanged counts as UTF-8. Other text is
        // read by the current page.
        return ToUtf8(IsAscii(text) || ToUtf8(ToUtf16(text)) == text ? ToUtf16(text) : FromCodePage(text));
    }

    int CodePageCharLength(char first)
    {
        return uint8_t(first) >= 0x80 && CurrentTables().isLead[uint8_t(first)] ? 2 : 1;
    }
}
