/*
 * Answers the reward call with NOT_BUILT, leaving the record unread.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldNormalScoreBoardDlg.h"

void CFBattleFieldNormalScoreBoardDlg::SetRewardInfo(const void*)
{
    NOT_BUILT("CFBattleFieldNormalScoreBoardDlg::SetRewardInfo");
}
