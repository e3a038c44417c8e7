/*
 * Moves the world's camera for close views, battle presets and timed moves, and brings the
 * player's view back afterwards. A view is a CameraState of yaw, pitch, distance and target, with
 * angles in radians. The Start methods work out a first and a last state and hand them to Start,
 * which keeps one move at a time; Action then steps it until its time is up and EndMode cleans up.
 * SaveCamera notes the view with its world and RestoreCamera returns to it. Cameras inside models
 * are used through LookThrough, and throughNode tells that one is in use.
 */
#include "present/NCameraControl.h"

#include "base/NProfiler.h"
#include "base/ReadTable.h"
#include "core/Utf.h"
#include "engine/CellKey.h"
#include "engine/char3d/N3DCObject.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NDoodadInstObject.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "platform/TextFile.h"
#include "present/SceneHelpers.h"
#include "present/ScreenSpace.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiStream.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <numbers>

namespace
{
    constexpr float kPi = std::numbers::pi_v<float>, kDegree = kPi / 180;
    constexpr float kPersonHeight = 1.551725f; // of the figure that distances are made for

    // Null while there is no current world, so callers have to check.
    NCharManager* Models()
    {
        auto* world = GetCurrentWorldManager();
        return world ? &world->GetChars() : nullptr;
    }

    // Gives 0 when the character has no bounds, which callers take as an unknown height.
    float HeightOf(Char3DKey character)
    {
        NiPoint3 upper, lower;
        auto* models = Models();
        return models && models->GetCharBounds(character, upper, lower) ? upper.z - lower.z : 0;
    }

    float Blend(float from, float to, float share) { return from + (to - from) * share; }
}

NCameraControl::NCameraControl() { ReadBattlePositions(); }
NCameraControl::~NCameraControl() = default;

void NCameraControl::ReadBattlePositions()
{
    // An old list of lines, and a table that overrides it.
    platform::TextFile lines(u"./NBattleMap/Cameraposition.txt", platform::TextMode::Read);
    std::u16string line;
    // A missing file or a short list leaves the remaining records at their defaults.
    for (auto& record : battlePositions)
    {
        if (!lines.IsOpen() || !lines.ReadLine(line))
            break;
        const std::string text = ToUtf8(line);
        const char* at = text.c_str();
        const auto next = [&]
        {
            char* end = nullptr;
            // When no number can be read, strtof returns 0 and end stays at the same place, so the
            // missing fields of a short line become 0.
            const float value = std::strtof(at, &end);
            at = end;
            return value;
        };
        // Braces make the calls run from left to right, which the parsing depends on; function
        // arguments would give no such order.
        record = { next(), next(), next(), next(), next(), next(), int32_t(next()), next() };
    }

    int32_t index = 0;
    CameraRecord row;
    ReadTable(
        u"./NBattleMap/Cameraposition.ndt", nullptr,
        [&]
        {
            if (index < 0 || size_t(index) >= kBattlePositions)
                return false;
            // The table holds degrees, so 45 becomes 0.785. The values from the list of lines are
            // taken over unconverted.
            row.pitch *= kDegree;
            row.yaw *= kDegree;
            row.flag = row.flag > 0;
            battlePositions[size_t(index)] = row;
            return true;
        },
        index, row.distance, row.x, row.y, row.z, row.pitch, row.yaw, row.flag, row.height);
}

// --- The camera and its place ----------------------------------------------------------------------------------------

NBaseCamera* NCameraControl::Camera() const
{
    auto* world = GetCurrentWorldManager();
    return world ? &world->GetCamera() : nullptr;
}

CameraState NCameraControl::CurrentState() const
{
    const auto* camera = Camera();
    return camera ? CameraState{ camera->GetYaw(), camera->GetPitch(), camera->GetDistance(), camera->GetTarget() }
                  : CameraState();
}

void NCameraControl::Apply(const CameraState& state)
{
    auto* world = GetCurrentWorldManager();
    auto* camera = world ? &world->GetCamera() : nullptr;
    if (!camera)
        return;
    camera->SetYaw(state.yaw);
    camera->SetPitch(state.pitch);
    // A distance of 0 means that the present one is kept.
    if (state.distance != 0)
        camera->SetDistance(state.distance);
    camera->SetTarget(state.target);
}

