// One open file, closed with the object.
#pragma once

#include "platform/File.h"

#include <cstdint>
#include <string_view>

// Owns a platform::File and passes calls on to it; the 8-bit path variants convert and then use
// the wide ones. Beside it stands a plain record of a file's times and size, which the free
// functions fill by opening the file for reading.
class NFileHandle
{
public:
    bool OpenA(std::string_view path, platform::OpenMode mode);
    bool OpenW(std::u16string_view path, platform::OpenMode mode) { return file.Open(path, mode); }
    bool OpenReadA(std::string_view path) { return OpenA(path, platform::OpenMode::Read); }
    bool OpenReadW(std::u16string_view path) { return OpenW(path, platform::OpenMode::Read); }
    bool IsOpen() const { return file.IsOpen(); }
    void Close() { file.Close(); }

    bool Read(void* out, uint32_t size, uint32_t& count); // `count` bytes came: fewer at the end
    bool Write(const void* data, uint32_t size) { return file.Write(data, size); }
    int64_t GetSize() const { return file.Size(); } // -1 when nothing is open
    platform::FileTimes GetTimes() const { return file.Times(); }
    bool SetTimes(const platform::FileTimes& times) { return file.SetTimes(times); }

private:
    platform::File file;
};

struct NFileInfo
{
    platform::FileTime created = 0, written = 0, accessed = 0;
    uint32_t size = 0;
    uint32_t sizeHigh = 0; // always 0
};
// Holds the layout fixed: three times of 8 bytes and two sizes of 4 make 3 * 8 + 2 * 4 = 32.
static_assert(sizeof(NFileInfo) == 32);

// When the file cannot be opened, both forms return false and leave info as it was.
bool GetFileInfoA(std::string_view path, NFileInfo& info);
bool GetFileInfoW(std::u16string_view path, NFileInfo& info);
