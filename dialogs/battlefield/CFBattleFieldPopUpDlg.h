// The battlefield's side panel.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldPopUpDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 607;

    void SetApplyInfo(const void* record);
    void StartApplyCountdown(uint32_t milliseconds);
    void StartBattleCountdown(uint32_t milliseconds);
    void ClearApplyCountdown();
    void ShowStartButton(bool on);
    void ShowTimerText(bool on);
};
