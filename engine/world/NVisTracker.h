// Graphs of what a frame costs, for developers: windows over the picture, each with some curves of its last ten
// seconds.
#pragma once

#include "core/Geometry.h"

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

class NVisTracker
{
public:
    bool CreateTrackers(); // hidden at first; false when they are there already
    void DestroyTrackers() { windows.clear(); }
    void ShowTrackers(bool on) { shown = on; }
    bool IsShown() const { return shown; }
    // In "Object Count" or another window by its name; an unknown one gets nothing.
    void AddCountGraph(std::string_view window, std::function<float()> value, std::string_view name, Color colour);
    void DrawVisualTrackers(float time); // once a frame, over the finished scene

    uint32_t visibleNodes = 0; // set by who draws

private:
    static constexpr size_t kSamples = 100;
    static constexpr float kSampleTime = 0.1f;

    struct Graph
    {
        std::string name;
        Color colour;
        std::function<float()> value;
        std::vector<float> samples; // a ring
    };
    struct Window
    {
        std::string name;
        float highest;
        float left, right, top, bottom; // shares of the screen
        std::vector<Graph> graphs;
    };
    void DrawWindow(const Window& window) const;

    std::vector<Window> windows;
    size_t next = 0; // in the rings
    float lastSample = -1;
    bool shown = false;
};

NVisTracker& GetPerformanceOverlay();
