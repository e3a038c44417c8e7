// Rectangles on the ground that the game shows together: skill ranges, target areas, movement grids.
#pragma once

#include "engine/Forward.h"
#include "engine/scene/TPlaneRect.h"

#include <cstdint>

class NEffectTPlaneGroup
{
public:
    virtual ~NEffectTPlaneGroup() = default;
    virtual int32_t AddRect(const TPlaneRect& rect) = 0; // -1: no room
    virtual void SetRect(int32_t index, const TPlaneRect& rect) = 0;
    virtual void RemoveRect(int32_t index) = 0;
    virtual void SetRectColour(int32_t index, const NiColorA& colour) = 0;
    virtual void SetBlink(bool on) = 0;
    virtual void AttachTo(NiNode* parent) = 0;
    virtual void SetShown(bool on) = 0;
};
