/*
 * Remembers the guarded request that was let through and when, and refuses other guarded types
 * until enough time has gone by.
 */
#include "net/RequestGuard.h"

#include "core/Random.h"
#include "net/records/HeroPos.h"

static bool IsPlainStep(const cltMsg& msg) // a position without a gate
{
    const auto pos = msg.GetType() == kRequestHeroPos ? msg.Body<HeroPos>() : std::nullopt;
    return pos && pos->gate == 0;
}

bool RequestGuard::IsGuarded(const cltMsg& msg) const
{
    return std::find(types.begin(), types.end(), msg.GetType()) != types.end() && !IsPlainStep(msg);
}

bool RequestGuard::Pass(const cltMsg& msg, uint32_t now)
{
    if (!armed)
    {
        if (IsGuarded(msg))
        {
            armed = msg.GetType();
            start = now;
        }
        return true;
    }
    if (msg.GetType() == armed)
    {
        if (armed == kRequestHeroPos)
            start = now;
        return true;
    }
    // The unsigned difference stays right when the clock wraps: from 0xFFFFFF00 to 0x100 it is
    // 512.
    if (now - start >= uint32_t(1300 + RandomBelow(400)))
    {
        armed = 0;
        return true;
    }
    return !IsGuarded(msg);
}
