// A hero is made, deleted and made again, and goes into the village.
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/login/CFCreateCharKindJobDlg.h"
#include "dialogs/login/CFCreateCharNameFigureDlg.h"
#include "dialogs/login/CFSelectCharDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CFNotifyMsgDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"

using namespace demo;

// Makes an archeress, has her deleted, makes her a second time and enters the village with her.
// MakeArcheress goes from the choice of heroes through trade, name and looks and back to that
// choice, where the hero's name shows that it worked. Deleting takes two questions with a time of
// waiting between them.
static constexpr WindowId kChoice = CFSelectCharDlg::kId, kKinds = CFCreateCharKindJobDlg::kId,
                          kFigure = CFCreateCharNameFigureDlg::kId;
static constexpr int32_t kArcheress = 16;

// Says yes to whatever question is open. The pause before the click lets the box settle, and the
// one after it gives the client time to close it.
static Script Agree()
{
    co_await Until("the question", [] { return IsOpen(CFMsgBoxDlg::kId); });
    co_await Wait(300);
    ClickControl(CFMsgBoxDlg::kId, u"button_OK");
    co_await Wait(300);
}

// Both runs make the same clicks; only the first takes pictures. They also use the same name and
// look for it at the first place, so the second run needs the first heroine to be gone.
static Script MakeArcheress(bool looksRound)
{
    ClickControl(kChoice, u"button_make");
    co_await Until("the trades", [] { return IsOpen(kKinds); });
    co_await Wait(2000);
    if (looksRound)
        SavePicture("heroes-2-swordsman");
    ClickControl(kKinds, u"button_job6");
    co_await Wait(3000);
    if (looksRound)
        SavePicture("heroes-3-archer");
    ClickControl(kKinds, u"button_ok");

    co_await Until("name and looks", [] { return IsOpen(kFigure); });
    co_await Wait(1000);
    if (looksRound)
        SavePicture("heroes-4-man");
    // Nothing is clicked before this, so the name's box must have the keyboard from the moment the
    // window opens.
    Type("Juna");
    for (const char16_t* const choice :
        { u"button_female", u"button_face02", u"button_hairstyle02", u"button_haircolor3" })
    {
        ClickControl(kFigure, choice);
        co_await Wait(700);
    }
    if (looksRound)
        SavePicture("heroes-5-woman");
    // The name is checked before the hero is made, and the answer comes as a notice that has to be
    // closed before the next button is clicked.
    ClickControl(kFigure, u"button_checkdupid");
    co_await Until("the answer about the name", [] { return IsOpen(CFNotifyMsgDlg::kId); });
    co_await Wait(500);
    if (looksRound)
        SavePicture("heroes-6-name");
    ClickControl(CFNotifyMsgDlg::kId, u"button_close");
    co_await Wait(300);
    ClickControl(kFigure, u"button_makechar");
    co_await Agree();
    co_await Until("her place among the heroes",
        [] { return IsOpen(kChoice) && TextOf(kChoice, u"statictext_solname1") == u"Juna"; });
    co_await Wait(1500);
}

SCRIPT(heroes)
{
    co_await GoToCharacters();
    co_await Wait(1500);
    SavePicture("heroes-1-choice");
    pclClient->GetDialog<CFSelectCharDlg>()->SetJumpingMode(true); // as the server does in some weeks
    co_await Wait(300);
    SavePicture("heroes-1-experienced");
    // Switched back at once, so that the hero is made in the usual way.
    pclClient->GetDialog<CFSelectCharDlg>()->SetJumpingMode(false);
    co_await MakeArcheress(true);
    SavePicture("heroes-7-made");

    ClickControl(kChoice, u"button_delete");
    co_await Agree();
    // The button to call it off is offered while the time runs; the one that completes the
    // deletion comes only when it is over.
    co_await Until("the time until the deletion", [] { return IsOffered(kChoice, u"button_deletecancel1"); });
    co_await Wait(500);
    SavePicture("heroes-8-deletion");
    co_await Until("the end of that time", [] { return IsOffered(kChoice, u"button_deleteok1"); });
    ClickControl(kChoice, u"button_deleteok1");
    co_await Agree();
    // An empty name is the sign of a free place, which the second heroine then takes.
    co_await Until("the free place", [] { return TextOf(kChoice, u"statictext_solname1").empty(); });

    co_await MakeArcheress(false);
    ClickControl(kChoice, u"button_select");
    co_await Until("the village", IsInVillage);
    co_await Wait(3000);
    // The own character is looked for first, so that a missing one fails the check instead of
    // being read.
    Expect(FindOwnChar() && FindOwnChar()->GetKind() == kArcheress, "she is who was made");
    SavePicture("heroes-9-village");
}