// Replaces whatever was saved before, and then changes the field of view, so the old one has to be
// read first.
void NCameraControl::SaveCamera()
{
    auto* camera = Camera();
    if (!camera)
        return;
    saved = { CurrentState(), camera->GetFieldOfView(), GetCurrentWorldIndex() };
    isSaved = true;
    constexpr float kDegreesByWorld[] = { 80, 45, 65 };
    // Worlds 0 and 1 get 80 and 45 degrees; world 2 and those above it share 65.
    camera->SetFovDegrees(kDegreesByWorld[std::min<uint32_t>(saved.world, 2)]);
}

void NCameraControl::RestoreCamera()
{
    if (!isSaved)
        return;
    // The current world may have changed since the save, and Camera() looks at the current one.
    const WorldScope scope(saved.world);
    if (auto* camera = Camera())
    {
        // The camera's own view has to be back in use first, so that the saved values go to it and
        // not to a model's camera.
        camera->UseOwnCamera();
        camera->SetFov(saved.fieldOfView);
        Apply(saved.state);
    }
    isSaved = closeUp = throughNode = false;
}

void NCameraControl::ApplyCameraRecord(const CameraRecord& record)
{
    Apply({ record.yaw, record.pitch, record.distance, { record.x, record.y, record.z + record.height } });
}

void NCameraControl::SetBattleCameraPosition(uint32_t preset)
{
    if (preset >= kBattlePositions || !enabled)
        return;
    // Acts on the battle world whichever world is current, and returns to that one at the end of
    // the scope.
    const WorldScope scope(kBattleWorld);
    ApplyCameraRecord(battlePositions[preset]);
}

// --- Through cameras of models ---------------------------------------------------------------------------------------

void NCameraControl::UseCameraNode(NiAVObject* node)
{
    auto* found = NiCast<NiCamera>(node);
    auto* camera = Camera();
    // A node that is no camera ends the special view instead of leaving it half set.
    if (!found || !camera)
        return RestoreCamera();
    camera->UseCamera(found);
    // A camera from a model brings its own proportions, which have to be fitted to the screen.
    camera->UpdateAspect({ 0, 0, GetScreenSize().width, GetScreenSize().height });
    throughNode = true;
}

// If there are several cameras below the node, the last one visited is used. Without one nothing
// changes and the result is false.
bool NCameraControl::LookThrough(NiAVObject* node)
{
    NiAVObject* last = nullptr;
    NiForEach(node,
        [&](NiAVObject& object)
        {
            if (NiCast<NiCamera>(&object))
                last = &object;
        });
    if (last)
    {
        StartControllers(node); // it may move
        UseCameraNode(last);
    }
    return last != nullptr;
}

// Leaves the model's camera but keeps the saved view and closeUp, unlike RestoreCamera.
void NCameraControl::UseOwnCamera()
{
    if (auto* camera = Camera())
        camera->UseOwnCamera();
    throughNode = false;
}

bool NCameraControl::SetCameraNpc(Char3DKey character, int32_t view, bool useHCamera)
{
    auto* models = Models();
    // A view through a model's camera is not replaced by another one; a close view made from a
    // preset may be.
    if (character.IsNone() || !models || (closeUp && throughNode) || (view != kFromAfar && view != kFromNear))
        return false;
    // Saved just on entering, so that changing between far and near does not overwrite the
    // player's view.
    if (!closeUp)
        SaveCamera();
    closeUp = true;

    const float height = HeightOf(character), size = height / kPersonHeight;
    NiPoint3 target = models->GetCharPosition(character);
    if (view == kFromAfar)
    {
        CameraState state = PresetAround(10, character);
        state.target = { target.x, target.y, target.z + height / 2 };
        // A figure twice the reference height has size 2 and is seen from 5. With an unknown
        // height this is 0, and Apply keeps the present distance.
        state.distance = size * 2.5f;
        Apply(state);
        return true;
    }
    // A camera in the model has precedence; without it the view is made from preset 6, straight on
    // and level.
    if (LookThrough(models->FindCharNode(character, useHCamera ? "HCAMERA" : "QCAMERA")))
        return true;
    models->GetCharNodePosition(character, "CENTERDM1", target);
    CameraState state = PresetAround(6, character);
    state.target = target;
    // The floor also covers an unknown height, for which the product is 0.
    state.distance = std::max(size * height, 0.5f);
    Apply(state);
    return true;
}

