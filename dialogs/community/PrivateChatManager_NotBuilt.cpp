/*
 * Placeholder bodies for methods of PrivateChatManager: each hands its own name to NOT_BUILT and
 * does no work on windows or rejected persons itself.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/PrivateChatManager.h"

// The parameters have no names because nothing reads them.
void PrivateChatManager::OnWhisper(const PrivateChatMember&, const char16_t*, int32_t, int32_t, int32_t)
{
    NOT_BUILT("PrivateChatManager::OnWhisper");
}
// The text is written by hand, so whoever renames a method has to change it here too.
void PrivateChatManager::OnRoomOpened(const cltMsg&) { NOT_BUILT("PrivateChatManager::OnRoomOpened"); }
void PrivateChatManager::OnRoomConverted(const cltMsg&) { NOT_BUILT("PrivateChatManager::OnRoomConverted"); }
void PrivateChatManager::OnRoomModeCleared(const cltMsg&) { NOT_BUILT("PrivateChatManager::OnRoomModeCleared"); }
void PrivateChatManager::OnMemberAdded(const cltMsg&) { NOT_BUILT("PrivateChatManager::OnMemberAdded"); }
void PrivateChatManager::OnMemberRemoved(const cltMsg&) { NOT_BUILT("PrivateChatManager::OnMemberRemoved"); }
void PrivateChatManager::OnRoomLine(const cltMsg&) { NOT_BUILT("PrivateChatManager::OnRoomLine"); }
// The answer is whatever NOT_BUILT yields, here as a bool and in FindRejectedId as a number, so it
// has to convert to both.
bool PrivateChatManager::IsRejectedName(const char16_t*) const
{
    return NOT_BUILT("PrivateChatManager::IsRejectedName");
}
int32_t PrivateChatManager::FindRejectedId(const char16_t*) const
{
    return NOT_BUILT("PrivateChatManager::FindRejectedId");
}
bool PrivateChatManager::IsRejectedId(int32_t) const { return NOT_BUILT("PrivateChatManager::IsRejectedId"); }
void PrivateChatManager::ClearRejectEntries() { NOT_BUILT("PrivateChatManager::ClearRejectEntries"); }
