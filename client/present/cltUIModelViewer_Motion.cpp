/*
 * Carries out what dialogs ask of a slot and moves and draws the slots frame by frame. The setters
 * mostly store targets in the slot; Update then ends finished motions, dresses characters that
 * have loaded, steps turn, tilt, zoom and places, and renders pictures. The shared character
 * system is updated once after all slots. Drawing is a separate pass that shows the stored picture
 * or renders live, and it takes only slots with a renderer. The changed flag lets Update skip its
 * work when nobody asked for anything.
 */
#include "engine/char3d/N3DCAppearanceInfo.h"
#include "engine/char3d/N3DCGEChar.h"
#include "engine/char3d/N3DCGESubSystem.h"
#include "engine/world/FrameClock.h"
#include "engine/world/N3DCCharManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/CharActions.h"
#include "game/char/Lookups.h"
#include "game/char/cltKindInfoSet.h"
#include "game/cltClient.h"
#include "present/ModelViewRenderer.h"
#include "present/cltShapeManager.h"
#include "present/cltUIModelViewer.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialog.h"
#include "ui/CDialogInterface.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace
{
    constexpr float kRadians = std::numbers::pi_v<float> / 180;
    constexpr int32_t kWaitMotion = 1;
    constexpr float kNearest = 14, kFarthest = 200; // zoom at which its button ends
}

void cltUIModelViewer::Turn::Step(float max)
{
    // Goes towards the target by at most max and lands exactly on it: from 10 towards 0 with max 3
    // comes 7, 4, 1, 0. The setters compare current with target for equality, so the last step
    // must not fall short.
    const float left = target - current;
    current = std::abs(left) <= max ? target : current + std::copysign(max, left);
}

// --- What dialogs ask for --------------------------------------------------------------------------------------------

void cltUIModelViewer::SetSlotOptions(int32_t number, bool shown, bool spinning, bool drawn)
{
    if (auto* slot = Find(number))
    {
        slot->shown = shown;
        slot->spinning = spinning;
        slot->drawn = drawn;
        changed = true;
    }
}

void cltUIModelViewer::SetLiveDraw(int32_t number, bool on)
{
    if (auto* slot = Find(number))
        slot->live = on;
}

void cltUIModelViewer::SetRotationSpeed(int32_t number, float degreesAStep)
{
    if (auto* slot = Find(number))
        slot->rotationSpeed = degreesAStep;
}

void cltUIModelViewer::TurnModel(int32_t number, float degrees, bool atOnce)
{
    auto* slot = Find(number);
    if (!slot || slot->spinning || degrees == 0)
        return;
    // Moving current along with the target leaves nothing to animate for this request.
    if (atOnce)
        slot->turn.current += degrees;
    // With a renderer, a further request is dropped until the last turn has arrived; without one,
    // requests add up. Two quick calls of 30 from rest give 30 in the first case and 60 in the
    // second.
    if (atOnce || !slot->renderer || slot->turn.target == slot->turn.current)
        slot->turn.target += degrees;
    changed = true;
}

void cltUIModelViewer::TiltModel(int32_t number, float degrees, bool atOnce)
{
    auto* slot = Find(number);
    if (!slot || slot->spinning || degrees == 0)
        return;
    if (atOnce)
        slot->tilt.current += degrees;
    // The same rule as for turning: a renderer's tilt takes no new request while one is under way.
    if (atOnce || !slot->renderer || slot->tilt.target == slot->tilt.current)
        slot->tilt.target += degrees;
    changed = true;
}

void cltUIModelViewer::ZoomModel(int32_t number, float percent, CDUIControl* control, bool smooth)
{
    auto* slot = Find(number);
    if (!slot || percent == 0)
        return;
    // Never below 1, because Animate divides by the zoom. Larger values stand farther off, so 200
    // is the far end.
    if (!slot->renderer || slot->zoom.target == slot->zoom.current)
        slot->zoom.target = std::max(slot->zoom.target + percent, 1.0f);
    slot->smoothZoom = smooth;
    // Only the control is switched off at the ends; the target is not cut to them. From 20, a
    // request of -10 gives 10 and disables the control.
    if (control && ((percent < 0 && slot->zoom.target <= kNearest) || slot->zoom.target >= kFarthest))
        control->SetEnabled(false);
    changed = true;
}

