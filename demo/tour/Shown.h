// Writes down all that a play has shown: the texts on the screen, and the files behind it. The same play in a world
// with other tables shows the same, so a comparison tells what has been read wrongly.
#pragma once

#include <filesystem>
#include <string_view>

namespace demo
{
    void WatchFiles(); // when the data folders are known
    void NoteShown(std::u16string_view text);
    void SaveShown(const std::filesystem::path& file); // each line once, sorted
}
