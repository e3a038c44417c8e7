/*
 * Gives the SetItem overload without a picked stack a body that holds only NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFItemNum.h"

void CFItemNum::SetItem(const ItemMoveInfo&, uint16_t) { NOT_BUILT("CFItemNum::SetItem"); }
