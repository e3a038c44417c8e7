/*
 * Visits what a folder and its subfolders list for a pattern, handing each entry to the callback
 * or, without one, to Visit. The stop flag is cleared at the start and tested before each entry,
 * so that a stop ends the outer folders' loops too.
 */
#include "base/NDirectoryWalker.h"

#include "base/PathText.h"
#include "core/Case.h"

void NDirectoryWalker::Walk(std::u16string_view folder, const Callback& callback, std::u16string_view pattern)
{
    stopped = false;
    std::u16string root(folder);
    pathtext::AddBackslash(root);
    WalkFolder(root, root, callback, pattern);
}

void NDirectoryWalker::WalkFolder(
    std::u16string folder, const std::u16string& root, const Callback& callback, std::u16string_view pattern)
{
    const std::u16string relativeFolder = folder.substr(root.size());
    for (const platform::FolderEntry& entry : platform::ListFolder(folder, pattern))
    {
        if (stopped)
            return;
        const std::u16string path = folder + entry.name;
        // A folder is itself visited only when the pattern is its name; it is then not entered.
        if (entry.isFolder && !EqualNoCase(entry.name, pattern))
        {
            if (!entry.name.starts_with(u'.'))
                WalkFolder(path + u'\\', root, callback, pattern);
            continue;
        }
        const Visited visited{ entry, path, folder, root, relativeFolder, path.substr(root.size()) };
        callback ? callback(visited) : Visit(visited);
    }
}
