// Counts monsters of an event.
#pragma once

#include "ui/CDialogInterface.h"

class CFGMEventKillCountDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 757;

    void SetCount(int32_t limit, uint32_t milliseconds, int32_t event, uint32_t start, int32_t type);
    void SetOwnKillCount(int32_t count);
    void SetTotalKillCount(int32_t count);
    void ShowApplyControls(bool on);
    void HideCounters();
    void EnableShopButton(bool on);
    void SetMode(int32_t mode);
};
