// A root of its own for a test: a folder of installed data, which holds the shaders alone, and the player's, empty.
// Both go with the object.
#pragma once

#include <filesystem>
#include <string_view>

class TestFolder
{
public:
    TestFolder();
    ~TestFolder();
    TestFolder(const TestFolder&) = delete;
    TestFolder& operator=(const TestFolder&) = delete;

    // Adds a file to the installed data, by the program's path spelling.
    void Install(std::u16string_view path, std::string_view bytes);
    // UTF-16 with its mark; "<data>" right behind that is not found, so a table begins with a remark.
    void InstallWide(std::u16string_view path, std::u16string_view text);

    std::filesystem::path installed, user;

private:
    const int codePage; // an edition in the folder may set its own
};
