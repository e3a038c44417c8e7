// Chooses the team's fighters.
#pragma once

#include "ui/CDialogInterface.h"

class CFBFTeamLeagueSelectSolDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 703;

    void SetTarget(uint8_t kind, int32_t count);
    void SetSource(uint8_t kind);
    void FillHallPage();
};
