/*
 * Holds five methods of the card roulette window whose bodies do nothing but hand their own names
 * to NOT_BUILT; no argument is read and no card changes.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFCardRouletteDlg.h"

void CFCardRouletteDlg::SetMode(int32_t) { NOT_BUILT("CFCardRouletteDlg::SetMode"); }
void CFCardRouletteDlg::SetCard(int32_t, int32_t, int32_t) { NOT_BUILT("CFCardRouletteDlg::SetCard"); }
void CFCardRouletteDlg::ShowResult(int32_t) { NOT_BUILT("CFCardRouletteDlg::ShowResult"); }
void CFCardRouletteDlg::ShowSkillExp(int32_t, uint32_t, uint32_t) { NOT_BUILT("CFCardRouletteDlg::ShowSkillExp"); }
void CFCardRouletteDlg::ShowCloseButton() { NOT_BUILT("CFCardRouletteDlg::ShowCloseButton"); }
