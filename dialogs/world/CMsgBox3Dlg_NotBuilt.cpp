/*
 * Gives SetRenewal a body that only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CMsgBox3Dlg.h"

void CMsgBox3Dlg::SetRenewal(int32_t) { NOT_BUILT("CMsgBox3Dlg::SetRenewal"); }
