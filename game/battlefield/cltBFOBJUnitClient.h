// A thing on the battlefield as the player sees it: its model, which burns and falls apart, or the marks of a trap.
#pragma once

#include "game/battlefield/cltBFOBJUnit.h"
#include "game/world/GroundEffect.h"
#include "scenegraph/NiPoint3.h"

#include <optional>
#include <vector>

namespace OBJSYS
{
    class NObject;
}

class cltBFOBJUnitClient : public cltBFOBJUnit
{
public:
    ~cltBFOBJUnitClient() override;

    void Reset() override;
    bool Place(int32_t kind, int32_t orientation, int32_t x, int32_t y, int32_t team, int32_t number,
        cltBFMapIDManager* map) override;
    void SetHp(int32_t value) override;
    void SetUnitState(int32_t value) override;
    void SetGateOpen(bool on);
    void ShowHighlight(bool selected); // of a player's own building
    void ShowDestroyTrapEffect() const;
    void Shake() const;
    NiPoint3 GetCentre() const;
    std::optional<Point> FindOnScreen() const; // its model; none out of sight
    const char* GetStateName() const;          // of its model

private:
    bool CreateModel();
    void ShowTeamColour() const;
    void RefreshModel() const;
    void ShowTrap();
    void ReleaseEffects();

    OBJSYS::NObject* model = nullptr; // owned by the object manager, which may let it go first
    std::vector<GroundEffect> trapMarks;
    GroundEffect highlight;
    NiPoint3 centre;
    bool gateOpen = false;
};
