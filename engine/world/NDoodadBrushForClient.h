// Carries a doodad under the mouse until it is placed, and says where it may stand.
#pragma once

#include "engine/CellKey.h"
#include "engine/Forward.h"

#include <cstdint>

struct DoodadDesc;

// Says whether a doodad may be built at a place.
class BuildPolicy
{
public:
    virtual ~BuildPolicy() = default;
    virtual bool CanBuild(const DoodadDesc& desc) = 0;
};

class NDoodadBrushForClient
{
public:
    bool SetDoodad(uint32_t kind, bool footprint);
    void Release();
    void SetGridKind(int32_t kind, int32_t width, int32_t height); // 0 free, 1 terrain cells, 2 half cells
    void SetRotation(int32_t quarterTurns);
    void SetFootprintVisible(bool on);
    void Move(NiMeshUpdateProcess& process);
    bool IsPlacementAllowed() const { return allowed; }
    CellKey GetCell() const { return cell; }
    void SetBuildPolicy(BuildPolicy* policy) { buildPolicy = policy; }

private:
    BuildPolicy* buildPolicy = nullptr;
    CellKey cell;
    bool allowed = false;
};
