/*
 * SetOwner with two plain integers only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFNatioalWareHouseDlg.h"

void CFNatioalWareHouseDlg::SetOwner(int32_t, int32_t) { NOT_BUILT("CFNatioalWareHouseDlg::SetOwner"); }
