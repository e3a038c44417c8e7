// Whether a character has done what his quests ask for.
#include "core/Lifetime.h"
#include "game/KeptMsg.h"
#include "game/battlefield/FamePoints.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharCommon.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/community/CCorpsPersonInfoClient.h"
#include "game/community/NFriendList_Client.h"
#include "game/community/NationTable.h"
#include "game/community/cltCorpsManager.h"
#include "game/housing/HouseMessages.h"
#include "game/item/cltPItemInfo.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltMapManager.h"
#include "net/GameMsg.h"
#include "net/cltMsg.h"
#include "net/records/QuestStatus.h"

#include <algorithm>
#include <cmath>
#include <iterator>

namespace
{
    // Works out from the hero's own data whether the conditions of a quest's current step are met,
    // whether a step may be taken on, and which step comes next. The methods fetch the progress
    // record by character slot, and most go through FindStep to reach the current step.
    // IsQuestConditionMet judges one condition by its kind, reading level, money, items, guild or
    // place directly and falling back on stored counts for kinds it has no case for.
    // AreAllQuestConditionsMet asks it about the conditions in turn, while ReportQuestCondition
    // goes the other way and sends a message for conditions that an event matches.
    enum Condition : int16_t
    {
        kFullLife = 3,
        kLevel = 24,
        kMoney = 25,
        kSlotFilled = 26,
        kBankMoney = 27,
        kCarries = 28,
        kSquadSize = 30,
        kInGuild = 31,
        kWears = 32,
        kRecommended = 33,
        kMakeSkill = 38,
        kGuildMember = 39,
        kMercenariesOfGrade = 66,
        kKnowsMonster = 68,
        kFriends = 107,
        kStepDone = 115,
        kStepDone2 = 116,
        kOfNation = 211,
        kMounts = 212,
        kNothing = 230,
        kFame = 250,
        kRank = 251,
        kClassLevel = 252,
        kAnyCount = 286,
        kHouse = 300,
        kLifeSkill = 327,
        kAnyGathering = 329,
        kAnyCount2 = 342,
        kAnyCount3 = 343,
        kReachPlace = 349,
        kOfAnyKey = 354,
        kCorpsMembers = 357,
        kCorpsLevel = 358,
    };
}

// May give null, so the callers test the result before they use it.
static PersonQuestProgress* Progress(CharSlot slot) { return pclLogic->GetPersonInfoManager().GetQuestInfo(slot); }

// Quest 0 is the special quest, whose step lies in the progress record itself; for other quests
// the entry's currentStep is the key into the quest table. The result is null when the quest has
// no entry or no current step, so a non-null step also tells the caller that GetEntry(quest) will
// succeed.
static const cltQuestStepInfo* FindStep(const PersonQuestProgress& progress, int32_t quest)
{
    const QuestProgressEntry* const entry = progress.GetEntry(quest);
    if (!entry || entry->currentStep <= 0)
        return nullptr;
    return quest == 0 ? &progress.GetSpecialQuest() : Quests().FindQuestByKey(entry->currentStep);
}

// Zero means that nothing has been asked yet.
static uint32_t housesAskedAt = 0;
static const Lives ofHero{ LivesFor::Hero, housesAskedAt }; // as the answer

// Only who has to own one asks, and now and then.
static void AskForHouses(const cltPersonInfoChild& person)
{
    constexpr uint32_t pause = 60'000;
    // The difference is unsigned, so it stays right when the clock wraps around. A check that runs
    // again within 60,000 milliseconds of the last request sends nothing.
    const uint32_t now = pclLogic->GetClock();
    if (housesAskedAt && now - housesAskedAt < pause)
        return;
    // A clock reading of 0 is stored as 1, since 0 would read as not asked and let the next call
    // through at once.
    housesAskedAt = std::max(now, 1u);
    pclClient->SendMsg(cltMsg(HouseNames::kRequest, HouseNamesRequest{ 0, person.GetPersonId() }));
}

