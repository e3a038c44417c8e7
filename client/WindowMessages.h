// What the program does with the messages of its window.
#pragma once

#include "platform/WindowMessage.h"

namespace platform
{
    class Window;
}

bool HandleWindowMessage(platform::Window& window, const platform::WindowMessage& message); // false: the program ends
