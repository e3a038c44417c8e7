/*
 * Opens, reads, writes and manages files that may exist in the player's folder, in the installed
 * data or in both. Reading takes what FindPath finds, while a change goes through OpenForChange,
 * which works in the player's folder and first brings over an installed file whose content is
 * still needed. A replacement is written to a temporary file beside its target, and Close renames
 * it into place unless a write has failed. The functions for whole files and folders build on File
 * or ask the system directly, and report failure by their return value.
 */
#include "platform/File.h"

#include "core/Case.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "platform/CodePage.h"
#include "platform/Paths.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <utility>

namespace fs = std::filesystem;

namespace platform
{
    namespace
    {
        // The start of Unix time, counted in FileTime units. It is a whole number of seconds, so
        // the part of a FileTime below one second is the same with or without it.
        constexpr uint64_t kUnixStart = 11'644'473'600ull * kFileTimePerSecond;
        constexpr mode_t kOwnerOnly = 0600;

        template <class Stamp>
        FileTime ToFileTime(const Stamp& stamp)
        {
            return kUnixStart + uint64_t(stamp.tv_sec) * kFileTimePerSecond + stamp.tv_nsec / 100;
        }

        // The way back from ToFileTime. A time before 1970, and so the 0 of an unset field,
        // becomes UTIME_OMIT, which makes futimens leave that stamp alone.
        timespec ToTimespec(FileTime time)
        {
            if (time < kUnixStart)
                return { 0, UTIME_OMIT };
            return { time_t((time - kUnixStart) / kFileTimePerSecond), long(time % kFileTimePerSecond * 100) };
        }

        bool WriteAll(int handle, const char* data, size_t size)
        {
            while (size)
            {
                // The system may take fewer bytes than offered, so the loop goes on with the rest.
                // A signal that came first is no failure, but a count of 0 is, as the loop might
                // otherwise never end.
                const ssize_t count = write(handle, data, size);
                if (count < 0 && errno == EINTR)
                    continue;
                if (count <= 0)
                    return false;
                data += count;
                size -= size_t(count);
            }
            return true;
        }

        // Looks at the owner's write bit alone. A path that cannot be examined counts as writable,
        // so callers may ask about a target that does not exist yet.
        bool IsReadOnly(const fs::path& path)
        {
            struct stat info;
            return stat(path.c_str(), &info) == 0 && !(info.st_mode & S_IWUSR);
        }

        // For files of the installed data that are about to be changed.
        bool CopyToUser(const fs::path& from, const fs::path& to)
        {
            std::error_code error;
            // Without options this fails when the target exists, so a file of the player is never
            // overwritten here.
            fs::copy_file(from, to, error);
            if (error)
                return false;
            // The copy inherits the permissions of the installed file, which may be read-only;
            // without this the open that follows could fail.
            return chmod(to.c_str(), kOwnerOnly) == 0;
        }

        int OpenForChange(std::u16string_view path, OpenMode mode)
        {
            // A file of the player goes first and hides the installed one. When it exists,
            // CreateNew gets past this block and fails at O_EXCL below.
            fs::path place = FindUserPath(path);
            if (place.empty())
            {
                const fs::path installed = FindInstalledPath(path);
                // CreateNew refuses a name that the installed data holds, and Update refuses one
                // that exists nowhere. The other modes go on in both cases.
                if (mode == OpenMode::CreateNew ? !installed.empty() : mode == OpenMode::Update && installed.empty())
                    return -1;
                place = PathForWriting(path);
                if (place.empty())
                    return -1;
                // Create empties the file anyway, so it saves the copy; Update, OpenOrCreate and
                // Append need the old content.
                if (!installed.empty() && mode != OpenMode::Create && !CopyToUser(installed, place))
                    return -1;
            }
            else if (IsReadOnly(place))
                return -1;

            int flags = O_RDWR | O_CLOEXEC;
            switch (mode)
            {
                case OpenMode::Create: flags |= O_CREAT | O_TRUNC; break;
                case OpenMode::CreateNew: flags |= O_CREAT | O_EXCL; break;
                case OpenMode::OpenOrCreate: flags |= O_CREAT; break;
                case OpenMode::Append: flags |= O_CREAT | O_APPEND; break;
                default: break;
            }
            return open(place.c_str(), flags, kOwnerOnly);
        }
    }

