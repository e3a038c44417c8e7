// kestrovia-flight DATA PLAYER [PICTURES [STOP]]: flies over the demo village that kestrovia-data wrote to the player's
// folder, with the program's own data in the other. Blocks load as they do for a player. With a folder for pictures it
// saves one at each stop; with a stop's name it goes there alone.
#include "core/Log.h"
#include "demo/world/VillageGround.h"
#include "demo/world/VillageMap.h"
#include "engine/render/RenderSwitches.h"
#include "engine/scene/NAtmosphereManager.h"
#include "engine/scene/NCameraController.h"
#include "engine/scene/NSpeedTreeManager.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NProcessDistributor.h"
#include "engine/world/NReflectionManager.h"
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
#include <cstring>
#include <fstream>
#include <string>
#include <thread>
#include <vector>

namespace
{
    // One view of the flight. main holds it until the blocks around it have loaded, and its name
    // becomes the picture's.
    struct Stop
    {
        const char* name;
        NiPoint2 place;             // what the camera looks at
        float yaw, pitch, distance; // degrees; 0 looks north
    };
    // Look compares a stop's place with this mark and puts the walker's position in its stead, so
    // it never reaches the camera.
    constexpr NiPoint2 kWalker{ 1e6f, 0 }; // in place of a place: beside one who walks
    // main goes through them from the top. The walkers move on all the while, so where they stand
    // at one stop depends on the frames spent at those before.
    constexpr Stop kStops[] = { { "square", { 0, 2 }, 20, 24, 30 }, { "street", { -30, 8 }, 80, 12, 22 },
        { "inn", { 8, 14 }, -20, 10, 20 }, { "walker", kWalker, 300, 14, 6 }, { "ford", { 61, 5 }, 70, 18, 30 },
        { "lake", { -40, -80 }, 200, 14, 34 }, { "wood", { -20, 110 }, 10, 12, 26 },
        { "hill", { 128, 72 }, 30, 14, 30 }, { "fields", { -98, -40 }, 250, 20, 40 },
        { "valley", { 0, 0 }, 300, 30, 150 } };

    // Goes along a way of the village, there and back.
    class Walker
    {
    public:
        // start is a distance along the way and not a point; At turns it into one. The speed also
        // picks the movement: above 2 he runs, above 0 he walks, and at 0 he waits.
        Walker(NCharManager& chars, const demo::Way& way, float start, float speed)
            : chars(chars), way(way), speed(speed), place(start)
        {
            const NiPoint2 at = At(place);
            id = chars.CreateChar("HEROMSWD2", at.x, at.y, kLoadAsSwitched, true);
            chars.SetTargetAnimationByName(id, speed > 2 ? "RUN1" : speed > 0 ? "WALK1" : "WAIT1", 1);
        }
        Char3DKey GetId() const { return id; }
        void Step(float seconds)
        {
            // The distance may grow without end, since At folds it back into the way.
            place += speed * seconds;
            // A point a little further on gives the direction to face. On the way back it lies
            // towards the start, so he turns round without a case of his own.
            const NiPoint2 at = At(place), ahead = At(place + 0.5f);
            chars.SetCharPositionOnTerrain(id, at.x, at.y);
            chars.SetCharYaw(id, chars.GetYawToPoint(id, { ahead.x, ahead.y, 0 }), false);
        }

    private:
        NiPoint2 At(float distance) const
        {
            float length = 0;
            for (size_t i = 1; i < way.points.size(); i++)
                length += (way.points[i] - way.points[i - 1]).Length();
            // One round is there and back. On a way 100 long, 250 leaves 50 on the way out, while
            // 150 is on the way back and becomes 200 - 150 = 50.
            distance = std::fmod(distance, 2 * length);
            distance = distance > length ? 2 * length - distance : distance;
            for (size_t i = 1; i < way.points.size(); i++)
            {
                const NiPoint2 leg = way.points[i] - way.points[i - 1];
                // What is left after the earlier legs falls within this one and is set in
                // proportion to its length, so no leg may have a length of 0.
                if (distance <= leg.Length())
                    return way.points[i - 1] + leg * (distance / leg.Length());
                distance -= leg.Length();
            }
            // Rounding can leave a trace of distance after the last leg; it ends here.
            return way.points.back();
        }

        NCharManager& chars;
        // Held by reference: the way must outlive its walker.
        const demo::Way& way;
        float speed, place;
        Char3DKey id;
    };

    class Flight
    {
    public:
        explicit Flight(platform::Window& window) : window(window)
        {
            // Frame gets this distributor anew on each call, so it stays until the destructor
            // takes it down.
            CreateProcessDistributor();
            NWorldManager::RegisterUpdater();
        }
        ~Flight() { DestroyProcessDistributor(); }

        // Sets the engine up, then the world, then the camera and the walkers, which both hang on
        // the world. Look and Frame use that world, so they may be called only after this has
        // returned true.
        bool Start()
        {
            if (!InitWorldEngine(kClientMode, 1))
                return false;
            SetAtmosphereFog(true);
            SetWaterReflection(true);
            GetSpeedTreeManager().SetQuality(NSpeedTreeManager::kHigh);
            world = GetWorldManager(kFieldWorld);
            if (!world->CreateWorldScene() || !world->LoadWorld((std::string(demo::kVillageMap) + ".Map").c_str()))
                return false;
            world->GetAtmospheres().ChangeAtmosphere("Sunny", 0);
            const Size size = window.InsideSize();
            world->GetCamera()->UpdateAspect({ 0, 0, size.width, size.height });
            world->GetCamera()->SetDistanceLimits(2, 400);
            // Walkers are dealt out to the ways in turn, each 17 further on than the one before,
            // so those who share a way are spread along it. Numbers 3, 10 and 17 run, 4, 9, 14 and
            // 19 stand, and the others walk.
            for (int32_t i = 0; i < 24; i++)
            {
                const auto ways = demo::GetWays();
                walkers.emplace_back(*world->GetChars(), ways[size_t(i) % ways.size()], float(i) * 17 + 150,
                    i % 7 == 3   ? 4.2f
                    : i % 5 == 4 ? 0
                                 : 1.35f);
            }
            return true;
        }

