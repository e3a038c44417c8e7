// Quests: the server knows how far each player is, and what an answer is worth.
#include "demo/server/QuestRules.h"

#include "core/Case.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Counters.h"
#include "demo/server/Rules.h"
#include "demo/server/Travel.h"
#include "demo/server/Villagers.h"
#include "demo/world/Packs.h"
#include "demo/world/Quests.h"
#include "game/quest/QuestMessages.h"
#include "net/GameMsg.h"
#include "net/records/QuestStatus.h"
#include "net/records/QuestTalk.h"
#include "net/records/Travel.h"

#include <algorithm>

static const demo::Quest* FindQuest(int32_t quest)
{
    const auto quests = demo::GetQuests();
    const auto found = std::ranges::find(quests, quest, &demo::Quest::quest);
    return found == quests.end() ? nullptr : &*found;
}

// The result points into quest.steps, and callers subtract the start of the steps to get the slot,
// which is the bit of the step in doneSteps. Reordering the steps of a quest would thus change
// what players have done.
static const demo::QuestStep* FindStep(const demo::Quest& quest, int32_t step)
{
    const auto found = std::ranges::find(quest.steps, step, &demo::QuestStep::number);
    return found == quest.steps.end() ? nullptr : &*found;
}

// Looks through all quests, because a step is asked for by number alone and the one it follows may
// belong to another quest. For the second step the slot is 1, so doneSteps of binary 10 gives 1.
// It uses find, so that asking does not begin an entry.
static bool IsDone(const GamePeer& player, int32_t step)
{
    auto& entries = StateOf<BegunQuests>(player).entries;
    for (const demo::Quest& quest : demo::GetQuests())
        if (const demo::QuestStep* const found = FindStep(quest, step))
        {
            const auto entry = entries.find(quest.quest);
            return entry != entries.end() && entry->second.doneSteps >> (found - quest.steps.data()) & 1;
        }
    return false;
}

static void Tell(GamePeer& player, int32_t quest)
{
    // The brackets add an empty entry for a quest that has none, so callers pass numbers that are
    // known already.
    player.Send(GAMEMSG_RESPONSE_UPDATEQUEST,
        QuestUpdate{ .quest = quest, .entry = StateOf<BegunQuests>(player).entries[quest] });
}

// Goes through the whole range of quest numbers page by page, and sends pages without entries too;
// the client knows from isLast that it has them all. Within a page, an entry stands at its number
// minus start.
void TellQuests(GamePeer& player, uint16_t answer)
{
    for (int32_t start = 0; start < PersonQuestProgress::kQuests; start += PersonQuestPage::kEntries)
    {
        PersonQuestPage page;
        page.start = start;
        page.isLast = start + PersonQuestPage::kEntries >= PersonQuestProgress::kQuests;
        for (const auto& [quest, entry] : StateOf<BegunQuests>(player).entries)
            if (quest >= start && quest < start + PersonQuestPage::kEntries)
                page.entries[quest - start] = entry;
        player.Send(answer, page);
    }
}

static void TellOwnQuests(GamePeer& player) { TellQuests(player, GAMEMSG_RESPONSE_PERSON_QUEST); }
ON_ENTRY(TellOwnQuests);

// --- A step from its offer to its reward -----------------------------------------------------------------------------

static void Begin(QuestProgressEntry& entry, const demo::QuestStep& step)
{
    entry.currentStep = step.number;
    entry.stage = QuestProgressEntry::UnderWay;
    // Conditions stand in the same slots as the goals. Those without a key are emptied too, so no
    // count is left from a step that was given up.
    for (size_t i = 0; i < std::size(step.goals); i++)
        entry.conditions[i] = step.goals[i].key ? QuestConditionProgress{ .kind = int16_t(step.goals[i].condition),
            .value = int16_t(step.goals[i].number) }
                                                : QuestConditionProgress();
}

