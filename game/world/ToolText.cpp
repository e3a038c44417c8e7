/*
 * Turns a tool's text file into usable lines, and such lines into a list of their first words.
 */
#include "game/world/ToolText.h"

#include "base/Strings.h"
#include "platform/CodePage.h"
#include "platform/File.h"

#include <algorithm>

std::optional<std::vector<std::u16string>> ReadToolText(std::u16string_view path)
{
    constexpr size_t head = 6, longest = 1023;
    const std::optional<std::string> bytes = platform::ReadFile(path);
    if (!bytes)
        return {};
    const std::u16string text = platform::FromCodePage(*bytes);
    std::vector<std::u16string> lines;
    size_t number = 0;
    for (size_t at = 0; at < text.size(); number++)
    {
        // A last line without a line feed gives npos, which min turns into the text's size, so the
        // loop ends after it.
        const size_t end = std::min(text.find(u'\n', at), text.size());
        std::u16string line = text.substr(at, end - at);
        if (line.ends_with(u'\r'))
            line.pop_back();
        // number counts the raw lines, so the head goes whatever it holds. Empty lines are kept,
        // since ReadToolList stops at them.
        if (number >= head && !ContainsText(line, u"/"))
            lines.push_back(line.substr(0, longest));
        at = end + 1;
    }
    return lines;
}

std::vector<std::u16string> ReadToolList(const std::vector<std::u16string>& lines)
{
    std::vector<std::u16string> words;
    for (const std::u16string& line : lines)
    {
        const size_t begin = line.find_first_not_of(u'\t');
        // A line of nothing but tabs ends the list too.
        if (begin == std::u16string::npos)
            break;
        words.push_back(line.substr(begin, line.find(u'\t', begin) - begin));
    }
    return words;
}
