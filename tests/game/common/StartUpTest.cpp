// The shared tables of the demo world, loaded as at start-up.
#include "core/Utf.h"
#include "demo/DemoPart.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/MagicIndex.h"
#include "game/char/KindIndexHash.h"
#include "game/char/cltKindInfoSet.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/item/cltItemManagerClient.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltGateManager.h"
#include "game/world/cltMapManager.h"
#include "platform/File.h"
#include "tests/LogCapture.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

using testing::HasSubstr;
using testing::IsEmpty;

namespace platform
{
    // GoogleTest finds this by argument-dependent look-up, so it must stand in the namespace of
    // Prompt. A failed check on the shown boxes then prints their words.
    static void PrintTo(const Prompt& prompt, std::ostream* out)
    {
        *out << ToUtf8(prompt.caption) << ": " << ToUtf8(prompt.text);
    }
}

class StartUp : public testing::Test
{
protected:
    // The exit mark is static and outlives a test, so it is cleared before and after. Otherwise a
    // test that ends the run would leave its mark for the next one.
    StartUp()
    {
        cltCommonLogic::ClearExitMark();
        EXPECT_TRUE(WriteDemoParts(kDemoTables));
    }
    ~StartUp() override { cltCommonLogic::ClearExitMark(); }

    // Tests call this themselves rather than have it done by the constructor, so that they can
    // first delete, break or add files.
    void Run()
    {
        world.CheckEdition();
        world.Init();
        world.StartPlay();
    }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
};

TEST_F(StartUp, TheDemoWorldLoadsWithoutABox)
{
    Run();
    EXPECT_THAT(prompts.Shown(), IsEmpty());
    EXPECT_EQ(cltCommonLogic::GetExitMark(), 0u);
    EXPECT_EQ(world.GetVersion(), 20105);

    const auto& kinds = world.GetKindInfoSet();
    // The kinds are reached in three ways here: by the hash of the code, by the index itself, and
    // by a search for the code that returns the index.
    const cltKindInfo* const spearman = kinds.GetKindInfo(KindIndexHash::FindIndex(u"KIND_SPEARMAN1"));
    ASSERT_TRUE(spearman);
    EXPECT_EQ(std::u16string(kinds.GetKindName(102)), u"Spearman");
    EXPECT_TRUE(spearman->HasAtbFlag(KindFlag::SOL));
    EXPECT_EQ(kinds.FindKindIndexByCode("WOLFF1"), 302);

    // Level 9 is asked for on purpose, being past the last grade in the table; grade 2 must come
    // back instead of null.
    const MagicAttribute* const fireball = world.GetMagicManager().GetAttribute(FindMagicIndex(u"MAGIC_FIREBALL1"), 9);
    ASSERT_TRUE(fireball);
    EXPECT_EQ(fireball->grade, 2) << "grades beyond the table's last repeat it";
    EXPECT_EQ(fireball->powerBase, 90);

    EXPECT_EQ(std::u16string(world.GetItemManager().GetItemName({ 102 })), u"Knight's sword");
    EXPECT_EQ(std::u16string(world.GetVillageManager().GetVillageName(14)), u"Ashgrove");
    EXPECT_TRUE(world.GetMapManager().IsDefinedMap(1));
    EXPECT_EQ(world.GetLimitManager().GetSystemLimit(LIMIT_LOGIN_ENCRYPT), 1);
}

// Who walks to another map is led to the gates between.
TEST_F(StartUp, GatesLeadFromMapToMap)
{
    Run();
    cltMapManager& maps = world.GetMapManager();
    int32_t ways = 0;
    // Only standing gates between two different, defined maps are tried, and a route counts when
    // FindRoute returns 2 or more. The check after the loop also fails if no gate passes these
    // conditions, so the test cannot succeed by trying nothing.
    for (const Gate& gate : maps.GetGateManager().GetGates())
    {
        const int32_t from = gate.source.ResolveMap(maps), to = gate.destination.ResolveMap(maps);
        std::vector<int32_t> route;
        if (gate.IsStanding() && from != to && maps.IsDefinedMap(from) && maps.IsDefinedMap(to))
            ways += maps.GetRoute().FindRoute(from, to, route) >= 2;
    }
    EXPECT_GT(ways, 0);
}

// One table that can fail to load, with the exact caption and text of the box that must then
// appear.
struct Fault
{
    const char16_t *path, *caption, *text;
    bool ends = false; // the run
};

