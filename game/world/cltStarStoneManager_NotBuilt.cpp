/*
 * Gives the star stone methods bodies that ignore their arguments and hand a label to NOT_BUILT.
 * All but SetActive return what it yields, as a bool, a number or a pointer. The bodies keep no
 * state, so SetActive has no influence on what IsActive returns.
 */
#include "game/world/cltStarStoneManager.h"

#include "core/NotBuilt.h"

bool cltStarStoneManager::IsActive() const { return NOT_BUILT("is Active"); }
void cltStarStoneManager::SetActive(int32_t) { NOT_BUILT("set Active"); }
bool cltStarStoneManager::IsLoaded() const { return NOT_BUILT("is Loaded"); }
// The record parameter is unnamed and stays as the caller passed it, so only the bool carries an
// answer.
bool cltStarStoneManager::GetStarStoneData(int32_t, StarStoneRecord&) const { return NOT_BUILT("get Star Stone Data"); }
int32_t cltStarStoneManager::GetBonusValue(int32_t, int32_t) const { return NOT_BUILT("get Bonus Value"); }
// The item pointer is not followed, so a null item makes no difference here.
int32_t cltStarStoneManager::SumSocketBonus(const cltItem*, int32_t) const { return NOT_BUILT("sum Socket Bonus"); }
int32_t cltStarStoneManager::GetEffectValue(int32_t) const { return NOT_BUILT("get Effect Value"); }
bool cltStarStoneManager::IsEffectShown(int32_t) const { return NOT_BUILT("is Effect Shown"); }
bool cltStarStoneManager::IsLevelAllowed(int32_t, int32_t) const { return NOT_BUILT("is Level Allowed"); }
bool cltStarStoneManager::CanSocketInto(int32_t, int32_t) const { return NOT_BUILT("can Socket Into"); }
bool cltStarStoneManager::IsSocketableType(int32_t) const { return NOT_BUILT("is Socketable Type"); }
int32_t cltStarStoneManager::FindKeyByIndex(int32_t) const { return NOT_BUILT("find Key By Index"); }
int32_t cltStarStoneManager::GetRankValue(int32_t) const { return NOT_BUILT("get Rank Value"); }
const StarStoneRecord* cltStarStoneManager::GetRecordAt(int32_t) const { return NOT_BUILT("get Record At"); }
