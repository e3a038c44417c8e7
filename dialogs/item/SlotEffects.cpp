/*
 * Keeps one model for each slot, loaded when first needed and afterwards only hidden or shown
 * again.
 */
#include "dialogs/item/SlotEffects.h"

#include "ui/CDUIListView.h"

#include <algorithm>

void SlotEffects::Show(const CDUIListView& list, const std::vector<int32_t>& slots)
{
    constexpr float size = 3;
    // An unchanged list costs nothing, so callers may repeat the call often.
    if (missing || slots == shown)
        return;
    for (const int32_t slot : shown)
        if (std::ranges::find(slots, slot) == slots.end())
            models.HideModel(slot);
    for (const int32_t slot : slots)
    {
        if (!models.HasModel(slot) && !models.LoadModel(slot, model, size, speed))
        {
            // One failed load ends all later attempts, so a missing model file is not tried again
            // on each call.
            missing = true;
            return;
        }
        const Rect cell = list.GetCellRect(slot);
        models.PlaceModel(slot, (cell.left + cell.right) / 2, (cell.top + cell.bottom) / 2);
        models.ShowModel(slot);
    }
    shown = slots;
}
