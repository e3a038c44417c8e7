// Wants to play another hero, then on another world: he is led back to the choice, and in again.
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/login/CFSelectWorldListDlg.h"
#include "dialogs/login/CFSimpleLoginDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/FrontScreens.h"
#include "game/cltClient.h"
#include "present/CNLoading.h"

using namespace demo;

static bool MayChoose(int32_t dialog) { return IsOpen(dialog) && !pclClient->GetLoading()->IsShown(); }

SCRIPT(again)
{
    co_await GoToVillage();
    co_await Wait(1000);
    pclClient->ReturnToFront(kCharactersScreen);
    co_await Until("the heroes", [] { return MayChoose(CFSelectCharDlg::kId); });
    co_await Wait(1500);
    SavePicture("again-heroes");
    Expect(IsOpen(CFNotifyMsgDlg::kId), "he reads where he is");
    CloseWindow(CFNotifyMsgDlg::kId);
    co_await Wait(300);
    ClickControl(CFSelectCharDlg::kId, u"button_select");
    co_await Until("the village", IsInVillage);

    co_await Wait(1000);
    pclClient->ReturnToFront(kWorldsScreen);
    co_await Until("the short question", [] { return MayChoose(CFSimpleLoginDlg::kId); });
    co_await Wait(500);
    SavePicture("again-question");
    Expect(!IsOpen(CFSelectWorldListDlg::kId), "the list waits");
    ClickControl(CFSimpleLoginDlg::kId, u"button_cancel");
    co_await Until("the worlds", [] { return MayChoose(CFSelectWorldListDlg::kId); });
    co_await Wait(1500);
    SavePicture("again-worlds");
}
