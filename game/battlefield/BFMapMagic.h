// What magics leave on the ground for some turns: flames, frost. The server names each cell; some wait until the player
// has seen the magic that leaves them.
#pragma once

#include "core/Geometry.h"
#include "game/world/GroundEffect.h"

#include <array>
#include <cstddef>
#include <cstdint>
#include <vector>

class cltBattleFieldRoomInfoCommon;

struct BFMapMagicState
{
    enum Change : uint8_t
    {
        kAdd,
        kRemove,
        kReplace,
    };

    uint8_t change = kAdd;
    uint8_t unused1[3] = {};
    int32_t list = 0;
    uint8_t attribute = 0;
    uint8_t unused9[3] = {};
    int32_t value12 = 0;
    int8_t value16 = 0;
    uint8_t unused17[3] = {};
    int32_t value20 = 0, value24 = 0;
    int32_t area = 0; // of the magics' map areas
    uint8_t value32 = 0;
    uint8_t unused33[15] = {};
    int16_t x = 0, y = 0;
    int32_t waitsFor = -1; // a fighter; -1: at once
};
static_assert(sizeof(BFMapMagicState) == 56);

class BFMapMagic
{
public:
    static constexpr int32_t kLists = 3;

    explicit BFMapMagic(const cltBattleFieldRoomInfoCommon& room) : room(room) {}

    void Apply(const BFMapMagicState& state);
    void ApplyPending(int32_t character); // those that have waited for him
    void Clear();

private:
    struct Effect
    {
        Point cell;
        uint8_t attribute;
        GroundEffect effect;
    };
    bool Add(const BFMapMagicState& state);
    void RemoveCellEffect(int32_t list, Point cell, uint8_t attribute); // 0: any

    const cltBattleFieldRoomInfoCommon& room;
    std::array<std::vector<Effect>, kLists> lists;
    std::vector<BFMapMagicState> pending;
};
