/*
 * Each member passes NOT_BUILT a text that names the call and returns the result where one is due,
 * as a bool, a number or a text pointer. No address is opened here.
 */
#include "client/managers/cltUrlManager.h"

#include "core/NotBuilt.h"

bool cltUrlManager::LoadData() { return NOT_BUILT("load data"); }

void cltUrlManager::ShellOpen(const char16_t*, int32_t) { NOT_BUILT("shell open"); }

void cltUrlManager::OpenUrl(int32_t, int32_t) { NOT_BUILT("open url"); }

const char16_t* cltUrlManager::GetLink(int32_t) const { return NOT_BUILT("get link"); }

const char16_t* cltUrlManager::GetBlog(int32_t) const { return NOT_BUILT("get blog"); }

int32_t cltUrlManager::FindChannelCode(int32_t) const { return NOT_BUILT("find channel code"); }

int32_t cltUrlManager::FindLinkIndex(const char16_t*) const { return NOT_BUILT("find link index"); }
