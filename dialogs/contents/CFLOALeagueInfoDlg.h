// When the league is open.
#pragma once

#include "ui/CDialogInterface.h"

class CFLOALeagueInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 902;

    void RefreshOpenTime(int32_t flag);
};
