/*
 * Runs a pool of two objects with and without recycling and checks the order in which they are
 * handed out.
 */
#include "game/char/CLibListMgr.h"

#include <gtest/gtest.h>

static int32_t Read(const CObj* object)
{
    int32_t value = 0, size = 0;
    return object && object->GetData(&value, size) ? value : 0;
}

TEST(CLibListMgr, HandsOnWhatCameFirst)
{
    for (const bool recycle : { false, true })
    {
        CLibListMgr pool(recycle);
        EXPECT_FALSE(pool.TakeFree());
        pool.Allocate(2, sizeof(int32_t));
        for (const int32_t value : { 1, 2 })
            pool.TakeFree()->SetData(&value, sizeof value);
        // Both objects are in use by now. With recycling, the one holding 1 is taken again and 2
        // becomes the oldest; without, the result is null and 1 stays in front.
        CObj* const third = pool.TakeFree();
        EXPECT_EQ(Read(third), recycle ? 1 : 0) << "the oldest, or none";
        EXPECT_EQ(Read(pool.TakeQueued()), recycle ? 2 : 1);

        CObj* const seen = pool.GetQueue().GetHead();
        pool.GetQueue().Remove(seen);
        seen->Reset();
        pool.GiveBack(seen);
        EXPECT_EQ(pool.GetQueue().GetCount(), 0);
        EXPECT_EQ(Read(seen), 0);
        // Two can be had although one was given back here: TakeQueued had freed the other.
        EXPECT_TRUE(pool.TakeFree() && pool.TakeFree());
    }
}
