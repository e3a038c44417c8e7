/*
 * Start here does nothing but pass its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFGetPackSelectDlg.h"

void CFGetPackSelectDlg::Start(const cltMsg&) { NOT_BUILT("CFGetPackSelectDlg::Start"); }
