/*
 * The one method here does nothing but hand its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldContributeDlg.h"

void CFBattleFieldContributeDlg::SetContribution(const void*)
{
    NOT_BUILT("CFBattleFieldContributeDlg::SetContribution");
}
