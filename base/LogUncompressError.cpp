#include "base/LogUncompressError.h"

#include "platform/TextFile.h"

void WriteUncompressError(std::u16string_view message)
{
    const SysTime now = platform::Clock::LocalTime();
    platform::TextFile log(Format(u"log_NUncompressFile%04d-%02d-%02d.txt", now.year, now.month, now.day),
        platform::TextMode::Append, platform::TextEncoding::Utf16);
    log.Print(u"%04d-%02d-%02d %02d:%02d:%02d - NUncompressError : %s\n", now.year, now.month, now.day, now.hour,
        now.minute, now.second, message);
}
