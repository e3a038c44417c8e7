/*
 * ApplyResult leaves the item unread and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/FStarStoneInitSocket.h"

void FStarStoneInitSocket::ApplyResult(const ItemEntry&) { NOT_BUILT("FStarStoneInitSocket::ApplyResult"); }