    File::File(File&& other) noexcept { *this = std::move(other); }

    // Swapping hands the old file of this object to the other one, which closes it when it is
    // destroyed or reopened, not at once.
    File& File::operator=(File&& other) noexcept
    {
        std::swap(handle, other.handle);
        std::swap(fresh, other.fresh);
        std::swap(replaced, other.replaced);
        std::swap(hasFailed, other.hasFailed);
        return *this;
    }

    void File::OpenToReplace(std::u16string_view path)
    {
        const fs::path place = PathForWriting(path);
        std::error_code error;
        if (place.empty() || IsReadOnly(place) || fs::is_directory(place, error))
            return;
        // In the target's own folder, because rename is a single step only within one file system.
        // mkostemp puts the real name in place of the X's.
        std::string temporary = place.string() + ".XXXXXX";
        handle = mkostemp(temporary.data(), O_CLOEXEC);
        if (!IsOpen())
            return;
        // Set only once the temporary file exists, as a filled replaced is what tells Close to
        // rename.
        fresh = std::move(temporary);
        replaced = place.string();
        hasFailed = false;
    }

    bool File::Open(std::u16string_view path, OpenMode mode)
    {
        // A replacement still pending from an earlier Open is finished here, before the new path
        // is looked up.
        Close();
        if (mode == OpenMode::Read)
        {
            const fs::path found = FindPath(path);
            handle = found.empty() ? -1 : open(found.c_str(), O_RDONLY | O_CLOEXEC);
        }
        else if (mode == OpenMode::Replace)
            OpenToReplace(path);
        else
            handle = OpenForChange(path, mode);

        struct stat info;
        // A folder can be opened for reading without an error, so the kind is checked on the open
        // handle.
        if (handle >= 0 && (fstat(handle, &info) != 0 || !S_ISREG(info.st_mode)))
            Close();
        return IsOpen();
    }

    // The destructor comes here too, so a replacing File that is dropped without Close still puts
    // what was written in place, unless a write failed.
    bool File::Close()
    {
        if (!IsOpen())
            return false;
        // Handle and paths are cleared before anything can fail, so a second Close does nothing.
        // An error of close counts as a failed write, since the system may report one that late.
        const bool isClosed = close(std::exchange(handle, -1)) == 0;
        const std::string from = std::exchange(fresh, {}), to = std::exchange(replaced, {});
        if (to.empty())
            return isClosed;
        if (isClosed && !hasFailed && rename(from.c_str(), to.c_str()) == 0)
            return true;
        unlink(from.c_str());
        return false;
    }

    // Repeats short reads until the buffer is full or the file ends. An error gives -1 even when
    // some bytes have already arrived.
    int64_t File::Read(void* out, size_t size)
    {
        size_t done = 0;
        while (done < size)
        {
            const ssize_t count = read(handle, static_cast<char*>(out) + done, size - done);
            if (count < 0 && errno == EINTR)
                continue;
            if (count < 0)
                return -1;
            if (count == 0)
                break;
            done += size_t(count);
        }
        return int64_t(done);
    }

    bool File::Write(const void* data, size_t size)
    {
        const bool isWritten = WriteAll(handle, static_cast<const char*>(data), size);
        // Stays set after later successes: one lost block is enough to keep Close from replacing
        // the old file.
        hasFailed |= !isWritten;
        return isWritten;
    }

    bool File::Seek(int64_t position) { return lseek(handle, position, SEEK_SET) == position; }

    int64_t File::Size() const
    {
        struct stat info;
        return fstat(handle, &info) == 0 ? info.st_size : -1;
    }

    FileTimes File::Times() const
    {
        struct statx info;
        // With the empty path statx examines the handle itself. It is used because fstat gives no
        // time of creation.
        if (statx(handle, "", AT_EMPTY_PATH, STATX_BASIC_STATS | STATX_BTIME, &info) != 0)
            return {};
        const FileTime written = ToFileTime(info.stx_mtime);
        // Not every file system keeps the time of creation; the last write then stands in for it.
        return { info.stx_mask & STATX_BTIME ? ToFileTime(info.stx_btime) : written, ToFileTime(info.stx_atime),
            written };
    }

