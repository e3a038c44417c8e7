/*
 * Looks up a character by its key and passes the request on to it, or answers with a neutral value
 * when the lookup fails. The lookup is done anew on every call, so keys may be kept for long while
 * character pointers are not stored here. Places given as x and y get their height from the
 * terrain's path grid. Once a frame Update moves the characters on and then, for those in the
 * managed list, marks the scenery between them and the camera. That list is kept apart from the
 * characters' own lifetime: it is filled by AddManagedChar and emptied by DeleteChar, key by key,
 * or by Reset.
 */
#include "engine/world/NCharManager.h"

#include "core/Format.h"
#include "engine/char3d/N3DCAppearanceInfo.h"
#include "engine/char3d/N3DCGEChar.h"
#include "engine/char3d/N3DCGESubSystem.h"
#include "engine/char3d/N3DSettings.h"
#include "engine/scene/BlockerData.h"
#include "engine/scene/NBlockerData.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiPick.h"

#include <algorithm>
#include <numbers>

static constexpr float kPi = std::numbers::pi_v<float>;

NCharManager::NCharManager(NWorldManager& world) : world(world), chars(std::make_unique<N3DCGESubSystem>(&world)) {}

// Defined here and not in the header, because unique_ptr needs the full N3DCGESubSystem type to
// delete it and the header only declares its name.
NCharManager::~NCharManager() = default;

N3DCGEChar* NCharManager::Find(Char3DKey id) const
{
    // A handle counts only within its own world: a key with another world's index gives null even
    // if the same handle number exists here.
    return id.world == world.GetIndex() ? chars->GetCharManager().FindChar(id.handle) : nullptr;
}

// --- Making and state ------------------------------------------------------------------------------------------------

Char3DKey NCharManager::CreateChar(const char* preset, float x, float y, int32_t loadType, bool frustumTest)
{
    const int32_t handle = chars->CreateChar(preset, loadType, frustumTest);
    // CreateChar's handle is not tested itself; a failed creation shows as a handle that finds
    // nothing, and the caller gets a default key.
    N3DCGEChar* character = chars->GetCharManager().FindChar(handle);
    if (!character)
        return {};
    NiNode* node = character->GetTransformNode();
    // Handle 7 gives the node name "##13_7".
    node->SetName(Format("##%02d_%u", 13, handle).c_str());
    character->SetPosition(OnGround(x, y));
    // These come after SetPosition, so that the node's world transform already holds the new place
    // when the caller gets the key.
    node->UpdateProperties();
    node->UpdateEffects();
    node->Update(0);
    return { world.GetIndex(), handle };
}

Char3DKey NCharManager::CreateCharAtGridCell(const char* preset, CellKey cell, int32_t loadType, bool frustumTest)
{
    // Only x and y of the cell's centre are used; CreateChar finds the height itself.
    const NiPoint3 place = GridCellCenter(world.GetTerrain().GetOrigin(), cell, kCellSize);
    return CreateChar(preset, place.x, place.y, loadType, frustumTest);
}

Char3DKey NCharManager::CreateCharAtCell(const char* preset, CellKey cell, int32_t loadType, bool frustumTest)
{
    // Path cells are a grid of their own, so the same CellKey means a different place here than in
    // CreateCharAtGridCell.
    const NiPoint3 place = world.GetPath().GetPathCellCenterXY(cell);
    return CreateChar(preset, place.x, place.y, loadType, frustumTest);
}

bool NCharManager::DeleteChar(Char3DKey id)
{
    // Done before the lookup, so that even a key whose character is already gone leaves the list.
    // The player, excluded and followed keys stay as they are and are looked up again when used.
    RemoveManagedChar(id);
    return Find(id) && chars->GetCharManager().RemoveChar(id.handle);
}

int32_t NCharManager::GetCharState(Char3DKey id)
{
    const N3DCGEChar* character = Find(id);
    // An unknown character thus reads the same as one that is not loaded.
    return character ? character->GetLoadState() : kNotLoaded;
}

bool NCharManager::IsCharReady(Char3DKey id) { return GetCharState(id) == kLoaded; }

NiNode* NCharManager::GetCharSceneRoot() { return chars->GetCharManagerRoot(); }

