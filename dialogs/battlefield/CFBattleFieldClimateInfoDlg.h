// The battlefield's weather.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldClimateInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 619;

    void SetClimate(const void* record);
};
