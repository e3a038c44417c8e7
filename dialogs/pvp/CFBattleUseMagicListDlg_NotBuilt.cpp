/*
 * AddUsedMagic leaves the record unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBattleUseMagicListDlg.h"

void CFBattleUseMagicListDlg::AddUsedMagic(const void*) { NOT_BUILT("CFBattleUseMagicListDlg::AddUsedMagic"); }
