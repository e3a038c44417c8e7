/*
 * Reads and writes text files through UTF-16. Opening to read or append decodes the whole file
 * into memory, where ReadLine and ReadNumbers move one shared position forward and so can be
 * mixed. Write goes straight to the file in the encoding that opening settled.
 */
#include "platform/TextFile.h"

#include "core/Utf.h"
#include "platform/CodePage.h"
#include "platform/TextCoding.h"

#include <charconv>

namespace platform
{
    TextFile::TextFile(std::u16string_view path, TextMode mode, TextEncoding wanted) : encoding(wanted)
    {
        static constexpr OpenMode modes[] = { OpenMode::Read, OpenMode::Replace, OpenMode::Append };
        if (!file.Open(path, modes[int(mode)]))
            return;
        if (file.Size() == 0)
        {
            if (mode != TextMode::Read)
                file.Write(EncodingMark(encoding));
            return;
        }
        // Appending loads too: decoding may change the encoding to that of the existing text, and
        // Write then keeps to it.
        if (mode != TextMode::Write)
            LoadText();
    }

    void TextFile::LoadText()
    {
        std::string data(size_t(file.Size()), '\0');
        // A short read trims the data, a negative result leaves it empty.
        data.resize(size_t(std::max<int64_t>(file.Read(data.data(), data.size()), 0)));
        // A wish for the code page is final: no mark is looked for.
        if (encoding == TextEncoding::CodePage)
            text = FromCodePage(data);
        else
            text = DecodeMarkedText(data, encoding);
    }

    bool TextFile::ReadLine(std::u16string& line)
    {
        if (position >= text.size())
            return false;
        const size_t end = std::min(text.find(u'\n', position), text.size());
        const size_t length = end - position;
        // A carriage return is dropped only before a line feed, not at the end of the text.
        const bool crlf = end < text.size() && length > 0 && text[end - 1] == u'\r';
        line.assign(text, position, length - crlf);
        position = end + 1;
        return true;
    }

    int TextFile::ReadNumbers(std::initializer_list<int32_t*> numbers)
    {
        int count = 0;
        for (int32_t* number : numbers)
        {
            const size_t start = text.find_first_not_of(u" \t\r\n", position);
            if (start >= text.size())
                break;
            // from_chars takes a minus but no plus, so a plus is skipped: "+12" is parsed as "12".
            const size_t digits = start + (text[start] == u'+');
            const size_t end =
                std::min(text.find_first_not_of(u"0123456789", digits + (text[start] == u'-')), text.size());
            const std::string ascii(text.begin() + ptrdiff_t(digits), text.begin() + ptrdiff_t(end));
            // Without digits or beyond 32 bits, reading stops with the position still before this
            // number.
            if (std::from_chars(ascii.data(), ascii.data() + ascii.size(), *number).ec != std::errc())
                break;
            // Right behind the digits, so a following ReadLine gets the rest of this line.
            position = end;
            ++count;
        }
        return count;
    }

    bool TextFile::Write(std::u16string_view line)
    {
        std::u16string withEnds;
        withEnds.reserve(line.size() + 2);
        for (const char16_t unit : line)
        {
            if (unit == u'\n')
                withEnds += u'\r';
            withEnds += unit;
        }
        return file.IsOpen() && file.Write(EncodeText(withEnds, encoding));
    }

    std::u16string TextFile::ToUtf16Text(std::string_view utf8) { return ToUtf16(utf8); }
}
