// The windows round the game, used as players use them: by the window system's mouse and keys.
#include "tests/dialogs/world/VillageWindows.h"

#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/ChatChannels.h"
#include "dialogs/menu/CFConfigDlg.h"
#include "dialogs/menu/CFExitConfirmDlg.h"
#include "dialogs/menu/CFExitGameModeDlg.h"
#include "dialogs/menu/CFMenuDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/CFStatusBarDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/PlayerNews.h"
#include "platform/File.h"
#include "tests/NumberedTexts.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIStatic.h"

using namespace platform;

// The same key opens the line, and pressed again it sends the text and hides the line.
TEST_F(VillageWindows, EnterOpensTheChatsLineAndSendsIt)
{
    constexpr int32_t line = 46;
    auto& chat = Open<CFChatDlg>();
    chat.SelectChannel(kChatNormal, false);
    EXPECT_FALSE(chat.FindControl(line)->GetVisible());
    Press(SDL_SCANCODE_RETURN, SDLK_RETURN);
    ASSERT_TRUE(chat.FindControl(line)->GetVisible());
    TypeText("Is anybody here?");
    Pump();
    Press(SDL_SCANCODE_RETURN, SDLK_RETURN);
    EXPECT_FALSE(chat.FindControl(line)->GetVisible());

    cltChatRequest said;
    // Pop takes the request out of the queue. That is why the last check of this test can expect
    // an empty one.
    ASSERT_TRUE(client.GetChatManager().Pop(said));
    EXPECT_EQ(said.kind, kChatNormal);
    EXPECT_EQ(std::u16string_view(said.text), u"Is anybody here?");

    // Escape ends typing, and the line is forgotten.
    Press(SDL_SCANCODE_RETURN, SDLK_RETURN);
    TypeText("No");
    Pump();
    Press(SDL_SCANCODE_ESCAPE, SDLK_ESCAPE);
    EXPECT_FALSE(chat.FindControl(line)->GetVisible());
    EXPECT_FALSE(client.GetChatManager().Pop(said));
}

TEST_F(VillageWindows, ChatCommandsChooseChannels)
{
    // A table with two columns parted by a tab: the word that is typed and the name of its
    // command. The second name is one that the client does not know.
    client.folder.InstallWide(u"LANG\\eng\\DUI\\Data\\ChatOrderInfo.ndt",
        u"//\r\n<data>\r\nword\tcommand\r\n/p\tPARTYCHAT\r\n/x\tNOSUCHTHING\r\n<end>\r\n");
    ChatCommands commands;
    commands.Load();
    const struct
    {
        const char16_t* typed;
        int32_t kind;
        const char16_t* said;
    } cases[] = {
        { u"/p come here", kChatParty, u"come here" }, { u"/P", kChatParty, u"" },
        { u"/x come here", kChatNormal, u"/x come here" }, { u"/cs", kChatNormal, u"/cs" },
        { u"/ps 4", kChatNormal, u"/ps 4" }, // for game masters
    };
    for (const auto& c : cases)
    {
        // Made anew for each case, as Run changes both kind and text.
        cltChatRequest input{ .kind = kChatNormal };
        CopyText(input.text, std::size(input.text), c.typed);
        // False means that the text is still to be said, with the kind and the words that Run has
        // left in input.
        EXPECT_FALSE(commands.Run(input));
        // "/p come here" loses its first word and goes to the party, and "/P" shows that capitals
        // do not matter. Words that are not in the table, or lead to an unknown command, stay
        // ordinary text with nothing cut off.
        EXPECT_EQ(input.kind, c.kind);
        EXPECT_EQ(std::u16string_view(input.text), c.said);
    }
}

TEST_F(VillageWindows, WhatIsMeantForOneIsNeverSaidToAll)
{
    client.folder.InstallWide(
        u"LANG\\eng\\DUI\\Data\\ChatOrderInfo.ndt", u"//\r\n<data>\r\nword\tcommand\r\n/w\tPRIVATECHAT\r\n<end>\r\n");
    ChatCommands commands;
    commands.Load();
    cltChatRequest input{ .kind = kChatNormal };
    CopyText(input.text, std::size(input.text), u"/w Bob my secret"); // there is no server to take it
    // True means that nothing is left to say. If this were false, the caller would say the secret
    // on the normal channel.
    EXPECT_TRUE(commands.Run(input));
    CopyText(input.text, std::size(input.text), u"/w");
    EXPECT_FALSE(commands.Run(input));
}

