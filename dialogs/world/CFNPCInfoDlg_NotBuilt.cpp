/*
 * A ShowNpcByKind body that just passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFNPCInfoDlg.h"

void CFNPCInfoDlg::ShowNpcByKind(int32_t) { NOT_BUILT("CFNPCInfoDlg::ShowNpcByKind"); }