// Captions alone do not tell the rows apart: two of them share SetWpnType() and differ only in the
// text. A new row needs a file that the demo world really has, since the test of missing tables
// expects each deletion to succeed.
static constexpr Fault kFaults[] = {
    { u"CharInfo\\EscapeRate.ndt", u"cltAttackTypeInfoManager::SetEscapeRate", u"LoadFail EscapeRate.ndt" },
    { u"LANG\\eng\\CharInfo\\WpnType.ndt", u"cltAttackTypeInfoManager::SetWpnType", u"LoadFail WpnType.ndt" },
    { u"LANG\\eng\\HeroBuff.ndt", u"cltAttackTypeInfoManager::SetHeroBuff", u"LoadFail HeroBuff.ndt" },
    { u"CharInfo\\EquipType.ndt", u"cltAttackTypeInfoManager::SetEquipType", u"LoadFail EquipType.ndt" },
    { u"CharInfo\\AttackType.ndt", u"SetAttackType()", u"cltAttackTypeInfoManager::SetAttackType" },
    { u"CharInfo\\BF_AttackType.ndt", u"SetBFAttackType()", u"cltAttackTypeInfoManager::SetBFAttackType" },
    { u"LANG\\eng\\CharInfo\\CharEtcInfo.ndt", u"SetWpnType()", u"cltKindInfoSet::SetCharEtcInfo" },
    { u"LANG\\eng\\CharInfo\\OneLevelSolInfo.ndt", u"SetWpnType()", u"cltKindInfoSet::SetOneLevelSolInfoData" },
    { u"Village\\VillageInfo.ndt", u"cltVillageManager::LoadVillage", u"LoadFail VillageInfo.ndt" },
    { u"NMap\\GateInfo.ndt", u"GateInfo Load fail !", u"cltGateManager::SetGateInfo" },
    { u"NMap\\MapInfo.ndt", u"cltMapManager::LoadMapName", u"LoadFail MapInfo.ndt" },
    { u"LANG\\eng\\LimitInfo\\CharLimitInfo.ndt", u"cltLimitManager::LoadLimitCharInfo",
        u" LoadFail LoadLimitCharInfo()\r\n\r\n It will be closed client.", true },
    { u"LANG\\eng\\LimitInfo\\StrengthLimitInfo.ndt", u"cltLimitManager::LoadStrengthLimitInfo",
        u" LoadFail LoadStrengthLimitInfo()\r\n\r\n It will be closed client.", true },
    { u"Magic\\Magic.ndt", u"CMagicAttribute::ReadAttribute", u"LoadFail Magic.ndt()" },
    { u"Magic\\MagicAnimation.ndt", u"CMagicAttribute::ReadAnimation", u"LoadFail MagicAnimation.ndt" },
    { u"Magic\\MagicEtcInfo.ndt", u"CMagicAttribute::ReadEtcInfo", u"LoadFail MagicEtcInfo.ndt()" },
    { u"Magic\\MapMagicAreaInfo.ndt", u"cltMagicMapAreaManager::LoadMagicMapAreaInfoData",
        u"LoadFail MapMagicAreaInfo.ndt()" },
    { u"LANG\\eng\\NMap\\GuildIndunInfo.ndt", u"cltGuildIndunManager::LoadIndunGroupData",
        u"LANG/eng/NMap/GuildIndunInfo.ndt" },
    { u"LANG\\eng\\VoteEvent\\VoteAttendInfo.ndt", u"cltVoteManager::LoadCandidateInfo",
        u" LoadFail LoadCandidateInfo()" },
    { u"LANG\\eng\\VoteEvent\\VoteBuffInfo.ndt", u"cltVoteManager::LoadBuffRewardInfo",
        u" LoadFail LoadBuffRewardInfo()" },
    { u"LANG\\eng\\VoteEvent\\VoteReward.ndt", u"cltVoteManager::LoadVoteRewardInfo",
        u" LoadFail LoadVoteRewardInfo()" },
    { u"CharInfo\\BonusLightningAdvent.ndt", u"LoadBonusLightningAdvent", u"LoadFail BonusLightningAdvent()" },
    { u"Indun\\TroopInfo\\TroopInfo.ndt", u"cltStrategyManager::LoadTroopInfoData", u"Load TroopInfo.ndt" },
};

