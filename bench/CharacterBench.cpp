// Many characters in view: their movements, their places, and drawing them. GALLIUM_NOOP=true shows the CPU's share.
#include "demo/models/DemoModels.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "platform/Gpu.h"
#include "platform/Window.h"
#include "scenegraph/NiMeshUpdateProcess.h"
#include "scenegraph/NiRenderer.h"
#include "tests/SourceDir.h"
#include "tests/TestFolder.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <fstream>

namespace
{
    // Times whole frames with state.range(0) walkers: the lambda steps the clock, moves the
    // walkers, updates characters and camera, draws and presents.
    void WalkingCharacters(benchmark::State& state)
    {
        // Comes before Window::Create, since SDL reads its driver choice when video starts. No
        // display is needed then.
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        const auto window = platform::Window::Create(u"bench", { 1280, 720 });
        if (!window || !platform::gpu::Start(*window))
            return state.SkipWithError("no graphics");
        TestFolder folder;
        std::ifstream fragments(SourceDir() / "data/Shaders/Fragments.xml");
        folder.Install(u"Shaders\\Fragments.xml", std::string(std::istreambuf_iterator<char>(fragments), {}));
        demo::WriteHero(u"NChar3D\\Char\\HEROMSWD2", "HEROMSWD2", 512);

        NiRenderer renderer;
        NWorldManager world(0);
        world.CreateWorldScene();
        NCameraController& camera = world.GetCamera();
        camera.UpdateAspect({ 0, 0, 1280, 720 });
        camera.SetView({ 0, 0, 1 }, { 0, 0.9f, -0.43f }, 16);
        NCharManager& chars = world.GetChars();
        std::vector<Char3DKey> walkers;
        for (int64_t i = 0; i < state.range(0); i++)
        {
            // Rows of ten, 1.5 apart: walker 23 starts at x = 3 - 4.5 = -1.5 and y = 2 * 1.5 - 4 =
            // -1, as i / 10 is an integer division.
            walkers.push_back(chars.CreateChar("HEROMSWD2", float(i % 10) - 4.5f, float(i / 10) * 1.5f - 4, 2, true));
            chars.SetTargetAnimationByName(walkers.back(), "WALK1", 1);
        }

        NiMeshUpdateProcess process;
        const auto frame = [&]
        {
            // Model time takes a fixed step instead of following the wall clock, so the walkers'
            // path does not depend on the machine's speed.
            process.SetTime(process.GetTime() + 1 / 30.f);
            for (size_t i = 0; i < walkers.size(); i++)
            {
                // Yaw grows by one radian a second while a walker covers 30 * 0.045 = 1.35 units,
                // so he circles with a radius of about 1.35 near his place. Adding i turns
                // neighbours differently.
                const float yaw = process.GetTime() + float(i);
                const NiPoint3 place = chars.GetCharPosition(walkers[i]);
                chars.SetCharYaw(walkers[i], yaw, false);
                chars.SetCharPositionOnTerrain(
                    walkers[i], place.x - std::sin(yaw) * 0.045f, place.y - std::cos(yaw) * 0.045f);
            }
            chars.Update(process);
            camera.Update(process.GetTime(), true);
            renderer.BeginTarget(nullptr);
            world.DrawWorld(*camera.GetCamera());
            renderer.EndTarget();
            platform::gpu::Present();
        };
        // Untimed: 60 walkers get 90 frames, so the building is over before the first sample.
        for (int64_t i = 0; i < state.range(0) + 30; i++) // one is built in each frame
            frame();

        std::vector<double> times;
        for (auto _ : state)
        {
            const auto before = std::chrono::steady_clock::now();
            frame();
            times.push_back(std::chrono::duration<double>(std::chrono::steady_clock::now() - before).count());
        }
        std::ranges::sort(times);
        // Of 300 sorted samples this is index 297, the third longest, in seconds.
        state.counters["p99"] = times[times.size() * 99 / 100];
    }
    BENCHMARK(WalkingCharacters)->Arg(4)->Arg(60)->Unit(benchmark::kMillisecond)->Iterations(300);
}
