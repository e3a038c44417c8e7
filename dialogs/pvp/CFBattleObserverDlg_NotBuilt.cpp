/*
 * Both setters ignore what they are given and pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBattleObserverDlg.h"

void CFBattleObserverDlg::SetBattle(const void*) { NOT_BUILT("CFBattleObserverDlg::SetBattle"); }
void CFBattleObserverDlg::SetPlayerName(const cltMsg&) { NOT_BUILT("CFBattleObserverDlg::SetPlayerName"); }