float cltUIModelViewer::GetZoom(int32_t number) const
{
    const auto* slot = Find(number);
    // 100 is the neutral zoom, at which Animate leaves the fitted scale as it is.
    return slot ? slot->zoom.target : 100;
}

void cltUIModelViewer::AimCamera(int32_t number, const NiPoint3& target)
{
    // Only a renderer has a camera of its own, so slots that hang in a dialog ignore this.
    if (auto* slot = Find(number); slot && slot->renderer)
        slot->renderer->Aim(target);
}

void cltUIModelViewer::MoveCamera(int32_t number, const NiPoint3& by)
{
    if (auto* slot = Find(number); slot && slot->renderer)
        slot->renderer->Move(by);
}

void cltUIModelViewer::PlaceModelAt(int32_t number, const char* node, const NiPoint3& offset, bool models)
{
    auto* slot = Find(number);
    auto* part = slot && slot->renderer && slot->shown && slot->IsCharacters() ? slot->Current() : nullptr;
    NiPoint3 place;
    // Fails quietly when the character has no position for such a node, and then neither model nor
    // rig is moved.
    if (!part || !characters->GetCharNodePosition(part->handle, node, place))
        return;
    // Either the model goes to the node's position or the rig does, which moves the view and
    // leaves the model standing.
    if (models)
        part->object->SetTranslate(place + offset);
    else
        slot->renderer->PlaceRig(place + offset);
}

void cltUIModelViewer::SetAppearance(int32_t number, const cltCharAppearance* appearance)
{
    auto* slot = Find(number);
    auto* part = slot && slot->IsCharacters() ? slot->Current() : nullptr;
    if (!part)
        return;
    // Kept in the part even before the character is loaded: ApplyShape does nothing until then,
    // and DressWhenLoaded applies it later.
    part->appearance = appearance ? *appearance : cltCharAppearance();
    ApplyShape(*slot, *part);
    changed = true;
}

void cltUIModelViewer::SetPartFlags(int32_t number, int32_t index, uint32_t visibility)
{
    auto* slot = Find(number);
    auto* part =
        slot && slot->IsCharacters() && index >= 0 && index < kParts ? slot->parts[size_t(index)].get() : nullptr;
    if (!part)
        return;
    // 0 does not hide everything: ApplyShape reads it as show all.
    part->visibility = visibility;
    ApplyShape(*slot, *part);
    changed = true;
}

static const cltCharAnimationManager* AnimationsOf(int32_t kind)
{
    const auto* info = FindKindInfo(kind);
    return info ? &info->GetAnimations() : nullptr;
}

// Starts an action on a part and, for a rider, on the mount too. A motion made for the type of
// ride is preferred and goes to both; if there is none, the rider plays the plain one and the
// mount keeps what it was doing.
void cltUIModelViewer::StartMotion(Slot& slot, Part& part, int32_t action)
{
    const auto* animations = AnimationsOf(part.modelId);
    const Part* const mount = part.isPaired ? slot.Mount() : nullptr;
    const RideInfo* const ride = mount ? pclLogic->GetKindInfoSet().GetSecondaryInfo(mount->modelId) : nullptr;
    int32_t motion = animations && ride ? animations->GetAniIndex(action, ride->type) : 0;
    if (motion > 0) // both have it
        characters->SetTargetAnimation(mount->handle, motion, 1);
    else
        motion = animations ? animations->GetAniIndex(action) : 0;
    // Cleared even when no motion is found, or EndMotions would try the same one again in each
    // frame.
    part.nextMotion = 0;
    if (motion <= 0)
        return;
    // The action is kept, not the animation's index, since ApplyShape decides by it whether
    // weapons are shown.
    part.motion = action;
    characters->SetTargetAnimation(part.handle, motion, 1);
    if (part.dressed)
        ApplyShape(slot, part); // a weapon goes from the back into the hand
    changed = true;
}

