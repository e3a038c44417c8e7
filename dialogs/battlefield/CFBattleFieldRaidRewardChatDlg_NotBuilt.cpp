/*
 * The body only reports its own name; no line is added.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldRaidRewardChatDlg.h"

void CFBattleFieldRaidRewardChatDlg::AddLine(const char16_t*, const char16_t*, Color)
{
    NOT_BUILT("CFBattleFieldRaidRewardChatDlg::AddLine");
}
