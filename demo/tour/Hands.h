// What the tour's player does with mouse and keyboard.
#pragma once

#include "core/Geometry.h"

namespace demo
{
    void ClickAt(Point point);
    void HoldForwardKey(bool down);
}
