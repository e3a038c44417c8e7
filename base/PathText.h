// What the operations of NPathA and NPathW do, on the text alone: the rules of Windows paths.
#pragma once

#include <string>
#include <string_view>

namespace pathtext
{
    bool IsUNC(std::u16string_view path);        // \\server…
    bool IsRelative(std::u16string_view path);   // neither a drive nor a backslash in front
    size_t RootLength(std::u16string_view path); // of "C:\", "\" or "\\server\share"; 0: none
    bool IsRoot(std::u16string_view path);

    size_t FileNameStart(std::u16string_view path);
    size_t ExtensionStart(std::u16string_view path); // the point, or the text's end
    // Length of what both begin with, counted in whole parts.
    size_t CommonPrefixLength(std::u16string_view a, std::u16string_view b);

    void AddBackslash(std::u16string& path);
    void RemoveBackslash(std::u16string& path); // but for a root's own
    bool RemoveFileSpec(std::u16string& path);  // the last part with its backslash; false when nothing went
    std::u16string Canonicalize(std::u16string_view path);
    std::u16string Append(std::u16string_view path, std::u16string_view more);
}
