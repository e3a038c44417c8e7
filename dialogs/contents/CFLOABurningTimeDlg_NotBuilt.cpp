/*
 * SetBurning never looks into the record; it passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFLOABurningTimeDlg.h"

void CFLOABurningTimeDlg::SetBurning(const void*) { NOT_BUILT("CFLOABurningTimeDlg::SetBurning"); }
