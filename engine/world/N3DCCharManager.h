// The 3D characters of one world or of one model view, by handle.
#pragma once

#include "engine/world/N3DCChar.h"
#include "scenegraph/NiCollisionGroup.h"

#include <map>

class N3DCGEChar;
class NWorldManager;
class NiCamera;
class NiPick;

class N3DCCharManager
{
public:
    explicit N3DCCharManager(NWorldManager* world); // null: none
    ~N3DCCharManager();

    NWorldManager* GetWorld() const { return world; }
    NiNode* GetRoot() const { return root; }

    // Out of sight a character with the frustum test rests.
    N3DCGEChar* CreateCharFromPreset(N3DCUse<N3DCPresetData> preset, bool frustumTest);
    N3DCGEChar* CreateCharFromActor(N3DCUse<N3DCActorData> actor, bool frustumTest);
    N3DCGEChar* FindChar(int32_t handle) const; // null: unknown
    bool RemoveChar(int32_t handle);
    void RemoveAllChars();
    size_t GetCount() const { return chars.size(); }

    // A character has one at most.
    void SetRouteMark(int32_t handle, std::span<const NiPoint3> points, int32_t colour, float spacing); // colour 0 … 2
    void ClearRouteMark(int32_t handle);
    // Those that can be picked, without the two; the results are the caller's to sort.
    bool PickChars(const N3DCChar* skip1, const N3DCChar* skip2, NiPick& pick, const NiPoint3& origin,
        const NiPoint3& direction) const;

    float GetAnimationRate() const { return animationRate; } // of all movements
    void SetAnimationRate(float value) { animationRate = value; }

    // Characters stop at obstacles while collisions are on. Floors of houses are none.
    void SetCollisions(bool on) { collisionsOn = on; }
    void AddObstacles(NiAVObject* root);
    void RemoveObstacles(NiAVObject* root);
    void ClearObstacles() { collisions.RemoveAll(); }
    bool IsBlocked(NiAVObject& body, float time);
    // Moves a character out of what it stands in; true when it did.
    bool ResolveCharCollision(N3DCChar& character, float time);

    // A frame: on the worker threads where there are some. Without a camera everybody is in sight.
    void ManagedFullUpdate(NiMeshUpdateProcess& process, const NiCamera* camera);

private:
    void FindContacts(NiAVObject& body, float time);
    N3DCGEChar* Add(const NiPointer<N3DCGEChar>& character, bool frustumTest);

    NWorldManager* world;
    const NiPointer<NiNode> root;
    std::map<int32_t, NiPointer<N3DCGEChar>> chars;  // in the order in which they came
    std::map<int32_t, NiPointer<NiNode>> routeMarks; // by character
    float animationRate = 1;
    NiCollisionGroup collisions;
    int32_t turn = 0;                                     // whose, when characters take turns
    std::vector<NiCollisionGroup::Intersection> contacts; // of the last test
    bool collisionsOn = false;
};
