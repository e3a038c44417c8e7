#include "platform/File.h"

#include "platform/Paths.h"
#include "platform/TextFile.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>
#include <sys/resource.h>

#include <csignal>

using namespace platform;
using enum OpenMode;

TEST(File, WritesOnlyToThePlayersFolder)
{
    TestFolder folder;
    folder.Install(u"Config/Sound.dat", "installed");

    EXPECT_TRUE(WriteFile(u"config\\sound.dat", "mine"));
    EXPECT_EQ(ReadFile(u"Config\\Sound.dat"), "mine");
    EXPECT_TRUE(std::filesystem::exists(folder.user / "Config/Sound.dat")); // the spelling that exists
    EXPECT_FALSE(WriteFile(u"NoFolder\\a", ""));

    EXPECT_FALSE(DeleteFile(u"Config\\Sound.dat")); // the installed one shows again
    EXPECT_EQ(ReadFile(u"Config\\Sound.dat"), "installed");

    File log(u"Config\\Sound.dat", Append);
    EXPECT_TRUE(log.Write("+"));
    EXPECT_EQ(ReadFile(u"Config\\Sound.dat"), "installed+");
}

TEST(File, OpensAsAsked)
{
    const struct
    {
        OpenMode mode;
        bool opensMissing;
        const char* existing; // content after writing "xy" to "abcd"; null: refused
    } cases[] = {
        { Read, false, "abcd" },
        { Create, true, "xy" },
        { Replace, true, "abcd" }, // until it is closed
        { CreateNew, true, nullptr },
        { Update, false, "xycd" },
        { OpenOrCreate, true, "xycd" },
        { Append, true, "abcdxy" },
    };
    for (const bool installed : { false, true })
    {
        for (const auto& c : cases)
        {
            SCOPED_TRACE(int(c.mode) * 2 + installed);
            TestFolder folder;
            EXPECT_EQ(File(u"missing", c.mode).IsOpen(), c.opensMissing);
            if (installed)
                folder.Install(u"file", "abcd");
            else
                WriteFile(u"file", "abcd");
            File file(u"file", c.mode);
            ASSERT_EQ(file.IsOpen(), c.existing != nullptr);
            EXPECT_EQ(file.Write("xy"), c.existing && c.mode != Read);
            EXPECT_EQ(ReadFile(u"file"), c.existing ? c.existing : "abcd");
        }
    }
}

TEST(File, GuardsReadOnlyFilesAndExistingTargets)
{
    TestFolder folder;
    WriteFile(u"a", "a");
    WriteFile(u"b", "b");
    EXPECT_FALSE(CopyFile(u"a", u"b", false));
    EXPECT_FALSE(CopyFile(u"a", u"A"));
    EXPECT_EQ(ReadFile(u"a"), "a");

    std::filesystem::permissions(folder.user / "b", std::filesystem::perms::owner_read);
    EXPECT_FALSE(WriteFile(u"b", "x"));
    EXPECT_FALSE(File(u"b", Create).IsOpen());
    EXPECT_FALSE(DeleteFile(u"b"));
    EXPECT_TRUE(ClearReadOnly(u"b"));
    EXPECT_TRUE(SetLastWriteTime(u"a", 130'000'000'000'000'000));
    EXPECT_TRUE(CopyFile(u"a", u"b"));
    EXPECT_EQ(LastWriteTime(u"b"), 130'000'000'000'000'000u);
}

TEST(File, ListsBothFoldersSorted)
{
    TestFolder folder;
    folder.Install(u"d/B.txt", "installed");
    folder.Install(u"d/a.txt", "");
    folder.Install(u"d/README", "");
    EXPECT_TRUE(MakeFolders(u"D\\Sub\\Deep"));
    WriteFile(u"d\\b.TXT", "12");

    std::u16string names;
    for (const FolderEntry& entry : ListFolder(u"d"))
        names += entry.name + (entry.isFolder ? u"/ " : u" ");
    EXPECT_EQ(names, u"a.txt B.txt README Sub/ ");
    const auto texts = ListFolder(u"D", u"*.TXT");
    ASSERT_EQ(texts.size(), 2u);
    EXPECT_EQ(texts[1].size, 2);
    EXPECT_FALSE(DeleteFolder(u"d\\Sub"));
    EXPECT_TRUE(DeleteFolder(u"d\\Sub\\Deep"));
}

TEST(File, ReplacesAnotherInOneStep)
{
    TestFolder folder;
    WriteFile(u"options", "old");
    File file(u"options", Replace);
    EXPECT_TRUE(file.Write("new"));
    EXPECT_EQ(ReadFile(u"options"), "old");
    EXPECT_TRUE(file.Close());
    EXPECT_EQ(ReadFile(u"options"), "new");

    rlimit room = {};
    getrlimit(RLIMIT_FSIZE, &room);
    const rlimit none{ 2, room.rlim_max };
    const auto before = std::signal(SIGXFSZ, SIG_IGN);
    setrlimit(RLIMIT_FSIZE, &none); // as on a full disk
    EXPECT_FALSE(TextFile(u"options", TextMode::Write).Write(u"newer"));
    EXPECT_FALSE(WriteFile(u"options", "newer"));
    setrlimit(RLIMIT_FSIZE, &room);
    std::signal(SIGXFSZ, before);
    EXPECT_EQ(ReadFile(u"options"), "new");
    EXPECT_EQ(ListFolder(u"", u"options*").size(), 1u) << "nothing is left of what was tried";
}
