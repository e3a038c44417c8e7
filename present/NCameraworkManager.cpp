/*
 * Runs one numbered camera work at a time, and beside it a turn by a fixed angle that needs no
 * work number. Start chooses the work and Action carries it on once a frame, from kStarted through
 * kRunning and kFinishing to kIdle, where Stop clears it. The turn lives in turnLeft alone, so
 * Stop does not end it, but Reset does. Works that follow a model load it at first use, keep it in
 * paths, and lend its camera to the world camera until Stop takes it back.
 */
#include "present/NCameraworkManager.h"

#include "base/NProfiler.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "platform/Prompt.h"
#include "platform/Window.h"
#include "present/SceneHelpers.h"
#include "present/cltScreenEffect.h"
#include "present/cltTutorialManager.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiStream.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace
{
    constexpr float kPi = std::numbers::pi_v<float>;
    constexpr uint16_t kReportFacing = 2795; // body: the angle
    constexpr uint32_t kReportEveryMs = 200;

    NBaseCamera* WorldCamera()
    {
        auto* world = GetCurrentWorldManager();
        return world ? &world->GetCamera() : nullptr;
    }

    // The way from the own character to the one that it attacks.
    bool FindFacing(float& yaw)
    {
        auto* own = FindOwnChar();
        auto* world = GetCurrentWorldManager();
        auto* models = world ? &world->GetChars() : nullptr;
        if (!own || !models || own->GetCurrentOrder().kind != OrderKind::Attack)
            return false;
        auto& chars = pclClient->GetCharManager();
        // The first parameter of an attack order is the unique number of the target, which has to
        // be turned into a slot before the character can be fetched.
        const int32_t unique = own->GetCurrentOrder().Parameter<int32_t>(0);
        const auto* target = chars.GetUserChar(chars.GetSlotById({ unique }));
        if (!target || target->GetChar3DKey().IsNone() || own->GetChar3DKey().IsNone())
            return false;
        yaw = models->GetYawToPoint(own->GetChar3DKey(), models->GetCharPosition(target->GetChar3DKey()));
        return true;
    }

    // While an NPC talks or the tutorial locks the camera, Start refuses new works and
    // CanUseHeroView says no. A work already running is not stopped by this.
    bool IsHeldElsewhere()
    {
        return pclClient->GetScreenEffect().IsNpcTalkMode() || pclClient->GetTutorial().IsCameraLocked();
    }
}

// Numbers outside 0 to 29 give None, and so does the -1 that stands for no work. Those without a
// case of their own count as Path, even if LoadPath has no file for them.
NCameraworkManager::Kind NCameraworkManager::KindOf(int32_t number)
{
    switch (number)
    {
        case 0: return Kind::FaceTarget;
        case 1: return Kind::Pass;
        case 2: return Kind::None;
        case 5: return Kind::Turn;
        default: return number >= 0 && number < kWorks ? Kind::Path : Kind::None;
    }
}

NCameraworkManager::NCameraworkManager() = default;
NCameraworkManager::~NCameraworkManager() = default;

static void ReportMistake(const char16_t* text) { platform::ShowPrompt(u"NCameraworkManager::Start", text); }

void NCameraworkManager::Start(int32_t number, int32_t cellX, int32_t cellY)
{
    if (number < 0 || number >= kWorks)
        return ReportMistake(u"sadf");
    if (IsHeldElsewhere())
        return;
    switch (KindOf(number))
    {
        case Kind::Turn:
            // The flag must have been set since the last Action, which drops it as one of those
            // not kept.
            turnLeft = flags & kTurnLeft ? -100.0f : 100.0f;
            turnSpeed = 20;
            break;
        case Kind::FaceTarget:
        {
            auto* camera = WorldCamera();
            if (!camera || !FindFacing(endAngle))
                return;
            angle = camera->GetYaw();
            // The camera's yaw is opposite to the character's, hence kPi. From 3.0 to a wanted
            // -3.0 the difference of -6.0 becomes about 0.28, so the end is 3.28 and the camera
            // does not swing nearly full circle.
            endAngle = angle + std::remainder(endAngle + kPi - angle, 2 * kPi); // the short way round
            speed = 0.001f;
            [[fallthrough]];
        }
        case Kind::Pass:
            work = number;
            state = kStarted;
            startTime = lastTime = GetFrameClock().GetTime();
            break;
        case Kind::Path:
            // Stop comes first, to give the camera back if another path holds it. The work must be
            // set before StartPath, which reads it; on failure the second Stop clears it again.
            Stop();
            cell = { cellX, cellY };
            work = number;
            if (StartPath())
                state = kStarted;
            else
                Stop();
            break;
        case Kind::None: break;
    }
}

