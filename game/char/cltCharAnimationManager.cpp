/*
 * Chooses the animation a character plays for an action and answers questions about its frames.
 * GetAniIndex turns action, weapon and set into a number and returns it only if Add has stored an
 * entry for it; that number is then the key to frame count, hits and trail. FindPlayableAction
 * swaps an action without animation for a plainer one.
 */
#include "game/char/cltCharAnimationManager.h"

#include "game/char/CharActions.h"
#include "game/char/cltKindInfo.h"
#include "game/common/AttackWords.h"
#include "platform/Prompt.h"

#include <algorithm>

// From weapon slot 10 on numbers go on far behind the others.
static int32_t WithWeapon(int32_t action, WeaponType weapon)
{
    // Action 5 gives 43 with weapon value 2 and 100051 with value 10.
    return action * 10 + int32_t(weapon) + (weapon <= WeaponType::Saw ? -9 : 99'991);
}

// Set 1 starts at 1000, so its action 5 is 1005.
static int32_t OfSet(int32_t action, int32_t set) { return (set + 9) * 100 + action; }

bool cltCharAnimationManager::Add(const AniEntry& entry)
{
    if (entries.size() >= kMaxEntries)
    {
        platform::ShowPrompt(u"asdkh", u"cltCharAnimationManager::Add - overflow");
        return false;
    }
    entries.push_back(entry);
    return true;
}

const AniEntry* cltCharAnimationManager::FindEntry(int32_t number) const
{
    // The first entry with the number counts; Add does not refuse a duplicate.
    const auto found = std::ranges::find(entries, number, &AniEntry::number);
    return found == entries.end() ? nullptr : &*found;
}

int32_t cltCharAnimationManager::GetAniIndex(int32_t action, int32_t set) const
{
    constexpr int32_t kVictory = 86, kDefeat = 87;
    if (action > kMaxAction)
        return -1;
    const WeaponType weapon = owner.GetWeaponType();
    // For weapon-free actions user characters and defence share the sword's numbers, but a whip
    // keeps its own victory and defeat.
    int32_t number;
    if (set)
        number = OfSet(action, set);
    else if (weapon != WeaponType::None && (owner.HasAtbFlag(KindFlag::USERCHAR) || owner.IsDefence()) &&
             IsWeaponFreeAction(action))
        number = WithWeapon(action,
            weapon == WeaponType::Whip && (action == kVictory || action == kDefeat) ? weapon : WeaponType::Sword);
    else
        number = WithWeapon(action, weapon);

    // A weapon without an animation of its own falls back to WeaponType::None. With a set both
    // candidates are the same, so a set has no fallback.
    for (const int32_t candidate : { number, set ? OfSet(action, set) : WithWeapon(action, WeaponType::None) })
    {
        if (candidate < 1 || candidate > kMaxNumber)
            return -1;
        if (FindEntry(candidate))
            return candidate;
    }
    return -1;
}

static int32_t FallbackAction(int32_t action)
{
    switch (action)
    {
        case 6:
        case 23:
        case 24:
        case 25: return 5; // walk
        case 9:
        case 18:
        case 19: return 7; // attack
        case 20:
        case 21: return 9; // magic
        case 27:
        case 32: return 6; // run
        default: return 1; // wait
    }
}

int32_t cltCharAnimationManager::FindPlayableAction(int32_t action) const
{
    // Three steps suffice for the longest chain, 20 to 9 to 7 to 1. The last result is not looked
    // up again, so action 1 may come back without an animation.
    for (int32_t tries = 0; tries < 3 && GetAniIndex(action) < 0; tries++)
        action = FallbackAction(action);
    return action;
}

int32_t cltCharAnimationManager::GetAniFrameCount(int32_t number) const
{
    const AniEntry* const entry = FindEntry(number);
    return entry ? entry->frames : 0;
}

bool cltCharAnimationManager::GetHitFrames(int32_t number, HitFrames& out) const
{
    const AniEntry* const entry = FindEntry(number);
    if (entry)
        out = entry->hits;
    return entry;
}

bool cltCharAnimationManager::GetTrailFlag(int32_t number) const
{
    const AniEntry* const entry = FindEntry(number);
    return entry && entry->trail;
}

int32_t NextHitFrame(const HitFrames& list, int32_t frame)
{
    // Takes the first later frame, so the list must ascend to give the nearest.
    for (int32_t i = 0; i < list.count; i++)
        if (list.frames[i] > frame)
            return list.frames[i];
    return -1;
}

// With hits at 4 and 9, frame 4 and limit 7 give 7, while limit 12 gives 9. After the last hit the
// limit is returned until it reaches end. done is never cleared here, so the caller must start it
// at false.
int32_t ClampToNextHit(const HitFrames& list, int32_t frame, int32_t limit, int32_t end, bool& done)
{
    const int32_t hit = NextHitFrame(list, frame);
    if (hit >= 0)
        return std::min(hit, limit);
    if (limit < end)
        return limit;
    done = true;
    return 0;
}
