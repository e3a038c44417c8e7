// The weekly tournament's matches.
#pragma once

#include "ui/CDialogInterface.h"

class CFWeekTMMatchDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 298;

    void SetFighterPage(const void* record, int32_t last, int32_t page);
};
