/*
 * Gives SetAdvice a body that shows nothing and invokes NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSolAdviceDlg.h"

void CFSolAdviceDlg::SetAdvice(const SolAdvice&) { NOT_BUILT("CFSolAdviceDlg::SetAdvice"); }
