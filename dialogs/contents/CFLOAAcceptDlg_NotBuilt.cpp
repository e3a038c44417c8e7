/*
 * CloseAccept closes nothing itself; it passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFLOAAcceptDlg.h"

void CFLOAAcceptDlg::CloseAccept() { NOT_BUILT("CFLOAAcceptDlg::CloseAccept"); }
