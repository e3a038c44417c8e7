/*
 * Goes through what happens before the game itself runs: the check of the system's language, the
 * exchange of the launcher, the version handed over by it, the install keys, the log and the place
 * of crash reports. Each test lays out files and settings in a folder of its own, calls the start
 * or the part in question, and reads the files and settings afterwards. Clock and prompts are
 * replaced, so that times are fixed and messages can be read. The server mode is shared by the
 * whole process and decides which keys are used.
 */
#include "client/StartUp.h"

#include "client/CrashPolicy.h"
#include "client/LogChannel.h"
#include "client/cltRegistryKey.h"
#include "core/Log.h"
#include "game/common/cltCommonLogic.h"
#include "platform/Clock.h"
#include "platform/File.h"
#include "platform/Ini.h"
#include "platform/Prompt.h"
#include "platform/Settings.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

#include <cstring>

namespace
{
    struct StartUpTest : testing::Test
    {
        TestFolder folder;
        platform::TestClock clock;
        platform::ScriptedPrompts prompts;

        // The mode is global and some tests change it; without this the next test would begin with
        // the keys of the test servers.
        ~StartUpTest() override { SetIdcServerMode(0); }

        bool Start(std::u16string_view launchString, int32_t area)
        {
            LaunchInfo launch;
            launch.launchString = launchString;
            return PrepareStart(launch, area);
        }
    };
}

TEST_F(StartUpTest, AnEditionWantsItsLanguage)
{
    const struct
    {
        int32_t area, language;
        bool accepted;
    } cases[] = { { 1, 1042, true }, { 1, 1033, false }, { 2, 1042, true }, { 5, 5124, true }, { 5, 1042, false },
        { 7, 0x041E, true }, { 7, 0x0409, false }, { 11, 0x0421, true } };
    // Each case is asked twice, first without the setting and then with it. The setting is removed
    // again, or the first question of the next case would already see it.
    for (const auto& c : cases)
    {
        SCOPED_TRACE(Format("%d %d", c.area, c.language));
        EXPECT_TRUE(IsSystemSupported(c.area)) << "nobody has named another language";
        platform::SetSetting(platform::kProgramSettings, u"LanguageId", c.language);
        EXPECT_EQ(IsSystemSupported(c.area), c.accepted);
        platform::RemoveSetting(platform::kProgramSettings, u"LanguageId");
    }
    platform::SetSetting(platform::kProgramSettings, u"LanguageId", 1033);
    EXPECT_FALSE(Start(u"sample", 1));
    EXPECT_EQ(prompts.Shown().at(0).text, u"This OS is not supported in Kestrovia");
    // The mere presence of the file is enough, though it is empty: the language set above is still
    // the refused one.
    folder.Install(u"pass.txt", "");
    EXPECT_TRUE(IsSystemSupported(1));
}

TEST_F(StartUpTest, AFetchedLauncherTakesTheOldOnesPlace)
{
    folder.Install(u"GameMode.txt", "2 0 1 1");
    // This one belongs to the installed data and does not count as fetched; the copy written
    // further down does.
    folder.Install(u"PatchInfo/KestroviaRun.exe", "installed");
    EXPECT_TRUE(Start(u"sample", 2)) << "nobody fetched one";
    platform::MakeFolders(u"PatchInfo");
    platform::WriteFile(u"PatchInfo/KestroviaRun.exe", "new");
    platform::WriteFile(u"KestroviaRun.exe", "old");
    EXPECT_FALSE(Start(u"sample", 2)) << "the player starts anew";
    EXPECT_EQ(platform::ReadFile(u"KestroviaRun.exe"), "new");
    // The fetched copy is gone after it was put in place, so the installed one shows through
    // again. That is also why the next start finds nothing to exchange and succeeds.
    EXPECT_EQ(platform::ReadFile(u"PatchInfo/KestroviaRun.exe"), "installed");

    EXPECT_TRUE(Start(u"sample", 2));
    EXPECT_EQ(GetIdcServerMode(), 1) << "as the mode file says";
}

TEST_F(StartUpTest, TheLauncherKnowsTheVersion)
{
    folder.Install(u"GameMode.txt", "2 0 0 1");
    folder.Install(u"PatchInfo/Patch.ini", "[patch]\r\nversion=20105\r\nlitecheck=1\r\n");
    folder.Install(u"Launcher/patchinfo/Patch.ini", "[patch]\r\nversion=20106\r\n");
    // Opens the file anew at each call, so it sees what the start has written in between.
    const auto version = [] { return platform::Ini(u"PatchInfo/Patch.ini").Number(u"patch", u"version"); };

    // The version is taken over when two things come together: a launch text from the launcher and
    // a path under which its file can be read. First the path is wrong, then the launch text, and
    // the third start has both.
    platform::SetSetting(cltRegistryKey::kLauncher, u"PATH", u"C:\\Elsewhere");
    EXPECT_TRUE(Start(u"fromQLauncher:me", 2));
    EXPECT_EQ(version(), 20105) << "there is nothing to read";
    platform::SetSetting(cltRegistryKey::kLauncher, u"PATH", u"Launcher");
    EXPECT_TRUE(Start(u"sample", 2));
    EXPECT_EQ(version(), 20105);
    EXPECT_TRUE(Start(u"fromQLauncher:me", 2));
    EXPECT_EQ(version(), 20106);
    // The launcher's file has no such entry. That it survives shows that the version alone was
    // carried over and the file not replaced.
    EXPECT_EQ(platform::Ini(u"PatchInfo/Patch.ini").Number(u"patch", u"litecheck"), 1);
}

