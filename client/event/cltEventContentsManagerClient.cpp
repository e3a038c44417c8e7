/*
 * Runs what the flower, fishing and quiz events have in common: the phase, the player's own part,
 * the participants, and the hints, lessons, numbers and animations on the screen. The news methods
 * mostly set fields, and Action plays them out frame by frame. Derived classes add their windows
 * through TellForm, OnJoined and ClosePlay, and their Reset and Action call the ones here first.
 * There is a single place for a waiting animation, so a later one replaces an earlier one that
 * hasn't been played.
 */
#include "game/event/cltEventContentsManagerClient.h"

#include "core/Format.h"
#include "dialogs/menu/CFShortCutMenuDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/LineColour.h"
#include "game/common/TextId.h"
#include "game/common/Texts.h"
#include "game/event/cltEventContentsFishManagerClient.h"
#include "game/event/cltEventContentsOXQuizManagerClient.h"
#include "game/event/cltEventFlowerActionManagerClient.h"
#include "net/records/EventContents.h"
#include "present/ScreenAnimation.h"
#include "present/cltTextAniManager.h"
#include "present/cltTextMotion.h"
#include "present/cltTutorialManager.h"

#include <algorithm>
#include <utility>

static constexpr int32_t kOver = 7;

// ShowTutorial reads this with content - 1, so the order must follow the numbers of the contents.
static constexpr const char16_t* kTutorials[] = { u"OPENEVT_HIDESEEK_TUTO", u"OPENEVT_FISH_TUTO" };

// A name without an animation gives a negative index and is passed over.
static void Play(const char16_t* name, bool on)
{
    const int32_t index = cltTextAniManager::GetAniIndex(name);
    if (cltTextAniManager& animations = pclClient->GetTextAni(); index >= 0)
        animations.PlayAni(index, on);
}

cltEventContentsManagerClient* cltEventContentsManagerClient::Find(int32_t content)
{
    // Callers must test for null, which stands for a content without a manager.
    switch (content)
    {
        case kFlowers: return &pclClient->GetFlowerEvent();
        case kFishing: return &pclClient->GetFishEvent();
        case kQuiz: return &pclClient->GetOXEvent();
        default: return nullptr;
    }
}

int32_t cltEventContentsManagerClient::GetTimeLeft() const
{
    // Turns negative once the phase has run over: start 1000, length 5000 and clock 7000 give
    // -1000.
    return int32_t(phaseStart + phaseLength - pclLogic->GetClock());
}

void cltEventContentsManagerClient::Reset()
{
    content = phase = 0;
    phaseStart = phaseLength = lastHint = 0;
    pendingAni = kNoAni;
    tutorialRounds = 0;
    introduces = false;
    countdown = {};
    participants.clear();
}

void cltEventContentsManagerClient::LeaveEvent()
{
    if (cltCharClient* const self = FindOwnChar())
        self->GetEventContents() = { .team = 255 };
}

// Searches the slots anew at each call and returns the first character of the figure's kind. It
// gives null when no event is active, no kind is known or the figure isn't there, so callers test
// for it each time.
cltCharClient* cltEventContentsManagerClient::FindFigure() const
{
    const cltCharManager& characters = pclLogic->GetCharManager();
    for (CharSlot slot{ 2 }; IsActive() && figureKind > 0 && slot.value < cltCharManager::kUserSlots; slot.value++)
        if (characters.IsCharSlotUsed(slot) && characters.GetChar(slot)->GetKind() == figureKind)
            return characters.GetChar(slot);
    return nullptr;
}

// --- News ------------------------------------------------------------------------------------------------------------

