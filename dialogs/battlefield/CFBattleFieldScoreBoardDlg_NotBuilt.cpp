/*
 * The body only reports its own name; no score is stored.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldScoreBoardDlg.h"

void CFBattleFieldScoreBoardDlg::SetScoreInfo(const void*) { NOT_BUILT("CFBattleFieldScoreBoardDlg::SetScoreInfo"); }
