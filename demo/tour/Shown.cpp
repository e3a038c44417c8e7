/*
 * Gathers what a run has shown into one sorted set and writes it to a file when asked. Texts are
 * handed in by callers, file paths come through a hook in the platform's file access, and both end
 * in the same helper. One mutex guards the set, for adding as well as for writing.
 */
#include "demo/tour/Shown.h"

#include "base/Strings.h"
#include "core/Case.h"
#include "core/Utf.h"
#include "platform/Paths.h"

#include <fstream>
#include <mutex>
#include <set>
#include <string>
#include <vector>

namespace demo
{
    static std::mutex mutex; // loaders look for files, too
    static std::set<std::string> shown;

    static void Note(const char* kind, std::u16string_view what)
    {
        const std::lock_guard lock(mutex);
        shown.insert(kind + ToUtf8(what));
    }

    void WatchFiles()
    {
        // It answers no request itself, only writes down the path in small letters, so two
        // spellings make one line.
        static constexpr platform::FileSource watch = {
            .fetch = [](const std::u16string& path) { Note("file: ", LowerCase(path)); },
            .isToCome = [](const std::u16string&, bool) { return false; },
            .list = [](const std::u16string&) { return std::vector<std::u16string>(); },
        };
        platform::SetFileSource(&watch);
    }

    void NoteShown(std::u16string_view text) { Note("text: ", TrimBlanks(text)); }

    void SaveShown(const std::filesystem::path& file)
    {
        const std::lock_guard lock(mutex);
        std::ofstream out(file);
        for (const std::string& line : shown)
            out << line << '\n';
    }
}
