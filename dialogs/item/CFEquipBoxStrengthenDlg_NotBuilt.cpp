/*
 * SetCheckedItems ignores its three arguments and only hands its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFEquipBoxStrengthenDlg.h"

void CFEquipBoxStrengthenDlg::SetCheckedItems(int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFEquipBoxStrengthenDlg::SetCheckedItems");
}
