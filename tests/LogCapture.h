// Keeps the log's lines for as long as it lives.
#pragma once

#include "core/Log.h"

#include <mutex>
#include <string>

class LogCapture
{
public:
    LogCapture()
    {
        // Drops what an earlier capture left, since the buffer is static and outlives each object.
        Lines().clear();
        SetLogSink(
            [](LogLevel, std::string_view line)
            {
                const std::lock_guard guard(Lock());
                Lines().append(line).push_back('\n');
            });
    }
    ~LogCapture() { SetLogSink(nullptr); }
    // The destructor of a copy would take the sink away from the original.
    LogCapture(const LogCapture&) = delete;
    LogCapture& operator=(const LogCapture&) = delete;

    std::string Text() const
    {
        const std::lock_guard guard(Lock());
        return Lines();
    }

private:
    // Static because the sink captures nothing and so knows no object; all captures share this one
    // buffer.
    static std::string& Lines()
    {
        static std::string lines;
        return lines;
    }
    static std::mutex& Lock()
    {
        static std::mutex lock;
        return lock;
    }
};
