#include "tools/TableHead.h"

#include "base/Strings.h"
#include "core/Case.h"
#include "platform/TextFile.h"

static bool BeginsData(std::u16string_view line) // as the game's readers know it
{
    return EqualNoCase(Left(line, 6), u"<data>") || EqualNoCase(Left(line, 6), u"[data]");
}

std::u16string ReadTableHead(std::u16string_view path)
{
    platform::TextFile file(path, platform::TextMode::Read, platform::TextEncoding::Utf16);
    std::u16string head, line;
    while (file.ReadLine(line) && !BeginsData(line))
        head += line + u"\n";
    // No reader finds data that begin in the file's first line.
    return !head.empty() ? head : u"//첫번째 줄은 반드시 필요합니다. 지우지 마세요!\n";
}
