/*
 * Walks a table line by line and sorts each line into comment, section, element, blank or row on
 * reaching it. StandOn does this for every move, and the searches, end tests and row reads go by
 * the kind it sets. The lines of the last section and element found are remembered: they tell the
 * current group from the next one and are the first guess of a later search.
 */
#include "base/NDataReader.h"

#include "core/Case.h"

#include <algorithm>

// Longer names in the file are cut here, so a sought name of more than 127 characters matches
// none.
static constexpr size_t kMaxName = 127;

static bool IsLineEnd(char16_t c) { return c == u'\r' || c == u'\n'; }

bool NDataReader::Load(std::u16string_view path, int32_t loadFlags)
{
    if (!text.Load(path, TableText::Form::Marked))
        return false;
    Reset(loadFlags);
    return true;
}

void NDataReader::LoadFromText(std::u16string_view source, int32_t loadFlags)
{
    text.Set(source);
    Reset(loadFlags);
}

void NDataReader::Reset(int32_t loadFlags)
{
    flags = loadFlags;
    sectionLine = elementLine = nullptr;
    Rewind();
}

void NDataReader::StandOn(const char16_t* start)
{
    line = start;
    while (*line == u' ' || *line == u'\t')
        ++line;
    lineEnd = line;

    // The text's end is treated as a blank line. With both flags set, a line that begins with < is
    // a section, as that test comes first.
    const char16_t first = line < text.End() ? *line : u'\n';
    if (IsLineEnd(first))
        kind = Blank;
    else if (first == u'#' || (first == u'/' && line[1] == u'/'))
        kind = Comment;
    else if (first == u'[' || (first == u'<' && (flags & kAngleSections)))
        kind = Section;
    else if (first == u'<' && (flags & kElements))
        kind = Element;
    else
        kind = Row;
}

void NDataReader::Rewind()
{
    if (text.Begin())
        StandOn(text.Begin());
}

void NDataReader::NextLine()
{
    if (line >= text.End())
        return;
    // ReadRow moves lineEnd behind the cells it took, so only the rest of the line is searched.
    const char16_t* next = lineEnd;
    while (!IsLineEnd(*next))
        ++next;
    next += IsLineEnd(next[1]) ? 2 : 1; // any two of CR and LF end one line
    StandOn(std::min(next, text.End()));
}

bool NDataReader::HasName(std::u16string_view name) const
{
    const char16_t* const begin = line + 1;
    const char16_t* stop = begin;
    while (!IsLineEnd(*stop) && size_t(stop - begin) < kMaxName &&
           std::u16string_view(u"]>[<").find(*stop) == std::u16string_view::npos)
        ++stop;
    std::u16string_view found(begin, size_t(stop - begin));
    // Blanks around the name do not count: "[ ITEMS ]" is ITEMS. For blanks alone the start is
    // held to the size, so that substr yields an empty name.
    const size_t from = std::min(found.find_first_not_of(u" \t"), found.size());
    found = found.substr(from, found.find_last_not_of(u" \t") + 1 - from);
    return EqualNoCase(found, name);
}

bool NDataReader::BeginSection(std::u16string_view section)
{
    if (!text.Begin())
        return false;
    // Asking for the same section again needs no scan, and stays with it even if an earlier one
    // has the same name.
    if (sectionLine)
    {
        StandOn(sectionLine);
        if (HasName(section))
        {
            NextLine();
            return true;
        }
    }
    for (Rewind(); line < text.End(); NextLine())
        if (kind == Section && HasName(section))
        {
            sectionLine = line;
            NextLine();
            return true;
        }
    sectionLine = elementLine = nullptr;
    return false;
}

bool NDataReader::BeginFirstSection()
{
    sectionLine = elementLine = nullptr;
    // A row found here makes the rows above all sections the current group; as no section line is
    // set, IsEnd stops at the first one.
    for (Rewind(); line < text.End() && kind != Section; NextLine())
        if (kind == Row)
            return true;
    return BeginNextSection();
}

bool NDataReader::BeginNextSection()
{
    for (; line < text.End(); NextLine())
        if (kind == Section)
        {
            sectionLine = line;
            NextLine();
            return true;
        }
    return false;
}

bool NDataReader::FindSection(std::u16string_view section, std::u16string_view element)
{
    return BeginSection(section) && (element.empty() || FindElement(element));
}

bool NDataReader::FindElement(std::u16string_view element)
{
    if (!sectionLine)
        return false;
    if (elementLine) // the last one again, also when another section was begun since
    {
        StandOn(elementLine);
        if (HasName(element))
        {
            NextLine();
            return true;
        }
    }
    // Sections are no bound here, so an element of a later section can be found;
    // FindElementOfSection stops at the next section.
    for (StandOn(sectionLine), NextLine(); line < text.End(); NextLine())
        if (kind == Element && HasName(element))
        {
            elementLine = line;
            NextLine();
            return true;
        }
    elementLine = nullptr;
    return false;
}

bool NDataReader::FindElementOfSection(std::u16string_view element)
{
    if (!sectionLine)
        return false;
    for (StandOn(sectionLine), NextLine(); !IsEnd(); NextLine())
        if (kind == Element && HasName(element))
        {
            elementLine = line;
            NextLine();
            return true;
        }
    return false;
}

int32_t NDataReader::CountRows(std::u16string_view section, std::u16string_view element)
{
    if (!FindSection(section, element))
        return 0;
    int32_t rows = 0;
    // Comments and blank lines are passed without being counted.
    for (; element.empty() ? !IsEnd() : !IsElementEnd(); NextLine())
        rows += kind == Row;
    return rows;
}

bool NDataReader::IsEnd() const { return line >= text.End() || (kind == Section && line != sectionLine); }

bool NDataReader::IsElementEnd() const { return IsEnd() || (kind == Element && line != elementLine); }

std::vector<std::u16string_view> NDataReader::GetRowColumns() const
{
    std::vector<std::u16string_view> cells;
    if (kind != Row)
        return cells;
    CellCursor<true> cursor{ line };
    // A row without tabs still gives one cell, hence the test at the end.
    do
        cells.push_back(cursor.TakeText());
    while (cursor.NextCell());
    return cells;
}
