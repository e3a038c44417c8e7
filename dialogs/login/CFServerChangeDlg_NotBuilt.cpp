/*
 * Each body is a single NOT_BUILT call that passes on the method's own full name.
 */
#include "core/NotBuilt.h"
#include "dialogs/login/CFServerChangeDlg.h"

void CFServerChangeDlg::SetTargetList(const cltMsg&) { NOT_BUILT("CFServerChangeDlg::SetTargetList"); }
void CFServerChangeDlg::OnDuplicateName(int32_t) { NOT_BUILT("CFServerChangeDlg::OnDuplicateName"); }
