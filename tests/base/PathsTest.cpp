/*
 * Checks path handling without Windows: changes to a path's text, names resolved against the base
 * directory, and folders on disk. The text tests touch no files but rely on the base directory and
 * code page of the process, so a test that changes one sets it back. The folder test works on a
 * TestFolder, where installed data and the player's files appear as one tree while only the
 * player's can be deleted.
 */
#include "base/BaseDir.h"
#include "base/Directories.h"
#include "base/NDirectoryWalker.h"
#include "base/NFindIterator.h"
#include "base/NPathA.h"
#include "base/NPathW.h"
#include "platform/CodePage.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

TEST(NPath, ChangesPathsByTheRulesOfWindows)
{
    const struct
    {
        const char16_t* path;
        void (*change)(NPathW&);
        std::u16string_view result;
    } cases[] = {
        { u"C:\\a\\", [](NPathW& p) { p.Append(u"\\b"); }, u"C:\\a\\b" },
        { u"a", [](NPathW& p) { p.Append(u"..\\b\\.\\c"); }, u"b\\c" },
        { u"a", [](NPathW& p) { p.Append(u"D:\\b"); }, u"D:\\b" },
        { u"C:\\a/b\\..\\..\\..\\c", [](NPathW& p) { p.Canonicalize(); }, u"C:\\c" },
        { u"a\\b\\c", [](NPathW& p) { p.TrimLastComponent(); }, u"a\\b" },
        { u"\\a", [](NPathW& p) { p.TrimLastComponent(); }, u"\\a" },
        { u"C:\\a\\b.c", [](NPathW& p) { p.RemoveFileSpec(); }, u"C:\\a" },
        { u"C:\\a", [](NPathW& p) { p.RemoveFileSpec(); }, u"C:\\" },
        { u"a.b\\c", [](NPathW& p) { p.RenameExtension(u".d"); }, u"a.b\\c.d" },
        { u"a.b\\c.e", [](NPathW& p) { p.RenameExtensionFormat(u".%d", 5); }, u"a.b\\c.5" },
        { u"a\\b.c", [](NPathW& p) { p.RemoveExtension(); }, u"a\\b" },
        { u"a\\b.c", [](NPathW& p) { p.ReplaceFileNameFormat(u"%s.x", u"n"); }, u"a\\n.x" },
        { u"a\\b.c", [](NPathW& p) { p.StripPath(); }, u"b.c" },
        { u"C:\\a\\b", [](NPathW& p) { p.StripToRoot(); }, u"C:\\" },
        { u"\"a b\" -c", [](NPathW& p) { p.RemoveArgs(); }, u"\"a b\"" },
        { u"a b", [](NPathW& p) { p.QuoteSpaces(); }, u"\"a b\"" },
        { u"x", [](NPathW& p) { p.MakeAbsolute(); }, u"C:\\Kestrovia\\x" },
        { u"x", [](NPathW& p) { p.MakeAbsolute(u"D:\\y"); }, u"D:\\y\\x" },
        { u"x", [](NPathW& p) { p.Format(u"%300d", 1); }, std::u16string_view() },
    };
    for (const auto& c : cases)
    {
        NPathW path(c.path);
        c.change(path);
        if (c.result.data())
            EXPECT_EQ(path.Text(), c.result);
        else
            EXPECT_EQ(path.Length(), 259);
    }
}

TEST(NPath, CountsCharactersOfTheCodePage)
{
    // The code page belongs to the whole process, hence the return to 949 at the end.
    ASSERT_TRUE(platform::SetCodePage(932));
    NPathA path("a\\\x83\x5C.txt"); // the second byte of this character is a backslash
    EXPECT_STREQ(path.FindFileName(), "\x83\x5C.txt");
    EXPECT_STREQ(path.FindExtension(), ".txt");
    path.TrimLastComponent();
    EXPECT_STREQ(path, "a");
    platform::SetCodePage(949);
}

TEST(NPath, ComparesRootsAndPrefixes)
{
    NPathW::Buffer out;
    // Whole components are compared, regardless of case: "b" and "bc" differ, so only the four
    // letters of "C:\a" are shared.
    EXPECT_EQ(NPathW(u"C:\\a\\b").CommonPrefix(u"c:\\A\\bc", out), 4);
    EXPECT_EQ(NPathW(u"C:\\a").CommonPrefix(u"C:\\b", out), 3);
    EXPECT_TRUE(NPathW(u"C:\\a\\b").IsPrefix(u"C:\\A"));
    EXPECT_FALSE(NPathW(u"C:\\ab").IsPrefix(u"C:\\a"));
    EXPECT_TRUE(NPathW(u"\\\\server\\share").IsRoot());
    EXPECT_EQ(NPathW(u"d:\\x").GetDriveNumber(), 3);
    // 255 letters, a separator and five more make 261, above the limit of 259.
    EXPECT_FALSE(NPathW(std::u16string(255, u'a')).Append(u"12345"));
}

