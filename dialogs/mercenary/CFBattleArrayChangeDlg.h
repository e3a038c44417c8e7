// Who stands where in battle.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleArrayChangeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 149;

    void SetTakePart(int32_t member, uint8_t value);
    void ShowTakePart(int32_t position, int32_t value);
    void ShowSemiAuto(int32_t position, int32_t value);
};
