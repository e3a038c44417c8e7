/*
 * PlaceAll in this form only passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/FEnchantTalismanDlg.h"

void FEnchantTalismanDlg::PlaceAll(const ItemEntry*) { NOT_BUILT("FEnchantTalismanDlg::PlaceAll"); }
