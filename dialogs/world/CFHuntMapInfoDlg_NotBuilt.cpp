/*
 * Passes a description of the slot to NOT_BUILT and returns its result.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFHuntMapInfoDlg.h"

bool CFHuntMapInfoDlg::FillItemSlot(bool, CDUIListView*, int32_t, int32_t)
{
    return NOT_BUILT("the key item of a hunting ground");
}
