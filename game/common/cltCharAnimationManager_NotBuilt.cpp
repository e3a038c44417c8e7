/*
 * Gives the animation manager and two free hit-frame functions bodies that report "animations of
 * kinds" through NOT_BUILT. Add stores no entry, and the lookups return the result of the report
 * whatever index they get.
 */
#include "core/NotBuilt.h"
#include "game/common/cltCharAnimationManager.h"

bool cltCharAnimationManager::Add(const AniEntry&) { return NOT_BUILT("animations of kinds"); }

const AniEntry* cltCharAnimationManager::FindEntry(int32_t) const { return NOT_BUILT("animations of kinds"); }

int32_t cltCharAnimationManager::GetAniIndex(int32_t, int32_t) const { return NOT_BUILT("animations of kinds"); }

int32_t cltCharAnimationManager::FindPlayableAction(int32_t) const { return NOT_BUILT("animations of kinds"); }

int32_t cltCharAnimationManager::GetAniFrameCount(int32_t) const { return NOT_BUILT("animations of kinds"); }

// The HitFrames argument is not written, so it keeps what the caller put in.
bool cltCharAnimationManager::GetHitFrames(int32_t, HitFrames&) const { return NOT_BUILT("animations of kinds"); }

bool cltCharAnimationManager::GetTrailFlag(int32_t) const { return NOT_BUILT("animations of kinds"); }

int32_t NextHitFrame(const HitFrames&, int32_t) { return NOT_BUILT("animations of kinds"); }

// The bool reference is left as it was too; a caller that reads it must set it beforehand.
int32_t ClampToNextHit(const HitFrames&, int32_t, int32_t, int32_t, bool&) { return NOT_BUILT("animations of kinds"); }
