// Reads what others have written on the public board, and writes there himself.
#include "core/WindowIds.h"
#include "demo/server/Guild.h"
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/community/CFFreeBoardDlg.h"
#include "dialogs/community/CFGuildBoardDlg.h"
#include "dialogs/community/CFGuildBoard_DetailInfoDlg.h"
#include "dialogs/community/CFNatioalWareHouseDlg.h"
#include "dialogs/community/CFNationBaseDlg.h"
#include "dialogs/community/CFNationChiefBaseDlg.h"
#include "dialogs/community/CFNationOneNationInfoDlg.h"
#include "dialogs/community/CFPartyNoticeDlg.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "dialogs/menu/CFStatusBarDlg.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIListBox.h"

using namespace demo;

SCRIPT(board)
{
    static constexpr WindowId board = CFFreeBoardDlg::kId;
    StartServer({ .level = 20 }); // before, nobody may write
    co_await GoToVillage();
    // The status bar's line is empty until news comes, and only then is there something to click
    // at.
    co_await Until(
        "news of the board", [] { return !TextOf(CFStatusBarDlg::kId, u"colorstatic_prompt").empty(); }, 20'000);
    co_await Wait(1'000);
    SavePicture("board-news");
    ClickControl(CFStatusBarDlg::kId, u"imagestatic_prompt");
    co_await Until("the board", [] { return IsOpen(board); });
    co_await Wait(500);
    const Rect list = PlaceOf(board, u"listbox_record");
    // The rows are no controls of their own, so the first is hit by its place: for a list at (300,
    // 200) the click goes to (400, 208).
    ClickAt({ list.left + 100, list.top + 8 });
    co_await Wait(300);
    SavePicture("board-read");
    ClickControl(board, u"button_edititem");
    co_await Wait(300);
    SavePicture("board-write");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}

// Who looks for companions puts up a notice; the board asks for the words that are missing.
SCRIPT(companions)
{
    // Static, so that lambdas without a capture can name the two windows.
    static constexpr WindowId board = CFPartyNoticeDlg::kId, notePaper = kPartyNoticeRegistWindow;
    // The list box is used without asking whether it was found, so the count may be taken only
    // while the board is open.
    const auto count = [] { return Find<CDUIListBox>(board, u"listbox_Notice")->GetCount(); };
    co_await GoToVillage();
    pclClient->OpenDialog(board);
    // IsOpen stands first for that reason: a closed board ends the test before anything is
    // counted.
    co_await Until("what others look for", [=] { return IsOpen(board) && count() == 2; });
    SavePicture("companions-board");
    ClickControl(board, u"button_regist");
    co_await Until("the note paper", [] { return IsOpen(notePaper); });
    ClickControl(notePaper, u"edit_explain");
    co_await Wait(300); // the hint goes
    Type("Who shows me the mill?");
    co_await Wait(300);
    SavePicture("companions-paper");
    ClickControl(notePaper, u"button_regist");
    // Two notices of others and his own make three; the wait shows that it has reached the board.
    co_await Until("the own notice", [=] { return count() == 3; });
    co_await Wait(300);
    SavePicture("companions-posted");
    // The same button has two uses, depending on whether he has a notice up. With his own gone the
    // count falls from 3 back to 2.
    ClickControl(board, u"button_regist"); // takes it down again
    co_await Until("the others' alone", [=] { return count() == 2; });
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}

// Guilds look for people on a board of their own; who joins one finds it in his window of acquaintances.
SCRIPT(guild_board)
{
    static constexpr WindowId board = CFGuildBoardDlg::kId, detail = CFGuildBoard_DetailInfoDlg::kId,
                              people = CFCommunityListDlg::kId;
    co_await GoToVillage();
    co_await Wait(1'500);
    ClickControl(CFShortCutMenuDlg::kId, u"button_guildboard");
    co_await Until("the guilds' board", [] { return IsOpen(board); });
    co_await Wait(500);
    const Rect list = PlaceOf(board, u"listbox_record");
    // Chooses the first guild in the list; the detail window and the request to join both follow
    // from this row.
    ClickAt({ list.left + 100, list.top + 8 });
    co_await Wait(300);
    SavePicture("guilds-board");
    ClickControl(board, u"button_detailinfo");
    co_await Until("what the guild pays for", [] { return IsOpen(detail); });
    co_await Wait(300);
    SavePicture("guilds-detail");
    ClickControl(detail, u"button_Guildjoin");
    co_await Wait(1'000);
    // Joining leaves both windows open, so they are closed here before the shortcut menu is used.
    pclClient->CloseDialog(detail);
    pclClient->CloseDialog(board);
    ClickControl(CFShortCutMenuDlg::kId, u"button_friendlist");
    // The guild's tab is offered only to a member, so waiting for it is also the proof that he was
    // let in.
    co_await Until("the guild's page", [] { return IsOffered(people, u"button_guild"); });
    ClickControl(people, u"button_guild");
    co_await Wait(800);
    SavePicture("guilds-page");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}

// A guild has joined a nation: what it is, which others there are, and what stands between them.
SCRIPT(nations)
{
    static constexpr WindowId nations = CFNationBaseDlg::kId, one = CFNationOneNationInfoDlg::kId;
    co_await GoToVillage();
    // He comes to the nation through the guild, so he must belong to one before he talks to Lucan.
    CDialogInterface::Send(GAMEMSG_REQUEST_CS_GUILDAPPLY, GuildId(kLanterns));
    co_await Wait(1'000);
    // The nations' window opens out of this talk and stays open for the three pages below.
    co_await TalkTo(u"Lucan", nations);
    co_await Wait(1'500);
    SavePicture("nation-mine");
    ClickControl(nations, u"button_nationrelationship");
    co_await Wait(800);
    SavePicture("nation-relations");
    ClickControl(nations, u"button_nationwarehouse");
    co_await Wait(800);
    SavePicture("nation-store");
    // The store is a window of its own and is closed by its own id, while the nations' window
    // stays for the list.
    pclClient->CloseDialog(CFNatioalWareHouseDlg::kId);
    ClickControl(nations, u"button_nationlist");
    co_await Wait(800);
    const Rect window = PlaceOf(nations);
    // Reckoned from the window's corner and not from a list's: with the window at (50, 60) the
    // click goes to (150, 284).
    ClickAt({ window.left + 100, window.top + 224 }); // the second row of the page
    co_await Until("one nation", [] { return IsOpen(one); });
    co_await Wait(800);
    SavePicture("nation-one");
    pclClient->CloseDialog(one);
    CloseWindow(nations); // his talk ends with it
    co_await Wait(500);
    // Opened directly, without a talk, and therefore after the nations' window has been closed.
    pclClient->OpenDialog(CFNationChiefBaseDlg::kId);
    co_await Wait(500);
    SavePicture("nation-chief");
    pclClient->CloseDialog(CFNationChiefBaseDlg::kId);
    static constexpr WindowId people = CFCommunityListDlg::kId;
    ClickControl(CFShortCutMenuDlg::kId, u"button_friendlist");
    // The shortcut opens the window of acquaintances, but the nation's tab may come later, so the
    // wait is for the tab itself.
    co_await Until("the nation's page", [] { return IsOffered(people, u"button_nation"); });
    ClickControl(people, u"button_nation");
    co_await Wait(800);
    SavePicture("nation-people");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
