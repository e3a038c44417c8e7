/*
 * The help lookups return what NOT_BUILT yields as pointers; ShowItemHelp, a free function, only
 * calls it.
 */
#include "client/present/cltItemHelpManager.h"

#include "core/NotBuilt.h"

const char16_t* cltItemHelpManager::GetHelpText(int32_t, int32_t) const { return NOT_BUILT("get help text"); }

ItemHelpEntry* cltItemHelpManager::CheckHelp(int32_t, int32_t) { return NOT_BUILT("check help"); }

void ShowItemHelp(int32_t, int32_t) { NOT_BUILT("show item help"); }
