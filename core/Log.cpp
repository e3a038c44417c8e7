/*
 * Passes lines to an exchangeable sink, with a fallback that prints them.
 */
#include "core/Log.h"

#include <atomic>
#include <cstdio>

static std::atomic<LogSink> currentSink;

void SetLogSink(LogSink sink) { currentSink = sink; }

void LogLine(LogLevel level, std::string_view utf8Line)
{
    // Read once, so a change of sink by another thread cannot come between test and call.
    if (const LogSink sink = currentSink)
        return sink(level, utf8Line);

    static constexpr const char* names[] = { "debug", "info", "warning", "error" };
    std::fprintf(stderr, "%s: %.*s\n", names[int(level)], int(utf8Line.size()), utf8Line.data());
}
