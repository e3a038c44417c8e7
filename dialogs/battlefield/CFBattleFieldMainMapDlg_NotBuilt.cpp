/*
 * Gives the member functions of the battlefield's main map dialog bodies made of nothing but
 * NOT_BUILT, to which each passes its own qualified name. The parameters are left unnamed because
 * no body reads them, so coordinates, times and text handed in here have no effect on the dialog.
 * No function calls another or touches a field, so these definitions ask for no order of calls.
 * The names are plain string literals, so renaming a function means changing its string by hand as
 * well.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldMainMapDlg.h"

void CFBattleFieldMainMapDlg::LoadMap(const void*, int32_t) { NOT_BUILT("CFBattleFieldMainMapDlg::LoadMap"); }
void CFBattleFieldMainMapDlg::SetMapIcon(int32_t, bool, int32_t, int32_t, bool, int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFBattleFieldMainMapDlg::SetMapIcon");
}
void CFBattleFieldMainMapDlg::AddFlagMark(int32_t, int32_t) { NOT_BUILT("CFBattleFieldMainMapDlg::AddFlagMark"); }
void CFBattleFieldMainMapDlg::RemoveFlagMark(int32_t, int32_t) { NOT_BUILT("CFBattleFieldMainMapDlg::RemoveFlagMark"); }
void CFBattleFieldMainMapDlg::SetCountdown(uint32_t, uint32_t) { NOT_BUILT("CFBattleFieldMainMapDlg::SetCountdown"); }
void CFBattleFieldMainMapDlg::ClearStrategicPosition() { NOT_BUILT("CFBattleFieldMainMapDlg::ClearStrategicPosition"); }
void CFBattleFieldMainMapDlg::ShowFocusMark(int32_t, int32_t) { NOT_BUILT("CFBattleFieldMainMapDlg::ShowFocusMark"); }
void CFBattleFieldMainMapDlg::SetStrategicText(const char16_t*)
{
    NOT_BUILT("CFBattleFieldMainMapDlg::SetStrategicText");
}
void CFBattleFieldMainMapDlg::HideChildPopUps() { NOT_BUILT("CFBattleFieldMainMapDlg::HideChildPopUps"); }
void CFBattleFieldMainMapDlg::AddEventPoint(int32_t, int32_t) { NOT_BUILT("CFBattleFieldMainMapDlg::AddEventPoint"); }
void CFBattleFieldMainMapDlg::SetTriggerPoint(int32_t, int32_t, uint32_t)
{
    NOT_BUILT("CFBattleFieldMainMapDlg::SetTriggerPoint");
}
void CFBattleFieldMainMapDlg::HideIdleIcons() { NOT_BUILT("CFBattleFieldMainMapDlg::HideIdleIcons"); }
void CFBattleFieldMainMapDlg::SetIconsEnabled(bool) { NOT_BUILT("CFBattleFieldMainMapDlg::SetIconsEnabled"); }
