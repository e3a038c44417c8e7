// Clothes for mercenaries: who can wear them, and how their sockets are filled anew.
#include "demo/world/Skins.h"
#include "dialogs/mercenary/CFSolSkinSetDlg.h"
#include "game/char/Lookups.h"
#include "game/char/SkinMessages.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Mercenaries.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUICheckBox.h"
#include "ui/RequestPause.h"

using namespace demo;

namespace
{
    // Reports each message to RequestPause before recording it, so that windows which ask there
    // find the request as sent.
    struct SkinClient : RecordingClient
    {
        int32_t SendMsg(const cltMsg& msg) override
        {
            RequestPause::Sent(msg.GetType());
            return RecordingClient::SendMsg(msg);
        }
    };

    // Makes squad member 1 a swordsman and gives the player a single skin, the first of kSkins.
    // The tests use the second one as the skin he does not have.
    class SkinTest : public ItemWindowTest<SkinClient>
    {
    protected:
        static constexpr int32_t kSwordsman = 101;

        SkinTest()
        {
            constexpr std::string_view parts[] = { "Layouts", "Skins" };
            EXPECT_TRUE(WriteDemoParts(parts));
            FindOwnChar()->Init(kOwnSlot, { .unique = { 1 } }, 1, {}, true);
            FindOwnPerson()->GetSol(1)->SetKind(kSwordsman);
            // The manager is replaced before the message below arrives, so the skin in that
            // message is added to a fresh state.
            client.GetSolSkinInfo() = cltSolSkinManager();
            struct
            {
                // The head announces one record, and the record follows it directly, as in a
                // message with a list.
                OwnedSkinsHead head{ 1 };
                OwnedSkin skin{ .skin = kSkins[0].kind, .period = { .hours = -1 } };
            } owned;
            client.Receive(GAMEMSG_RESPONSE_PERSON_OWN_SOLSKIN_GET, owned);
        }

        // The window is opened first and then told whose clothes it shows, here those of squad
        // member 1.
        void OpenClothes()
        {
            Open(CFSolSkinSetDlg::kId);
            static_cast<CFSolSkinSetDlg*>(window)->SetTarget(FindOwnPerson()->GetSol(1), 1);
        }

        // Fills the first sockets with kind 1 and value 10 and leaves the rest as constructed.
        void Fill(int32_t sockets)
        {
            SkinSocketNews news{ .skin = kSkins[0].kind };
            for (int32_t i = 0; i < sockets; i++)
            {
                news.options.kinds[i] = 1;
                news.options.values[i] = 10;
            }
            client.Receive(GAMEMSG_RESPONSE_SOLSKIN_SOCKET_SET, news);
        }
    };
}

TEST_F(SkinTest, OnlyHisOwnCanBeWorn)
{
    OpenClothes();
    Click(u"listview_skin1");
    Click(u"button_apply");
    EXPECT_TRUE(client.sent.empty());
    Click(u"listview_skin0");
    Click(u"button_apply");
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].Body<MemberSkin>()->skin, kSkins[0].kind);
    // The request's own body serves as the server's answer, after which the member wears the skin.
    client.Receive(GAMEMSG_RESPONSE_SOLSKIN_SET, *client.sent[0].Body<MemberSkin>());
    EXPECT_EQ(FindOwnPerson()->GetSol(1)->GetSkin(), kSkins[0].kind);
}

TEST_F(SkinTest, SocketsMakeTheWearerStronger)
{
    FindOwnPerson()->GetSol(1)->SetSkin(kSkins[0].kind);
    Fill(3);
    // Three sockets of 10 each add up to 30 for kind 1. Kind 2 was not filled and gives nothing.
    EXPECT_EQ(client.GetSolSkinInfo().GetBonus(kSkins[0].kind, 1), 30);
    EXPECT_EQ(client.GetSolSkinInfo().GetBonus(kSkins[0].kind, 2), 0);
    EXPECT_EQ(client.GetSolSkinInfo().GetBonus(kSkins[1].kind, 1), 0) << "not his";
}

TEST_F(SkinTest, OneFilledSocketCannotBeKept)
{
    Fill(3);
    OpenClothes();
    Click(u"listview_skin0");
    const auto isOffered = [&](const char16_t* name) { return Find<CDUICheckBox>(*window, name)->GetVisible(); };
    EXPECT_TRUE(isOffered(u"checkbox_socketlock_2"));
    Click(u"checkbox_socketlock_0");
    EXPECT_TRUE(isOffered(u"checkbox_socketlock_2"));
    // With two of three sockets locked, one is left to be filled anew. Locking it too would leave
    // nothing to do, so its box is taken away.
    Click(u"checkbox_socketlock_1");
    EXPECT_FALSE(isOffered(u"checkbox_socketlock_2"));
}

// The server agrees, and a second has passed. Another skin that he gets meanwhile ends nothing.
TEST_F(SkinTest, AsksBeforeItFillsTheSockets)
{
    OpenClothes();
    Click(u"listview_skin0");
    Click(u"button_start");
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].GetType(), GAMEMSG_REQUEST_SOLSKIN_SOCKET_CHECK);
    // Time alone is not enough: after two seconds without an answer, the check is still the only
    // message.
    client.Frame(2000);
    EXPECT_EQ(client.sent.size(), 1U);
    // News of another skin comes while the window waits. If that ended the waiting, the answer
    // below would no longer lead to the change.
    client.Receive(
        GAMEMSG_RESPONSE_PERSON_OWN_SOLSKIN_SET, OwnedSkinNews{ .skin = kSkins[1].kind, .period = { .hours = -1 } });
    client.Receive(GAMEMSG_RESPONSE_SOLSKIN_SOCKET_CHECK, { 1 });
    // The second has long passed, so a short frame after the consent is enough to send the change
    // for the chosen skin.
    client.Frame(100);
    ASSERT_EQ(client.sent.size(), 2U);
    EXPECT_EQ(client.sent[1].Body<SkinSocketChange>()->skin, kSkins[0].kind);
    Click(u"button_start");
    EXPECT_EQ(client.sent.size(), 2U) << "he waits for what he has paid for";
}