void NCharManager::SetPlayerChar(Char3DKey id)
{
    // The key is kept even if no character is found, but frustumTest is switched off only on one
    // that exists now, so create the character first.
    player = id;
    if (N3DCGEChar* character = Find(id))
        character->frustumTest = false;
}

int32_t NCharManager::AddManagedChar(Char3DKey id)
{
    // Each key is in the list once, so UpdateBlockers does not repeat its picks for one character.
    // Whether the character exists is not checked here.
    if (std::find(managed.begin(), managed.end(), id) != managed.end())
        return -1;
    managed.push_back(id);
    return int32_t(managed.size());
}

bool NCharManager::RemoveManagedChar(Char3DKey id) { return std::erase(managed, id) > 0; }

void NCharManager::Reset()
{
    // The characters themselves live on, and so do the player, excluded and followed keys.
    managed.clear();
    groundless.clear();
}

void NCharManager::ClearCharCollision() { chars->GetCharManager().ClearObstacles(); }

// --- Place and turn --------------------------------------------------------------------------------------------------

NiPoint3 NCharManager::OnGround(float x, float y) const { return { x, y, world.GetTerrain().GetPathGridHeight(x, y) }; }

void NCharManager::SetCharPositionOnTerrain(Char3DKey id, float x, float y)
{
    if (N3DCGEChar* character = Find(id))
        character->SetPosition(OnGround(x, y));
}

void NCharManager::SetCharPosition(Char3DKey id, const NiPoint3& position)
{
    if (N3DCGEChar* character = Find(id))
        character->SetPosition(position);
}

NiPoint3 NCharManager::GetCharPosition(Char3DKey id)
{
    const N3DCGEChar* character = Find(id);
    return character ? character->GetPosition() : NiPoint3();
}

bool NCharManager::IsCharStopped(Char3DKey id)
{
    const N3DCGEChar* const character = Find(id);
    return character && character->IsStopped();
}

NiPoint3 NCharManager::GetCharPosition2D(Char3DKey id)
{
    const NiPoint3 place = GetCharPosition(id);
    return { place.x, place.y, 0 };
}

NiPoint3 NCharManager::GetCharCenterPosition(Char3DKey id, bool ownHeight)
{
    const N3DCGEChar* character = Find(id);
    if (!character)
        return {};
    NiPoint3 centre = character->GetBoundCenter();
    // The middle of the bounds lies at half height; with ownHeight the point keeps that x and y
    // but takes the height of the character's position.
    if (ownHeight)
        centre.z = character->GetPosition().z;
    return centre;
}

void NCharManager::SetCharYaw(Char3DKey id, float radians, bool atOnce)
{
    if (N3DCGEChar* character = Find(id))
        character->SetTargetYaw(radians, atOnce);
}

void NCharManager::AddCharYaw(Char3DKey id, float radians, bool atOnce)
{
    // The sum is not wrapped here: a yaw of 6 plus 1 goes on as 7 radians.
    SetCharYaw(id, GetCharYaw(id) + radians, atOnce);
}

float NCharManager::GetCharYaw(Char3DKey id)
{
    const N3DCGEChar* character = Find(id);
    return character ? character->GetYaw() : 0;
}

// 0 looks south; it grows to the west.
float NCharManager::GetYawToPoint(Char3DKey id, const NiPoint3& point)
{
    const N3DCGEChar* character = Find(id);
    if (!character)
        return 0;
    const NiPoint3 way = point - character->GetPosition();
    // Height plays no part, so a point straight above counts as the same place; it has no
    // direction, and the present yaw is kept. A point due west gives pi/2; one due east gives
    // -pi/2, which WrapAngle turns into 3 pi/2.
    return way.x == 0 && way.y == 0 ? character->GetYaw() : WrapAngle(std::atan2(-way.x, -way.y));
}

float NCharManager::GetDistanceToChar(Char3DKey id, const NiPoint3& point)
{
    // Measured in three dimensions. For an unknown character it starts from the default point of
    // GetCharPosition, so the result does not tell whether the character exists.
    return Point3Distance(GetCharPosition(id), point);
}

