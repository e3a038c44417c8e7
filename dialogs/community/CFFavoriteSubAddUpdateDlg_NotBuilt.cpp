/*
 * Gives Open a body that holds only the NOT_BUILT marker.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFFavoriteSubAddUpdateDlg.h"

void CFFavoriteSubAddUpdateDlg::Open(int32_t, int32_t) { NOT_BUILT("CFFavoriteSubAddUpdateDlg::Open"); }
