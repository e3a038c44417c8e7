// The character's figure in the world: made with the character, dressed, placed, turned and animated.
#include "engine/char3d/N3DCAppearanceInfo.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/CharActions.h"
#include "game/char/cltCharAnimationManager.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltKindInfo.h"
#include "present/CharAnimation.h"
#include "present/cltCharChatBalloon.h"
#include "present/cltCharHeadMark.h"
#include "present/cltCharNameTag.h"
#include "present/cltShapeManager.h"

#include <numbers>

// Keeps a character's model in step with its state. UpdateModel drives this every frame: it
// creates the model if there is none, waits until it is ready, dresses it once, then sets mount,
// yaw, motion, place and marks. The field shownAnimation remembers the motion last handled, and 0
// lets Animate start afresh. Replacing or resetting the model goes through ReleaseModelParts,
// which also takes the character off its mount.
static NCharManager* Models()
{
    NWorldManager* world = GetWorldManager(kFieldWorld);
    return world ? &world->GetChars() : nullptr;
}

void cltCharClient::CreateModel(NCharManager& models)
{
    if (!kindInfo)
        return;
    // Must come before the new key is stored, since it deletes whatever modelKey names; the other
    // way round the new figure would go.
    ReleaseModelParts();
    modelKey = models.CreateCharAtCell(kindInfo->GetModelName(), CellKey(GetMapX(), GetMapY()), kLoadAsSwitched, true);
    // Notes whether creation failed. UpdateModel asks modelFile before it tries again.
    modelFile.Set(modelKey.IsNone());
    models.SetCharYaw(modelKey, yaw, true);
    worldPos = models.GetCharPosition(modelKey);
    shownAnimation = 0;
    if (slot != kOwnSlot)
        return;
    models.SetPlayerChar(modelKey);
    models.SetFollowedChar(modelKey);
    models.SetCharManagerFlag(true); // the camera goes with it
    models.ClearCharList();
    models.AddManagedChar(modelKey);
}

void cltCharClient::RecreateModel()
{
    if (NCharManager* models = Models())
        CreateModel(*models);
}

void cltCharClient::ReleaseModelParts()
{
    nameTag->Release();
    headMark->Reset();
    chatBalloon->LeaveFigure();
    look.reset();
    *glows = {};
    // Has to happen while modelKey is still valid: the rider is taken off by that key before the
    // mount, and then the model, are deleted.
    Dismount();
    signs.clear();
    displayLevel = kFullDisplay;
    removed = false;
    NCharManager* models = Models();
    if (models && modelKey != Char3DKey())
        models->DeleteChar(modelKey);
    modelKey = Char3DKey();
    modelFile.Set(false);
    shownHidden = false;
}

void cltCharClient::RemoveModel()
{
    // Hides and does not delete, so key and clothes stay. UpdateModel shows the figure again once
    // IsFallen is false.
    if (NCharManager* models = Models())
        models->SetCharHidden(modelKey, true);
    removed = true;
}

void cltCharClient::ResetModel()
{
    ReleaseModelParts();
    chatBalloon->Reset();
    walk = {};
}

void cltCharClient::OnRemove() { ResetModel(); }

bool cltCharClient::IsModelReady() const
{
    NCharManager* models = Models();
    return models && models->IsCharReady(modelKey);
}

void cltCharClient::SetYawDegrees(float degrees) { yaw = degrees * std::numbers::pi_v<float> / 180; }

void cltCharClient::AddYaw(float radians) { yaw = WrapAngle(yaw + radians); }

NiPoint3 cltCharClient::GetWorldPos() const { return worldPos; }

// Once a frame, after the order's step: what the character does is shown.
void cltCharClient::UpdateModel()
{
    NCharManager* models = Models();
    if (!models || !map)
        return;
    if (modelKey.IsNone() && !modelFile.IsStillMissing())
        CreateModel(*models);
    if (!IsModelReady())
        return;
    if (removed && !IsFallen()) // raised again
    {
        removed = false;
        models->SetCharHidden(modelKey, false);
    }
    if (!look)
        DressModel(*models);

    // Comes before yaw and place are set, because mounting can change the carrier they go to. It
    // reads displayLevel before the next step updates it, so a change to a symbol takes the mount
    // away a frame later.
    StepMount(*models);
    StepDisplayLevel(*models);
    models->SetCharYaw(GetCarrier(), yaw, kindInfo->HasAtbFlag(KindFlag::USERCHAR)); // players turn at once
    Animate(*models);
    models->SetCharPositionOnTerrain(GetCarrier(), worldPos.x, worldPos.y);
    if (IsOwn() && IsHidden() != shownHidden)
    {
        shownHidden = IsHidden();
        models->SetCharTransparency(modelKey, shownHidden); // he sees himself, others do not
    }
    StepMarks();
}

// Rider and mount move together. Where only a symbol stands for the character, nothing has to move.
void cltCharClient::Animate(NCharManager& models)
{
    if (animation == shownAnimation || (displayLevel != kFullDisplay && shownAnimation))
        return;
    constexpr int32_t wait = 1, run = 6; // what each mount can do
    const cltCharAnimationManager& animations = kindInfo->GetAnimations();
    const int32_t usual =
        mounted ? animations.GetAniIndex(animation != wait && IsMoveAction(animation) ? run : wait, mount->type) : 0;
    // A rider without a motion for this mount falls back on the usual one, run or wait. On foot
    // there is no fallback: below 1 nothing is played, yet shownAnimation is stored, so the motion
    // is not tried again each frame.
    int32_t sequence = animations.GetAniIndex(animation, mounted ? mount->type : 0);
    if (mounted && sequence < 1)
        sequence = usual;
    if (sequence >= 1)
    {
        PlayCharAnimation(models, modelKey, GetKind(), sequence, animations.GetTrailFlag(sequence));
        if (mounted && !models.SetTargetAnimation(mountKey, sequence, 1))
            models.SetTargetAnimation(mountKey, usual, 1); // it does not step aside, as its rider could
    }
    // Has to precede the storing of shownAnimation, which RefreshAppearance passes on as the
    // previous motion.
    if (IsBattleAction(animation) != IsBattleAction(shownAnimation) ||
        IsPeaceAction(animation) != IsPeaceAction(shownAnimation))
        RefreshAppearance(false); // weapons come to hand, and go back
    shownAnimation = animation;
}
