/*
 * Gives the dialog's three methods bodies, so that callers link; each passes just its own name to
 * NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFChatHeroNPCDlg.h"

void CFChatHeroNPCDlg::OpenForNpc(int32_t) { NOT_BUILT("CFChatHeroNPCDlg::OpenForNpc"); }
void CFChatHeroNPCDlg::RefreshMakeSkillInfo() { NOT_BUILT("CFChatHeroNPCDlg::RefreshMakeSkillInfo"); }
void CFChatHeroNPCDlg::RefreshLifeSkillInfo() { NOT_BUILT("CFChatHeroNPCDlg::RefreshLifeSkillInfo"); }
