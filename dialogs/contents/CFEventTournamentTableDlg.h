// The tournament's table.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventTournamentTableDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 882;

    // Takes no data, so the caller has no table to hand over.
    void SetRefresh();
};
