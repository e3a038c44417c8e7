// The main menu follows the hero: what was offered comes when he may use it.
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/menu/MenuEntries.h"
#include "game/char/cltPersonInfoChild.h"
#include "platform/WindowMessage.h"
#include "tests/NumberedTexts.h"
#include "tests/TestClient.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIImageStatic.h"

using MainMenu = ItemWindowTest<>;

// An offer made too early is kept: SetMenuNotify is called once at level 29, and the stage button
// turns up at level 30 without another call.
TEST_F(MainMenu, ButtonsComeWithTheHerosLevelAndDigitsGoWithTheirButton)
{
    constexpr std::string_view parts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(parts));
    client.GetCharManager().GetChar(kOwnSlot)->Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
    cltSolInfo& hero = *client.GetPersonInfoManager().GetPersonInfo(kOwnSlot)->GetSol(0);
    hero.SetLevel(29);
    Open(CFShortCutMenuDlg::kId);
    auto& menu = *client.GetDialog<CFShortCutMenuDlg>();
    // All four are offered at level 29, where the friends button can already be seen and the stage
    // button cannot.
    for (const MenuButton button : { kFriendsButton, kStageButton, kHuntRewardButton, kMenuOpenButton })
        menu.SetMenuNotify(button, true);
    client.Frame();
    EXPECT_TRUE(menu.IsButtonVisible(kFriendsButton));
    EXPECT_FALSE(menu.IsButtonVisible(kStageButton));
    hero.SetLevel(30);
    client.Frame();
    EXPECT_TRUE(menu.IsButtonVisible(kStageButton)) << "nobody had to offer it again";

    const CDUIControl* const digit = menu.FindControlByName(u"imagestatic_battlecount1");
    ASSERT_TRUE(digit);
    EXPECT_TRUE(digit->GetVisible());
    // This step takes the hunt reward button away. The digit is a control of its own and would be
    // left standing alone if it were not hidden too.
    menu.RunButtonStep(kMenuOpenButton, true);
    EXPECT_FALSE(menu.IsButtonVisible(kHuntRewardButton));
    EXPECT_FALSE(digit->GetVisible());
}

// The modes lie on top of each other: the dungeon hides the letters button, the fight inside it
// shows the button, and the end of the fight has to bring back the dungeon's choice and not that
// of the open world. Only leaving the dungeon returns the button for good.
TEST_F(MainMenu, AFightInADungeonGivesNoButtonsBack)
{
    constexpr std::string_view parts[] = { "Layouts" };
    ASSERT_TRUE(WriteDemoParts(parts));
    Open(CFShortCutMenuDlg::kId);
    auto& menu = *client.GetDialog<CFShortCutMenuDlg>();
    for (const MenuButton button : { kFriendsButton, kLettersButton })
        menu.SetMenuNotify(button, true);
    menu.ShowOfferedOnly(MenuMode::TopDungeon, { kFriendsButton });
    EXPECT_FALSE(menu.IsButtonShown(kLettersButton));
    menu.ShowOfferedOnly(MenuMode::Battlefield, { kFriendsButton, kLettersButton });
    EXPECT_TRUE(menu.IsButtonShown(kLettersButton));
    menu.RestoreButtons(MenuMode::Battlefield);
    EXPECT_FALSE(menu.IsButtonShown(kLettersButton));
    menu.RestoreButtons(MenuMode::TopDungeon);
    EXPECT_TRUE(menu.IsButtonShown(kLettersButton));
}

TEST(MenuKeys, AreThoseThatTheMenusName)
{
    TestClient client; // outside the game no entry does anything
    // Keys are taken from the interface texts. Brackets are dropped and small letters raised,
    // while a combination such as Ctrl+H or a blank gives no key. The code of a small p is 0x70,
    // which is also VK_F1, so a letter used as it stands would answer to the wrong key.
    InstallNumberedTexts(
        client.folder, { { "Interface", 4143, u"[K]" }, { "Interface", 4144, u"p" }, { "Interface", 4145, u"Ctrl+H" },
                           { "Interface", 4146, u" " }, { "Interface", 4154, u"F1" } });
    const struct
    {
        const char* what;
        uint32_t key;
        bool runs;
    } cases[] = {
        { "in brackets", 'K', true },
        { "a small letter", 'P', true },
        { "which is no F1", platform::VK_F1, true },
        { "with another key", 'H', false },
        { "none", ' ', false },
        { "unnamed", 'Y', false },
    };
    for (const auto& c : cases)
        EXPECT_EQ(RunMenuKey(c.key), c.runs) << c.what;
}
