/*
 * Shows one character in a dialog by holding a slot of the model viewer. Show takes the slot, and
 * Turn, Shade and Play do nothing without one. Clear gives it back and may be called at any time,
 * as a slot of -1 means there is none.
 */
#include "ui/CharacterView.h"

#include "present/cltUIModelViewer.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialog.h"

void CharacterView::Show(
    const CDUIControl& place, int32_t kind, const cltCharAppearance* look, uint32_t visibility, float turn)
{
    constexpr float tilt = -10;
    cltUIModelViewer& viewer = GetModelViewer();
    // The area and the starting turn count only when a slot is taken. Later calls with the same
    // kind just update parts and look, so a moved control is not followed until Clear.
    if (slot < 0 || shownKind != kind)
    {
        Clear();
        const Rect area{ place.GetX(), place.GetY(), place.GetX() + place.GetWidth(),
            place.GetY() + place.GetHeight() };
        slot = viewer.SetModel(true, -1, kViewCharacter, &dialog, area.left, area.top, area.right, area.bottom, kind);
        // The slot is still negative, so the next Show tries again.
        if (slot < 0)
            return;
        shownKind = kind;
        viewer.SetSlotOptions(slot, true, false, true);
        viewer.TiltModel(slot, tilt, true);
        viewer.TurnModel(slot, turn, true);
        viewer.PlaceViewControl(slot, &dialog, nullptr, 0); // so that later windows cover it
        dialog.SetModelViewport(area, true);
    }
    viewer.SetPartFlags(slot, 0, visibility);
    viewer.SetAppearance(slot, look);
}

void CharacterView::Turn(float degrees)
{
    if (slot >= 0)
        GetModelViewer().TurnModel(slot, degrees, false);
}

void CharacterView::Shade(bool on)
{
    if (slot >= 0)
        GetModelViewer().ShadeModel(slot, on);
}

void CharacterView::Play(int32_t action)
{
    if (slot >= 0)
        GetModelViewer().PlayMotion(slot, action, false);
}

void CharacterView::Clear()
{
    if (slot >= 0)
        GetModelViewer().ReleaseSlot(slot, &dialog);
    slot = -1;
    shownKind = 0;
}
