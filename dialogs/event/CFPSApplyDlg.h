// Applies for the stages, and says when they begin and end.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIButton;
class CDUIColorStatic;
class CDUIStatic;

// The setters may be called at any time: they only store a countdown, and the texts change with
// the next Action.
class CFPSApplyDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 853 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;
    void Refresh() override; // the player has joined or left a party

    // Counted from the moment of this call; 0 ends the wait.
    void SetApplyWait(uint32_t milliseconds) { apply.Start(milliseconds); }
    void SetStageStartWait(uint32_t milliseconds) { stageStart.Start(milliseconds); }
    void SetStageExitWait(uint32_t milliseconds) { stageExit.Start(milliseconds); }
    void SetApplyButtons(bool mayApply);

private:
    void OnCreate() override;
    // Keeps a start and a length, not an end, so that the rest can be computed across a wrap of
    // the clock.
    struct Countdown
    {
        void Start(uint32_t milliseconds);
        uint32_t GetRest() const;

        uint32_t length = 0, since = 0;
    };

    void Apply();
    void Cancel();
    void Close();
    void Help();

    CDUIColorStatic *rules, *explanation;
    CDUIColorStatic* waiting;
    CDUIButton *applyButton, *cancelButton;
    // Independent of each other; Action decides which one's text wins.
    Countdown apply, stageStart, stageExit;
};
