// Files and folders, by the path spelling of Paths.h. What is written goes to the player's folder; a file of the
// installed data that is opened for changing is copied there first.
#pragma once

#include "platform/Clock.h"

#include <cstddef>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace platform
{
    enum class OpenMode
    {
        Read,         // must exist
        Create,       // new or emptied
        Replace,      // new, in one step as it is closed: when a write has failed, the old file stays
        CreateNew,    // must not exist
        Update,       // read and write; must exist
        OpenOrCreate, // read and write
        Append,       // made when missing; each write goes to the end
    };

    struct FileTimes
    {
        FileTime created = 0, accessed = 0, written = 0; // 0 when setting: leave it
    };

    class File
    {
    public:
        File() = default;
        File(std::u16string_view path, OpenMode mode) { Open(path, mode); }
        ~File() { Close(); }
        File(File&& other) noexcept;
        File& operator=(File&& other) noexcept;

        bool Open(std::u16string_view path, OpenMode mode); // closes what was open
        bool Close();                                       // false: what was to replace a file has not
        bool IsOpen() const { return handle >= 0; }

        int64_t Read(void* out, size_t size); // fewer bytes only at the end; -1 when reading failed
        bool Write(const void* data, size_t size);
        bool Write(std::string_view data) { return Write(data.data(), data.size()); }
        bool Seek(int64_t position);
        int64_t Size() const; // -1 when nothing is open

        FileTimes Times() const;
        bool SetTimes(const FileTimes& times); // the time of creation cannot be set

    private:
        void OpenToReplace(std::u16string_view path);

        int handle = -1;
        std::string fresh, replaced; // by their real paths, while one replaces the other
        bool hasFailed = false;
    };

    // Whole files. A file above the limit is refused, so that no caller reads a device or a wild size into memory.
    inline constexpr size_t kMaxWholeFile = size_t(1) << 30;
    std::optional<std::string> ReadFile(std::u16string_view path, size_t limit = kMaxWholeFile);
    bool WriteFile(std::u16string_view path, std::string_view data); // all or nothing: a failure leaves the old file

    bool FileExists(std::u16string_view path);
    bool FolderExists(std::u16string_view path);
    std::optional<int64_t> FileSize(std::u16string_view path);
    std::optional<FileTime> LastWriteTime(std::u16string_view path);
    bool SetLastWriteTime(std::u16string_view path, FileTime time);
    bool ClearReadOnly(std::u16string_view path);

    // True when it was deleted and the path is free now. A file of the installed data stays, and stays visible.
    bool DeleteFile(std::u16string_view path);
    bool DeleteFolder(std::u16string_view path); // must be empty
    bool CopyFile(std::u16string_view from, std::u16string_view to, bool replace = true);
    bool ReplaceFile(std::u16string_view from, std::u16string_view to); // takes the target's place in one step
    bool MakeFolders(std::u16string_view path);                         // the whole chain; true when it is there

    struct FolderEntry
    {
        std::u16string name;
        bool isFolder = false;
        int64_t size = 0;
    };

    // The entries of both folders, sorted without regard to case, without "." and "..". The pattern knows * and ?;
    // "*.*" takes every name.
    std::vector<FolderEntry> ListFolder(std::u16string_view folder, std::u16string_view pattern = u"*.*");
    bool MatchesPattern(std::u16string_view name, std::u16string_view pattern);
}
