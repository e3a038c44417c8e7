// Five cards lie face down. The player picks one; the server says what they hold, and they are turned, his last.
#pragma once

#include "dialogs/event/CardModels.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIStatic;

class CFCardRouletteDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 472 };
    static constexpr int32_t kCards = 5;
    enum Mode : int32_t
    {
        kNone,
        kAnalysis = 1, // it brings experience in a craft
        kBingo = 2,    // experience
    };

    static void Deal(Mode mode); // a game that comes upon another begins when that one's cards are put away

    const DialogLayout& Layout() const override;
    bool IsNeverLate() const override { return true; }
    void Show() override;
    void Hide() override;
    void Action() override;

    bool IsWaiting() const { return isWaiting; } // for the cards, since one was picked
    void SetCard(int32_t kind, int32_t value, int32_t position);
    void ShowResult(); // all cards are set
    void ShowSkillExp(int32_t skill, int64_t experience);
    void ShowCloseButton();

private:
    enum class Step
    {
        Waits,
        Turns,
        TurnsLast,
        Done,
    };
    enum Answer : int32_t
    {
        kPick,
        kSeen,
        kTimeOut,
    };
    struct Card
    {
        int32_t kind = -1, value = -1;
    };

    void OnCreate() override;
    void SetMode(Mode mode);
    void PutAway();
    void Pick(int32_t card);
    void Lift(int32_t card);
    void Tell(Answer answer) const;
    void Turn(int32_t card, CardModels::Motion motion, int16_t sound);

    std::array<CDUIImageStatic*, kCards> places, labels;
    CDUIStatic *title, *subtitle;
    CDUIColorStatic* explanation;
    CDUIButton* close;
    CardModels models;

    std::array<Card, kCards> cards;
    Mode mode = kNone, following = kNone;
    int32_t picked = -1, next = 0;
    Step step = Step::Waits;
    bool isWaiting = false;
    uint32_t since = 0;
};
