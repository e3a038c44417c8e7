// Luck in a battle: whoever drops something rare stands in a glow, under a model that says what it is.
#pragma once

#include "engine/Char3DKey.h"
#include "scenegraph/NiPoint3.h"

#include <cstdint>
#include <map>

class cltSpecialDropModel
{
public:
    cltSpecialDropModel(); // reads its table

    void Show(Char3DKey character, int32_t kind, int32_t item);

private:
    struct Mark
    {
        int32_t effect = -1;
        float scale = 1; // 0: as it is
        NiPoint3 offset, axis;
        float angle = 0; // 0: not turned
    };

    static void Play(Char3DKey character, const Mark& mark);
    void LoadItemModel(const Mark& mark, int32_t item);

    Mark glow;
    std::map<int32_t, Mark> marks; // by the kind of the drop; 0: the thing itself
    int32_t shownItem = -1;
};
