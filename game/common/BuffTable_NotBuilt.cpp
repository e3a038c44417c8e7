/*
 * RefreshBuffDialogs does nothing here but invoke NOT_BUILT, ignoring its argument.
 */
#include "core/NotBuilt.h"
#include "game/common/BuffTable.h"

void RefreshBuffDialogs(bool) { NOT_BUILT("buff dialogs"); }
