// The small files beside a map.
#include "engine/scene/NDoodadInstObject.h"
#include "engine/scene/NIgnoreDoodadList.h"
#include "engine/scene/NMapProperty.h"
#include "engine/scene/NSpeedTreeManager.h"
#include "platform/Prompt.h"
#include "scenegraph/NiNode.h"
#include "tests/TestFolder.h"

#include <gtest/gtest.h>

TEST(NMapProperty, ReadsWhatItWrites)
{
    TestFolder folder;
    const platform::ScriptedPrompts prompts;
    folder.Install(u"nmap\\Keep.txt", "");
    const NMapProperty property{ false, true };
    // Callers pass the map's own name; the settings stand beside it under the ending .MapProperty,
    // as the files installed below show.
    EXPECT_TRUE(property.Save("nmap\\Town.Map"));
    NMapProperty read;
    read.Load("nmap\\Town.Map");
    EXPECT_FALSE(read.characterShadow);
    EXPECT_TRUE(read.backgroundShadow);

    folder.Install(u"nmap\\Hill.MapProperty", "<MapProperty version=\"1.0\"><PropertyItem BackgroundShadow=\"On\"/>"
                                              "<PropertyItem CharacterShadow=\"on\"/></MapProperty>");
    read.Load("nmap\\Hill.Map");
    EXPECT_TRUE(read.characterShadow);
    EXPECT_FALSE(read.backgroundShadow) << "the letters' case counts";
    folder.Install(u"nmap\\New.MapProperty", "<MapProperty version=\"2.0\"/>");
    // The object still holds the hill's values, and a file without items leaves them; the missing
    // file after it sets the background shadow back to true.
    read.Load("nmap\\New.Map");
    EXPECT_FALSE(read.backgroundShadow) << "as before";
    read.Load("nmap\\None.Map");
    EXPECT_TRUE(read.backgroundShadow);
}

TEST(NIgnoreDoodadList, HidesWhatTheMapNames)
{
    TestFolder folder;
    // The lengths are given because the bytes contain zeros, at which a plain C string would end.
    // short.ig is a.ig without its last four bytes.
    folder.Install(u"a.ig", std::string_view("\x00\x01\x02\x00\x00\x00\x0C\x00\x00\x00\x22\x00\x00\x00", 14));
    folder.Install(u"short.ig", std::string_view("\x00\x01\x02\x00\x00\x00\x0C\x00\x00\x00", 10));
    folder.Install(u"old.ig", std::string_view("\x01\x01\x00\x00\x00\x00", 6));
    // One number a line: a slash in front takes its line out, and nothing after the star counts,
    // so 12 and 56 are left.
    folder.Install(u"b.igt", "12\n/34\n56\n*\n78\n");
    NIgnoreDoodadList list;
    EXPECT_FALSE(list.Load("short.ig"));
    EXPECT_FALSE(list.Load("old.ig"));
    EXPECT_FALSE(list.Load("none.ig"));

    // True if a doodad of this id shows at first and vanishes when the list is told to hide.
    // Forget comes before the return because the doodad dies with this call.
    const auto hides = [&](uint32_t id)
    {
        DoodadDesc desc{};
        desc.id = id;
        NDoodadInstObject doodad(kMapDoodad, desc, false);
        const NiPointer<NiNode> model = new NiNode;
        doodad.SetModel(model);
        list.OnDoodad(doodad);
        const bool shown = !model->IsCulled();
        list.SetHide(true);
        const bool hidden = model->IsCulled();
        list.SetHide(false);
        EXPECT_FALSE(model->IsCulled());
        list.Forget(doodad);
        return shown && hidden;
    };
    ASSERT_TRUE(list.Load("a.ig"));
    EXPECT_TRUE(hides(12) && hides(34));
    EXPECT_FALSE(hides(56));
    ASSERT_TRUE(list.Load("b.igt"));
    EXPECT_TRUE(hides(12) && hides(56));
    // 34 was in a.ig; loading another list replaces the former one instead of adding to it.
    EXPECT_FALSE(hides(34) || hides(78));
}

TEST(NSpeedTreeManager, ShowsLessOfTreesFarAway)
{
    TestFolder folder;
    NSpeedTreeManager trees;
    trees.SetQuality(NSpeedTreeManager::kHigh); // 50 to 200
    EXPECT_EQ(trees.ChooseLevel(49, 3), 0);
    EXPECT_EQ(trees.ChooseLevel(60, 3), 1);
    EXPECT_EQ(trees.ChooseLevel(130, 3), 2);
    EXPECT_EQ(trees.ChooseLevel(900, 3), 2);
    trees.SetBillboardSupport(false);
    EXPECT_EQ(trees.ChooseLevel(900, 3), -1);
    trees.SetLodDistances(500, 100);
    EXPECT_EQ(trees.ChooseLevel(98, 3), 0);
    trees.SetQuality(NSpeedTreeManager::kLow);
    EXPECT_EQ(trees.ChooseLevel(1, 3), 2) << "little detail anywhere";

    const auto install = [&](const char* version)
    {
        folder.Install(
            u"NMap\\SpeedTreeEnv.dat", std::string("<Env Version=\"") + version +
                                           "\"><Quality Level=\"medium\"><LOD Near=\"4\" Far=\"8\"/></Quality>"
                                           "<Quality Level=\"MEDIUM\"><LOD Near=\"400\" Far=\"800\"/>"
                                           "<BILLBOARD Support=\"yes\"/></Quality></Env>");
    };
    install("1.2");
    trees.SetQuality(NSpeedTreeManager::kMedium);
    EXPECT_EQ(trees.ChooseLevel(9, 3), 0);
    // With 400 and 800 the distance 21 would be level 0, so the entry spelled "medium" is the one
    // in force. Its 4 and 8 are not taken as they stand either, or 9 would lie beyond the far
    // distance.
    EXPECT_EQ(trees.ChooseLevel(21, 3), 2);
    install("1.3");
    // The file takes effect when the quality is set, so a changed file needs this call again.
    trees.SetQuality(NSpeedTreeManager::kMedium);
    EXPECT_EQ(trees.ChooseLevel(21, 3), 0) << "a newer file does not count";
}
