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
}
