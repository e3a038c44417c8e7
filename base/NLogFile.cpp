/*
 * Appends text to a log file, directly or through a buffer in memory. Open makes the folders,
 * starts a new file with its mark where characters have 16 bits, and reopens it for appending. All
 * text then passes through Write, which chooses between buffer and file and refuses everything
 * until a file is open.
 */
#include "base/NLogFile.h"

#include "core/Log.h"
#include "platform/Clock.h"
#include "platform/Paths.h"

#include <cstdio>
#include <mutex>

static constexpr size_t kBufferLength = 524'287;

static std::string Timestamp()
{
    const SysTime t = platform::Clock::LocalTime();
    return Format("%04d-%02d-%02d %02d:%02d:%02d", t.year, t.month, t.day, t.hour, t.minute, t.second);
}

template <class Char>
bool NLogFile<Char>::Open(std::u16string_view filePath, bool overwrite, bool buffered)
{
    if (file.IsOpen())
        return false;
    const auto full = platform::FullPath(filePath);
    if (!full || !platform::MakeFolders(full->substr(0, full->find_last_of(u'\\'))))
        return false;
    // A missing or empty file counts as new even without overwrite, so that it gets its mark; a
    // file that has text gets no second one.
    const bool isNew = overwrite || platform::FileSize(*full).value_or(0) == 0;
    // Emptied, not replaced: another running game may write there, too.
    if (isNew && !platform::File(*full, platform::OpenMode::Create).Write(sizeof(Char) == 2 ? "\xFF\xFE" : ""))
        return false;
    // The file object that wrote the mark was a temporary and is closed by now.
    if (!file.Open(*full, platform::OpenMode::Append))
        return false;
    path = *full;
    isBuffered = buffered;
    return true;
}

template <class Char>
bool NLogFile<Char>::OpenDated(std::u16string_view filePath, bool overwrite, bool buffered)
{
    const SysTime today = platform::Clock::LocalTime();
    std::u16string dated(filePath);
    // Without a separator npos + 1 wraps to 0, the start of the text. A dot before the name
    // belongs to a folder, so "logs.v2\client" becomes "logs.v2\client2024-03-05".
    const size_t name = dated.find_last_of(u"/\\") + 1;
    const size_t dot = dated.rfind(u'.');
    dated.insert(dot != dated.npos && dot >= name ? dot : dated.size(),
        ::Format(u"%04d-%02d-%02d", today.year, today.month, today.day));
    return Open(dated, overwrite, buffered);
}

template <class Char>
bool NLogFile<Char>::Write(Text text)
{
    if (!file.IsOpen())
        return false;
    // What waits in the buffer goes out first, or the entries would change their order.
    if (!isBuffered || text.size() > kBufferLength)
        return Flush() && file.Write(text.data(), text.size() * sizeof(Char));
    // With 524,000 characters waiting, 400 more would make 524,400, above the limit of 524,287:
    // the old ones are flushed and the 400 wait.
    if (buffer.size() + text.size() > kBufferLength)
        Flush();
    buffer += text;
    return true;
}

template <class Char>
bool NLogFile<Char>::WriteAscii(std::string_view text)
{
    // Turns each byte into one character, which holds for ASCII only.
    return Write(std::basic_string<Char>(text.begin(), text.end()));
}

template <class Char>
bool NLogFile<Char>::WriteNewLine()
{
    return WriteAscii("\r\n");
}

template <class Char>
bool NLogFile<Char>::WriteTimestamp()
{
    return WriteAscii(Timestamp());
}

template <class Char>
bool NLogFile<Char>::WriteEntry(Text text)
{
    return WriteAscii(">>> " + Timestamp() + " - ") && Write(text);
}

template <class Char>
bool NLogFile<Char>::Flush()
{
    const bool written = buffer.empty() || file.Write(buffer.data(), buffer.size() * sizeof(Char));
    // Emptied after a failed write, too, so the buffer keeps to its limit.
    buffer.clear();
    return written;
}

template <class Char>
bool NLogFile<Char>::Close()
{
    const bool written = Flush();
    file.Close();
    return written;
}

// The member definitions are in this source and not in the header, so other character types would
// not link.
template class NLogFile<char>;
template class NLogFile<char16_t>;
