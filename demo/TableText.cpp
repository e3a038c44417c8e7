/*
 * Puts the game's tables together as text: TableRow joins its cells, SaveRows sets the frame
 * around finished rows, and SaveTable writes all of it as UTF-16 behind the encoding's mark.
 */
#include "demo/TableText.h"

#include "demo/SaveFile.h"
#include "platform/TextCoding.h"

namespace demo
{
    bool SaveTable(std::u16string_view path, std::u16string_view text)
    {
        using platform::TextEncoding;
        return SaveFile(path,
            std::string(platform::EncodingMark(TextEncoding::Utf16)) + platform::EncodeText(text, TextEncoding::Utf16));
    }

    bool SaveRows(std::u16string_view path, std::u16string_view headings, std::u16string_view rows)
    {
        // Rows must bring their own line ends, as those of TableRow do, for the end mark follows
        // at once.
        return SaveTable(path, Format(u"// made by code\r\n<data>\r\n%s\r\n%s<end>\r\n", headings, rows));
    }

    std::u16string TableRow::Text() const
    {
        std::u16string row;
        for (const std::u16string& cell : cells)
            row.append(cell).append(u"\t");
        // The tab after the last cell becomes the line end. There must be at least one column, or
        // size() - 1 wraps round.
        row.replace(row.size() - 1, 1, u"\r\n");
        return row;
    }
}
