// What works on the player now.
#pragma once

#include "ui/CDialogInterface.h"

class CFMyBuffInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 147;

    void OnBuffInfo();
    void SetNewBuffFlag(bool on);
    bool TakeNewBuffFlag();
};
