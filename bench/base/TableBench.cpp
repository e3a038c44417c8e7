// A table of ten typed columns, from the disk's cache into variables. Wanted: 8 million rows a second.
#include "base/ReadTable.h"
#include "core/Format.h"
#include "platform/File.h"
#include "platform/Paths.h"

#include <benchmark/benchmark.h>

#include <filesystem>

static constexpr int kRows = 400'000;

static std::u16string MakeTable(bool section)
{
    // The mark comes first in both forms; after it the rows stand either between [DATA] and [END]
    // or between the data tags, there under a line of column names.
    std::u16string text = section ? u"\xFEFF[DATA]\r\n" : u"\xFEFF//\r\n<data>\r\nA\tB\tC\tD\tE\tF\tG\tH\tI\tJ\r\n";
    // Row 1234 holds 1234, KEY_1234, 638, 4, 0, -34, 34.34, TRUE, 18254 and 1: integers, a key, a
    // negative number, a fraction and a truth value.
    for (int i = 1; i <= kRows; i++)
        text += Format(u"%d\tKEY_%d\t%d\t%d\t0\t-%d\t%d.%02d\tTRUE\t%d\t%d\r\n", i, i % 5000, i * 7 % 1000, i % 10,
            i % 100, i % 50, i % 100, i * 31 % 20000, i % 3);
    return text + (section ? u"[END]\r\n" : u"<end>\r\n");
}

template <bool kSection>
static void ReadTenColumns(benchmark::State& state)
{
    const auto folder = std::filesystem::temp_directory_path() / "kestrovia-bench";
    std::filesystem::create_directories(folder / "data");
    platform::SetDataFolders(folder / "data", folder / "user");
    const std::u16string text = MakeTable(kSection);
    platform::WriteFile(u"Bench.ndt", { reinterpret_cast<const char*>(text.data()), text.size() * 2 });

    int32_t a, c, d, f, i, j;
    char16_t key[64];
    int64_t e;
    float g;
    bool h;
    for (auto _ : state)
    {
        int64_t sum = 0, rows = 0;
        // Runs once for each row, when the variables hold its values. The sum takes something from
        // every column, and DoNotOptimize keeps it, so no conversion can be dropped as unused.
        // key[4] is the first digit behind "KEY_".
        const auto row = [&] { sum += a + c + d + f + i + j + key[4] + e + int64_t(g) + h, rows++; };
        const bool read = kSection ? ReadSection(u"Bench.ndt", nullptr, u"DATA", row, a, key, c, d, e, f, g, h, i, j)
                                   : ReadTable(u"Bench.ndt", nullptr, row, a, key, c, d, e, f, g, h, i, j);
        benchmark::DoNotOptimize(sum);
        if (!read || rows != kRows)
            state.SkipWithError("rows are missing");
    }
    state.SetItemsProcessed(state.iterations() * kRows);
    state.SetBytesProcessed(state.iterations() * int64_t(text.size()) * 2);
    std::filesystem::remove_all(folder);
}
BENCHMARK(ReadTenColumns<false>)->Name("ReadTable")->Unit(benchmark::kMillisecond);
BENCHMARK(ReadTenColumns<true>)->Name("ReadSection")->Unit(benchmark::kMillisecond);
