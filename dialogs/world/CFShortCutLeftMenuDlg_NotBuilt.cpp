/*
 * OpenContribution ignores its flag and hands NOT_BUILT a description instead.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFShortCutLeftMenuDlg.h"

void CFShortCutLeftMenuDlg::OpenContribution(bool) { NOT_BUILT("who did what in the present dungeon"); }
