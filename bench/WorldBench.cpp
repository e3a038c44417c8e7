// A flight over the demo village, whose blocks load on the way. GALLIUM_NOOP=true shows the CPU's share.
#include "demo/DemoPart.h"
#include "demo/world/VillageMap.h"
#include "engine/scene/NAtmosphereManager.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NProcessDistributor.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "platform/Gpu.h"
#include "platform/Window.h"
#include "scenegraph/NiRenderer.h"
#include "tests/SourceDir.h"
#include "tests/TestFolder.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <fstream>
#include <thread>

namespace
{
    void FlightOverTheVillage(benchmark::State& state)
    {
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        const auto window = platform::Window::Create(u"bench", { 1280, 720 });
        if (!window || !platform::gpu::Start(*window))
            return state.SkipWithError("no graphics");
        TestFolder folder;
        std::ifstream fragments(SourceDir() / "data/Shaders/Fragments.xml");
        folder.Install(u"Shaders\\Fragments.xml", std::string(std::istreambuf_iterator<char>(fragments), {}));
        // The outer loop runs over the names, so the parts are written in the order of this list,
        // whatever order they were registered in. A name without a part is passed over silently.
        for (const std::string_view name : { "TerrainTiles", "Sky", "Models", "Village" })
            Registered<DemoPart>::ForEach(
                [&](const DemoPart& part)
                {
                    if (part.name == name)
                        part.write();
                });

        NiRenderer renderer;
        // The distributor comes before the updater and the engine, and the end of the function
        // takes engine and distributor down in reverse.
        CreateProcessDistributor();
        NWorldManager::RegisterUpdater();
        if (!InitWorldEngine(kClientMode, 1))
            return state.SkipWithError("no world");
        NWorldManager& world = *GetWorldManager(kFieldWorld);
        world.CreateWorldScene();
        world.LoadWorld((std::string(demo::kVillageMap) + ".Map").c_str());
        world.GetAtmospheres().ChangeAtmosphere("Sunny", 0);
        world.GetCamera().UpdateAspect({ 0, 0, 1280, 720 });

        double time = 0;
        std::vector<double> times;
        for (auto _ : state)
        {
            const auto before = std::chrono::steady_clock::now();
            // There and back, at 30 metres a second.
            time += 1 / 30.;
            // A round is 720 metres, or 24 seconds: x runs from -180 to 180 and back. At 15
            // seconds way is 450, so x = 540 - 450 = 90 and the camera looks towards negative x.
            // Both formulas give 180 at the turn, so the flight has no jump.
            const float way = std::fmod(float(time) * 30, 720.f), x = way < 360 ? way - 180 : 540 - way;
            world.GetCamera().SetView({ x, 5, 6 }, { way < 360 ? 0.94f : -0.94f, 0, -0.34f }, 20);
            world.SetViewPoint(x, 5);
            NProcessDistributor& distributor = *GetProcessDistributor();
            distributor.SetFrameTime(time);
            distributor.UpdateBeforeRender();
            // The distributor may leave out the drawing. Such a frame is still sampled, and
            // UpdateAfterRender runs in either case.
            if (distributor.ShouldRender())
            {
                renderer.BeginTarget(nullptr);
                world.DrawWater(float(time));
                NWorldManager::DrawActiveWorld();
                renderer.EndTarget();
                platform::gpu::Present();
            }
            distributor.UpdateAfterRender();
            times.push_back(std::chrono::duration<double>(std::chrono::steady_clock::now() - before).count());
            // Blocks load beside the frames, as in the game: a faster flight would leave them behind.
            state.PauseTiming();
            // Counted from the frame's start: after 10 ms of work it sleeps 23 ms, after more than
            // 33 ms not at all. So the flight keeps close to real time.
            std::this_thread::sleep_until(before + std::chrono::milliseconds(33));
            state.ResumeTiming();
        }
        // Must happen before sorting, while the samples are still in the order of the frames. A
        // run of 60 or fewer keeps them all, so that the lines below find at least one.
        if (times.size() > 60)
            times.erase(times.begin(), times.begin() + 60); // the first blocks load at once
        std::ranges::sort(times);
        // 800 frames leave 740 samples, so this is index 732, the eighth longest. Both counters
        // are in seconds.
        state.counters["p99"] = times[times.size() * 99 / 100];
        state.counters["longest"] = times.back();
        ShutdownWorldEngine();
        DestroyProcessDistributor();
    }
    BENCHMARK(FlightOverTheVillage)->Unit(benchmark::kMillisecond)->Iterations(800);
}
