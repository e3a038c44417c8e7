// One thing that happened to the window, as dialogs and widgets see it.
#pragma once

#include "platform/WindowMessage.h"

using UiMessage = platform::WindowMessage;
