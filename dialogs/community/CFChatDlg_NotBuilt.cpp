#include "core/NotBuilt.h"
#include "dialogs/community/CFChatDlg.h"

void CFChatDlg::AddChat(const char16_t*, int32_t, const char16_t*, int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFChatDlg::AddChat");
}
void CFChatDlg::AddSystemLine(const char16_t*, const char16_t*, int32_t) { NOT_BUILT("CFChatDlg::AddSystemLine"); }
void CFChatDlg::AddNotice(const char16_t*, const char16_t*, bool, bool) { NOT_BUILT("CFChatDlg::AddNotice"); }
void CFChatDlg::SelectChannel(int32_t, bool) { NOT_BUILT("CFChatDlg::SelectChannel"); }
void CFChatDlg::InitTabs() { NOT_BUILT("CFChatDlg::InitTabs"); }
void CFChatDlg::RefreshTabs(int32_t) { NOT_BUILT("CFChatDlg::RefreshTabs"); }
void CFChatDlg::ApplyChatOption(uint32_t, uint32_t) { NOT_BUILT("CFChatDlg::ApplyChatOption"); }
uint32_t CFChatDlg::GetChannelFilter() const { return NOT_BUILT("CFChatDlg::GetChannelFilter"); }
void CFChatDlg::SetChannelFilter(uint32_t) { NOT_BUILT("CFChatDlg::SetChannelFilter"); }
uint32_t CFChatDlg::GetSystemFilter() const { return NOT_BUILT("CFChatDlg::GetSystemFilter"); }
void CFChatDlg::SetSystemFilter(uint32_t) { NOT_BUILT("CFChatDlg::SetSystemFilter"); }
bool CFChatDlg::IsEmoticonImageOn() const { return NOT_BUILT("CFChatDlg::IsEmoticonImageOn"); }
void CFChatDlg::SetEmoticonImage(bool) { NOT_BUILT("CFChatDlg::SetEmoticonImage"); }
void CFChatDlg::SetLinesMarked(bool) { NOT_BUILT("CFChatDlg::SetLinesMarked"); }
void CFChatDlg::OpenInput() { NOT_BUILT("CFChatDlg::OpenInput"); }
void CFChatDlg::FocusChatInput() { NOT_BUILT("CFChatDlg::FocusChatInput"); }
void CFChatDlg::InsertEmoticon(const char16_t*) { NOT_BUILT("CFChatDlg::InsertEmoticon"); }
void CFChatDlg::SetContinentMap(int32_t) { NOT_BUILT("CFChatDlg::SetContinentMap"); }
CFGuildCraftChat* CFChatDlg::GetGuildCraftChat() const { return NOT_BUILT("CFChatDlg::GetGuildCraftChat"); }
