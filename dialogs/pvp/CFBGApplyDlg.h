// Applies for the battleground.
#pragma once

#include "ui/CDialogInterface.h"

class CFBGApplyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 818;

    // All four counts share one type, so a swapped order would compile unnoticed.
    void UpdateWaitCount(int32_t first, int32_t second, int32_t third, int32_t fourth);
    void UpdateRemainTime(uint32_t milliseconds);
};
