/*
 * Shows a hero's model across the whole screen behind the dialogs, with helpers for the background
 * and the controls around it. HeroStage holds one slot of the model viewer: Show takes it, Clear
 * gives it back, and Play, Turn and Approach do nothing without one. The camera is moved by
 * differences, so nearness and isPlaced must match where it really stands.
 */
#include "dialogs/login/HeroStage.h"

#include "game/cltClient.h"
#include "present/NScreenTextureDraw.h"
#include "present/cltUIModelViewer.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialog.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <cmath>

static constexpr int32_t kWithDialogs = 0, kBehindDialogs = 1;

void ShowDressingRoom(bool on)
{
    constexpr int32_t first = 31, quarters = 4, width = 512, height = 384;
    NScreenTextureDraw& pictures = pclClient->GetScreenTexture();
    for (int32_t i = 0; i < quarters; i++)
    {
        // Four pictures form a 1024 x 768 whole, with i % 2 as the column and i / 2 as the row: i
        // = 3 lands at 512, 384.
        pictures.ShowRect(first + i, on, i % 2 * width, i / 2 * height, width, height, 1, kScreenStill, false, false);
        if (!on)
            pictures.Unload(first + i);
    }
}

void PlaceAtTop(std::initializer_list<CDUIControl*> titles)
{
    for (CDUIControl* const title : titles)
        title->SetCornerPosition(SC_CENTER_TOP);
}

void PlaceInCorners(CDUIControl& left, CDUIControl& right)
{
    left.SetCornerPosition(SC_LEFT_BOTTOM);
    right.SetCornerPosition(SC_RIGHT_BOTTOM);
}

void HeroStage::Show(int32_t kind, const cltCharAppearance& look, uint32_t visibility)
{
    cltUIModelViewer& viewer = GetModelViewer();
    // Only another kind needs a new model. A new look for the same kind goes to the slot already
    // held and leaves the camera alone.
    if (view < 0 || shownKind != kind)
    {
        // Clear sets nearness to 0, so it is saved first and the next model is seen from just as
        // near.
        const float before = nearness;
        Clear();
        const Size screen = ui::ScreenSize();
        // The position counts from the dialog, so the screen's corner is the dialog's own position
        // negated: a dialog at 200, 100 gives -200, -100.
        const int32_t left = -dialog.GetX(), top = -dialog.GetY();
        view = viewer.SetModel(
            true, -1, kViewCharacter, &dialog, left, top, left + screen.width, top + screen.height, kind, true);
        // Without a slot shownKind stays 0, and the next Show tries again.
        if (view < 0)
            return;
        shownKind = kind;
        viewer.SetDrawLayer(kBehindDialogs);
        viewer.SetSlotOptions(view, true, false, true);
        viewer.SetLiveDraw(view, true);
        PlaceCamera(before);
        constexpr int32_t floorLight = 2;
        viewer.AttachViewEffect(view, floorLight, 0.5f);
    }
    viewer.SetPartFlags(view, 0, visibility);
    viewer.SetAppearance(view, &look);
}

void HeroStage::Play(int32_t action)
{
    if (view >= 0)
        GetModelViewer().PlayMotion(view, action, true);
}

void HeroStage::Turn(float degrees)
{
    if (view >= 0)
        GetModelViewer().TurnModel(view, degrees, true);
}

void HeroStage::Approach(float steps)
{
    // Fifty steps lead from the whole figure to the face; the clamp stops at either end.
    constexpr float step = 0.02f;
    if (view >= 0)
        PlaceCamera(std::clamp(nearness + steps * step, 0.0f, 1.0f));
}

// From the whole figure to the face.
void HeroStage::PlaceCamera(float newNearness)
{
    constexpr float farZoom = 62, nearZoom = 18, farHeight = 0.42f,
                    nearHeight = 1.16f; // above where it looks by itself
    cltUIModelViewer& viewer = GetModelViewer();
    const auto heightAt = [&](float near) { return std::lerp(farHeight, nearHeight, near); };
    // MoveCamera takes a distance, so the height already added is subtracted; for a fresh model
    // that is 0. Going from nearness 0 to 0.5 raises the height from 0.42 to 0.79, a move of 0.37.
    const float before = isPlaced ? heightAt(nearness) : 0;
    viewer.MoveCamera(view, { 0, 0, heightAt(newNearness) - before });
    // The zoom is changed by a difference too, but the present value is asked of the viewer.
    viewer.ZoomModel(view, std::lerp(farZoom, nearZoom, newNearness) - viewer.GetZoom(view), nullptr, false);
    nearness = newNearness;
    isPlaced = true;
}

void HeroStage::Clear()
{
    if (view >= 0)
    {
        cltUIModelViewer& viewer = GetModelViewer();
        viewer.ReleaseSlot(view, &dialog);
        // Show changed the layer for the viewer as a whole, so it is put back when the slot is
        // released.
        viewer.SetDrawLayer(kWithDialogs);
    }
    view = -1;
    shownKind = 0;
    nearness = 0;
    // The next model starts at its own height again, so nothing may be subtracted at its first
    // placing.
    isPlaced = false;
}
