/*
 * Checks how names written for a Windows root folder become files on this disk. The first test
 * hands spellings to FullPath, which touches no test file; the other two fill a TestFolder and
 * then go through ReadFile, WriteFile, File and ListFolder. Letter case, code pages and symbolic
 * links are thus met on real files.
 */
#include "platform/Paths.h"

#include "platform/CodePage.h"
#include "platform/File.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

#include <fstream>

namespace fs = std::filesystem;
using namespace platform;

TEST(Paths, MapSpellingAndLetNothingOut)
{
    // Trailing spaces are dropped before the parts are judged: in a\.. \..\b the second part
    // counts as a plain .., so the path climbs one step above the root and is refused. The length
    // 3 keeps the zero inside the last name, which would otherwise end after its first letter.
    const struct
    {
        std::u16string_view path;
        std::u16string_view full; // empty: refused
    } cases[] = {
        { u"NMap/./x\\\\..\\a.map", u"C:\\Kestrovia\\NMap\\a.map" },
        { u"C:\\Kestrovia\\a", u"C:\\Kestrovia\\a" },
        { u"c:/KESTROVIA/a", u"C:\\Kestrovia\\a" },
        { u"C:\\Kestrovia", u"C:\\Kestrovia" },
        { u"NiMemory.xml ", u"C:\\Kestrovia\\NiMemory.xml" },
        { u"..\\a", u"" },
        { u"x\\..\\..\\a", u"" },
        { u"C:\\Kestrovia\\..\\a", u"" },
        { u"C:\\KestroviaX\\a", u"" },
        { u"D:\\a", u"" },
        { u"C:a", u"" },
        { u"/etc/passwd", u"" },
        { u"\\\\server\\share", u"" },
        { u"a\\.. \\..\\b", u"" },
        { std::u16string_view(u"a\0b", 3), u"" },
    };
    for (const auto& c : cases)
        EXPECT_EQ(FullPath(c.path).value_or(u""), c.full) << fs::path(c.path).string();
    // Root, separator and name add up to 259 characters here, the longest path accepted; the next
    // call makes 260.
    EXPECT_TRUE(FullPath(std::u16string(259 - kRootPath.size() - 1, u'a')));
    EXPECT_FALSE(FullPath(std::u16string(260 - kRootPath.size() - 1, u'a')));
}

TEST(Paths, FindNamesInAnyCaseAndTheExactOneFirst)
{
    TestFolder folder;
    folder.Install(u"Lang/KOR/Text.ntx", "lang");
    // Needs a disk that tells case apart, or File would overwrite FILE.
    folder.Install(u"b/FILE", "upper");
    folder.Install(u"b/File", "mixed");
    EXPECT_EQ(ReadFile(u"LANG\\kor\\TEXT.NTX"), "lang");
    EXPECT_EQ(ReadFile(u"B\\File"), "mixed");
    // Neither stored name matches exactly, and FILE is expected to win over File.
    EXPECT_EQ(ReadFile(u"B\\file"), "upper");
    EXPECT_EQ(ReadFile(u"b\\none"), std::nullopt);
    folder.Install(u"b/None", "new"); // found at once, though the folder has been read before
    EXPECT_EQ(ReadFile(u"b\\none"), "new");
    // As a tool that knows nothing of code pages has unpacked it.
    SetCodePage(949);
    std::ofstream(folder.installed / "b" / "\xB0\xA1.ntx") << "unpacked";
    EXPECT_EQ(ReadFile(u"B\\가.ntx"), "unpacked");
    EXPECT_EQ(ListFolder(u"b", u"*.ntx").front().name, u"가.ntx");
}

TEST(Paths, FollowNoLinkOut)
{
    TestFolder folder;
    const fs::path outside = folder.installed.parent_path() / "outside";
    fs::create_directory(outside);
    std::ofstream(outside / "secret") << "secret";
    folder.Install(u"in/file", "inside");
    fs::create_directory_symlink(outside, folder.installed / "link");
    fs::create_directory_symlink(outside, folder.user / "mine");
    // The target does not exist yet, so following this link with Create would make a file outside.
    fs::create_symlink(outside / "new", folder.user / "file");
    // A relative target is resolved from the link's own folder, so this one stays inside and may
    // be followed.
    fs::create_directory_symlink("in", folder.installed / "within");

    EXPECT_FALSE(ReadFile(u"link\\secret"));
    EXPECT_FALSE(ReadFile(u"LINK\\secret"));
    EXPECT_FALSE(ReadFile(u"mine\\secret"));
    EXPECT_FALSE(WriteFile(u"mine\\new", "x"));
    EXPECT_FALSE(File(u"file", OpenMode::Create).IsOpen());
    EXPECT_EQ(ReadFile(u"within\\file"), "inside");
    EXPECT_FALSE(fs::exists(outside / "new"));
}
