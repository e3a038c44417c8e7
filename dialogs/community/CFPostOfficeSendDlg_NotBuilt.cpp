/*
 * Defines one method of the letter page, whose whole body is a NOT_BUILT marker.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFPostOfficeSendDlg.h"

void CFPostOfficeSendDlg::OnInvenItemSelected() { NOT_BUILT("CFPostOfficeSendDlg::OnInvenItemSelected"); }
