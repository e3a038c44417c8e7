/*
 * Draws the marked cells layer by layer and fades them in and out. FillLayer builds a layer's
 * marks and leaves them hidden, ShowLayer notes the direction of the fade and its starting time,
 * and Action carries running fades on until they end. The State of each layer links the three
 * steps, and its list of cells must match the marks one for one. SetCentre has to be given the
 * middle of the wave before a range spreads.
 */
#include "game/battlefield/cltBFGridManager.h"

#include "base/NProfiler.h"
#include "engine/scene/NTerrainCellIndicator.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battlefield/cltBFCharCommon.h"
#include "game/common/cltCommonLogic.h"

#include <algorithm>

// Both are in the units of pclLogic's clock. The move range spreads within kFadeTime too.
static constexpr uint32_t kFadeTime = 300, kAttackWaveTime = 500;

static NTerrainCellIndicator* MarksOf(int32_t layer)
{
    // Null while there is no battlefield world, so each caller checks the result.
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    return world ? world->GetTerrain().GetCellIndicator(layer) : nullptr;
}

void cltBFGridManager::FillLayer(std::span<const Point> cells, int32_t layer)
{
    struct Look
    {
        const char* texture;
        float height;
    };
    // Indexed by Layer, so the rows must keep the order of that enum. A missing row would leave a
    // null texture.
    static constexpr Look kLooks[kLayers] = { { "NTexture/AttackGrid.dds", 0.12f },
        { "NTexture/MagicTargetGrid.dds", 0.14f }, { "NTexture/MoveGrid.dds", 0.1f },
        { "NTexture/magicrange.dds", 0.13f }, { "NTexture/MouseSelectIn.dds", 0.1f },
        { "NTexture/MouseSelectEmpty.dds", 0.1f }, { "NTexture/magicrange.dds", 0.1f },
        { "NTexture/MouseSelectEnemy.dds", 0.12f } };
    NTerrainCellIndicator* const marks = MarksOf(layer);
    if (!marks)
        return;
    State& state = layers[size_t(layer)];
    // This also sets shown to false. Otherwise ShowLayer would take a refilled layer for one
    // already on and do nothing. The span passed in must not point into this layer's own list,
    // which is emptied here.
    state = {};
    state.cells.assign(cells.begin(), cells.end());
    marks->Reset();
    // The order must be that of state.cells, because Spread colours mark i by the distance of cell
    // i.
    for (const Point cell : cells)
        marks->AddCell({ cell.x, cell.y });
    // The move range stays on the ground below even when onFloors is set.
    marks->BuildPlain(kLooks[layer].texture, kLooks[layer].height, onFloors && layer != kMoveRange);
    marks->Show(false);
}

void cltBFGridManager::ShowLayer(bool on, int32_t layer)
{
    // Asking again for the present state doesn't restart its fade.
    if (layer < 0 || layer >= kLayers || layers[size_t(layer)].shown == on)
        return;
    State& state = layers[size_t(layer)];
    state.shown = on;
    state.fade = on ? Fade::In : Fade::Out;
    state.start = pclLogic->GetClock();
    // Only showing touches the marks at once. When hiding, they stay visible until Action has
    // faded them out.
    if (NTerrainCellIndicator* const marks = on ? MarksOf(layer) : nullptr)
    {
        // Made transparent before they are shown, so they don't flash up at full strength.
        marks->SetColour({ 1, 1, 1, 0 });
        marks->Show(true);
    }
}

void cltBFGridManager::FillAndShowLayer(std::span<const Point> cells, int32_t layer)
{
    const State& state = layers[size_t(layer)];
    // The same cells in the same order leave the layer alone, so repeated calls don't start the
    // wave anew.
    if (state.shown && std::ranges::equal(state.cells, cells))
        return;
    FillLayer(cells, layer);
    // FillLayer has left the layer hidden, and an empty list keeps it so.
    ShowLayer(!cells.empty(), layer);
}

void cltBFGridManager::HideAll()
{
    for (int32_t layer = 0; layer < kLayers; layer++)
        ShowLayer(false, layer);
}

// A cell is seen once the wave has come as far as it lies.
void cltBFGridManager::Spread(State& state, NTerrainCellIndicator& marks, float range, int32_t from, uint32_t time)
{
    const uint32_t elapsed = pclLogic->GetClock() - state.start;
    if (elapsed >= time)
    {
        // The end brings every cell to full strength, including those nearer than from.
        marks.SetColour({ 1, 1, 1, 1 });
        state.fade = Fade::None;
        return;
    }
    // Runs from 0 to 2, so that the farthest cell also reaches full strength by the end. With time
    // 300 and range 4, after 150 the front is 1: a cell at distance 2 has alpha 0.5 and one at 4
    // still has 0.
    const float front = float(elapsed) / (float(time) / 2);
    for (size_t i = 0; i < state.cells.size(); i++)
    {
        const int32_t distance = CellDistance(state.cells[i], centre) - from; // below 0: it comes last
        // The lower limit of 1 avoids a division by zero when the range is 0.
        const float alpha = distance < 0 ? 0 : front - float(distance) / std::max(range, 1.f);
        marks.SetQuadColour(int32_t(i), { 1, 1, 1, std::clamp(alpha, 0.f, 1.f) });
    }
}

void cltBFGridManager::Action(const cltBFCharCommon* selected)
{
    PROFILE("cltBFGridManager::Action");
    for (int32_t layer = 0; layer < kLayers; layer++)
    {
        State& state = layers[size_t(layer)];
        // A layer whose fade is over costs nothing more. Without a world the fade stays pending.
        NTerrainCellIndicator* const marks = state.fade != Fade::None ? MarksOf(layer) : nullptr;
        if (!marks)
            continue;
        const float share = std::min(float(pclLogic->GetClock() - state.start) / float(kFadeTime), 1.f);
        if (state.fade == Fade::Out)
        {
            marks->SetColour({ 1, 1, 1, 1 - share });
            if (share >= 1)
            {
                marks->Show(false);
                state.fade = Fade::None;
            }
        }
        else if (layer == kAttackRange && selected)
            Spread(state, *marks, float(selected->GetAttackRange() - selected->GetMinAttackRange()),
                selected->GetMinAttackRange(), kAttackWaveTime);
        else if (layer == kMoveRange && selected)
            Spread(state, *marks, float(selected->GetMoveRange()), 0, kFadeTime);
        else
        {
            // Footprints follow the mouse or a fighter and take full strength on the first call.
            // The other layers, and ranges with nobody selected, fade in evenly.
            const bool atOnce = layer == kOwnFootprint || layer == kGoalFootprint || layer == kEnemyFootprint;
            marks->SetColour({ 1, 1, 1, atOnce ? 1 : share });
            if (atOnce || share >= 1)
                state.fade = Fade::None;
        }
    }
}
