/*
 * Holds one method that just runs NOT_BUILT with its name.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFGMEventVillageDefenceDlg.h"

void CFGMEventVillageDefenceDlg::SetDefencePercent(int32_t)
{
    NOT_BUILT("CFGMEventVillageDefenceDlg::SetDefencePercent");
}