// Goes from the cheapest proof to the dearest: a step already marked done, then a quest in its
// Complete stage, and only then the condition itself. Without a person, a progress record, a
// current step or a condition at this index the answer is false.
bool cltCharCommon::IsQuestConditionMet(int32_t quest, int32_t condition)
{
    constexpr int32_t kMountBook = 0, kFirstGathering = 2; // of the life skills: the first is done inside
    PersonQuestProgress* const progress = Progress(slot);
    const cltQuestStepInfo* const step = progress && person ? FindStep(*progress, quest) : nullptr;
    const QuestClearCondition* const wanted = step ? step->GetCondition(condition) : nullptr;
    if (!wanted)
        return false;
    // Quest 0 is left out because its step is not looked up in the table that gives the bit its
    // index.
    if (quest > 0 && progress->IsStepBitDone(quest, Quests().FindStepIndex(quest, step->step)))
        return true;
    if (progress->GetEntry(quest)->stage == QuestProgressEntry::Complete)
        return true; // he has handed over what was asked for; only the thanks are left

    // Taken by reference because kReachPlace writes to it. The entry exists, as FindStep has
    // already found it.
    QuestConditionProgress& done = progress->GetEntry(quest)->conditions[condition];
    // For most kinds the value says which thing is meant and the target says how many. There are
    // exceptions: kMounts takes the value as its amount, and kMercenariesOfGrade derives the
    // lowest grade from it.
    const int32_t key = wanted->value, needed = wanted->target;
    switch (wanted->kind)
    {
        case kLevel: return GetLevel() >= needed;
        // A target of 0 asks for an empty purse, not for any amount: with a target of 500 a hero
        // with 500 passes, with a target of 0 a hero with 1 fails.
        case kMoney: return needed > 0 ? GetMoney() >= needed : GetMoney() == 0;
        case kBankMoney: return person->GetBankMoney() >= needed;
        case kSquadSize: return person->CountSquad() >= needed;
        case kRank: return person->GetRankByte() >= needed;
        case kInGuild: return person->HasGuild();
        case kCarries: return person->CountMasterItems(int16_t(key), 0) >= needed;
        case kWears: return person->CountEquipped(key) >= needed;
        case kFullLife: return person->IsSquadFullLife();
        case kRecommended: return person->GetRecommended() == 1;
        case kGuildMember: return person->HasGuild();
        case kKnowsMonster: return person->GetMonsterBook().Test(key, needed);
        case kFriends: return int32_t(pclClient->GetFriendList().GetFriends().size()) >= needed;
        case kOfNation: return bool(pclClient->GetNationTable().GetOwn().id);
        case kMounts: return person->GetDictionary().CountRegistered(kMountBook) >= key;
        case kFame: return GetFamePoints() >= needed;
        case kClassLevel: return person->GetMaxLevelOfClass(uint32_t(key), wanted->flag) >= needed;
        case kHouse:
        {
            const cltMsg* const told = FindKeptMsg(GAMEMSG_RESPONSE_HOUSINGNAME);
            const auto own = told ? told->Body<HouseNames>() : std::nullopt;
            // Until an answer is kept the condition is false and each check may ask again, within
            // the limits of the pause. Once there is an answer, nothing more is asked, even if its
            // body cannot be read.
            if (!told)
                AskForHouses(*person);
            return own && std::ranges::any_of(own->houses, [](int32_t house) { return house > 0; });
        }
        case kAnyGathering:
            // The groups have no fixed count here; the loop ends at the first one for which
            // GetLifeSkill gives null.
            for (int32_t group = kFirstGathering; const SkillLevel* const skill = person->GetLifeSkill(group); group++)
                if (skill->level > 0)
                    return true;
            return false;
        case kCorpsMembers: return pclLogic->GetCorpsManager().CountCorpsMembers(key, slot) >= needed;
        case kCorpsLevel: return person->GetCorpsInfo().GetSlot(key).level >= needed;
        case kSlotFilled:
        {
            const cltPItemInfo* const items = person->GetMaster().GetItemInfo();
            const cltItem* const item = items ? items->GetRecord(key) : nullptr;
            return item && !item->IsEmpty();
        }
        case kMakeSkill:
        {
            const SkillLevel* const skill = person->GetMakeSkill(key);
            return skill && skill->level >= needed;
        }
        case kLifeSkill:
        {
            const SkillLevel* const skill = person->GetLifeSkill(key);
            return skill && skill->level >= needed;
        }
        case kMercenariesOfGrade:
        {
            int32_t count = 0;
            // Place 0 is not counted. A member without kind information adds nothing.
            for (int32_t place = 1; place < cltPersonInfo::kSquad; place++)
                if (const cltSolInfo& sol = *person->GetSol(place); sol.IsUsed() && sol.GetSlotKind() == 0)
                    count += sol.GetKindInfo() && sol.GetKindInfo()->GetGradeInfo().grade >= key - 1;
            // At least one member is needed even when the target is 0.
            return count >= std::max(1, needed);
        }
        case kStepDone:
        case kStepDone2: return progress->IsStepCompleted(key);
        case kNothing: return true;
        case kAnyCount:
        case kAnyCount2:
        // The target plays no part in these three kinds; a single count is enough.
        case kAnyCount3: return done.count > 0;
        case kReachPlace:
        {
            const QuestLocation& place = wanted->location;
            // Once the count is 1 the position is no longer looked at, so the condition stays met
            // after the hero walks away. The range is a straight line and includes its edge: with
            // a range of 5, standing 3 and 4 units off gives a distance of exactly 5 and passes. A
            // negative range is taken as 0.
            if (done.count != 1 && (!pclLogic->GetMapManager().AreAlike(GetMapIndex(), place.map) ||
                                       std::hypot(GetMapX() - place.x, GetMapY() - place.y) > std::max(0, place.value)))
                return false;
            done.count = 1;
            return true;
        }
        // The stored kind must match as well, so a count that belongs to a different kind is not
        // taken for this one.
        default: return done.kind == wanted->kind && done.count >= needed; // the server counts
    }
}

