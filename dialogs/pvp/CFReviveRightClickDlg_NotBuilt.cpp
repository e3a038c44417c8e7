/*
 * OpenAt reads none of its three arguments and hands its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFReviveRightClickDlg.h"

void CFReviveRightClickDlg::OpenAt(int32_t, int32_t, int32_t) { NOT_BUILT("CFReviveRightClickDlg::OpenAt"); }
