#include "game/world/cltQuestManagerOld.h"

#include "core/NotBuilt.h"

int32_t cltQuestManagerOld::FindListedQuest(int32_t) const { return NOT_BUILT("who gives a quest"); }
int32_t cltQuestManagerOld::GetNPCQuestList(int32_t, int32_t*) { return NOT_BUILT("quests that a character offers"); }
int32_t cltQuestManagerOld::GetNPCQuestMark(int32_t) { return NOT_BUILT("quest marks"); }
bool cltQuestManagerOld::DescribeNPCQuestAvailability(int32_t, char16_t*, size_t)
{
    return NOT_BUILT("quest availability text");
}
bool cltQuestManagerOld::GetQuestStateForDialog(int32_t, cltCharCommon*, int32_t&)
{
    return NOT_BUILT("quest state in the talk");
}
void cltQuestManagerOld::StartNPCConversation(int32_t, int32_t) { NOT_BUILT("quest talk"); }
void cltQuestManagerOld::UpdateDialogStage() { NOT_BUILT("stage of the quest talk"); }
void cltQuestManagerOld::UpdateQuestDialog() { NOT_BUILT("quest window"); }
void cltQuestManagerOld::RefreshQuestDialog() { NOT_BUILT("quest window"); }
const char16_t* cltQuestManagerOld::GetDialogConversationPage(int32_t, int32_t, int32_t, bool)
{
    return NOT_BUILT("pages of the quest talk");
}
void cltQuestManagerOld::PlayQuestVoice() { NOT_BUILT("quest voices"); }
void cltQuestManagerOld::OnQuestEvent(int32_t, int32_t, int32_t) { NOT_BUILT("quest events"); }
