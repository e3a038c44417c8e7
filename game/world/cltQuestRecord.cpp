/*
 * Finds and fills the step slots of a quest record, in which number 0 marks a free slot.
 */
#include "game/world/cltQuestRecord.h"

int32_t cltQuestRecord::FindStep(int32_t step) const
{
    // Free slots hold 0, so without the test of step a search for 0 would return the first free
    // slot.
    for (int32_t slot = 0; slot < kSteps && step > 0; ++slot)
        if (steps[slot].number == step)
            return slot;
    return -1;
}

cltQuestStepInfo* cltQuestRecord::AddStep(int32_t slot, int32_t step)
{
    // A taken slot is refused, so a pointer returned earlier is not invalidated by a second call
    // for that slot.
    if (!IsSlot(slot) || step < 1 || steps[slot].number != 0)
        return nullptr;
    steps[slot] = { step, std::make_unique<cltQuestStepInfo>(), std::make_unique<cltQuestStepText>() };
    steps[slot].info->step = step;
    return steps[slot].info.get();
}
