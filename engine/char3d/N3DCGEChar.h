// The character of the game: stands on the ground, turns where it is told, hovers, fades, lights up, has a spot of
// shadow, and can be picked.
#pragma once

#include "core/Idle.h"
#include "engine/char3d/BlobShadow.h"
#include "engine/char3d/N3DCIndicators.h"
#include "engine/render/CharacterShading.h"
#include "engine/render/CurvePlayer.h"
#include "engine/world/N3DCChar.h"
#include "scenegraph/NiIntegerExtraData.h"

class NiPick;

class N3DCGEChar : public N3DCChar
{
public:
    N3DCGEChar(N3DCCharManager& manager, int32_t handle);
    ~N3DCGEChar() override;

    // --- Measures of its selection volume, or else of what there is to see, in world units: they follow its scale ---
    float GetBoundWidth() const { return boundSize.x * GetScale(); }
    float GetBoundHeight() const { return boundSize.z * GetScale(); }
    NiPoint3 GetBoundCenter() const; // in the world

    // --- Turn and height ---
    void SetTargetYaw(float radians, bool atOnce); // else as fast as it can turn
    float GetYaw() const { return yaw; }
    void SetHover(float height, float seconds); // rises to it
    void SetNoTerrainSnap(bool on) { keepsHeight = on; }
    void SetPlacementFrozen(bool on) { autoPlacement = !on; }

    // --- Look ---
    void SetAlpha(float alpha); // of its mount, too
    void SetTransparency(bool on);
    void SetFading(bool on);
    void SetBrightening(bool on, float hold); // hold: seconds, 0 for ever
    float GetTransparency() const { return alpha; }
    void SetOutlineShown(const NiColorA& colour, bool on);
    void SetBlobShadowSize(float size);
    void SetIntegerData(NiIntegerExtraData* value) { integerData = NiPointer(value); }

    N3DCIndicators& GetIndicators() { return indicators; }
    N3DCIndicators& GetFreeObjects() { return freeObjects; }

    bool IsPickable() const;
    bool Pick(NiPick& pick, const NiPoint3& origin, const NiPoint3& direction);

    void OnNodeAttached(NiAVObject* node) override;

protected:
    void OnBuilt() override;
    void Update(NiMeshUpdateProcess& process) override;
    void PostUpdate(NiMeshUpdateProcess& process) override;

private:
    void FollowGround(float time);
    void TurnToTarget();
    void UpdateLook(float time);
    NiPoint3 GetShadowPlace() const;

    NiPointer<NiAVObject> selection; // carries the volume
    NiPoint3 boundSize;              // at scale 1
    float middle = 0;                // of one without a volume: so high over its feet

    float yaw = 0, targetYaw = 0;
    bool applyYaw = true, autoPlacement = true, keepsHeight = false;
    float hover = 0, hoverHeight = 0, hoverStart = CurvePlayer::kUnset, hoverSeconds = CurvePlayer::kUnset;
    float raisedTo = CurvePlayer::kUnset; // its height with the hover, while nobody has moved it since

    CharacterShading shading;
    CharacterColors colours;
    CurvePlayer transparency, fading, brightening;
    float alphaFactor = 1, alpha = 1, brightenHold = 0, brightenStart = CurvePlayer::kUnset;
    bool outlineShown = false;
    N3DCIndicators indicators{ *this }, freeObjects{ *this };
    std::unique_ptr<BlobShadow> shadow;
    Idle<NiPointer<NiIntegerExtraData>> integerData;
};
