// What happens in a world between two pictures.
#include "base/NProfiler.h"
#include "engine/render/NPostProcessManager.h"
#include "engine/render/RenderSwitches.h"
#include "engine/scene/DayLight.h"
#include "engine/scene/NAtmosphereDome.h"
#include "engine/scene/NAtmosphereManager.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NEffectManager.h"
#include "engine/scene/NSpeedTreeManager.h"
#include "engine/world/FrameClock.h"
#include "engine/world/N3DCChar.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NMapFile.h"
#include "engine/world/NModelBirthAndDeath.h"
#include "engine/world/NObject.h"
#include "engine/world/NProcessDistributor.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWarFogManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "platform/Clock.h"
#include "scenegraph/NiDirectionalLight.h"
#include "scenegraph/NiFogProperty.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiMeshUpdateProcess.h"

#include <numbers>

// Every step looks up the current world anew: switching worlds switches what is updated.
template <class F>
static auto OnWorld(F work)
{
    // The closure owns a copy of the work and asks for the world when the step runs, not when it
    // is registered. Without a current world the step does nothing.
    return [work](NiMeshUpdateProcess& process)
    {
        if (NWorldManager* world = GetCurrentWorldManager())
            work(*world, process);
    };
}

// Hands the distributor the steps of a picture, some for before rendering and some for after. No
// step captures this object, so they outlive a change of world. Characters are registered ahead of
// the camera because UpdateCharacter sets the target that UpdateCamera then works with.
void NWorldManager::RegisterUpdater()
{
    NProcessDistributor& distributor = *GetProcessDistributor();
    using World = NWorldManager;
    using Process = NiMeshUpdateProcess;
    distributor.AddAfterRenderStep("UpdateFreeNode", OnWorld([](World& w, Process& p) { w.UpdateFreeNode(p); }));
    distributor.AddAfterRenderStep("UpdateTerrain", OnWorld([](World& w, Process& p) { w.UpdateTerrain(p); }));
    distributor.AddAfterRenderStep("UpdateDoodad", OnWorld(
                                                       [](World& w, Process& p)
                                                       {
                                                           // Objects go first within the step, so whatever
                                                           // their update changes is in place when the doodads
                                                           // are updated.
                                                           OBJSYS::GetObjectManager().UpdateObjects(
                                                               GetProcessDistributor()->GetFrameDelta());
                                                           w.UpdateDoodad(p);
                                                       }));
    distributor.AddBeforeRenderStep("UpdateCharacter", OnWorld([](World& w, Process& p) { w.UpdateCharacter(p); }));
    distributor.AddBeforeRenderStep("UpdateCamera", OnWorld([](World& w, Process& p) { w.UpdateCamera(p.GetTime()); }));
    // The sky needs both times: the frame's length for gradual changes, the running time for the
    // scene nodes.
    distributor.AddAfterRenderStep("UpdateSky",
        OnWorld([](World& w, Process& p) { w.UpdateSky(GetProcessDistributor()->GetFrameDelta(), p.GetTime()); }));
    // This step and the next bypass OnWorld, so they run even while there is no current world.
    distributor.AddAfterRenderStep(
        "UpdateSpeedTree", [](Process& process) { GetSpeedTreeManager().Update(process.GetTime()); });
    distributor.AddAfterRenderStep("UpdateGarbage", [](Process&) { UpdateModelCollector(); });
}

void NWorldManager::UpdateFreeNode(NiMeshUpdateProcess& process)
{
    PROFILE("NWorldManager::UpdateFreeNode");
    if (freeNodeRoot)
        freeNodeRoot->Update(process);
}

void NWorldManager::UpdateTerrain(NiMeshUpdateProcess& process)
{
    PROFILE("NWorldManager::UpdateTerrain");
    const bool shadows = GetShadowsEnabled();
    // The terrain hears of a shadow switch once: after a change from on to off the flag is true
    // for one update, then false again, because the state seen is stored right afterwards.
    terrain->UpdateTerrain(process, shadows != shadowsSeen);
    shadowsSeen = shadows;
    if (terrain->IsWarFogOn())
        RevealWarFog();
}

