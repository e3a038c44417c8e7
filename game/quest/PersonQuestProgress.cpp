/*
 * Answers what a person has done in his quests from `entries`, which is indexed by quest number.
 * Each entry keeps finished steps as bits by their place in the quest, but the current step by its
 * unique number; the quest manager translates between the two. Quest numbers from callers pass
 * IsQuest before they index. The functions at the end measure the one running time limit against
 * the client clock.
 */
#include "game/quest/PersonQuestProgress.h"

#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/quest/cltQuestManagerOld.h"

#include <algorithm>

static const cltQuestStepInfo* FindStep(int32_t step) { return Quests().FindQuestByKey(step); }

// --- Steps -----------------------------------------------------------------------------------------------------------

bool PersonQuestProgress::IsQuestUnderWay(int32_t quest) const
{
    return IsQuest(quest) && entries[size_t(quest)].currentStep > 0;
}

bool PersonQuestProgress::IsStepBitDone(int32_t quest, int32_t slot) const
{
    // The range test must come before the shift, since shifting 32 bits by 32 or more is
    // undefined. It also turns a place of -1 into false.
    return IsQuest(quest) && slot >= 0 && slot < 32 && entries[size_t(quest)].doneSteps >> slot & 1;
}

bool PersonQuestProgress::AreAllStepsDone(int32_t quest) const
{
    const cltQuestRecord* const record = Quests().GetQuestInfo(quest);
    // Places without a step are passed over, and a quest without a record does not count as done.
    for (int32_t slot = 0; record && slot < cltQuestRecord::kSteps; slot++)
        if (record->GetStep(slot) > 0 && !IsStepBitDone(quest, slot))
            return false;
    return record != nullptr;
}

// Some heroes begin elsewhere: what others have done in a quest, they did in another one.
static int32_t GetHeroStep(int32_t step)
{
    struct Substitute
    {
        int32_t step, heroStep;
    };
    static constexpr Substitute ofKestro[] = { { 4339, 40010 }, { 3724, 40474 } };
    static constexpr Substitute ofBow[] = { { 1530, 40735 }, { 1533, 40736 }, { 1536, 40737 }, { 3545, 40738 },
        { 3724, 40739 }, { 3727, 40740 } };
    // A step that is not in the list stays itself. Step 3724 is in both lists: it becomes 40474
    // for the one kind, 40739 for the other and remains 3724 for everyone else.
    const auto replace = [&](const auto& list)
    {
        const auto found = std::ranges::find(list, step, &Substitute::step);
        return found == std::end(list) ? step : found->heroStep;
    };
    const cltCharClient* const own = FindOwnChar();
    if (own && IsKestroKind(own->GetKind()))
        return replace(ofKestro);
    return own && IsSuperHeroBowKind(own->GetKind()) ? replace(ofBow) : step;
}

bool PersonQuestProgress::IsStepCompleted(int32_t step) const
{
    if (!FindOwnChar())
        return false;
    // Both lookups need the replaced step, as its quest and place differ from the original's.
    // Quest 0, the special quest, never counts here.
    const int32_t tested = GetHeroStep(step), quest = Quests().FindQuestOfUnique(tested);
    return quest > 0 && IsStepBitDone(quest, Quests().FindStepIndex(quest, tested));
}

bool PersonQuestProgress::IsCurrentStep(int32_t step) const
{
    // Step 0 must not get through: it would equal the currentStep of a quest that is not under
    // way. The -1 fails IsQuest.
    const int32_t quest = step > 0 ? Quests().FindQuestOfUnique(step) : -1;
    return IsQuest(quest) && entries[size_t(quest)].currentStep == step;
}

bool PersonQuestProgress::GetCurrentStage(int32_t quest, int32_t step, int16_t& stage) const
{
    if (!IsQuest(quest) || step <= 0 || entries[size_t(quest)].currentStep != step)
        return false;
    stage = entries[size_t(quest)].stage;
    return true;
}

bool PersonQuestProgress::FindQuestOfCurrentUnique(int32_t step, int32_t& quest) const
{
    const auto found = std::ranges::find(entries, step, &QuestProgressEntry::currentStep);
    // A step of 0 finds the first idle quest, so that hit is thrown away here. `quest` is left
    // untouched on false.
    if (step <= 0 || found == entries.end())
        return false;
    quest = int32_t(found - entries.begin());
    return true;
}

