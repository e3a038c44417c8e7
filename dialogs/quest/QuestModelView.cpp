/*
 * Puts the 3D figure of a character into a dialog, through a slot of the shared model viewer. Show
 * looks up the kind, gives back the former slot, reads the kind's placing from a table and then
 * sets up the new model. The view holds one slot at most, and its destructor releases it.
 */
#include "dialogs/quest/QuestModelView.h"

#include "base/ReadTable.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharAppearance.h"
#include "game/cltClient.h"
#include "game/common/AttackWords.h"
#include "present/cltUIModelViewer.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialog.h"

#include <cstdlib>

namespace
{
    struct Placing // of one kind, where the common one does not fit
    {
        int32_t up = 0, right = 0, turn = 15, scalePercent = 100;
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
            // Each line overwrites row, so only the match is copied to found, and the callback
            // then returns false. A kind without a line gets the defaults.
            const bool isIt = pclClient->GetKindInfoSet().FindKindIndexByCode(code) == kind;
            if (isIt)
                found = row;
            return !isIt;
        },
        code, row.up, row.right, row.turn, row.scalePercent);
    return found;
}

static cltCharAppearance LookOf(const cltKindInfo& kind)
{
    cltCharAppearance look;
    if (IsSuperHeroBowKind(kind.GetKind()))
        look = { .hair = 7, .skin = 4 };
    else if (kind.GetWeaponType() == WeaponType::Whip)
        look = { .hair = 6, .skin = 3 };
    return look;
}

void QuestModelView::Show(int32_t kind, CDUIDialog& dialog, const CDUIControl& place, int32_t scalePercent)
{
    constexpr float tilt = -10;
    const cltKindInfo* const info = FindKindInfo(kind);
    if (!info)
        return Release();
    cltUIModelViewer& viewer = GetModelViewer();
    // The same figure is left alone, even if the call brings another scale or place; for those to
    // count, Release must come first.
    if (slot >= 0 && viewer.GetModelKind(slot) == kind)
        return;
    // Comes before owner is replaced, since the old slot is released with its old owner.
    Release();
    Placing placing = FindPlacing(kind);
    if (scalePercent)
        placing.scalePercent = scalePercent;
    const Rect area = place.GetBoundingBox();
    // Screen y grows downwards, so up is subtracted: an area from 100, 50 with right 5 and up 20
    // begins at 105, 30. The viewport below keeps the unshifted area.
    slot = viewer.SetModel(true, -1, kViewCharacter, &dialog, area.left + placing.right, area.top - placing.up,
        area.right + placing.right, area.bottom - placing.up, kind);
    if (slot < 0)
        return;
    owner = &dialog;
    const cltCharAppearance look = LookOf(*info);
    viewer.SetSlotOptions(slot, true, false, true);
    viewer.SetAppearance(slot, &look);
    viewer.TiltModel(slot, tilt, true);
    viewer.TurnModel(slot, float(placing.turn), true);
    // 100 % gives 0, 200 % gives -50 and 50 % gives 100. The sign is dropped, and 0 counts as 1,
    // which avoids a division by 0.
    viewer.ZoomModel(slot, 10'000 / float(std::max(std::abs(placing.scalePercent), 1)) - 100, nullptr, false);
    viewer.PlaceViewControl(slot, &dialog, nullptr, 0);
    dialog.SetModelViewport(area, true);
}

void QuestModelView::Release()
{
    // A negative slot means none, so repeated calls do nothing.
    if (slot >= 0)
        GetModelViewer().ReleaseSlot(slot, owner);
    slot = -1;
}