NiPoint3 NCharManager::LocalToWorld(Char3DKey id, const NiPoint3& offset, float factor, bool rotate)
{
    const N3DCGEChar* character = Find(id);
    if (!character)
        return {};
    const NiPoint3 turned = rotate ? NiMatrix3::RotationZ(-character->GetYaw()) * offset : offset;
    // The factor scales the offset after the turn, and the offset's z is lost because OnGround
    // sets the height. From (10, 10), an unturned offset of (0, -2) with factor 3 gives (10, 4) on
    // the ground.
    const NiPoint3 place = character->GetPosition() + turned * factor;
    return OnGround(place.x, place.y);
}

bool NCharManager::MoveTowardPoint(Char3DKey id, const NiPoint3& goal, float step, NiPoint3& out)
{
    const N3DCGEChar* character = Find(id);
    if (!character)
        return false;
    const NiPoint3 start = character->GetPosition();
    const NiPoint2 way{ goal.x - start.x, goal.y - start.y };
    // Works on the flat distance and only computes the next place; the caller has to move the
    // character. From (0, 0) to (3, 4) with step 2 the length is 5 and the share 0.4, so out is
    // (1.2, 1.6) and the answer false. Within one step the share is 1, which lands on the goal and
    // also avoids dividing by a zero length.
    const float length = way.Length(), share = length > step ? step / length : 1;
    out = OnGround(start.x + way.x * share, start.y + way.y * share);
    return length <= step;
}

NiPoint3 NCharManager::GetPointBetweenCells(Char3DKey id, CellKey from, CellKey to, int32_t percent)
{
    if (!Find(id))
        return {};
    const NiPoint3 start = world.GetPath().GetPathCellCenterXY(from), end = world.GetPath().GetPathCellCenterXY(to);
    // The character only has to exist; its own place is not used. From x 0 to x 8, 25 percent
    // gives 2. The percentage is not clamped, so 150 goes past the end cell.
    const NiPoint3 place = start + (end - start) * (float(percent) / 100);
    return OnGround(place.x, place.y);
}

void NCharManager::SetHover(Char3DKey id, float height, float seconds)
{
    if (N3DCGEChar* character = Find(id))
        character->SetHover(height, seconds);
}

void NCharManager::SetNoTerrainSnap(Char3DKey id, bool on)
{
    if (N3DCGEChar* character = Find(id))
        character->SetNoTerrainSnap(on);
}

void NCharManager::SetCharCollides(Char3DKey id, bool on)
{
    if (N3DCGEChar* character = Find(id))
        character->collides = on;
}

// --- Look ------------------------------------------------------------------------------------------------------------

void NCharManager::SetCharHidden(Char3DKey id, bool hidden)
{
    if (N3DCGEChar* character = Find(id))
        character->GetTransformNode()->SetCulled(hidden);
}

bool NCharManager::IsCharHidden(Char3DKey id)
{
    const N3DCGEChar* character = Find(id);
    // Tells only the flag that SetCharHidden sets, not whether the character is in view.
    return character && character->GetTransformNode()->IsCulled();
}

void NCharManager::SetAlpha(Char3DKey id, float alpha)
{
    if (N3DCGEChar* character = Find(id))
        character->SetAlpha(alpha);
}

float NCharManager::GetCharAlpha(Char3DKey id)
{
    const N3DCGEChar* character = Find(id);
    return character ? character->GetTransparency() : 0;
}

void NCharManager::SetCharTransparency(Char3DKey id, bool on)
{
    if (N3DCGEChar* character = Find(id))
        character->SetTransparency(on);
}

void NCharManager::SetCharFading(Char3DKey id, bool on)
{
    if (N3DCGEChar* character = Find(id))
        character->SetFading(on);
}

void NCharManager::SetCharBrightening(Char3DKey id, bool on, float hold)
{
    if (N3DCGEChar* character = Find(id))
        character->SetBrightening(on, hold);
}

void NCharManager::SetOutline(Char3DKey id, const NiColor& colour, bool on)
{
    if (N3DCGEChar* character = Find(id))
        character->SetOutlineShown(NiColorA(colour.r, colour.g, colour.b, 1), on);
}

void NCharManager::SetCharOption(Char3DKey id, bool distanceLod)
{
    if (N3DCGEChar* character = Find(id))
        character->distanceLod = distanceLod;
}

void NCharManager::SetAutoSequence(Char3DKey id, bool on)
{
    if (N3DCGEChar* character = Find(id))
        character->autoSequence = on;
}

