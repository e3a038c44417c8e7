// What the game's data lack is told once a run, however often it is looked for.
#pragma once

#include "core/Log.h"

bool IsFirstToMiss(const std::string& line);

template <class... Args>
void LogMissing(std::string_view format, const Args&... args)
{
    if (const std::string line = Format(format, args...); IsFirstToMiss(line))
        LogLine(LogLevel::Info, line);
}
