// The score.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldScoreBoardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 614;

    void SetScoreInfo(const void* record);
};
