/*
 * Bodies for the two methods that pass their names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFColStrMenuDlg.h"

void CFColStrMenuDlg::SetStructures(const uint8_t*) { NOT_BUILT("CFColStrMenuDlg::SetStructures"); }
void CFColStrMenuDlg::RefreshButtons() { NOT_BUILT("CFColStrMenuDlg::RefreshButtons"); }
