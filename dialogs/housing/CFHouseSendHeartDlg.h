// Sends a heart.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseSendHeartDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 583;

    void SetHeartMode(int32_t mode);
    void SetHeartTarget(int32_t personId);
    void ClearHeartWaiting();
};
