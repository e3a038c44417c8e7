#include "core/NotBuilt.h"
#include "dialogs/world/MsgBoxActions.h"

bool TakeOutMount(const MsgBoxQuestion&) { return NOT_BUILT("a mount from the house's list"); }
bool ConfirmPackage(const MsgBoxQuestion&) { return NOT_BUILT("the package's question"); }
bool ChargeForPackage(const MsgBoxQuestion&) { return NOT_BUILT("the charge page"); }
bool CancelPackage(const MsgBoxQuestion&) { return NOT_BUILT("the package's question"); }
