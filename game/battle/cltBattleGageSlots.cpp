/*
 * Keeps the learned gauge skills in a fixed array that may have gaps, and the active one beside
 * it. Learning fills the first free place, forgetting empties places without closing up, and a
 * skill has to be learned before it can be activated.
 */
#include "game/battle/cltBattleGageSlots.h"

#include <algorithm>

static bool IsFree(const cltBattleGageSlots::Skill& skill) { return skill.id < 1; }

bool cltBattleGageSlots::IsLearned(int32_t id) const
{
    return id > 0 && std::ranges::find(learned, id, &Skill::id) != learned.end();
}

int32_t cltBattleGageSlots::CountLearned() const { return int32_t(kLearned - std::ranges::count_if(learned, IsFree)); }

bool cltBattleGageSlots::CanLearn(int32_t id) const
{
    return id > 0 && !IsLearned(id) && std::ranges::any_of(learned, IsFree);
}

bool cltBattleGageSlots::LearnSkill(int32_t id, int32_t level)
{
    // CanLearn has found a free place, so the search below cannot end at end().
    if (!CanLearn(id))
        return false;
    *std::ranges::find_if(learned, IsFree) = { int16_t(id), int16_t(level) };
    return true;
}

int32_t cltBattleGageSlots::ForgetSkill(int32_t id)
{
    int32_t count = 0;
    for (Skill& skill : learned)
        if (id > 0 && skill.id == id)
        {
            skill = {};
            count++;
        }
    return count;
}

bool cltBattleGageSlots::ActivateSkill(int32_t place, int32_t id)
{
    // IsLearned also makes sure that the search below has a hit. Choosing the active skill again
    // counts as a refusal.
    if (place != 0 || id == active.id || !IsLearned(id))
        return false;
    active = *std::ranges::find(learned, id, &Skill::id);
    return true;
}

bool cltBattleGageSlots::Deactivate(int32_t place)
{
    if (place != 0)
        return false;
    active = {};
    return true;
}
