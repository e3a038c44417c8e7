// An effect that stands on the ground of a world until this ends, or takes another. Where it is put down there may be
// no ground yet, far from the camera; it is lifted onto it as soon as that comes.
#pragma once

#include "scenegraph/NiPointer.h"
#include "scenegraph/NiRefObject.h"

#include <cstdint>
#include <utility>

struct NiPoint3;

class GroundEffect
{
public:
    GroundEffect() = default;
    GroundEffect(uint32_t world, const NiPoint3& aboveGround, int32_t effect);
    GroundEffect(GroundEffect&& other) noexcept : model(std::exchange(other.model, nullptr)) {}
    GroundEffect& operator=(GroundEffect other) noexcept
    {
        std::swap(model, other.model);
        return *this;
    }
    ~GroundEffect();

    explicit operator bool() const { return model; }

private:
    NiPointer<NiRefObject> model; // kept also when it has ended by itself: another one would get its address
};

void PlayOnGround(uint32_t world, const NiPoint3& aboveGround, int32_t effect); // to its end