void NWorldManager::UpdateDoodad(NiMeshUpdateProcess& process)
{
    PROFILE("NWorldManager::UpdateDoodad");
    const bool shadows = GetShadowsEnabled();
    // The doodads keep a seen state of their own. With the terrain's field shared, whichever
    // update ran first would store the new state and the other would miss the change.
    doodads->Update(process, shadows != doodadShadowsSeen);
    doodadShadowsSeen = shadows;
}

void NWorldManager::UpdateCharacter(NiMeshUpdateProcess& process)
{
    PROFILE("NWorldManager::UpdateCharacter");
    // With characters stopped, the whole step falls away: the effects, the bounds of the two roots
    // and the camera target stay as they were too.
    if (!IsOn(kMoveCharacters))
        return;
    const int64_t start = platform::Clock::Ticks();
    // The level of detail is measured from this camera, so it has to be set before the characters
    // are updated.
    SetCharLodReference(camera->GetCamera());
    chars->Update(process);
    // The duration covers the characters alone; effects and bounds come after the clock is read.
    GetFrameClock().durations.characterUpdate = float(platform::Clock::Ticks() - start) / 10;
    blobShadowRoot->UpdateNodeBound();
    NiPoint3 place;
    // The place is read only if GetCameraTarget succeeds. Otherwise the camera keeps its former
    // target.
    if (chars->GetCharManagerFlag() && chars->GetCameraTarget(place))
        camera->SetTarget(place);
    effects->Update(process);
    groundPlaneRoot->UpdateNodeBound();
}

void NWorldManager::UpdateCamera(float time)
{
    PROFILE("NWorldManager::UpdateCamera");
    camera->Update(time, false);
}

void NWorldManager::UpdateSky(float frameDelta, float time)
{
    PROFILE("NWorldManager::UpdateSky");
    // The first light is the sun and the second the back light. Both are dereferenced below, so
    // with fewer than two nothing is done.
    if (lights.size() < 2)
        return;
    NiDirectionalLight &sun = *lights[0], &back = *lights[1];
    // Three cases share the fixed light: no dome, a hidden sky, and a map that does not use the
    // default lights.
    if (!dome || !skyShown || !mapFile->UsesDefaultLights())
    {
        // Without a sky the light stands still.
        const NiPoint3 axis = NiPoint3{ 0, -1, 1 }.Unit();
        // A quarter of pi is 45 degrees. The axis is at right angles to x, along which lights
        // shine, so the light tilts by the full angle.
        constexpr float kSunAngle = std::numbers::pi_v<float> / 4;
        sun.SetRotate(kSunAngle, axis);
        back.SetOn(false);
        lightsNode->Update(time);
        SetFogRange(fogNear, fogFar);
        return;
    }

    // The branch without a sky may have switched this light off in an earlier picture.
    back.SetOn(true);
    // An atmosphere with a time of its own overrules the clock, and skyTime then rests where it
    // was.
    const bool followsClock = dayNight && atmospheres->GetCurrent() && !atmospheres->GetCurrent()->HasOwnTime();
    if (followsClock)
        FollowClock(frameDelta);
    // The atmosphere comes first, since the dome, bloom, fog and lights below all read its values.
    // When the clock is not followed it gets back the day time it already holds.
    atmospheres->Update(frameDelta, followsClock ? skyTime : atmospheres->GetValues().dayTime);
    const AtmosphereValues& values = atmospheres->GetValues();
    dome->Update(time, followsClock ? skyTime : values.dayTime);

    // In this block the name effects means the post-process manager and hides the member that
    // UpdateCharacter uses.
    if (NPostProcessManager* effects = GetPostProcessManager(); effects && effects->GetHDRScene().IsEnabled())
    {
        effects->GetHDRScene().SetBrightPassThreshold(values.brightPassThreshold);
        effects->GetHDRScene().SetBrightPassOffset(values.brightPassOffset);
        effects->GetHDRScene().SetBloomScale(values.bloomScale);
    }
    // Without a current atmosphere the fog and light colours stay as they are, but the lights are
    // still turned below.
    if (atmospheres->GetCurrent())
    {
        SetFogColour(values.fog);
        if (IsAtmosphereFog())
            SetFogRange(values.fogNear, values.fogFar);
        sun.SetAmbient(values.lights[0]);
        sun.SetDiffuse(values.lights[1]);
        sun.SetSpecular(values.lights[2]);
        // The ambient part comes from the sun alone; a second one here would be added on top and
        // brighten every shadow.
        back.SetAmbient(NiColor::Black());
        back.SetDiffuse(values.lights[3]);
        back.SetSpecular(values.lights[4]);
    }

    // Lights shine along their x axis; the second one comes from the other side.
    const auto shine = [](NiDirectionalLight& light, const NiPoint3& direction)
    {
        // The helper vector must not be nearly parallel to the direction, or the cross product
        // shrinks to nothing and has no unit vector. For (0, 0, -1) the y axis is taken, which
        // gives (1, 0, 0) as right.
        const NiPoint3 side = std::abs(direction.z) > 0.99f ? NiPoint3{ 0, 1, 0 } : NiPoint3{ 0, 0, 1 };
        const NiPoint3 right = direction.Cross(side).Unit();
        // The columns are the new x, y and z axes. They form a pure rotation only if the direction
        // has length 1.
        light.SetRotate(NiMatrix3::FromColumns(direction, right.Cross(direction), right));
    };
    const NiPoint3 direction = dome->GetLightDirection();
    shine(sun, direction);
    shine(back, -direction);
    // The node is updated last, so that the new rotations reach the lights' world transforms in
    // this picture.
    lightsNode->Update(time);
}

