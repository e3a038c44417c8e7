// The fight against the world's boss, as the server tells it.
#include "net/records/WorldBoss.h"

#include "demo/world/Barrow.h"
#include "dialogs/dungeon/CFCommonIconDlg.h"
#include "dialogs/dungeon/CFWorldBossDamageMeter.h"
#include "dialogs/dungeon/CFWorldBossHP.h"
#include "dialogs/dungeon/FAvalonDungeonDlg.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/world/cltMapManager.h"
#include "net/GameMsg.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"

namespace
{
    // Each test starts with the player on the boss's map and with the windows' layouts installed.
    // Tell() then reports the boss's life, and Go() takes the player elsewhere.
    class WorldBossTest : public ItemWindowTest<>
    {
    protected:
        WorldBossTest()
        {
            client.InstallLayout<CFWorldBossHP>();
            client.InstallLayout<CFWorldBossDamageMeter>();
            client.InstallLayout<CFCommonIconDlg>();
            client.GetCharManager().GetChar(kOwnSlot)->Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
            // Both the map and the group data are needed before the player counts as being at the
            // boss, which the check below confirms. Without that the status message would open no
            // window.
            Go(demo::kBarrowMapNumber);
            client.GetGuildIndunManager().LoadIndunGroupData();
            EXPECT_TRUE(CFWorldBossHP::IsPlayerThere());
            client.Frame(); // the client's clock runs
        }
        // Changes only the map number in the player's record; no map is loaded. The windows notice
        // it at the next message or frame.
        void Go(int32_t map) { client.GetPersonInfoManager().GetPersonInfo(kOwnSlot)->SetMapIndex(map); }
        // A full life of 1,000,000 in four bars makes 250,000 for each bar, which is what the
        // expected widths are reckoned from.
        void Tell(int64_t life)
        {
            client.Receive(GAMEMSG_RESPONSE_WORLDBOSS_STATUS,
                WorldBossStatus{ .boss = 1, .life = life, .maxLife = 1'000'000, .bars = 4 });
        }
        std::vector<int32_t> Bars() // their widths; 0: hidden
        {
            std::vector<int32_t> widths;
            // Looks at five pictures although the boss has four bars, so that one shown in excess
            // is noticed.
            for (int32_t i = 1; i <= 5; i++)
            {
                const auto* const bar =
                    Find<CDUIImageStatic>(*client.GetDialog<CFWorldBossHP>(), Format(u"imagestatic_bar%d", i).c_str());
                widths.push_back(bar->GetVisible() ? bar->GetWidth() : 0);
            }
            return widths;
        }
        std::u16string Text(WindowId dialog, const char16_t* name)
        {
            return Find<CDUIColorStatic>(*client.GetDialog(dialog), name)->GetText();
        }
    };
}

