/*
 * Its one method does nothing but report guild quests through NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/town/CFGuild_MemberMenuDlg.h"

void CFGuild_MemberMenuDlg::AskForQuest() { NOT_BUILT("guild quests"); }
