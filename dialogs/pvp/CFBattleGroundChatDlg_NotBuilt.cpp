/*
 * AddRecord ignores its arguments and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBattleGroundChatDlg.h"

void CFBattleGroundChatDlg::AddRecord(const void*, int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFBattleGroundChatDlg::AddRecord");
}
