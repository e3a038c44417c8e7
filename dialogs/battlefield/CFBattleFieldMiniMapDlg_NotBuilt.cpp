/*
 * Answers both map calls with NOT_BUILT and their own names, leaving the arguments unread.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldMiniMapDlg.h"

void CFBattleFieldMiniMapDlg::LoadMap(const void*, int32_t) { NOT_BUILT("CFBattleFieldMiniMapDlg::LoadMap"); }
void CFBattleFieldMiniMapDlg::AddEventPoint(int32_t, int32_t) { NOT_BUILT("CFBattleFieldMiniMapDlg::AddEventPoint"); }
