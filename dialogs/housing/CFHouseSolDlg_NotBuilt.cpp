/*
 * Gives bodies that consist only of NOT_BUILT with the qualified name; their arguments go unused.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseSolDlg.h"

void CFHouseSolDlg::OpenFor(int32_t) { NOT_BUILT("CFHouseSolDlg::OpenFor"); }
void CFHouseSolDlg::RunMenuEntry(int32_t, int32_t, int32_t) { NOT_BUILT("CFHouseSolDlg::RunMenuEntry"); }
void CFHouseSolDlg::RefreshName() { NOT_BUILT("CFHouseSolDlg::RefreshName"); }
