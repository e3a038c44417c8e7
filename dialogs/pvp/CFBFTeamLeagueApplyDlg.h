// Applies for the team league.
#pragma once

#include "ui/CDialogInterface.h"

// Holds no fields of its own; status and count come in through the setters.
class CFBFTeamLeagueApplyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 695;

    void SetStatus(uint32_t milliseconds, uint8_t status, int32_t count);
    void SetApplyCount(int32_t count);
};
