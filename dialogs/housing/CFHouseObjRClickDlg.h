// The menu of a piece of furniture.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseObjRClickDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 557;

    void Open(int32_t piece, int32_t x, int32_t y);
};
