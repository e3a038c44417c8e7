/*
 * Defines one SetWaitCount whose body is just the NOT_BUILT mark.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFWaitPersonDlg.h"

void CFWaitPersonDlg::SetWaitCount(int32_t) { NOT_BUILT("CFWaitPersonDlg::SetWaitCount"); }
