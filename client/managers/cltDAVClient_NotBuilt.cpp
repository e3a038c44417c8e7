/*
 * Gives the methods of cltDAVClient and the free function IsInDAVBattle bodies that hand a short
 * text to NOT_BUILT. Parameters stay unnamed because no body reads them. Where a value is due, the
 * result of NOT_BUILT is returned, so it must convert to bool and to int32_t.
 */
#include "client/managers/cltDAVClient.h"

#include "core/NotBuilt.h"

bool cltDAVClient::IsInDAVBattle() const { return NOT_BUILT("is in dav battle"); }

bool cltDAVClient::IsAllowedInput(uint32_t, int32_t) const { return NOT_BUILT("is allowed input"); }

void cltDAVClient::HideWorldDialogs() { NOT_BUILT("hide world dialogs"); }

void cltDAVClient::ShowWorldDialogs() { NOT_BUILT("show world dialogs"); }

void cltDAVClient::OpenMagicList() { NOT_BUILT("open magic list"); }

void cltDAVClient::CloseMagicList() { NOT_BUILT("close magic list"); }

void cltDAVClient::OnHover(int32_t) { NOT_BUILT("on hover"); }

void cltDAVClient::PlayResult(int32_t, int32_t) { NOT_BUILT("play result"); }

void cltDAVClient::OnLeagueOpenTime(const cltMsg&) { NOT_BUILT("on league open time"); }

int32_t cltDAVClient::SecondsUntilLeagueTime() const { return NOT_BUILT("seconds until league time"); }

bool IsInDAVBattle() { return NOT_BUILT("is in dav battle"); }
