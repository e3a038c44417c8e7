// Moves furniture.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseHoldDesignDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 551;

    void StartMove(int32_t piece);
};
