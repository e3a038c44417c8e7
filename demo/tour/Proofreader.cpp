/*
 * Finds placeholders that were left unfilled in a shown text, and notes when awaited words turn
 * up. Proofread first compares a text with the words last given to LookFor, then has it searched
 * by FindHole, which tries HoleAt at each '#', '%' and '<'. The sought words, the found flag and
 * the set of texts already warned about are static, so they are shared by all callers and last
 * between calls.
 */
#include "demo/tour/Proofreader.h"

#include "core/Log.h"

#include <algorithm>
#include <set>
#include <string>

namespace demo
{
    static bool IsNameLetter(char16_t c)
    {
        return (c >= u'a' && c <= u'z') || (c >= u'A' && c <= u'Z') || (c >= u'0' && c <= u'9') || c == u'_';
    }

    // The length of what begins with this character and was to be filled, or to be a colour; 0: it is only a character.
    static size_t HoleAt(std::u16string_view rest)
    {
        const auto count = [&](size_t from, std::u16string_view letters)
        { return std::min(rest.find_first_not_of(letters, from), rest.size()); };
        if (rest[0] == u'#')
        {
            size_t end = 1;
            while (end < rest.size() && IsNameLetter(rest[end]))
                end++;
            return end > 1 && end < rest.size() && rest[end] == u'#' ? end + 1 : 0;
        }
        if (rest[0] == u'%')
        {
            // Skips sign, width and precision, then a length prefix: in "%I64d" it stops at index
            // 4, the 'd', and the hole is 5 long.
            const size_t end = count(count(1, u"-+0123456789."), u"lhI64");
            constexpr std::u16string_view kinds = u"dsufxXc";
            // A letter after the kind means ordinary words: "5%discount" has no hole.
            const bool isWord = end + 1 < rest.size() && IsNameLetter(rest[end + 1]);
            return end < rest.size() && kinds.find(rest[end]) != kinds.npos && !isWord ? end + 1 : 0;
        }
        constexpr std::u16string_view closing = u"</C>";
        constexpr size_t opening = 5; // "<C05>"
        const bool opens = rest.starts_with(u"<C") && rest.size() >= opening && rest[opening - 1] == u'>';
        return opens ? opening : rest.starts_with(closing) ? closing.size() : 0;
    }

    std::u16string_view FindHole(std::u16string_view text)
    {
        for (size_t at = 0; (at = text.find_first_of(u"#%<", at)) != text.npos; at++)
            if (const size_t length = HoleAt(text.substr(at)))
                return text.substr(at, length);
        return {};
    }

    static std::u16string sought;
    static bool isFound;

    void LookFor(std::u16string_view words)
    {
        sought = words;
        isFound = false;
    }
    bool IsRead() { return isFound; }

    void Proofread(std::u16string_view text)
    {
        // Once found, the words stay found until the next LookFor. Empty words would match any
        // text, so they are left out.
        isFound = isFound || (!sought.empty() && text.find(sought) != text.npos);
        static std::set<std::u16string, std::less<>> told;
        if (const std::u16string_view hole = FindHole(text); !hole.empty() && told.emplace(text).second)
            LogWarning("shown with \"%s\": \"%s\"", hole, text);
    }
}
