/*
 * Both entry points ignore their arguments and only hand their own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFEnchantnRepair.h"

void CFEnchantnRepair::SelectTab(int32_t) { NOT_BUILT("CFEnchantnRepair::SelectTab"); }
void CFEnchantnRepair::OnMasterRepair(const cltMsg&) { NOT_BUILT("CFEnchantnRepair::OnMasterRepair"); }
