/*
 * Checks that CEnvironmentMgr reads settings from an ini file and carries them to another object
 * through a text file. The text form is strict about its keys.
 */
#include "game/common/CEnvironmentMgr.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

TEST(Environment, IsSharedWithThePatcher)
{
    TestFolder folder;
    // The version stands in a foreign section and must stay 0. The path holds an equals sign
    // itself, so the line is split at the first one.
    folder.Install(u"PatchInfo\\Patch.ini", "[other]\r\nversion=1\r\n[patch]\r\npath=C:\\x=y\r\nlitecheck=2\r\n");
    CEnvironmentMgr settings;
    settings.ReadIni(u"PatchInfo\\Patch.ini");
    EXPECT_EQ(settings.GetVersion(), 0);
    EXPECT_EQ(settings.GetLiteCheck(), 2);
    EXPECT_EQ(settings.GetValue(CEnvironmentMgr::kPath), u"C:\\x=y");

    EXPECT_TRUE(settings.SetVersion(20105));
    // A refused version leaves the earlier one in place, as the value read back below shows.
    EXPECT_FALSE(settings.SetVersion(-1));
    EXPECT_TRUE(settings.WriteIni(u"PatchInfo\\Patch.ini"));
    EXPECT_TRUE(settings.WriteText(u"PatchInfo\\Patch.dat"));

    CEnvironmentMgr other;
    EXPECT_TRUE(other.ReadText(u"PatchInfo\\Patch.dat"));
    EXPECT_EQ(other.GetVersion(), 20105);
    EXPECT_EQ(other.GetValue(CEnvironmentMgr::kPath), u"C:\\x=y");
}

TEST(Environment, RefusesWhatItDoesNotKnow)
{
    TestFolder folder;
    folder.Install(u"good.dat", "/ remark\r\n\r\nversion=3\r\n");
    folder.Install(u"bad.dat", "colour=3\r\nversion=3\r\n");
    CEnvironmentMgr settings;
    EXPECT_TRUE(settings.ReadText(u"good.dat"));
    EXPECT_FALSE(settings.WriteText(u"out.dat")); // keys are missing
    // One unknown key fails the whole reading, even though a good version line follows it.
    EXPECT_FALSE(settings.ReadText(u"bad.dat"));
    EXPECT_FALSE(settings.ReadText(u"none.dat"));
}