TEST_F(WorldBossTest, LifeStandsInBarsOverEachOther)
{
    const struct
    {
        int64_t life;
        // A full bar is 60 wide. A life of 600,000 fills two bars and leaves 100,000 for the
        // third, two fifths of 250,000, hence 24. At 500,000 nothing is left over, so the third is
        // hidden and not counted.
        std::vector<int32_t> bars;
        std::u16string left;
    } cases[] = {
        { 600'000, { 60, 60, 24, 0, 0 }, u"X 3" },
        { 500'000, { 60, 60, 0, 0, 0 }, u"X 2" }, // exactly a bar's end
        { 1'000'000, { 60, 60, 60, 60, 0 }, u"X 4" },
        { 0, { 0, 0, 0, 0, 0 }, u"X 0" },
    };
    for (const auto& one : cases)
    {
        SCOPED_TRACE(one.life);
        Tell(one.life);
        ASSERT_TRUE(client.GetDialog<CFWorldBossHP>());
        EXPECT_EQ(Bars(), one.bars);
        EXPECT_EQ(Text(CFWorldBossHP::kId, u"colorstatic_hpbarcnttext"), one.left);
    }
    // Relies on the case with no life being the last one: the time runs from there. Three seconds
    // and a little more have to pass before the window goes by itself.
    client.Frame(100);
    client.Frame(3000);
    client.Frame(100);
    EXPECT_FALSE(client.GetDialog<CFWorldBossHP>()) << "he fell three seconds ago";
}

TEST_F(WorldBossTest, MeterKeepsThePlayersWishAndGoesWithTheBoss)
{
    WorldBossRanking ranking{ .damages = { 2000, 500 }, .ownPlace = 2, .ownDamage = 500 };
    ranking.names[0] = u"A";
    client.Receive(GAMEMSG_RESPONSE_WORLDBOSS_DAMAGE_METER, ranking);
    // The player is on the right map, but no status has come yet. The meter opens only once the
    // boss is known, so the same ranking is sent again after Tell().
    EXPECT_FALSE(client.GetDialog<CFWorldBossDamageMeter>()) << "no boss, no meter";
    Tell(600'000);
    client.Receive(GAMEMSG_RESPONSE_WORLDBOSS_DAMAGE_METER, ranking);
    auto* const meter = client.GetDialog<CFWorldBossDamageMeter>();
    ASSERT_TRUE(meter && meter->IsVisible());
    EXPECT_EQ(Text(CFWorldBossDamageMeter::kId, u"colorstatic_charname1"), u"A");
    EXPECT_EQ(Text(CFWorldBossDamageMeter::kId, u"colorstatic_Rank2"), u"2");
    EXPECT_EQ(Text(CFWorldBossDamageMeter::kId, u"colorstatic_Rank3"), u"-");
    // The gauge is measured against the best: 500 of 2000 gives 15 of a full width of 60.
    EXPECT_EQ(Find<CDUIImageStatic>(*meter, u"imagestatic_gauge2")->GetWidth(), 15) << "a quarter";

    // The player hides the meter himself. The next ranking may bring new numbers but must not show
    // it again.
    meter->ToggleVisible();
    ranking.ranking = 2; // there is none
    client.Receive(GAMEMSG_RESPONSE_WORLDBOSS_DAMAGE_METER, ranking);
    EXPECT_FALSE(meter->IsVisible());

    // The boss is still alive, but the player has left his map. His life bar goes at the next
    // frame, whereas the meter stays for some seconds and is gone after ten.
    Go(demo::kVillageMapNumber);
    Tell(600'000);
    client.Frame(100);
    EXPECT_FALSE(client.GetDialog<CFWorldBossHP>());
    EXPECT_TRUE(client.GetDialog<CFWorldBossDamageMeter>()) << "there is time to read it";
    client.Frame(10'000);
    client.Frame(100);
    EXPECT_FALSE(client.GetDialog<CFWorldBossDamageMeter>());
}

TEST_F(WorldBossTest, EventsThatShareAnIconLightItTogether)
{
    Tell(600'000);
    // Tells an event and returns the left edge of the picture in the last icon, which shows which
    // of its two looks it has, or -1 when it is hidden.
    const auto tell = [&](int32_t event, bool alternate)
    {
        client.Receive(GAMEMSG_RESPONSE_GUILDINDUN_WORLDBOSS_SUBEVENT,
            WorldBossEvent{ .event = event, .alternate = uint8_t(alternate) });
        const CDUIControl* const last = client.GetDialog(CFCommonIconDlg::kId)->FindControl(15);
        return last->GetVisible() ? last->GetTextureRect().left : -1;
    };
    EXPECT_EQ(tell(6, false), 400);
    EXPECT_EQ(tell(7, true), 440);
    // Event 6 is plain, but 7 still has its other look, and one of the two is enough to keep the
    // icon at 440.
    EXPECT_EQ(tell(6, false), 440);
    EXPECT_EQ(tell(9, true), 440);
    // With 6 and 7 both plain the icon returns to 400, although 9 was last told with the other
    // look. Event 9 therefore has no part in this icon.
    EXPECT_EQ(tell(7, false), 400);
    // The icons depend on the life bar being visible. They are not hidden together with it but at
    // their next step, which the frame of 600 ms brings about.
    client.GetDialog<CFWorldBossHP>()->Hide();
    EXPECT_EQ(tell(9, false), 400) << "until the next step";
    client.Frame(600);
    EXPECT_EQ(tell(9, false), -1);
}

TEST_F(WorldBossTest, TheNationSeesItsTaskWhereverItIsTold)
{
    client.InstallLayout<FAvalonDungeonDlg>();
    cltGuildIndunMangerClient& dungeons = client.GetGuildIndunManager();
    // A reference to the manager's own entry. Key and foes have to be filled in before the event
    // is raised, because the window takes its text from there.
    GuildIndunReservation& stay = *dungeons.GetReservation(cltGuildIndunMangerClient::OfNation);
    stay.key = cltGuildIndunMangerClient::kAvalon;
    stay.monsters.left = 7;
    dungeons.OnGuildIndunEvent(kIndunChanged, cltGuildIndunMangerClient::OfNation);
    ASSERT_TRUE(client.GetDialog<FAvalonDungeonDlg>());
    const std::u16string text = Text(FAvalonDungeonDlg::kId, u"colorstatic_text");
    EXPECT_NE(text.find(u"Clear the dungeon"), std::u16string::npos);
    // The map's name is fetched the way the game does it, so the test holds whatever the demo
    // calls the map. It has to be in the text even though no map was entered.
    const std::u16string map = client.GetMapManager().GetMapName(demo::kBarrowMapNumber);
    EXPECT_NE(text.find(u": " + map), std::u16string::npos) << "before anybody has gone in";
}
