/*
 * Each member passes NOT_BUILT a text that names the call. The three questions return its result
 * as a bool, while the four message handlers drop it and read nothing from the message.
 */
#include "client/managers/cltPersuasionSystemClient.h"

#include "core/NotBuilt.h"

bool cltPersuasionSystemClient::RequestOpen(int32_t, int32_t) { return NOT_BUILT("request open"); }

bool cltPersuasionSystemClient::IsNpcInPeriod(int32_t) const { return NOT_BUILT("is npc in period"); }

bool cltPersuasionSystemClient::CanAct(int32_t, int32_t) const { return NOT_BUILT("can act"); }

void cltPersuasionSystemClient::OnOpen(const cltMsg&) { NOT_BUILT("on open"); }

void cltPersuasionSystemClient::OnInfo(const cltMsg&) { NOT_BUILT("on info"); }

void cltPersuasionSystemClient::OnComplete(const cltMsg&) { NOT_BUILT("on complete"); }

void cltPersuasionSystemClient::OnNpcData(const cltMsg&) { NOT_BUILT("on npc data"); }
