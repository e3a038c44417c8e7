// The shared tables of a large world, loaded as at start-up. Wanted: at most 1.5 seconds of CPU time and 300 MB.
#include "demo/DemoPart.h"
#include "demo/world/TableRows.h"
#include "game/char/cltKindInfoSet.h"
#include "game/cltClient.h"
#include "platform/Paths.h"
#include "platform/Prompt.h"
#include "tests/game/ModelWorld.h"

#include <benchmark/benchmark.h>

#include <filesystem>
#include <fstream>

namespace
{
    // The second number in statm counts resident pages, taken here as 4096 bytes each: 25,600
    // pages give 100 MB.
    double ResidentMegabytes()
    {
        int64_t size = 0, resident = 0;
        std::ifstream("/proc/self/statm") >> size >> resident;
        return double(resident) * 4096 / (1 << 20);
    }
}

static void StartUp(benchmark::State& state)
{
    const auto folder = std::filesystem::temp_directory_path() / "kestrovia-bench-startup";
    std::filesystem::create_directories(folder);
    platform::SetDataFolders(folder, folder);
    const bool isWritten = WriteDemoParts(kDemoTables);
    std::filesystem::remove_all(folder / "Item" / "Data"); // the large tables have things of their own
    if (!isWritten || !demo::WriteLargeTables())
        state.SkipWithError("the tables cannot be written");

    const platform::ScriptedPrompts prompts;
    // Read after the tables are written, so that memory taken by writing them is not charged to
    // the loading.
    const double before = ResidentMegabytes();
    for (auto _ : state)
    {
        cltClient client(u"Benchmark", nullptr, 2);
        client.CheckEdition();
        // The qualified name calls cltCommonLogic's own Init, even if cltClient overrides it.
        client.cltCommonLogic::Init();
        client.StartPlay();
        // Taken while the client still lives, as its tables are released at the end of the pass.
        state.counters["MB"] = ResidentMegabytes() - before;
        if (!client.GetKindInfoSet().IsValidKind(7999) || !prompts.Shown().empty())
            state.SkipWithError("the tables did not load");
    }
    std::filesystem::remove_all(folder);
}
// One pass, since a second could reuse memory and cached files left by the first.
BENCHMARK(StartUp)->Unit(benchmark::kMillisecond)->Iterations(1);
