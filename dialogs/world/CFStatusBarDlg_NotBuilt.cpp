/*
 * Passes SetPrompt on to NOT_BUILT and returns what that yields.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFStatusBarDlg.h"

bool CFStatusBarDlg::SetPrompt(const char16_t*) { return NOT_BUILT("CFStatusBarDlg::SetPrompt"); }
