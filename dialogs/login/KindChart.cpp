/*
 * Draws a five-cornered chart as a fan of triangles round a middle point. Step lets the current
 * values follow their goals, and Draw turns each value into a point on the line from the middle to
 * that corner's end.
 */
#include "dialogs/login/KindChart.h"

#include "platform/Canvas.h"

#include <algorithm>

void KindChart::Place(const Corner& newMiddle, const std::array<Corner, kCorners>& newEnds)
{
    middle = newMiddle;
    ends = newEnds;
    // Both are set to 1, so the chart starts full and rests until SetValues gives other goals.
    values.fill(1);
    goals.fill(1);
}

void KindChart::Step(float seconds)
{
    constexpr float speed = 4; // of the way left, in a second
    // The share is capped at 1, so a long frame lands on the goal and not beyond it: from 1 to 0,
    // a step of 0.1 s gives 0.6, and one of 0.25 s or more gives 0.
    for (size_t i = 0; i < kCorners; i++)
        values[i] += (goals[i] - values[i]) * std::min(speed * seconds, 1.0f);
}

void KindChart::Draw(Point dialog) const
{
    const auto corner = [&](size_t i)
    {
        const Corner& end = ends[i % kCorners];
        const float value = values[i % kCorners];
        return platform::CanvasVertex{
            .x = float(dialog.x + middle.place.x) + float(end.place.x - middle.place.x) * value,
            .y = float(dialog.y + middle.place.y) + float(end.place.y - middle.place.y) * value,
            .u = 0,
            .v = 0,
            .color = end.color,
        };
    };
    const platform::CanvasVertex centre = { .x = float(dialog.x + middle.place.x),
        .y = float(dialog.y + middle.place.y),
        .u = 0,
        .v = 0,
        .color = middle.color };
    // The centre stands at both ends of the quad, which makes it a triangle. corner(5) wraps round
    // to corner 0 and closes the shape.
    for (size_t i = 0; i < kCorners; i++)
        platform::GetCanvas().DrawQuad(nullptr, { centre, corner(i), corner(i + 1), centre });
}
