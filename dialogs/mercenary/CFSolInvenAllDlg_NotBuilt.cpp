/*
 * Defines StartCoolDown as a NOT_BUILT call, for programs linked without CFSolInvenAllDlg.cpp.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"

void CFSolInvenAllDlg::StartCoolDown(int32_t, uint32_t) { NOT_BUILT("CFSolInvenAllDlg::StartCoolDown"); }
