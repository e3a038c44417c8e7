/*
 * Resolves the program's paths to real files below two root folders, the player's and the
 * installed one. SplitChecked first reduces a path to a list of plain names; FindIn then walks
 * them down from a root, and FindPart settles one name at a time, with the help of a cached folder
 * index where the letter case differs. FindPath looks through both folders, while PathForWriting
 * builds a place in the player's folder alone. The index is shared between threads under
 * indexLock. The two roots are read without that lock, so SetDataFolders must be done before other
 * threads look up paths.
 */
#include "platform/Paths.h"

#include "core/Case.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "platform/CodePage.h"

#include <sys/stat.h>

#include <algorithm>
#include <atomic>
#include <mutex>
#include <span>
#include <unordered_map>
#include <vector>

namespace fs = std::filesystem;

namespace platform
{
    namespace
    {
        using Parts = std::vector<std::u16string>;
        // Slashes are missing here because Split has cut the path at them already. The colon keeps
        // out other drives.
        constexpr std::u16string_view kForbidden = u":*?\"<>|"; // in the name of a file

        // The names of one real folder by their lower-case form, read again whenever the folder has changed.
        struct NameIndex
        {
            // The folder's own time of change when its names were last read.
            timespec changed = {};
            bool settled = false; // false: changes could follow within the same tick of the file system's clock
            std::unordered_map<std::u16string, std::string> names;
        };

        struct Found
        {
            fs::path path; // empty: there is none
            bool isFolder = false;
            // A symbolic link that does not resolve to a place inside the root; `path` is empty
            // then, too.
            bool leadsOut = false;
        };

        fs::path installedFolder, userFolder;
        std::mutex indexLock;
        // By the folder's real path. indexLock guards the map and the entries in it.
        std::unordered_map<std::string, NameIndex> indexes;

        bool IsInside(const fs::path& root, const fs::path& path)
        {
            std::error_code error;
            const fs::path real = fs::canonical(path, error);
            // Compares whole path elements, so "/data/game2" does not count as inside
            // "/data/game". The root must be canonical itself. A link that leads nowhere fails to
            // resolve and counts as outside.
            return !error && std::mismatch(root.begin(), root.end(), real.begin(), real.end()).first == root.end();
        }

        // The caller holds indexLock.
        void ReadNames(const fs::path& folder, const timespec& changed, NameIndex& index)
        {
            timespec now = {};
            clock_gettime(CLOCK_REALTIME, &now);
            const int64_t age = (now.tv_sec - changed.tv_sec) * 1'000'000'000 + now.tv_nsec - changed.tv_nsec;
            // Nanoseconds: a folder changed within the last 50 ms is read again at the next
            // lookup, even if its time looks the same by then. A time in the future gives a
            // negative age and is treated alike.
            index.settled = age > 50'000'000;
            index.changed = changed;
            index.names.clear();

            std::error_code error;
            for (fs::directory_iterator entry(folder, error), end; !error && entry != end; entry.increment(error))
            {
                // The name is kept in the bytes the disk has, as it must open the file later; the
                // key alone is converted.
                std::string name = entry->path().filename().string();
                // Who has unpacked the game with other tools may have names in the code page of its makers.
                std::string& kept = index.names[LowerCase(ToUtf16(StoredText(name)))];
                // With both "Map.txt" and "map.txt" in a folder, "Map.txt" is kept, in whatever
                // order the folder lists them.
                if (kept.empty() || name < kept)
                    kept = std::move(name);
            }
        }

        // The name in `folder` that equals `name` but for its letter case; empty when there is none.
        std::string FindName(const fs::path& folder, std::u16string_view name)
        {
            // The time is taken before the names are read. A change during the reading then shows
            // as a different time at the next lookup.
            struct stat info;
            if (stat(folder.c_str(), &info) != 0)
                return {};

            const std::lock_guard guard(indexLock);
            // A folder not seen before gets an entry that is not settled, and so is read at once.
            NameIndex& index = indexes[folder.native()];
            if (!index.settled || index.changed.tv_sec != info.st_mtim.tv_sec ||
                index.changed.tv_nsec != info.st_mtim.tv_nsec)
                ReadNames(folder, info.st_mtim, index);
            const auto found = index.names.find(LowerCase(name));
            return found == index.names.end() ? std::string() : found->second;
        }

