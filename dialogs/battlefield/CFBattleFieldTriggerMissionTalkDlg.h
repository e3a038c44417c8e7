// Someone speaks on the field.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldTriggerMissionTalkDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 631;

    void ShowTalk(const char16_t* text, uint32_t milliseconds, Color colour);
};