// --- Cameras that move by themselves ---------------------------------------------------------------------------------

NCameraworkManager::Path NCameraworkManager::LoadPath(int32_t work)
{
    static constexpr struct
    {
        int32_t work;
        const char16_t* file;
    } kFiles[] = { { 3, u"CAMERA1" }, { 4, u"CAMERA2" }, { 6, u"CAMERA3" }, { 7, u"Camera_ATTACK1" },
        { 8, u"Camera_RANGEATTACK1" }, { 9, u"Cmera_TREBUCHET" }, { 10, u"CAMERAWORKING_MELEEBUILDINGATTACK" } };
    // A number without a row, or a file that does not load, gives a path without a camera, which
    // StartPath refuses.
    const auto found = std::ranges::find(kFiles, work, [](const auto& row) { return row.work; });
    NiStream stream;
    Path path;
    if (found == std::end(kFiles) || !stream.Load(Format(u"NGIMG/CAMERAWORKING/%s.nif", found->file)))
        return path;
    path.model = stream.GetFirst<NiAVObject>();
    ControllerRange keys{ .cycle = int32_t(NiTimeController::Cycle::Clamp), .active = 1 };
    CollectControllerRange(path.model, keys);
    NiForEach(path.model,
        [&](NiAVObject& object)
        {
            // With several cameras in the model the last one visited stays. The plain pointer is
            // valid as long as path.model holds the tree.
            if (auto* const camera = NiCast<NiCamera>(&object))
                path.camera = camera;
        });
    path.seconds = keys.first ? keys.end - keys.begin : 0;
    return path;
}

// The entry is kept even when loading failed, so a missing file is not tried again; later starts
// only show the prompt.
bool NCameraworkManager::StartPath()
{
    const auto [entry, isNew] = paths.try_emplace(work);
    if (isNew)
        entry->second = LoadPath(work);
    const Path& path = entry->second;
    if (!path.camera)
    {
        ReportMistake(u"saSdf");
        return false;
    }
    if (path.seconds <= 0)
    {
        ReportMistake(u"hdlf");
        return false;
    }
    return true;
}

// Needs a work that StartPath has accepted, or paths.at would throw. The frame after kFinishing
// answers kIdle, and Action then calls Stop, which returns the camera.
int32_t NCameraworkManager::StepPath(float now)
{
    constexpr float ground = 3100; // of these models: so high over their origin
    const Path& path = paths.at(work);
    NWorldManager* const world = GetCurrentWorldManager();
    NBaseCamera* const camera = WorldCamera();
    if (!camera || state == kFinishing)
        return kIdle;
    if (state == kStarted)
    {
        // The model is set up at the first step. Its origin goes 3100 below the cell, so a centre
        // at height 3500 puts it at 400.
        const NiPoint3 place = world->GetPath().GetPathCellCenter(CellKey(cell.x, cell.y));
        path.model->SetTranslate(place.x, place.y, place.z - ground);
        // The model's camera takes over the lens and viewport of the world camera, so that only
        // place and direction change with the switch.
        path.camera->SetFrustum(camera->GetCamera()->GetFrustum());
        path.camera->SetViewport(camera->GetCamera()->GetViewport());
        StartControllers(path.model);
        camera->UseCamera(path.camera);
        endTime = now + path.seconds;
    }
    path.model->Update(now);
    return now > endTime ? kFinishing : kRunning;
}

void NCameraworkManager::Stop()
{
    // Only a path has replaced the camera, so only then is it given back. This must be asked
    // before work is cleared.
    if (NBaseCamera* const camera = KindOf(work) == Kind::Path ? WorldCamera() : nullptr)
        camera->UseOwnCamera();
    work = -1;
    state = kIdle;
    holdFrames = 0;
    lastTime = GetFrameClock().GetTime();
}

// Unlike SetFlags with INT32_MIN, this clears the kept flags too. The argument is not used.
void NCameraworkManager::Reset(int32_t)
{
    flags = 0;
    Stop();
    turnLeft = 0;
}

