// The engine's own log, and what is known of the video memory.
#pragma once

#include "core/Format.h"

#include <cstdint>

class N3DLog
{
public:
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
};

N3DLog& GetN3DLog();
bool GetVideoMemory(uint32_t& total, uint32_t& free);
