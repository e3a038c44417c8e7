/*
 * Holds a four-argument ShowFor whose body only calls NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFSolEquipItemPopupDlg.h"

void CFSolEquipItemPopupDlg::ShowFor(int32_t, int32_t, int32_t, CDUIListView*)
{
    NOT_BUILT("CFSolEquipItemPopupDlg::ShowFor");
}
