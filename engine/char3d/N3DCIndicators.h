// The models that the game hangs on a character by slot: marks over its head, rings at its feet, things beside it.
#pragma once

#include "engine/char3d/NCharEffectManager.h"

class N3DCGEChar;
class NiPick;

class N3DCIndicators
{
public:
    explicit N3DCIndicators(N3DCGEChar& character) : character(character) {}

    // Round the character, or at one of its nodes. A slot that is taken stays as it is.
    void Attach(int32_t slot, const NCharEffect& effect, const char* node = nullptr);
    void Detach(int32_t slot);
    void DetachAll();

    void SetPosition(int32_t slot, const NiPoint3& offset);
    void SetRotation(int32_t slot, float angle, const NiPoint3& axis);
    void SetScale(int32_t slot, float scale);

    void Update(float hover); // each frame; hover: how high the character floats
    bool Pick(NiPick& pick, const NiPoint3& origin, const NiPoint3& direction) const; // their parts "PICKTHIS"

private:
    struct Entry
    {
        NiPointer<NModelBirthAndDeath> model;
        uint32_t flags;
    };
    NModelBirthAndDeath* Find(int32_t slot) const; // null: empty
    float GetWorldScale() const;                   // of what hangs on the character

    N3DCGEChar& character;
    std::map<int32_t, Entry> entries;
    float hover = 0;
};
