/*
 * The body only reports its own name; the three numbers are ignored.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldSiegeWeaponProductionDlg.h"

void CFBattleFieldSiegeWeaponProductionDlg::Open(int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFBattleFieldSiegeWeaponProductionDlg::Open");
}
