/*
 * Placement adds no line here; it only calls NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "game/item/ItemLines.h"

void ItemLines::Placement() { NOT_BUILT("where a piece of furniture may stand"); }
