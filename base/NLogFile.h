// A text file that grows by entries, for parts of the program with a log of their own; and the file of the program's
// log.
#pragma once

#include "platform/File.h"

#include <cstdint>
#include <string>
#include <string_view>

template <class Char>
class NLogFile // 8-bit text, or UTF-16 with its mark
{
public:
    using Text = std::basic_string_view<Char>;

    ~NLogFile() { Close(); }

    // With a buffer, text reaches the file at Flush, at Close and when half a million characters wait. False when one
    // is open already.
    bool Open(std::u16string_view filePath, bool overwrite = false, bool buffered = false);
    // "log\client.txt" -> "log\client2024-03-05.txt"
    bool OpenDated(std::u16string_view filePath, bool overwrite = false, bool buffered = false);
    bool IsOpen() const { return file.IsOpen(); }
    const std::u16string& GetPath() const { return path; }

    bool Write(Text text);
    bool WriteNewLine();
    bool WriteLine(Text text) { return Write(text) && WriteNewLine(); }
    bool WriteTimestamp();
    bool WriteEntry(Text text); // ">>> 2024-03-05 12:00:00 - text", without a line end
    bool Flush();
    bool Close();

private:
    bool WriteAscii(std::string_view text);

    platform::File file;
    std::u16string path;
    std::basic_string<Char> buffer;
    bool isBuffered = false;
};

using NLogFileA = NLogFile<char>;
using NLogFileW = NLogFile<char16_t>;
