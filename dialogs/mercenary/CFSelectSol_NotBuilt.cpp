/*
 * Gives Open and EnableSquadButtons bodies that hold only a NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/mercenary/CFSelectSol.h"

bool CFSelectSol::Open(const UseItemRecord&, int32_t) { return NOT_BUILT("CFSelectSol::Open"); }
void CFSelectSol::EnableSquadButtons(bool) { NOT_BUILT("CFSelectSol::EnableSquadButtons"); }
