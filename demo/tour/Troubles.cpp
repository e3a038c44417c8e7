// What can go wrong on the way into the game: each time a window says what it is, and the player can go on.
#include "demo/tour/Field.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/map/CFMiniMapDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/common/Texts.h"

using namespace demo;

// Breaks the connection at each stage of the way into the game and checks that the player is told
// and can log in again. Before the characters the word stands in the login window itself, which
// LoginSays reads; later a notice comes up, which CloseNotice checks and closes. TypeAccount
// expects the login window to be open and sends the form with Enter. Both scripts start and stop
// the server themselves, and pause after a failure before they log in again.
static void TypeAccount()
{
    ClickControl(CFLoginDlg::kId, u"editbox_NONAME1");
    Type("wanderer");
    PressTab();
    Type("welcome");
    PressEnter();
}

static bool LoginSays(const char16_t* text)
{
    // The text is read only if the window is open, so this can be asked over and over while the
    // window comes and goes.
    return IsOpen(CFLoginDlg::kId) && TextOf(CFLoginDlg::kId, u"statictext_msg") == text;
}

static Script CloseNotice()
{
    co_await Until("a notice about the lost connection", [] { return IsOpen(CFNotifyMsgDlg::kId); });
    Expect(TextOf(CFNotifyMsgDlg::kId, u"editbox_message") == GetText_MessageBox(591), "the notice says what happened");
    // The login window comes up while the notice is still open, and the picture shows both.
    co_await Until("the login window", [] { return IsOpen(CFLoginDlg::kId); });
    co_await Wait(500);
    SavePicture("lost-connection");
    ClickControl(CFNotifyMsgDlg::kId, u"button_close");
    // Waits for the notice to be gone as well, since the next login types into the window beneath
    // it.
    co_await Until("the login window", [] { return IsOpen(CFLoginDlg::kId) && !IsOpen(CFNotifyMsgDlg::kId); });
}

SCRIPT(troubles)
{
    constexpr uint32_t betweenLogins = 5000;
    co_await Until("the login window", [] { return IsOpen(CFLoginDlg::kId); });

    // This server refuses every login with the given result; the later start without settings lets
    // him in.
    StartServer({ .loginResult = -3 });
    TypeAccount();
    co_await Until("a word about the wrong password", [] { return LoginSays(GetText_MessageBox(206)); });
    SavePicture("refused");
    co_await Wait(betweenLogins);

    StopServer();
    TypeAccount();
    co_await Until("a word about the silent server", [] { return LoginSays(GetText_Notify(186)); });
    SavePicture("server-down");
    StartServer(); // the client has gone on asking
    // The account is not typed again, so the list can only come from the attempt made while the
    // server was down.
    co_await Until("the list of worlds", [] { return IsOpen(CFSelectWorldListDlg::kId); });

    CutConnections();
    co_await Until("a word about the lost login server", [] { return LoginSays(GetText_Notify(187)); });
    Expect(!IsOpen(CFSelectWorldListDlg::kId), "the list that leads nowhere is gone");
    co_await Wait(betweenLogins);

    co_await GoToCharacters();
    CutConnections();
    co_await CloseNotice();
    co_await Wait(betweenLogins);

    co_await GoToVillage();
    // The same notice is expected here as after CutConnections, though this time the server itself
    // is gone and has to be started before the next login.
    StopServer();
    co_await CloseNotice();
    StartServer();
    co_await Wait(betweenLogins);
    co_await GoToVillage();
}

// The connection is lost in the middle of a battlefield; he comes back, and goes there once more.
SCRIPT(lost_field)
{
    constexpr uint32_t betweenLogins = 5000;
    static constexpr WindowId question = CFMsgBoxDlg::kId;
    co_await GoToVillage();
    co_await Wait(1500);
    co_await EnterField(0);
    StopServer();
    co_await CloseNotice();
    StartServer();
    co_await Wait(betweenLogins);
    co_await GoToVillage();
    co_await Wait(2000);
    SavePicture("back");
    // Checked after a fresh login: nothing of the battlefield he was torn from may be left over.
    Expect(!IsOnField() && IsOpen(CFMiniMapDlg::kId), "the road and its windows are there again");
    co_await EnterField(1);
    // This time he leaves by the menu and its question, with the connection intact, and must reach
    // the same road.
    ClickControl(CFBattleFieldCommandMenuDlg::kId, u"button_menu13");
    co_await Until("the question", [] { return IsOpen(question); });
    co_await Wait(300);
    ClickControl(question, u"button_OK");
    co_await Until("the road", [] { return !IsOnField(); });
    co_await Wait(2000);
    SavePicture("left");
    Expect(IsInVillage() && IsOpen(CFMiniMapDlg::kId), "he stands on the road again");
}
