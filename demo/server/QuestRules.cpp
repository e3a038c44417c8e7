// Quests: the server knows how far each player is, and what an answer is worth.
#include "demo/server/QuestRules.h"

#include "core/Case.h"
#include "demo/server/Rules.h"
#include "demo/world/Quests.h"
#include "game/world/QuestMessages.h"
#include "net/GameMsg.h"
#include "net/records/PersonState.h"
#include "net/records/QuestStatus.h"
#include "net/records/QuestTalk.h"

#include <algorithm>

static constexpr int32_t kFirstSlot = 0;

static const demo::Quest* FindQuest(int32_t quest)
{
    const auto quests = demo::GetQuests();
    const auto found = std::ranges::find(quests, quest, &demo::Quest::quest);
    return found == quests.end() ? nullptr : &*found;
}

static void Tell(GamePeer& player, int32_t quest)
{
    player.Send(GAMEMSG_RESPONSE_UPDATEQUEST, QuestUpdate{ .quest = quest, .entry = player.quests[quest] });
}

void TellQuests(GamePeer& player)
{
    for (int32_t start = 0; start < PersonQuestProgress::kQuests; start += PersonQuestPage::kEntries)
    {
        PersonQuestPage page;
        page.start = start;
        page.isLast = start + PersonQuestPage::kEntries >= PersonQuestProgress::kQuests;
        for (const auto& [quest, entry] : player.quests)
            if (quest >= start && quest < start + PersonQuestPage::kEntries)
                page.entries[quest - start] = entry;
        player.Send(GAMEMSG_RESPONSE_PERSON_QUEST, page);
    }
}

static void GoOn(GamePeer& player, const QuestGoingRequest& request)
{
    const demo::Quest* const quest = FindQuest(request.quest);
    if (!quest || quest->step != request.step)
        return;
    QuestProgressEntry& entry = player.quests[quest->quest];
    const bool isDone = entry.doneSteps >> kFirstSlot & 1;
    if (request.stage == QuestGoingRequest::Accept && !entry.currentStep && !isDone)
    {
        entry.currentStep = quest->step;
        entry.stage = QuestProgressEntry::UnderWay;
        entry.conditions[0] = { .kind = int16_t(quest->conditionKind), .value = 0, .count = 0 };
    }
    else if (request.stage == QuestGoingRequest::Complete && entry.stage == QuestProgressEntry::UnderWay)
    {
        const std::u16string_view answer(
            request.answer, std::find(request.answer, std::end(request.answer), u'\0') - request.answer);
        if (quest->answer ? !EqualNoCase(answer, std::u16string_view(quest->answer)) : entry.conditions[0].count < 1)
            return;
        entry.stage = QuestProgressEntry::Complete;
    }
    else if (request.stage == QuestGoingRequest::Finish && entry.stage == QuestProgressEntry::Complete)
    {
        entry = {};
        entry.doneSteps = 1 << kFirstSlot;
        player.money += quest->money;
        player.Send(GAMEMSG_RESPONSE_CHANGEMONEY, MoneyChange{ .money = player.money, .amount = quest->money });
    }
    else
        return;
    Tell(player, quest->quest);
}
ON_REQUEST(QuestGoingRequest::kType, GoOn);

static void GiveUp(GamePeer& player, const CancelQuestRequest& request)
{
    const auto entry = player.quests.find(request.quest);
    if (entry == player.quests.end() || entry->second.currentStep != request.step)
        return;
    entry->second.currentStep = 0;
    entry->second.stage = 0;
    Tell(player, request.quest);
}
ON_REQUEST(CancelQuestRequest::kType, GiveUp);

// The client tells what the player did; a condition that counts nothing is met at once.
static void CountCondition(GamePeer& player, const QuestStatusRequest& request)
{
    const auto entry = player.quests.find(request.quest);
    if (entry == player.quests.end() || entry->second.currentStep != request.step ||
        entry->second.conditions[0].kind != request.conditionKind)
        return;
    entry->second.conditions[0].count++;
    Tell(player, request.quest);
}
ON_REQUEST(QuestStatusRequest::kType, CountCondition);
