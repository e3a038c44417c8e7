#include "core/NotBuilt.h"
#include "dialogs/community/CFPartyNoticeDlg.h"

void CFPartyNoticeDlg::Refresh(bool) { NOT_BUILT("CFPartyNoticeDlg::Refresh"); }