void NCharManager::SetCharSwitchIndex(Char3DKey id, int32_t index)
{
    N3DCGEChar* character = Find(id);
    // The count is cast to a signed type so that -1, kNoPart, compares as less than it. With two
    // children -1, 0 and 1 are accepted; another index changes nothing.
    if (character && index >= -1 && index < int32_t(character->GetAdjustmentNode()->GetChildCount()))
        character->GetAdjustmentNode()->SetIndex(index);
}

ScreenRect NCharManager::GetCharScreenRect(Char3DKey id)
{
    const N3DCGEChar* character = Find(id);
    if (!character)
        return {};
    // The side vector follows the camera's own sideways axis, so the full width faces the viewer
    // from any direction, while up is the world's z.
    const NiPoint3 centre = character->GetBoundCenter(),
                   side =
                       world.GetCamera().GetCamera()->GetWorldRotate().GetColumn(2) * (character->GetBoundWidth() / 2),
                   up{ 0, 0, character->GetBoundHeight() / 2 };
    int32_t x, y, left, top, right, bottom;
    // Centre minus side plus up is the upper left corner, the opposite signs the lower right. If
    // one of the three points has no screen place, the whole answer is empty.
    if (!world.WorldToScreen(centre, x, y) || !world.WorldToScreen(centre - side + up, left, top) ||
        !world.WorldToScreen(centre + side - up, right, bottom))
        return {};
    const int32_t width = right - left, height = bottom - top; // round its middle, wherever the camera stands
    // With the centre at x 400, left 370 and right 420 the width is 50 and the result runs from
    // 375 to 425. Adding the full width to the left edge keeps odd sizes exact: a width of 41 runs
    // from 380 to 421.
    return { x - width / 2, x - width / 2 + width, y - height / 2, y - height / 2 + height };
}

bool NCharManager::GetCharBounds(Char3DKey id, NiPoint3& upper, NiPoint3& lower)
{
    // Find comes first because the subsystem takes the bare handle and could not tell a key of
    // another world. If it fails, upper and lower are not written.
    return Find(id) && chars->GetCharBounds(id.handle, upper, lower);
}

bool NCharManager::IsCharPickable(Char3DKey id)
{
    const N3DCGEChar* character = Find(id);
    return character && character->IsPickable();
}

void NCharManager::CollectAppearanceInfo(Char3DKey id, N3DCAppearanceInfo* info)
{
    if (N3DCGEChar* character = Find(id); character && info)
        info->SetCharacter(character);
}

void NCharManager::UpdateAppearanceInfo(Char3DKey id, N3DCAppearanceInfo* info)
{
    if (N3DCGEChar* character = Find(id))
        character->UpdateAppearanceInfo(info);
}

void NCharManager::SetBlobShadowSize(Char3DKey id, float size)
{
    if (N3DCGEChar* character = Find(id))
        character->SetBlobShadowSize(size);
}

// --- Animation -------------------------------------------------------------------------------------------------------

bool NCharManager::SetTargetAnimation(Char3DKey id, int32_t sequence, float rate)
{
    N3DCGEChar* character = Find(id);
    return character && character->SetAnimation(sequence, rate);
}

bool NCharManager::SetTargetAnimationByName(Char3DKey id, const char* sequence, float rate)
{
    N3DCGEChar* character = Find(id);
    return character && character->SetAnimationByName(sequence, rate);
}

void NCharManager::SetCharAnimationFrame(Char3DKey id, int32_t frame)
{
    // Frame 30 becomes 0.99 seconds.
    if (N3DCGEChar* character = Find(id))
        character->SetAnimationTime(float(frame) * 0.033f);
}

void NCharManager::SetCharAnimationSpeed(Char3DKey id, float speed)
{
    if (N3DCGEChar* character = Find(id))
        character->SetAnimationSpeed(speed);
}

void NCharManager::SetCharManagerScale(float speed) { chars->GetCharManager().SetAnimationRate(speed); }

float NCharManager::GetCharManagerScale() { return chars->GetCharManager().GetAnimationRate(); }

void NCharManager::SetCharUpdateMode(int32_t collisionMode)
{
    // Only 1 turns collisions on; every other value turns them off.
    chars->GetCharManager().SetCollisions(collisionMode == 1);
}

