/*
 * Plain values that describe a battle room, all set by one constructor whose arguments may each be
 * left out.
 */
#pragma once

#include <cstdint>

struct cltBattleRoomSettings
{
    explicit cltBattleRoomSettings(
        int32_t battleKind = 1, int8_t solValue = 0, uint8_t value = 9, int32_t a = 0, int32_t stage = 0, int32_t b = 0)
        : battleKind(battleKind), solValue(solValue), value5(value), values{ a, stage, b }
    {
    }

    int32_t battleKind; // 1..25
    int8_t solValue;
    uint8_t value5;
    uint8_t value6 = 0;
    // The constructor fills the first three; the last two become 0.
    int32_t values[5];
    int32_t more[4] = {};
};
// 4 + 3 single bytes + 1 of padding + 20 + 16 = 44.
static_assert(sizeof(cltBattleRoomSettings) == 44);