void cltUIModelViewer::PlayMotion(int32_t number, int32_t action, bool loop)
{
    constexpr float frame = 0.033f;
    auto* slot = Find(number);
    auto* part = slot && slot->IsCharacters() ? slot->Current() : nullptr;
    if (!part)
        return;
    StartMotion(*slot, *part, action);
    const auto* animations = AnimationsOf(part->modelId);
    const int32_t frames = animations ? animations->GetAniFrameCount(animations->GetAniIndex(action)) : 0;
    // Looping motions, the waiting motion and those without a frame count are left without an end.
    if (loop || frames <= 0 || action == kWaitMotion)
        return;
    part->nextMotion = kWaitMotion;
    // A motion of 30 frames returns to waiting after 30 * 0.033 = 0.99 seconds.
    part->motionEnd = GetFrameClock().GetTime() + float(frames) * frame;
}

void cltUIModelViewer::EndMotions(Slot& slot, float now)
{
    for (auto& part : slot.parts)
        if (part && part->nextMotion && now >= part->motionEnd)
            StartMotion(slot, *part, part->nextMotion);
}

void cltUIModelViewer::MoveModel(int32_t number, int32_t index, const NiPoint3& target, float step)
{
    auto* slot = Find(number);
    auto* part = slot && index >= 0 && index < kParts ? slot->parts[size_t(index)].get() : nullptr;
    if (!part)
        return;
    part->target = target;
    // The sign is dropped because MoveParts uses the step as a limit in both directions; 0 means
    // the part stands still.
    part->step = std::abs(step);
    changed = true;
}

void cltUIModelViewer::MoveParts(Slot& slot, float steps)
{
    for (auto& part : slot.parts)
    {
        if (!part || !part->object || part->step == 0)
            continue;
        // A long frame counts as one step at most, so a part does not jump after a pause. A step
        // of 2 with steps 0.5 allows 1 on each axis.
        const float max = part->step * std::min(steps, 1.f);
        NiPoint3 place = part->object->GetTranslate();
        // Each axis runs by itself, so a part with unequal ways to go reaches its target on one
        // axis first and then goes on along the others.
        for (float NiPoint3::*const axis : { &NiPoint3::x, &NiPoint3::y, &NiPoint3::z })
            place.*axis += std::clamp(part->target.*axis - place.*axis, -max, max);
        part->object->SetTranslate(place);
        if (place == part->target)
            part->step = 0;
    }
}

void cltUIModelViewer::SetModelAlpha(int32_t number, float alpha)
{
    auto* slot = Find(number);
    if (auto* part = slot && slot->IsCharacters() ? slot->Current() : nullptr)
        characters->SetAlpha(part->handle, alpha);
}

bool cltUIModelViewer::AttachViewEffect(int32_t number, int32_t effect, float scale, int32_t, int32_t)
{
    auto* slot = Find(number);
    const auto* part = slot && slot->IsCharacters() ? slot->Current() : nullptr;
    const auto* entry = shapes.GetItemEffects().GetEffect(effect);
    // The effect's data must be loaded before it can be attached; the order of the conditions sees
    // to that, and a failure stops the rest.
    return part && entry && characters->LoadEffectData(entry->key.c_str(), kLoadNow) &&
           characters->AttachEffect(part->handle, entry->key.c_str(), entry->node.c_str(), std::abs(scale));
}

// --- Each frame ------------------------------------------------------------------------------------------------------