// Stops at the first condition that is not met. A current step with no conditions counts as met,
// while a quest without a current step does not.
bool cltCharCommon::AreAllQuestConditionsMet(int32_t quest)
{
    const PersonQuestProgress* const progress = Progress(slot);
    const cltQuestStepInfo* const step = progress ? FindStep(*progress, quest) : nullptr;
    for (int32_t i = 0; step && i < step->GetConditionCount(); i++)
        if (!IsQuestConditionMet(quest, i))
            return false;
    return step != nullptr;
}

// The checks run in a fixed order and the first that fails sets the reason, so a hero who lacks
// both the earlier step and the level is told of the step. Without a person or progress the result
// is false and reason keeps what the caller put there.
bool cltCharCommon::CanAcceptQuest(const cltQuestStepInfo& step, int32_t& reason, int32_t)
{
    enum Reason
    {
        kWrongLevel = 0,
        kUnskilled = 1,
        kStepBefore = 2,
        kNoRoom = 3,
        kTimeRuns = 4,
    };
    const PersonQuestProgress* const progress = Progress(slot);
    const QuestAcceptCondition& accept = step.accept;
    const auto refuse = [&](Reason why)
    {
        reason = why;
        return false;
    };
    if (!person || !progress)
        return false;
    if (accept.stepBefore > 0 && !progress->IsStepCompleted(accept.stepBefore))
        return refuse(kStepBefore);
    // The upper limit does not bind a hero for whom this is already the current step. With a limit
    // of 20, level 20 passes, and level 21 passes only in that case. A limit of 0 means none.
    if (GetLevel() < accept.level ||
        (accept.limitLevel > 0 && GetLevel() > accept.limitLevel && !progress->IsCurrentStep(step.step)))
        return refuse(kWrongLevel);
    if (const SkillLevel* const skill = accept.skill > 0 ? person->GetMakeSkill(accept.skill) : nullptr;
        skill && skill->level < accept.skillLevel)
        return refuse(kUnskilled);
    cltItem item;
    int16_t position;
    // The middle reward is built as a real item so that the search for room can also find a stack
    // it would join. If it cannot be made, room is not checked.
    if (step.middleReward.item > 0 &&
        pclLogic->GetItemManager().MakeItem({ step.middleReward.item }, cltItem::kPlainGrade, 0, &item))
    {
        item.count = int16_t(std::max<int32_t>(1, step.middleReward.itemCount));
        if (!FindFreeItemSlot(item, position, nullptr, nullptr))
            return refuse(kNoRoom);
    }
    // Only a step that has a time limit itself is held back by one that is still running.
    if (step.timeLimit > 0 && progress->TimeAttackRemaining(pclLogic->GetClock()) > 0)
        return refuse(kTimeRuns); // one at a time
    return true;
}

