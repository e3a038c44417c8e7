/*
 * Writes each log entry both to the common log and to a dated file of its own. The file is opened
 * by the first entry, gets a start line then, and an end line when the log object goes. It also
 * reports the video memory read from the platform layer.
 */
#include "engine/world/N3DLog.h"

#include "base/NLogFile.h"
#include "core/Log.h"
#include "platform/Gpu.h"

#include <mutex>

struct N3DLog::File
{
    std::mutex lock;
    NLogFileA text;
};

N3DLog::N3DLog() : file(std::make_unique<File>()) {}

N3DLog::~N3DLog()
{
    if (file->text.IsOpen() &&
        file->text.WriteLine("Log 인스턴스 끝 ----------------------------------------------------- "))
        file->text.WriteNewLine();
}

void N3DLog::Write(std::string_view kind, std::string_view line)
{
    const std::string entry = Format("%s : %s", kind, line);
    LogWarning("%s", entry);
    // The lock covers opening too, so two threads cannot both write the start line.
    const std::lock_guard guard(file->lock);
    if (!file->text.IsOpen() && file->text.OpenDated(u"Log Files\\N3D\\log"))
        file->text.WriteLine("Log 인스턴스 시작 --------------------------------------------------- ");
    file->text.WriteEntry(entry);
    file->text.WriteNewLine();
    file->text.Flush();
}

N3DLog& GetN3DLog()
{
    static N3DLog log;
    return log;
}

bool GetVideoMemory(uint64_t& total, uint64_t& free)
{
    const platform::gpu::VideoMemory memory = platform::gpu::ReadVideoMemory();
    if (memory.total == 0)
        return false;
    total = memory.total;
    free = memory.available;
    return true;
}