TEST(BaseDir, ResolvesNames)
{
    // Each leading "..\" takes one folder off the base until the drive is left; a third one stays
    // in the path. A leading ".\" or "\" is dropped, but the dot of ".hidden" belongs to the name.
    // A name with a drive is appended like any other.
    const struct
    {
        const char* name;
        const char* path;
    } cases[] = {
        { "Data\\a.ndt", "C:\\Games\\Kz\\Data\\a.ndt" },
        { ".\\Data\\a.ndt", "C:\\Games\\Kz\\Data\\a.ndt" },
        { "\\Data\\a.ndt", "C:\\Games\\Kz\\Data\\a.ndt" },
        { "..\\Shared\\x.dds", "C:\\Games\\Shared\\x.dds" },
        { "..\\..\\x", "C:\\x" },
        { "..\\..\\..\\x", "C:\\..\\x" },
        { ".hidden", "C:\\Games\\Kz\\.hidden" },
        { "C:\\abs", "C:\\Games\\Kz\\C:\\abs" },
    };
    SetBaseDirA("C:\\Games\\Kz");
    for (const auto& c : cases)
    {
        char out[260];
        EXPECT_TRUE(ResolvePathA(c.name, out, sizeof(out)));
        EXPECT_STREQ(out, c.path);
    }
    char16_t cut[10];
    // A short buffer cuts the path but still counts as success: nine letters and the terminator.
    EXPECT_TRUE(ResolvePathW(u"a", cut, 10));
    EXPECT_EQ(std::u16string_view(cut), u"C:\\Games\\");
    EXPECT_FALSE(ResolvePathW(nullptr, cut, 10));
    // Sets the base directory back, which MakeAbsolute in the table above expects.
    InitPathSystem();
    EXPECT_STREQ(GetBaseDirA(), "C:\\Kestrovia");
}

TEST(Directories, AreMadeWalkedAndDeleted)
{
    TestFolder folder;
    folder.Install(u"t/kept.txt", "");
    EXPECT_TRUE(CreateDirectoryTreeA("t\\a\\b"));
    // A folder that already exists is a success; one outside the root is refused.
    EXPECT_TRUE(CreateDirectoryTreeA("t\\a\\b"));
    EXPECT_FALSE(CreateDirectoryTreeA("..\\t"));
    platform::WriteFile(u"t\\a\\1.txt", "123");
    platform::WriteFile(u"t\\a\\b\\2.txt", "");
    platform::WriteFile(u"t\\a\\b\\3.dat", "");
    // A write-protected file must not stop the deletion below.
    std::filesystem::permissions(folder.user / "t/a/b/2.txt", std::filesystem::perms::owner_read);

    std::u16string names;
    FindFilesByPattern(u"t\\*.txt", [&](const auto& entry, auto) { names += entry.name + u' '; });
    // The search enters subfolders before it reports a folder's own files, whereas the walk below
    // goes by name and gives paths relative to its start.
    EXPECT_EQ(names, u"2.txt 1.txt kept.txt ");

    names.clear();
    NDirectoryWalker().Walk(u"t", [&](const auto& visited) { names += visited.relativePath + u' '; });
    EXPECT_EQ(names, u"a\\1.txt a\\b\\2.txt a\\b\\3.dat kept.txt ");

    // Patterns ignore case.
    NFindIterator found(u"t\\a\\*.TXT");
    EXPECT_TRUE(found.Next());
    EXPECT_EQ(found.Entry().size, 3);
    EXPECT_FALSE(found.Next());

    EXPECT_FALSE(DeleteDirectoryTreeW(u"."));
    EXPECT_TRUE(DeleteDirectoryTreeW(u"t\\a"));
    EXPECT_FALSE(platform::FolderExists(u"t\\a"));
    EXPECT_FALSE(DeleteDirectoryTreeW(u"t")); // the installed data stays
    EXPECT_TRUE(platform::FileExists(u"t\\kept.txt"));

    CreateDirectoryTreeW(u"u\\.cache");
    EXPECT_FALSE(DeleteDirectoryTreeW(u"u"));
}
