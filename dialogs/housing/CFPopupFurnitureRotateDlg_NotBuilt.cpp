/*
 * Reports through NOT_BUILT when the rotate window is to open.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFPopupFurnitureRotateDlg.h"

void CFPopupFurnitureRotateDlg::Open(int32_t, int32_t, int32_t, bool) { NOT_BUILT("CFPopupFurnitureRotateDlg::Open"); }
