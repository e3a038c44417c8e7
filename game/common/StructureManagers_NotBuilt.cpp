/*
 * Gives seven structure managers an OperateOwn that leaves the server's response unread and
 * returns the result of NOT_BUILT. Each passes the name of its own building, so a report tells
 * which manager was asked.
 */
#include "core/NotBuilt.h"
#include "game/common/StructureManagers.h"

bool cltBankManager::OperateOwn(const cltServerResponseValue&) { return NOT_BUILT("bank"); }

bool cltGuildManager::OperateOwn(const cltServerResponseValue&) { return NOT_BUILT("guild hall"); }

bool cltWarpStationManager::OperateOwn(const cltServerResponseValue&) { return NOT_BUILT("warp station"); }

bool cltTrainingSchoolManager::OperateOwn(const cltServerResponseValue&) { return NOT_BUILT("training school"); }

bool cltWareHouseManager::OperateOwn(const cltServerResponseValue&) { return NOT_BUILT("warehouse"); }

bool cltTradingPostManager::OperateOwn(const cltServerResponseValue&) { return NOT_BUILT("trading post"); }

bool cltGuildHouseManager::OperateOwn(const cltServerResponseValue&) { return NOT_BUILT("guild house"); }
