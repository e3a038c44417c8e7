// The pointer's 33 shapes. Game code asks for one; the next frame shows it.
#pragma once

#include "core/Geometry.h"
#include "platform/Cursor.h"

#include <array>
#include <cstdint>
#include <memory>

namespace platform
{
    class Window;
}

enum CursorShape : int32_t
{
    kCursorHidden = 0,
    kCursorNormal = 1,
    kCursorWait = 14,
    kCursorShapes = 33,
};

class cltCursor
{
public:
    explicit cltCursor(platform::Window* window);

    void RequestShape(int32_t shape) { requested = shape; }
    int32_t GetRequestedShape() const { return requested; }
    void SetCursorShape(int32_t shape); // at once
    void ApplyCursor();
    void Action(bool busy, bool waiting); // both: the wait shape

private:
    platform::Window* window;
    std::array<std::unique_ptr<platform::Cursor>, kCursorShapes> shapes;
    int32_t shown = kCursorHidden, requested = kCursorNormal;
    Point saved; // where it was hidden; 0 in one of the two: nowhere
};
