// The graphics device and the three worlds on it: made by the client's start, taken down at the program's end.
#pragma once

namespace platform
{
    class Window;
}

// False after a box that says why.
bool CreateRenderer(platform::Window& window);
bool CreateWorlds();
void FitCamerasToWindow(const platform::Window& window); // again when its size changes
void ShutdownEngine();
