/*
 * Answers IsItemMarked through NOT_BUILT; one program cannot link this beside ui/ItemFillers.cpp.
 */
#include "core/NotBuilt.h"
#include "ui/ItemFillers.h"

bool IsItemMarked(const cltItem&) { return NOT_BUILT("the items that an event looks for"); }
