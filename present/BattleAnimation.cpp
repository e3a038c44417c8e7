/*
 * Turns the time since the start of a movement into a frame number and counts blows and finished
 * rounds on the way. Play picks the entry and restarts only on a change; Step must then be called
 * repeatedly, and the Take methods report what is new since they were last asked.
 */
#include "present/BattleAnimation.h"

#include "game/char/cltKindInfo.h"
#include "game/common/cltCommonLogic.h"

#include <algorithm>

int32_t BattleAnimation::GetNumber() const { return entry ? entry->number : -1; }

bool BattleAnimation::HasTrails() const { return entry && entry->trail; }

int32_t BattleAnimation::GetHitCount() const { return entry ? std::max<int32_t>(entry->hits.count, 1) : 1; }

bool BattleAnimation::Play(const cltKindInfo& kind, int32_t newAction)
{
    const cltCharAnimationManager& animations = kind.GetAnimations();
    const AniEntry* const found = animations.FindEntry(animations.GetAniIndex(newAction));
    if (!found)
        return false;
    const bool same = found == entry && newAction == action;
    entry = found;
    action = newAction;
    if (!same)
        Restart();
    return true;
}

void BattleAnimation::PlayNearest(const cltKindInfo& kind, int32_t newAction, int32_t instead)
{
    // The standing action gives way to `instead`, but is still played if the kind lacks that too.
    constexpr int32_t kStand = 1;
    const int32_t nearest = kind.GetAnimations().FindPlayableAction(newAction);
    if (nearest != kStand || !Play(kind, instead))
        Play(kind, nearest);
}

void BattleAnimation::Restart()
{
    frame = loops = hits = taken = 0;
    begins = true;
    start = pclLogic->GetClock();
}

void BattleAnimation::Step(float speed)
{
    constexpr float kFrameTime = 33;
    if (!entry) // a figure without movements is through at once, or the fight would wait for it
    {
        hits += loops == 0;
        loops++;
        return;
    }
    // At speed 2 a frame lasts 16 ms; a speed of zero or less counts as 1.
    const auto period = uint32_t(std::max(speed > 0 ? kFrameTime / speed : kFrameTime, 1.f));
    const int32_t due = int32_t(std::min<uint32_t>((pclLogic->GetClock() - start) / period, INT32_MAX));
    const int32_t next = NextHitFrame(entry->hits, frame);
    // One blow a call: a late Step stops at the blow, and the next call catches up.
    if (next >= 0 && next <= due)
    {
        frame = next;
        hits++;
    }
    else if (due >= entry->frames)
    {
        // A swing without a marked blow, or with one behind its end, lands when it is over.
        if (loops == 0 && hits == 0)
            hits++;
        frame = 0;
        loops++;
        start = pclLogic->GetClock();
    }
    else
        frame = std::max(frame, due);
}
