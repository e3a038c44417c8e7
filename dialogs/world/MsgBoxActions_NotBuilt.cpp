/*
 * Answers TakeOutMount with NOT_BUILT's result and ignores the question.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/MsgBoxActions.h"

bool TakeOutMount(const MsgBoxQuestion&) { return NOT_BUILT("a mount from the house's list"); }
