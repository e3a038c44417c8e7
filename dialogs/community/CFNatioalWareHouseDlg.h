// The nation's warehouse.
#pragma once

#include "ui/CDialogInterface.h"

class CFNatioalWareHouseDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 515;

    void SetOwner(int32_t owner, int32_t flag);
};
