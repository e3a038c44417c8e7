// The event's rewards.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFGMEventRewardBoardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 758;

    void SetResult(bool won, const char16_t* text, int32_t kind);
    void SetRewardData(const cltMsg& msg);
};
