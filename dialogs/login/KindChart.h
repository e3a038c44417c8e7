// A chart with five corners, one for each thing that a kind is good at. They glide to the values of the next kind.
#pragma once

#include "core/Geometry.h"

#include <array>
#include <cstddef>

class KindChart
{
public:
    static constexpr size_t kCorners = 5;
    struct Corner // in the dialog
    {
        Point place;
        Color color = 0;
    };

    void Place(const Corner& newMiddle, const std::array<Corner, kCorners>& newEnds); // where full values reach
    void SetValues(const std::array<float, kCorners>& shares) { goals = shares; }     // of the full ones
    void Step(float seconds);
    void Draw(Point dialog) const;

private:
    Corner middle;
    std::array<Corner, kCorners> ends;
    std::array<float, kCorners> values{}, goals{};
};
