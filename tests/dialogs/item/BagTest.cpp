// The player opens his bag, looks at his things, moves, wears, uses and drops them.
#include "dialogs/item/CFItemNum.h"
#include "dialogs/login/CFQuickSlot.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolExtraInvenDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "net/GameMsg.h"
#include "net/records/ItemMove.h"
#include "net/records/PersonState.h"
#include "present/cltItemRequestQueue.h"
#include "tests/dialogs/ItemWindowTest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListView.h"

#include <gtest/gtest.h>

using namespace platform;

namespace
{
    using enum SmallModel::ItemNumber;

    // Opens the bag over a model that holds a sword in slot 15, a jerkin in 16, twelve potions in
    // 17 and ore in 18. What the player does with the mouse becomes a request in the client's
    // queue, and most tests look there; the later ones let ItemOperation turn requests into
    // messages and read those. A request changes nothing in the model, so the same things can be
    // picked up again within a test.
    class BagTest : public testing::Test
    {
    protected:
        BagTest()
        {
            constexpr std::string_view layouts[] = { "Layouts" };
            EXPECT_TRUE(WriteDemoParts(layouts));
            // The layouts have to be written before the window opens, and the window has to be
            // open before its list can be found.
            client.OpenDialog(CFSolInvenAllDlg::kId);
            bag = client.GetDialog<CFSolInvenAllDlg>();
            list = dynamic_cast<CDUIListView*>(bag->FindControlByName(u"listview_inventory"));
            client.Frame();
        }

        // Slot 15 is the first cell of the list, so slot 17 is cell 2 and slot 40 is cell 25. The
        // 20 added to the corner leads into the cell, off its edge.
        Point Cell(int32_t slot) const
        {
            const Rect cell = list->GetCellRect(slot - 15);
            return { bag->GetX() + cell.left + 20, bag->GetY() + cell.top + 20 };
        }
        static Point Middle(const CDUIDialog& dialog, const char16_t* name)
        {
            const CDUIControl& control = *dialog.FindControlByName(name);
            return { dialog.GetX() + control.GetX() + control.GetWidth() / 2,
                dialog.GetY() + control.GetY() + control.GetHeight() / 2 };
        }
        // Takes the oldest request out of the queue. From an empty queue the request comes back as
        // it was made, with kind 0, and the tests read that as nothing asked for.
        ItemRequest Asked()
        {
            ItemRequest request;
            client.GetItemRequests().Pop(&request);
            return request;
        }

        // The model is built from the client and fills the bag before the constructor's body opens
        // the window, so this order must stay.
        RecordingClient client;
        SmallModel model{ client };
        CFSolInvenAllDlg* bag = nullptr;
        CDUIListView* list = nullptr;
    };
}

TEST_F(BagTest, ShowsWhatIsThere)
{
    ASSERT_TRUE(list->GetItem(0));
    EXPECT_EQ(list->GetItem(0)->title, u"Short sword");
    EXPECT_EQ(list->GetItem(2)->count, 12);
    EXPECT_FALSE(list->GetItem(4));
    // Slots are changed in the model with no message to the window; it has to notice on its next
    // frame. Slot 19 is cell 4.
    model.Put(19, kOre, 3);
    model.Slot(15).Init();
    client.Frame(100);
    EXPECT_TRUE(list->GetItem(4)) << "the server has given something";
    EXPECT_FALSE(list->GetItem(0));
}

TEST_F(BagTest, ThingsAreCarriedFromPlaceToPlace)
{
    // A thing is carried between two clicks, with no button held down on the way.
    client.Click(Cell(17));
    EXPECT_TRUE(client.Dialogs().IsDragActive());
    client.Click(Cell(40));
    EXPECT_FALSE(client.Dialogs().IsDragActive());
    ItemRequest request = Asked();
    EXPECT_EQ(request.kind, ItemRequest::kMove);
    EXPECT_EQ(request.from.position, 17);
    EXPECT_EQ(request.to.position, 40);
    EXPECT_EQ(request.item.count, 12);

    // The move above was only asked for, so the potions still lie in 17. Slot 15 is taken by the
    // sword, which makes this an exchange and not a move.
    client.Click(Cell(17));
    client.Click(Cell(15));
    EXPECT_EQ(Asked().kind, ItemRequest::kExchange);
    client.Click(Cell(17));
    client.Click(Cell(17));
    EXPECT_EQ(Asked().kind, 0) << "put back";
}

TEST_F(BagTest, ARightClickWearsOrUses)
{
    static constexpr struct
    {
        int32_t slot, place;
    } things[] = { { 15, 0 }, { 16, 3 } }; // a sword for the hand, a jerkin
    for (const auto& thing : things)
    {
        // Press and release are sent apart, as the mouse does it, since the window may act on
        // either.
        client.Mouse(WM_RBUTTONDOWN, Cell(thing.slot));
        client.Mouse(WM_RBUTTONUP, Cell(thing.slot));
        const ItemRequest worn = Asked();
        EXPECT_EQ(worn.kind, ItemRequest::kMove);
        EXPECT_EQ(worn.to.position, thing.place);
        EXPECT_TRUE(worn.to.IsWorn());
    }
}

