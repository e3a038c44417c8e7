// The hall of mercenaries.
#pragma once

#include "ui/CDialogInterface.h"

class CFSolHallDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 250;

    void SetPage(int32_t page);
};