// A quiz is judged by the answer sent now and things by what the bag holds now; other goals go by
// the count that CountCondition and CountKills have kept, or are met at once when they have no
// key.
static bool IsGoalMet(const GamePeer& player, const demo::QuestStep& step, const QuestProgressEntry& entry, size_t goal,
    std::u16string_view answer)
{
    const demo::QuestGoal& wanted = step.goals[goal];
    switch (wanted.condition)
    {
        case QuestCondition::QUIZ: return EqualNoCase(answer, std::u16string_view(step.answer));
        case QuestCondition::ITEM: return CountIn(player.bag, wanted.number) >= wanted.count;
        default: return !wanted.key || entry.conditions[goal].count >= wanted.count;
    }
}

// What was asked for is handed over, and the reward with it. Everything or nothing.
static bool Reward(GamePeer& player, const demo::QuestStep& step, int32_t choice)
{
    // A first choice with an item means that the player must pick one. The number comes from the
    // client, so its range is checked before it is used as an index.
    const bool mustChoose = step.choices[0].item != 0;
    if (mustChoose && (choice < 0 || choice >= demo::QuestStep::kChoices || !step.choices[choice].item))
        return false;
    GamePeer::Bag bag = player.bag;
    // On a copy of the bag, and before the gifts go in, so that what is handed over can make room
    // for them. A failure leaves the bag as it was.
    for (const demo::QuestGoal& goal : step.goals)
        if (goal.key && goal.condition == QuestCondition::ITEM && !TakeOut(bag, goal.number, goal.count))
            return false;
    for (const demo::QuestGift& gift : { step.gift, mustChoose ? step.choices[choice] : demo::QuestGift() })
        if (gift.item && !PutInto(bag, MakeThing(gift.item, gift.count)))
            return false;
    SetBag(player, bag, kGiven);
    ChangeMoney(player, step.money);
    return true;
}

static void GoOn(GamePeer& player, const QuestGoingRequest& request)
{
    constexpr int32_t kEarshot = 15; // tiles: who gave it wants to hear of it; slow machines see him late
    const demo::Quest* const quest = FindQuest(request.quest);
    const demo::QuestStep* const step = quest ? FindStep(*quest, request.step) : nullptr;
    // Unknown quests and steps end here, before the brackets below could add an entry for them.
    if (!step || !IsNearVillager(player, quest->giverKind, kEarshot))
        return;
    QuestProgressEntry& entry = StateOf<BegunQuests>(player).entries[quest->quest];
    const auto slot = uint32_t(step - quest->steps.data());
    // Open means not done yet, and the step it follows, if any, is done. The slot must stay below
    // 32, the bits of the mask.
    const bool isOpen = !(entry.doneSteps >> slot & 1) && (!step->follows || IsDone(player, step->follows));
    // One step of a quest at a time: Accept needs an entry without a current step. Complete then
    // pays the reward, and Finish books the step as done; a request out of this order changes
    // nothing and gets no answer.
    if (request.stage == QuestGoingRequest::Accept && !entry.currentStep && isOpen)
        Begin(entry, *step);
    else if (request.stage == QuestGoingRequest::Complete && entry.currentStep == step->number &&
             entry.stage == QuestProgressEntry::UnderWay)
    {
        for (size_t i = 0; i < std::size(step->goals); i++)
            if (!IsGoalMet(player, *step, entry, i, request.answer))
                return;
        // If the reward does not fit, the step stays under way, and the player can try again with
        // more room.
        if (!Reward(player, *step, request.choice))
            return;
        // A second Complete now fails the test for UnderWay, so the reward is paid once.
        entry.stage = QuestProgressEntry::Complete;
        CountToday(player, u"QUESTEXP");
    }
    else if (request.stage == QuestGoingRequest::Finish && entry.currentStep == step->number &&
             entry.stage == QuestProgressEntry::Complete)
    {
        // Both are saved before the entry is emptied for the next step. With the first step done
        // and this one in slot 1, binary 01 becomes 11.
        const uint32_t done = entry.doneSteps | 1u << slot;
        const uint8_t favorite = entry.favorite;
        entry = {};
        entry.doneSteps = done;
        entry.favorite = favorite;
    }
    else
        return;
    Tell(player, quest->quest);
}
ON_REQUEST(QuestGoingRequest::kType, GoOn);

