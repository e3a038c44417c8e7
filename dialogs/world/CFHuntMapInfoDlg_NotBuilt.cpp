#include "core/NotBuilt.h"
#include "dialogs/world/CFHuntMapInfoDlg.h"

void CFHuntMapInfoDlg::RefreshMap() { NOT_BUILT("CFHuntMapInfoDlg::RefreshMap"); }
bool CFHuntMapInfoDlg::FillItemSlot(bool, CDUIListView*, int32_t, int32_t)
{
    return NOT_BUILT("CFHuntMapInfoDlg::FillItemSlot");
}
