/*
 * Answers GetGuildCraftChat through NOT_BUILT, with a text naming the craft chat.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFChatDlg.h"

CFGuildCraftChat* CFChatDlg::GetGuildCraftChat() const { return NOT_BUILT("the guild's craft chat"); }
