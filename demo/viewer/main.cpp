// kestrovia-viewer FOLDER [--shots PICTURES]
// Shows the demo models in a corner of a village. FOLDER is a data folder; the models are written there when they are
// missing. Drag to turn, wheel to come nearer, 1 to 6 choose what the hero does. With --shots it saves pictures and
// ends.
#include "demo/viewer/ViewerScene.h"
#include "platform/Clock.h"
#include "platform/File.h"
#include "platform/Paths.h"
#include "platform/Window.h"

#include <cmath>
#include <cstdio>
#include <cstring>
#include <filesystem>
#include <fstream>

// Each shot sets the scene's time itself instead of reading a clock, so a picture doesn't depend
// on how fast the machine draws. The result is true only if every file could be written.
static bool SaveShots(demo::ViewerScene& scene, NiRenderer& renderer, const std::filesystem::path& folder)
{
    static constexpr struct
    {
        const char* name;
        NiPoint3 eye, at;
        float time;
        int32_t movement;
    } kShots[] = {
        { "village", { -6.5f, -13, 4.2f }, { 0, 2, 1.6f }, 12.2f, 41 },
        { "hero", { 1.9f, -6.6f, 1.7f }, { 0.4f, -2.6f, 1 }, 13, 41 },
        { "crystal", { -3.1f, -7.4f, 1.5f }, { -0.6f, 0, 1.1f }, 4.9f, 41 },
        { "roofs", { 9, -17, 11 }, { -1, 4, 1 }, 1.5f, 51 },
    };
    std::filesystem::create_directories(folder);
    bool good = true;
    for (const auto& shot : kShots)
    {
        // The movement must be set before both updates. For "village" they run at 11.2 and 12.2.
        // Times are absolute and go back between shots, from 13 to 4.9 for instance.
        scene.SetMovement(shot.movement);
        scene.Update(shot.time - 1); // lets the change of movement pass
        scene.Update(shot.time);
        scene.LookFrom(shot.eye, shot.at, 1280, 720);
        scene.Draw(renderer);
        const auto png = platform::EncodePng(renderer.Capture());
        std::ofstream file(folder / (std::string(shot.name) + ".png"), std::ios::binary);
        // The write stands left of "&& good", so after one failure the later pictures are still
        // written.
        good = file.write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size())) && good;
    }
    return good;
}

// Each round takes all waiting messages first and then draws one frame; closing the window is the
// way out.
static void Show(demo::ViewerScene& scene, NiRenderer& renderer, platform::Window& window)
{
    static constexpr int32_t kMovements[] = { 1, 41, 51, 61, 101, 131 };
    float turn = -1.9f, tilt = 0.3f, distance = 10;
    Point last;
    const int64_t begin = platform::Clock::Ticks();
    window.Show();
    for (;;)
    {
        platform::WindowMessage message;
        while (window.NextMessage(message))
        {
            switch (message.id)
            {
                case platform::WM_CLOSE:
                case platform::WM_DESTROY: return;
                case platform::WM_MOUSEMOVE:
                    if (message.left)
                    {
                        turn -= float(message.point.x - last.x) * 0.006f;
                        // The tilt is in radians. It stays above 0, so the eye is never lower than
                        // the point looked at, and below a quarter turn (1.57), so the view never
                        // points straight down.
                        tilt = std::clamp(tilt + float(message.point.y - last.y) * 0.005f, 0.03f, 1.4f);
                    }
                    // Kept up to date without the button too, or the next drag would begin with a
                    // jump.
                    last = message.point;
                    break;
                case platform::WM_MOUSEWHEEL:
                    // Each message changes the distance by a tenth of itself: 10 becomes 9, then
                    // 8.1.
                    distance = std::clamp(distance * (message.wheel > 0 ? 0.9f : 1.1f), 2.0f, 40.0f);
                    break;
                case platform::WM_KEYDOWN:
                    // Key '3' gives index 2 and so movement 51. The test above keeps the index
                    // inside the six entries.
                    if (message.code >= '1' && message.code <= '6')
                        scene.SetMovement(kMovements[message.code - '1']);
                    break;
            }
        }
        const Size size = window.InsideSize();
        // Subtracted as whole numbers and divided as double, so that a large tick count loses
        // nothing before it becomes a float.
        scene.Update(float(double(platform::Clock::Ticks() - begin) / 1e7) + 1);
        const NiPoint3 at = { 0, 0, 1.1f };
        // The eye lies on a ball round the point looked at. At the start, tilt 0.3 and distance 10
        // put it 2.96 above that point, at a height of about 4.06.
        scene.LookFrom(
            at +
                NiPoint3{ std::cos(turn) * std::cos(tilt), std::sin(turn) * std::cos(tilt), std::sin(tilt) } * distance,
            at, float(size.width), float(std::max(size.height, 1)));
        scene.Draw(renderer);
        platform::gpu::Present();
    }
}

int main(int count, char** arguments)
{
    const bool shots = count == 4 && !std::strcmp(arguments[2], "--shots");
    if (count != 2 && !shots)
    {
        std::fprintf(stderr, "kestrovia-viewer FOLDER [--shots PICTURES]\n");
        return 2;
    }
    const std::filesystem::path folder = arguments[1];
    std::filesystem::create_directories(folder);
    if (!platform::SetDataFolders(folder, folder))
        return 1;
    // Plaza.nif stands for the whole set: while it is there, no model is written again.
    if (!platform::FileExists(u"NModel\\Demo\\Plaza.nif") && !demo::WriteViewerFiles())
        return 1;
    // The shader fragments come with the program.
    if (!platform::FileExists(u"Shaders\\Fragments.xml") && std::filesystem::exists("data/Shaders"))
        std::filesystem::copy("data/Shaders", folder / "Shaders", std::filesystem::copy_options::recursive);

    const auto window = platform::Window::Create(u"Models", { 1280, 720 });
    if (!window || !platform::gpu::Start(*window))
        return 1;
    bool good;
    {
        // The inner block ends the scene first, then the renderer, and both before the graphics
        // are stopped below.
        NiRenderer renderer;
        demo::ViewerScene scene;
        good = scene.IsComplete();
        if (shots)
            good = SaveShots(scene, renderer, arguments[3]) && good;
        else
            Show(scene, renderer, *window);
    }
    platform::gpu::Stop();
    // Ends with 0 when all went well, otherwise with 1.
    return !good;
}
