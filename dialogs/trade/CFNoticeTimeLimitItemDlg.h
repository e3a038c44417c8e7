// Items that run out soon.
#pragma once

#include "ui/CDialogInterface.h"

class CFNoticeTimeLimitItemDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 148;

    void Begin();
    void SetShown(bool on);
};
