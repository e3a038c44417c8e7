/*
 * Gives four members of CFStrBaseDlg a body that merely passes the member's own name to NOT_BUILT
 * and uses no argument.
 */
#include "core/NotBuilt.h"
#include "dialogs/town/CFStrBaseDlg.h"

void CFStrBaseDlg::SetStructureManager(cltStructureMngBasic*) { NOT_BUILT("CFStrBaseDlg::SetStructureManager"); }
void CFStrBaseDlg::SetExplainText(const char16_t*, bool) { NOT_BUILT("CFStrBaseDlg::SetExplainText"); }
void CFStrBaseDlg::ShowGreeting() { NOT_BUILT("CFStrBaseDlg::ShowGreeting"); }
void CFStrBaseDlg::RecordSolInvenSelection() { NOT_BUILT("CFStrBaseDlg::RecordSolInvenSelection"); }
