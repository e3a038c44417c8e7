/*
 * Bodies for the tournament manager, each handing a text to NOT_BUILT. The bool methods return its
 * result. Neither the map of events nor the queue of running ones is touched by them.
 */
#include "client/managers/cltEventTournamentManager.h"

#include "core/NotBuilt.h"

cltEventTournamentManager::cltEventTournamentManager() { NOT_BUILT("making clt event tournament manager"); }

// Frees the map and the queue, but not the events, which the map holds by raw pointer.
cltEventTournamentManager::~cltEventTournamentManager() = default;

bool cltEventTournamentManager::OnServerMessage(uint16_t, const cltMsg&, int32_t)
{
    return NOT_BUILT("on server message");
}

bool cltEventTournamentManager::OnInput(uint32_t, uint32_t, int32_t) { return NOT_BUILT("on input"); }

void cltEventTournamentManager::Action() { NOT_BUILT("action"); }

bool cltEventTournamentManager::AnyEventHasFlag(int32_t) { return NOT_BUILT("any event has flag"); }

bool cltEventTournamentManager::HasEvent(int32_t) const { return NOT_BUILT("has event"); }

bool cltEventTournamentManager::IsRunning(int32_t) const { return NOT_BUILT("is running"); }

bool cltEventTournamentManager::SetRunning(int32_t, bool) { return NOT_BUILT("set running"); }

bool cltEventTournamentManager::IsInMatch(int32_t) { return NOT_BUILT("is in match"); }

bool cltEventTournamentManager::IsApplied(int32_t) { return NOT_BUILT("is applied"); }

bool cltEventTournamentManager::Apply(int32_t, bool) { return NOT_BUILT("apply"); }

// None of the text buffers is written, as they have no names here.
void cltEventTournamentManager::FillApplyTexts(int32_t, char16_t*, char16_t*, char16_t*, int32_t, char16_t*)
{
    NOT_BUILT("fill apply texts");
}

// The count is a reference without a name, so the caller's number stays as it was.
bool cltEventTournamentManager::GetUserInfo(int32_t, void*, int32_t&) { return NOT_BUILT("get user info"); }

bool cltEventTournamentManager::HasUserInfo(int32_t) { return NOT_BUILT("has user info"); }
