// The engine layer's own log file, "Log Files\N3D\log" with the date; and what is known of the video memory.
#pragma once

#include "core/Format.h"

#include <cstdint>
#include <memory>

class N3DLog
{
public:
    N3DLog();
    ~N3DLog();

    template <class... Args>
    void WriteError(std::string_view format, const Args&... args)
    {
        Write("Error", Format(format, args...));
    }
    template <class... Args>
    void WriteWarning(std::string_view format, const Args&... args)
    {
        Write("Warning", Format(format, args...));
    }

private:
    void Write(std::string_view kind, std::string_view line);

    struct File;
    const std::unique_ptr<File> file;
};

N3DLog& GetN3DLog();                                  // any thread
bool GetVideoMemory(uint64_t& total, uint64_t& free); // in bytes; false, with nothing written, when it is unknown
