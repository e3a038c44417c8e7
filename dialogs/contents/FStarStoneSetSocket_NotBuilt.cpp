/*
 * ApplyResult takes nothing from the item and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/FStarStoneSetSocket.h"

void FStarStoneSetSocket::ApplyResult(const ItemEntry&) { NOT_BUILT("FStarStoneSetSocket::ApplyResult"); }
