/*
 * Shows the model of one kind inside a dialog, in a slot of the shared model viewer. Show creates
 * the viewer on first need, takes or reuses a slot and then sets turn, zoom and motion; Release
 * gives the slot back. A negative slot means that nothing is shown.
 */
#include "dialogs/world/QuestModelView.h"

#include "base/ReadTable.h"
#include "client/cltClient.h"
#include "client/present/cltShapeManager.h"
#include "client/present/cltUIModelViewer.h"
#include "game/char/Lookups.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialog.h"

#include <cstdlib>

namespace
{
    struct Placing // of one kind, where the common one does not fit
    {
        int32_t x = 0, y = 0, turn = 15, scalePercent = 100;
    };
}

static Placing FindPlacing(int32_t kind)
{
    char code[64];
    Placing row, found;
    ReadSection(
        u"NewQuest/QuestModelModInfo.ndt", nullptr, u"QuestModelModInfo",
        [&]
        {
            const bool isIt = pclClient->GetKindInfoSet()->FindKindIndexByCode(code) == kind;
            if (isIt)
                found = row;
            return !isIt;
        },
        code, row.x, row.y, row.turn, row.scalePercent);
    // A kind without a row gets the defaults: turned by 15, at 100 percent.
    return found;
}

void QuestModelView::Show(int32_t kind, CDUIDialog& dialog, const CDUIControl& place)
{
    constexpr int32_t kWaits = 1;
    cltShapeManager* const shapes = pclClient->GetShapeManager();
    if (!shapes || !FindKindInfo(kind))
        return Release();
    if (!shapes->GetViewer())
        shapes->CreateUIModelViewer();
    cltUIModelViewer& viewer = *shapes->GetViewer();
    // The same kind again keeps the running model, so its motion does not start anew.
    if (slot >= 0 && viewer.GetModelKind(slot) == kind)
        return;
    const Placing placing = FindPlacing(kind);
    const int32_t left = place.GetX() + placing.y, top = place.GetY() + placing.x;
    slot = viewer.SetModel(
        true, slot, kViewCharacter, &dialog, left, top, left + place.GetWidth(), top + place.GetHeight(), kind, true);
    // Kept for Release, which must name the dialog along with the slot.
    owner = &dialog;
    if (slot < 0)
        return;
    viewer.SetSlotOptions(slot, true, false, true);
    viewer.SetLiveDraw(slot, true);
    viewer.SetAppearance(slot, nullptr);
    viewer.TurnModel(slot, float(placing.turn), true);
    // The viewer takes the difference from full size: 80 percent gives -20, 100 gives 0.
    viewer.ZoomModel(slot, float(std::abs(placing.scalePercent) - 100), nullptr, false);
    viewer.PlayMotion(slot, kWaits, true);
}

void QuestModelView::Release()
{
    // May run after the client or its viewer is gone; then the slot is just forgotten.
    cltShapeManager* const shapes = pclClient ? pclClient->GetShapeManager() : nullptr;
    if (slot >= 0 && shapes && shapes->GetViewer())
        shapes->GetViewer()->ReleaseSlot(slot, owner);
    slot = -1;
}
