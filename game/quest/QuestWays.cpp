/*
 * Turns a quest and one of its conditions into a place to walk to. GetQuestGoalLocation chooses:
 * an open condition leads to its own place, a like condition's, a person or a group of monsters,
 * and otherwise the way goes to the person listed for the quest. ChooseNearestLocation takes a
 * target and swaps it for the next gate when it lies on another map. Nothing is stored here;
 * answers go into the caller's out.
 */
#include "game/quest/QuestWays.h"

#include "game/char/Lookups.h"
#include "game/char/NpcClick.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/QuestConditions.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltNPCManagerClient.h"

#include <cmath>

// The first match wins, and a condition whose value is below 1 matches whatever value is asked
// for. Its location is copied even when it has no map, so callers check out.map themselves.
bool GetQuestStepLocation(int32_t step, int32_t conditionKind, int32_t value, QuestLocation& out)
{
    const cltQuestStepInfo* const info = Quests().FindQuestByKey(step);
    for (int32_t i = 0; info && i < info->GetConditionCount(); i++)
        if (const QuestClearCondition& condition = *info->GetCondition(i);
            condition.kind == conditionKind && (condition.value < 1 || condition.value == value))
        {
            out = condition.location;
            return true;
        }
    return false;
}

bool GetSpecialQuestLocation(QuestLocation& out)
{
    const PersonQuestProgress* const progress = FindOwnQuests();
    const QuestClearCondition* const first = progress ? progress->GetSpecialQuest().GetCondition(0) : nullptr;
    if (!first || QuestCondition(first->kind) != QuestCondition::KILLMON)
        return first;
    if (!pclClient->GetNPCManager().FindGroupPlace(first->value, out.map, out.x, out.y))
        return false;
    // The group search gives only map and cell; value comes from the condition, and area is
    // cleared so that nothing of the caller's old place remains.
    out.value = first->location.value;
    out.area = 0;
    return true;
}

void ChooseNearestLocation(const QuestLocation& target, QuestLocation& out)
{
    constexpr float close = 7;
    const cltCharClient* const own = FindOwnChar();
    cltMapManager& maps = pclLogic->GetMapManager();
    if (!own)
        return;
    // Routes are searched between the first of each set of alike maps, while out gets the map the
    // character is really on.
    const int32_t here = own->GetMapIndex(), from = maps.GetFirstAlike(here);
    const bool isHere = maps.AreAlike(here, target.map);
    std::vector<int32_t> way;
    if (!isHere && maps.GetRoute().FindRoute(from, maps.GetFirstAlike(target.map), way) < 2)
        return;
    out = target;
    if (isHere)
        out.map = here;
    // way[1] is the next map on the route; on the same map the route is empty and the target
    // stands. With the gate 6 and 8 cells away the distance is 10, so out becomes the gate; at 3
    // and 4 it is 5, within 7, and the target itself is given.
    if (int32_t x = 0, y = 0; !way.empty() && maps.FindGateCellBetween(from, way[1], x, y) &&
                              std::hypot(float(own->GetMapX() - x), float(own->GetMapY() - y)) > close)
        out = { .map = here, .x = x, .y = y };
}

bool GetNpcLocation(int32_t kind, QuestLocation& out)
{
    if (const CharSlot slot = FindNearestOfKind(kind))
    {
        const cltCharClient& npc = *FindCharacter(slot);
        out = { .map = npc.GetMapIndex(), .x = npc.GetMapX(), .y = npc.GetMapY() };
        return true;
    }
    // Looked up into a local, so a failed search leaves out untouched.
    QuestLocation found;
    if (!pclClient->GetNPCManager().FindNPCLocation(kind, found.map, found.x, found.y))
        return false;
    out = found;
    return true;
}

bool GetQuestGoalLocation(int32_t quest, int32_t condition, QuestLocation& out)
{
    const PersonQuestProgress* const progress = FindOwnQuests();
    const QuestProgressEntry* const entry = progress ? progress->GetEntry(quest) : nullptr;
    cltCharClient* const own = FindOwnChar();
    if (!own || !entry || entry->currentStep <= 0)
        return false;
    if (entry->stage == QuestProgressEntry::UnderWay && !own->IsQuestConditionMet(quest, condition))
    {
        if (quest == 0)
            return GetSpecialQuestLocation(out);
        const cltQuestStepInfo* const step = Quests().FindQuestByKey(entry->currentStep);
        const QuestClearCondition* const goal = step ? step->GetCondition(condition) : nullptr;
        if (!goal)
            return false;
        if (goal->location.map >= 0) // others of its kind may have places of their own
        {
            out = goal->location;
            return true;
        }
        const auto kind = QuestCondition(goal->kind);
        if (kind == QuestCondition::GONPC || kind == QuestCondition::GONPCNRETURN)
            return GetNpcLocation(goal->value, out);
        // A match without a map falls through to the monster search, so out may have changed even
        // when the final answer is false.
        if (GetQuestStepLocation(step->step, goal->kind, goal->value, out) && out.map >= 0)
            return true;
        const bool isMonster =
            kind == QuestCondition::KILLMON || kind == QuestCondition::MONINFO || kind == QuestCondition::BATTLEMON;
        return isMonster && pclClient->GetNPCManager().FindGroupPlace(goal->value, out.map, out.x, out.y);
    }
    const cltQuestStepInfo* const step = Quests().FindQuestByKey(entry->currentStep);
    const QuestClearCondition* const met = step ? step->GetCondition(condition) : nullptr;
    if (met && QuestCondition(met->kind) == QuestCondition::GONPC)
        return false; // who was visited is the quest's end
    return GetNpcLocation(Quests().FindListedQuest(quest), out);
}
