/*
 * Gives the methods of the play-time event manager bodies that do no work of their own: each hands
 * the same feature name to NOT_BUILT, and those with a result return what that yields. No body
 * here reads or writes the slots or start times, so a Set call changes nothing that GetEvent or
 * GetStartTime, which are inline in the header, would show.
 */
#include "core/NotBuilt.h"
#include "game/common/PlayTimeEventManager.h"

void PlayTimeEventManager::Clear() { NOT_BUILT("play-time events"); }

int32_t PlayTimeEventManager::FindSlot(int32_t) const { return NOT_BUILT("play-time events"); }

int32_t PlayTimeEventManager::CountEvents() { return NOT_BUILT("play-time events"); }

bool PlayTimeEventManager::SetAll(const PlayTimeEvent (&)[kSlots]) { return NOT_BUILT("play-time events"); }

bool PlayTimeEventManager::SetOne(int32_t, const PlayTimeEvent&) { return NOT_BUILT("play-time events"); }

bool PlayTimeEventManager::SetItem(int32_t, int16_t, int16_t) { return NOT_BUILT("play-time events"); }

void PlayTimeEventManager::SetStartTime(int32_t, uint32_t) { NOT_BUILT("play-time events"); }

void PlayTimeEventManager::MarkComplete(int32_t) { NOT_BUILT("play-time events"); }

void PlayTimeEventManager::RequestItem(int32_t) { NOT_BUILT("play-time events"); }

void PlayTimeEventManager::RewardItem(int32_t) { NOT_BUILT("play-time events"); }

void PlayTimeEventManager::Refresh(int32_t) { NOT_BUILT("play-time events"); }

bool PlayTimeEventManager::IsDue(int32_t) const { return NOT_BUILT("play-time events"); }

void PlayTimeEventManager::SendClaim(uint16_t, const PlayTimeEvent&) const { NOT_BUILT("play-time events"); }