void cltUIModelViewer::ApplyShape(Slot& slot, Part& part)
{
    // Companions and kinds that are not normal never get an info, so they keep the look they were
    // loaded with.
    if (!part.info)
        return;
    ShapeRequest request;
    request.character = { Char3DKey::kNoWorld, part.handle };
    request.info = part.info.get();
    request.appearance = &part.appearance;
    request.kind = part.modelId;
    request.motion = part.motion;
    request.visibility = part.visibility ? part.visibility : uint32_t(kShowAll);
    if (IsBattleAction(part.motion)) // who hides his weapons shows them in a fight
        request.visibility |= kShowWeapons;
    // The shape manager works on the viewer's characters only between these two calls. Leaving the
    // system set would send later shape work to the wrong one.
    shapes.SetViewSystem(characters.get());
    shapes.ApplyShape(request, nullptr, true);
    shapes.ApplyViewerAppearance(characters.get(), request);
    shapes.SetViewSystem(nullptr);
    // The size is in hundredths, so 120 gives 1.2; 0 leaves the factor alone.
    if (part.appearance.size && slot.IsCharacters())
        part.sizeFactor = float(part.appearance.size) / 100;
}

// Once both are there.
void cltUIModelViewer::SeatRider(Slot& slot)
{
    const Part *const rider = slot.Current(), *const mount = slot.Mount();
    // Called after each of the two is dressed, so whichever loads last brings them together.
    if (!mount || !rider->dressed || !mount->dressed)
        return;
    N3DCCharManager& figures = characters->GetCharManager();
    figures.FindChar(rider->handle)
        ->RideOn(*figures.FindChar(mount->handle), FindShapeSlot(ShapeTable::Attach, kRideNode)->name,
            shapes.GetDummyName(kCenterDummy, rider->modelId).c_str(), false);
    // Started anew because the motion for this type of ride can be chosen only with the mount
    // known, and it then goes to both.
    StartMotion(slot, *slot.Current(), kWaitMotion);
}

void cltUIModelViewer::DressWhenLoaded(Slot& slot)
{
    for (auto& part : slot.parts)
    {
        // Loading can take several frames; parts that are not ready are looked at again in the
        // next Update.
        if (!part || part->handle < 0 || part->dressed || characters->GetCharState(part->handle) != kLoaded)
            continue;
        // Set before SeatRider, which asks both parts for it.
        part->dressed = true;
        if (!part->isCompanion && pclLogic->GetKindInfoSet().IsNormalKind(part->modelId))
        {
            part->info.reset(CreateAppearanceInfo());
            shapes.SetViewSystem(characters.get());
            // The slots have to be declared on the new info before ApplyShape can fill them, and
            // under the viewer's own system.
            shapes.DeclareSlots(part->info.get(), part->modelId, { Char3DKey::kNoWorld, part->handle });
            shapes.SetViewSystem(nullptr);
            ApplyShape(slot, *part);
        }
        SeatRider(slot);
        // The first framing may have had no bounds to go by; now the real ones count.
        Frame(slot);
    }
}

float cltUIModelViewer::Animate(Slot& slot, float now)
{
    constexpr float kStepsASecond = 45;
    // With a renderer the time passed is counted in steps: a thirtieth of a second is 1.5. Without
    // one, or on the first frame, it is one step.
    const float steps = slot.renderer && slot.lastTime > 0 ? (now - slot.lastTime) * kStepsASecond : 1;
    slot.lastTime = now;
    // Never more than the slot's speed and never less than 1 degree, unless the speed itself is
    // lower and the floor lifts it. Speed 4 gives 2 at 0.5 steps and still 4 at 1.5.
    const float max = std::max(std::min(slot.rotationSpeed, slot.rotationSpeed * steps), 1.0f);
    // Spinning goes up to 3600 degrees, ten full turns, then back down to 0 and up again.
    if (slot.spinning && slot.turn.current >= 3600)
        slot.turn.target = 0;
    else if (slot.spinning && (slot.turn.current <= 0 || slot.turn.current == slot.turn.target))
        slot.turn.target = 3600; // also where it was turned before
    slot.turn.Step(max);
    slot.tilt.Step(max);
    // Without smooth zoom the limit is so large that the zoom arrives in one step.
    slot.zoom.Step(slot.smoothZoom ? 2 : FLT_MAX);

    // Both ways look alike: tilted below 0 a model is seen from above, turned above 0 it looks to the right.
    const float tilt = slot.tilt.current * kRadians, turn = slot.turn.current * kRadians;
    if (slot.renderer) // whose camera goes round the model
    {
        slot.renderer->SetTurn(NiMatrix3::RotationX(tilt) * NiMatrix3::RotationZ(-turn));
        // Zoom 100 puts the camera 5 units away, zoom 50 at 2.5.
        slot.renderer->SetDistance(slot.zoom.current * 0.05f);
    }
    else if (const auto* part = slot.Current())
    {
        slot.node->SetRotate(NiMatrix3::RotationX(-tilt) * NiMatrix3::RotationZ(turn));
        const float pair = part->isPaired ? 0.75f : 1;
        // Without a camera of its own the model is scaled instead: zoom 50 doubles it. A rider
        // with a mount is drawn at three quarters.
        slot.node->SetScale(part->fitScale * part->sizeFactor * 100 / slot.zoom.current * pair);
    }
    slot.node->Update(now);
    slot.node->UpdateProperties();
    slot.node->UpdateEffects();
    return steps;
}

