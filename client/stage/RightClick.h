// The right button also turns the view, so it is a click only when it is let go where it was pressed.
#pragma once

#include "core/Geometry.h"

#include <optional>

struct MouseInputRecord;

class RightClick
{
public:
    bool Watch(const MouseInputRecord* event, Point mouse); // once a frame; true: he has clicked there

private:
    std::optional<Point> pressed;
};
