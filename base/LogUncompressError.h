// Lines of the dated log file about files that could not be unpacked.
#pragma once

#include "core/Format.h"

void WriteUncompressError(std::u16string_view message);

template <class... Args>
void LogUncompressError(std::u16string_view format, const Args&... args)
{
    WriteUncompressError(Format(format, args...).substr(0, 1023));
}
