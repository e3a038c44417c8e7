// The animations that the model of one kind has, and which of them plays for an action. A number stands for an action
// with a weapon (7 with weapon 3: 64) or for one of a special set.
#pragma once

#include "core/Idle.h"

#include <cstdint>
#include <vector>

class cltKindInfo;

struct HitFrames
{
    static constexpr int32_t kMax = 10;
    int16_t count = 0;
    int16_t frames[kMax] = {};
};

struct AniEntry
{
    int32_t number = 0;
    Idle<int32_t> speed; // percent
    int32_t frames = 1;
    Idle<int32_t> fourth;
    HitFrames hits;
    bool trail = false;
};

class cltCharAnimationManager
{
public:
    static constexpr int32_t kMaxEntries = 1000;
    static constexpr int32_t kMaxAction = 1022;
    static constexpr int32_t kMaxNumber = 110'223;

    explicit cltCharAnimationManager(const cltKindInfo& owner) : owner(owner) {}

    bool Add(const AniEntry& entry);
    const AniEntry* FindEntry(int32_t number) const;

    int32_t GetAniIndex(int32_t action, int32_t set = 0) const; // -1 when it has none
    int32_t FindPlayableAction(int32_t action) const;
    int32_t GetAniFrameCount(int32_t number) const;
    bool GetHitFrames(int32_t number, HitFrames& out) const;
    bool GetTrailFlag(int32_t number) const;

private:
    const cltKindInfo& owner;
    std::vector<AniEntry> entries;
};

int32_t NextHitFrame(const HitFrames& list, int32_t frame); // -1 when none follows
// How far to play on: to the next hit or the limit; at the end of the animation `done` is set.
int32_t ClampToNextHit(const HitFrames& list, int32_t frame, int32_t limit, int32_t end, bool& done);
