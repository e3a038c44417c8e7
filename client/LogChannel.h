// Text logs beside the game's settings, for players who report a fault: what the program has to say goes to the common
// one. Each line is on the disk before the next is written.
#pragma once

#include "base/NLogFile.h"
#include "core/Format.h"

#include <mutex>

class LogChannel
{
public:
    static LogChannel& Common();
    static LogChannel& Pandora(); // written when "./logger.ini" asks for it

    bool Open(std::u16string_view path); // goes on at the file's end
    void Enable(bool on);                // only then lines are written
    void Close();

    template <class... Args>
    void Write(std::u16string_view format, const Args&... args)
    {
        WriteLine(Format(format, args...));
    }
    void WriteLine(std::u16string_view text); // any thread; cut at 255 characters

private:
    std::mutex lock;
    NLogFileW file;
    bool enabled = false;
};

// While it lives, the program's log (core/Log.h) goes to the common channel; what does not work stands in the terminal,
// too, or all of it.
class ProgramLog
{
public:
    explicit ProgramLog(bool aloud); // once the player's folder is known
    ~ProgramLog();
    ProgramLog(const ProgramLog&) = delete;
    ProgramLog& operator=(const ProgramLog&) = delete;
};
