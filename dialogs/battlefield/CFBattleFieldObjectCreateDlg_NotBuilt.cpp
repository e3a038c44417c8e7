/*
 * Answers the placing call with NOT_BUILT and its own name.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldObjectCreateDlg.h"

void CFBattleFieldObjectCreateDlg::PlaceObject() { NOT_BUILT("CFBattleFieldObjectCreateDlg::PlaceObject"); }