TEST_F(VillageWindows, AllIsHiddenForAPictureAndComesBack)
{
    // An even number of turns, so the interface, which is shown or hidden for the whole program,
    // is visible again at the end.
    for (const bool isShown : { false, true, false, true })
    {
        HandleWindowMessage(*window, { .id = WM_KEYDOWN, .code = '4', .alt = true });
        EXPECT_EQ(IsInterfaceShown(), isShown);
    }
}

TEST_F(VillageWindows, MenusDropFromTheStatusBar)
{
    constexpr int32_t character = 35, settings = 38, firstEntry = 1565, fog = 295;
    // The folder into which the options are saved.
    MakeFolders(u"Config");
    InstallNumberedTexts(client.folder, { { "Interface", 4159, u"O" } }); // the key that the menu names
    const auto& bar = Open<CFStatusBarDlg>();
    Click(bar, character);
    ASSERT_TRUE(IsShown(CFMenuDlg::kId));
    EXPECT_EQ(client.GetDialog<CFMenuDlg>()->GetMenu(), kMenuCharacter);
    Click(bar, settings); // another one takes its place
    EXPECT_EQ(client.GetDialog<CFMenuDlg>()->GetMenu(), kMenuSettings);
    // The button of the menu that is open closes it, whereas the button of another menu changes to
    // that one.
    Click(bar, settings);
    EXPECT_FALSE(IsShown(CFMenuDlg::kId));

    Click(bar, settings);
    Click(*client.GetDialog<CFMenuDlg>(), firstEntry);
    EXPECT_FALSE(IsShown(CFMenuDlg::kId));
    EXPECT_TRUE(IsShown(CFConfigDlg::kId));
    // The first child dialog is the page with the fog's check box. The setting changes at once,
    // without waiting for OK.
    Click(*client.GetDialog<CFConfigDlg>()->GetChildDialog(0), fog);
    ASSERT_FALSE(GetClientConfig().showFog);
    Press(SDL_SCANCODE_O, SDLK_o); // its key closes it, too
    EXPECT_FALSE(IsShown(CFConfigDlg::kId));
    // Closing by the key counts as cancelling, so the fog comes back.
    EXPECT_TRUE(GetClientConfig().showFog) << "as its close button does";

    Click(bar, settings);
    // A place outside the menu: a click there closes it.
    MoveMouse(600, 600);
    ClickMouse(600, 600);
    Pump();
    EXPECT_FALSE(IsShown(CFMenuDlg::kId));
}

TEST_F(VillageWindows, OptionsActAtOnceAndCanBeTakenBack)
{
    constexpr int32_t fog = 295, brighter = 312, ok = 270, cancel = 271;
    MakeFolders(u"Config");
    const auto& options = Open<CFConfigDlg>();
    const CDUIDialog& page = *options.GetChildDialog(0);
    // A reference to the live settings, so the checks below see each change as it is made.
    const cltClientConfig& config = GetClientConfig();
    ASSERT_TRUE(config.showFog);
    Click(page, fog);
    EXPECT_FALSE(config.showFog);
    const CDUIControl& button = *page.FindControl(brighter);
    const Point at{ page.GetX() + button.GetX() + 5, page.GetY() + button.GetY() + 5 };
    MoveMouse(at.x, at.y);
    // Pressed and let go separately, unlike Click, because holding the button is what is tested: 1
    // at once, and 2 after 400 ms.
    SendButton(SDL_MOUSEBUTTONDOWN, at.x, at.y);
    Pump();
    EXPECT_EQ(config.gammaBrightness, 1);
    client.Frame(400); // held
    EXPECT_EQ(config.gammaBrightness, 2);
    SendButton(SDL_MOUSEBUTTONUP, at.x, at.y);
    Pump();
    // Takes back both the fog and the brightness, and writes no file.
    Click(options, cancel);
    EXPECT_TRUE(config.showFog);
    EXPECT_EQ(config.gammaBrightness, 0);
    EXPECT_FALSE(FileExists(u"Config/SoundConfig.dat"));

    const auto& again = Open<CFConfigDlg>();
    Click(*again.GetChildDialog(0), fog);
    // OK keeps the change and writes the file that was still missing after cancelling.
    Click(again, ok);
    EXPECT_FALSE(config.showFog);
    EXPECT_TRUE(FileExists(u"Config/SoundConfig.dat"));
}

