// How the server tells what the player has done of his quests.
#pragma once

#include "game/quest/PersonQuestProgress.h"

struct SpecialQuestRecord // quest 0, which the server makes up itself
{
    int32_t step = 0, conditionCount = 0;
    QuestClearCondition conditions[cltQuestStepInfo::kConditions];
    uint32_t timeLimit = 0;
    int32_t unused212 = 0;
    QuestRewardRecord reward{};
};
static_assert(sizeof(SpecialQuestRecord) == 264);

struct PersonQuestPage // GAMEMSG_RESPONSE_PERSON_QUEST
{
    static constexpr int32_t kEntries = 100;

    int32_t owner = 0, unused4 = 0;
    SpecialQuestRecord special;
    QuestProgressEntry entries[kEntries];
    int32_t start = 0;
    uint8_t isLast = 0;
};
static_assert(sizeof(PersonQuestPage) == 5880);

struct QuestUpdate // GAMEMSG_RESPONSE_UPDATEQUEST
{
    int32_t quest = 0;
    QuestProgressEntry entry;
};
static_assert(sizeof(QuestUpdate) == 60);

struct QuestFavorite // GAMEMSG_RESPONSE_SETQUESTFAVORITE
{
    int32_t quest = 0;
    uint8_t on = 0;
};
