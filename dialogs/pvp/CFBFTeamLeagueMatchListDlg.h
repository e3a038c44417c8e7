// The team league's matches.
#pragma once

#include "ui/CDialogInterface.h"

class CFBFTeamLeagueMatchListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 700;

    void SetPage(int16_t page, int32_t total);
    void FillList();
};
