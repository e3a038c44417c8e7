/*
 * TurnPage, which Show calls with 0, ignores the page and calls NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFExitGameModeDlg.h"

void CFExitGameModeDlg::TurnPage(int32_t) { NOT_BUILT("what the diary has left to do today"); }
