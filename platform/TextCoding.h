// The encodings of text files, as TextFile and Ini share them.
#pragma once

#include <string>
#include <string_view>

namespace platform
{
    enum class TextEncoding
    {
        CodePage, // 8-bit text of the edition, no mark
        Utf16,    // little-endian; a new file begins with the mark
        Utf8,     // a new file begins with the mark
    };

    std::string_view EncodingMark(TextEncoding encoding);
    std::string EncodeText(std::u16string_view text, TextEncoding encoding); // without a mark

    // The data's own mark decides and is left out; `encoding` comes in as the guess for data without one, and tells
    // what it was.
    std::u16string DecodeMarkedText(std::string_view data, TextEncoding& encoding);
}