// Each row of the table is one line of quests, and a quest in none of them is always open.
// Otherwise the line is closed as soon as a quest of another line has a finished step or a current
// one at stage 20 or more. For quest 33, a finished step of quest 2 closes it, one of quest 34
// does not, and a step of quest 2 that is merely accepted (10) does not either.
bool PersonQuestProgress::IsQuestLineOpen(int32_t quest) const
{
    static constexpr int32_t lines[4][4] = { { 1, 2, 3, 30 }, { 32, 33, 34, 28 }, { 35, 36, 37, 29 },
        { 66, 67, 68, 69 } };
    const auto own = std::ranges::find_if(lines, [&](auto& line) { return std::ranges::count(line, quest) > 0; });
    if (own == std::end(lines))
        return true;
    for (const auto& line : lines)
        for (const int32_t other : line)
        {
            // The own line is known by its address; its null record keeps the loop below from
            // running.
            const cltQuestRecord* const record = &line == own ? nullptr : Quests().GetQuestInfo(other);
            const QuestProgressEntry& entry = entries[size_t(other)];
            for (int32_t slot = 0; record && slot < cltQuestRecord::kSteps; slot++)
                if (const int32_t step = record->GetStep(slot);
                    step > 0 && (IsStepBitDone(other, slot) || (entry.currentStep == step && entry.stage > 19)))
                    return false;
        }
    return true;
}

bool IsStepAcceptable(const cltCharCommon& character, const cltQuestStepInfo& step)
{
    const QuestAcceptCondition& accept = step.accept;
    const int32_t level = character.GetLevel();
    const cltPersonInfoChild* const person = character.GetPersonInfo();
    const PersonQuestProgress* const progress = FindOwnQuests();
    // A limitLevel or stepBefore of 0 asks nothing. The step before is looked up in the player's
    // own progress, whichever character is passed.
    if (level < accept.level || (accept.limitLevel > 0 && level > accept.limitLevel) ||
        (accept.stepBefore > 0 && (!progress || !progress->IsStepCompleted(accept.stepBefore))))
        return false;
    // A skill number outside 1 to 49 leaves this null, and the step then passes without a test of
    // skill.
    const SkillLevel* const skill =
        accept.skill >= 1 && accept.skill < 50 && person ? person->GetMakeSkill(accept.skill) : nullptr;
    return !skill || skill->level >= accept.skillLevel;
}

bool PersonQuestProgress::SomeStepAcceptable(int32_t quest, cltCharCommon* character, uint32_t bits) const
{
    const cltQuestRecord* const record = Quests().GetQuestInfo(quest);
    for (int32_t slot = 0; record && character && slot < cltQuestRecord::kSteps; slot++)
    {
        // A set bit takes its place out of the search: bits of 5 skip places 0 and 2, so place 1
        // is tried first.
        const cltQuestStepInfo* const step = bits >> slot & 1 ? nullptr : record->GetStepInfo(slot);
        if (!step)
            continue;
        if (IsStepAcceptable(*character, *step))
            return true;
        // In such a quest the first place that is left decides alone; later ones are not tried.
        if (record->formType == cltQuestRecord::kSingle)
            return false;
    }
    return false;
}

// --- Time limits -----------------------------------------------------------------------------------------------------

int32_t PersonQuestProgress::TimeAttackRemaining(uint32_t now) const
{
    const cltQuestStepInfo* const step = timeAttack.quest >= 0 ? FindStep(timeAttack.step) : nullptr;
    // Unsigned, so the difference stays right when the clock wraps: from 0xFFFFFF00 to 0x100 is
    // 512 milliseconds.
    const uint32_t passed = now - timeAttack.start;
    // 0 stands both for a limit that has run out and for none running, so IsTimeAttackOver is true
    // in either case.
    return step && passed < step->timeLimit ? int32_t(step->timeLimit - passed) : 0;
}

bool PersonQuestProgress::GetTimeAttack(int32_t& quest, int32_t& step) const
{
    if (timeAttack.quest < 0)
        return false;
    quest = timeAttack.quest;
    step = timeAttack.step;
    return true;
}

bool PersonQuestProgress::IsTimeLimitPassed(int32_t step, uint32_t now) const
{
    const cltQuestStepInfo* const info = FindStep(step);
    // A step with a limit also counts as passed when the running limit belongs to another step or
    // none runs, as GetTimeAttackStep is 0 then. A step without a limit never does.
    return info && info->timeLimit > 0 && (GetTimeAttackStep() != step || IsTimeAttackOver(now));
}
