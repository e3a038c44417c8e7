/*
 * Creates, deletes and searches folder trees. The narrow versions convert the path and call the
 * wide ones; deletion and search call themselves for each subfolder whose name does not begin with
 * a point.
 */
#include "base/Directories.h"

#include "base/NPathW.h"
#include "base/PathText.h"
#include "core/Case.h"
#include "platform/CodePage.h"
#include "platform/Paths.h"

static std::u16string Join(std::u16string_view folder, std::u16string_view name)
{
    std::u16string path(folder);
    pathtext::AddBackslash(path);
    return path.append(name);
}

bool CreateDirectoryTreeA(std::string_view path) { return CreateDirectoryTreeW(platform::FromCodePage(path)); }

bool CreateDirectoryTreeW(std::u16string_view path)
{
    const NPathW folder(path);
    return !folder.IsEmpty() && (folder.Exists() || folder.IsRoot() || platform::MakeFolders(path));
}

bool DeleteDirectoryTreeA(std::string_view path) { return DeleteDirectoryTreeW(platform::FromCodePage(path)); }

bool DeleteDirectoryTreeW(std::u16string_view path)
{
    // Compared as a full path and before anything is deleted; each recursive call checks again.
    const auto full = platform::FullPath(path);
    if (!full || *full == platform::kRootPath)
        return false;
    if (!platform::FolderExists(path))
        return true;
    for (const platform::FolderEntry& entry : platform::ListFolder(path))
    {
        const std::u16string name = Join(path, entry.name);
        if (entry.isFolder)
        {
            // This also keeps the recursion out of "." and "..".
            if (!entry.name.starts_with(u'.'))
                DeleteDirectoryTreeW(name);
            continue;
        }
        platform::ClearReadOnly(name);
        platform::DeleteFile(name);
    }
    // Failures to delete single entries are passed over; past the checks above, this call alone
    // gives the answer.
    return platform::DeleteFolder(path);
}

void FindFilesRecursive(std::u16string_view folder, std::u16string_view pattern, const FileCallback& callback)
{
    // Folders are listed without the pattern, since "Data" would not match "*.ndt" and its files
    // would be missed.
    for (const platform::FolderEntry& entry : platform::ListFolder(folder))
    {
        if (entry.isFolder && !entry.name.starts_with(u'.'))
            FindFilesRecursive(Join(folder, entry.name), pattern, callback);
    }
    for (const platform::FolderEntry& entry : platform::ListFolder(folder, pattern))
    {
        if (!entry.isFolder)
            callback(entry, folder);
    }
}

void FindFilesByPattern(std::u16string_view pathWithPattern, const FileCallback& callback)
{
    std::u16string folder(pathWithPattern);
    pathtext::RemoveFileSpec(folder);
    FindFilesRecursive(folder, pathWithPattern.substr(pathtext::FileNameStart(pathWithPattern)), callback);
}

bool GetFileSizeByName(std::u16string_view path, int32_t& size)
{
    const auto found = platform::FileSize(path);
    // Missing and empty files both give 0; the return value tells them apart.
    size = int32_t(found.value_or(0));
    return found.has_value();
}
