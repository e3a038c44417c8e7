/*
 * Gives ShowResult a body that just reports through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseChangeSolResultInfoDlg.h"

void CFHouseChangeSolResultInfoDlg::ShowResult(int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFHouseChangeSolResultInfoDlg::ShowResult");
}
