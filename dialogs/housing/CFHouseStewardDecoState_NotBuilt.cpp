/*
 * Both bodies only pass a description of the repair to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CFHouseStewardDecoState.h"

void CFHouseStewardDecoState::RepairRow(int32_t) { NOT_BUILT("repairing a piece of furniture"); }
void CFHouseStewardDecoState::RepairAll() { NOT_BUILT("repairing all furniture"); }
