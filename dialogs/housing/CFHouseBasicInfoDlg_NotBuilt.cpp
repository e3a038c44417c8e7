/*
 * Gives ShowMoving a body that just reports through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseBasicInfoDlg.h"

void CFHouseBasicInfoDlg::ShowMoving() { NOT_BUILT("moving to another house"); }
