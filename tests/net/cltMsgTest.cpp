/*
 * Checks how a message is laid out and how its body is read back as records when it is shorter
 * than expected, cut in the middle or asked for too much. Each test builds a message from a few
 * bytes and compares what Records or Body hand out.
 */
#include "net/cltMsg.h"

#include "platform/Prompt.h"

#include <gtest/gtest.h>

// Nine bytes come before the body: the total size, 9 + 3 = 12, in two bytes, a zero, the type with
// its low byte first and four more zeros.
TEST(cltMsg, IsBuiltAsItGoesOut)
{
    const uint8_t body[] = { 1, 2, 3 };
    const cltMsg msg(0x1234, 3, body);
    const uint8_t wire[] = { 12, 0, 0, 0x34, 0x12, 0, 0, 0, 0, 1, 2, 3 };
    EXPECT_TRUE(std::ranges::equal(msg.GetBytes(), std::as_bytes(std::span(wire))));
}

// The limit is on the body: 29,999 bytes pass and make 30,008 with the head. One more leaves an
// empty message and tells the user.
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

// Seven bytes hold three whole numbers; the odd byte is not handed out. Negative or huge counts
// and offsets must not overflow on the way to the bounds.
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
        // Reading one behind the last record is allowed and gives zero.
        EXPECT_EQ(records[records.size()], 0);
    }
}

// The record's own defaults must not show through. Fields may be cut too: with nine bytes,
// values[1] has its low byte alone and is 9.
TEST(cltMsg, WhatDidNotComeIsZero)
{
    struct Record
    {
        int32_t number = 5;
        char16_t mark = u'?';
        int16_t values[3] = { 1, 2, 3 };
    };
    const uint8_t body[] = { 7, 0, 0, 0, 'x', 0, 4, 0, 9 };
    for (int32_t length = 1; length <= int32_t(std::size(body)); length++)
    {
        SCOPED_TRACE(length);
        const auto record = cltMsg(7, length, body).Body<Record>();
        ASSERT_TRUE(record);
        EXPECT_EQ(record->number, 7);
        EXPECT_EQ(record->mark, length > 4 ? u'x' : 0);
        EXPECT_EQ(record->values[0], length > 6 ? 4 : 0);
        EXPECT_EQ(record->values[1], length > 8 ? 9 : 0);
        EXPECT_EQ(record->values[2], 0);
    }
    EXPECT_FALSE(cltMsg(7).Body<Record>());
}

TEST(cltMsg, ItsLastRecordMayLackTheFilling)
{
    struct Row
    {
        int32_t number;
        uint8_t mark;
    };
    // A Row has 5 bytes of data and 3 of filling. Thirteen bytes are 8 + 5, so the second row
    // counts; with twelve its mark is missing, and the first is the last.
    const uint8_t body[] = { 1, 0, 0, 0, 11, 0, 0, 0, 2, 0, 0, 0, 22 };
    for (const auto& [length, last] : { std::pair{ 13, 22 }, { 12, 11 } })
    {
        const cltMsg msg(7, length, body);
        const auto rows = msg.Records<Row>(0);
        ASSERT_EQ(std::ranges::distance(rows), int32_t(rows.size()));
        EXPECT_EQ(rows[rows.size() - 1].mark, last);
        EXPECT_EQ(msg.Records<Row>(0, 1).size(), 1u);
    }
}

TEST(cltMsg, OwnsItsBytesOnceCopied)
{
    std::vector<std::byte> ring(12, std::byte(9));
    const cltMsg received = cltMsg::Received(ring);
    const cltMsg kept = received;
    ring.assign(12, std::byte(0));
    EXPECT_EQ(kept.Records<uint8_t>(0)[0], 9);
}
