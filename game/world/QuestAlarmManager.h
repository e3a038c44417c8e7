// The queue of quest news that the quest alarm window shows one by one.
#pragma once

#include <cstdint>

class QuestAlarmManager
{
public:
    void ShowNextQuestAlarm(bool drop);
    void CheckQuestAlarms();
    void RemoveQuestAlarms(int32_t quest);
    void ResetQuestAlarms();
    void RefreshAfterQuestProgress();
};
