// Someone speaks over all else.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldTriggerMissionTalkPopUpDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 633;

    void ShowTalkPopUp(const char16_t* text, uint32_t milliseconds, Color colour);
};
