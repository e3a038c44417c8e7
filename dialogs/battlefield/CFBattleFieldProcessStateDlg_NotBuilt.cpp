/*
 * Each of these bodies does nothing but pass its own qualified name to NOT_BUILT. The parameters
 * are unnamed because no value is read from them, and no job, slot or control of the dialog is
 * touched.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldProcessStateDlg.h"

void CFBattleFieldProcessStateDlg::StartUpgrade(int32_t, uint32_t)
{
    NOT_BUILT("CFBattleFieldProcessStateDlg::StartUpgrade");
}
void CFBattleFieldProcessStateDlg::StartProduction(int32_t, uint32_t)
{
    NOT_BUILT("CFBattleFieldProcessStateDlg::StartProduction");
}
void CFBattleFieldProcessStateDlg::StartTrap(int32_t, uint32_t)
{
    NOT_BUILT("CFBattleFieldProcessStateDlg::StartTrap");
}
void CFBattleFieldProcessStateDlg::CountDown(int32_t) { NOT_BUILT("CFBattleFieldProcessStateDlg::CountDown"); }
void CFBattleFieldProcessStateDlg::Finish(int32_t) { NOT_BUILT("CFBattleFieldProcessStateDlg::Finish"); }
void CFBattleFieldProcessStateDlg::ClearSlot(int32_t) { NOT_BUILT("CFBattleFieldProcessStateDlg::ClearSlot"); }
