/*
 * Answers to the combat room dialog; each body does nothing but hand its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFCombatDlg.h"

void CFCombatDlg::SetRoomList(const cltMsg&) { NOT_BUILT("CFCombatDlg::SetRoomList"); }
void CFCombatDlg::OnRegistered() { NOT_BUILT("CFCombatDlg::OnRegistered"); }
void CFCombatDlg::OnCancelled() { NOT_BUILT("CFCombatDlg::OnCancelled"); }
