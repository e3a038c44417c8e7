// The books of what a hero shows, those who pay with points, and exchanges that the game offers by itself.
#include "core/WindowIds.h"
#include "demo/world/Wardrobe.h"
#include "dialogs/trade/CFAutoTradeItemDlg.h"
#include "game/char/Lookups.h"
#include "game/item/ExchangePoints.h"
#include "game/trade/AutoTrade.h"
#include "net/GameMsg.h"
#include "net/records/Dictionary.h"
#include "net/records/PointExchange.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIStatic.h"

#include <algorithm>

namespace
{
    // Writes the layouts before a test opens a window, plays the server's answers through
    // Register, and reads the rows of a book through ShownIn.
    class CollectionBookTest : public ItemWindowTest<>
    {
    protected:
        CollectionBookTest()
        {
            constexpr std::string_view parts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(parts));
        }
        // Entries are bits, so place has to stay below 32. A plain entry sets its bit in low; a
        // better one leaves low at 0 and sets the bit in better[0] under the other book.
        // Register(2, 0, 7) thus sends book 2 with low 0, and book 7 with low 1.
        void Register(int32_t plainBook, int32_t place, int32_t betterBook = 0)
        {
            DictionaryChange change{ .registers = 1,
                .book = uint8_t(plainBook),
                .entry = place,
                .low = betterBook ? 0u : 1u << place,
                .count = 1 };
            if (betterBook)
                change.better[0] = { .book = uint8_t(betterBook), .entry = place, .low = 1u << place };
            client.Receive(GAMEMSG_RESPONSE_SETDICTIONARYINFO, change);
        }
        // An empty cell gives 0, so a test can compare without asking first whether something is
        // there.
        int32_t ShownIn(const char16_t* row, int32_t cell) const
        {
            const CDUIListViewItem* const item = Find<CDUIListView>(*window, row)->GetItem(cell);
            return item ? item->block.unique : 0;
        }
    };
}

// Both ways use the same request: registers is 1 when the mount goes in and 0 when it comes out.
TEST_F(CollectionBookTest, AMountGoesInAndComesOutForItsFee)
{
    constexpr WindowId mounts = kRideDictionaryWindow, giving = kRideRegisterWindow;
    model.Put(19, demo::kWolfMount);
    Open(giving);
    Click(u"imagestatic_destselect1");
    Click(u"button_request");
    client.AnswerQuestion(true);
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].Body<DictionaryRequest>()->registers, 1);

    // The click sent no more than a request; this answer is what puts the mount into the book, so
    // that it can be chosen below.
    Register(0, 0);
    Open(mounts);
    Click(u"listview_ride1", 1);
    // One coin below the fee of 100,000 nothing may be sent. The sufficient sum has to come last,
    // because the checks after the loop read the request it leaves behind.
    for (const int64_t money : { 99'999, 100'000 })
    {
        SCOPED_TRACE(money);
        client.sent.clear();
        FindOwnPerson()->SetMoney(money);
        Click(u"button_outride");
        client.AnswerQuestion(true);
        EXPECT_EQ(!client.sent.empty(), money == 100'000);
    }
    ASSERT_FALSE(client.sent.empty());
    EXPECT_EQ(client.sent.back().Body<DictionaryRequest>()->registers, 0);
}

TEST_F(CollectionBookTest, OfAnotherPageTheThingInTheChosenRowIsGiven)
{
    // Eleven keys lie in slots 20 to 30. The first page takes ten of them, so the first row of the
    // second page is slot 30, although the row was chosen while it still showed slot 20.
    constexpr int16_t first = 20, perPage = 10;
    for (int16_t slot = first; slot <= first + perPage; slot++)
        model.Put(slot, demo::kBarrowKey);
    Open(kKeyRegisterWindow);
    Click(u"imagestatic_destselect1");
    Click(u"button_next");
    Click(u"button_request");
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].Body<DictionaryRequest>()->position, first + perPage);
}

