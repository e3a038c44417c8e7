#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSolAdviceDlg.h"

void CFSolAdviceDlg::SetAdvice(const void*) { NOT_BUILT("CFSolAdviceDlg::SetAdvice"); }
