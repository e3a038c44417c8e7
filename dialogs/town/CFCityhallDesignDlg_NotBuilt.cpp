/*
 * Gives ConfirmPlacement and FillProps bodies that contain nothing but NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/town/CFCityhallDesignDlg.h"

void CFCityhallDesignDlg::ConfirmPlacement(int32_t) { NOT_BUILT("CFCityhallDesignDlg::ConfirmPlacement"); }
void CFCityhallDesignDlg::FillProps() { NOT_BUILT("CFCityhallDesignDlg::FillProps"); }
