// The world championship's matches.
#pragma once

#include "ui/CDialogInterface.h"

class CFGNGWCMatchDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 301;

    void SetFighterPage(const void* record, int32_t last, int32_t page);
};