        // The exact spelling wins; then the first in sorted order.
        Found FindPart(const fs::path& root, const fs::path& folder, std::u16string_view name)
        {
            Found found{ folder / ToUtf8(name) };
            struct stat info;
            // Looks at a link itself instead of its target, so that links can be told apart below.
            if (lstat(found.path.c_str(), &info) != 0)
            {
                const std::string other = FindName(folder, name);
                if (other.empty())
                    return {};
                found.path = folder / other;
                if (lstat(found.path.c_str(), &info) != 0)
                    return {};
            }
            if (S_ISLNK(info.st_mode))
            {
                // Links alone need this test: the walk starts at the root, and real folders below
                // it cannot lead out.
                if (!IsInside(root, found.path))
                    return { {}, false, true };
                // Now follows the link, as its target decides whether this is a folder.
                if (stat(found.path.c_str(), &info) != 0)
                    return {};
            }
            found.isFolder = S_ISDIR(info.st_mode);
            return found;
        }

        Found FindIn(const fs::path& root, std::span<const std::u16string> parts)
        {
            // An empty list of parts gives the root itself.
            Found found{ root, true };
            for (const std::u16string& part : parts)
            {
                // A file in the middle of a path has nothing below it.
                if (!found.isFolder)
                    return {};
                found = FindPart(root, found.path, part);
                // Leaves with `found` as it is, so that the caller still learns of leadsOut.
                if (found.path.empty())
                    break;
            }
            return found;
        }

        // Takes a path apart and follows "." and "..". False when it leads out.
        bool Split(std::u16string_view path, Parts& parts)
        {
            if (path.size() >= kRootPath.size())
            {
                std::u16string start(path.substr(0, kRootPath.size()));
                std::ranges::replace(start, u'/', u'\\');
                // "c:/kestrovia/nmap" goes on as "nmap". In "C:\Kestrovia2\x" the rest begins with
                // "2", so the root is not taken off, and the colon is refused further down.
                const std::u16string_view rest = path.substr(kRootPath.size());
                if (EqualNoCase(start, kRootPath) && (rest.empty() || rest[0] == u'\\' || rest[0] == u'/'))
                    path = rest.empty() ? rest : rest.substr(1);
                else if (path[0] == u'\\' || path[0] == u'/')
                    return false;
            }
            else if (!path.empty() && (path[0] == u'\\' || path[0] == u'/'))
                return false;

            while (!path.empty())
            {
                const size_t length = std::min(path.find_first_of(u"\\/"), path.size());
                std::u16string_view part = path.substr(0, length);
                path.remove_prefix(std::min(length + 1, path.size()));

                if (part.empty() || part == u".")
                    continue;
                if (part == u"..")
                {
                    // ".." at the top would climb above the root. Otherwise it takes back the name
                    // before it, without a look at the disk.
                    if (parts.empty())
                        return false;
                    parts.pop_back();
                    continue;
                }
                part = part.substr(0, part.find_last_not_of(u". ") + 1); // such ends never reach a file's name
                const bool bad = std::ranges::any_of(
                    part, [](char16_t c) { return c < 0x20 || kForbidden.find(c) != std::u16string_view::npos; });
                // "A.map. " has become "A.map" by now, while a part such as "..." has nothing left
                // and is refused.
                if (part.empty() || bad)
                    return false;
                parts.emplace_back(part);
            }
            return true;
        }

        std::optional<Parts> SplitChecked(std::u16string_view path)
        {
            Parts parts;
            if (!Split(path, parts))
                return std::nullopt;
            // Counts the full path as Join would write it: "nmap\A.map" makes 12 + 5 + 6 = 23. At
            // most 259 characters pass, which leaves one for the end mark.
            size_t length = kRootPath.size();
            for (const std::u16string& part : parts)
                length += 1 + part.size();
            return length < kMaxPath ? std::optional(std::move(parts)) : std::nullopt;
        }
    }

