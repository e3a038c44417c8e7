/*
 * Holds a ShowItem taking text, whose whole body is NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/trade/CFItemInfoDlg.h"

void CFItemInfoDlg::ShowItem(const char16_t*) { NOT_BUILT("CFItemInfoDlg::ShowItem"); }