TEST_F(BagTest, OutsideOfAllWindowsThingsAreDroppedOnceThePlayerAgrees)
{
    // He refuses first. The ore stays where it was, and the second round can pick up the same
    // piece.
    for (const bool agrees : { false, true })
    {
        client.Click(Cell(18));
        client.Click({ 2, 2 });
        CDialogInterface* const box = client.GetDialog(CFMsgBoxDlg::kId);
        ASSERT_TRUE(box && box->IsVisible());
        // Nothing may be asked for while the question is still open.
        EXPECT_EQ(Asked().kind, 0);
        client.AnswerQuestion(agrees);
        EXPECT_EQ(Asked().kind, agrees ? ItemRequest::kDrop : 0);
    }
}

TEST_F(BagTest, WhoBeginsToWriteCanStillLetGoOfWhatHeCarries)
{
    client.Click(Cell(18));
    ASSERT_TRUE(client.Dialogs().IsDragActive());
    // The bag loses its activity while something is being carried. The click outside must still
    // end the carrying and lead to the question.
    bag->Activate(false);
    client.Click({ 2, 2 });
    EXPECT_FALSE(client.Dialogs().IsDragActive());
    client.AnswerQuestion(true);
    EXPECT_EQ(Asked().kind, ItemRequest::kDrop);
}

TEST_F(BagTest, TheWasteBinTakesWhatIsMarked)
{
    const CDUIControl& bin = *bag->FindControlByName(u"button_trash");
    const Point onBin{ bag->GetX() + bin.GetX() + 5, bag->GetY() + bin.GetY() + 5 };
    // This first click on the bin starts the marking. From here a click on a cell marks or unmarks
    // it and picks nothing up.
    client.Click(onBin);
    client.Click(Cell(15));
    client.Click(Cell(18));
    client.Click(Cell(15)); // not that one
    EXPECT_FALSE(client.Dialogs().IsDragActive());
    // The second click on the bin ends the marking and asks once for all that is marked. Slot 15
    // was clicked twice and is out, so there is one request for 18 and then an empty queue.
    client.Click(onBin);
    client.AnswerQuestion(true);
    EXPECT_EQ(Asked().thing.GetSlot(), 18);
    EXPECT_EQ(Asked().kind, 0);
}

TEST_F(BagTest, SortingAsksForOneExchangeAfterAnother)
{
    model.Put(60, kSword);
    bag->GetSlots().SortBag();
    std::vector<std::pair<int32_t, int32_t>> moves;
    // The test plays the server and carries out each exchange in the order it was asked for,
    // because a later one counts on the places the earlier ones have left.
    for (ItemRequest request; client.GetItemRequests().Pop(&request);)
    {
        moves.emplace_back(request.from.position, request.to.position);
        std::swap(model.Slot(request.from.position), model.Slot(request.to.position));
    }
    // There are five things to place, and an exchange can bring at least one to its end. Swapping
    // slot 60 with 16, 17, 18 and 19 in turn, for example, would do it in four.
    EXPECT_LE(moves.size(), 5u);
    // The two swords come together at the front. The 0 at the end checks that slot 20 is empty, so
    // no gap is left before it and nothing behind the ore.
    const int16_t sorted[] = { kSword, kSword, kJerkin, kPotion, kOre, 0 };
    for (int32_t i = 0; i < 6; i++)
        EXPECT_EQ(model.Slot(15 + i).unique, sorted[i]) << i;
}

TEST_F(BagTest, TheFirstExtraBagAppearsAsSoonAsItIsRented)
{
    constexpr int32_t unlimited = -1;
    const CDUIDialog& extra = *bag->GetChildDialog(0);
    client.SetCurDateTime({});
    EXPECT_FALSE(extra.IsVisible());
    // The message calls it bag 2, while among the bag's child windows it is number 0.
    client.Receive(GAMEMSG_RESPONSE_SETEXTRAINVENINFO, ExtraBagRent{ .bag = 2, .hours = unlimited });
    EXPECT_TRUE(extra.IsVisible());
}

TEST_F(BagTest, QuickSlotsAreUsedWhileTheBagIsClosedToo)
{
    client.CloseDialog(CFSolInvenAllDlg::kId);
    client.OpenDialog(CFQuickSlot::kId);
    auto* const bar = client.GetDialog<CFQuickSlot>();
    ASSERT_TRUE(bar);
    EXPECT_FALSE(bar->UseShortcut(2, false)) << "nothing lies there";
    // The quick slot is filled only after the first try, so the same call is seen to fail on an
    // empty slot and to work on a full one.
    model.QuickSlot(2).SetNew(kPotion);
    model.QuickSlot(2).count = 3;
    EXPECT_TRUE(bar->UseShortcut(2, false));
    const ItemRequest use = Asked();
    EXPECT_EQ(use.kind, ItemRequest::kQuickUse);
    EXPECT_EQ(use.thing.GetSlot(), 2);
}

