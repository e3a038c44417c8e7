/*
 * Defines SetChallenge as a body that ignores its argument and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFPKAcceptDlg.h"

void CFPKAcceptDlg::SetChallenge(const void*) { NOT_BUILT("CFPKAcceptDlg::SetChallenge"); }
