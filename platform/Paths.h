// The one resolver from the program's own path spelling to real files. Paths are relative to the virtual root or begin
// with it, have either slash and any letter case. Two folders lie over each other: the installed data, which is only
// read, and the player's own folder, which is looked at first and takes all that is written or deleted. No path leads
// out of them: not by "..", another drive or an absolute path, nor through a symbolic link.
//
// Files are opened through File.h; only who hands a file to a library needs the real paths of this header.
#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace platform
{
    inline constexpr std::u16string_view kRootPath = u"C:\\Kestrovia";
    inline constexpr std::u16string_view kModulePath = u"C:\\Kestrovia\\Kestrovia.exe"; // the program's own name
    inline constexpr size_t kMaxPath = 260;                                             // with the end mark

    // The program's start names the folders once, before the first file is opened; the player's folder is made when it
    // is missing. False when the installed folder is not there or the player's cannot be made.
    bool SetDataFolders(const std::filesystem::path& installed, const std::filesystem::path& user);
    const std::filesystem::path& UserFolder();

    // "nmap/./x/../A.map" -> "C:\Kestrovia\nmap\A.map"; nothing for a path that leads out or is too long.
    std::optional<std::u16string> FullPath(std::u16string_view path);

    // The file or folder to read; empty when there is none.
    std::filesystem::path FindPath(std::u16string_view path);
    std::filesystem::path FindUserPath(std::u16string_view path); // in one of the two folders alone
    std::filesystem::path FindInstalledPath(std::u16string_view path);

    // Who brings files while parts of the game are still on their way: the patcher. Asked on any thread, with full
    // paths.
    struct FileSource
    {
        void (*fetch)(const std::u16string& path); // whatever is looked for: may bring the file before it is read
        bool (*isToCome)(const std::u16string& path, bool isWanted); // answers at once
        std::vector<std::u16string> (*list)(const std::u16string& folder);
    };
    void SetFileSource(const FileSource* source); // null: all is there

    bool IsFileToCome(std::u16string_view path, bool isWanted);              // wanted ones come before others
    std::vector<std::u16string> ListFilesToCome(std::u16string_view folder); // their names, also of those that came

    // Where the file or folder belongs in the player's folder, in the spelling that exists already. Its parent folder
    // is made there when only the installed data has it; empty when neither has, or the path leads out.
    std::filesystem::path PathForWriting(std::u16string_view path);
}