TEST_F(BagTest, TheServerIsToldFromWhereAndWhereto)
{
    using enum ItemLocation::PlaceKind;
    // The number sent depends on both ends of the way: from the quick bar to the bag is 1, from
    // the bag to the quick bar 3. The position is 17 at both ends in all rounds, so the kinds of
    // place alone decide.
    const struct
    {
        ItemLocation::PlaceKind from, to;
        uint8_t kind;
    } ways[] = { { Carried, Carried, 0 }, { QuickBar, Carried, 1 }, { QuickBar, QuickBar, 2 }, { Carried, QuickBar, 3 },
        { ExtraBag, Carried, 4 }, { ExtraBag, QuickBar, 6 }, { Carried, ExtraBag, 7 }, { QuickBar, ExtraBag, 8 },
        { Storage, Carried, 9 }, { Carried, Storage, 10 }, { Storage, Storage, 11 } };
    for (const auto& way : ways)
    {
        SCOPED_TRACE(int(way.kind));
        ItemRequest request{ .kind = ItemRequest::kMove };
        request.from = ItemLocation::Make(way.from, 0, 17, 0);
        request.to = ItemLocation::Make(way.to, 0, 17, 0);
        client.sent.clear();
        // The request goes into the queue by hand, and ItemOperation takes it out and sends the
        // message. No window has a part in this.
        client.GetItemRequests().Push(request);
        client.ItemOperation();
        ASSERT_EQ(client.sent.size(), 1U);
        EXPECT_EQ(client.sent[0].Body<ItemMoveInfo>()->moveKind, way.kind);
    }
}

TEST_F(BagTest, AStackIsDividedOnlyWhileItLiesWhereItLay)
{
    for (const bool sorted : { false, true })
    {
        const ItemLocation from = ItemLocation::Make(0, 0, 17, 0), to = ItemLocation::Make(0, 0, 25, 0);
        // With a thing named in it, the move is not sent at once: ItemOperation opens the counter,
        // which asks how many.
        client.GetItemRequests().Push({ .kind = ItemRequest::kMove,
            .thing = PickedItem::Told(17),
            .from = from,
            .to = to,
            .item = model.Slot(17) });
        client.ItemOperation();
        CDialogInterface& counter = *client.GetDialog(CFItemNum::kId);
        counter.FindControlByName(u"editbox_itemnum")->SetCaptionText(u"5");
        // While the counter is open, potions and ore change places, so slot 17 no longer holds
        // what the number was meant for. The counter must close and send nothing, or five pieces
        // of the wrong stack would go.
        if (sorted)
            std::swap(model.Slot(17), model.Slot(18));
        client.sent.clear();
        client.Click(Middle(counter, u"button_move"));
        client.Frame();
        ASSERT_EQ(client.sent.size(), sorted ? 0U : 1U);
        EXPECT_FALSE(counter.IsVisible());
    }
}

TEST_F(BagTest, PartOfAStackGoesOntoTheQuickBar)
{
    // The last argument asks for a part of the stack. It shows in the request as a thing that is
    // set, which a later step takes as the sign to ask for the number.
    bag->GetSlots().MoveItem(
        ItemLocation::Make(0, 0, 17, 0), ItemLocation::Make(ItemLocation::QuickBar, 0, 2, 0), true);
    const ItemRequest request = Asked();
    EXPECT_EQ(request.kind, ItemRequest::kQuickMove);
    EXPECT_TRUE(request.thing) << "the player says how many";
}

TEST_F(BagTest, ADropMarksTheContainer)
{
    using enum ItemLocation::PlaceKind;
    const struct
    {
        int16_t request;
        ItemLocation::PlaceKind place;
        // These are the first four bytes of the message. A drop from the bag itself sets only the
        // first; the extra bag and the quick bar each add their own.
        std::array<uint8_t, 4> marks; // valid, extra bag, quick bar, storage
    } drops[] = { { ItemRequest::kDrop, Carried, { 1, 0, 0, 0 } },
        { ItemRequest::kExtraDrop, ExtraBag, { 1, 1, 0, 0 } }, { ItemRequest::kQuickDrop, QuickBar, { 1, 0, 1, 0 } } };
    // Position 2 is filled in both other containers, so each of the three rounds has something
    // real to drop.
    model.QuickSlot(2).SetNew(kPotion);
    (*client.GetPersonInfoManager().GetPersonInfo(kOwnSlot)->GetExtraItems(0))[2].SetNew(kPotion);
    for (const auto& drop : drops)
    {
        client.sent.clear();
        // Select comes before GetPicked, which hands on what was selected here. The bag uses slot
        // 17, the other two places position 2.
        bag->GetSlots().Select(ItemLocation::Make(drop.place, 0, drop.place == Carried ? 17 : 2, 0));
        client.GetItemRequests().Push({ .kind = drop.request, .thing = bag->GetSlots().GetPicked() });
        client.ItemOperation();
        ASSERT_EQ(client.sent.size(), 1U);
        EXPECT_EQ((client.sent[0].Body<std::array<uint8_t, 4>>()), drop.marks) << int(drop.place);
    }
}
