// The way out of the game: back to its front screens, or to its end. It also reminds of what is left to do today.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CFExitGameModeDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 726 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;

private:
    void OnCreate() override;
    void Choose(int32_t way); // of the five buttons
    void ShowPage();

    CDUIListBox* work;
    Pager pager;
    CDUIImageStatic* eventMark;
    CDUIButton* ways[5];
};

void ShowExperienceEvent(CDUIImageStatic& mark); // that multiplies it for the player's level
