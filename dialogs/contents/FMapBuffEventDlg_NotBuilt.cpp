/*
 * Update leaves the message unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/FMapBuffEventDlg.h"

void FMapBuffEventDlg::Update(const cltMsg&) { NOT_BUILT("FMapBuffEventDlg::Update"); }
