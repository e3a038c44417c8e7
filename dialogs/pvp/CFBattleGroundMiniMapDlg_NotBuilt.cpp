/*
 * Load reads neither argument and passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/CFBattleGroundMiniMapDlg.h"

void CFBattleGroundMiniMapDlg::Load(const char16_t*, const void*) { NOT_BUILT("CFBattleGroundMiniMapDlg::Load"); }
