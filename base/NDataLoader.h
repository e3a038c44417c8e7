// Reads tables of the form
//
//     // anything
//     <data>
//     Index  Key  Rate        one line of headings
//     1  ONE  100             rows: cells parted by single tabs, without quotes
//     <end>
//
// and single values that stand in the line after their key. Most callers want ReadTable.h. The tools also write such a
// table back with other cells (tools/TableDocument.h).
#pragma once

#include "base/TableCells.h"
#include "base/TableText.h"

#include <cstdint>
#include <string>
#include <string_view>

class NDataLoader
{
public:
    bool LoadFile(std::u16string_view path);
    bool LoadFileForNation(std::u16string_view path, std::u16string_view language);
    void LoadFromText(std::u16string_view source);

    bool IsEnd() const { return at >= end; }
    bool HasText() const; // other than blanks and line ends

    // Each goes on from where the reader stands, and stands at the end when it finds nothing.
    bool FindDataBegin(int32_t linesToSkip = 1);
    bool FindLine(std::u16string_view key, int32_t linesToSkip = 0);
    bool ExpectLine(std::u16string_view key, int32_t linesToSkip = 0); // only the line after the next; else stays there
    void SkipLines(int32_t lines);

    // Fills the columns with the next row; cells that are missing are cleared. False at "<end>".
    template <class... Columns>
    bool ReadRow(Columns&... columns)
    {
        if (!BeginRow())
            return false;
        CellCursor<false> cursor{ at };
        ReadColumns(cursor, columns...);
        at = cursor.at < end ? cursor.at + 2 : end;
        return true;
    }
    void RestoreEnd() { end = text.End(); } // what follows "<end>" can be read again
    void Rewind() { Loaded(true); }         // to the text's begin

    template <class Column>
    bool ReadKeyed(std::u16string_view key, Column& column)
    {
        return FindLine(key) && ReadRow(column);
    }

    // Writing: SaveBegin, WriteHead, MarkWritePosition, then for each row that ReadRow takes WriteColumn for the
    // changed cells from left to right, EndRow; at last WriteEndTag, SaveEnd. Nothing is on the disk before SaveEnd.
    bool SaveBegin(std::u16string_view path);
    void WriteHead();
    int32_t FindHeaderColumn(std::u16string_view name) const; // -1 when there is none
    void MarkWritePosition() { writeAt = at; }
    void WriteColumn(int32_t column, std::u16string_view cell);
    void EndRow();
    void WriteEndTag(); // and what stands behind it
    bool SaveEnd();

private:
    bool Loaded(bool success);
    bool BeginRow();
    bool LineStartsWith(std::u16string_view key) const;

    TableText text;
    const char16_t* at = nullptr;
    const char16_t* end = nullptr;
    bool dataBegun = false;

    const char16_t* dataLine = nullptr;
    const char16_t* writeAt = nullptr;
    int32_t writeColumn = 0;
    std::u16string outputPath, output;
};
