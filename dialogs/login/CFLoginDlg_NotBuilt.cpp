/*
 * Stands in for the bodies of the login dialog: each method hands its own name to NOT_BUILT, and
 * TakeAction returns what that yields.
 */
#include "core/NotBuilt.h"
#include "dialogs/login/CFLoginDlg.h"

void CFLoginDlg::ReturnToLogin(const char16_t*, bool) { NOT_BUILT("CFLoginDlg::ReturnToLogin"); }
void CFLoginDlg::GetLoginRecord(LoginRecord&) const { NOT_BUILT("CFLoginDlg::GetLoginRecord"); }
int32_t CFLoginDlg::TakeAction() { return NOT_BUILT("CFLoginDlg::TakeAction"); }
void CFLoginDlg::SaveCheckLog() { NOT_BUILT("CFLoginDlg::SaveCheckLog"); }
void CFLoginDlg::ClearAutoLogin() { NOT_BUILT("CFLoginDlg::ClearAutoLogin"); }