// --- Nodes and parts -------------------------------------------------------------------------------------------------

NiNode* NCharManager::GetCharRootNode(Char3DKey id)
{
    const N3DCGEChar* character = Find(id);
    return character ? character->GetTransformNode() : nullptr;
}

bool NCharManager::GetCharNodePosition(Char3DKey id, const char* node, NiPoint3& out)
{
    // For an unknown character out is left as it was, since the subsystem is not asked.
    return Find(id) && chars->GetCharNodePosition(id.handle, node, out);
}

NiAVObject* NCharManager::FindCharNode(Char3DKey id, const char* node)
{
    const N3DCGEChar* character = Find(id);
    return character ? character->FindNode(node) : nullptr;
}

bool NCharManager::HasCharNode(Char3DKey id, const char* node) { return FindCharNode(id, node) != nullptr; }

bool NCharManager::HasCharPart(Char3DKey id, const char* part, const char* entry)
{
    return Find(id) && chars->HasCharPart(id.handle, part, entry);
}

bool NCharManager::AttachToNamedNode(Char3DKey id, const char* node, NiAVObject* object)
{
    N3DCGEChar* character = Find(id);
    return character && character->AttachNode(node, object);
}

bool NCharManager::DetachFromNamedNode(Char3DKey id, const char* node, NiAVObject* object)
{
    N3DCGEChar* character = Find(id);
    return character && character->DetachNodeFrom(node, object);
}

void NCharManager::NotifyNodeAttached(Char3DKey id, NiAVObject* object)
{
    if (N3DCGEChar* character = Find(id))
        character->OnNodeAttached(object);
}

void NCharManager::AttachToIcon(Char3DKey id, NiAVObject* object)
{
    N3DCGEChar* character = Find(id);
    if (!character || !object)
        return;
    character->GetIconNode()->AttachChild(object, true);
    // Called after AttachChild, when the object already hangs in the character's branch.
    character->OnNodeAttached(object);
}

void NCharManager::ClearIcon(Char3DKey id)
{
    if (N3DCGEChar* character = Find(id))
        character->GetIconNode()->DetachAllChildren();
}

void NCharManager::MountChar(
    Char3DKey riderId, const char* riderNode, Char3DKey mountId, const char* mountNode, bool follow)
{
    N3DCGEChar *rider = Find(riderId), *mount = Find(mountId);
    // Both must be found, or neither is changed.
    if (rider && mount)
        rider->RideOn(*mount, mountNode, riderNode, follow);
}

void NCharManager::DismountChar(Char3DKey id)
{
    if (N3DCGEChar* character = Find(id))
        character->GetOff();
}

std::span<const Char3DKey> NCharManager::GetRiders(Char3DKey id)
{
    // The answer is a view into this one member, so the next call, for whichever character,
    // overwrites it and may move its memory. Copy the keys to keep them. An unknown character
    // gives an empty span.
    riders.clear();
    if (const N3DCGEChar* character = Find(id))
        for (const N3DCChar* rider : character->GetRiders())
            riders.push_back({ world.GetIndex(), rider->GetHandle() });
    return riders;
}

void NCharManager::SetCharIntegerExtraData(Char3DKey id, NiIntegerExtraData* data)
{
    if (N3DCGEChar* character = Find(id))
        character->SetIntegerData(data);
}

// --- A frame ---------------------------------------------------------------------------------------------------------

void NCharManager::Update(NiMeshUpdateProcess& process)
{
    N3DSettings::Poll();
    // Runs before UpdateBlockers, so that the blockers are found from the places the characters
    // have in this frame.
    chars->Update(process);
    if (IsTranslucentCharCheck())
        UpdateBlockers();
}

bool NCharManager::GetCameraTarget(NiPoint3& out)
{
    // Does not look at followsChar; the caller asks GetCharManagerFlag for that. Without a
    // followed character out is not written.
    const N3DCGEChar* character = Find(followed);
    if (character)
        out = character->GetPosition();
    return character != nullptr;
}

bool NCharManager::PickTest(
    NiPick& pick, const NiPoint3& origin, const NiPoint3& direction, N3DSelector::PickFlags flags)
{
    // With the characters flag off, the pick is left untouched. A player or excluded key that
    // finds nothing is passed as null.
    return flags.characters && chars->GetCharManager().PickChars(Find(player), Find(excluded), pick, origin, direction);
}

