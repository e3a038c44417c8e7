#include "dialogs/world/QuestModelView.h"

#include "base/ReadTable.h"
#include "client/cltClient.h"
#include "client/present/cltShapeManager.h"
#include "client/present/cltUIModelViewer.h"
#include "game/char/Lookups.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialog.h"

#include <cstdlib>
#include <optional>

namespace
{
    struct Placing // of one kind, where the common one does not fit
    {
        int32_t x = 0, y = 0, turn = 15, scalePercent = 100;
    };
}

static std::optional<Placing> FindPlacing(int32_t kind)
{
    char code[64];
    Placing row;
    std::optional<Placing> found;
    ReadSection(u"NewQuest/QuestModelModInfo.ndt", nullptr, u"QuestModelModInfo",
        [&]
        {
            if (pclClient->GetKindInfoSet()->FindKindIndexByCode(code) == kind)
                found = row;
            return !found;
        },
        code, row.x, row.y, row.turn, row.scalePercent);
    return found;
}

void QuestModelView::Show(int32_t kind, CDUIDialog& dialog, const CDUIControl& place, const CDUIControl& clip)
{
    cltShapeManager* const shapes = pclClient->GetShapeManager();
    if (!shapes || !FindKindInfo(kind))
        return Release();
    if (!shapes->GetViewer())
        shapes->CreateUIModelViewer();
    cltUIModelViewer& viewer = *shapes->GetViewer();
    if (slot >= 0 && viewer.GetModelKind(slot) == kind)
        return;
    const Rect area = place.GetBoundingBox(), window = clip.GetBoundingBox();
    slot = viewer.SetModel(
        false, slot, kViewCharacter, &dialog, area.left, area.top, area.right, area.bottom, kind);
    owner = &dialog;
    if (slot < 0)
        return;
    const auto placing = FindPlacing(kind);
    viewer.TiltModel(slot, -10, true);
    viewer.TurnModel(slot, float(placing ? placing->turn : Placing().turn), true);
    viewer.SetSlotOptions(slot, true, false, true);
    viewer.SetAppearance(slot, nullptr);
    node = viewer.PlaceViewControl(slot, &dialog, node, 0);
    dialog.SetModelViewport(window, true);
    if (placing)
    {
        viewer.ZoomModel(slot, float(std::abs(placing->scalePercent)), nullptr, false);
        dialog.MoveModelBy(placing->y, placing->x);
    }
}

void QuestModelView::Release()
{
    cltShapeManager* const shapes = pclClient ? pclClient->GetShapeManager() : nullptr;
    if (slot >= 0 && shapes && shapes->GetViewer())
        shapes->GetViewer()->ReleaseSlot(slot, owner);
    slot = -1;
    node = nullptr;
}
