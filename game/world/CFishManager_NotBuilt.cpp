/*
 * Answers the fishing lookups through NOT_BUILT alone: the arguments are unnamed and the tackle,
 * catch and exchange vectors are not searched here.
 */
#include "game/world/CFishManager.h"

#include "core/NotBuilt.h"

// The result must convert to a pointer here, and to a bool in the two yes-or-no questions.
const FishTackle* CFishManager::GetTackle(int32_t) const { return NOT_BUILT("get Tackle"); }
const FishCatch* CFishManager::GetCatch(int32_t) const { return NOT_BUILT("get Catch"); }
bool CFishManager::IsCatchUsable(int32_t) const { return NOT_BUILT("is Catch Usable"); }
bool CFishManager::IsExchangeable(int32_t) const { return NOT_BUILT("is Exchangeable"); }
const FishExchange* CFishManager::FindExchange(int32_t) const { return NOT_BUILT("find Exchange"); }
const FishTackle* CFishManager::GetTackleAt(int32_t) const { return NOT_BUILT("get Tackle At"); }
const FishCatch* CFishManager::GetCatchAt(int32_t) const { return NOT_BUILT("get Catch At"); }