void NCameraControl::SetDoodadCamera(int16_t x, int16_t y)
{
    if (closeUp && throughNode)
        return;
    // Must come before the scope below, because SaveCamera notes the index of the current world.
    if (!closeUp)
        SaveCamera();
    const WorldScope scope(kFieldWorld);
    auto* world = GetCurrentWorldManager();
    auto* doodads = world ? &world->GetDoodads() : nullptr;
    if (!doodads)
        return;
    // The range is a single cell. An id is looked up among both kinds of doodads, and the first
    // model with a camera ends the search.
    for (const uint32_t id : doodads->CollectInstances({ x, y }, { x, y }))
        for (auto* doodad : { doodads->FindDoodad(id), doodads->FindMapDoodad(id) })
            if (doodad && doodad->GetModel() && LookThrough(doodad->GetModel()->GetObjectByName("QCAMERA")))
            {
                closeUp = true;
                return;
            }
}

void NCameraControl::SetEventCamera(const char* folder, Char3DKey character)
{
    // Does nothing while another view, move or event model is active, as it would take over their
    // saved camera.
    if (!enabled || closeUp || IsRunning() || eventModel || character.IsNone() || !folder)
        return;
    SaveCamera();
    NiStream stream;
    const NiPointer<NiAVObject> model =
        stream.Load(Format(u"NChar3D/Char/%s/EVENTCAMERA1.nif", folder)) ? stream.GetFirst<NiAVObject>() : nullptr;
    auto* node = model ? model->GetObjectByName("EVENTCAMERA1") : nullptr;
    ControllerRange keys{ .active = 1 };
    CollectControllerRange(node, keys);
    // The model needs both a camera to look through and keys that tell how long it runs; otherwise
    // the save made above is undone.
    if (!node || !LookThrough(node) || !keys.first)
        return RestoreCamera();
    if (auto* models = Models(); models && models->AttachToNamedNode(character, "ROOT", model))
        eventCharacter = character;
    // Keeps the model alive for EndMode, which detaches it, and blocks a second event until then.
    eventModel = model;
    StartControllers(model);
    // The states stay empty, as the model's own animation moves the camera and this move merely
    // measures time. Keys from 0.5 to 4.5 seconds give 4000 ms.
    Start(Kind::Model, {}, {}, int32_t((keys.end - keys.begin) * 1000));
}

// --- Moves -----------------------------------------------------------------------------------------------------------

void NCameraControl::Start(Kind kind, const CameraState& from, const CameraState& to, int32_t ms, int32_t moveMs,
    Char3DKey around, bool movesTarget)
{
    // A move that starts during another keeps the first save, so the end leads back to the
    // player's view and not into the middle of a move.
    if (!isSaved)
        SaveCamera();
    // ms is the whole duration, moveMs the part in which the camera travels: with 3000 and 1000 it
    // arrives after one second and holds for two. Both end up at least 1, since Action divides by
    // moveMs.
    move = { .kind = kind,
        .from = from,
        .to = to,
        .start = GetPresentClock(),
        .ms = std::max(ms, 1),
        .moveMs = moveMs > 0 ? moveMs : std::max(ms, 1),
        .around = around,
        .movesTarget = movesTarget };
    lastStep = move.start;
}

// Has to follow Start, which replaces the whole move. It notes the character's yaw, so that Action
// can add just the change since then.
void NCameraControl::TurnAlong()
{
    NCharManager* const models = move.around.IsNone() ? nullptr : Models();
    move.turnsAlong = models;
    move.facing = models ? models->GetCharYaw(move.around) : 0;
}

// Round a character: the yaw counts from the way it faces.
CameraState NCameraControl::PresetAround(int32_t preset, Char3DKey character) const
{
    constexpr float yaws[] = { -kPi / 2, kPi / 2, 0, kPi, -kPi / 2, kPi / 2, 0, kPi, 5.459f, 3.947f, kPi / 6 };
    // An unknown preset gives the present view, so a move towards it stands still.
    if (preset < 0 || size_t(preset) >= std::size(yaws))
        return CurrentState();
    auto* models = Models();
    CameraState state;
    state.yaw = yaws[preset] + (models && !character.IsNone() ? models->GetCharYaw(character) : 0);
    // Presets 0 to 3 look from 20 degrees, 4 to 7 repeat their yaws on the level, and 10 uses 25
    // degrees.
    state.pitch = (preset < 4 ? 20.0f : preset == 10 ? 25.0f : 0.0f) * kDegree;
    const float height = HeightOf(character);
    // Presets 8 and 9 have a fixed distance. The others scale with the figure: the reference
    // height gives 5, an unknown one gives 1.
    state.distance = preset == 8 || preset == 9 ? 2.75f : height > 0 ? height / kPersonHeight * 5 : 1;
    state.target = models && !character.IsNone() ? models->GetCharPosition(character) : CurrentState().target;
    if (preset == 8 || preset == 9)
        state.target.z += kPersonHeight;
    return state;
}