// Looks for a stack that the item can join first, and for an empty slot only if there is none. The
// optional outputs describe what the slot holds now, before the item is added; position is
// meaningful only when the result is true.
bool cltCharCommon::FindFreeItemSlot(const cltItem& item, int16_t& position, int32_t* count, cltItem* found)
{
    cltPItemInfo* const items = person ? person->GetMaster().GetItemInfo() : nullptr;
    uint8_t container;
    if (!items || (!items->FindStackSlot(item.IsWithoutGrade(), &item, &position) &&
                      !person->FindFreeMasterSlot(container, position)))
        return false;
    const cltItem& held = *items->GetRecord(position);
    if (count)
        *count = held.count;
    if (found)
        *found = held;
    return true;
}

// Returns the place within the quest's record, not a step number, or -1 if nothing is left. The
// first undone step that is not replaced wins at once. If undone steps 12, 15 and 9 at places 0 to
// 2 are all replaced, the result is 2, for step 9; if 15 is not replaced, it is 1.
int32_t cltCharCommon::FindNextQuest(int32_t quest)
{
    const PersonQuestProgress* const progress = Progress(slot);
    const cltQuestRecord* const record = progress ? Quests().GetQuestInfo(quest) : nullptr;
    int32_t next = -1; // of those that another step takes the place of, the smallest number
    for (int32_t place = 0; record && place < cltQuestRecord::kSteps; place++)
    {
        const int32_t step = record->GetStep(place);
        if (step <= 0 || progress->IsStepBitDone(quest, place))
            continue;
        if (!pclLogic->GetLimitManager().IsQuestReplaced(step))
            return place;
        if (next < 0 || step < record->GetStep(next))
            next = place;
    }
    return next;
}

// Expects the key of a step, not the number of a quest as in IsQuestConditionMet.
bool cltCharCommon::IsQuestDone(int32_t step) const
{
    const PersonQuestProgress* const progress = Progress(slot);
    return progress && progress->IsStepCompleted(step);
}

bool cltCharCommon::IsCurrentQuest(int32_t step) const
{
    const PersonQuestProgress* const progress = Progress(slot);
    return progress && progress->IsCurrentStep(step);
}

// Looks through the current steps of all quests, so one event can send several messages, one for
// each matching condition.
void cltCharCommon::ReportQuestCondition(int32_t conditionKind, int32_t subKey, int32_t count)
{
    static constexpr int32_t reachable[] = { 94, 243, 337, 355 }; // more than asked for will do
    const PersonQuestProgress* const progress = Progress(slot);
    for (int32_t quest = 0; progress && quest < PersonQuestProgress::kQuests; quest++)
    {
        const cltQuestStepInfo* const step = FindStep(*progress, quest);
        for (int32_t i = 0; step && i < step->GetConditionCount(); i++)
        {
            const QuestClearCondition& condition = *step->GetCondition(i);
            // A subKey of 0 matches any value, except for kOfAnyKey, where the value has to be
            // equal even then.
            if (condition.kind != conditionKind ||
                ((conditionKind == kOfAnyKey || subKey != 0) && condition.value != subKey))
                continue;
            const bool more = std::ranges::count(reachable, conditionKind) > 0;
            // A count of 0 skips the comparison. With a target of 5, a count of 7 is reported for
            // the kinds in reachable, while other kinds need exactly 5.
            if (count != 0 && (more ? count < condition.target : count != condition.target))
                continue;
            // What is sent as the count is the target of the condition, not the count passed in.
            SendMsg(cltMsg(QuestStatusRequest::kType, QuestStatusRequest{ .quest = quest,
                                                          .step = step->step,
                                                          .conditionKind = condition.kind,
                                                          .value = int16_t(condition.value),
                                                          .count = int16_t(condition.target) }));
        }
    }
}
