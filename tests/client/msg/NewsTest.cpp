// What the server's news say to the player.
#include "core/Utf.h"
#include "game/common/cltServerResponseValue.h"
#include "game/community/NGuildManager_Client.h"
#include "net/GameMsg.h"
#include "net/records/Chat.h"
#include "net/records/GameEntry.h"
#include "tests/NumberedTexts.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

namespace
{
    class NewsClient : public UiClient
    {
    public:
        // The guild messages below need a guild manager to write to.
        NewsClient() { pclGuildManager = MakeOwned<NGuildManager_Client>(); }
    };

    struct NewsTest : testing::Test
    {
        // With these texts a line reads as its table and number, such as "Notify 216", so the
        // tests can name the text that was chosen.
        NewsTest() { InstallNumberedTexts(client.folder); }

        // The lines that the message brings over the game.
        template <class... Body>
        std::string Lines(uint16_t type, const Body&... body)
        {
            // Emptied first, so that only lines of this message are returned, joined by commas. An
            // empty string means that the message said nothing.
            cltTextMotion& motion = client.GetTextMotion();
            motion = {};
            client.Receive(type, body...);
            std::string lines;
            for (int32_t i = 0; i < motion.GetLineCount(); ++i)
                lines += (i ? ", " : "") + ToUtf8(motion.GetLine(i));
            return lines;
        }

        NewsClient client;
    };
}

TEST_F(NewsTest, TellsResultCodes)
{
    // The code alone does not always choose the line: 82 gives Notify 1844 with para1 at 43, but
    // Notify 215 with 44. Codes without a line must stay silent, -1 among them.
    const struct
    {
        ServerRtn answer;
        std::string_view line;
    } cases[] = {
        { { .code = 1 }, "Notify 216" },
        { { .code = 15 }, "TextMgr 5568" },
        { { .code = 7 }, "Notify 222" },
        { { .code = 8 }, "" }, // only said in a battle
        { { .code = 82, .para1 = 43 }, "Notify 1844" },
        { { .code = 82, .para1 = 44 }, "Notify 215" },
        { { .code = 303, .para1 = 1 }, "" },
        { { .code = 31 }, "" },
        { { .code = 877 }, "" },
        { { .code = -1 }, "" },
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.answer.code);
        EXPECT_EQ(Lines(GAMEMSG_RESPONSE_SERVERRTN, c.answer), c.line);
    }
}

TEST_F(NewsTest, KeepsTheGuildsHistory)
{
    // The history belongs to the player's guild, so there has to be one before the messages
    // arrive. The reference below is read again after each of them.
    client.GetGuildManager().SetMyGuildInfo(std::make_unique<NGuildUnit>());
    std::vector<GuildEvent>& history = client.GetGuildManager().GetMyGuildInfo()->GetHistory();
    // Of the hundred entries 98 stay zero and are dropped, so the list leaves two. The single
    // event is then added behind them, which makes three.
    std::array<GuildEvent, 100> all{};
    all[0].kind = GuildEvent::kFounded;
    all[4].kind = GuildEvent::kPaidIn; // empty ones between them
    client.Receive(GAMEMSG_RESPONSE_CS_MYGUILDALLHISTORY, all);
    client.Receive(GAMEMSG_RESPONSE_CS_MYGUILDHISTORY, GuildEvent{ .kind = GuildEvent::kLeft });
    ASSERT_EQ(history.size(), 3u);
    EXPECT_EQ(history[1].kind, GuildEvent::kPaidIn);
    EXPECT_EQ(history[2].kind, GuildEvent::kLeft);
    // 3 and 120 more would be 123; the limit of 100 drops the 23 oldest.
    for (int i = 0; i < 120; ++i)
        client.Receive(GAMEMSG_RESPONSE_CS_MYGUILDHISTORY, GuildEvent{ .kind = GuildEvent::kJoined });
    EXPECT_EQ(history.size(), 100u); // the oldest go
}

TEST_F(NewsTest, AnswersForBuildingsWaitThere)
{
    const size_t before = client.prompts.Shown().size();
    // Code 1 alone says Notify 216. With a structure kind it goes to that building instead, so no
    // line appears and the unknown kind 3 shows up in a prompt.
    EXPECT_EQ(Lines(GAMEMSG_RESPONSE_SERVERRTN, ServerRtn{ .structureKind = 3, .code = 1 }), "");
    ASSERT_EQ(client.prompts.Shown().size(), before + 1); // there is no such building
    EXPECT_EQ(client.prompts.Shown().back().text, u"ydfdsf:3");
}

TEST_F(NewsTest, TellsNotices)
{
    // A code and thirteen numbers of 32 bits, 56 bytes in all. Values that a case leaves out are
    // zero.
    struct Notice
    {
        int32_t code;
        int32_t values[13] = {};
    };
    // The first value can choose the text: 105 has a line each for 2, 3 and 9. Under 108 it is
    // read as a result code, so 1 gives Notify 216 as in TellsResultCodes.
    const struct
    {
        Notice notice;
        std::string_view line;
    } cases[] = {
        { { 1005 }, "TextmgrGlobal 11" }, { { 105, { 2 } }, "Notify 1382" }, { { 105, { 3 } }, "Notify 17" },
        { { 105, { 9 } }, "Notify 50" }, { { 108, { 1 } }, "Notify 216" }, // a result code
        { { 31004 }, "" }, { { 1036, { 5 } }, "" },                        // of an unknown item
        { { 1024, { 1 } }, "" },                                           // the member wishes for nothing
    };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.notice.code);
        EXPECT_EQ(Lines(GAMEMSG_RESPONSE_NOTIFY, c.notice), c.line);
    }
    // Counted after the loop, since its cases may have prompted. Two bytes do not even hold the
    // code, so that message must leave no prompt.
    const size_t before = client.prompts.Shown().size();
    client.Receive(GAMEMSG_RESPONSE_NOTIFY, { 1, 0 }); // cut off
    EXPECT_EQ(client.prompts.Shown().size(), before);
    EXPECT_EQ(Lines(GAMEMSG_RESPONSE_NOTIFY, Notice{ 1019 }), "");
    EXPECT_EQ(client.prompts.Shown().size(), before) << "a box would hold the game up";
}

TEST_F(NewsTest, ChatNeedsASpeakersName)
{
    ChatText chat{ .nameLength = 3, .onScreen = 1 };
    // The name and what is said share one text: a length of 3 splits it into "Ann" and "Hello".
    // The lengths 24, -1 and 20 cannot split eight characters, and the whole message is dropped.
    chat.text = u"AnnHello";
    EXPECT_EQ(Lines(GAMEMSG_RESPONSE_CHAT, chat), "Hello");
    chat.nameLength = 24;
    EXPECT_EQ(Lines(GAMEMSG_RESPONSE_CHAT, chat), "");
    chat.nameLength = -1;
    EXPECT_EQ(Lines(GAMEMSG_RESPONSE_CHAT, chat), "");
    chat.nameLength = 20; // longer than the text
    EXPECT_EQ(Lines(GAMEMSG_RESPONSE_CHAT, chat), "");
}
