// kestrovia-flight DATA PLAYER [PICTURES]: flies over the demo village that kestrovia-data wrote to the player's
// folder, with the program's own data in the other. Blocks load as they do for a player. With a folder for pictures it
// saves one at each stop.
#include "core/Log.h"
#include "demo/world/VillageMap.h"
#include "engine/render/RenderSwitches.h"
#include "engine/scene/NAtmosphereManager.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NProcessDistributor.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/TerrainHeight.h"
#include "engine/world/WorldEngine.h"
#include "platform/Gpu.h"
#include "platform/Paths.h"
#include "platform/Window.h"
#include "scenegraph/NiRenderer.h"

#include <chrono>
#include <cstdio>
#include <fstream>
#include <string>
#include <thread>

namespace
{
    struct Stop
    {
        const char* name;
        NiPoint2 place;             // what the camera looks at
        float yaw, pitch, distance; // degrees; 0 looks north
    };
    constexpr Stop kStops[] = { { "square", { 0, 2 }, 20, 24, 30 }, { "street", { -30, 8 }, 80, 12, 22 },
        { "inn", { 8, 14 }, -20, 10, 20 }, { "ford", { 61, 5 }, 70, 18, 30 }, { "lake", { -40, -80 }, 200, 14, 34 },
        { "wood", { -20, 110 }, 10, 12, 26 }, { "hill", { 128, 72 }, 30, 14, 30 },
        { "fields", { -98, -40 }, 250, 20, 40 }, { "valley", { 0, 0 }, 300, 30, 150 } };

    class Flight
    {
    public:
        explicit Flight(platform::Window& window) : window(window)
        {
            CreateProcessDistributor();
            NWorldManager::RegisterUpdater();
        }
        ~Flight() { DestroyProcessDistributor(); }

        bool Start()
        {
            if (!InitWorldEngine(kClientMode, 1))
                return false;
            SetAtmosphereFog(true);
            world = GetWorldManager(kFieldWorld);
            if (!world->CreateWorldScene() || !world->LoadWorld((std::string(demo::kVillageMap) + ".Map").c_str()))
                return false;
            world->GetAtmospheres().ChangeAtmosphere("Sunny", 0);
            const Size size = window.InsideSize();
            world->GetCamera()->UpdateAspect({ 0, 0, size.width, size.height });
            world->GetCamera()->SetDistanceLimits(2, 400);
            return true;
        }

        void Look(NiPoint2 place, float yaw, float pitch, float distance)
        {
            constexpr float kDegree = 3.14159265f / 180;
            NCameraController& camera = *world->GetCamera();
            const float height = GetTerrainHeightAt(place.x, place.y);
            const float level = std::cos(pitch * kDegree);
            const NiPoint3 direction{ std::sin(yaw * kDegree) * level, std::cos(yaw * kDegree) * level,
                -std::sin(pitch * kDegree) };
            camera.SetView({ place.x, place.y, height + 1 }, direction, distance);
            world->SetViewPoint(place.x, place.y);
        }

        // False when the player closes the window.
        bool Frame()
        {
            platform::WindowMessage message;
            while (window.NextMessage(message))
                if (message.id == platform::WM_CLOSE)
                    return false;
            NProcessDistributor& distributor = *GetProcessDistributor();
            time += 1 / 30.;
            distributor.SetFrameTime(time);
            distributor.UpdateBeforeRender();
            if (distributor.ShouldRender())
            {
                NiRenderer& renderer = *NiRenderer::GetRenderer();
                renderer.BeginTarget(nullptr);
                world->DrawWater(float(time));
                NWorldManager::DrawActiveWorld();
                renderer.EndTarget();
            }
            distributor.UpdateAfterRender();
            return true;
        }

        NWorldManager* world = nullptr;

    private:
        platform::Window& window;
        double time = 0;
    };

    bool Save(const std::string& folder, const char* name)
    {
        const auto png = platform::EncodePng(NiRenderer::GetRenderer()->Capture());
        std::ofstream file(folder + "/" + name + ".png", std::ios::binary);
        file.write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
        return bool(file);
    }
}

int main(int argc, char** argv)
{
    if (argc < 3)
    {
        std::fputs("kestrovia-flight DATA PLAYER [PICTURES]: flies over the demo village\n", stderr);
        return 2;
    }
    const auto window = platform::SetDataFolders(argv[1], argv[2])
                            ? platform::Window::Create(u"Kestrovia: flight", { 1280, 720 })
                            : nullptr;
    if (!window || !platform::gpu::Start(*window))
        return 1;
    const std::string pictures = argc > 3 ? argv[3] : "";
    int result = 0;
    {
        NiRenderer renderer;
        Flight flight(*window);
        if (!flight.Start())
            return 1;
        window->Show();
        for (const Stop& stop : kStops)
        {
            using Clock = std::chrono::steady_clock;
            const Clock::time_point start = Clock::now();
            double longest = 0;
            int32_t frames = 0, settled = 0;
            for (; settled < 5 && frames < 3000; frames++)
            {
                const Clock::time_point before = Clock::now();
                flight.Look(stop.place, stop.yaw, stop.pitch, stop.distance);
                if (!flight.Frame())
                    return 0;
                longest = std::max(longest, std::chrono::duration<double>(Clock::now() - before).count());
                platform::gpu::Present();
                settled = flight.world->GetTerrain()->GetBlockLoader().IsLoading() ? 0 : settled + 1;
            }
            LogInfo("%s: %d frames in %.1f s, the longest took %.0f ms", stop.name, frames,
                std::chrono::duration<double>(Clock::now() - start).count(), longest * 1000);
            if (!pictures.empty() && !Save(pictures, stop.name))
                result = 1;
        }
        ShutdownWorldEngine();
    }
    platform::gpu::Stop();
    return result;
}
