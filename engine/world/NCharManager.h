// The one door through which the game reaches the characters of a world. An unknown or unready character is no error:
// nothing happens and the answer is false or zero; changes asked for while it loads are made once it is ready.
#pragma once

#include "engine/CellKey.h"
#include "engine/Char3DKey.h"
#include "engine/Forward.h"
#include "engine/ScreenRect.h"
#include "engine/scene/N3DSelector.h"
#include "scenegraph/NiPointer.h"

#include <cstdint>
#include <memory>
#include <span>
#include <vector>

class N3DCAppearanceInfo;
class N3DCEffectIndex;
class N3DCGEChar;
class N3DCGESubSystem;
class NModelBirthAndDeath;
class NWorldManager;

class NCharManager final : public N3DSelector::CallbackObject
{
public:
    explicit NCharManager(NWorldManager& world);
    ~NCharManager();

    // Making and state
    Char3DKey CreateChar(const char* preset, float x, float y, int32_t loadType, bool frustumTest);
    Char3DKey CreateCharAtGridCell(const char* preset, CellKey terrainCell, int32_t loadType, bool frustumTest);
    Char3DKey CreateCharAtCell(const char* preset, CellKey pathCell, int32_t loadType, bool frustumTest);
    bool DeleteChar(Char3DKey id);
    int32_t GetCharState(Char3DKey id); // a LoadState
    bool IsCharReady(Char3DKey id);
    N3DCGESubSystem& GetCharSubSystem() const { return *chars; }
    NiNode* GetCharSceneRoot();
    void SetPlayerChar(Char3DKey id);                     // picking skips it, and it never rests
    void SetExcludedChar(Char3DKey id) { excluded = id; } // a second one that picking skips
    void SetFollowedChar(Char3DKey id) { followed = id; } // by the camera
    void ClearCharList() { managed.clear(); }             // characters that scenery makes way for
    int32_t AddManagedChar(Char3DKey id);                 // answers how many there are; -1: it was there already
    bool RemoveManagedChar(Char3DKey id);

    // Place and turn
    void SetCharPositionOnTerrain(Char3DKey id, float x, float y);
    void SetCharPosition(Char3DKey id, const NiPoint3& position);
    NiPoint3 GetCharPosition(Char3DKey id);
    NiPoint3 GetCharPosition2D(Char3DKey id); // z is 0
    NiPoint3 GetCharCenterPosition(Char3DKey id, bool ownHeight);
    void SetCharYaw(Char3DKey id, float radians, bool atOnce);
    void AddCharYaw(Char3DKey id, float radians, bool atOnce);
    float GetCharYaw(Char3DKey id);
    float GetYawToPoint(Char3DKey id, const NiPoint3& point);
    float GetDistanceToChar(Char3DKey id, const NiPoint3& point);
    NiPoint3 LocalToWorld(Char3DKey id, const NiPoint3& offset, float factor, bool rotate);
    bool MoveTowardPoint(Char3DKey id, const NiPoint3& goal, float step, NiPoint3& out); // true on arrival
    NiPoint3 GetPointBetweenCells(Char3DKey id, CellKey from, CellKey to, int32_t percent);
    void SetHover(Char3DKey id, float height, float seconds);
    void SetNoTerrainSnap(Char3DKey id, bool on); // keeps its own height
    void SetCharCollides(Char3DKey id, bool on);  // else walls and furniture do not stop it

    // Look
    void SetCharHidden(Char3DKey id, bool hidden);
    bool IsCharHidden(Char3DKey id);
    void SetAlpha(Char3DKey id, float alpha);
    float GetCharAlpha(Char3DKey id);
    void SetCharTransparency(Char3DKey id, bool on);
    void SetCharFading(Char3DKey id, bool on);
    void SetCharBrightening(Char3DKey id, bool on, float hold);
    void SetOutline(Char3DKey id, const NiColor& colour, bool on);
    void SetCharOption(Char3DKey id, bool distanceLod);
    void SetAutoSequence(Char3DKey id, bool on);
    enum CharPart : int32_t
    {
        kNoPart = -1,
        kModelPart,
        kIconPart,
    };
    void SetCharSwitchIndex(Char3DKey id, int32_t part);
    ScreenRect GetCharScreenRect(Char3DKey id);
    bool GetCharBounds(Char3DKey id, NiPoint3& upper, NiPoint3& lower);
    bool IsCharPickable(Char3DKey id);
    void CollectAppearanceInfo(Char3DKey id, N3DCAppearanceInfo* info);
    void UpdateAppearanceInfo(Char3DKey id, N3DCAppearanceInfo* info);

