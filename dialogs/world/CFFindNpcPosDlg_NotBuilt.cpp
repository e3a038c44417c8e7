/*
 * SetNpcPosition ignores its five values and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFFindNpcPosDlg.h"

void CFFindNpcPosDlg::SetNpcPosition(int32_t, int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFFindNpcPosDlg::SetNpcPosition");
}
