/*
 * Loads a map into the battle world, stands two models on it and aims the camera behind one of
 * them. Load has to succeed first, and the models may still be loading after it, which is what
 * IsReady tells. ComeCloser only starts a camera move; StepCamera then has to be called until it
 * returns true. Leave takes the models and the map away and makes the field world current again;
 * the destructor runs it too.
 */
#include "present/managers/ShootOutPitch.h"

#include "core/Format.h"
#include "engine/scene/NAtmosphereManager.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "game/world/MapTypes.h"
#include "game/world/cltMapManager.h"
#include "present/NCameraControl.h"

#include <numbers>

static constexpr float kPi = std::numbers::pi_v<float>;
static constexpr float kFieldOfView = 45; // the camera's moves in this world have the same
// Their movements bring both from there to the ball and into the goal.
static constexpr NiPoint2 kPlaces[] = { { 95, 156 }, { 95, 154 } };

static NCharManager& Models() { return GetWorldManager(kBattleWorld)->GetChars(); }

bool ShootOutPitch::Load()
{
    const char* const map = GetMapTypeName(FindMapTypeIndexByKey(u"MAP_TYPE_SHOOT_BATTLE"));
    NWorldManager* const world = GetWorldManager(kBattleWorld);
    if (!map || !world)
        return false;
    // The battle world becomes current before the map is read, so a failed load has to switch back
    // itself: Leave does nothing while loaded is false.
    SetCurrentWorld(kBattleWorld);
    world->UnloadWorld();
    loaded = world->LoadWorld(Format("nmap\\%s\\%s.map", map, map).c_str());
    if (!loaded)
    {
        SetCurrentWorld(kFieldWorld);
        return false;
    }
    world->SetShowFog(false);
    const cltMapManager& maps = pclClient->GetMapManager(); // it lies below the same sky
    world->GetAtmospheres().ChangeAtmosphere(maps.GetAtmosphere(maps.GetCurrentMapIndex()), 0);
    world->GetCamera().SetFovDegrees(kFieldOfView);
    world->GetCamera().SetDistanceLimits(2, 25); // fights and houses, which take place here too, have others
    if (const cltKindInfo* const shooter = FindKindInfo(KindIndexHash::FindIndex(u"KIND_SHOOTER")))
        Place(kShooter, shooter->GetModelName(), 0);
    Place(kKeeper, "KEEPER", kPi); // whatever his kind looks like elsewhere
    LookFrom(kShooter);
    return true;
}

void ShootOutPitch::Place(Player who, const char* model, float yaw)
{
    // Indexed by Player, so kPlaces has to keep the order of that enum, as do the views in ViewOf.
    const NiPoint2 place = kPlaces[who];
    players[who] = Models().CreateChar(model, place.x, place.y, 0, true);
    // The model is created at height 0 and only then set on the ground at the same x and y.
    Models().SetCharPositionOnTerrain(players[who], place.x, place.y);
    Models().SetCharYaw(players[who], yaw, true);
}

void ShootOutPitch::Leave()
{
    // The flag is cleared as it is read, so a second call, such as the destructor's after an
    // explicit Leave, ends here.
    if (!std::exchange(loaded, false))
        return;
    pclClient->GetCameraControl().EndCameraWork();
    for (Char3DKey& player : players)
        Models().DeleteChar(std::exchange(player, {}));
    GetWorldManager(kBattleWorld)->UnloadWorld();
    SetCurrentWorld(kFieldWorld);
    comesCloser = false;
}

bool ShootOutPitch::IsReady() const
{
    return loaded && Models().IsCharReady(players[kShooter]) && Models().IsCharReady(players[kKeeper]);
}

void ShootOutPitch::Play(Player who, const char* movement)
{
    Models().SetTargetAnimationByName(players[who], movement, 1);
}

CameraState ShootOutPitch::ViewOf(Player behind, bool near) const
{
    constexpr float degree = kPi / 180;
    // One row for each Player, the shooter's first. Behind him the camera goes from distance 8 to
    // 2 and aims 20 further along y than he stands: at y 176 while he is at 156. Behind the keeper
    // it goes from 25 to 15 and aims at the keeper himself. These distances stay within the limits
    // of 2 and 25 that Load sets.
    constexpr struct
    {
        float distance, nearDistance, pitch, yaw, northwards;
    } views[] = { { 8, 2, 12 * degree, kPi, 20 }, { 25, 15, 15 * degree, 2 * kPi, 0 } };
    const auto& view = views[behind];
    CameraState state{ .yaw = view.yaw, .pitch = view.pitch, .distance = near ? view.nearDistance : view.distance };
    state.target = Models().GetCharPosition(players[behind]) + NiPoint3{ 0, view.northwards, 0 };
    return state;
}

void ShootOutPitch::ComeCloser(Player behind)
{
    constexpr int32_t duration = 1'500;
    viewer = behind;
    comesCloser = true;
    pclClient->GetCameraControl().StartTween(ViewOf(behind, false), ViewOf(behind, true), duration);
}

bool ShootOutPitch::StepCamera()
{
    if (!comesCloser)
        return true;
    // The tween moves on only through this call, so the camera stands still if nobody steps it.
    if (pclClient->GetCameraControl().IsRunning())
    {
        pclClient->GetCameraControl().Action();
        return false;
    }
    comesCloser = false;
    // Once the tween has ended, the near view is worked out again from where the player stands
    // now, not from where he stood when the move began.
    LookFrom(viewer);
    return true;
}

void ShootOutPitch::LookFrom(Player behind)
{
    const CameraState view = ViewOf(behind, true);
    pclClient->GetCameraControl().ApplyCameraRecord({ .distance = view.distance,
        .x = view.target.x,
        .y = view.target.y,
        .z = view.target.z,
        .pitch = view.pitch,
        .yaw = view.yaw });
}
