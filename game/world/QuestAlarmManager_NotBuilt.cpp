/*
 * Gives the alarm queue's five operations bodies of NOT_BUILT alone; nothing is returned, and
 * neither the drop flag nor the quest number is read.
 */
#include "game/world/QuestAlarmManager.h"

#include "core/NotBuilt.h"

void QuestAlarmManager::ShowNextQuestAlarm(bool) { NOT_BUILT("show Next Quest Alarm"); }
void QuestAlarmManager::CheckQuestAlarms() { NOT_BUILT("check Quest Alarms"); }
void QuestAlarmManager::RemoveQuestAlarms(int32_t) { NOT_BUILT("remove Quest Alarms"); }
void QuestAlarmManager::ResetQuestAlarms() { NOT_BUILT("reset Quest Alarms"); }
void QuestAlarmManager::RefreshAfterQuestProgress() { NOT_BUILT("refresh After Quest Progress"); }
