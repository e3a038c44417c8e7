// News of quests that have become open to the player; the quest alarm window shows them one by one.
#pragma once

#include "core/Lifetime.h"

#include <cstdint>
#include <map>
#include <string>
#include <vector>

class CDUIControl;
class cltQuestManagerOld;

struct QuestAlarm
{
    int32_t corps = 0;
    int32_t quest = 0;
    int32_t value1 = 0, value2 = 0;
    int32_t npcKind = 0;    // his face is shown, else the picture
    std::u16string picture; // its file
    bool isArmed = true;

    void ShowIn(CDUIControl& control) const;
};

class QuestAlarmManager
{
public:
    void LoadQuestAlarmInfo(const cltQuestManagerOld& quests);

    void CheckQuestAlarms();
    void ShowNextQuestAlarm(bool drop); // drop: the first one has been seen
    void RemoveQuestAlarms(int32_t quest);
    void ResetQuestAlarms();                          // for another character
    void SetProgressTold() { isProgressTold = true; } // all pages of it have come
    void RefreshAfterQuestProgress();

private:
    std::map<int32_t, std::vector<QuestAlarm>> alarms; // by corps
    std::multimap<int32_t, QuestAlarm*> pending;       // by the quest's level
    bool isProgressTold = false;                       // until then every quest looks untouched
    Lives ofHero{ LivesFor::Hero, [this] { ResetQuestAlarms(); } };
};
