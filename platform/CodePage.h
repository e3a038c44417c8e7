// 8-bit text of the edition's code page. A character that one side does not have becomes "?".
#pragma once

#include <string>
#include <string_view>

namespace platform
{
    // 949 until the service area chooses another: 874, 932, 936, 949, 950, 1250 to 1258. False for a page unknown here.
    bool SetCodePage(int page);
    int CodePage();

    std::u16string FromCodePage(std::string_view text);
    std::string ToCodePage(std::u16string_view text);

    // The same for a page that does not follow the edition.
    std::u16string FromCodePage(std::string_view text, int page);
    std::string ToCodePage(std::u16string_view text, int page);

    // What a file of data says, as UTF-8: makers' tools wrote that, or the code page of their machines.
    std::string StoredText(std::string_view text);

    // Length of the character that begins with this byte: 1 or 2. Text is cut and searched by whole characters.
    int CodePageCharLength(char first);
}
