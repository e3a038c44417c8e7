// Whole trees of folders.
#pragma once

#include "platform/File.h"

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

bool CreateDirectoryTreeA(std::string_view path); // true when something of that name is there already
bool CreateDirectoryTreeW(std::u16string_view path);

// With all that is in it, read-only files too, but for folders whose names begin with a point. False for a root and for
// the folder of all data.
bool DeleteDirectoryTreeA(std::string_view path);
bool DeleteDirectoryTreeW(std::u16string_view path);

// Files alone; those of deeper folders come first.
using FileCallback = std::function<void(const platform::FolderEntry& entry, std::u16string_view folder)>;
void FindFilesRecursive(std::u16string_view folder, std::u16string_view pattern, const FileCallback& callback);
void FindFilesByPattern(std::u16string_view pathWithPattern, const FileCallback& callback);

bool GetFileSizeByName(std::u16string_view path, int32_t& size); // the low 32 bits
