/*
 * Gives RefreshWork a body that just invokes NOT_BUILT with its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/town/CFCSGuildCraft.h"

void CFCSGuildCraft::RefreshWork() { NOT_BUILT("CFCSGuildCraft::RefreshWork"); }
