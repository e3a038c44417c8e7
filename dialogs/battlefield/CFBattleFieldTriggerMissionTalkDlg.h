// What is said aloud on the battlefield: a banner with one sentence.
#pragma once

#include "scenegraph/NiAVObject.h"
#include "scenegraph/NiPointer.h"
#include "ui/CDialogInterface.h"

class CFBattleFieldTriggerMissionTalkDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 631 }, kLastId{ 632 };

    void ShowTalk(const char16_t* text, uint32_t milliseconds, int32_t colour); // 0 black, 1 blue, 2 red
    void Action() override;

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void SetBanner(int32_t colour); // -1: none

    CDUIImageStatic* back = nullptr;
    CDUIStatic* title = nullptr;
    NiPointer<NiAVObject> banners[3], banner; // by colour, and the one that is shown
    Point place;
    bool comes = true;
    uint32_t start = 0, duration = 0;
};
