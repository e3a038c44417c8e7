/*
 * Both methods ignore their arguments and do nothing but hand their own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/cltFHouseGoodEyeDlg.h"

void cltFHouseGoodEyeDlg::SetGoodEyePiece(int32_t, int32_t, int32_t)
{
    NOT_BUILT("cltFHouseGoodEyeDlg::SetGoodEyePiece");
}
void cltFHouseGoodEyeDlg::SetGoodEyeAvailable(bool) { NOT_BUILT("cltFHouseGoodEyeDlg::SetGoodEyeAvailable"); }
