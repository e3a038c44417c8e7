#include "tools/TableHead.h"

#include "base/Strings.h"
#include "platform/TextFile.h"

std::u16string ReadTableHead(std::u16string_view path)
{
    platform::TextFile file(path, platform::TextMode::Read, platform::TextEncoding::Utf16);
    std::u16string head, line;
    while (file.ReadLine(line) && !ContainsText(line, u"<Data>"))
        head += line + u"\n";
    return file.IsOpen() ? head : u"//첫번째 줄은 반드시 필요합니다. 지우지 마세요!\n";
}