TEST_F(StartUpTest, TestServersHaveKeysOfTheirOwn)
{
    // Mode 0 writes 20105 and mode 1 writes 20106, so a write to the wrong key would show in the
    // numbers.
    for (const int32_t mode : { 0, 1 })
    {
        SetIdcServerMode(mode);
        EXPECT_TRUE(cltRegistryKey().WriteInstallInfo(u"kestrovia", u"/games/k", 20105 + mode));
    }
    EXPECT_EQ(platform::SettingNumber(u"Software\\Quillo\\Kestrovia", u"VERSION"), 20105);
    EXPECT_EQ(platform::SettingNumber(u"Software\\Quillo\\KestroviaTest", u"VERSION"), 20106);

    // One object for all three calls, since the first failure changes what the later ones return.
    // The mode is still 1 here, so it is the test servers' key that is read.
    cltRegistryKey key;
    EXPECT_EQ(key.ReadInstallPath(), u"") << "it was never installed by the developer's own program";
    EXPECT_EQ(key.ReadInstallPath(), u"Registry Error") << "the failure has closed the key";
    EXPECT_FALSE(key.WriteLiteCheck());
}

TEST_F(StartUpTest, TheLogSaysWhatHappened)
{
    // The log does not get its folder from this test's other steps, so it is made first.
    platform::MakeFolders(u"config");
    {
        // The block ends the log before the file is read again: the closing line is written when
        // this object is destroyed.
        const ProgramLog log(true);
        LogInfo("The ford is %s", "low");
        // This channel is not switched on, so writing to it must not even make a file.
        LogChannel::Pandora().Write(u"nobody asked");
        const std::string now = platform::ReadFile(u"config/_LoggerCommon.txt").value_or("");
        EXPECT_NE(now.size(), 0u) << "each line is on the disk at once";
    }
    const std::string bytes = platform::ReadFile(u"config/_LoggerCommon.txt").value_or("");
    // The file holds two bytes for each character and begins with a byte order mark. The bytes are
    // copied, because a string of bytes need not be aligned for wider characters.
    std::u16string text(bytes.size() / 2, u'\0');
    std::memcpy(text.data(), bytes.data(), text.size() * 2);
    EXPECT_EQ(text, u"\xFEFF[2012-06-04 12:00:00] ======== WriteStart ========\r\n"
                    u"[2012-06-04 12:00:00] info: The ford is low\r\n"
                    u"[2012-06-04 12:00:00] ========= WriteEnd =========\r\n");
    EXPECT_FALSE(platform::FileExists(u"config/_LoggerPandora.txt"));
}

TEST_F(StartUpTest, CrashReportsHaveTheirPlaces)
{
    // With the mode 2 0 1 the fifth line of the player's file decides: 99 gives the small log, 100
    // a full dump. Otherwise FullDump.txt asks for a full dump and its first word names the
    // folder; one that leads out of the game is dropped, but the dump stays full. The file name
    // has month, day and year, then the time.
    const struct
    {
        const char *mode, *fullDump, *player;
        std::u16string_view path;
    } cases[] = {
        { "2 0 0", nullptr, nullptr, u"KestroviaLog.dat" },
        { "2 0 1", nullptr, "a\r\nb\r\nc\r\nd\r\n99\r\n", u"KestroviaLog.dat" },
        { "2 0 1", nullptr, "a\r\nb\r\nc\r\nd\r\n100\r\n", u"06_04_12-12_00_00-Kestrovia_FULL.dmp" },
        { "2 0 0", "Dumps rest", nullptr, u"Dumps\\06_04_12-12_00_00-Kestrovia_FULL.dmp" },
        { "2 0 0", "..\\..\\etc", nullptr, u"06_04_12-12_00_00-Kestrovia_FULL.dmp" }, // not outside of the game
    };
    platform::MakeFolders(u"Dumps");
    platform::MakeFolders(u"config");
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.mode);
        platform::WriteFile(u"GameMode.txt", c.mode);
        // Removed before each case, so that the request of one does not reach the next. The
        // player's file is not removed: the rows after the third run with its 100 still there, so
        // their order matters.
        platform::DeleteFile(u"FullDump.txt");
        if (c.fullDump)
            platform::WriteFile(u"FullDump.txt", c.fullDump);
        if (c.player)
            platform::WriteFile(u"config\\pd.dat", c.player);
        char16_t path[260] = {};
        NDumper_KZ1::Policy().MakeDumpPath(path);
        EXPECT_EQ(std::u16string_view(path), c.path);
    }
}
