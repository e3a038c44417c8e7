/*
 * Keeps the 3D characters of one world in a map by handle and in the scene beneath one root node,
 * and drives their frames. New characters enter through Add, which builds them at once if their
 * files are loaded; otherwise a later ManagedFullUpdate does. That frame step chooses who is
 * updated and spreads them over the worker threads where there are some. The obstacle group and
 * its contact list are shared by all characters, so both collision tests hold the world scene lock
 * from the test until the contacts are read.
 */
#include "engine/world/N3DCCharManager.h"

#include "engine/char3d/N3DCGEChar.h"
#include "engine/char3d/N3DCRouteMark.h"
#include "engine/char3d/N3DSettings.h"
#include "engine/world/UpdateSceneManager.h"
#include "engine/world/WorldLocks.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiPick.h"

#include <algorithm>

static int32_t lastHandle = 0; // of the whole program

// Of a house: one stands on it.
static bool IsFloor(NiAVObject* obstacle)
{
    // One matching name anywhere in the branch makes the whole obstacle a floor, whatever the case
    // of its letters: a part named "hfloor_01" is enough.
    bool isFloor = false;
    NiForEach(obstacle,
        [&](const NiAVObject& object)
        {
            std::string name(object.GetName().View());
            std::transform(name.begin(), name.end(), name.begin(), [](char c) { return char(std::toupper(c)); });
            isFloor |= name.find("HFLOOR") != name.npos || name.find("HTILE") != name.npos;
        });
    return isFloor;
}

N3DCCharManager::N3DCCharManager(NWorldManager* world) : world(world), root(new NiNode)
{
    root->SetName("3D Char Root");
    collisions.SetCallback(
        [this](const NiCollisionGroup::Intersection& contact)
        {
            if (!IsFloor(contact.collidee))
                contacts.push_back(contact);
        });
}

N3DCCharManager::~N3DCCharManager() = default;

N3DCGEChar* N3DCCharManager::Add(const NiPointer<N3DCGEChar>& character, bool frustumTest)
{
    character->frustumTest = frustumTest;
    character->loadState = kLoading;
    // It stands in the map and the scene before CheckLoading, so whatever runs while it is built
    // can already find it by its handle.
    chars[character->GetHandle()] = character;
    root->AttachChild(character->GetTransformNode(), true);
    character->CheckLoading();
    return character;
}

N3DCGEChar* N3DCCharManager::CreateCharFromPreset(N3DCUse<N3DCPresetData> preset, bool frustumTest)
{
    if (!preset)
        return nullptr;
    const NiPointer<N3DCGEChar> character = new N3DCGEChar(*this, ++lastHandle);
    character->preset = std::move(preset);
    return Add(character, frustumTest);
}

N3DCGEChar* N3DCCharManager::CreateCharFromActor(N3DCUse<N3DCActorData> actor, bool frustumTest)
{
    if (!actor)
        return nullptr;
    const NiPointer<N3DCGEChar> character = new N3DCGEChar(*this, ++lastHandle);
    character->actorData = std::move(actor);
    return Add(character, frustumTest);
}

N3DCGEChar* N3DCCharManager::FindChar(int32_t handle) const
{
    const auto found = chars.find(handle);
    return found == chars.end() ? nullptr : found->second.Get();
}

bool N3DCCharManager::RemoveChar(int32_t handle)
{
    const auto found = chars.find(handle);
    if (found == chars.end())
        return false;
    // This reference keeps the character alive through its last script and the erasure from the
    // map.
    const NiPointer<N3DCGEChar> character = found->second;
    character->OnEvent("OnDestroyed");
    ClearRouteMark(handle);
    root->DetachChild(character->GetTransformNode());
    chars.erase(handle);
    return true;
}

void N3DCCharManager::RemoveAllChars()
{
    while (!chars.empty())
        RemoveChar(chars.begin()->first);
}

void N3DCCharManager::SetRouteMark(int32_t handle, std::span<const NiPoint3> points, int32_t colour, float spacing)
{
    // The old mark goes first, so an unknown handle or a route that cannot be made leaves the
    // character without one.
    ClearRouteMark(handle);
    const NiPointer<NiNode> route = FindChar(handle) ? CreateRouteMark(points, colour, spacing) : nullptr;
    if (!route)
        return;
    root->AttachChild(route, true);
    route->UpdateProperties();
    route->UpdateEffects();
    route->Update(0);
    routeMarks[handle] = route;
}

void N3DCCharManager::ClearRouteMark(int32_t handle)
{
    const auto found = routeMarks.find(handle);
    if (found == routeMarks.end())
        return;
    root->DetachChild(found->second);
    routeMarks.erase(found);
}

bool N3DCCharManager::PickChars(
    const N3DCChar* skip1, const N3DCChar* skip2, NiPick& pick, const NiPoint3& origin, const NiPoint3& direction) const
{
    bool any = false;
    for (const auto& [handle, character] : chars)
        if (character != skip1 && character != skip2 && character->IsPickable())
            any |= character->Pick(pick, origin, direction);
    return any;
}

// --- Collisions ------------------------------------------------------------------------------------------------------

