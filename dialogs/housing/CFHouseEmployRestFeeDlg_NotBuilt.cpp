/*
 * Answers the three-argument SetEmployee with a NOT_BUILT report.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseEmployRestFeeDlg.h"

void CFHouseEmployRestFeeDlg::SetEmployee(const char16_t*, int32_t, int32_t)
{
    NOT_BUILT("CFHouseEmployRestFeeDlg::SetEmployee");
}
