/*
 * Place ignores its flag and passes its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFRomaAutoMoveDlg.h"

void CFRomaAutoMoveDlg::Place(bool) { NOT_BUILT("CFRomaAutoMoveDlg::Place"); }
