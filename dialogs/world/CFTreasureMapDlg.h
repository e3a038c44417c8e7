// Where the treasure lies.
#pragma once

#include "ui/CDialogInterface.h"

// Dialog 435 has three forms: a treasure with owner and end, a waiting time, or none.
class CFTreasureMapDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 435;

    void ShowTreasure(int64_t owner, int64_t end, int32_t packed, int32_t y);
    void ShowWaitTime(int64_t end);
    void ShowNoTreasure();
};
