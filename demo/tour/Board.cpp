// Reads what others have written on the public board, and writes there himself.
#include "demo/server/LoopbackServer.h"
#include "demo/tour/Eyes.h"
#include "demo/tour/Hands.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/community/CFFreeBoardDlg.h"
#include "dialogs/world/CFStatusBarDlg.h"

using namespace demo;

SCRIPT(board)
{
    constexpr int32_t board = CFFreeBoardDlg::kId;
    co_await GoToVillage();
    co_await Until(
        "news of the board", [] { return !TextOf(CFStatusBarDlg::kId, u"colorstatic_prompt").empty(); }, 20'000);
    co_await Wait(1'000);
    SavePicture("board-news");
    ClickControl(CFStatusBarDlg::kId, u"imagestatic_prompt");
    co_await Until("the board", [] { return IsOpen(board); });
    co_await Wait(500);
    const Rect list = PlaceOf(board, u"listbox_record");
    ClickAt({ list.left + 100, list.top + 30 });
    co_await Wait(300);
    SavePicture("board-read");
    ClickControl(board, u"button_edititem");
    co_await Wait(300);
    SavePicture("board-write");
    Expect(GetServer().CountFaults() == 0, "the server understands all that the client sends");
}
