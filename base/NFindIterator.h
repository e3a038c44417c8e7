// The entries of one folder that match a pattern, one after another:
//
//     NFindIterator found(u"Config\\*.dat");
//     while (found.Next())
//         Load(found.Entry().name);
#pragma once

#include "platform/File.h"

#include <string>
#include <vector>

class NFindIterator
{
public:
    NFindIterator() = default;
    explicit NFindIterator(std::u16string_view patternPath) { SetPattern(patternPath); }

    void SetPattern(std::u16string_view patternPath);
    bool Next(); // false after the last; the search then begins anew
    const platform::FolderEntry& Entry() const { return current; }
    void Close();

private:
    std::u16string pattern;
    std::vector<platform::FolderEntry> entries;
    size_t next = 0;
    bool started = false;
    platform::FolderEntry current;
};