TEST_F(CollectionBookTest, TheChoiceOnAnotherPageOutlastsWhatGoesFromTheBag)
{
    // Twelve keys lie in slots 20 to 31, and the second row of the second page is slot 31. When
    // slot 21 is emptied, that key moves up to the first row, so the choice has to follow the
    // thing and not the row.
    constexpr int16_t first = 20, last = 31;
    for (int16_t slot = first; slot <= last; slot++)
        model.Put(slot, demo::kBarrowKey);
    Open(kKeyRegisterWindow);
    Click(u"button_next");
    Click(u"imagestatic_destselect2");
    model.Slot(first + 1).Init();
    client.Frame(1'000);
    Click(u"button_request");
    ASSERT_EQ(client.sent.size(), 1U);
    EXPECT_EQ(client.sent[0].Body<DictionaryRequest>()->position, last);
}

TEST_F(CollectionBookTest, WhatComesIntoAnExtraBagIsListedAtOnce)
{
    constexpr int32_t bag = 3;
    model.Put(20, demo::kBarrowKey);
    Open(kKeyRegisterWindow);
    EXPECT_FALSE(Find<CDUIStatic>(*window, u"statictext_destname2")->GetVisible());
    (*FindOwnPerson()->GetExtraItems(bag))[2].SetNew(demo::kBarrowKey);
    // The key was put into the bag without a message, so the window has to notice it by itself
    // within this second.
    client.Frame(1'000);
    EXPECT_TRUE(Find<CDUIStatic>(*window, u"statictext_destname2")->GetVisible());
}

TEST_F(CollectionBookTest, ABetterHatStandsInThePlaceOfThePlainOne)
{
    constexpr WindowId clothes = kClothesDictionaryWindow;
    Open(clothes);
    EXPECT_EQ(ShownIn(u"listview_cap1", 0), demo::kStrawHat);
    // The better hat takes over cell 0 and does not add a second one, so cell 1 stays empty.
    Register(2, 0, 7);
    EXPECT_EQ(ShownIn(u"listview_cap1", 0), demo::kFeatherHat);
    EXPECT_EQ(ShownIn(u"listview_cap1", 1), 0);
}

TEST_F(CollectionBookTest, FineJewelsAreWorthMorePoints)
{
    // A thing has points only in the mode meant for it: the mount gives 0 as jewellery, and so
    // does a potion. Earrings of grade 7 give 35, while grade 4 still gives the 25 of grade 5.
    const struct
    {
        int16_t unique;
        uint8_t grade;
        ExchangeMode mode;
        int32_t points;
    } cases[] = { { demo::kWolfMount, 5, kForMounts, demo::kMountPoints }, { demo::kWolfMount, 5, kForJewellery, 0 },
        { demo::kEarrings, 5, kForJewellery, 25 }, { demo::kEarrings, 7, kForJewellery, 35 },
        { demo::kEarrings, 4, kForJewellery, 25 }, { SmallModel::kPotion, 5, kForJewellery, 0 } };
    for (const auto& c : cases)
    {
        SCOPED_TRACE(c.unique);
        cltItem item;
        item.SetNew(c.unique);
        item.grade = c.grade;
        EXPECT_EQ(GetExchangePoints(item, c.mode), c.points);
    }
}

// Three ores for a potion, and five are carried: one potion. Who says no buys nothing.
TEST_F(CollectionBookTest, AnExchangeIsOfferedAndMayBeRefused)
{
    // The refusal comes first because sent is not cleared between the rounds: the count is 0 after
    // it and 1 after the consent.
    for (const bool yes : { false, true })
    {
        SCOPED_TRACE(yes);
        Open(CFAutoTradeItemDlg::kId);
        AutoTradePage page;
        page.rows[0] = { .unique = SmallModel::kPotion, .exchangeItem = SmallModel::kOre, .exchangeCount = 3 };
        page.unitsEach[0] = 1;
        // A page arrives as three messages, and the question is answered after the last of them.
        client.Receive(GAMEMSG_RESPONSE_NPCSELLPAGEINFO_AUTO_BEGIN, { 1 });
        client.Receive(GAMEMSG_RESPONSE_NPCSELLPAGEINFO_AUTO, page);
        client.Receive(GAMEMSG_RESPONSE_NPCSELLPAGEINFO_AUTO_END, { 0 });
        client.AnswerQuestion(yes);
        const auto bought = std::ranges::count(client.sent, AutoTradeRequest::kType, &cltMsg::GetType);
        EXPECT_EQ(bought, yes);
        client.CloseDialog(CFAutoTradeItemDlg::kId);
    }
}

TEST_F(CollectionBookTest, WhereNothingIsExchangedNoFurtherPageIsAskedFor)
{
    Open(CFAutoTradeItemDlg::kId);
    // With a 0 at the beginning and an empty page, the window must close itself and send nothing.
    client.Receive(GAMEMSG_RESPONSE_NPCSELLPAGEINFO_AUTO_BEGIN, { 0 });
    client.Receive(GAMEMSG_RESPONSE_NPCSELLPAGEINFO_AUTO, AutoTradePage());
    client.Receive(GAMEMSG_RESPONSE_NPCSELLPAGEINFO_AUTO_END, { 0 });
    EXPECT_FALSE(client.GetDialog<CFAutoTradeItemDlg>());
    EXPECT_TRUE(client.sent.empty());
}
