/*
 * Both bodies do nothing but pass their own qualified name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFLetterDlg.h"

bool CFLetterDlg::AddLetter(const cltLetterUnit&) { return NOT_BUILT("CFLetterDlg::AddLetter"); }
void CFLetterDlg::SetActionEnabled(bool) { NOT_BUILT("CFLetterDlg::SetActionEnabled"); }
