/*
 * Gives the OpenRecipe overload with three numbers a body that holds only NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFItemcombinationDlg.h"

void CFItemcombinationDlg::OpenRecipe(int32_t, int32_t, int32_t) { NOT_BUILT("CFItemcombinationDlg::OpenRecipe"); }
