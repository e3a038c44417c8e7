// The fighters that were named.
#pragma once

#include "ui/CDialogInterface.h"

class CFBFTeamLeagueShowApplySolDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 704;

    void SetMode(uint8_t mode);
};
