// What the character rides on: a second model that carries him, as long as he wears a mount and does not fight.
#include "engine/char3d/N3DCManagerTemplate.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/KindFlag.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "present/ShapeRequest.h"
#include "present/cltCharNameTag.h"
#include "present/cltShapeManager.h"

static bool HidesMount(const cltPersonInfoChild* person)
{
    const uint32_t shown = person ? person->GetShowFlags() : 0;
    return shown && !(shown & kShowMount);
}

void cltCharClient::StepMount(NCharManager& models)
{
    const cltItemInfo* const worn = appearance.mount > 0 ? FindItemInfo({ appearance.mount }) : nullptr;
    const bool isOnFoot = IsInBattle() || IsInWater() || GetBattlegroundTeam() >= 0 || // in the team's uniform
                          HidesMount(person) || displayLevel != kFullDisplay;          // a symbol does not ride
    const RideInfo* const wanted = worn && !isOnFoot ? worn->GetKindInfo() : nullptr;
    if (wanted != mount)
    {
        Dismount();
        mount = wanted;
        if (mount)
            mountKey = models.CreateCharAtCell(mount->code, CellKey(GetMapX(), GetMapY()), kLoadAsSwitched, true);
        else
            RefreshAppearance(false); // in his own size, and with all that the mount hid
    }
    if (!mount || mounted || !models.IsCharReady(mountKey))
        return;

    ClearSigns(); // the mount carries them from now on
    models.SetCharPositionOnTerrain(mountKey, worldPos.x, worldPos.y);
    models.SetCharYaw(mountKey, yaw, true);
    const std::string seat = FindShapeSlot(ShapeTable::Attach, kRideNode)->name;
    models.MountChar(
        modelKey, pclClient->GetShapeManager().GetDummyName(kCenterDummy, kind).c_str(), mountKey, seat.c_str(), false);
    mounted = true;
    nameTag->Release(); // the title hangs on the mount, too
    UpdateAttachedEffect();
    shownAnimation = 0;
    if (IsOwn())
        models.SetFollowedChar(mountKey);
    RefreshAppearance(false);
}

void cltCharClient::Dismount()
{
    NWorldManager* const world = GetWorldManager(kFieldWorld);
    if (mount && world)
    {
        nameTag->Release(); // before the mount goes
        UpdateAttachedEffect();
        ClearSigns();
        world->GetChars().DismountChar(modelKey);
        world->GetChars().DeleteChar(mountKey);
        if (IsOwn())
            world->GetChars().SetFollowedChar(modelKey);
    }
    mount = nullptr;
    mountKey = Char3DKey();
    mounted = false;
    shownAnimation = 0;
}

void cltCharClient::StepDisplayLevel(NCharManager& models)
{
    if (IsOwn() || !HasKindFlag(KindFlag::INVENT) || HasKindFlag(KindFlag::MONSTER))
        return;
    const cltClientConfig& config = GetClientConfig();
    const auto wanted =
        int32_t(GetStatus().Test(CharState::InBattle | CharState::TutorialToDo) ? config.battleCharRendering
                                                                                : config.fieldCharRendering);
    if (wanted == displayLevel)
        return;
    ClearSigns(); // they hang over what is shown
    displayLevel = wanted;
    shownAnimation = 0;
    constexpr int32_t player = 0;
    pclClient->GetShapeManager().AttachSymbol(&models, this, modelKey, displayLevel, player);
}
