#include "game/world/cltQuestManagerOld.h"

#include "core/NotBuilt.h"

cltQuestRecord* cltQuestManagerOld::GetQuestInfo(int32_t) { return NOT_BUILT("get Quest Info"); }
cltQuestStepInfo* cltQuestManagerOld::FindQuestByKey(int32_t) { return NOT_BUILT("find Quest By Key"); }
cltQuestStepText* cltQuestManagerOld::GetQuestSubRecord(int32_t, int32_t) { return NOT_BUILT("get Quest Sub Record"); }
int32_t cltQuestManagerOld::FindQuestOfUnique(int32_t) const { return NOT_BUILT("find Quest Of Unique"); }
int32_t cltQuestManagerOld::GetStepUnique(int32_t, int32_t) const { return NOT_BUILT("get Step Unique"); }
int32_t cltQuestManagerOld::GetQuestStepUnique(int32_t, int32_t) const { return NOT_BUILT("get Quest Step Unique"); }
int32_t cltQuestManagerOld::FindStepIndex(int32_t, int32_t) const { return NOT_BUILT("find Step Index"); }
const char16_t* cltQuestManagerOld::GetQuestTitle(int32_t) const { return NOT_BUILT("get Quest Title"); }
const char16_t* cltQuestManagerOld::GetGoodbyeText(int32_t) const { return NOT_BUILT("get Goodbye Text"); }
int32_t cltQuestManagerOld::GetFormType(int32_t) const { return NOT_BUILT("get Form Type"); }
bool cltQuestManagerOld::GetFormLocation(int32_t, QuestLocation&) const { return NOT_BUILT("get Form Location"); }
int32_t cltQuestManagerOld::GetNPCGreeting(int32_t) const { return NOT_BUILT("get NPC Greeting"); }
int32_t cltQuestManagerOld::GetQuestFormCount() const { return NOT_BUILT("get Quest Form Count"); }
const QuestForm* cltQuestManagerOld::GetQuestFormAt(int32_t) const { return NOT_BUILT("get Quest Form At"); }
int32_t cltQuestManagerOld::FindQuestNumberByForm(const char16_t*) const
{
    return NOT_BUILT("find Quest Number By Form");
}
const char16_t* cltQuestManagerOld::GetFormNameOfQuest(int32_t) const { return NOT_BUILT("get Form Name Of Quest"); }
bool cltQuestManagerOld::IsKindAllowedForQuest(int32_t, int32_t, bool) const
{
    return NOT_BUILT("is Kind Allowed For Quest");
}
int32_t cltQuestManagerOld::FindListedQuest(int32_t) const { return NOT_BUILT("find Listed Quest"); }
int32_t cltQuestManagerOld::GetNPCQuestList(int32_t, int32_t*) { return NOT_BUILT("get NPC Quest List"); }
int32_t cltQuestManagerOld::GetNPCQuestMark(int32_t) { return NOT_BUILT("get NPC Quest Mark"); }
bool cltQuestManagerOld::DescribeNPCQuestAvailability(int32_t, char16_t*, int32_t)
{
    return NOT_BUILT("describe NPC Quest Availability");
}
bool cltQuestManagerOld::GetQuestStateForDialog(int32_t, cltCharCommon*, int32_t&)
{
    return NOT_BUILT("get Quest State For Dialog");
}
void cltQuestManagerOld::StartNPCConversation(int32_t, int32_t) { NOT_BUILT("start NPC Conversation"); }
void cltQuestManagerOld::UpdateDialogStage() { NOT_BUILT("update Dialog Stage"); }
void cltQuestManagerOld::UpdateQuestDialog() { NOT_BUILT("update Quest Dialog"); }
void cltQuestManagerOld::RefreshQuestDialog() { NOT_BUILT("refresh Quest Dialog"); }
const char16_t* cltQuestManagerOld::GetDialogConversationPage(int32_t, int32_t, int32_t, bool)
{
    return NOT_BUILT("get Dialog Conversation Page");
}
void cltQuestManagerOld::PlayQuestVoice() { NOT_BUILT("play Quest Voice"); }
bool cltQuestManagerOld::DescribeQuestConditions(int32_t, int32_t, int32_t, char16_t*, int32_t)
{
    return NOT_BUILT("describe Quest Conditions");
}
bool cltQuestManagerOld::IsQuestAvailableOn(int32_t, int32_t) const { return NOT_BUILT("is Quest Available On"); }
bool cltQuestManagerOld::DescribeQuestDays(int32_t, char16_t*, int32_t) const
{
    return NOT_BUILT("describe Quest Days");
}
cltQuestInitInfo* cltQuestManagerOld::GetQuestInitInfo() { return NOT_BUILT("get Quest Init Info"); }
void cltQuestManagerOld::ApplyQuestLimits() { NOT_BUILT("apply Quest Limits"); }
void cltQuestManagerOld::WriteQuestInfoReport() { NOT_BUILT("write Quest Info Report"); }
bool cltQuestManagerOld::HasConditionFlag(int32_t, int32_t) const { return NOT_BUILT("has Condition Flag"); }
const char16_t* cltQuestManagerOld::GetStepScript(int32_t, int32_t) const { return NOT_BUILT("get Step Script"); }
void cltQuestManagerOld::OnQuestEvent(int32_t, int32_t, int32_t) { NOT_BUILT("on Quest Event"); }
int32_t cltQuestManagerOld::GetTalkNpc() const { return NOT_BUILT("get Talk Npc"); }
int32_t cltQuestManagerOld::GetTalkQuest() const { return NOT_BUILT("get Talk Quest"); }
int32_t cltQuestManagerOld::GetTalkStep() const { return NOT_BUILT("get Talk Step"); }
void cltQuestManagerOld::SetTalkStep(int32_t) { NOT_BUILT("set Talk Step"); }
int32_t cltQuestManagerOld::GetTalkStage() const { return NOT_BUILT("get Talk Stage"); }
int32_t cltQuestManagerOld::GetTalkPageCount() const { return NOT_BUILT("get Talk Page Count"); }
void cltQuestManagerOld::SetTalkPageCount(int32_t) { NOT_BUILT("set Talk Page Count"); }
int32_t cltQuestManagerOld::GetTalkPage() const { return NOT_BUILT("get Talk Page"); }
void cltQuestManagerOld::SetTalkPage(int32_t) { NOT_BUILT("set Talk Page"); }
