/*
 * Pushes records into a queue of fixed size and takes them out in the same order. Push returns 0
 * for a refusal, and Pop returns null when nothing is left.
 */
#include "base/NRecordQueue.h"

#include <gtest/gtest.h>

#include <string_view>

TEST(NRecordQueue, RefusesWhatDoesNotFit)
{
    NRecordQueue queue;
    EXPECT_EQ(queue.Push("x", 1), 0);
    queue.Create(16);
    // A record needs more room than its bytes: of 16, ten can be used, and then not even an empty
    // record fits.
    EXPECT_EQ(queue.Push("12345678901", 11), 0);
    EXPECT_NE(queue.Push("1234567890", 10), 0);
    EXPECT_EQ(queue.Push("", 0), 0);
    EXPECT_TRUE(queue.Pop());
    EXPECT_FALSE(queue.Pop());
}

TEST(NRecordQueue, RecordsComeBackWholeFromAnyPlace)
{
    NRecordQueue queue;
    queue.Create(32);
    const std::string_view text = "abcdefghijklmnopqrst";
    for (int32_t round = 0; round < 200; round++)
    {
        // Lengths of 0 to 6 and 0 to 10 pair up in 77 ways, so 200 rounds meet each pair and keep
        // moving the place where records begin.
        const int32_t first = round % 7, second = round % 11;
        ASSERT_NE(queue.Push(text.data(), first), 0);
        ASSERT_NE(queue.Push(text.data(), second), 0);
        for (const int32_t expected : { first, second })
        {
            int32_t size = -1;
            const auto* data = static_cast<const char*>(queue.Pop(&size));
            ASSERT_TRUE(data);
            EXPECT_EQ(std::string_view(data, size_t(size)), text.substr(0, size_t(expected)));
        }
    }
}