void NCameraworkManager::SetFlags(int32_t bits)
{
    if (!bits)
        flags = 0;
    else if (bits == INT32_MIN)
        flags &= kKept;
    else
        flags |= bits;
}

int32_t NCameraworkManager::Action()
{
    PROFILE("NCameraworkManager::Action");
    const float now = GetFrameClock().GetTime(), seconds = now - lastTime;
    // Flags outside kKept last only until the next Action: kFacedTarget goes here, kCameraLocked
    // stays.
    flags &= kKept;
    if (holdFrames > 0)
    {
        holdFrames--;
        return state;
    }
    if (work < 0 && turnLeft == 0)
        return -1;

    if (turnLeft != 0)
        StepTurn(seconds);
    if (KindOf(work) == Kind::FaceTarget)
        state = StepFaceTarget(now);
    else if (KindOf(work) == Kind::Pass)
        state = state == kStarted ? kRunning : state == kRunning ? kFinishing : kIdle;
    else if (KindOf(work) == Kind::Path)
        state = StepPath(now);
    // With only a turn running, state is kIdle and Stop is called each frame; the turn goes on
    // because Stop leaves turnLeft alone.
    if (state == kIdle)
        Stop();
    lastTime = now;
    return state;
}

// Waits a tenth of a second, then turns faster and faster up to 0.15 radians a frame.
int32_t NCameraworkManager::StepFaceTarget(float now)
{
    constexpr float kDelay = 0.1f, kGain = 0.0004f * 1000, kFastest = 0.15f;
    if (state == kStarted)
        return kRunning;
    if (state != kRunning)
        return kIdle;
    auto* camera = WorldCamera();
    if (!camera)
        return kIdle;
    if (now - startTime <= kDelay)
        return kRunning;
    // A frame of 0.02 s adds 0.008, so the first step grows from 0.001 to 0.009.
    speed = std::min(speed + kGain * (now - lastTime), kFastest);
    const float left = endAngle - angle;
    angle += std::clamp(left, -speed, speed);
    camera->SetYaw(angle);
    // When the rest fits into one step, the clamp above has already brought angle to endAngle.
    return std::abs(left) <= speed ? kFinishing : kRunning;
}

void NCameraworkManager::StepTurn(float seconds)
{
    constexpr float kSlowing = 20, kSlowest = 2;
    // The speed is in degrees a frame but falls by 20 each second: 0.02 s takes it from 20 to
    // 19.6. The lower limit of 2 makes sure that the turn ends.
    turnSpeed = std::max(turnSpeed - kSlowing * seconds, kSlowest);
    const float step = std::clamp(turnLeft, -turnSpeed, turnSpeed);
    turnLeft -= step;
    if (auto* camera = WorldCamera())
        camera->SetYaw(camera->GetYaw() + step * kPi / 180);
}

bool NCameraworkManager::CanUseHeroView() const
{
    PROFILE("NCameraworkManager::CanUseHeroView");
    // Only a path in kRunning blocks the view; in kStarted its camera is not yet in use.
    return !IsHeldElsewhere() && (state != kRunning || KindOf(work) != Kind::Path);
}

bool NCameraworkManager::FaceTarget()
{
    auto* camera = WorldCamera();
    float yaw = 0;
    if (!camera || !FindFacing(yaw))
        return false;
    camera->SetYaw(yaw + kPi);
    flags |= kFacedTarget;
    return true;
}

bool NCameraworkManager::TurnOwnCharacterToTarget()
{
    float yaw = 0;
    if (!FindFacing(yaw))
        return false;
    auto* own = FindOwnChar();
    GetCurrentWorldManager()->GetChars().SetCharYaw(own->GetChar3DKey(), yaw, false);
    // The character turns at each call, but the message goes out only when more than 200 ms have
    // passed since the last.
    if (const uint32_t now = pclClient->GetClock(); now - lastReport > kReportEveryMs)
    {
        lastReport = now;
        pclClient->SendMsg(cltMsg(kReportFacing, sizeof yaw, &yaw));
    }
    return true;
}

int32_t NCameraworkManager::DrainMessages()
{
    auto* window = pclClient->GetMainWindow();
    if (!(flags & kDropMessages) || !window)
        return 0;
    int32_t count = 0;
    // The limit keeps a steady flow of messages from holding up the frame; at most 1001 are
    // dropped in a call.
    for (platform::WindowMessage message; count <= 1000 && window->NextMessage(message); count++)
        ;
    return count;
}
