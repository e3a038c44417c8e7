// The battleground's score.
#pragma once

#include "ui/CDialogInterface.h"

class CFBGScoreDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 820;

    void SetScores(int32_t first, int32_t second);
    void SetHolderChange(int32_t holder, bool none);
    // Takes seconds, whereas CFBGApplyDlg::UpdateRemainTime takes milliseconds.
    void SetRemainTime(int32_t seconds);
};
