/*
 * Each method is a single NOT_BUILT call with its own label. Table, id, slot, person and character
 * are not read, so emoticons and gestures are treated alike. Request and Play return nothing and
 * do not look at whether they switch on or off; the others return what NOT_BUILT yields.
 */
#include "game/world/cltEmoManager.h"

#include "core/NotBuilt.h"

const char16_t* cltEmoManager::GetName(int32_t, int32_t) const { return NOT_BUILT("get Name"); }
bool cltEmoManager::IsOwned(const cltPersonInfoChild*, int32_t, int32_t) const { return NOT_BUILT("is Owned"); }
void cltEmoManager::Request(int32_t, int32_t, int32_t, bool) { NOT_BUILT("request"); }
void cltEmoManager::Play(cltCharCommon*, int32_t, int32_t, bool) { NOT_BUILT("play"); }
int32_t cltEmoManager::GetOption1(int32_t, int32_t) const { return NOT_BUILT("get Option1"); }
int32_t cltEmoManager::GetOption2(int32_t, int32_t) const { return NOT_BUILT("get Option2"); }
int32_t cltEmoManager::GetOption3(int32_t, int32_t) const { return NOT_BUILT("get Option3"); }
int32_t cltEmoManager::GetRange(int32_t, int32_t) const { return NOT_BUILT("get Range"); }
int32_t cltEmoManager::GetValue(int32_t, int32_t) const { return NOT_BUILT("get Value"); }
int32_t cltEmoManager::FindAnimationByCategory(int32_t) const { return NOT_BUILT("find Animation By Category"); }
