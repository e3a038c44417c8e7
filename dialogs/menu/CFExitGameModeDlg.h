// The way out of the game: back to its front screens, or to its end. It also reminds of what is left to do today.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CFExitGameModeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 726;

    const DialogLayout& Layout() const override;
    void Show() override;

    void SetEventMode(bool on, float rate); // the mark of an event that multiplies experience

private:
    void OnCreate() override;
    void Choose(int32_t way); // of the five buttons
    void ShowPage();
    void ShowEventRate();

    CDUIListBox* work;
    Pager pager;
    CDUIImageStatic* eventMark;
    CDUIButton* ways[5];
};

float GetExperienceRate(); // of an event that multiplies it for the player's level; 0: there is none
