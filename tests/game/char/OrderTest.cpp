/*
 * Loads orders from small tables and checks the queue in which orders wait. LoadData finds the
 * number of a row by its code in OrderIndex.ndt, so both tables are needed; a row that does not
 * fit is told and passed over. The queue needs no tables: ReserveOrder adds to it and
 * TakeReservedOrder empties it from the front.
 */
#include "core/Format.h"
#include "game/char/LevelTables.h"
#include "game/char/cltOrderManager.h"
#include "tests/game/ModelWorld.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

class Orders : public testing::Test
{
protected:
    std::vector<std::u16string> Messages() const
    {
        std::vector<std::u16string> texts;
        for (const auto& prompt : prompts.Shown())
            texts.push_back(prompt.text);
        return texts;
    }
    static std::u16string Row(std::u16string_view code, std::u16string_view type, int32_t sheet = 2)
    {
        return Format(u"%s\t%s\tobject1\t0\t0\t0\tNULL\t%d\t7\tNULL\t0\r\n", code, type, sheet);
    }

    TestFolder folder;
    platform::ScriptedPrompts prompts;
    ModelWorld world;
};

TEST_F(Orders, AreNumberedByTheirCodes)
{
    folder.InstallWide(u"Order/OrderIndex.ndt", u"//\r\n[ORDER_INDEX]\r\nHEAL\t5\r\nCURE\t6\r\nODD\t1200\r\n");
    // The last three rows fail in turn: NOBODY has no number, the number of ODD is too high, and
    // the second HEAL has an unknown type, which leaves the first HEAL as it was. CURE, with sheet
    // 9, loads without a message, yet GetOrderParams refuses it.
    folder.InstallWide(u"Order/OrderInfo.ndt", u"//\r\n<data>\r\n-\r\n" + Row(u"HEAL", u"magic") +
                                                   Row(u"CURE", u"NORMAL", 9) + Row(u"NOBODY", u"NORMAL") +
                                                   Row(u"ODD", u"NORMAL") + Row(u"HEAL", u"STRANGE") + u"<end>\r\n");
    cltOrderManager orders;
    EXPECT_TRUE(orders.LoadData());
    EXPECT_EQ(orders.GetOrder(5)->type, OrderRow::MagicOrder);
    int32_t sheet, index;
    EXPECT_TRUE(orders.GetOrderParams(5, sheet, index) && sheet == 2 && index == 7);
    for (const int32_t order : { 0, 6, 1200 })
        EXPECT_FALSE(orders.GetOrderParams(order, sheet, index)) << order;
    EXPECT_EQ(orders.FindOrderByCode(u"NULL"), -1);
    EXPECT_THAT(Messages(),
        ElementsAre(u"Fail LoadOrderCode : NOBODY", u"Fail LoadOrderCode : ODD", u"Fail LoadOrderCode : HEAL"));
}

TEST_F(Orders, ThreeAtMostWait)
{
    cltOrderManager orders;
    // The fourth order is the one that is lost: 1, 2 and 3 come back in the order in which they
    // were given.
    for (int32_t x = 1; x <= 4; x++)
        orders.ReserveOrder(OrderKind::Move, x, 0, {});
    QueuedOrder next;
    for (int16_t x = 1; x <= 3; x++)
    {
        ASSERT_TRUE(orders.TakeReservedOrder(next));
        EXPECT_EQ(next.order.Parameter<int16_t>(0), x);
    }
    EXPECT_FALSE(orders.TakeReservedOrder(next));
}

TEST_F(Orders, MissingTablesAreNamed)
{
    // The folder holds neither table, so both loaders return false and leave one message each, in
    // the order of the calls.
    cltOrderManager orders;
    EXPECT_FALSE(orders.LoadData());
    EXPECT_FALSE(LoadBonusLightningAdvent());
    EXPECT_THAT(Messages(), ElementsAre(u"LoadFail OrderInfoData", u"LoadFail BonusLightningAdvent()"));
}
