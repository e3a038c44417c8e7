#include "platform/Canvas.h"
#include "platform/Window.h"

#include <benchmark/benchmark.h>

#include <cstdlib>

using namespace platform;

namespace
{
    constexpr std::u16string_view kLine = u"체력 회복 물약을 12개 얻었습니다. Health +25";

    // Each line differs from all before it, as chat does.
    void NewLineOf29Characters(benchmark::State& state)
    {
        const auto* font = FindFont(u"돋움", 13);
        std::u16string line(kLine.substr(0, 29));
        uint32_t number = 0;
        for (auto _ : state)
        {
            number++;
            // Writes 28 bits of the number as letters A to P into every fourth place: 18 is 0x12,
            // so place 0 gets C, place 4 gets B and the others A. Lines repeat only after 2^28
            // passes.
            for (size_t i = 0; i < 7; i++)
                line[i * 4] = char16_t(u'A' + (number >> (i * 4) & 15));
            benchmark::DoNotOptimize(font->Layout(line, 0, 0));
        }
    }
    BENCHMARK(NewLineOf29Characters);

    void DrawKeptText(benchmark::State& state)
    {
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        const auto window = Window::Create(u"bench", { 640, 480 });
        if (!window || !gpu::Start(*window))
            return state.SkipWithError("no graphics");
        auto& canvas = GetCanvas();
        const auto* font = FindFont(u"돋움", 13);
        constexpr int32_t kLines = 200;
        for (auto _ : state)
        {
            for (int32_t i = 0; i < kLines; i++)
                canvas.DrawText(*font, kLine, { 0, i, 640, i + 16 }, {});
            // Flushing in each pass keeps waiting draws from piling up, but its time is not
            // counted.
            state.PauseTiming();
            canvas.Flush();
            state.ResumeTiming();
        }
        // Rate and invert together turn the count into seconds for each character.
        state.counters["a character"] = benchmark::Counter(double(state.iterations()) * kLines * double(kLine.size()),
            benchmark::Counter::kIsRate | benchmark::Counter::kInvert);
    }
    BENCHMARK(DrawKeptText);
}