    bool File::SetTimes(const FileTimes& times)
    {
        // futimens expects the access time first, then that of the last write.
        const timespec stamps[] = { ToTimespec(times.accessed), ToTimespec(times.written) };
        return futimens(handle, stamps) == 0;
    }

    std::optional<std::string> ReadFile(std::u16string_view path, size_t limit)
    {
        File file(path, OpenMode::Read);
        // This is also the check for a failed open, for which Size gives -1. An empty file passes
        // and yields an empty string.
        const int64_t size = file.Size();
        if (size < 0)
            return std::nullopt;
        if (uint64_t(size) > limit)
        {
            LogError("%s is too large: %d bytes", path, size);
            return std::nullopt;
        }
        std::string data(size_t(size), '\0');
        // A file that shrank since Size was asked gives fewer bytes and counts as failed.
        if (file.Read(data.data(), data.size()) != size)
            return std::nullopt;
        return data;
    }

    bool WriteFile(std::u16string_view path, std::string_view data)
    {
        File file(path, OpenMode::Replace);
        // Close is called here for its result, which the destructor would drop. Empty data counts
        // as written even when the open failed, and then Close returns false.
        return file.Write(data) && file.Close();
    }

    bool FileExists(std::u16string_view path)
    {
        const fs::path found = FindPath(path);
        std::error_code error;
        return !found.empty() && !fs::is_directory(found, error);
    }

    bool FolderExists(std::u16string_view path)
    {
        const fs::path found = FindPath(path);
        std::error_code error;
        return !found.empty() && fs::is_directory(found, error);
    }

    std::optional<int64_t> FileSize(std::u16string_view path)
    {
        struct stat info;
        // A path that is not found is empty here, and stat fails on it. Folders and devices have
        // no size in this sense.
        if (stat(FindPath(path).c_str(), &info) != 0 || !S_ISREG(info.st_mode))
            return std::nullopt;
        return info.st_size;
    }

    std::optional<FileTime> LastWriteTime(std::u16string_view path)
    {
        struct stat info;
        if (stat(FindPath(path).c_str(), &info) != 0)
            return std::nullopt;
        return ToFileTime(info.st_mtim);
    }

    bool SetLastWriteTime(std::u16string_view path, FileTime time)
    {
        // Update copies an installed file to the player's folder first, so it is the copy that
        // gets the new time.
        File file(path, OpenMode::Update);
        return file.IsOpen() && file.SetTimes({ .written = time });
    }

    bool ClearReadOnly(std::u16string_view path)
    {
        struct stat info;
        // Looks in the player's folder alone; an installed file keeps its permissions and gives
        // false.
        const fs::path found = FindUserPath(path);
        return !found.empty() && stat(found.c_str(), &info) == 0 && chmod(found.c_str(), info.st_mode | S_IWUSR) == 0;
    }

    bool DeleteFile(std::u16string_view path)
    {
        const fs::path own = FindUserPath(path);
        // unlink asks for rights on the folder, not on the file, so a read-only file has to be
        // refused here.
        if (own.empty() || IsReadOnly(own) || unlink(own.c_str()) != 0)
            return false;
        // When an installed file has the same path, it becomes visible again, so the result is
        // false although the player's file is gone.
        return FindInstalledPath(path).empty();
    }

    bool DeleteFolder(std::u16string_view path)
    {
        const fs::path own = FindUserPath(path);
        if (own.empty() || own == UserFolder() || rmdir(own.c_str()) != 0)
            return false;
        return FindInstalledPath(path).empty();
    }

    bool CopyFile(std::u16string_view from, std::u16string_view to, bool replace)
    {
        if (!replace && !FindPath(to).empty())
            return false;
        File source(from, OpenMode::Read);
        // Must come before the target is opened: Create would empty the file that is about to be
        // read.
        if (!source.IsOpen() || FindPath(from) == FindPath(to))
            return false;
        File target(to, OpenMode::Create);
        if (!target.IsOpen())
            return false;

        const FileTimes times = source.Times();
        std::vector<char> block(1 << 20);
        for (;;)
        {
            const int64_t count = source.Read(block.data(), block.size());
            // Set after the last write, since each write would move the time on.
            if (count == 0)
                return target.SetTimes({ .written = times.written }); // a copy keeps its age
            if (count < 0 || !target.Write(block.data(), size_t(count)))
                return false;
        }
    }

