// The team league's rewards.
#pragma once

#include "ui/CDialogInterface.h"

class CFBFTeamLeagueRewardBoardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 709;

    // The record is untyped, so the compiler cannot check its layout.
    void Fill(const void* record);
};
