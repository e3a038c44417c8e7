// What a figure gains or loses beside its life: experience, mana, skill points … Each shows a word and a number over it
// for three seconds; the newest stands lowest.
#pragma once

#include "engine/Char3DKey.h"
#include "scenegraph/NiPointer.h"

#include <cstdint>
#include <memory>
#include <vector>

class NiNode;

class cltAbilityManager
{
public:
    static constexpr int32_t kTypes = 25;

    cltAbilityManager();
    ~cltAbilityManager();

    void AddAbility(int32_t type, int64_t value, Char3DKey character, int32_t battleIndex, float unused);
    void Action();
    void Draw();
    size_t GetCount() const { return units.size(); }

private:
    struct Unit;

    std::vector<std::unique_ptr<Unit>> units; // oldest first
    NiPointer<NiNode> root;
};
