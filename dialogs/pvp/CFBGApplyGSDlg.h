// Applies for the battleground of servers.
#pragma once

#include "ui/CDialogInterface.h"

class CFBGApplyGSDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 819;

    void UpdateWaitCount(int32_t first, int32_t second, int32_t third, int32_t fourth);
    void UpdateRemainTime(uint32_t milliseconds);
};
