/*
 * Builds a client and searches the prompts it has shown for a complaint from registering its
 * message handlers.
 */
#include "core/Utf.h"
#include "tests/TestClient.h"

#include <gtest/gtest.h>

TEST(MsgMap, HasOneHandlerForEachMessage)
{
    const TestClient client;
    for (const platform::Prompt& prompt : client.prompts.Shown())
        EXPECT_NE(prompt.caption, u"cltClient::RegisterClientMsgMap") << ToUtf8(prompt.text);
}
