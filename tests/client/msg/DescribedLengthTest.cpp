// Messages end where there is nothing more to say, and their fields stand where every server puts them: byte by byte,
// since a record that is wrong on both sides would agree with itself.
#include "game/char/cltPersonInfo.h"
#include "game/item/cltPItemInfo.h"
#include "game/quest/PersonQuestProgress.h"
#include "net/GameMsg.h"
#include "tests/WireBytes.h"
#include "tests/dialogs/SmallModel.h"
#include "tests/ui/UiClient.h"

#include <gtest/gtest.h>

namespace
{
    // A client whose own person is number 7, with a small model of things and people around it.
    // Messages name the person by that number, and the tests then find the change under kOwnSlot.
    struct DescribedLength : testing::Test
    {
        DescribedLength()
        {
            cltCharClient& self = *client.GetCharManager().GetChar(kOwnSlot);
            self.Init(kOwnSlot, { .unique = { kHero } }, 1, {}, true);
            client.GetCharManager().AddChar(self);
        }
        // The length handed on is that of the bytes, so each test also fixes how long its message
        // is.
        void Hear(uint16_t type, const WireBytes& body)
        {
            client.DispatchServerMsg(cltMsg(type, int32_t(body.bytes.size()), body.bytes.data()), 1);
        }
        const cltPersonInfo& Hero() { return *client.GetPersonInfoManager().GetPersonInfo(kOwnSlot); }

        static constexpr int16_t kHero = 7;
        UiClient client;
        // Built from the client, so it must be declared after it.
        SmallModel model{ client };
    };
}

TEST_F(DescribedLength, AThingComesIntoTheBag)
{
    cltItem potion;
    potion.SetNew(SmallModel::kPotion);
    potion.count = 3;
    // The place in the bag, 30, stands at byte 4 and the thing itself from byte 16 on.
    Hear(GAMEMSG_RESPONSE_PERSONITEMINFO, WireBytes(82).Put<int16_t>(4, 30).Put<int16_t>(6, 1).Put(16, potion));
    EXPECT_EQ(model.Slot(30).unique, SmallModel::kPotion);
    EXPECT_EQ(model.Slot(30).count, 3);
}

TEST_F(DescribedLength, MembersGrow)
{
    Hear(GAMEMSG_RESPONSE_SOLEXP, WireBytes(16).Put<int16_t>(0, kHero).Put<uint8_t>(3, 1).Put<int64_t>(8, 5'000));
    EXPECT_EQ(client.GetPersonInfoManager().GetSolInfo(kOwnSlot, 1)->GetExp(), 5'000);
    // Six billion does not fit into 32 bits: a field read too narrow would show.
    Hear(GAMEMSG_RESPONSE_POCKETMONEY, WireBytes(16).Put<int16_t>(0, kHero).Put<int64_t>(8, 6'000'000'000));
    EXPECT_EQ(Hero().GetMoney(), 6'000'000'000);

    // Byte 4 holds 20 and byte 8 holds 35. The level must come from the latter, so the two have to
    // differ.
    constexpr uint8_t level = 20;
    Hear(GAMEMSG_RESPONSE_SOLSMALLATB,
        WireBytes(12).Put<int16_t>(0, kHero).Put<uint8_t>(3, 1).Put<uint8_t>(4, level).Put<int32_t>(8, 35));
    EXPECT_EQ(client.GetPersonInfoManager().GetSolInfo(kOwnSlot, 1)->GetLevel(), 35);
    EXPECT_EQ(client.GetPersonInfoManager().GetSolInfo(kOwnSlot, 1)->GetLife(), 50);
}

TEST_F(DescribedLength, SocketsAreMadeInTheThingThatIsNamed)
{
    // The message brings a copy of the thing as it is in place 15; the new socket's kind stands
    // behind it at byte 88, its value at 94.
    Hear(GAMEMSG_RESPONSE_ITEM_SOCKET,
        WireBytes(100).Put<int16_t>(24, 15).Put(32, model.Slot(15)).Put<uint8_t>(88, 4).Put<int16_t>(94, 9));
    EXPECT_EQ(model.Slot(15).slotKind[0], 4);
    EXPECT_EQ(model.Slot(15).slotValue[0], 9);
}