    bool SetDataFolders(const fs::path& installed, const fs::path& user)
    {
        std::error_code error;
        // IsInside compares with canonical paths, so both roots are stored in that form.
        const fs::path realInstalled = fs::canonical(installed, error);
        if (error)
        {
            LogError("No data folder: %s", installed.string());
            return false;
        }
        // Rights are set on a folder just made; one that was there keeps its own. Errors up to
        // here are settled by the canonical call, which sets `error` anew.
        if (!fs::exists(user, error) && fs::create_directories(user, error))
            fs::permissions(user, fs::perms::owner_all, error);
        const fs::path realUser = fs::canonical(user, error);
        if (error)
        {
            LogError("The player's folder cannot be made: %s", user.string());
            return false;
        }
        // Reached when both folders are good; a failure above leaves the earlier ones in use.
        // Names indexed until now are dropped.
        const std::lock_guard guard(indexLock);
        indexes.clear();
        installedFolder = realInstalled;
        userFolder = realUser;
        return true;
    }

    const fs::path& UserFolder() { return userFolder; }

    static std::u16string Join(const Parts& parts)
    {
        // No parts give the root path without a slash at its end.
        std::u16string full(kRootPath);
        for (const std::u16string& part : parts)
            (full += u'\\') += part;
        return full;
    }

    std::optional<std::u16string> FullPath(std::u16string_view path)
    {
        // The disk is not asked: the file need not exist, and the letter case stays as given.
        const auto parts = SplitChecked(path);
        return parts ? std::optional(Join(*parts)) : std::nullopt;
    }

    fs::path FindUserPath(std::u16string_view path)
    {
        const auto parts = SplitChecked(path);
        return parts && !userFolder.empty() ? FindIn(userFolder, *parts).path : fs::path();
    }

    fs::path FindInstalledPath(std::u16string_view path)
    {
        const auto parts = SplitChecked(path);
        return parts && !installedFolder.empty() ? FindIn(installedFolder, *parts).path : fs::path();
    }

    static std::atomic<const FileSource*> fileSource;

    // Just the pointer is kept, so the source must live as long as it is set.
    void SetFileSource(const FileSource* source) { fileSource = source; }

    bool IsFileToCome(std::u16string_view path, bool isWanted)
    {
        // Read once, so that a change by another thread cannot come between the test and the call.
        const FileSource* const source = fileSource;
        const auto full = source ? FullPath(path) : std::nullopt;
        return full && source->isToCome(*full, isWanted);
    }

    std::vector<std::u16string> ListFilesToCome(std::u16string_view folder)
    {
        const FileSource* const source = fileSource;
        const auto full = source ? FullPath(folder) : std::nullopt;
        return full ? source->list(*full) : std::vector<std::u16string>();
    }

    fs::path FindPath(std::u16string_view path)
    {
        const auto parts = SplitChecked(path);
        if (!parts || userFolder.empty())
            return {};
        // Comes before both lookups, so that a file brought now is found by them.
        if (const FileSource* const source = fileSource)
            source->fetch(Join(*parts));
        const Found own = FindIn(userFolder, *parts);
        // A link that leads out ends the search here; the installed file of that name does not
        // take its place.
        if (!own.path.empty() || own.leadsOut)
            return own.path;
        return FindIn(installedFolder, *parts).path;
    }

    fs::path PathForWriting(std::u16string_view path)
    {
        const auto parts = SplitChecked(path);
        if (!parts || userFolder.empty())
            return {};
        fs::path place = userFolder;
        for (size_t i = 0; i < parts->size(); ++i)
        {
            const bool last = i + 1 == parts->size();
            const Found own = FindPart(userFolder, place, (*parts)[i]);
            // Refuses a link that leads out, and a file where a folder is needed.
            if (own.leadsOut || (!own.path.empty() && !own.isFolder && !last))
                return {};
            if (!own.path.empty())
            {
                place = own.path;
                continue;
            }
            // Looks up the whole path as far as this part. A folder missing from the player's side
            // may be made if the installed data has it; the last part is not made here.
            const Found installed = FindIn(installedFolder, std::span(*parts).first(i + 1));
            if (!last && !installed.isFolder)
                return {};
            // Takes over the installed spelling: for "nmap/a.map" the new folder is called "NMAP"
            // if the installed one is.
            place /= installed.path.empty() ? fs::path(ToUtf8((*parts)[i])) : installed.path.filename();
            // Another thread or program may have made the folder since the lookup, which is as
            // good.
            if (!last && mkdir(place.c_str(), 0700) != 0 && errno != EEXIST)
                return {};
        }
        return place;
    }
}
