/*
 * Makes the folders before the path's last slash of either kind, then writes the file; a bare name
 * needs none.
 */
#pragma once

#include "platform/File.h"

namespace demo
{
    // With the folders on its way.
    inline bool SaveFile(std::u16string_view path, std::string_view bytes)
    {
        const size_t end = path.find_last_of(u"/\\");
        return (end == path.npos || platform::MakeFolders(path.substr(0, end))) && platform::WriteFile(path, bytes);
    }
}
