// Events that begin soon.
#pragma once

#include "ui/CDialogInterface.h"

class PlayTimeEventManager;

class CFEventAlarmDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 719;

    void SetEvents(const PlayTimeEventManager& events);
    void MarkComplete(int32_t event);
    void ShowReward();
};
