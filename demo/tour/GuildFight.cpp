// The master of a guild stakes its points, and fights for it until one side has won.
#include "demo/server/Wishes.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "dialogs/pvp/CFGfApplyDlg.h"
#include "dialogs/pvp/CFGfGuildPoint.h"
#include "dialogs/pvp/CFGfPlayDlg.h"
#include "dialogs/pvp/CFGfTeam.h"
#include "game/cltClient.h"

using namespace demo;

// Takes a guild's master from the call to arms through the stake and a fight to the end of the
// whole contest. The server grants what is needed, and the script then answers one window after
// another. After his own fight he is back in the village while the contest goes on, so he looks at
// the other side until the contest is over.
SCRIPT(guildfight)
{
    StartServer({ .level = 25 });
    co_await GoToVillage();
    co_await Wait(2000);
    AskServer([](GamePeer& player) { Grant(player, u"guild fight"); });
    co_await Until(
        "the call to arms", [] { return IsOpen(CFGfApplyDlg::kId); }, 5'000);
    co_await Wait(800);
    SavePicture("guildfight-open");
    ClickControl(CFGfApplyDlg::kId, u"button_apply");
    co_await Until(
        "the stake", [] { return IsOpen(CFGfGuildPoint::kId); }, 5'000);
    co_await Wait(300);
    const Rect box = PlaceOf(CFGfGuildPoint::kId, u"editbox_point");
    // The click puts the caret into the box, and the backspace takes away what stands before it,
    // so that 40 isn't added to an old digit.
    ClickAt({ box.left + 20, (box.top + box.bottom) / 2 });
    PressBackspace();
    Type("40");
    co_await Wait(300);
    SavePicture("guildfight-stake");
    ClickControl(CFGfGuildPoint::kId, u"button_apply");
    co_await Wait(3000);
    SavePicture("guildfight-starts");
    co_await Until("a fighter of the west", IsFighting);
    co_await FightToTheEnd();
    co_await Until("the end of the fight", IsInVillage);
    // The next click needs this window, so it is opened here if the client has not done so by
    // itself.
    if (!IsOpen(CFGfPlayDlg::kId))
        pclClient->GetOrOpenDialog<CFGfPlayDlg>()->Show();
    ClickControl(CFGfPlayDlg::kId, u"button_west");
    co_await Until(
        "the other side", [] { return IsOpen(CFGfTeam::kId); }, 5'000);
    co_await Wait(800);
    SavePicture("guildfight-goes-on");
    // Any notice could be open, so the end counts only when the contest's window is gone as well.
    co_await Until("the end", [] { return IsOpen(CFNotifyMsgDlg::kId) && !IsOpen(CFGfPlayDlg::kId); });
    co_await Wait(500);
    SavePicture("guildfight-over");
}
