/*
 * Gives FillList a body that does nothing but invoke NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/login/CFKZMServerMoveDlg.h"

void CFKZMServerMoveDlg::FillList(const cltServerListFile&) { NOT_BUILT("CFKZMServerMoveDlg::FillList"); }