    // Animation
    bool SetTargetAnimation(Char3DKey id, int32_t sequence, float rate);
    bool SetTargetAnimationByName(Char3DKey id, const char* sequence, float rate);
    void SetCharAnimationFrame(Char3DKey id, int32_t frame); // of 33 ms
    void SetCharAnimationSpeed(Char3DKey id, float speed);

    // Nodes and parts
    NiNode* GetCharRootNode(Char3DKey id);
    bool GetCharNodePosition(Char3DKey id, const char* node, NiPoint3& out); // false: the character's centre
    NiAVObject* FindCharNode(Char3DKey id, const char* node);
    bool HasCharNode(Char3DKey id, const char* node);
    bool HasCharPart(Char3DKey id, const char* part, const char* entry = nullptr);
    bool AttachToNamedNode(Char3DKey id, const char* node, NiAVObject* object);
    bool DetachFromNamedNode(Char3DKey id, const char* node, NiAVObject* object);
    void NotifyNodeAttached(Char3DKey id, NiAVObject* object); // brings a new branch up to date
    void AttachToIcon(Char3DKey id, NiAVObject* object);
    void ClearIcon(Char3DKey id);
    void MountChar(Char3DKey rider, const char* riderNode, Char3DKey mount, const char* mountNode, bool follow);
    void DismountChar(Char3DKey id);
    std::span<const Char3DKey> GetRiders(Char3DKey id);
    void SetNamedPartValue(Char3DKey id, const char* part, int32_t trails, int32_t); // of the item there: on or off
    void SetCharIntegerExtraData(Char3DKey id, NiIntegerExtraData* data);

    // Item effects, by node
    void SetEffectIndex(N3DCEffectIndex* index);
    bool AttachIndexedEffect(Char3DKey id, const char* node, int32_t effect, int32_t loadType);
    void DetachIndexedEffect(Char3DKey id, const char* node, int32_t effect); // -2: all

    // Numbered effects (slots 0 to 999) and free objects (0 to 31)
    bool RegisterCharEffect(int32_t slot, const char* file, const NiPoint3& offset, uint32_t flags);
    void UnregisterCharEffect(int32_t slot);
    void SetCharEffectParams(int32_t slot, float low, float high);
    bool RegisterCharModel(int32_t slot, const char* file, const NiPoint3& offset, uint32_t flags);
    void ShowIndicator(Char3DKey id, int32_t slot, bool on);
    void ShowIndicatorAtNode(Char3DKey id, int32_t slot, const char* node, bool on);
    void SetIndicatorPosition(Char3DKey id, int32_t slot, const NiPoint3& offset);
    void SetIndicatorScale(Char3DKey id, int32_t slot, float scale);
    void SetIndicatorRotation(Char3DKey id, int32_t slot, float angle, const NiPoint3& axis);
    void RemoveAllIndicators(Char3DKey id);
    bool IsCharStopped(Char3DKey id); // by a shape in its way
    void ShowFreeObject(Char3DKey id, int32_t slot, bool on);
    void ShowFreeObjectAtNode(Char3DKey id, int32_t slot, const char* node, bool on);
    void RemoveAllFreeObjects(Char3DKey id);
    NModelBirthAndDeath* SpawnEffectAt(const NiPoint3& position, int32_t slot);
    bool RemoveWorldModel(NModelBirthAndDeath* model);
    void LiftOntoGround(NModelBirthAndDeath& model); // its height counts from there; later where none is loaded
    void OnGroundLoaded();

    // All characters
    void SetCharManagerScale(float speed);
    float GetCharManagerScale();
    void SetCharManagerFlag(bool on) { followsChar = on; } // the camera goes with the followed character
    bool GetCharManagerFlag() const { return followsChar; }
    void SetCharUpdateMode(int32_t collisionMode);
    void SetBlobShadowSize(Char3DKey id, float size);
    void Update(NiMeshUpdateProcess& process);
    void Reset();
    void ClearCharCollision();

    // Where the character is that the camera follows; false: there is none.
    bool GetCameraTarget(NiPoint3& out);
    bool PickTest(
        NiPick& pick, const NiPoint3& origin, const NiPoint3& direction, N3DSelector::PickFlags flags) override;

private:
    N3DCGEChar* Find(Char3DKey id) const; // null: unknown
    NiPoint3 OnGround(float x, float y) const;
    void UpdateBlockers();
    void CollectBlockers(const N3DCGEChar& character);

    NWorldManager& world;
    const std::unique_ptr<N3DCGESubSystem> chars;
    std::vector<Char3DKey> managed, riders; // riders: the last answer
    std::vector<NiPointer<NModelBirthAndDeath>> groundless;
    Char3DKey player, excluded, followed;
    bool followsChar = false;
};

float WrapAngle(float radians); // into 0 … 2 pi
bool TurnYawToward(float yaw, float target, float step, float& out);
float Point3Distance(const NiPoint3& a, const NiPoint3& b);
