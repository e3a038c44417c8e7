/*
 * Converts between UTF-16 text in memory and the bytes of a text file. Encoding adds no mark, so a
 * caller starting a file writes EncodingMark first; decoding looks for the same marks and reports
 * the encoding it settled on.
 */
#include "platform/TextCoding.h"

#include "core/Utf.h"
#include "platform/CodePage.h"

#include <cstring>

namespace platform
{
    std::string_view EncodingMark(TextEncoding encoding)
    {
        // Indexed by the enum's value, so the order must follow TextEncoding.
        static constexpr std::string_view marks[] = { "", "\xFF\xFE", "\xEF\xBB\xBF" };
        return marks[int(encoding)];
    }

    std::string EncodeText(std::u16string_view text, TextEncoding encoding)
    {
        switch (encoding)
        {
            case TextEncoding::Utf16: return std::string(reinterpret_cast<const char*>(text.data()), text.size() * 2);
            case TextEncoding::Utf8: return ToUtf8(text);
            default: return ToCodePage(text);
        }
    }

    std::u16string DecodeMarkedText(std::string_view data, TextEncoding& encoding)
    {
        // Without a mark only a guess of Utf8 stands; Utf16 falls back to the code page.
        TextEncoding found = encoding == TextEncoding::Utf8 ? TextEncoding::Utf8 : TextEncoding::CodePage;
        for (const TextEncoding marked : { TextEncoding::Utf16, TextEncoding::Utf8 })
        {
            if (data.starts_with(EncodingMark(marked)))
            {
                data.remove_prefix(EncodingMark(marked).size());
                found = marked;
                break;
            }
        }
        encoding = found;
        if (found == TextEncoding::Utf8)
            return ToUtf16(data);
        if (found == TextEncoding::CodePage)
            return FromCodePage(data);

        // Halving drops an odd last byte: 5 bytes give 2 units.
        std::u16string text(data.size() / 2, u'\0');
        std::memcpy(text.data(), data.data(), text.size() * 2);
        return text;
    }
}
