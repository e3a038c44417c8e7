/*
 * Writes time-stamped lines to two log files and feeds the program's log into the common one. A
 * channel is opened, then enabled, and drops lines until then. ProgramLog does this for its
 * lifetime and holds the sink through which the log arrives.
 */
#include "client/LogChannel.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "platform/Clock.h"
#include "platform/Ini.h"
#include "platform/Paths.h"

#include <cstdio>

LogChannel& LogChannel::Common()
{
    static LogChannel channel;
    return channel;
}

LogChannel& LogChannel::Pandora()
{
    static LogChannel channel;
    return channel;
}

bool LogChannel::Open(std::u16string_view path)
{
    constexpr int64_t enough = 1 << 20; // the next run begins anew
    const std::lock_guard guard(lock);
    // A file above 1 MiB is begun anew; a missing one counts as size 0.
    return file.Open(path, platform::FileSize(path).value_or(0) > enough);
}

void LogChannel::Enable(bool on)
{
    // WriteLine drops text while the channel is off, so the flag is set before the first line and
    // cleared after the last.
    if (on)
    {
        enabled = file.IsOpen();
        return WriteLine(u"======== WriteStart ========");
    }
    WriteLine(u"========= WriteEnd =========");
    enabled = false;
}

void LogChannel::Close()
{
    const std::lock_guard guard(lock);
    file.Close();
    enabled = false;
}

void LogChannel::WriteLine(std::u16string_view text)
{
    constexpr size_t longest = 255;
    // A std::mutex cannot be taken twice by one thread, so nobody may call this while holding the
    // lock.
    const std::lock_guard guard(lock);
    if (!enabled)
        return;
    const SysTime now = platform::Clock::LocalTime();
    file.WriteLine(Format(u"[%04d-%02d-%02d %02d:%02d:%02d] %s", now.year, now.month, now.day, now.hour, now.minute,
        now.second, text.substr(0, longest)));
}

static bool isAloud;

static void WriteProgramLog(LogLevel level, std::string_view line)
{
    // Indexed by the level's number: the order must stay that of LogLevel.
    static constexpr const char* names[] = { "debug", "info", "warning", "error" };
    const std::string text = Format("%s: %s", names[int(level)], line);
    LogChannel::Common().WriteLine(ToUtf16(text));
    if (isAloud)
        std::fprintf(stderr, "%s\n", text.c_str());
    else if (level == LogLevel::Error)
        std::fprintf(stderr, "%.*s\n", int(line.size()), line.data());
}

ProgramLog::ProgramLog(bool aloud)
{
    constexpr std::u16string_view path = u"config/_LoggerCommon.txt";
    isAloud = aloud;
    if (LogChannel::Common().Open(path))
        LogChannel::Common().Enable(true);
    if (!aloud)
        std::fprintf(stderr, "All that the game has to say: %s\n", platform::FindPath(path).c_str());
    if (platform::Ini(u"./logger.ini").Number(u"logger", u"pandora") &&
        LogChannel::Pandora().Open(u"config/_LoggerPandora.txt"))
        LogChannel::Pandora().Enable(true);
    SetLogSink(WriteProgramLog);
}

ProgramLog::~ProgramLog()
{
    // The sink goes first, so no new log line is sent to a channel that is being closed.
    SetLogSink(nullptr);
    for (LogChannel* const channel : { &LogChannel::Common(), &LogChannel::Pandora() })
    {
        channel->Enable(false);
        channel->Close();
    }
}
