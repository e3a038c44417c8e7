// Builds siege weapons.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleFieldSiegeWeaponProductionDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 625;

    // All three are int32_t, so the compiler does not notice swapped arguments.
    void Open(int32_t team, int32_t slot, int32_t kind);
};
