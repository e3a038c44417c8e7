/*
 * Defines ShowVersus as a body that ignores its arguments and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFLg3VsDlg.h"

void CFLg3VsDlg::ShowVersus(int32_t, int32_t, const char16_t*, const char16_t*) { NOT_BUILT("CFLg3VsDlg::ShowVersus"); }
