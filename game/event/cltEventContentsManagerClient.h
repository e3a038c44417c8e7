// Events that lead through phases: flowers, fishing, the quiz of yes and no. The server says which phase it is and what
// part the player has; the manager opens the event's windows, counts down and plays its animations.
#pragma once

#include "core/Idle.h"
#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "game/MenuButton.h"

#include <cstdint>
#include <vector>

class cltCharClient;
class cltMsg;
struct EventContentsPart;
struct EventContentsPhase;

class cltEventContentsManagerClient
{
public:
    enum Content : int32_t
    {
        kFlowers = 1,
        kFishing = 2,
        kQuiz = 3,
    };
    static cltEventContentsManagerClient* Find(int32_t content); // null for none

    virtual ~cltEventContentsManagerClient() = default;

    virtual void Reset();
    virtual void Action();
    virtual void OnPhase(const EventContentsPhase& news);
    virtual void OnOwnPart(const EventContentsPart& news);
    virtual void OnStatus(const cltMsg& msg) = 0; // of that event alone

    void AddParticipant(CharSlot charSlot);
    void QueueTextAni(int32_t number); // 1..10
    void ShowTutorial(int32_t content);
    int32_t GetFigureKind() const { return figureKind; } // round whom it goes; 0 nobody
    bool IsActive() const { return content != 0; }
    int32_t GetPhase() const { return phase; }
    int32_t GetTimeLeft() const; // of the phase, in milliseconds; below 0 once it has passed

protected:
    enum TextAni : int32_t
    {
        kNoAni = 0,
        kRoundStart = 1,
        kRoundClear = 2,
        kNextRound = 3,
        kRoundOver = 4,
        kVictory = 5,
        kDefeat = 6,
        kRoundOverToo = 7,
        kAnswerYes = 8,
        kAnswerNo = 9,
        kCaught = 10,
    };
    struct Countdown // over the screen
    {
        void Start(uint32_t milliseconds);
        void Step(const char16_t* firstNumber);

        uint32_t since = 0, length = 0; // 0: it does not run
        int32_t shown = -1;             // animation
    };

    virtual MenuButton GetMenuButton() const = 0;
    virtual void TellForm(int32_t newPhase) = 0; // the window in which one applies
    virtual void ClosePlay() = 0;                // the windows that one plays in
    virtual void OnJoined(const EventContentsPart& news) = 0;
    virtual bool HasWon(int32_t part) const;
    cltCharClient* FindFigure() const;
    static void LeaveEvent(); // the player has no part in it any more

    int32_t content = 0, phase = 0;
    int32_t figureKind = 0;
    Idle<int32_t> round;
    uint32_t phaseStart = 0, phaseLength = 0;

private:
    void Introduce();
    void GiveHint();
    void RepeatTutorial();
    void SetParticipantsPart(const EventContentsPart& news);

    std::vector<CharSlot> participants;
    std::vector<int32_t> hints; // notices; the last one comes first
    uint32_t lastHint = 0;
    int32_t pendingAni = kNoAni;
    int32_t tutorialRounds = 0; // that are still to be played
    bool introduces = false;
    Countdown countdown;
    Lives ofPlace{ LivesFor::Place, participants };
    Lives ofHero{ LivesFor::Hero, [this] { Reset(); } };
};
