// The coloured cells on the battlefield's ground: where the selected fighter may go, whom he reaches, what the mouse
// points at. The ranges spread from him like a wave; all else fades.
#pragma once

#include "core/Geometry.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <span>
#include <vector>

class NTerrainCellIndicator;
class cltBFCharCommon;

class cltBFGridManager
{
public:
    enum Layer : int32_t
    {
        kAttackRange,
        kMagicArea,
        kMoveRange,
        kMagicRange,
        kOwnFootprint,
        kGoalFootprint,
        kTrapRange,
        kEnemyFootprint,
        kLayers,
    };

    void FillLayer(std::span<const Point> cells, int32_t layer);
    void ShowLayer(bool on, int32_t layer);
    void FillAndShowLayer(std::span<const Point> cells, int32_t layer);
    void HideAll();
    bool IsLayerShown(int32_t layer) const { return layer >= 0 && layer < kLayers && layers[size_t(layer)].shown; }
    void SetCentre(Point cell) { centre = cell; }
    void LieOnFloors(bool on) { onFloors = on; }  // and bridges; else on the ground below
    void Action(const cltBFCharCommon* selected); // once a frame
    void Forget() { *this = {}; }                 // the ground is another one

private:
    enum class Fade : uint8_t
    {
        None,
        In,
        Out,
    };
    struct State
    {
        bool shown = false;
        Fade fade = Fade::None;
        uint32_t start = 0;
        std::vector<Point> cells;
    };
    void Spread(State& state, NTerrainCellIndicator& marks, float range, int32_t from, uint32_t time);

    std::array<State, kLayers> layers;
    Point centre;
    bool onFloors = false;
};
