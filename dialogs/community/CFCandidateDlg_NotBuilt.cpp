/*
 * The one body here only passes its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFCandidateDlg.h"

void CFCandidateDlg::HideButtons() { NOT_BUILT("CFCandidateDlg::HideButtons"); }
