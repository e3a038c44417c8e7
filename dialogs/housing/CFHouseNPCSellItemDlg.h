// The furniture shop.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseNPCSellItemDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 562;

    void FillList(int32_t kind, int32_t page, int32_t last, const void* record);
};
