/*
 * Reports through NOT_BUILT when the facility menu is to open.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CHouseFacility_RightclickDlg.h"

void CHouseFacility_RightclickDlg::OpenFacilityMenu(int32_t)
{
    NOT_BUILT("CHouseFacility_RightclickDlg::OpenFacilityMenu");
}
