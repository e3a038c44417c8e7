#include "core/NotBuilt.h"
#include "dialogs/world/CFShortCutMenuDlg.h"

void CFShortCutMenuDlg::SetMenuNotify(int32_t, bool) { NOT_BUILT("CFShortCutMenuDlg::SetMenuNotify"); }
bool CFShortCutMenuDlg::GetButtonPos(int32_t, int32_t&, int32_t&) const
{
    return NOT_BUILT("CFShortCutMenuDlg::GetButtonPos");
}
int32_t CFShortCutMenuDlg::GetButtonWidth() const { return NOT_BUILT("CFShortCutMenuDlg::GetButtonWidth"); }
int32_t CFShortCutMenuDlg::GetButtonHeight() const { return NOT_BUILT("CFShortCutMenuDlg::GetButtonHeight"); }
bool CFShortCutMenuDlg::IsButtonShown(int32_t) const { return NOT_BUILT("CFShortCutMenuDlg::IsButtonShown"); }
bool CFShortCutMenuDlg::IsButtonVisible(int32_t) const { return NOT_BUILT("CFShortCutMenuDlg::IsButtonVisible"); }
bool CFShortCutMenuDlg::IsButtonPressed(int32_t) const { return NOT_BUILT("CFShortCutMenuDlg::IsButtonPressed"); }
void CFShortCutMenuDlg::SetButtonBlink(int32_t, bool) { NOT_BUILT("CFShortCutMenuDlg::SetButtonBlink"); }
void CFShortCutMenuDlg::SetButtonToolTip(int32_t, const char16_t*) { NOT_BUILT("CFShortCutMenuDlg::SetButtonToolTip"); }
void CFShortCutMenuDlg::ShowItemMessage(int32_t, int32_t) { NOT_BUILT("CFShortCutMenuDlg::ShowItemMessage"); }
void CFShortCutMenuDlg::UpdateBattleCount() { NOT_BUILT("CFShortCutMenuDlg::UpdateBattleCount"); }
void CFShortCutMenuDlg::SetServerMissionPercent(int32_t) { NOT_BUILT("CFShortCutMenuDlg::SetServerMissionPercent"); }
void CFShortCutMenuDlg::SetAuctionPressed(bool) { NOT_BUILT("CFShortCutMenuDlg::SetAuctionPressed"); }
void CFShortCutMenuDlg::RunButtonStep(int32_t, bool) { NOT_BUILT("CFShortCutMenuDlg::RunButtonStep"); }
void CFShortCutMenuDlg::ShowBasicButtons() { NOT_BUILT("CFShortCutMenuDlg::ShowBasicButtons"); }
void CFShortCutMenuDlg::ShowBasicButtonsWithStage() { NOT_BUILT("CFShortCutMenuDlg::ShowBasicButtonsWithStage"); }
void CFShortCutMenuDlg::ShowFriendButtonOnly() { NOT_BUILT("CFShortCutMenuDlg::ShowFriendButtonOnly"); }
void CFShortCutMenuDlg::RestoreButtons() { NOT_BUILT("CFShortCutMenuDlg::RestoreButtons"); }
