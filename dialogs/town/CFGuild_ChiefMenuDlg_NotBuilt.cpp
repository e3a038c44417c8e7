#include "core/NotBuilt.h"
#include "dialogs/town/CFGuild_ChiefMenuDlg.h"

void CFGuild_ChiefMenuDlg::ShowMenu(int32_t, int32_t, int32_t) { NOT_BUILT("CFGuild_ChiefMenuDlg::ShowMenu"); }
void CFGuild_ChiefMenuDlg::RefreshMemberList() { NOT_BUILT("CFGuild_ChiefMenuDlg::RefreshMemberList"); }
void CFGuild_ChiefMenuDlg::SetApplicants(const void*) { NOT_BUILT("CFGuild_ChiefMenuDlg::SetApplicants"); }
void CFGuild_ChiefMenuDlg::OnBoardRegistered(int32_t, int32_t, const char16_t*)
{
    NOT_BUILT("CFGuild_ChiefMenuDlg::OnBoardRegistered");
}
void CFGuild_ChiefMenuDlg::OnGuildBuffInfo(int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFGuild_ChiefMenuDlg::OnGuildBuffInfo");
}
