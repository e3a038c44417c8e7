/*
 * Gives one overload of Show a body that only calls NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFCongratulationMaxLevelDlg.h"

void CFCongratulationMaxLevelDlg::Show(int32_t, const char16_t*, int32_t)
{
    NOT_BUILT("CFCongratulationMaxLevelDlg::Show");
}
