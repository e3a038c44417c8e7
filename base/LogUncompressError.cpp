/*
 * Writes one message behind a timestamp, or none when opening or stamping the log fails.
 */
#include "base/LogUncompressError.h"

#include "base/NLogFile.h"

void WriteUncompressError(std::u16string_view message)
{
    NLogFileW log;
    if (log.OpenDated(u"log_NUncompressFile.txt") && log.WriteTimestamp())
        log.WriteLine(Format(u" - NUncompressError : %s", message));
}
