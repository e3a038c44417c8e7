/*
 * Gives a test its own temporary root with installed and user folders and points the platform at
 * them. Install writes files below installed, and InstallWide goes through it for UTF-16 text.
 * Destruction restores the code page seen at construction, then deletes the root.
 */
#include "tests/TestFolder.h"

#include "core/Utf.h"
#include "platform/CodePage.h"
#include "platform/Paths.h"
#include "tests/SourceDir.h"

#include <algorithm>
#include <cstdlib>
#include <fstream>

namespace fs = std::filesystem;

TestFolder::TestFolder() : codePage(platform::CodePage())
{
    // mkdtemp overwrites the X's in place, so this has to be a writable string.
    std::string name = (fs::temp_directory_path() / "kestrovia-test-XXXXXX").string();
    const fs::path root = mkdtemp(name.data());
    installed = root / "installed";
    user = root / "user";
    fs::create_directories(installed / "Shaders");
    // Materials are made once a process, from what the first test that needs one has.
    fs::copy_file(SourceDir() / "data/Shaders/Fragments.xml", installed / "Shaders/Fragments.xml");
    platform::SetDataFolders(installed, user);
}

TestFolder::~TestFolder()
{
    if (platform::CodePage() != codePage) // a folder that lives to the end finds no tables any more
        platform::SetCodePage(codePage);
    // With an error code given, a failed removal does not throw out of the destructor.
    std::error_code error;
    fs::remove_all(installed.parent_path(), error);
}

void TestFolder::Install(std::u16string_view path, std::string_view bytes)
{
    std::string name = ToUtf8(path);
    // Backslashes become folder separators: a\b.xml lands in installed/a/b.xml.
    std::ranges::replace(name, '\\', '/');
    const fs::path file = installed / name;
    fs::create_directories(file.parent_path());
    std::ofstream(file, std::ios::binary).write(bytes.data(), std::streamsize(bytes.size()));
}

void TestFolder::InstallWide(std::u16string_view path, std::u16string_view text)
{
    const std::u16string marked = u"\uFEFF" + std::u16string(text);
    // The size is in bytes: "ab" and the mark are 3 units, so 6 bytes.
    Install(path, std::string_view(reinterpret_cast<const char*>(marked.data()), marked.size() * 2));
}
