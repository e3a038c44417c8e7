// The missions of the battlefield: what they ask for, and how far they are.
#pragma once

#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <string>
#include <vector>

class CDUIListBox;

class CFBattleFieldTriggerMissionDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 630 };

    void Show() override;
    void SetMissionState(int32_t mission, int32_t code); // as the server counts: 1 begun, 2 done, 3 hidden, 4 gone
    void ShowKillProgress(int32_t mission, int32_t now, int32_t goal);

private:
    enum State
    {
        kOpen,
        kRunning,
        kDone,
        kHidden,
    };
    struct Mission
    {
        int32_t id, title, content;
        State state;
        std::u16string progress; // "(3/10)"
    };

    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void FillList();
    void TurnToRunning(); // the page of the first mission that runs
    void ShowSelected();
    void ShowLines() const; // over the field

    CDUIListBox* list = nullptr;
    CDUIColorStatic* description = nullptr;
    Pager pager{ { .format = u"%d/%d" } };
    std::vector<Mission> missions;
};
