// Keyboard and mouse in the game: held arrow keys and drags turn the camera, hot keys act. Typed text is no game key.
#pragma once

#include "core/Geometry.h"
#include "platform/Keys.h"

#include <cstdint>

namespace platform
{
    class Window;
}

class NDInput
{
public:
    explicit NDInput(platform::Window* window) : window(window) {}

    bool CreateInputSystem();
    void ProcessInput(); // once a frame

    // By the numbers of platform/Keys.h.
    bool IsKeyDown(int32_t key) const { return keys.IsDown(key); }
    bool WasKeyPressed(int32_t key) const { return keys.WasPressed(key); }
    bool WasKeyReleased(int32_t key) const { return keys.WasReleased(key); }
    bool IsTypingText() const; // the client's own key questions are answered with no meanwhile

    void ReleaseAllKeys() { keys.ReleaseAll(); }
    void ReleaseAllMouseButtons() { mouse.ReleaseAll(); }

    bool IsCtrlHeld() const { return ctrlHeld; }
    bool IsShiftHeld() const { return shiftHeld; }
    bool IsAltHandled() const { return altHandled; }
    bool IsDragging(int32_t button) const { return button >= 0 && button < 3 && dragging[button]; } // left right middle
    void SetDragging(int32_t button, bool on)
    {
        if (button >= 0 && button < 3)
            dragging[button] = on;
    }
    Point GetMouseDelta() const { return { mouse.MovedX(), mouse.MovedY() }; }
    int32_t GetWheelDelta() const { return mouse.Wheel(); }

private:
    platform::Window* window;
    platform::Keys keys;
    platform::Mouse mouse;
    bool ctrlHeld = false, shiftHeld = false, altHandled = false;
    bool dragging[3] = {};
};