void cltEventContentsManagerClient::OnPhase(const EventContentsPhase& news)
{
    auto* const menu = pclClient->GetOrOpenDialog<CFShortCutMenuDlg>();
    // Must be compared before phase is overwritten. News that repeats the phase may change its
    // length, but doesn't start its time again.
    if (phase != news.phase)
        phaseStart = pclLogic->GetClock();
    content = news.content;
    phase = news.phase;
    phaseLength = uint32_t(news.length);
    if (menu && !menu->IsButtonShown(GetMenuButton()))
        menu->SetMenuNotify(GetMenuButton(), true);
    // The form hears of the last phase too, since that is when it closes.
    TellForm(phase);
    if (phase != kOver)
        return;
    if (menu)
        menu->SetMenuNotify(GetMenuButton(), false);
    // The others are themselves again, too, with names over their heads.
    for (CharSlot slot = kOwnSlot; slot.value < cltCharManager::kUserSlots; slot.value++)
        if (cltCharClient* const player = FindCharacter(slot); player && player->GetEventContents().type == content)
            player->GetEventContents() = { .team = 255 };
    ClosePlay();
    // Comes last, because the loop above still needs content to tell who took part.
    Reset();
}

bool cltEventContentsManagerClient::HasWon(int32_t part) const
{
    return part == EventContentsPart::kWon || part == EventContentsPart::kWonToo;
}

// Turns news of the player's own part into windows, animations and lessons. Joining and playing
// both end in OnJoined, so a derived class has to tell them apart itself.
void cltEventContentsManagerClient::OnOwnPart(const EventContentsPart& news)
{
    using Part = EventContentsPart;
    // The odd 999 gives each number a full second: 10999 ms left shows 10, 9999 shows 9, and below
    // 1000 it is 0.
    constexpr uint32_t toTheStart = 10'999;
    if (news.part == Part::kNone)
    {
        ClosePlay();
        LeaveEvent();
        countdown = {}; // he may go before it begins
        tutorialRounds = 0;
        hints.clear();
    }
    else if (news.part == Part::kJoined)
    {
        figureKind = news.figureKind;
        if (news.countsDown > 0)
        {
            countdown.Start(toTheStart);
            // Ends lessons still to come; if this same news brings a lesson, the count is set
            // again below.
            tutorialRounds = 0;
            for (const char16_t* const lesson : kTutorials) // the numbers stand in their place
                Play(lesson, false);
        }
        // Kept once set, so that further news before the next Action can't cancel the
        // introduction.
        introduces = introduces || news.news == Part::kIntroduction;
        if (news.news == Part::kLesson)
            tutorialRounds = 2;
    }
    else if (news.part == Part::kPlays)
    {
        figureKind = news.figureKind;
        const cltCharClient* const self = FindOwnChar();
        // A player who is out of the flower event gets no round start, though the news says that
        // the round is on.
        const bool isOut = self && self->GetHeroState().eventContents.part == Part::kOut;
        if (news.content != kFlowers || !isOut)
            QueueTextAni(kRoundStart);
    }
    else if (HasWon(news.part))
        QueueTextAni(kVictory);
    else if (news.part == Part::kOut)
        QueueTextAni(news.content == kFlowers ? kCaught : kRoundOver);
    if (news.part == Part::kOut && news.content == kFlowers)
        OnJoined(news); // he watches the others
    if (news.part == Part::kJoined || news.part == Part::kPlays)
    {
        OnJoined(news);
        SetParticipantsPart(news);
    }
}

// The list is emptied by Reset. A slot added twice merely gets the same part twice.
void cltEventContentsManagerClient::AddParticipant(CharSlot charSlot) { participants.push_back(charSlot); }

void cltEventContentsManagerClient::SetParticipantsPart(const EventContentsPart& news)
{
    for (const CharSlot slot : participants)
        if (cltCharClient* const character = FindCharacter(slot);
            character && character->GetEventContents().type == news.content) // else another one has his slot now
            character->GetEventContents().part = news.part;
}

// --- Frame by frame --------------------------------------------------------------------------------------------------

