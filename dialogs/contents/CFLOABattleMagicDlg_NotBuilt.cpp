/*
 * ShowMagic reads neither kind nor animation; it passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFLOABattleMagicDlg.h"

void CFLOABattleMagicDlg::ShowMagic(int32_t, int32_t) { NOT_BUILT("CFLOABattleMagicDlg::ShowMagic"); }
