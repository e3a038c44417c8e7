/*
 * Gives the AddCraftLine overload a body that only reports NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFGuildCraftChat.h"

void CFGuildCraftChat::AddCraftLine(const char16_t*, int32_t) { NOT_BUILT("CFGuildCraftChat::AddCraftLine"); }
