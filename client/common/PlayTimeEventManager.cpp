/*
 * Tracks a fixed set of play-time events, each with a start time at the same index in a second
 * array. The events are set first; RequestItem and RewardItem then look one up by id, check with
 * IsDue that enough time has passed, and send a claim. Changes to the slots reach the alarm dialog
 * only through RewardItem and Refresh.
 */
#include "game/common/PlayTimeEventManager.h"

#include "dialogs/event/CFEventAlarmDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "net/records/PlayTimeClaim.h"

#include <algorithm>
#include <cmath>

void PlayTimeEventManager::Clear()
{
    events = {};
    startTimes = {};
}

// Returns kSlots when the id is absent, so callers must compare before indexing.
int32_t PlayTimeEventManager::FindSlot(int32_t id) const
{
    return int32_t(std::ranges::find(events, id, &PlayTimeEvent::id) - events.begin());
}

// An event already present is replaced in place; otherwise the first empty slot is taken, and
// kSlots means all are in use.
int32_t PlayTimeEventManager::FindSlotFor(int32_t id) const
{
    const int32_t slot = FindSlot(id);
    return slot < kSlots ? slot : FindSlot(PlayTimeEvent::kEmpty);
}

int32_t PlayTimeEventManager::CountEvents() const
{
    return kSlots - int32_t(std::ranges::count(events, +PlayTimeEvent::kEmpty, &PlayTimeEvent::id));
}

bool PlayTimeEventManager::SetAll(const PlayTimeEvent (&three)[kSlots])
{
    std::ranges::copy(three, events.begin());
    for (size_t slot = 0; slot < events.size(); slot++)
        startTimes[slot] = events[slot].id != PlayTimeEvent::kEmpty && events[slot].seconds ? pclLogic->GetClock() : 0;
    return CountEvents() > 0;
}

// The slot is looked up by id, but the stored id is the event's own. The two must agree, or later
// lookups by id miss it.
bool PlayTimeEventManager::SetOne(int32_t id, const PlayTimeEvent& event)
{
    const int32_t slot = FindSlotFor(id);
    if (slot == kSlots)
        return false;
    events[size_t(slot)] = event;
    startTimes[size_t(slot)] = pclLogic->GetClock();
    return true;
}

bool PlayTimeEventManager::SetItem(int32_t id, int16_t unique, int16_t count)
{
    const int32_t slot = FindSlotFor(id);
    if (slot == kSlots)
        return false;
    events[size_t(slot)].itemUnique = unique;
    events[size_t(slot)].itemCount = count;
    return true;
}

void PlayTimeEventManager::SetStartTime(int32_t id, uint32_t clock)
{
    if (const int32_t slot = FindSlot(id); slot < kSlots)
        startTimes[size_t(slot)] = clock;
}

// With 0 seconds required, IsDue holds at once whatever the start time.
void PlayTimeEventManager::MarkComplete(int32_t id)
{
    if (const int32_t slot = FindSlot(id); slot < kSlots)
        events[size_t(slot)].seconds = 0;
}

// --- Claims ----------------------------------------------------------------------------------------------------------

bool PlayTimeEventManager::IsDue(int32_t slot) const
{
    // Clock values are milliseconds and the division drops the rest: started at 5,000 with 600
    // seconds required, the event is due at 605,000 but not at 604,999, which counts as 599.
    const int32_t played = std::abs(int32_t(pclLogic->GetClock() - startTimes[size_t(slot)])) / 1000;
    return events[size_t(slot)].id != PlayTimeEvent::kEmpty && played >= events[size_t(slot)].seconds;
}

void PlayTimeEventManager::SendClaim(uint16_t type, const PlayTimeEvent& event) const
{
    const PlayTimeClaim body{ event.id, event.value, event.itemUnique, event.itemCount, event.lastValue };
    pclLogic->SendMsg(cltMsg(type, sizeof(body), &body));
}

void PlayTimeEventManager::RequestItem(int32_t id)
{
    if (const int32_t slot = FindSlot(id); slot < kSlots && IsDue(slot))
        SendClaim(PlayTimeClaim::kAsk, events[size_t(slot)]);
}

void PlayTimeEventManager::RewardItem(int32_t id)
{
    const int32_t slot = FindSlot(id);
    if (slot == kSlots || !IsDue(slot))
        return;
    constexpr int32_t kBagIsFull = 266;
    uint8_t container;
    int16_t place;
    // A full bag stops the claim before anything is sent, and the event stays for another try.
    // Without an own person the check is skipped.
    if (const cltPersonInfoChild* const self = FindOwnPerson(); self && !self->FindFreeMasterSlot(container, place))
        return CDialogInterface::Tell(NotifyText(kBagIsFull));
    // The claim is built from the slot, so it must go out before the slot is emptied. No reply is
    // awaited.
    SendClaim(PlayTimeClaim::kTake, events[size_t(slot)]);
    events[size_t(slot)] = {};
    if (auto* const list = pclClient->GetDialog<CFEventAlarmDlg>(true))
        list->SetEvents(*this);
}

void PlayTimeEventManager::Refresh(int32_t mode)
{
    // Modes 0 and 1 show the list, 2 shows the reward, and other values do nothing.
    auto* const list = mode >= 0 && mode <= 2 ? pclClient->GetDialog<CFEventAlarmDlg>(true) : nullptr;
    if (!list)
        return;
    list->SetEvents(*this);
    mode < 2 ? list->Show() : list->ShowReward();
}
