/*
 * Steps through a table by moving one pointer, at, from line to line, and can copy the text out
 * again with changed cells. Reading a row first looks for the data line if no search has found a
 * start, and an end tag pulls end back so that reading stops there. Writing has its own pointer,
 * writeAt, which marks how far the source text is already copied, and gathers everything in output
 * until SaveEnd.
 */
#include "base/NDataLoader.h"

#include "core/Case.h"
#include "platform/File.h"
#include "platform/Paths.h"
#include "platform/Prompt.h"

#include <algorithm>

bool NDataLoader::Loaded(bool success)
{
    if (!success)
        return false;
    at = text.Begin();
    end = text.End();
    dataLine = writeAt = nullptr;
    dataBegun = false;
    return true;
}

bool NDataLoader::LoadFile(std::u16string_view path) { return Loaded(text.Load(path, TableText::Form::Wide)); }

bool NDataLoader::LoadFileForNation(std::u16string_view path, std::u16string_view language)
{
    return Loaded(text.Load(path, TableText::Form::Wide, language));
}

void NDataLoader::LoadFromText(std::u16string_view source)
{
    text.Set(source);
    Loaded(true);
}

bool NDataLoader::HasText() const
{
    return std::any_of(text.Begin(), text.End(), [](char16_t c) { return c > u' ' && c != 0xFEFF; });
}

bool NDataLoader::LineStartsWith(std::u16string_view key) const
{
    return size_t(end - at) >= key.size() && EqualNoCase({ at, key.size() }, key);
}

void NDataLoader::SkipLines(int32_t lines)
{
    while (lines-- > 0 && at < end)
    {
        const char16_t* const line = std::find(at, end, u'\r');
        at = std::min(line + 2, end); // the character after the CR belongs to the line end
    }
}

bool NDataLoader::FindDataBegin(int32_t linesToSkip)
{
    for (; at < end; SkipLines(1))
        if (LineStartsWith(u"<data>") || LineStartsWith(u"[data]"))
        {
            // The line is kept for FindHeaderColumn, which takes the headings from the line below
            // it.
            dataLine = writeAt = at;
            SkipLines(1 + linesToSkip);
            dataBegun = true;
            return true;
        }
    return false;
}

bool NDataLoader::FindLine(std::u16string_view key, int32_t linesToSkip)
{
    for (; at < end; SkipLines(1))
        if (LineStartsWith(key))
        {
            SkipLines(1 + linesToSkip);
            dataBegun = true;
            return true;
        }
    return false;
}

bool NDataLoader::ExpectLine(std::u16string_view key, int32_t linesToSkip)
{
    SkipLines(1);
    if (at >= end || !LineStartsWith(key))
        return false;
    SkipLines(1 + linesToSkip);
    dataBegun = true;
    return true;
}

bool NDataLoader::BeginRow()
{
    if (!dataBegun && !FindDataBegin())
        return false;
    if (at >= end)
        return false;
    if (*at == u'<' && LineStartsWith(u"<end>"))
    {
        // From here IsEnd is true and further rows are refused, until RestoreEnd or a new start
        // moves end back.
        end = at;
        return false;
    }
    return true;
}

bool NDataLoader::SaveBegin(std::u16string_view path)
{
    // A path that is set marks an unfinished save; a second one is refused until SaveEnd clears
    // it.
    if (!outputPath.empty())
        return false;
    if (platform::FolderExists(path) || !platform::FullPath(path))
    {
        platform::ShowPrompt(u"ERROR", u"NDataLoader-SaveBegin");
        return false;
    }
    outputPath = path;
    output.clear();
    return true;
}

bool NDataLoader::SaveEnd()
{
    if (outputPath.empty())
        return false;
    const std::string_view bytes(reinterpret_cast<const char*>(output.data()), output.size() * sizeof(char16_t));
    const bool written = platform::WriteFile(outputPath, bytes);
    if (!written)
        platform::ShowPrompt(u"ERROR", u"NDataLoader-SaveEnd " + outputPath);
    // Cleared after a failed write too, so that another save can begin.
    outputPath.clear();
    return written;
}

// Copies all the text before the reader, which must therefore stand at the first row by now.
void NDataLoader::WriteHead() { output.append(text.Begin(), at); }

int32_t NDataLoader::FindHeaderColumn(std::u16string_view name) const
{
    if (!dataLine)
        return -1;
    const char16_t* const last = text.End();
    const char16_t* heading = std::min(std::find(dataLine, last, u'\r') + 2, last);
    const char16_t* const lineEnd = std::find(heading, last, u'\r');
    for (int32_t column = 0;; column++)
    {
        const char16_t* const headingEnd = std::find(heading, lineEnd, u'\t');
        if (EqualNoCase({ heading, size_t(headingEnd - heading) }, name))
            return column;
        if (headingEnd == lineEnd)
            return -1;
        heading = headingEnd + 1;
    }
}

// Columns must come in rising order, since copied text is not visited again. In a fresh row of 1,
// ONE and 100, column 2 copies the first two cells with their tabs, adds the new cell and leaves
// writeAt behind 100.
void NDataLoader::WriteColumn(int32_t column, std::u16string_view cell)
{
    const char16_t* from = writeAt;
    const char16_t* const row = std::find(from, text.End(), u'\r');
    for (; writeColumn < column && from < row; writeColumn++)
        from = std::min(std::find(from, row, u'\t') + 1, row);
    output.append(writeAt, from).append(cell);
    writeAt = std::find(from, row, u'\t'); // the tab, or the row's end, is written with what follows
}

// Copies what follows the last changed cell; a row without changes is copied whole.
void NDataLoader::EndRow()
{
    const char16_t* const row = std::find(writeAt, text.End(), u'\r');
    output.append(writeAt, row).append(u"\r\n");
    writeAt = std::min(row + 2, text.End());
    writeColumn = 0;
}

void NDataLoader::WriteEndTag()
{
    constexpr std::u16string_view tag = u"<End>";
    // If reading stopped at an end tag, end stands on it, and its five characters are skipped
    // because the new tag replaces them. At the text's end there is no old tag to skip.
    output.append(tag).append(end + (end < text.End() ? tag.size() : 0), text.End());
}
