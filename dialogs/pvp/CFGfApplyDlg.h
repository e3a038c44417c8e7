// Applies for a fight of guilds.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFGfApplyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 283;

    void SetStatus(int32_t status, int32_t item);
    void SetApplyInfo(const cltMsg& msg);
    void SetPlayInfo(int32_t item, uint32_t milliseconds);
    void SetReward(int32_t item);
};
