// How near the great fish is: a bar that rises.
#pragma once

#include "dialogs/event/ContentsEventWindow.h"

class CDUIStatic;

class CFEventFishAchiveDlg : public ContentsEventWindow
{
public:
    static constexpr WindowId kId{ 813 };

    const DialogLayout& Layout() const override;
    void Action() override;

private:
    void OnCreate() override;
    void Appear() override;

    CDUIStatic *rate, *whole;
    CDUIImageStatic *mark, *bar;
    float shown = 0; // of 1000
    uint32_t lastStep = 0;
};
