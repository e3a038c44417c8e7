/*
 * Plays a table of requests, each with its time, against a single guard. Every row builds on the
 * state that the rows above have left, so their order matters.
 */
#include "net/RequestGuard.h"

#include "net/records/HeroPos.h"

#include <gtest/gtest.h>

TEST(RequestGuard, HoldsBackAnotherGuardedRequestForAMoment)
{
    static constexpr uint16_t a = 100, b = 101, free = 102;
    const cltMsg step(kRequestHeroPos, HeroPos{ .gate = 0 });
    const cltMsg gate(kRequestHeroPos, HeroPos{ .gate = 7 });
    // The times tell the rules apart. Had the repeat at 2000 renewed the hold of 1000, the request
    // at 2700 would be refused. The last row comes 2297 after the gate but 1299 after the step,
    // and is held because the step has renewed.
    const struct
    {
        const char* what;
        cltMsg msg;
        uint32_t now;
        bool passes;
    } cases[] = {
        { "arms", cltMsg(a), 1000, true },
        { "another soon after", cltMsg(b), 2299, false },
        { "the same does not renew", cltMsg(a), 2000, true },
        { "unguarded", cltMsg(free), 2299, true },
        { "a plain step", step, 2299, true },
        { "a gate", gate, 2299, false },
        { "time is over: disarms", cltMsg(b), 2700, true },
        { "arms again", cltMsg(a), 2701, true },
        { "held", cltMsg(b), 2702, false },
        { "over, by an unguarded one", cltMsg(free), 5000, true },
        { "a plain step never arms", step, 5001, true },
        { "so another passes, and arms", gate, 5002, true },
        { "a step renews", step, 6000, true },
        { "still held", cltMsg(a), 7299, false },
    };

    RequestGuard guard;
    EXPECT_TRUE(guard.Pass(cltMsg(a), 0));
    EXPECT_TRUE(guard.Pass(cltMsg(b), 0)) << "nothing is guarded yet";
    for (const uint16_t type : { a, b, kRequestHeroPos })
        guard.Add(type);
    for (const auto& c : cases)
        EXPECT_EQ(guard.Pass(c.msg, c.now), c.passes) << c.what;
}
