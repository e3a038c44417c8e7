// What the tour's player sees and does on battlefields.
#pragma once

#include "core/Geometry.h"
#include "demo/tour/Script.h"

class cltBFCharClient;

namespace demo
{
    bool IsOnField();
    const cltBFCharClient* FindFieldActor(); // who waits for an order; null: nobody can take one now
    bool FindOnScreen(Point cell, Point& at);

    Script EnterField(int32_t row); // of the board's list, with his companions, until their first turn
}
