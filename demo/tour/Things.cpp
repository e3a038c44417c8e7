/*
 * Gives the tour's scripts the hands for bag, lists, menus and questions. Where a thing lies is
 * read from the client's own data, but the action itself is a click at a point worked out from the
 * place of a window or control. CellInBag turns a kind of thing into a cell, which UseThing and
 * PickInBag turn into a point in their grids. The coroutines wait after their clicks, so a script
 * must co_await them before it goes on; the plain functions return at once.
 */
#include "demo/tour/Things.h"

#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "dialogs/menu/CFMenuDlg.h"
#include "dialogs/menu/CFPannel.h"
#include "dialogs/menu/CFStatusBarDlg.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CMsgBox_ItemViewDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltPItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDialogInterface.h"

namespace demo
{
    static constexpr WindowId kBag = CFSolInvenAllDlg::kId;

    // Does nothing if the bag is open already, so callers need not ask first. Otherwise it
    // right-clicks the middle of the selected portrait and waits for the window.
    Script OpenBag()
    {
        static constexpr WindowId portraits = CFPannel::kId;
        if (IsOpen(kBag))
            co_return;
        const Rect card = PlaceOf(portraits, u"imagestatic_select");
        RightClickAt({ (card.left + card.right) / 2, (card.top + card.bottom) / 2 });
        co_await Until(
            "the bag", [] { return IsOpen(kBag); }, 5'000);
        co_await Wait(600);
    }

    // The cross is taken to lie 13 inwards from the top right corner: a window with right 400 and
    // top 100 is clicked at 387, 113. Nothing waits here for the window to go; a caller that
    // depends on it must do so.
    void CloseWindow(WindowId id)
    {
        const Rect place = PlaceOf(id);
        ClickAt({ place.right - 13, place.top + 13 });
    }

    void CloseBag() { CloseWindow(kBag); }

    // Only slots from 15 on are searched, and the result counts from there: a thing in slot 17 is
    // in cell 2. With several of the same kind the first one is found.
    int32_t CellInBag(int32_t unique)
    {
        constexpr int32_t first = 15;
        const cltPItemInfo& bag = *FindOwnPerson()->GetMaster().GetItemInfo();
        for (int32_t slot = first; slot < bag.GetCount(); slot++)
            if (bag.GetRecord(slot)->unique == unique)
                return slot - first;
        return -1;
    }

    // Ten cells of 46 make a row, and 20 leads from the edge into a cell. Cell 23 is column 3, row
    // 2, so the click goes to left + 158, top + 112.
    Script UseThing(int32_t unique)
    {
        constexpr int32_t columns = 10, step = 46;
        co_await OpenBag();
        const int32_t slot = CellInBag(unique);
        Expect(slot >= 0, Format("there is a %d in the bag", unique).c_str());
        const Rect places = PlaceOf(kBag, u"listview_inventory");
        RightClickAt({ places.left + 20 + slot % columns * step, places.top + 20 + slot / columns * step });
        co_await Wait(400);
    }

    // The small bag shows two rows of five cells and has pages of ten. Cell 27 is on page 2, there
    // in column 2, row 1: two clicks on `button_next`, then one at left + 112, top + 66.
    Script PickInBag(WindowId window, int32_t unique)
    {
        constexpr int32_t cells = 10, columns = 5, step = 46;
        const int32_t slot = CellInBag(unique);
        Expect(slot >= 0, Format("there is a %d in the bag", unique).c_str());
        // The window may stand on any page, so it is first turned back to the beginning. The loop
        // ends when the button is no longer offered, or when a click leaves the page's text
        // unchanged; an empty text does not count as unchanged.
        while (IsOffered(window, u"button_prev"))
        {
            const std::u16string page = TextOf(window, u"colorstatic_pageInfo");
            ClickControl(window, u"button_prev");
            co_await Wait(200);
            if (!page.empty() && TextOf(window, u"colorstatic_pageInfo") == page) // it turns other pages there
                break;
        }
        for (int32_t page = 0; page < slot / cells; page++)
        {
            ClickControl(window, u"button_next");
            co_await Wait(200);
        }
        const Rect places = PlaceOf(window, u"listview_solinven");
        ClickAt({ places.left + 20 + slot % columns * step, places.top + 20 + slot % cells / columns * step });
        co_await Wait(400);
    }

    // `row` counts from 0. The list opens 4 below the closed box, and the middle of the row is
    // hit: with items 20 high, row 1 lies 34 below the box's bottom edge.
    Script Choose(WindowId window, const char16_t* box, int32_t row)
    {
        ClickControl(window, box);
        co_await Wait(200);
        const auto* const list = Find<CDUIComboBox>(window, box);
        const Rect place = PlaceOf(window, box);
        Expect(list && list->IsOpened(), "the list drops down");
        if (list)
            ClickAt({ place.left + 20, place.bottom + 4 + row * list->GetItemHeight() + list->GetItemHeight() / 2 });
        co_await Wait(300);
    }

    // Two kinds of box can ask the question, and either ends the wait. If both are open, the one
    // that shows a thing is answered. Without `picture` none is saved.
    Script Agree(const char* picture)
    {
        static constexpr WindowId withThing = CMsgBox_ItemViewDlg::kId; // it shows what is asked about
        co_await Until(
            "the question", [] { return IsOpen(CFMsgBoxDlg::kId) || IsOpen(withThing); }, 5'000);
        co_await Wait(300);
        if (picture)
            SavePicture(picture);
        ClickControl(IsOpen(withThing) ? withThing : CFMsgBoxDlg::kId, u"button_OK");
        co_await Wait(300);
    }

    // Searches the dialog's own buttons first, then its child dialogs in depth. Hidden buttons are
    // passed over, and so is everything in a hidden child. The end of the text is compared, so an
    // entry may have something in front of it; null means that nothing fits.
    static const CDUIButton* FindEntry(const CDUIDialog& dialog, std::u16string_view text)
    {
        for (int32_t i = 0; i < dialog.GetControlCount(); i++)
            if (const auto* const button = dynamic_cast<const CDUIButton*>(dialog.GetControl(i));
                button && button->GetVisible() && std::u16string_view(button->GetText()).ends_with(text))
                return button;
        for (int32_t i = 0; i < dialog.GetChildCount(); i++)
            if (const CDUIDialog& part = *dialog.GetChildDialog(i); part.IsVisible())
                if (const CDUIButton* const found = FindEntry(part, text))
                    return found;
        return nullptr;
    }

    // `entry` is taken by value, so the coroutine has its own copy for as long as it runs.
    Script ChooseInMenu(WindowId window, std::u16string entry)
    {
        const CDialogInterface* const dialog = pclClient->GetDialog(window);
        const CDUIButton* const button = dialog ? FindEntry(*dialog, entry) : nullptr;
        Expect(button, "the menu of the thing has that entry");
        if (button)
        {
            // The box is relative to the dialog that holds the button, which may be a child of the
            // window, so that dialog's position is added. At 300, 200 a box from 10 to 110 and
            // from 40 to 60 is clicked at 360, 250.
            const Rect box = button->GetBoundingBox();
            ClickAt({ button->GetDialog()->GetX() + (box.left + box.right) / 2,
                button->GetDialog()->GetY() + (box.top + box.bottom) / 2 });
        }
        co_await Wait(800);
    }

    // Opens the menu from the bar, then compares the text of `button_menu0` to `button_menu20`
    // with `entry`. Unlike in ChooseInMenu the whole text must be equal. The first match is
    // clicked and ends the search.
    Script OpenByMenu(const char16_t* menu, std::u16string entry)
    {
        static constexpr WindowId bar = CFStatusBarDlg::kId, list = CFMenuDlg::kId;
        constexpr int32_t rows = 21;
        ClickControl(bar, menu);
        co_await Until(
            "the menu", [] { return IsOpen(list); }, 5'000);
        co_await Wait(200);
        bool found = false;
        for (int32_t row = 0; row < rows && !found; row++)
        {
            const std::u16string name = Format(u"button_menu%d", row);
            found = TextOf(list, name.c_str()) == entry;
            if (found)
                ClickControl(list, name.c_str());
        }
        Expect(found, "the menu has that entry");
        co_await Wait(800);
    }

    int32_t CountThings(int32_t unique) { return FindOwnPerson()->CountMasterItems(unique, 0); }

    // Starts at place 1, which leaves 0 free to mean that there is no such companion.
    int32_t PlaceInSquad(int32_t kind)
    {
        for (int32_t place = 1; place < cltPersonInfo::kSquad; place++)
            if (FindOwnPerson()->GetSol(place)->GetKind() == kind)
                return place;
        return 0;
    }
}
