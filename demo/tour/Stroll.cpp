// A walk through the village for measuring: how soon the game shows itself, how much memory it takes, how fluently the
// pictures come. GALLIUM_NOOP=true shows the part of the time that does not go into painting.
#include "core/Log.h"
#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "platform/Clock.h"
#include "platform/Gpu.h"
#include "platform/Machine.h"
#include "present/StartupLoadingWindow.h"

#include <algorithm>
#include <chrono>
#include <ctime>
#include <vector>

using namespace demo;

namespace
{
    // Time and work from one picture to the next.
    class Pace
    {
    public:
        void Note()
        {
            const auto now = std::chrono::steady_clock::now();
            times.push_back(std::chrono::duration<double, std::milli>(now - last).count());
            last = now;
        }
        void Tell(const char* where)
        {
            const double pictures = double(times.size());
            double all = 0;
            for (const double time : times)
                all += time;
            const auto& work = platform::gpu::CountersSinceStart();
            const double cpu = double(std::clock() - cpuBefore) * 1000 / CLOCKS_PER_SEC;
            std::ranges::sort(times);
            LogInfo(
                "%s: %.1f pictures a second; each takes %.1f ms (one in a hundred %.1f, the longest %.1f), %.1f ms of all processors, %d draws, %d triangles, %d changes of state",
                where, pictures * 1000 / all, all / pictures, times[times.size() * 99 / 100], times.back(),
                cpu / pictures, int64_t(double(work.draws - before.draws) / pictures),
                int64_t(double(work.triangles - before.triangles) / pictures),
                int64_t(double(work.stateChanges - before.stateChanges) / pictures));
        }

    private:
        std::vector<double> times;
        std::chrono::steady_clock::time_point last = std::chrono::steady_clock::now();
        std::clock_t cpuBefore = std::clock();
        platform::gpu::Counters before = platform::gpu::CountersSinceStart();
    };
}

static Script GoFor(uint32_t milliseconds, char key, Pace& pace)
{
    HoldKey(key, true);
    for (const uint32_t start = platform::Clock::Milliseconds();
         platform::Clock::Milliseconds() - start < milliseconds;)
    {
        co_await NextPicture();
        pace.Note();
    }
    HoldKey(key, false);
}

SCRIPT(stroll)
{
    constexpr uint32_t kSoonEnough = 400;
    constexpr uint64_t kMaxMemory = 300 << 20;
    Expect(StartupLoadingWindow::Get().GetShownAfter() <= kSoonEnough, "the first window is there after 0.4 s");
    co_await GoToVillage();
    co_await Wait(5000);

    Pace standing;
    co_await GoFor(5000, 'x', standing); // no key of the game
    standing.Tell("standing");
    Pace walking;
    for (int leg = 0; leg < 6; leg++)
    {
        co_await GoFor(4000, 'w', walking);
        co_await GoFor(700, 'd', walking);
    }
    walking.Tell("walking");
    SavePicture("stroll");

    co_await Wait(12'000); // what the way took for a moment goes back once nothing new comes
    const uint64_t resident = platform::ReadMemory().workingSet;
    LogInfo("memory: %d KB resident, of which the program holds %d KB", resident / 1024, GetHeldMemory() / 1024);
    Expect(resident < kMaxMemory, "the village takes less than 300 MB");
}
