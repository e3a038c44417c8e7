/*
 * Gives the fight game's manager bodies that only pass a label naming the call to NOT_BUILT; the
 * parameters are unnamed and unread. GetTimeLeft, GetMapEntry and the free function at the end
 * return what the macro yields, so that must convert to a number, a pointer and a bool alike. The
 * bodies share no state and need no order of calls.
 */
#include "client/present/cltFightGameManagerClient.h"

#include "core/NotBuilt.h"

void cltFightGameManagerClient::RequestBet(int32_t, int32_t, int32_t, int64_t, int32_t, int32_t, bool)
{
    NOT_BUILT("request bet");
}

void cltFightGameManagerClient::RequestInfo(int32_t, int32_t, int32_t) { NOT_BUILT("request info"); }

void cltFightGameManagerClient::RequestFighters() { NOT_BUILT("request fighters"); }

void cltFightGameManagerClient::RequestMyInfo() { NOT_BUILT("request my info"); }

int32_t cltFightGameManagerClient::GetTimeLeft() const { return NOT_BUILT("get time left"); }

void cltFightGameManagerClient::SetTimer(int32_t) { NOT_BUILT("set timer"); }

void cltFightGameManagerClient::OnUpdate(int32_t) { NOT_BUILT("on update"); }

void cltFightGameManagerClient::AnnounceResult(const FightGameResult&) { NOT_BUILT("announce result"); }

void cltFightGameManagerClient::ShowNotice(int32_t, int64_t, int32_t, int32_t) { NOT_BUILT("show notice"); }

FightGameMapEntry* cltFightGameManagerClient::GetMapEntry(uint32_t) { return NOT_BUILT("get map entry"); }

void cltFightGameManagerClient::Reset() { NOT_BUILT("reset"); }

bool ShortCutMenuHasVisibleButton() { return NOT_BUILT("short cut menu has visible button"); }
