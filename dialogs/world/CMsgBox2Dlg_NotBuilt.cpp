/*
 * Gives SetNotice a body that only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CMsgBox2Dlg.h"

void CMsgBox2Dlg::SetNotice(int32_t) { NOT_BUILT("CMsgBox2Dlg::SetNotice"); }