    bool ReplaceFile(std::u16string_view from, std::u16string_view to)
    {
        const fs::path own = FindUserPath(from);
        const fs::path place = PathForWriting(to);
        // The source must be the player's own. rename does not heed the target's permissions, so a
        // read-only target is refused before it.
        return !own.empty() && !place.empty() && !IsReadOnly(place) && rename(own.c_str(), place.c_str()) == 0;
    }

    bool MakeFolders(std::u16string_view path)
    {
        const auto full = FullPath(path);
        if (!full)
            return false;
        // Goes through the path one folder longer each time: for a\b below the root it handles a,
        // then a\b. Without a further backslash find gives npos, which min turns into the full
        // length, and the loop ends.
        for (size_t end = kRootPath.size(); end < full->size();)
        {
            end = std::min(full->find(u'\\', end + 1), full->size());
            const std::u16string part = full->substr(0, end);
            if (FolderExists(part))
                continue;
            const fs::path place = PathForWriting(part);
            // mkdir also fails when another process has just made the folder, so a failure counts
            // only if the folder is still not there.
            if (place.empty() || (mkdir(place.c_str(), 0700) != 0 && !FolderExists(part)))
                return false;
        }
        return FolderExists(*full);
    }

    // Keeps the place of the last star and, on a mismatch, lets it take one more character. For
    // "abcb" and "*b" the first b matches but leaves "cb" over; the star then takes "abc" and the
    // last b fits. Going back to earlier stars is not needed.
    bool MatchesPattern(std::u16string_view name, std::u16string_view pattern)
    {
        if (pattern == u"*.*")
            return true;
        size_t n = 0, p = 0, star = pattern.npos, starName = 0;
        while (n < name.size())
        {
            // Tested before plain characters, so that a star in the pattern stays a wildcard even
            // where the name has a star too.
            if (p < pattern.size() && pattern[p] == u'*')
            {
                star = p++;
                starName = n;
            }
            else if (p < pattern.size() && (pattern[p] == u'?' || LowerCase(pattern[p]) == LowerCase(name[n])))
            {
                ++p;
                ++n;
            }
            else if (star != pattern.npos)
            {
                p = star + 1;
                n = ++starName;
            }
            else
                return false;
        }
        // The name is used up; what is left of the pattern may only be stars, which match nothing.
        return pattern.find_first_not_of(u'*', p) == pattern.npos;
    }

    std::vector<FolderEntry> ListFolder(std::u16string_view folder, std::u16string_view pattern)
    {
        std::vector<FolderEntry> entries;
        // The player's folder must come first, as the stable sort below relies on this order.
        for (const fs::path& real : { FindUserPath(folder), FindInstalledPath(folder) })
        {
            std::error_code error;
            if (real.empty())
                continue;
            for (fs::directory_iterator entry(real, error), end; !error && entry != end; entry.increment(error))
            {
                std::u16string name = ToUtf16(StoredText(entry->path().filename().string()));
                struct stat info;
                if (!MatchesPattern(name, pattern) || stat(entry->path().c_str(), &info) != 0)
                    continue;
                const bool isFolder = S_ISDIR(info.st_mode);
                entries.push_back({ std::move(name), isFolder, isFolder ? 0 : info.st_size });
            }
        }
        // Stable: of two equal names the player's comes first and stays.
        std::stable_sort(entries.begin(), entries.end(),
            [](const FolderEntry& a, const FolderEntry& b) { return CompareNoCase(a.name, b.name) < 0; });
        // unique drops equal neighbours and keeps the first, so the list must be sorted by the
        // same rule. Of the player's "Save.dat" and an installed "SAVE.DAT", "Save.dat" remains.
        const auto twins = std::unique(entries.begin(), entries.end(),
            [](const FolderEntry& a, const FolderEntry& b) { return EqualNoCase(a.name, b.name); });
        entries.erase(twins, entries.end());
        return entries;
    }
}
