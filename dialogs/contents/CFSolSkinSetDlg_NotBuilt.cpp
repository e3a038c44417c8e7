/*
 * SetTarget reads neither record nor id and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFSolSkinSetDlg.h"

void CFSolSkinSetDlg::SetTarget(const void*, int64_t) { NOT_BUILT("CFSolSkinSetDlg::SetTarget"); }
