/*
 * Samples numbers at intervals and draws them as curves in windows over the picture.
 * CreateTrackers lays out the windows, AddCountGraph adds curves to them, and DrawVisualTrackers
 * takes samples when they are due and then draws each window. The graphs share one write position,
 * so an index means the same moment in each of them. While hidden, nothing is sampled.
 */
#include "engine/world/NVisTracker.h"

#include "core/Utf.h"
#include "engine/world/FrameClock.h"
#include "platform/Canvas.h"
#include "platform/Machine.h"

#include <algorithm>

static constexpr Color kBackground = 0x80000000, kText = 0xFFFFFFFF;

NVisTracker& GetPerformanceOverlay()
{
    static NVisTracker overlay;
    return overlay;
}

bool NVisTracker::CreateTrackers()
{
    if (!windows.empty())
        return false;
    // The address is kept, not the value, so each call reads the current duration, and the
    // durations must outlive the graphs. The factor turns 2500 into 2.5 for the scale in ms.
    const auto milliseconds = [](const float& time) { return [from = &time] { return *from * 0.001f; }; };
    const FrameClock::Durations& durations = GetFrameClock().durations;
    // After a window's name comes the value that reaches its upper edge, then its left, right, top
    // and bottom.
    windows = { { "Performance(FPS)/Time(ms)", 60, 0.05f, 0.95f, 0.15f, 0.4f,
                    { { "Frame-Rate", 0xFFFF0000, [] { return GetFrameClock().GetFrameRate(); }, {} },
                        { "Update", 0xFFE619E6, milliseconds(durations.update), {} },
                        { "LogicUpdate", 0xFF00FF00, milliseconds(durations.logicUpdate), {} },
                        { "CharacterUpdate", 0xFFB3804D, milliseconds(durations.characterUpdate), {} },
                        { "Cull", 0xFFFFFF00, milliseconds(durations.cull), {} },
                        { "Render", 0xFF0000FF, milliseconds(durations.render), {} } } },
        { "Memory Usage", 700, 0.05f, 0.95f, 0.425f, 0.675f,
            { { "VisibleNode", 0xFFFFFF00, [this] { return float(visibleNodes); }, {} },
                { "Memory(MB)", 0xFFFF0000, [] { return float(platform::ReadMemory().workingSet >> 20); }, {} } } },
        { "Object Count", 200, 0.05f, 0.95f, 0.7f, 0.95f, {} } };
    shown = false;
    return true;
}

void NVisTracker::AddCountGraph(
    std::string_view windowName, std::function<float()> value, std::string_view name, Color colour)
{
    for (Window& window : windows)
        if (window.name == windowName)
            window.graphs.push_back({ std::string(name), colour, std::move(value), {} });
}

void NVisTracker::DrawVisualTrackers(float time)
{
    if (!shown)
        return;
    // A time that runs backwards means the clock began anew; sampling at once avoids waiting for
    // the old time to come round.
    if (time - lastSample >= kSampleTime || time < lastSample)
    {
        lastSample = time;
        for (Window& window : windows)
            for (Graph& graph : window.graphs)
            {
                // Makes a newly added graph as long as the others, filled with zeros; afterwards
                // it changes nothing.
                graph.samples.resize(kSamples);
                graph.samples[next] = graph.value();
            }
        next = (next + 1) % kSamples;
    }
    for (const Window& window : windows)
        DrawWindow(window);
}

void NVisTracker::DrawWindow(const Window& window) const
{
    platform::Canvas& canvas = platform::GetCanvas();
    const platform::Font& font = *platform::FindFont(u"", 12);
    const Size screen = canvas.TargetSize();
    const float left = window.left * float(screen.width), right = window.right * float(screen.width),
                top = window.top * float(screen.height), bottom = window.bottom * float(screen.height);
    canvas.FillRect({ left, top, right, bottom }, kBackground);

    int32_t x = int32_t(left) + 4;
    const auto write = [&](const std::string& text, Color colour)
    {
        const std::u16string line = ToUtf16(text);
        const int32_t width = font.Width(line);
        canvas.DrawText(font, line, { x, int32_t(top) + 2, x + width + 1, int32_t(top) + 16 }, { colour });
        x += width + 12;
    };
    write(window.name, kText);
    for (const Graph& graph : window.graphs)
    {
        write(graph.name, graph.colour);
        std::vector<Point> line;
        for (size_t i = 0; i < graph.samples.size(); i++)
        {
            // next is the oldest sample, so the curve runs from oldest at the left to newest at
            // the right. A value of 30 in a window whose highest is 60 lies at half height;
            // greater ones stay at the upper edge.
            const float value = std::clamp(graph.samples[(next + i) % kSamples] / window.highest, 0.f, 1.f);
            line.push_back({ int32_t(left + (right - left) * float(i) / (kSamples - 1)),
                int32_t(bottom - (bottom - top) * value) });
        }
        // A graph added since the last sample has no curve yet, only its name.
        if (!line.empty())
            canvas.DrawLines(line, graph.colour);
    }
}
