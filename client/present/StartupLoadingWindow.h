// The first picture that a player sees, with a bar and a percentage.
#pragma once

#include <cstdint>

namespace platform
{
    class Window;
}

class StartupLoadingWindow
{
public:
    void Create(platform::Window* window, int32_t runMode); // for the game client alone
    void Show();
    void Hide();
    int32_t SetProgress(int32_t percent); // 101 closes it
};
