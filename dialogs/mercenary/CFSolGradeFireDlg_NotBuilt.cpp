/*
 * Gives SetMode a body that is only NOT_BUILT; a program can link just one definition of it.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSolGradeFireDlg.h"

void CFSolGradeFireDlg::SetMode(int32_t, int32_t) { NOT_BUILT("CFSolGradeFireDlg::SetMode"); }
