// A fighter on the battlefield.
#pragma once

#include "core/Geometry.h"

#include <cstdint>

class cltBFCharCommon
{
public:
    bool CanRebirth(int32_t& code) const;
    bool IsDead() const;
    bool IsMyTeam() const;
    void ProcessRoomOut();
    bool CanOutAllTransportShip() const;
    int32_t GetUnique() const;
    int32_t GetOwner() const;
    int32_t GetTeam() const;
    int32_t GetSquadSlot() const;
    int32_t GetLife() const;
    Point GetCell() const;
    int32_t GetShip() const;
};
