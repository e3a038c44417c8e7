// What became of an item that the player drags out of a list view.
#pragma once

#include "core/Idle.h"
#include "core/WindowId.h"
#include "game/item/cltItem.h"

struct DragResult
{
    enum State : int32_t
    {
        kOnWorld = 0,
        kOnDialog = 1,
        kStarted = 2,
        kNothing = 3,
    };

    int32_t slot = -1;
    cltItem item;
    int32_t state = kNothing;
    int32_t flag = 0; // 1 started, 2 drop handled
    WindowId dialogId;
    Idle<int32_t> controlId;
};
