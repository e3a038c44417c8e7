// Rewards for time spent in the game: three at once.
#pragma once

#include "core/Lifetime.h"

#include <array>
#include <cstdint>

struct PlayTimeEvent // as the server sends it
{
    static constexpr int32_t kEmpty = 28;

    int32_t id = kEmpty;
    int32_t seconds = 0; // to play before it can be claimed
    int32_t rewardText = 0, tipText = 0;
    int32_t value = 0; // goes back with a claim
    int32_t unused = 0;
    int16_t itemUnique = 0, itemCount = 0;
    int32_t itemRest[3] = {};
    int32_t lastValue = 0; // goes back with a claim
    int32_t value2 = 0;
};
static_assert(sizeof(PlayTimeEvent) == 48);

class PlayTimeEventManager
{
public:
    static constexpr int32_t kSlots = 3;

    void Clear();
    int32_t FindSlot(int32_t id) const; // kSlots when there is none
    const PlayTimeEvent& GetEvent(int32_t slot) const { return events.at(slot); }
    uint32_t GetStartTime(int32_t slot) const { return startTimes.at(slot); }
    int32_t CountEvents() const;

    bool SetAll(const PlayTimeEvent (&three)[kSlots]); // true when one of them is an event
    bool SetOne(int32_t id, const PlayTimeEvent& event);
    bool SetItem(int32_t id, int16_t unique, int16_t count);
    void SetStartTime(int32_t id, uint32_t clock);
    void MarkComplete(int32_t id);

    void RequestItem(int32_t id); // both only when its time has been played
    void RewardItem(int32_t id);
    void Refresh(int32_t mode); // 0 and 1 the list, 2 the reward

private:
    int32_t FindSlotFor(int32_t id) const; // the event's own, or a free one
    bool IsDue(int32_t slot) const;
    void SendClaim(uint16_t type, const PlayTimeEvent& event) const;

    std::array<PlayTimeEvent, kSlots> events;
    std::array<uint32_t, kSlots> startTimes{};
    Lives ofHero{ LivesFor::Hero, *this };
};
