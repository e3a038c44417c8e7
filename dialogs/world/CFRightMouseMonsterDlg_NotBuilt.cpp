/*
 * OpenInHouse uses none of its arguments and hands NOT_BUILT a description.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFRightMouseMonsterDlg.h"

void CFRightMouseMonsterDlg::OpenInHouse(int32_t, int32_t, int32_t, int32_t, bool)
{
    NOT_BUILT("the menu of who lives in a house");
}
