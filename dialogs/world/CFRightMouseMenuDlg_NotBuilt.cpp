/*
 * OpenForHousingChar uses none of its arguments and hands NOT_BUILT a description.
 */
#include "core/NotBuilt.h"
#include "dialogs/world/CFRightMouseMenuDlg.h"

void CFRightMouseMenuDlg::OpenForHousingChar(int32_t, int32_t, int32_t, int32_t, int32_t, bool)
{
    NOT_BUILT("the menu of a guest in a house");
}
