// The camera of a battle that runs by itself: it looks from whoever acts towards his target, and all others fade. One
// such shot at a time; it ends with its movement, with its figure, or after ten seconds.
#include "game/battle/cltBattleManagerClient.h"
#include "game/cltClient.h"
#include "present/NCameraControl.h"
#include "present/cltBattleCharManager.h"
#include "present/cltItemHelpManager.h"

static NCameraControl* FindCamera() // null while the player does not want it
{
    return pclClient->GetBattleManager().IsBattleCameraOn() ? &pclClient->GetCameraControl() : nullptr;
}

void cltBattleCharManager::StartCameraShot(FigureId index, FigureId target)
{
    constexpr int32_t turn = 1000, whole = 3000;
    constexpr float distance = 5;
    NCameraControl* const camera = FindCamera();
    if (!camera || shot.index || camera->IsRunning() || !IsActive(index) || !IsActive(target) || index == target)
        return;
    camera->StartFaceBetween(
        GetBattleChar(index)->GetHandle(), GetBattleChar(target)->GetHandle(), turn, whole, distance);
    MakeOthersTransparent(index, target);
    shot = { index, target, pclLogic->GetClock(), true };
}

void cltBattleCharManager::SetCameraShot(FigureId index, FigureId target, int32_t mode)
{
    constexpr int32_t fromBehind = 3, time = 2000;
    EndCameraHold();
    NCameraControl* const camera = FindCamera();
    if (mode == kShotLooksAtTarget)
        return StartCameraShot(index, target);
    if (!camera || mode != kShotFollows || !IsActive(index))
        return;
    camera->StartWorkOn(GetBattleChar(index)->GetHandle(), fromBehind, time, time / 2);
    shot = { index, target, pclLogic->GetClock() };
}

// What he has shot is nearly there: now his target is of interest.
void cltBattleCharManager::OnBulletNear(FigureId index)
{
    constexpr int32_t fromTheSide = 0, time = 1500;
    NCameraControl* const camera = FindCamera();
    if (!camera || shot.index != index || !IsActive(shot.target))
        return;
    camera->EndCameraWork();
    camera->StartWorkOn(GetBattleChar(shot.target)->GetHandle(), fromTheSide, time, time / 3);
}

bool cltBattleCharManager::KeepsCamera(FigureId index) const { return shot.index && shot.index == index; }

bool cltBattleCharManager::IsFaded(FigureId index) const
{
    constexpr uint32_t comingBack = 900;
    const bool isBack = !lastFade.index || pclLogic->GetClock() - lastFade.start > comingBack;
    const Shot& seen = shot.fadesOthers || isBack ? shot : lastFade;
    return seen.fadesOthers && index != seen.index && index != seen.target;
}

void cltBattleCharManager::EndCameraHold()
{
    const Shot ended = std::exchange(shot, {});
    if (!ended.index)
        return;
    lastFade = ended;
    lastFade.start = pclLogic->GetClock();
    RestoreTransparency();
    pclClient->GetCameraControl().EndCameraWork();
    ShowItemHelp(kHelpCameraShot, 0);
}

void cltBattleCharManager::EndCameraHoldSoon()
{
    constexpr uint32_t aWhile = 700;
    shot.longest = pclLogic->GetClock() - shot.start + aWhile;
}

void cltBattleCharManager::StepCameraShot()
{
    const NCameraControl* const camera = FindCamera();
    if (shot.index &&
        (!camera || !camera->IsRunning() || !IsActive(shot.index) || pclLogic->GetClock() - shot.start > shot.longest))
        EndCameraHold();
}
