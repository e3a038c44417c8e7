/*
 * Placeholder bodies for members of the cash package board: each hands its own qualified name to
 * NOT_BUILT and does nothing else. Parameters have no names because no body reads them, and none
 * of the board's fields is touched here, so what a call leads to is decided by that macro alone.
 */
#include "core/NotBuilt.h"
#include "dialogs/event/CFPackageCashPackDlg.h"

void CFPackageCashPackDlg::SetPackage(int32_t) { NOT_BUILT("CFPackageCashPackDlg::SetPackage"); }
void CFPackageCashPackDlg::RequestOpenBoard() { NOT_BUILT("CFPackageCashPackDlg::RequestOpenBoard"); }
void CFPackageCashPackDlg::RequestReset() { NOT_BUILT("CFPackageCashPackDlg::RequestReset"); }
void CFPackageCashPackDlg::OnGetItem(const cltMsg&) { NOT_BUILT("CFPackageCashPackDlg::OnGetItem"); }
void CFPackageCashPackDlg::OnOpenBoard(const cltMsg&) { NOT_BUILT("CFPackageCashPackDlg::OnOpenBoard"); }
void CFPackageCashPackDlg::ClearBoard() { NOT_BUILT("CFPackageCashPackDlg::ClearBoard"); }
void CFPackageCashPackDlg::EnableButtons(bool) { NOT_BUILT("CFPackageCashPackDlg::EnableButtons"); }
void CFPackageCashPackDlg::RefreshSourceItem() { NOT_BUILT("CFPackageCashPackDlg::RefreshSourceItem"); }
void CFPackageCashPackDlg::SetGainedItem(int32_t, int32_t) { NOT_BUILT("CFPackageCashPackDlg::SetGainedItem"); }
void CFPackageCashPackDlg::SetGainNotice(int32_t, const char16_t*, int32_t)
{
    NOT_BUILT("CFPackageCashPackDlg::SetGainNotice");
}