static void GiveUp(GamePeer& player, const CancelQuestRequest& request)
{
    auto& entries = StateOf<BegunQuests>(player).entries;
    const auto entry = entries.find(request.quest);
    // A completed step cannot be given up, since its reward is paid and only Finish is left. Steps
    // done earlier stay done.
    if (entry == entries.end() || entry->second.currentStep != request.step ||
        entry->second.stage == QuestProgressEntry::Complete)
        return;
    entry->second.currentStep = 0;
    entry->second.stage = 0;
    Tell(player, request.quest);
}
ON_REQUEST(CancelQuestRequest::kType, GiveUp);

static void MarkFavorite(GamePeer& player, const FavoriteQuestRequest& request)
{
    // A quest may be a favorite before it has begun, which adds an entry; this test keeps unknown
    // numbers out.
    if (!FindQuest(request.quest))
        return;
    StateOf<BegunQuests>(player).entries[request.quest].favorite = request.on != 0;
    player.Send(GAMEMSG_RESPONSE_SETQUESTFAVORITE, QuestFavorite{ .quest = request.quest, .on = request.on });
}
ON_REQUEST(FavoriteQuestRequest::kType, MarkFavorite);

// --- What counts -----------------------------------------------------------------------------------------------------

// The client tells of what only it sees: windows that were opened, people who were greeted.
static void CountCondition(GamePeer& player, const QuestStatusRequest& request)
{
    auto& entries = StateOf<BegunQuests>(player).entries;
    const demo::Quest* const quest = FindQuest(request.quest);
    const demo::QuestStep* const step = quest ? FindStep(*quest, request.step) : nullptr;
    const auto entry = entries.find(request.quest);
    if (!step || entry == entries.end() || entry->second.currentStep != request.step)
        return;
    for (size_t i = 0; i < std::size(step->goals); i++)
    {
        const demo::QuestGoal& goal = step->goals[i];
        QuestConditionProgress& progress = entry->second.conditions[i];
        // Just these two kinds are counted on the client's word; kills are counted by CountKills,
        // and things are looked up in the bag.
        const bool isOfClient =
            goal.condition == QuestCondition::OPENWORLDMAP || goal.condition == QuestCondition::GONPC;
        // The kind is narrowed as in Begin, to match what the client was told. Counting stops at
        // the goal, so repeated messages add nothing.
        if (goal.key && isOfClient && int16_t(goal.condition) == request.conditionKind && progress.count < goal.count)
        {
            progress.count++;
            Tell(player, request.quest);
        }
    }
}
ON_REQUEST(QuestStatusRequest::kType, CountCondition);

static void CountKills(GamePeer& player, CharId enemy, bool isWon)
{
    // Only foes that are packs on the road count, and only after a victory.
    const auto* const pack = std::ranges::find(demo::kPacks, enemy, &demo::Pack::charId);
    if (!isWon || pack == std::end(demo::kPacks))
        return;
    for (auto& [number, entry] : StateOf<BegunQuests>(player).entries)
    {
        const demo::Quest* const quest = FindQuest(number);
        const demo::QuestStep* const step = quest ? FindStep(*quest, entry.currentStep) : nullptr;
        for (size_t i = 0; step && i < std::size(step->goals); i++)
            if (step->goals[i].key && step->goals[i].condition == QuestCondition::KILLMON &&
                step->goals[i].number == pack->kind)
            {
                // A pack counts with all its members, so one fight with a pack of three adds 3.
                // The count may pass the goal, which IsGoalMet allows for.
                entry.conditions[i].count += pack->count;
                // The number comes from the map itself, so the brackets in Tell add nothing while
                // this loop walks over it.
                Tell(player, number);
            }
    }
}
ON_ROAD_FIGHT(CountKills);

static void TakeWhereQuestLeads(GamePeer& player, const QuestWarpRequest& wish)
{
    MoveToMap(player, wish.map, int16_t(wish.x), int16_t(wish.y));
}
ON_REQUEST(QuestWarpRequest::kType, TakeWhereQuestLeads);
