/*
 * Turns clicks and the forward key into mouse and key events by way of SdlInput.
 */
#include "demo/tour/Hands.h"

#include "tests/platform/SdlInput.h"

namespace demo
{
    void ClickAt(Point point)
    {
        MoveMouse(point.x, point.y);
        ClickMouse(point.x, point.y);
    }

    void HoldForwardKey(bool down) { down ? KeyDown(SDL_SCANCODE_W, SDLK_w) : KeyUp(SDL_SCANCODE_W, SDLK_w); }
}