void cltUIModelViewer::Update(int32_t mode)
{
    constexpr int32_t kWhenChanged = 1;
    // The flag is read and cleared in one go, so that a change made during this pass counts for
    // the next call.
    if (mode == kWhenChanged && !std::exchange(changed, false))
        return;
    const float now = GetFrameClock().GetTime();
    bool anyCharacter = false;
    for (auto& slot : slots)
    {
        // Hidden slots stand still, and a motion that ended meanwhile is dealt with once they are
        // shown.
        if (!slot.kind || !slot.shown)
            continue;
        if (slot.IsCharacters())
        {
            // Ended motions come before dressing, so that a character is dressed for the action it
            // goes on with.
            EndMotions(slot, now);
            DressWhenLoaded(slot);
            anyCharacter = true;
        }
        // Animate runs first, as its result is the number of steps the parts may move.
        MoveParts(slot, Animate(slot, now));
        // Live slots are rendered in Draw instead, and an update on changes renders no picture.
        if (slot.renderer && !slot.live && mode != kWhenChanged)
            slot.renderer->RenderToPicture();
    }
    if (anyCharacter)
    {
        // Once for all slots, since their characters share one system.
        NiMeshUpdateProcess process(now);
        characters->Update(process);
    }
}

void cltUIModelViewer::Draw(Slot& slot)
{
    Rect area = slot.rect;
    if (slot.dialogId)
    {
        const auto* dialog = pclClient->GetDialog(slot.dialogId);
        if (!dialog || !dialog->IsVisible())
            return;
        // The rectangle is relative to the dialog: left 10 in a dialog at 100 is drawn at 110.
        // Slots without a dialog use it as it is.
        area = { area.left + dialog->GetX(), area.top + dialog->GetY(), area.right + dialog->GetX(),
            area.bottom + dialog->GetY() };
    }
    // The renderer is used unchecked; IsDrawnBy has already asked for it.
    if (slot.live)
        slot.renderer->RenderToScreen(area);
    else
        slot.renderer->ShowPicture(area);
}

bool cltUIModelViewer::IsDrawnBy(const Slot& slot, WindowId dialog) const
{
    // In any layer but 0 all views count as belonging to no window, so DrawViewsOf finds none for
    // a dialog and Draw() shows them all.
    const WindowId owner = drawLayer == 0 ? slot.dialogId : WindowId();
    return slot.kind && slot.shown && slot.drawn && slot.renderer && owner == dialog;
}

bool cltUIModelViewer::HasViewsOf(WindowId dialog) const
{
    return std::ranges::any_of(slots, [=, this](const Slot& slot) { return IsDrawnBy(slot, dialog); });
}

void cltUIModelViewer::DrawViewsOf(WindowId dialog)
{
    for (auto& slot : slots)
        if (IsDrawnBy(slot, dialog))
            Draw(slot);
}

// The empty window id picks the views without a dialog, and in another layer those of dialogs too.
void cltUIModelViewer::Draw() { DrawViewsOf({}); }
