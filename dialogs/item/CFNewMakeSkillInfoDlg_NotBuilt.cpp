/*
 * Stands in for opening the dialog at one product.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFNewMakeSkillInfoDlg.h"

void CFNewMakeSkillInfoDlg::OpenForProduct(int32_t) { NOT_BUILT("CFNewMakeSkillInfoDlg::OpenForProduct"); }
