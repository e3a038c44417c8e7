/*
 * Translates trigger keywords from text into types and tells whether a tutorial step is due. IsDue
 * asks the own character's quests or place, or adds up elapsed time, so for a timed step it must
 * be called once per frame with that frame's length. Without a hero or quest data the checks
 * answer false and the step goes on waiting.
 */
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/cltClient.h"
#include "game/quest/PersonQuestProgress.h"
#include "present/TutorialStep.h"

#include <algorithm>
#include <cmath>

int32_t TutorialTrigger::FindType(std::u16string_view keyword)
{
    static constexpr std::u16string_view kKeywords[] = { u"TRIGGER_BASE", u"TRIGGER_CHECKTIME", u"TRIGGER_DOQUEST",
        u"TRIGGER_ATTACK", u"TRIGGER_SEARCH", u"TRIGGER_TURNOVER", u"TRIGGER_SELECTSOL", u"TRIGGER_MAGIC",
        u"TRIGGER_CHECKPOS", u"TRIGGER_CLEARQUEST", u"TRIGGER_REVIVE" };
    // The position in the list is the type itself, so the keywords must keep the order of the
    // enum: TRIGGER_ATTACK stands at 3, which is kAttack.
    const auto found = std::ranges::find(kKeywords, keyword);
    return found == std::end(kKeywords) ? kAtOnce : int32_t(found - kKeywords);
}

// The step is first resolved to a quest number, which then fetches the entry with its stage; a
// failure at either point means not under way.
static bool IsUnderWay(int32_t step)
{
    const PersonQuestProgress* const quests = FindOwnQuests();
    int32_t quest = 0;
    const QuestProgressEntry* const entry =
        quests && quests->FindQuestOfCurrentUnique(step, quest) ? quests->GetEntry(quest) : nullptr;
    return entry && entry->stage == QuestProgressEntry::UnderWay;
}

static bool IsNear(int32_t x, int32_t y, int32_t tiles)
{
    const cltCharClient* const hero = FindOwnChar();
    // Straight distance with the border included: a hero 3 tiles across and 4 down is 5 away and
    // near enough for 5.
    return hero && std::hypot(hero->GetMapX() - x, hero->GetMapY() - y) <= tiles;
}

bool TutorialTrigger::IsDue(uint32_t frameTime)
{
    const PersonQuestProgress* quests = nullptr;
    switch (type)
    {
        case kAtOnce: return true;
        // Strictly more than the limit: with 1000 and frames of 16 ms, 62 frames make 992 and the
        // 63rd, at 1008, is due. The wide type keeps a negative limit from turning into a huge
        // unsigned one.
        case kTime: waited += frameTime; return int64_t(waited) > params[0];
        case kPlace: return IsNear(params[0], params[1], params[2]);
        case kQuestDone:
            quests = FindOwnQuests();
            // A step can count as completed and still be the current one; it is due only once the
            // quest has moved on.
            return quests && quests->IsStepCompleted(params[0]) && !quests->IsCurrentStep(params[0]);
        case kRevive: return false; // it is reported
        case kQuest:                // who has finished it already need not wait for it
            quests = FindOwnQuests();
            return IsUnderWay(params[0]) || (quests && quests->IsStepCompleted(params[0]));
        default: return IsUnderWay(params[0]); // or reported
    }
}
