/*
 * Tells a right click from a drag: the press position is kept across frames and, once no drag is
 * reported, compared with the mouse and forgotten.
 */
#include "client/stage/RightClick.h"

#include "game/cltClient.h"
#include "present/MouseInputRecord.h"
#include "present/NDInput.h"

#include <cstdlib>
#include <utility>

bool RightClick::Watch(const MouseInputRecord* event, Point mouse)
{
    constexpr int32_t kRightDrag = 1, kTremble = 4;
    if (event && event->kind == MouseInputRecord::kRightPress)
        pressed = Point{ event->x, event->y };
    if (!pressed || pclClient->GetInput().IsDragging(kRightDrag))
        return false;
    const Point before = *std::exchange(pressed, std::nullopt);
    // From x 100, 104 still counts and 105 does not.
    return std::abs(mouse.x - before.x) <= kTremble && std::abs(mouse.y - before.y) <= kTremble;
}