// --- Scenery makes way for characters --------------------------------------------------------------------------------

void NCharManager::UpdateBlockers()
{
    for (const Char3DKey id : managed)
        if (const N3DCGEChar* character = Find(id))
            CollectBlockers(*character);
}

// What stands between the camera and the character's middle, or one of its four sides, is see-through for this frame.
void NCharManager::CollectBlockers(const N3DCGEChar& character)
{
    const NiCamera& camera = *world.GetCamera().GetCamera();
    const NiPoint3 eye = camera.GetWorldTranslate(), centre = character.GetBoundCenter();
    // A tenth of the size each way keeps the four outer targets close to the middle: a character 2
    // wide and 3 high is aimed at 0.2 to the side and 0.3 up or down, along the camera's own axes.
    const NiPoint3 side = camera.GetWorldRotate().GetColumn(2) * (character.GetBoundWidth() * 0.1f),
                   up = camera.GetWorldRotate().GetColumn(1) * (character.GetBoundHeight() * 0.1f);
    UpdateHousingWallAlpha((centre - eye).Length());

    const NiPoint3 targets[] = { centre, centre - side + up, centre - side - up, centre + side + up,
        centre + side - up };
    // The distance to the closest of the five targets is the limit for all rays. With targets 10.0
    // to 10.3 away, a hit at 10.1 is not counted, even on the ray to the farthest one.
    float nearest = FLT_MAX;
    for (const NiPoint3& target : targets)
        nearest = std::min(nearest, (target - eye).Length());
    NiPick pick;
    for (NiNode* root : { world.GetDoodads().GetRootNode(), world.GetTerrain().GetDoodadGroupRoot() })
        for (const NiPoint3& target : targets)
        {
            pick.SetTarget(root);
            // The direction has length 1, so that hit distances can be compared with nearest. Two
            // roots and five targets make at most ten picks for each character.
            if (!root || !pick.PickObjects(eye, (target - eye).Unit()))
                continue;
            for (const NiPick::Record& hit : pick.GetResults())
            {
                // Marked together, they vanish together.
                NiAVObject* blocker = hit.distance <= nearest ? hit.object.Get() : nullptr;
                // A hit is often just one part, so this climbs to the group's root. It also stops
                // at a parent without blocker data, and then nothing is marked for this hit.
                while (blocker && GetBlockerData(blocker) && !GetBlockerData(blocker)->isGroupRoot)
                    blocker = blocker->GetParent();
                if (!GetBlockerData(blocker))
                    continue;
                // Walks the branch from the group's root; parts without blocker data are passed
                // over.
                NiForEach(blocker,
                    [](NiAVObject& part)
                    {
                        if (NBlockerData* data = GetBlockerData(&part))
                            data->SetBlocking(true);
                    });
            }
        }
}

// --- Angles ----------------------------------------------------------------------------------------------------------

float WrapAngle(float radians)
{
    const float turned = std::fmod(radians, 2 * kPi);
    // fmod keeps the sign of its input, so -pi/2 stays negative and becomes 3 pi/2 here, while 5
    // pi is already pi. A tiny negative angle can round up to exactly 2 pi, so do not count on a
    // result below it.
    return turned < 0 ? turned + 2 * kPi : turned;
}

bool TurnYawToward(float yaw, float target, float step, float& out)
{
    const float from = WrapAngle(yaw), to = WrapAngle(target);
    // From 350 to 10 degrees the plain difference is -340, which remainder turns into 20; with a
    // step of 5 the yaw goes up to 355.
    const float way = std::remainder(to - from, 2 * kPi); // the shorter one; a half turn never goes through 0
    // Within one step it takes the target itself, so rounding cannot make it swing around the
    // goal.
    out = std::abs(way) <= step ? to : WrapAngle(from + (way > 0 ? step : -step));
    // True on the step that arrives as well; the next call answers false. The comparison is with
    // the wrapped yaw, so a full turn's difference in the input does not count as a change.
    return out != from;
}

float Point3Distance(const NiPoint3& a, const NiPoint3& b) { return (a - b).Length(); }
