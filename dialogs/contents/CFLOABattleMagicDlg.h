// The magic that is cast.
#pragma once

#include "ui/CDialogInterface.h"

class CFLOABattleMagicDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 894;

    void ShowMagic(int32_t kind, int32_t animation);
};
