/*
 * Both methods ignore their arguments and do nothing but hand their own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/cltFHouseGoodEyeBoardDlg.h"

void cltFHouseGoodEyeBoardDlg::SetBoardMode(int32_t) { NOT_BUILT("cltFHouseGoodEyeBoardDlg::SetBoardMode"); }
void cltFHouseGoodEyeBoardDlg::SetBoardPage(const void*, int32_t)
{
    NOT_BUILT("cltFHouseGoodEyeBoardDlg::SetBoardPage");
}