TEST_F(VillageWindows, WhoLeavesCanStillStay)
{
    constexpr int32_t toLogin = 12341, stay = 1;
    Press(SDL_SCANCODE_ESCAPE, SDLK_ESCAPE);
    ASSERT_TRUE(IsShown(CFExitGameModeDlg::kId));
    Click(*client.GetDialog<CFExitGameModeDlg>(), toLogin);
    auto* countdown = client.GetDialog<CFExitConfirmDlg>();
    ASSERT_TRUE(countdown);
    // The countdown takes 10 seconds, as the end of this test shows: after 9'900 ms the player is
    // still there, after 10'100 he is gone.
    client.Frame(9'000);
    EXPECT_TRUE(client.IsInGame());
    Click(*countdown, stay);
    // Carries out the closing that the click has asked for, before more time passes.
    client.Dialogs().CloseQueuedDialogs();
    // 9 and 5 seconds make 14, so a countdown that was still running would have ended the game by
    // now.
    client.Frame(5'000);
    EXPECT_TRUE(client.IsInGame());

    Open<CFExitConfirmDlg>().StartCountdown(ExitWay::Login);
    client.Frame(9'900);
    EXPECT_TRUE(client.IsInGame());
    client.Frame(200);
    EXPECT_FALSE(client.IsInGame());
}

TEST_F(VillageWindows, WhoIsCalledToAFightWhileHeLeavesHasItsWindows)
{
    Open<CFExitConfirmDlg>().StartCountdown(ExitWay::Login);
    // While the player is leaving no options window is opened, and the call gives null.
    EXPECT_FALSE(client.GetOrOpenDialog(CFConfigDlg::kId));
    // The countdown has not been answered, and yet the same call must succeed from here on.
    client.Dialogs().EndOf(Moment::Fight); // its windows open before the closed ones are gone
    EXPECT_TRUE(client.GetOrOpenDialog(CFConfigDlg::kId));
}

TEST_F(VillageWindows, WhoStaysIsAskedWhatCameWhileHeWasLeaving)
{
    constexpr int32_t stay = 1;
    auto& countdown = Open<CFExitConfirmDlg>();
    countdown.StartCountdown(ExitWay::Login);
    AskPlayer(TextId(), u"Come along?", [] {});
    client.Frame();
    // The question is kept back during the countdown, but not lost: it appears once the player has
    // decided to stay.
    EXPECT_FALSE(IsShown(CFMsgBoxDlg::kId));
    Click(countdown, stay);
    // Two frames, as the question need not appear in the very first one after the countdown is
    // closed.
    client.Frame();
    client.Frame();
    EXPECT_TRUE(IsShown(CFMsgBoxDlg::kId));
}

TEST_F(VillageWindows, ANoticeLiesUnderTheNextUntilItIsRead)
{
    constexpr int32_t close = 1, words = 124;
    // The third text equals the first. It comes to the top again instead of lying there twice, so
    // two clicks are enough to read everything.
    for (const char16_t* const news : { u"a friend has gone", u"the guild has risen", u"a friend has gone" })
        client.ShowNotifyMsg(u"News", news);
    client.Frame();
    const auto& notice = *client.GetDialog<CFNotifyMsgDlg>();
    const auto& text = dynamic_cast<const CDUIColorStatic&>(*notice.FindControl(words));
    EXPECT_EQ(std::u16string_view(text.GetText()), u"a friend has gone");
    Click(notice, close);
    ASSERT_TRUE(notice.IsVisible());
    EXPECT_EQ(std::u16string_view(text.GetText()), u"the guild has risen");
    Click(notice, close);
    EXPECT_FALSE(notice.IsVisible());
}

TEST_F(VillageWindows, TheLeftMenuIsAsHighAsItsButtons)
{
    constexpr LeftMenuButton dungeon = kLeftPersonDungeonButton, vote = kLeftEmperorVoteButton;
    auto& menu = Open<CFShortCutLeftMenuDlg>();
    menu.SetMenuNotify(dungeon, true);
    menu.SetMenuNotify(vote, true);
    EXPECT_TRUE(menu.IsVisible());
    const int32_t two = menu.GetHeight();
    menu.SetMenuNotify(dungeon, false);
    // With a button of 30 the menu is 2 + 30 = 32 high, and with two of them 2 + 60 = 62, which is
    // 32 * 2 - 2.
    EXPECT_EQ(menu.GetHeight() * 2 - 2, two); // 2 above the first
    menu.SetMenuNotify(vote, false);
    // Without a button to show, the menu hides itself.
    EXPECT_FALSE(menu.IsVisible());
}
