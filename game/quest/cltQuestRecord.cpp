/*
 * Keeps a quest's steps in fixed slots, where number 0 marks a free one. Removing and replacing
 * first find the slot by step number, and a slot's info and text are freed with it.
 */
#include "game/quest/cltQuestRecord.h"

#include <utility>

int32_t cltQuestRecord::FindStep(int32_t step) const
{
    for (int32_t slot = 0; slot < kSteps && step > 0; ++slot)
        if (steps[slot].number == step)
            return slot;
    return -1;
}

cltQuestStepInfo* cltQuestRecord::AddStep(int32_t slot, int32_t step)
{
    if (!IsSlot(slot) || step < 1 || steps[slot].number != 0)
        return nullptr;
    steps[slot] = { step, std::make_unique<cltQuestStepInfo>(), std::make_unique<cltQuestStepText>() };
    steps[slot].info->step = step;
    return steps[slot].info.get();
}

void cltQuestRecord::RemoveStep(int32_t step)
{
    if (const int32_t slot = FindStep(step); slot >= 0)
        steps[slot] = {};
}

void cltQuestRecord::ReplaceStep(int32_t step, int32_t by)
{
    // If `by` has no slot, nothing changes. If only `step` has none, `by` is dropped.
    const int32_t from = FindStep(by), to = FindStep(step);
    if (from < 0 || from == to)
        return;
    if (to < 0)
        steps[from] = {};
    else
        steps[to] = std::exchange(steps[from], {});
}
