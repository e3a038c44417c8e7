#include "net/cltMsg.h"

#include "platform/Prompt.h"

#include <gtest/gtest.h>

TEST(cltMsg, IsBuiltAsItGoesOut)
{
    const uint8_t body[] = { 1, 2, 3 };
    const cltMsg msg(0x1234, 3, body);
    const uint8_t wire[] = { 12, 0, 0, 0x34, 0x12, 0, 0, 0, 0, 1, 2, 3 };
    EXPECT_TRUE(std::ranges::equal(msg.GetBytes(), std::as_bytes(std::span(wire))));
}

TEST(cltMsg, RefusesABodyThatServersDoNotTake)
{
    const platform::ScriptedPrompts prompts;
    const std::vector<uint8_t> body(30'000);
    EXPECT_EQ(cltMsg(7, 29'999, body.data()).GetSize(), 30'008);
    EXPECT_TRUE(prompts.Shown().empty());
    EXPECT_EQ(cltMsg(7, 30'000, body.data()).GetSize(), 0);
    ASSERT_EQ(prompts.Shown().size(), 1u);
    EXPECT_EQ(prompts.Shown()[0].text, u"type:7 datasize:30000");
}

TEST(cltMsg, HandsOutNoMoreThanArrived)
{
    const uint8_t body[] = { 1, 0, 2, 0, 3, 0, 4 };
    const cltMsg msg(7, 7, body);
    const struct
    {
        size_t offset;
        int64_t count;
        std::vector<uint16_t> records;
    } cases[] = {
        { 0, 2, { 1, 2 } },
        { 0, 100, { 1, 2, 3 } },
        { 2, INT64_MAX, { 2, 3 } },
        { 0, 0, {} },
        { 0, -1, {} },
        { 6, 1, {} },
        { 7, 1, {} },
        { SIZE_MAX, 1, {} },
    };
    for (const auto& c : cases)
    {
        const auto records = msg.Records<uint16_t>(c.offset, c.count);
        EXPECT_TRUE(std::ranges::equal(records, c.records)) << c.offset << ", " << c.count;
        EXPECT_EQ(records[records.size()], 0);
    }
    struct TooLong
    {
        uint16_t fields[4];
    };
    EXPECT_FALSE(msg.Body<TooLong>());
}

TEST(cltMsg, EndsWithItsLastField)
{
    struct Record
    {
        int32_t number = 0;
        char16_t mark = 0;
    };
    const uint8_t body[] = { 7, 0, 0, 0, 'x', 0 }; // the record itself is two bytes longer
    const auto whole = cltMsg(7, 6, body).Body<Record>();
    ASSERT_TRUE(whole);
    EXPECT_EQ(whole->number, 7);
    EXPECT_EQ(whole->mark, u'x');
    EXPECT_FALSE(cltMsg(7, 5, body).Body<Record>());
}

TEST(cltMsg, OwnsItsBytesOnceCopied)
{
    std::vector<std::byte> ring(12, std::byte(9));
    const cltMsg received = cltMsg::Received(ring);
    const cltMsg kept = received;
    ring.assign(12, std::byte(0));
    EXPECT_EQ(kept.Records<uint8_t>(0)[0], 9);
}
