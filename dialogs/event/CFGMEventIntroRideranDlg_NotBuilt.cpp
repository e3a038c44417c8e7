/*
 * Gives Play a body that only names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFGMEventIntroRideranDlg.h"

void CFGMEventIntroRideranDlg::Play() { NOT_BUILT("CFGMEventIntroRideranDlg::Play"); }
