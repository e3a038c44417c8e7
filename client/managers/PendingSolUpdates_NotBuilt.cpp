/*
 * Both members pass a label to NOT_BUILT and return nothing.
 */
#include "client/managers/PendingSolUpdates.h"

#include "core/NotBuilt.h"

void PendingSolUpdates::OnAutoLeveling(const cltMsg&) { NOT_BUILT("on auto leveling"); }

void PendingSolUpdates::Action() { NOT_BUILT("action"); }
