// Reads tables of the form
//
//     // a comment; so is a line that begins with #
//     [SECTION]
//     KIND_ONE  1  100        rows: cells parted by single tabs, without quotes or headings
//     [NEXT SECTION]
//
// Most callers want ReadSection of ReadTable.h. A section can hold named groups of rows, elements, when the file is
// loaded with kElements.
#pragma once

#include "base/TableCells.h"
#include "base/TableText.h"

#include <cstdint>
#include <string_view>
#include <vector>

class NDataReader
{
public:
    enum Flags
    {
        kPlain = 0,
        kElements = 1,      // lines that begin with "<" are elements
        kAngleSections = 2, // … are sections
    };

    bool Load(std::u16string_view path, int32_t loadFlags = kPlain);
    void LoadFromText(std::u16string_view source, int32_t loadFlags = kPlain);

    // Names match in any letter case. All stand at the first line behind the name's.
    bool BeginSection(std::u16string_view section);
    bool BeginFirstSection(); // whatever its name; the rows above all sections count as one
    bool BeginNextSection();  // behind the line where the reader stands
    bool FindSection(std::u16string_view section, std::u16string_view element);
    bool FindElement(std::u16string_view element); // from the section's begin to the file's end
    bool FindElementOfSection(std::u16string_view element);
    int32_t CountRows(std::u16string_view section, std::u16string_view element = {}); // stands at their end

    bool IsEnd() const;        // of the section
    bool IsElementEnd() const; // of the element, or the section
    void Rewind();
    void NextLine();

    // Fills the columns from the line where the reader stands, and stays there. False when it is no row.
    template <class... Columns>
    bool ReadRow(Columns&... columns)
    {
        if (kind != Row || IsEnd())
            return false;
        CellCursor<true> cursor{ line };
        ReadColumns(cursor, columns...);
        lineEnd = cursor.at;
        return true;
    }
    std::vector<std::u16string_view> GetRowColumns() const; // every cell of the line

private:
    enum Kind
    {
        Comment,
        Section,
        Element,
        Blank,
        Row,
    };

    void Reset(int32_t loadFlags);
    void StandOn(const char16_t* start);
    bool HasName(std::u16string_view name) const;

    TableText text;
    int32_t flags = kPlain;
    const char16_t* line = nullptr;    // its first character that is no blank
    const char16_t* lineEnd = nullptr; // not before here
    Kind kind = Blank;
    const char16_t* sectionLine = nullptr;
    const char16_t* elementLine = nullptr;
};

// The file says which text it holds, so one reader serves both.
using NDataReaderW = NDataReader;
using NDataReaderA = NDataReader;
