/*
 * Reads with a result apart from the byte count, and gets a file's times and size by opening it
 * briefly.
 */
#include "base/NFileHandle.h"

#include "platform/CodePage.h"

bool NFileHandle::OpenA(std::string_view path, platform::OpenMode mode)
{
    return OpenW(platform::FromCodePage(path), mode);
}

bool NFileHandle::Read(void* out, uint32_t size, uint32_t& count)
{
    // A negative result is an error: count is 0 and the answer false. At the end of the file count
    // is 0 as well, but the answer true.
    const int64_t result = file.Read(out, size);
    count = result < 0 ? 0 : uint32_t(result);
    return result >= 0;
}

bool GetFileInfoA(std::string_view path, NFileInfo& info) { return GetFileInfoW(platform::FromCodePage(path), info); }

bool GetFileInfoW(std::u16string_view path, NFileInfo& info)
{
    NFileHandle file;
    if (!file.OpenReadW(path))
        return false;
    const platform::FileTimes times = file.GetTimes();
    info = { times.created, times.written, times.accessed, uint32_t(file.GetSize()) };
    return true;
}
