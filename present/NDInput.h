// Keyboard and mouse in the game: held arrow keys and drags turn the camera, hot keys act. Typed text is no game key.
#pragma once

#include "core/Geometry.h"
#include "core/Idle.h"
#include "platform/Keys.h"

#include <cstdint>

class cltCharClient;

namespace platform
{
    class Window;
}

// Which keys turn the camera; cltClient keeps the bits until MoveCameraByKeys takes them.
enum CameraKeyBits : int32_t
{
    kCameraLeft = 0x1,
    kCameraRight = 0x2,
    kCameraUp = 0x4,
    kCameraDown = 0x8,
    kCameraTurning = 0xF000, // begun with Control held: the camera turns in its place
};

class NDInput
{
public:
    explicit NDInput(platform::Window* window) : window(window) {}

    void ProcessInput(); // once a frame

    // By the numbers of platform/Keys.h.
    bool IsKeyDown(int32_t key) const { return keys.IsDown(key); }
    bool WasKeyPressed(int32_t key) const { return keys.WasPressed(key); }
    bool WasKeyReleased(int32_t key) const { return keys.WasReleased(key); }
    bool IsTypingText() const; // the client's own key questions are answered with no meanwhile

    // When the window loses the front.
    void ReleaseAllKeys() { keys.ReleaseAll(); }
    void ReleaseAllMouseButtons() { mouse.ReleaseAll(); }

    bool IsCtrlHeld() const { return ctrlHeld; }
    bool IsShiftHeld() const { return shiftHeld; }

    // Whether the player drags the view with the left, right or middle button; the window's messages say so.
    bool IsDragging(int32_t button) const { return button >= 0 && button < 3 && dragging[button]; }
    void SetDragging(int32_t button, bool on)
    {
        if (button >= 0 && button < 3)
            dragging[button] = on;
    }
    bool AreBothButtonsHeld() const { return bothButtons; } // the hero walks where the player looks
    bool IsTurningView() const { return dragging[kLeft] || dragging[kRight]; }
    bool IsTurningCamera() const { return turnsCamera; } // with the mouse
    void SetTurningCamera(bool on) { turnsCamera = on; }
    Point GetMouseDelta() const { return { mouse.MovedX(), mouse.MovedY() }; }

private:
    enum Button : int32_t
    {
        kLeft,
        kRight,
        kMiddle,
    };

    void KeyboardStep();
    void ArrowKeys();
    void ControlArrowKeys();
    void LeftAltKeys(cltCharClient* own);
    void BattlefieldKeys(cltCharClient& own);
    void RightAltKeys();
    void MouseStep();
    void TrackButtons(cltCharClient& own);
    void TurnByDrag(cltCharClient& own);

    platform::Window* window;
    platform::Keys keys;
    platform::Mouse mouse;
    bool ctrlHeld = false, shiftHeld = false;
    Idle<bool> altHandled;
    bool dragging[3] = {}, turnsCamera = true;
    bool bothButtons = false;
    uint32_t bothSince = 0;
};