// The server tells the time now and then; the light does not jump with it.
void NWorldManager::FollowClock(float seconds)
{
    constexpr float speed = 0.5f; // of what is missing, in a second
    // Time of day as a fraction: minute 720 gives 0.5.
    const float clock = float(dayLight->GetMinute()) / 1440;
    const float ahead = clock - skyTime;
    // Subtracting the rounded difference picks the shorter way round midnight. From 0.95 to a
    // clock of 0.05 the difference is -0.9, which becomes +0.1; after 0.1 seconds a twentieth of
    // that is added, giving 0.955. The factor stops at 1, so a picture of two seconds or more
    // lands on the clock instead of overshooting. A negative skyTime means none yet, and takes the
    // clock at once.
    skyTime = skyTime < 0 ? clock : skyTime + (ahead - std::round(ahead)) * std::min(speed * seconds, 1.f);
    // Brings the time back into one day: 1.02 becomes 0.02 and -0.01 becomes 0.99. The result is
    // not negative, so it can't be mistaken for a time not yet set.
    skyTime -= std::floor(skyTime);
}

void NWorldManager::RevealWarFog()
{
    NiPlane planes[6];
    camera->GetCamera()->GetWorldPlanes(planes);
    for (const Revealer& revealer : revealers)
    {
        // A character has precedence over an object, and the fixed point serves when there is
        // neither. An object that can't tell its position reveals nothing this time.
        NiPoint3 place = revealer.point;
        if (!revealer.character.IsNone())
            place = chars->GetCharPosition(revealer.character);
        else if (revealer.object && !revealer.object->GetPosition(place.x, place.y, place.z))
            continue;
        // A circle of sight is dropped once it lies wholly behind one plane of the view. With
        // radius 10, a centre 8 behind the plane still counts and one 12 behind does not.
        const auto outside = [&](const NiPlane& plane) { return plane.Distance(place) < -revealer.radius; };
        if (!std::any_of(std::begin(planes), std::end(planes), outside))
            warFog->Reveal(place, revealer.radius);
    }
    // The centre follows what the camera looks at, not where it stands, and is set even if nothing
    // was revealed.
    warFog->SetCenter(camera->GetTarget());
}
