/*
 * Stands in for Open with a body that only hands its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseObjRClickDlg.h"

void CFHouseObjRClickDlg::Open(int32_t, int32_t, int32_t) { NOT_BUILT("CFHouseObjRClickDlg::Open"); }
