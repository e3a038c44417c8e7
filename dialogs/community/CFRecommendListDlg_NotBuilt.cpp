/*
 * Holds a body for SetGreeting that just passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFRecommendListDlg.h"

void CFRecommendListDlg::SetGreeting(const char16_t*, const char16_t*, int32_t)
{
    NOT_BUILT("CFRecommendListDlg::SetGreeting");
}
