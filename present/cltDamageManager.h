// Numbers that rise from those who are hit or healed, and the words for a critical or an immune one.
#pragma once

#include "engine/Char3DKey.h"
#include "scenegraph/NiPoint3.h"
#include "scenegraph/NiPointer.h"

#include <cstdint>
#include <map>
#include <memory>
#include <vector>

class NiNode;
class NiTexture;

class cltDamageManager
{
public:
    cltDamageManager();
    ~cltDamageManager();

    // Below 0: healed. 0 shows a word alone.
    void AddDamage(int32_t value, Char3DKey character, bool critical, bool secondLabel, float seconds, int32_t unused,
        bool delayed);
    void AddNumberAt(int32_t value, float x, float y, float z, int32_t a, int32_t b, float seconds);
    void Action();
    void Draw();
    size_t GetCount() const { return units.size(); }

private:
    struct Unit;
    struct Last // the number that a character showed last
    {
        NiPoint3 place;
        float start = -1000;
    };

    void AddLabel(const NiPoint3& head, bool critical, bool second);
    void AddDigits(int32_t value, NiPoint3 place, const char* picture, bool critical, float start, float seconds);

    std::vector<std::unique_ptr<Unit>> units;
    std::map<int32_t, Last> lasts; // by the character's handle
    NiPointer<NiNode> root;
};
