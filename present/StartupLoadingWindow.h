// The first thing that a player sees: a picture in the main window, with a bar and a percentage, while the client reads
// its tables.
#pragma once

#include <cstdint>
#include <memory>

namespace platform
{
    class Window;
    namespace gpu
    {
        class Texture;
    }
}

class StartupLoadingWindow
{
public:
    static StartupLoadingWindow& Get();

    void Create(platform::Window* window, int32_t runMode); // works for the game client alone
    void Show();
    void Hide();
    int32_t SetProgress(int32_t percent); // 101 ends it; answers what is shown
    void StepProgress(int32_t percent);   // for many small steps: the screen is drawn now and then only
    int32_t GetProgress() const { return percent; }
    uint32_t GetShownAfter() const { return shownAfter; } // milliseconds from the program's start to its first picture

private:
    void Draw();

    platform::Window* window = nullptr; // null: nothing is shown
    bool shown = false;
    int32_t percent = 0;
    uint32_t shownAfter = 0, drawnAt = 0;
    std::shared_ptr<platform::gpu::Texture> picture, bar;
};
