// Applies for an event's tournament.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventTournamentApplyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 881;

    void SetEvent(int32_t event);
};
