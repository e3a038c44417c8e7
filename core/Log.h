// The one way into the log, for every room. Where the lines go is decided by base/ at start-up; until then, and in
// tests, they go to the standard error output.
#pragma once

#include "core/Format.h"

enum class LogLevel
{
    Debug,
    Info,
    Warning,
    Error,
};

using LogSink = void (*)(LogLevel level, std::string_view utf8Line);

void SetLogSink(LogSink sink); // null: back to the standard error output
void LogLine(LogLevel level, std::string_view utf8Line);

template <class... Args>
void LogInfo(std::string_view format, const Args&... args)
{
    LogLine(LogLevel::Info, Format(format, args...));
}
template <class... Args>
void LogWarning(std::string_view format, const Args&... args)
{
    LogLine(LogLevel::Warning, Format(format, args...));
}
template <class... Args>
void LogError(std::string_view format, const Args&... args)
{
    LogLine(LogLevel::Error, Format(format, args...));
}
