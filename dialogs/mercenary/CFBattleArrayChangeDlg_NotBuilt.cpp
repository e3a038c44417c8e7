/*
 * Gives three methods of the formation dialog bodies that do nothing but hand their own name to
 * NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFBattleArrayChangeDlg.h"

void CFBattleArrayChangeDlg::SetTakePart(int32_t, uint8_t) { NOT_BUILT("CFBattleArrayChangeDlg::SetTakePart"); }
void CFBattleArrayChangeDlg::ShowTakePart(int32_t, int32_t) { NOT_BUILT("CFBattleArrayChangeDlg::ShowTakePart"); }
void CFBattleArrayChangeDlg::ShowSemiAuto(int32_t, int32_t) { NOT_BUILT("CFBattleArrayChangeDlg::ShowSemiAuto"); }
