// Facts on a villager.
#pragma once

#include "ui/CDialogInterface.h"

class CFNPCInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 13;

    void ShowNpcByKind(int32_t kind);
};
