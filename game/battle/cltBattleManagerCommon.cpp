#include "game/battle/cltBattleManagerCommon.h"

cltBattleManagerCommon::cltBattleManagerCommon(int32_t roomCount)
{
    for (int32_t row = 0; row < roomCount; row++)
        rooms.push_back(std::make_unique<cltBattleRoomInfo>());
}

cltBattleManagerCommon::~cltBattleManagerCommon() = default;

cltBattleRoomInfo* cltBattleManagerCommon::GetRoom(int32_t row) const
{
    return row >= 0 && row < int32_t(rooms.size()) ? rooms[size_t(row)].get() : nullptr;
}
