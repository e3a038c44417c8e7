// One thing that happened to the window, as dialogs and widgets see it.
#pragma once

#include "platform/WindowMessage.h"

using UiMessage = platform::WindowMessage;

namespace ui
{
    inline bool IsMouse(const UiMessage& message) // the wheel too
    {
        return message.id >= platform::WM_MOUSEMOVE && message.id <= platform::WM_XBUTTONDBLCLK;
    }
    inline bool IsLeftPress(const UiMessage& message) // a double click comes in place of the second press
    {
        return message.id == platform::WM_LBUTTONDOWN || message.id == platform::WM_LBUTTONDBLCLK;
    }
    inline bool IsKey(const UiMessage& message)
    {
        return message.id == platform::WM_KEYDOWN || message.id == platform::WM_KEYUP ||
               message.id == platform::WM_SYSKEYDOWN || message.id == platform::WM_SYSKEYUP;
    }
    inline int32_t WheelSteps(const UiMessage& message) { return message.wheel / 120; }
}
