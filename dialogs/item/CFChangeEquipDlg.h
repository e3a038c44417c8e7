// Changes one piece of equipment for another.
#pragma once

#include "ui/CDialogInterface.h"

class CFChangeEquipDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 530;

    void SetResultItem(int32_t unique);
};
