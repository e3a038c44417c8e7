/*
 * Reports through NOT_BUILT for the facility window's header, its rows and the choice of facility.
 * Each function passes its own name and does nothing else; the arguments, the message included,
 * are not read.
 */
#include "core/NotBuilt.h"
#include "dialogs/housing/CHouseFacilityDlg.h"

void CHouseFacilityDlg::SetFacilityIndex(int32_t) { NOT_BUILT("CHouseFacilityDlg::SetFacilityIndex"); }
void CHouseFacilityDlg::SetFacilityHeader(int32_t, int32_t, int64_t, int64_t, float)
{
    NOT_BUILT("CHouseFacilityDlg::SetFacilityHeader");
}
void CHouseFacilityDlg::ResetFacilityRows() { NOT_BUILT("CHouseFacilityDlg::ResetFacilityRows"); }
void CHouseFacilityDlg::SetFacilityRow(int32_t, int32_t, float, int32_t)
{
    NOT_BUILT("CHouseFacilityDlg::SetFacilityRow");
}
void CHouseFacilityDlg::FillFacilityRows(const cltMsg&) { NOT_BUILT("CHouseFacilityDlg::FillFacilityRows"); }
