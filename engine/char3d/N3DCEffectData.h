// A visual effect that plays on a character: a glow, a flash, an aura.
#pragma once

#include "engine/char3d/N3DCObject.h"
#include "engine/world/NModelBirthAndDeath.h"

class N3DCEffectData : public N3DCObject
{
public:
    enum class Kind
    {
        Plain,
        OnMeshes,  // sits on every "EV" node of the character
        Particles, // come out of the character's meshes
    };
    Kind GetKind() const { return kind; }
    NiPointer<NModelBirthAndDeath> Spawn(); // null while it is not loaded

protected:
    LoadState Do_Load(const char* path) override;

private:
    NiPointer<NModelBirthAndDeath> original;
    Kind kind = Kind::Plain;
};

// Hangs an effect where the first mesh below the character's node stands; false when one of the two has none.
bool AttachAtMeshAnchor(NModelBirthAndDeath& effect, NiNode& target);
