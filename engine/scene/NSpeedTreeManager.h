// How the trees of all worlds look: how much of them shows at which distance, and the wind that moves them.
#pragma once

#include "scenegraph/NiPoint3.h"

#include <cstdint>

class NiDOMTool;

class NSpeedTreeManager
{
public:
    enum Quality : int32_t
    {
        kLow,
        kMedium,
        kHigh,
    };

    NSpeedTreeManager() { SetQuality(kLow); }

    void SetQuality(int32_t level); // from "NMap\SpeedTreeEnv.dat", or a table of its own
    int32_t GetQuality() const { return quality; }
    void SetLodDistances(float newNear, float newFar);     // in world units; below 0: as before
    void SetBillboardSupport(bool on) { billboards = on; } // off: nothing shows beyond the far distance
    void SetDrawing(bool on) { drawing = on; }

    void SetWind(const NiPoint3& direction, float strength) { wind = direction.Unit() * strength; }
    void EnableWind(bool on) { windy = on; }
    void Update(float time); // once a frame: hands the wind to the shaders

    // Which of a tree's models shows, from the finest one on; -1: none.
    int32_t ChooseLevel(float distance, int32_t levels) const;

private:
    bool ReadSettings();
    void ReadQuality(NiDOMTool& file, float scale);

    int32_t quality = -1;
    float nearDistance = 50, farDistance = 250;
    float fixedDetail = -1; // 0 … 1 at any distance; below 0: by the distance
    bool billboards = true, drawing = true, windy = false;
    NiPoint3 wind{ 0.7f, 0.5f, 0 };
};

NSpeedTreeManager& GetSpeedTreeManager();
