// The graphics device and the three worlds on it: made by the client's start, taken down at the program's end.
#pragma once

namespace platform
{
    class Window;
}

bool CreateRendererAndWorld(platform::Window& window); // false after a box that says why
void ShutdownEngine();
