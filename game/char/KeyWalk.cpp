/*
 * Turns the bits of held walking keys into an animation and a step on the ground.
 */
#include "game/char/KeyWalk.h"

#include <algorithm>
#include <cmath>
#include <iterator>

static constexpr uint32_t kForward = 0x10, kBack = 0x01, kLeft = 0x04, kRight = 0x40;

uint32_t WithoutOppositeKeys(uint32_t bits)
{
    // Both keys of a pair go: 0x15 (forward, back, left) leaves 0x04.
    for (const uint32_t pair : { kForward | kBack, kLeft | kRight })
        if ((bits & pair) == pair)
            bits &= ~pair;
    return bits;
}

int32_t FindKeyWalkAction(uint32_t bits)
{
    static constexpr struct
    {
        uint32_t bits;
        int32_t action;
    } actions[] = { { 1, 25 }, { 4, 23 }, { 5, 34 }, { 16, 6 }, { 20, 29 }, { 64, 24 }, { 65, 35 }, { 80, 30 } };
    const auto found = std::ranges::find(actions, bits, [](const auto& each) { return each.bits; });
    // Combinations without a row, no keys among them, get 6, the same as forward.
    return found == std::end(actions) ? 6 : found->action;
}

// A yaw of 0 looks south; it grows to the west.
NiPoint3 GetKeyWalkStep(uint32_t bits, float yaw, float length)
{
    const float forward = float((bits & kForward) != 0) - float((bits & kBack) != 0);
    const float side = float((bits & kRight) != 0) - float((bits & kLeft) != 0);
    // Unit length keeps a diagonal from being faster than a straight step.
    const NiPoint3 direction = NiPoint3{ side, forward, 0 }.Unit();
    const float sine = std::sin(yaw), cosine = std::cos(yaw);
    // Forward at yaw 0 gives (0, -1), which is south; at a quarter turn it gives (-1, 0), west.
    return NiPoint3{ -direction.x * cosine - direction.y * sine, direction.x * sine - direction.y * cosine, 0 } *
           length;
}
