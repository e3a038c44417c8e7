/*
 * Lets the event's figure act and speak as the state from the latest status demands. OnStatus
 * stores the state and sets the animation at once, while Action reads it frame by frame and adds
 * words to the text window after irregular pauses. The number of letters in the window tells which
 * word is next, so no position is stored. Phases, parts and queued animations are left to the base
 * class.
 */
#include "game/event/cltEventFlowerActionManagerClient.h"

#include "core/Random.h"
#include "dialogs/event/CFEventFlowerActionApplyDlg.h"
#include "dialogs/event/CFEventFlowerActionTextDlg.h"
#include "dialogs/event/FEventContentsAlarmDlg.h"
#include "dialogs/event/FEventContentsDashBoardDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "net/cltMsg.h"
#include "net/records/EventContents.h"

#include <algorithm>

// These are the values of the status message. One without a name here, such as 2, gets the general
// animation and no words.
enum State : int32_t
{
    kSilent = 0,
    kBegins = 1,
    kTalks = 3,
    kHesitates = 4,
    kEnds = 5,
    kDecided = 6,
    kClosed = 7,
};

MenuButton cltEventFlowerActionManagerClient::GetMenuButton() const { return kFlowerEventButton; }

void cltEventFlowerActionManagerClient::TellForm(int32_t newPhase)
{
    constexpr int32_t played = 6, over = 7;
    if (newPhase == over)
        pclClient->CloseDialog(CFEventFlowerActionApplyDlg::kId);
    else if (auto* const form = pclClient->GetOrOpenDialog<CFEventFlowerActionApplyDlg>())
        form->SetEventState(newPhase);
    // The dashboard goes one phase before the form does.
    if (newPhase == played)
        pclClient->CloseDialog(FEventContentsDashBoardDlg::kId);
}

void cltEventFlowerActionManagerClient::ClosePlay()
{
    for (const WindowId dialog :
        { CFEventFlowerActionTextDlg::kId, FEventContentsDashBoardDlg::kId, FEventContentsAlarmDlg::kId })
        pclClient->CloseDialog(dialog);
    // The menu is only looked up, not opened, as there is nothing to switch off in a closed one.
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->SetMenuNotify(kLeftContentsButton, false);
}

// The base class also calls this for a player who is out, so he gets the words as well.
void cltEventFlowerActionManagerClient::OnJoined(const EventContentsPart&)
{
    if (auto* const words = pclClient->GetOrOpenDialog<CFEventFlowerActionTextDlg>())
        words->Show();
    if (auto* const menu = pclClient->GetOrOpenDialog<CFShortCutLeftMenuDlg>())
        menu->SetMenuNotify(kLeftContentsButton, true);
}

void cltEventFlowerActionManagerClient::Reset()
{
    cltEventContentsManagerClient::Reset();
    // Silence keeps Action from adding words until a new status comes.
    state = kSilent;
}

void cltEventFlowerActionManagerClient::OnStatus(const cltMsg& msg)
{
    const auto news = msg.Body<FlowerStatus>();
    if (!news)
        return;
    round = news->round;
    state = news->state;
    if (cltCharClient* const figure = FindFigure())
        figure->GetForcedAnimation() = state == kTalks       ? cltCharCommon::ForcedAnimation{ 1014, true }
                                       : state == kEnds      ? cltCharCommon::ForcedAnimation{ 1016, true }
                                       : state == kHesitates ? cltCharCommon::ForcedAnimation{ 1018, false }
                                                             : cltCharCommon::ForcedAnimation{ 1019, false };
    if (state == kDecided)
    {
        cltCharClient* const self = FindOwnChar();
        // The own part decides between victory and defeat, so it must be up to date by now.
        // Without an own character it counts as defeat.
        QueueTextAni(self && HasWon(self->GetEventContents().part) ? kVictory : kDefeat);
    }
    if (state == kDecided || state == kClosed)
        ClosePlay();
}

// What the figure says grows word by word.
void cltEventFlowerActionManagerClient::Action()
{
    constexpr int32_t firstText = 6048, lastText = 6057, longest = 8, shortestPause = 500, range = 1000;
    cltEventContentsManagerClient::Action();
    auto* const words = pclClient->GetDialog<CFEventFlowerActionTextDlg>();
    // The pause is drawn anew on each frame: no word comes before 500 ms have passed, and after
    // about 1500 ms one is certain.
    if (!IsActive() || state == kSilent || !words ||
        pclLogic->GetClock() - lastWord <= uint32_t(shortestPause + RandomBelow(range)))
        return;
    lastWord = pclLogic->GetClock();
    if (state == kBegins)
        words->Show();
    else if (state == kTalks)
    {
        if (words->CountLetters() > longest)
            words->ClearText();
        // An empty window gets text 6048 and one with 3 letters 6051. With 9 letters it has been
        // cleared above, and the sentence starts over.
        words->AppendText(GetText_Interface(std::min(words->CountLetters() + firstText, lastText)));
    }
    else if (state == kHesitates)
        words->AppendText(u".");
    else if (state == kEnds)
        for (int32_t text = words->CountLetters() + firstText; text <= lastText; text++)
            words->AppendText(GetText_Interface(text));
}
