/*
 * Leads the player through the quiz: OnStatus puts the round and the question on the board and
 * queues the animations for answers and results. The base class plays those in its Action and
 * handles phases and parts. The time to answer is a second countdown of this class, which
 * therefore has to be stepped and reset here.
 */
#include "game/event/cltEventContentsOXQuizManagerClient.h"

#include "dialogs/event/CFEventOXQuizApplyDlg.h"
#include "dialogs/event/CFEventOXQuizChatDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "net/cltMsg.h"
#include "net/records/EventContents.h"

#include <algorithm>

MenuButton cltEventContentsOXQuizManagerClient::GetMenuButton() const { return kQuizEventButton; }

void cltEventContentsOXQuizManagerClient::TellForm(int32_t newPhase)
{
    constexpr int32_t over = 7;
    if (newPhase == over)
    {
        pclClient->CloseDialog(CFEventOXQuizApplyDlg::kId);
        pclClient->CloseDialog(CFEventOXQuizChatDlg::kId);
        return;
    }
    if (auto* const form = pclClient->GetOrOpenDialog<CFEventOXQuizApplyDlg>())
        form->SetEventState(newPhase);
    // The board opens with the form in each phase but the last, so those who haven't joined can
    // see it too.
    pclClient->GetOrOpenDialog(CFEventOXQuizChatDlg::kId);
}

void cltEventContentsOXQuizManagerClient::ClosePlay() {} // the question's window stays for those who watch

void cltEventContentsOXQuizManagerClient::OnJoined(const EventContentsPart& news)
{
    // Playing brings the player here as well, so the kind of news decides whether he asks to be
    // moved.
    if (cltCharClient* const self = FindOwnChar(); self && news.news == EventContentsPart::kIntroduction)
        self->RequestMoveToChar({});
}

bool cltEventContentsOXQuizManagerClient::HasWon(int32_t part) const
{
    // The quiz has one more winning part than the other events, which makes the base class queue
    // the victory for it.
    return part == EventContentsPart::kWinner || cltEventContentsManagerClient::HasWon(part);
}

void cltEventContentsOXQuizManagerClient::Reset()
{
    cltEventContentsManagerClient::Reset();
    // The base class clears just its own countdown; without this the numbers would run on after
    // the event.
    toAnswer = {};
}

void cltEventContentsOXQuizManagerClient::Action()
{
    cltEventContentsManagerClient::Action();
    toAnswer.Step(u"TEXTANI_OXQUIZ_NUM_00");
}

void cltEventContentsOXQuizManagerClient::OnStatus(const cltMsg& msg)
{
    enum State
    {
        kRound = 2,
        kQuestion = 3,
        kAnswer = 4,
        kRoundEnds = 5,
        kClears = 6,
        kDecided = 8,
    };
    // Shows 9 first and 0 in the last second, as 9999 / 1000 is 9.
    constexpr uint32_t timeToAnswer = 9999;
    const auto news = msg.Body<OXStatus>();
    auto* const board = pclClient->GetOrOpenDialog<CFEventOXQuizChatDlg>();
    cltCharClient* const self = FindOwnChar();
    if (!news || !board)
        return;
    round = news->round;
    switch (news->state)
    {
        case kRound:
            // The index counts from 0 and the board from 1. The limit is applied before adding, so
            // the greatest index can't overflow.
            board->ShowRound(std::min(news->index, INT32_MAX - 1) + 1);
            board->SetVisible(true);
            break;
        case kQuestion:
            board->ShowQuestion(news->question);
            toAnswer.Start(timeToAnswer);
            pclClient->AddChatMessage(GetText_Interface(6076), GetText_Quiz(news->question), 0);
            break;
        case kAnswer: QueueTextAni(news->answer ? kAnswerYes : kAnswerNo); break;
        case kRoundEnds:
            // A player who is out doesn't see how the round ended for the rest; without an own
            // character the animation is queued.
            if (!self || self->GetEventContents().part != EventContentsPart::kOut)
                QueueTextAni(news->isOver ? kRoundOverToo : kRoundClear);
            break;
        case kClears: board->ClearQuestion(); break;
        case kDecided:
            // The victory is queued only if index and count are equal, such as 5 and 5; otherwise
            // the board just disappears.
            if (news->index == news->count)
                QueueTextAni(kVictory);
            board->SetVisible(false);
            break;
        default: break;
    }
}