void NCameraControl::StartTween(const CameraState& from, const CameraState& to, int32_t ms)
{
    Start(Kind::Tween, from, to, ms, 0, {}, true);
}

void NCameraControl::StartPresetTurn(int32_t preset, int32_t ms, int32_t turnMs, Char3DKey character, bool reverse)
{
    CameraState to = CurrentState();
    // Turns the yaw alone. Taking off a full turn ends in the same direction but goes the other
    // way round: 0 to 90 degrees becomes 0 to -270.
    to.yaw = PresetAround(preset, character).yaw - (reverse ? 2 * kPi : 0);
    Start(Kind::Tween, CurrentState(), to, ms, turnMs, character);
    TurnAlong();
}

void NCameraControl::StartPresetMove(int32_t from, int32_t to, int32_t ms, Char3DKey character, bool reverse)
{
    CameraState end = PresetAround(to, character);
    end.yaw -= reverse ? 2 * kPi : 0;
    // The camera jumps to the first preset at the next step, wherever it was before.
    Start(Kind::Tween, PresetAround(from, character), end, ms, 0, character, true);
    TurnAlong();
}

void NCameraControl::StartFaceBetween(Char3DKey from, Char3DKey to, int32_t turnMs, int32_t ms, float distance)
{
    auto* models = Models();
    if (!models || from.IsNone() || to.IsNone())
        return;
    const CameraState start = CurrentState();
    CameraState end = start;
    const float yaw = models->GetYawToPoint(from, models->GetCharPosition(to)) + kPi + 10 * kDegree;
    // Takes the shorter way round: from 3 to -3 the remainder of -6 is about 0.28, so the yaw ends
    // at 3.28 and does not swing back through 0.
    end.yaw = start.yaw + std::remainder(yaw - start.yaw, 2 * kPi);
    end.target = models->GetCharPosition(from);
    end.distance = distance;
    Start(Kind::Tween, start, end, ms, turnMs, {}, true);
}

// Changes the distance, not the yaw: mode 12 goes to the nearest allowed, others to the farthest,
// while the target follows the character.
void NCameraControl::StartOrbit(Char3DKey character, int32_t mode, int32_t ms, int32_t moveMs)
{
    constexpr int32_t kNearer = 12;
    CameraState end = CurrentState();
    if (const auto* const camera = Camera())
        end.distance = mode == kNearer ? camera->GetNearestDistance() : camera->GetFarthestDistance();
    Start(Kind::Tween, CurrentState(), end, ms, moveMs, character);
}

void NCameraControl::StartTargetMove(float x, float y, float z, int32_t ms, int32_t moveMs)
{
    CameraState end = CurrentState();
    end.target = { x, y, z };
    Start(Kind::Tween, CurrentState(), end, ms, moveMs, {}, true);
}

void NCameraControl::StartAreaView(
    const NiPoint3& place, int32_t mode, float yaw, float pitch, int32_t ms, int32_t moveMs)
{
    constexpr int32_t kNearer = 12;
    CameraState end = CurrentState();
    end.target = place;
    // Yaw and pitch arrive in degrees here.
    end.yaw = yaw * kPi / 180;
    end.pitch = pitch * kPi / 180;
    if (const auto* const camera = Camera())
        end.distance = mode == kNearer ? camera->GetNearestDistance() : camera->GetFarthestDistance();
    Start(Kind::Tween, CurrentState(), end, ms, moveMs, {}, true);
}

void NCameraControl::StartFullTurn()
{
    CameraState end = CurrentState();
    end.yaw += 2 * kPi;
    // A move of kind Turn blends the yaw alone; pitch and distance stay as they are.
    Start(Kind::Turn, CurrentState(), end, 5000);
}

