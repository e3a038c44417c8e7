// Text streams: CR LF in the file, LF in the program. The encoding belongs to the file, not to the call: wide and 8-bit
// text can be written to any.
#pragma once

#include "core/Format.h"
#include "platform/File.h"
#include "platform/TextCoding.h"

#include <initializer_list>

namespace platform
{
    enum class TextMode
    {
        Read,
        Write,  // new; what was there stays until this is closed, and on a full disk
        Append, // made when missing; can be read from the start
    };

    class TextFile
    {
    public:
        TextFile() = default;
        // With an encoding other than CodePage, the mark of an existing file goes before it.
        TextFile(std::u16string_view path, TextMode mode, TextEncoding encoding = TextEncoding::CodePage);

        bool IsOpen() const { return file.IsOpen(); }
        void Close() { file.Close(); }

        bool ReadLine(std::u16string& line); // without the line end; false at the end of the file

        // Reads whole numbers, parted by blanks and line ends, until one is missing; the rest keep their values.
        // Answers how many were read.
        int ReadNumbers(std::initializer_list<int32_t*> numbers);

        bool Write(std::u16string_view text);
        bool Write(std::string_view utf8) { return Write(ToUtf16Text(utf8)); }

        template <class... Args>
        bool Print(std::u16string_view format, const Args&... args)
        {
            return Write(::Format(format, args...));
        }

    private:
        static std::u16string ToUtf16Text(std::string_view utf8);
        void LoadText();

        File file;
        TextEncoding encoding = TextEncoding::CodePage;
        std::u16string text; // what is left to read, from `position`
        size_t position = 0;
    };
}
