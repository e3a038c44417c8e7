/*
 * The three setters store nothing; each passes its own qualified name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBGScoreDlg.h"

void CFBGScoreDlg::SetScores(int32_t, int32_t) { NOT_BUILT("CFBGScoreDlg::SetScores"); }
void CFBGScoreDlg::SetHolderChange(int32_t, bool) { NOT_BUILT("CFBGScoreDlg::SetHolderChange"); }
void CFBGScoreDlg::SetRemainTime(int32_t) { NOT_BUILT("CFBGScoreDlg::SetRemainTime"); }
