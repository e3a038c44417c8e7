/*
 * Gives ShowVersus a body that only hands its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFGNGWCVsDlg.h"

void CFGNGWCVsDlg::ShowVersus(int32_t, int32_t, const char16_t*, const char16_t*)
{
    NOT_BUILT("CFGNGWCVsDlg::ShowVersus");
}