void NCameraControl::StartSway()
{
    CameraState start = CurrentState();
    start.distance = 20;
    // Start comes before Apply so that the view is saved before the distance changes to 20.
    Start(Kind::Sway, start, start, 10'000);
    swayPhase = 0;
    Apply(start);
}

// Returns -1 when camera work is disabled, 0 when a move is already running, and otherwise a new
// number above 0.
int32_t NCameraControl::StartWorkOn(Char3DKey character, int32_t work, int32_t ms, int32_t secondMs)
{
    if (!enabled)
        return -1;
    if (IsRunning())
        return 0;
    StartPresetTurn(work, ms, secondMs, character, false);
    return ++workId;
}

void NCameraControl::StepSway(uint32_t now)
{
    constexpr float kHigh = 1.8849558f, kLow = 1.2566371f;
    // Capped at 150 ms, so that a long pause between frames causes no jump. 100 ms give a step of
    // 0.01.
    const float step = float(std::min(now - lastStep, 150u)) * 0.0001f;
    swayPhase += step;
    CameraState state = CurrentState();
    state.yaw += swayDirection * (0.2f * std::abs(std::sin(swayPhase)) + 0.4f) * step;
    // The direction is set by the side that was passed, not flipped, so a yaw far outside the
    // range heads back steadily instead of trembling at the edge.
    if (state.yaw > kHigh || state.yaw < kLow)
        swayDirection = state.yaw > kHigh ? -1.0f : 1.0f;
    state.pitch = 0.1f * std::abs(std::cos(swayPhase)) + 0.3f;
    Apply(state);
}

void NCameraControl::Action()
{
    PROFILE("NCameraControl::Action");
    if (!IsRunning())
        return;
    // Unsigned subtraction gives the right span even when the clock wraps round.
    const uint32_t now = GetPresentClock(), elapsed = now - move.start;
    if (elapsed >= uint32_t(move.ms))
        return EndMode();
    NCharManager* const models = move.around.IsNone() ? nullptr : Models();
    // If the character has been unloaded, the view holds still until the time is up.
    const bool isGone = models && models->GetCharState(move.around) == kNotLoaded; // nothing moves any more
    if (move.kind == Kind::Sway)
        StepSway(now);
    else if (!isGone && move.kind != Kind::Model && move.kind != Kind::Production)
    {
        // Stops at 1 once the travelling part is over, which holds the last state for the rest of
        // the move.
        const float share = std::min(float(elapsed) / float(move.moveMs), 1.0f);
        // Starts from the present view, so whatever the move does not blend stays untouched.
        CameraState state = CurrentState();
        state.yaw = Blend(move.from.yaw, move.to.yaw, share);
        if (move.kind == Kind::Tween)
        {
            state.pitch = Blend(move.from.pitch, move.to.pitch, share);
            state.distance = Blend(move.from.distance, move.to.distance, share);
        }
        if (models)
        {
            // A character to follow takes precedence over a moving target.
            state.target = models->GetCharPosition(move.around);
            // Adds the turn made since the start by the shorter way, so a change from 350 to 10
            // degrees counts as 20.
            if (move.turnsAlong)
                state.yaw += std::remainder(models->GetCharYaw(move.around) - move.facing, 2 * kPi);
        }
        else if (move.movesTarget)
            state.target = move.from.target + (move.to.target - move.from.target) * share;
        Apply(state);
    }
    lastStep = now;
}

void NCameraControl::EndMode()
{
    // Needs the event model and its character, so both are cleared after it.
    if (auto* models = eventModel && !eventCharacter.IsNone() ? Models() : nullptr)
        models->DetachFromNamedNode(eventCharacter, "ROOT", eventModel);
    eventModel = nullptr;
    eventCharacter = {};
    if (auto* camera = move.kind == Kind::Production ? Camera() : nullptr)
        camera->StopOffsets();
    RestoreCamera();
    // Stands before the move is cleared, because SetInterfaceHidden does nothing when no move is
    // running.
    SetInterfaceHidden(false);
    move = {};
}

void NCameraControl::EndCameraWork()
{
    if (IsRunning())
        EndMode();
}

void NCameraControl::SetInterfaceHidden(bool on)
{
    // Ignored outside a move or the game, and when nothing would change, so ShowInterface is
    // called just for real changes.
    if (!IsRunning() || !pclClient->IsInGame() || interfaceHidden == on)
        return;
    ShowInterface(!on);
    interfaceHidden = on;
}