        void Look(NiPoint2 place, float yaw, float pitch, float distance)
        {
            if (place == kWalker)
            {
                // Number 0 is one of those who walk. main calls Look before each frame, so the
                // camera follows him.
                const NiPoint3 walker = world->GetChars()->GetCharPosition(walkers[0].GetId());
                place = { walker.x, walker.y };
            }
            constexpr float kDegree = 3.14159265f / 180;
            NCameraController& camera = *world->GetCamera();
            const float height = GetTerrainHeightAt(place.x, place.y);
            const float level = std::cos(pitch * kDegree);
            // Yaw 0 looks along y and 90 along x; a positive pitch looks down. At pitch 30 the
            // level part is 0.87 and the height part -0.5.
            const NiPoint3 direction{ std::sin(yaw * kDegree) * level, std::cos(yaw * kDegree) * level,
                -std::sin(pitch * kDegree) };
            // The camera aims 1 above the ground, while the world's view point is the place looked
            // at and not where the camera stands.
            camera.SetView({ place.x, place.y, height + 1 }, direction, distance);
            world->SetViewPoint(place.x, place.y);
        }

        // False when the player closes the window.
        bool Frame()
        {
            platform::WindowMessage message;
            // Empties the queue before each frame; messages other than the closing one are
            // dropped.
            while (window.NextMessage(message))
                if (message.id == platform::WM_CLOSE)
                    return false;
            NProcessDistributor& distributor = *GetProcessDistributor();
            // Each frame counts as a thirtieth of a second however long it takes, so movement
            // depends on the number of frames and not on the machine's speed.
            time += 1 / 30.;
            for (Walker& walker : walkers)
                walker.Step(1 / 30.f);
            distributor.SetFrameTime(time);
            distributor.UpdateBeforeRender();
            // A pass may go without drawing, but the updates before and after it run all the same.
            if (distributor.ShouldRender())
            {
                NiRenderer& renderer = *NiRenderer::GetRenderer();
                // Water, shadows and reflections come before the main target is opened; the world
                // itself is drawn inside it.
                world->DrawWater(float(time));
                world->DrawShadow();
                world->GetReflections()->Render();
                renderer.BeginTarget(nullptr);
                NWorldManager::DrawActiveWorld();
                renderer.EndTarget();
            }
            distributor.UpdateAfterRender();
            return true;
        }

        NWorldManager* world = nullptr;

    private:
        std::vector<Walker> walkers;
        platform::Window& window;
        double time = 0;
    };

    bool Save(const std::string& folder, const char* name)
    {
        const auto png = platform::EncodePng(NiRenderer::GetRenderer()->Capture());
        std::ofstream file(folder + "/" + name + ".png", std::ios::binary);
        file.write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
        // Also false when the file could not be opened, as in a folder that does not exist: none
        // is made here.
        return bool(file);
    }
}

int main(int argc, char** argv)
{
    if (argc < 3)
    {
        std::fputs("kestrovia-flight DATA PLAYER [PICTURES [STOP]]: flies over the demo village\n", stderr);
        return 2;
    }
    // Without its data folders no window is made, and the null pointer leads to the same exit as a
    // window that fails.
    const auto window = platform::SetDataFolders(argv[1], argv[2])
                            ? platform::Window::Create(u"Kestrovia: flight", { 1280, 720 })
                            : nullptr;
    if (!window || !platform::gpu::Start(*window))
        return 1;
    const std::string pictures = argc > 3 ? argv[3] : "";
    int result = 0;
    {
        // This block ends before the GPU is stopped, so the renderer and the flight are gone by
        // then; the flight, built last, goes first.
        NiRenderer renderer;
        Flight flight(*window);
        if (!flight.Start())
            return 1;
        window->Show();
        for (const Stop& stop : kStops)
        {
            if (argc > 4 && std::strcmp(stop.name, argv[4]) != 0)
                continue;
            using Clock = std::chrono::steady_clock;
            const Clock::time_point start = Clock::now();
            double longest = 0;
            int32_t frames = 0, settled = 0;
            // A stop is done after five frames in a row with no block loading, for one more load
            // sets the count back to 0. A stop that never settles is left after 3000 frames.
            for (; settled < 5 && frames < 3000; frames++)
            {
                const Clock::time_point before = Clock::now();
                flight.Look(stop.place, stop.yaw, stop.pitch, stop.distance);
                if (!flight.Frame())
                    return 0;
                // Taken before Present, so a wait for the screen does not count in the longest
                // frame, though it does in the stop's whole time.
                longest = std::max(longest, std::chrono::duration<double>(Clock::now() - before).count());
                platform::gpu::Present();
                settled = flight.world->GetTerrain()->GetBlockLoader().IsLoading() ? 0 : settled + 1;
            }
            LogInfo("%s: %d frames in %.1f s, the longest took %.0f ms", stop.name, frames,
                std::chrono::duration<double>(Clock::now() - start).count(), longest * 1000);
            // A picture that fails is remembered for the exit code, and the flight goes on to the
            // next stop.
            if (!pictures.empty() && !Save(pictures, stop.name))
                result = 1;
        }
        ShutdownWorldEngine();
    }
    platform::gpu::Stop();
    return result;
}