class BrokenStartUp : public StartUp
{
protected:
    // Every fault is told with its own box, the log names the file, and the rest loads on.
    void RunWithFaults()
    {
        // The capture must begin before Run, or the messages of the loading would be missed.
        LogCapture log;
        Run();
        std::string wholeLog = log.Text();
        // Logged paths may use either slash, while the rows of kFaults use backslashes, so the log
        // is brought to one form before the search.
        std::ranges::replace(wholeLog, '/', '\\');
        const auto shown = prompts.Shown();
        for (const Fault& fault : kFaults)
        {
            // Caption and text must both match exactly, and just one box may do so; a loader that
            // complains twice fails here.
            const auto isIt = [&](const platform::Prompt& prompt)
            { return prompt.caption == fault.caption && prompt.text == fault.text; };
            EXPECT_EQ(std::ranges::count_if(shown, isIt), 1) << ToUtf8(fault.path);
            EXPECT_THAT(wholeLog, HasSubstr(ToUtf8(fault.path)));
        }
        // Together with the single match for each row this rules out boxes that no row expects.
        EXPECT_EQ(shown.size(), std::size(kFaults));
        EXPECT_NE(cltCommonLogic::GetExitMark(), 0u) << "without its limits the game must not be played";
        // The item table is not among the faults, so its names must still be there after the
        // failures.
        EXPECT_EQ(std::u16string(world.GetItemManager().GetItemName({ 102 })), u"Knight's sword");
    }
};

TEST_F(BrokenStartUp, EachMissingTableIsTold)
{
    // The result of each deletion is checked, so a misspelt path shows up here and not as a box
    // that never comes.
    for (const Fault& fault : kFaults)
        EXPECT_TRUE(platform::DeleteFile(fault.path)) << ToUtf8(fault.path);
    RunWithFaults();
}

TEST_F(BrokenStartUp, EachBrokenTableIsTold)
{
    // Here the files exist and can be opened, so it is the reading of their contents that must
    // fail, with the same boxes as for missing files.
    for (const Fault& fault : kFaults)
        EXPECT_TRUE(platform::WriteFile(fault.path, "\xFF\xFE no table at all \x01\x02\r\n\t\t\t"));
    RunWithFaults();
}

TEST_F(StartUp, DataOfAnotherVersionEndTheRun)
{
    // The demo data has version 20105, so 30000 does not match. CheckEdition alone must notice it,
    // before Init loads anything.
    EXPECT_TRUE(platform::WriteFile(u"PatchInfo\\Patch.ini", "[patch]\r\nversion=30000\r\n"));
    world.CheckEdition();
    // An assertion that stops the test, because the next line reads the first box.
    ASSERT_THAT(prompts.Shown(), testing::SizeIs(1));
    EXPECT_EQ(prompts.Shown()[0].text, u"Game version failed.");
    EXPECT_NE(cltCommonLogic::GetExitMark(), 0u);
}

// What happens to others comes as a text's number with its values.
TEST_F(StartUp, NoticesOfTheServerAreFilled)
{
    // The table is written as raw UTF-16, hence the size of two bytes for each character, and it
    // must be there before Run loads the texts.
    const std::u16string lines = u"1015\t#name# has come\r\n1019\t#name1# found #num# #itemname#\r\n9\tplain\r\n";
    EXPECT_TRUE(platform::WriteFile(
        u"LANG/eng/TextMgr/TextMgr_Notify_eng.ntx", { reinterpret_cast<const char*>(lines.data()), lines.size() * 2 }));
    Run();
    const auto read = [](std::u16string_view rest)
    {
        // The buffer starts with a known word, so a message that is refused can be seen to leave
        // it untouched.
        char16_t text[64] = u"before";
        // The mark comes first, then the number of the text and its values, parted by tabs. The
        // number is joined at run time: written straight after \7 in the literal, a digit such as
        // 1 would become part of the octal escape.
        ResolveEncodedText((u"|\u00BF\uFF1F\u00A7|\7" + std::u16string(rest)).c_str(), text, std::size(text));
        return std::u16string(text);
    };
    EXPECT_EQ(read(u"9"), u"plain");
    EXPECT_EQ(read(u"1015\tAda"), u"Ada has come");
    // Values are matched by kind and not by their order in the text: the item number 102 comes
    // before the count, yet #num# stands first in the line. The count also gets its thousands
    // separator.
    EXPECT_EQ(read(u"1019\tAda\t102\t1500"), u"Ada found 1,500 Knight's sword");
    EXPECT_EQ(read(u"1019\tAda\t29000\t1"), u"before") << "there is no such item";

    char16_t name[32];
    // A name with the mark in front is looked up by its number, and any other comes back as it is.
    EXPECT_EQ(std::u16string(ResolveTextRef(name, 32, u"]*[22")), u"Wolf");
    EXPECT_EQ(std::u16string(ResolveTextRef(name, 32, u"Ada")), u"Ada");
}