void cltEventContentsManagerClient::Action()
{
    if (std::exchange(introduces, false))
        Introduce();
    GiveHint();
    // Lessons and animations wait, while hints and the countdown go on.
    const bool mustWait = pclClient->GetTutorial().IsCameraLocked(); // the player is being shown something else
    if (!mustWait)
        RepeatTutorial();
    countdown.Step(u"TEXTANI_BF_NUM_00");
    if (mustWait)
        return;
    // Indexed by the number given to QueueTextAni, so the order must match those constants. The
    // first entry stands for kNoAni and isn't played.
    static constexpr const char16_t* animations[] = { nullptr, u"TRAINING_ROUNDSTART", u"TRAINING_ROUNDCLEAR",
        u"TRAINING_NEXTROUND", u"TRAINING_ROUNDRETIRE", u"TEXTANI_TBS_VICTORY", u"TEXTANI_TBS_DEFEAT",
        u"TRAINING_ROUNDRETIRE", u"OXQUIZEVT_AKONG_O", u"OXQUIZEVT_AKONG_X", u"OPENEVT_HIDESEEK_AKONG_PIC" };
    // Taken only after the wait above, so an animation queued meanwhile is kept for later.
    if (const int32_t number = std::exchange(pendingAni, kNoAni))
        PlayOnScreen(animations[number]);
}

void cltEventContentsManagerClient::QueueTextAni(int32_t number)
{
    // The bounds protect the array in Action; a number outside them leaves the waiting one in
    // place.
    if (number >= kRoundStart && number <= kCaught)
        pendingAni = number;
}

void cltEventContentsManagerClient::Introduce()
{
    struct Words
    {
        int32_t introduction;
        std::vector<int32_t> hints;
    };
    // Indexed by content. GiveHint takes hints from the back, so each row is read from right to
    // left: content 1 gives 3209, 3210 and then 3211.
    static const Words words[] = { {}, { 3199, { 3211, 3210, 3209 } }, { 2122, { 3207, 3205, 3204, 3203 } },
        { 3202, {} } };
    if (content < 1 || content >= std::ssize(words))
        return;
    pclClient->GetTextMotion().SetLineforText(
        NotifyText(words[content].introduction).With(u"$NUM", 1).c_str(), kLineWhite);
    hints = words[content].hints;
    // Makes the first hint wait for the full pause, too.
    lastHint = pclLogic->GetClock();
}

void cltEventContentsManagerClient::GiveHint()
{
    constexpr uint32_t pause = 5000;
    if (hints.empty() || pclLogic->GetClock() - lastHint <= pause)
        return;
    pclClient->AddChatMessage(texts::Notice.Get(), GetText_Notify(hints.back()), 0);
    hints.pop_back();
    lastHint = pclLogic->GetClock();
}

void cltEventContentsManagerClient::RepeatTutorial()
{
    const cltTextAniManager& animations = pclClient->GetTextAni();
    // A new round starts once neither lesson is playing, so two rounds follow one another instead
    // of overlapping.
    if (tutorialRounds == 0 || std::ranges::any_of(kTutorials, [&](const char16_t* lesson)
                                   { return animations.IsPlaying(cltTextAniManager::GetAniIndex(lesson)); }))
        return;
    tutorialRounds--;
    ShowTutorial(content);
}

void cltEventContentsManagerClient::ShowTutorial(int32_t which)
{
    // Other contents have no lesson; their rounds are used up without a picture.
    if (which == 1 || which == 2)
        Play(kTutorials[which - 1], true);
}

// The number on the screen is left alone, so that Step can take it away when it shows the next
// one.
void cltEventContentsManagerClient::Countdown::Start(uint32_t milliseconds)
{
    since = pclLogic->GetClock();
    length = milliseconds;
}

void cltEventContentsManagerClient::Countdown::Step(const char16_t* firstNumber)
{
    constexpr int16_t tick = 104;
    if (length == 0)
        return;
    cltTextAniManager& animations = pclClient->GetTextAni();
    const uint32_t passed = pclLogic->GetClock() - since;
    const int32_t number = passed < length ? int32_t((length - passed) / 1000) : 0;
    const int32_t first = cltTextAniManager::GetAniIndex(firstNumber);
    // Stops the countdown from the next frame on; this one still goes on to show the 0.
    if (number == 0)
        length = 0;
    // Acts only when the number changes, not on each frame. The sum requires the animations of the
    // numbers to stand one after another, beginning with the name passed in.
    if (first < 0 || shown == first + number)
        return;
    if (shown >= 0)
        animations.PlayAni(shown, false);
    shown = first + number;
    animations.PlayAni(shown, true);
    pclClient->QueueEffectSound(tick);
    // Forgets the 0, so the next countdown won't switch off an animation it didn't start.
    if (number == 0)
        shown = -1;
}
