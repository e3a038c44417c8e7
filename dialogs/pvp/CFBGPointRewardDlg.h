// What battleground points buy.
#pragma once

#include "ui/CDialogInterface.h"

class CFBGPointRewardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 842;

    // Page and pages share one type, so swapping them would compile unnoticed.
    void SetItemList(int32_t page, int32_t pages, const void* record);
    void RefreshMyPoints();
};
