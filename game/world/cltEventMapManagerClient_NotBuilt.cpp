/*
 * Each method is one NOT_BUILT call labelled with its name, and no index is read. Opening a map
 * therefore stores nothing here that IsEventMapOpen, GetState or GetOpenCount would look at; these
 * return what NOT_BUILT yields, as GetEventMapName does.
 */
#include "game/world/cltEventMapManagerClient.h"

#include "core/NotBuilt.h"

bool cltEventMapManagerClient::IsEventMapOpen(int32_t) const { return NOT_BUILT("is Event Map Open"); }
int32_t cltEventMapManagerClient::GetState(int32_t) const { return NOT_BUILT("get State"); }
const char16_t* cltEventMapManagerClient::GetEventMapName(int32_t) const { return NOT_BUILT("get Event Map Name"); }
void cltEventMapManagerClient::OpenEventMap(int32_t) { NOT_BUILT("open Event Map"); }
void cltEventMapManagerClient::CloseEventMap(int32_t) { NOT_BUILT("close Event Map"); }
void cltEventMapManagerClient::Refresh() { NOT_BUILT("refresh"); }
void cltEventMapManagerClient::Reset() { NOT_BUILT("reset"); }
void cltEventMapManagerClient::RequestWarp(int32_t) { NOT_BUILT("request Warp"); }
int32_t cltEventMapManagerClient::GetOpenCount() const { return NOT_BUILT("get Open Count"); }
