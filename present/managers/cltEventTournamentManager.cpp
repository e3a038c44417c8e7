/*
 * Keeps one event object per kind and, apart from that, the list of kinds that are running.
 * Objects are made when first needed, by a message or by a start, and stay in the map after the
 * event ends. Each running kind therefore has its object, which is why events.at needs no check
 * for them. Questions about a kind that isn't running get false or an empty result.
 */
#include "present/managers/cltEventTournamentManager.h"

#include "game/cltClient.h"
#include "present/managers/cltWorldCupEvent.h"

#include <algorithm>

cltEventTournamentManager::cltEventTournamentManager() = default;
cltEventTournamentManager::~cltEventTournamentManager() = default;

cltEventTournamentBase& cltEventTournamentManager::EnsureEvent(int32_t kind)
{
    // A new kind gets an empty pointer here, which is filled at once: the search for kAny calls
    // every entry without a check.
    auto& event = events[kind];
    if (!event)
        event = kind == kShootOut ? std::make_unique<cltWorldCupEvent>() : std::make_unique<cltEventTournamentBase>();
    return *event;
}

const cltEventTournamentBase* cltEventTournamentManager::FindRunning(int32_t kind) const
{
    return IsRunning(kind) ? events.at(kind).get() : nullptr;
}

bool cltEventTournamentManager::OnServerMessage(uint16_t type, const cltMsg& msg, int32_t kind)
{
    // A message for a named kind creates its event even if that isn't running. With kAny the
    // existing ones are asked by ascending kind until one returns true.
    if (kind != kAny)
        return EnsureEvent(kind).OnMessage(type, msg);
    return std::ranges::any_of(events, [&](auto& entry) { return entry.second->OnMessage(type, msg); });
}

bool cltEventTournamentManager::OnInput(const platform::WindowMessage& message)
{
    return std::ranges::any_of(running, [&](int32_t kind) { return events.at(kind)->OnInput(message); });
}

void cltEventTournamentManager::Action()
{
    for (const int32_t kind : std::vector(running)) // an event may end itself
    {
        // The copied list may still hold a kind that has ended during this loop; its object is
        // still in events, so at() finds it.
        cltEventTournamentBase& event = *events.at(kind);
        event.Action();
        if (event.IsFinished())
            SetRunning(kind, false);
    }
}

bool cltEventTournamentManager::AnyEventHasFlag(int32_t bit) const
{
    return std::ranges::any_of(running, [&](int32_t kind) { return events.at(kind)->HasFlag(bit); });
}

bool cltEventTournamentManager::IsRunning(int32_t kind) const
{
    return std::ranges::find(running, kind) != running.end();
}

void cltEventTournamentManager::SetRunning(int32_t kind, bool on)
{
    // Asking for the state it already has does nothing, so Open and Close run once for each
    // change.
    if (IsRunning(kind) == on)
        return;
    if (on)
    {
        // The kind is listed before Open and struck off before Close, so an event that asks
        // IsRunning from within either call already gets the new state.
        cltEventTournamentBase& event = EnsureEvent(kind);
        running.push_back(kind);
        event.Open();
    }
    else
    {
        std::erase(running, kind);
        events.at(kind)->Close();
    }
}

void cltEventTournamentManager::EndAll()
{
    // Each round looks up the last entry afresh, since SetRunning shortens the list.
    while (!running.empty())
        SetRunning(running.back(), false);
}

void cltEventTournamentManager::LeaveMatches()
{
    for (const int32_t kind : running)
        events.at(kind)->LeaveMatch();
}

bool cltEventTournamentManager::IsInMatch(int32_t kind) const
{
    const cltEventTournamentBase* const event = FindRunning(kind);
    return event && event->IsInMatch();
}

bool cltEventTournamentManager::IsApplied(int32_t kind) const
{
    const cltEventTournamentBase* const event = FindRunning(kind);
    return event && event->IsApplied();
}

bool cltEventTournamentManager::Apply(int32_t kind, bool on)
{
    if (!IsRunning(kind))
        return false;
    events.at(kind)->Apply(on);
    return true;
}

EventApplyTexts cltEventTournamentManager::FillApplyTexts(int32_t kind) const
{
    const cltEventTournamentBase* const event = FindRunning(kind);
    return event ? event->FillApplyTexts() : EventApplyTexts();
}

std::span<const EventEntrant> cltEventTournamentManager::GetUserInfo(int32_t kind) const
{
    const cltEventTournamentBase* const event = FindRunning(kind);
    return event ? event->GetUserInfo() : std::span<const EventEntrant>();
}

bool HasAppliedForShootOut()
{
    return pclClient->GetEventTournaments().IsApplied(cltEventTournamentManager::kShootOut);
}
