// What the time spent in the game has earned: the player takes it, or leaves it for later.
#pragma once

#include "game/common/PlayTimeEventManager.h"
#include "ui/CDialogInterface.h"

class CFEventAlarmCongratulationDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 720 };

    const DialogLayout& Layout() const override;
    void SetReward(const PlayTimeEvent& reward);

private:
    void OnCreate() override;
    void Take();

    CDUIColorStatic *title, *note;
    CDUIButton* ok;
    CDUIListView* item;
    PlayTimeEvent event;
};