static bool IsObstacle(const NiAVObject& object)
{
    // Removing applies the same test as adding, so a part's collision data must not change in
    // between, or the part stays in the group.
    const NiCollisionData* data = object.GetCollisionData();
    return data && data->GetMode() == NiCollisionData::Mode::BoundingSphere && data->GetVolume() &&
           data->GetVolume()->type != NiBoundingVolume::Type::Sphere;
}

void N3DCCharManager::AddObstacles(NiAVObject* object)
{
    NiForEach(object,
        [&](NiAVObject& part)
        {
            if (IsObstacle(part))
                collisions.AddCollidee(&part);
        });
}

void N3DCCharManager::RemoveObstacles(NiAVObject* object)
{
    NiForEach(object,
        [&](NiAVObject& part)
        {
            if (IsObstacle(part))
                collisions.RemoveCollidee(&part);
        });
}

void N3DCCharManager::FindContacts(NiAVObject& body, float time)
{
    // The body is a collider for this one test only, so earlier bodies cannot add contacts.
    // Callers hold the lock until they have read the list, which the next test clears.
    contacts.clear();
    collisions.AddCollider(&body);
    collisions.TestCollisions(time);
    collisions.RemoveCollider(&body);
}

bool N3DCCharManager::IsBlocked(NiAVObject& body, float time)
{
    if (!collisionsOn)
        return false;
    const WorldSceneLock lock; // characters are updated side by side, and share the group
    FindContacts(body, time);
    return !contacts.empty();
}

bool N3DCCharManager::ResolveCharCollision(N3DCChar& character, float time)
{
    NiNode* body = character.GetCollisionRoot();
    if (!body)
        return false;
    const WorldSceneLock lock;
    FindContacts(*body, time);
    const NiBoundingVolume volume = body->GetCollisionData()->GetWorldVolume();
    NiPoint3 way;
    for (const NiCollisionGroup::Intersection& contact : contacts)
    {
        // Each obstacle is left as far as the others have not led away from it already.
        const NiPoint3& out = contact.normal;
        // Depth is how far the sphere still reaches past the contact along the normal. With radius
        // 5, centre 0 and normal +x, a contact at x = -3 gives -3 + 5 = 2, so way becomes 2; a
        // second at x = -4 with the same normal gives -4 - 2 + 5 = -1, which counts as 0.
        const float depth = out.Dot(contact.point - volume.center - way) + volume.radius;
        way += out * std::max(depth, 0.f);
    }
    if (!contacts.empty())
        character.MoveOut(way, time);
    return !contacts.empty();
}

// --- A frame ---------------------------------------------------------------------------------------------------------

void N3DCCharManager::ManagedFullUpdate(NiMeshUpdateProcess& process, const NiCamera* camera)
{
    NiPlane planes[6];
    if (camera)
        camera->GetWorldPlanes(planes);
    const std::span<const NiPlane> frustum(planes, camera ? 6 : 0);

    // One a frame is built, so that many newcomers make no long one.
    std::vector<N3DCGEChar*> updated;
    bool wasBuilt = false;
    turn = 1 - turn;
    for (const auto& [handle, character] : chars)
    {
        // Only a character that became ready uses up the frame's one build; asking one that is
        // still loading does not.
        if (!character->IsReady() && !wasBuilt)
        {
            character->CheckLoading();
            wasBuilt = character->IsReady();
        }
        // With group update on, odd and even handles take alternate frames, while those without
        // the frustum test come every frame. Riders are left out because their mount's update runs
        // them.
        const bool isItsTurn = !N3DSettings::IsGroupUpdate() || !character->frustumTest || handle % 2 == turn;
        if (!character->IsRiding() && isItsTurn)
            updated.push_back(character);
    }

    N3D::UpdateSceneManager* workers = GetUpdateSceneManager();
    const size_t threads = workers ? std::min(size_t(workers->GetThreadCount()), updated.size()) : 0;
    if (threads < 2)
    {
        for (N3DCGEChar* character : updated)
            character->FullUpdate(process, frustum);
        root->UpdateNodeBound();
        return;
    }
    struct Share : N3D::ITask
    {
        void Run(NiMeshUpdateProcess& own) override
        {
            for (N3DCGEChar* character : chars)
                character->FullUpdate(own, frustum);
        }
        std::span<N3DCGEChar* const> chars;
        std::span<const NiPlane> frustum;
    };
    Share shares[N3D::UpdateSceneManager::kMaxThreads];
    workers->SetBatch(process.GetTime(), process.GetVisibility());
    for (size_t i = 0; i < threads; i++)
    {
        // Whole number division leaves no gap and no overlap: 10 characters on 4 threads start at
        // 0, 2, 5 and 7, giving shares of 2, 3, 2 and 3.
        const size_t first = updated.size() * i / threads;
        shares[i].chars = std::span(updated).subspan(first, updated.size() * (i + 1) / threads - first);
        shares[i].frustum = frustum;
        workers->Submit(int32_t(i), &shares[i]);
    }
    // The shares and the list live in this call, so it must not return before all tasks are done;
    // the root's bound also needs every character's new place.
    workers->WaitAll();
    root->UpdateNodeBound();
}
