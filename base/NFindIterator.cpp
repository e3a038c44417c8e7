/*
 * Lists the folder at once on the first Next and then hands out the stored entries.
 */
#include "base/NFindIterator.h"

#include "base/PathText.h"

void NFindIterator::SetPattern(std::u16string_view patternPath)
{
    Close();
    pattern = patternPath;
}

bool NFindIterator::Next()
{
    if (!started && !pattern.empty())
    {
        std::u16string folder = pattern;
        pathtext::RemoveFileSpec(folder);
        entries = platform::ListFolder(folder, pattern.substr(pathtext::FileNameStart(pattern)));
        next = 0;
    }
    // Past the last entry this turns false, which makes the following Next list the folder again.
    started = next < entries.size();
    current = started ? entries[next++] : platform::FolderEntry();
    return started;
}

void NFindIterator::Close() { *this = NFindIterator(); }
