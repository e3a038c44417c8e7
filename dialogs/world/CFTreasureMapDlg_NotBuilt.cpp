/*
 * Gives the three methods of the treasure map bodies that ignore their arguments and only pass
 * their own names to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFTreasureMapDlg.h"

void CFTreasureMapDlg::ShowTreasure(int64_t, int64_t, int32_t, int32_t) { NOT_BUILT("CFTreasureMapDlg::ShowTreasure"); }
void CFTreasureMapDlg::ShowWaitTime(int64_t) { NOT_BUILT("CFTreasureMapDlg::ShowWaitTime"); }
void CFTreasureMapDlg::ShowNoTreasure() { NOT_BUILT("CFTreasureMapDlg::ShowNoTreasure"); }
