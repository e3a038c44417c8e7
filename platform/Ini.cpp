/*
 * Reads and edits .ini files while keeping the whole file as one decoded text, with no table of
 * keys. Each query scans that text anew through Find. Set and Remove take the Place that Find
 * returns and let Replace cut out that range, put the new line there and write the whole file. The
 * text in memory changes only once the file is written.
 */
#include "platform/Ini.h"

#include "core/Case.h"
#include "core/Format.h"
#include "platform/File.h"
#include "platform/Paths.h"

#include <algorithm>
#include <fstream>
#include <iterator>

namespace platform
{
    // The line of a key, or where it would be inserted.
    struct Ini::Place
    {
        // Offsets into the text, end exclusive. They are equal when the key is missing, so that
        // replacing the range inserts.
        size_t begin = 0, end = 0; // the line end belongs to it
        std::u16string_view value;
        bool found = false;
        bool sectionFound = false;
    };

    static std::u16string_view Trim(std::u16string_view text)
    {
        const size_t begin = std::min(text.find_first_not_of(u" \t\r\n"), text.size());
        // For text of nothing but blanks, npos + 1 wraps to 0 and the count is 0 or wraps to a
        // huge one; substr starts at the end either way and gives an empty view.
        return text.substr(begin, text.find_last_not_of(u" \t\r\n") + 1 - begin);
    }

    Ini::Ini(std::u16string_view path, TextEncoding encodingWhenNew) : Ini(path, encodingWhenNew, ReadFile(path)) {}

    Ini Ini::OfInstallation(std::u16string_view path)
    {
        std::ifstream file(FindInstalledPath(path), std::ios::binary);
        const std::string data(std::istreambuf_iterator<char>(file), {});
        // A file that did not open is passed as nullopt and leaves the Ini not loaded; an empty
        // one counts as loaded.
        return Ini(path, TextEncoding::CodePage, file.is_open() ? std::optional(data) : std::nullopt);
    }

    Ini::Ini(std::u16string_view path, TextEncoding encoding, const std::optional<std::string>& data)
        : path(path), loaded(data.has_value()), encoding(encoding)
    {
        // Holds for a file that could not be read: the first save then writes a mark, except for
        // CodePage.
        marked = encoding != TextEncoding::CodePage;
        if (!loaded)
            return;
        text = DecodeMarkedText(*data, encoding);
        marked = encoding != TextEncoding::CodePage && data->starts_with(EncodingMark(encoding));
    }

    // The view in the result points into text and is valid only until text changes. For a missing
    // key in "[a]\r\nx=1\r\n\r\n[b]", section a, the place is 10: behind x=1 and before the blank
    // line. Without the section it is the end of the text.
    Ini::Place Ini::Find(std::u16string_view section, std::u16string_view key) const
    {
        Place place;
        place.begin = place.end = text.size();
        bool inside = false;
        for (size_t begin = 0; begin < text.size();)
        {
            // A last line without a line end stops at the end of the text, as npos is cut to size
            // - 1.
            const size_t end = std::min(text.find(u'\n', begin), text.size() - 1) + 1;
            const std::u16string_view line = Trim(std::u16string_view(text).substr(begin, end - begin));
            const size_t equals = line.find(u'=');
            if (line.starts_with(u'['))
            {
                // The next header ends the search, so a second section of the same name is not
                // looked at.
                if (inside)
                    return place;
                // Without a closing bracket the count is cut by substr, and the rest of the line
                // is the name.
                inside = EqualNoCase(Trim(line.substr(1, line.find(u']') - 1)), section);
                place.sectionFound = inside;
            }
            else if (inside && equals != line.npos && EqualNoCase(Trim(line.substr(0, equals)), key))
                return { begin, end, Trim(line.substr(equals + 1)), true, true };
            if (inside && !line.empty())
                place.begin = place.end = end; // a new key follows the section's last line
            begin = end;
        }
        return place;
    }

    bool Ini::Has(std::u16string_view section, std::u16string_view key) const { return Find(section, key).found; }

    // A key that is there with an empty value gives the empty text, not `missing`.
    std::u16string Ini::Text(std::u16string_view section, std::u16string_view key, std::u16string_view missing) const
    {
        const Place place = Find(section, key);
        if (!place.found)
            return std::u16string(missing);
        std::u16string_view value = place.value;
        // Only one matching outer pair goes; a lone quote stays.
        if (value.size() >= 2 && (value[0] == u'"' || value[0] == u'\'') && value.front() == value.back())
            value = value.substr(1, value.size() - 2);
        return std::u16string(value);
    }

    int32_t Ini::Number(std::u16string_view section, std::u16string_view key, int32_t missing) const
    {
        if (!Has(section, key))
            return missing;
        // Digits are read up to the first other character: "12abc" gives 12, and "abc" gives 0
        // rather than `missing`.
        const std::u16string value = Text(section, key);
        const size_t sign = !value.empty() && (value[0] == u'-' || value[0] == u'+');
        int64_t number = 0;
        // Stopping once the number exceeds INT32_MAX keeps the next step within int64_t; the clamp
        // below then sets the limit.
        for (size_t i = sign; i < value.size() && value[i] >= u'0' && value[i] <= u'9' && number <= INT32_MAX; ++i)
            number = number * 10 + (value[i] - u'0');
        if (sign && value[0] == u'-')
            number = -number;
        return int32_t(std::clamp<int64_t>(number, INT32_MIN, INT32_MAX));
    }

    bool Ini::Set(std::u16string_view section, std::u16string_view key, std::u16string_view value)
    {
        // A line end would smuggle in further keys.
        const auto breaksOut = [](std::u16string_view part, std::u16string_view signs)
        { return part.find_first_of(signs) != part.npos; };
        if (breaksOut(section, u"\r\n]") || key.empty() || key[0] == u'[' || breaksOut(key, u"\r\n=") ||
            breaksOut(value, u"\r\n"))
            return false;

        // Text trims blanks and strips one pair of quotes, so a value that would lose something by
        // this gets a pair to lose.
        const bool quoted = !value.empty() && (value != Trim(value) || value[0] == u'"' || value[0] == u'\'');
        const std::u16string_view quote = quoted ? u"\"" : u"";
        std::u16string line = Format(u"%s=%s%s%s\r\n", key, quote, value, quote);
        const Place place = Find(section, key);
        // The place is then the end of the text, where the header and the key go in together.
        if (!place.sectionFound)
            line = Format(u"[%s]\r\n%s", section, line);
        return Replace(place, line);
    }

    bool Ini::Set(std::u16string_view section, std::u16string_view key, int32_t value)
    {
        return Set(section, key, Format(u"%d", value));
    }

    bool Ini::Remove(std::u16string_view section, std::u16string_view key)
    {
        const Place place = Find(section, key);
        // False also when the key was not there; the section's header stays even if no keys are
        // left.
        return place.found && Replace(place, {});
    }

    bool Ini::Replace(const Place& place, std::u16string_view line)
    {
        std::u16string changed = text.substr(0, place.begin);
        // The last line of a file may lack its line end, and the new one would otherwise be joined
        // to it.
        if (!changed.empty() && changed.back() != u'\n')
            changed += u"\r\n";
        changed.append(line).append(text, place.end);
        const std::string_view mark = marked ? EncodingMark(encoding) : std::string_view();
        if (!WriteFile(path, std::string(mark) + EncodeText(changed, encoding)))
            return false;
        // After the write, so that a failed save leaves the text as it was.
        text = std::move(changed);
        loaded = true;
        return true;
    }
}
