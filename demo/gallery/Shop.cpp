/*
 * Shows goods in three tabs with pages, lets an icon be moved to a free place, and prices the
 * amount typed. Choosing a tab goes back to the first page and refills the list; the page buttons
 * run the same refill, which ends by writing the price again. A move spans two clicks: the release
 * of the first takes the icon and the press of the second puts it down, with taken and wasPut
 * carrying the state between the two handlers.
 */
#include "demo/gallery/Gallery.h"
#include "demo/interface/Art.h"
#include "demo/interface/DrawnLayout.h"
#include "game/cltClient.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/Pager.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

namespace
{
    // Goods in tabs and pages, with the price of as many as the player wants.
    class GalleryShop : public CDialogInterface
    {
        const DialogLayout& Layout() const override
        {
            using D = GalleryShop;
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIStatic>(10, u"statictext_title", Words(u"Alchemist"), kLineCentre),
                Bind<&D::tabs>(11, u"button_tab%d", From(1), Click<&D::SelectTab>),
                Bind<&D::goods>(20, u"listview_goods", When<EVENT_DUI_LISTVIEW_LBUTTONUP, &D::PickUp>,
                    When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::PutDown>),
                PageButton<&D::pager, -1, &D::ShowPage>(21, u"button_prev", Words(u"<")),
                PageText<&D::pager>(22, u"statictext_page"),
                PageButton<&D::pager, +1, &D::ShowPage>(23, u"button_next", Words(u">")),
                Bind<&D::count>(24, u"editbox_count", kDigits, Change<&D::ShowPrice>, Enter<&D::Buy>),
                Bind<&D::price>(25, u"statictext_price", kLineRight),
                Unnamed<CDUIButton>(26, u"button_buy", Words(u"Buy"), Click<&D::Buy>),
            };
            static constexpr DialogLayout layout = {
                .file = u"DUI/Demo/Shop.ddf", .dialog = u"dialog_gallery_shop", .controls = controls
            };
            return layout;
        }

        void OnCreate() override
        {
            constexpr const char16_t* names[] = { u"Tonics", u"Rings", u"Stones" };
            for (size_t i = 0; i < tabs.size(); i++)
                tabs[i]->SetText(names[i]);
            // Must come before SelectTab, which ends in ShowPrice and reads this box: 12 at 12,500
            // each makes 150,000.
            count->SetText(u"12");
            goods->SetDirectSlots(true);
            SelectTab(0);
        }

        void SelectTab(int32_t index)
        {
            // Set before ShowPage runs, because the icon numbers there depend on it.
            tab = index;
            SelectButton(tabs, index);
            // 43 goods at 15 a page make three pages, the last with 13.
            pager.SetCount(43, kPerPage);
            pager.SetPage(0);
            ShowPage();
        }

        void ShowPage()
        {
            // Items are built anew from their numbers, so an icon that was moved is back in its
            // old place after a change of page or tab.
            goods->RemoveAllItems();
            for (int32_t i = pager.First(); i < pager.End(); i++)
            {
                CDUIListViewItem item;
                // The product is taken before the remainder: good 16 in tab 1 gets 10 + 112 % 40 =
                // 42. Places count from the start of the page, so on the second page the same good
                // has place 1.
                item.Set(0, tab * 10 + i * 7 % 40, i - pager.First(), 1 + i % 5, u"Tonic",
                    u"<C09>Ring of the Lantern</C>\r\nLights the way in <C06>dark caves</C>.");
                goods->AddItem(item);
            }
            goods->SetSelectedIndex(0);
            ShowPrice();
        }

        // A click takes an icon, the next one puts it into another place.
        void PickUp()
        {
            const CDUIListViewItem* const item = goods->GetItem(goods->GetSelectedIndex());
            // The press that puts an icon down is followed by a release, which lands here too.
            // When there is an item, exchange reads the mark and clears it in one step, so that
            // release starts no new drag but the next one does.
            if (item && !std::exchange(wasPut, false))
                GetClient()->GetDUIManager().BeginDrag(
                    int16_t(item->iconAtlas), int16_t(item->iconIndex), GetDialogId(), goods->GetId());
            // Keeps the place rather than a pointer, so PutDown looks the item up afresh; -1 means
            // nothing was taken.
            taken = item ? item->position : -1;
        }

        void PutDown()
        {
            cltDUIManager& manager = GetClient()->GetDUIManager();
            const int32_t place = goods->GetPressedIndex();
            // Has to be read before CancelDrag ends the drag. The answer is kept for the release
            // that follows.
            wasPut = manager.IsDragActive();
            if (!wasPut)
                return;
            // The drag ends even when the target can't be used; nothing has been removed yet, so
            // the icon simply stays where it was.
            manager.CancelDrag();
            CDUIListViewItem* const item = goods->GetItem(taken);
            // Gives up if the item is gone, if the press hit no place, or if the place is
            // occupied, its own included.
            if (!item || place < 0 || goods->GetItem(place))
                return;
            // Copied first, because the pointer must not be used once the item is removed.
            CDUIListViewItem moved = *item;
            moved.position = place;
            goods->RemoveItem(taken);
            goods->AddItem(moved);
        }

        void ShowPrice()
        {
            constexpr int64_t inStock = 99, each = 12'500;
            // The amount is bounded by the stock of 99, so the highest price is 1,237,500.
            SetMoney(price, LimitNumber(count, inStock) * each, u"gold");
        }

        void Buy()
        {
            // The callback captures this, so the dialog object must still exist when it is called.
            Ask(TextId(), u"Buy these?", [this] { Hide(); });
        }

        static constexpr int32_t kPerPage = 15;
        std::array<CDUIButton*, 3> tabs;
        CDUIListView* goods;
        CDUIEditBox* count;
        CDUIStatic* price;
        Pager pager;
        int32_t tab = 0, taken = -1;
        // True from the press that ends a drag until PickUp clears it.
        bool wasPut = false;
    };
    REGISTER_DIALOG(GalleryShop, kGalleryShop);

    // The tabs are 66 wide and 66 apart, so they touch, and their lower edge at 58 is where the
    // list begins.
    constexpr ControlPlace kShopPlaces[] = {
        { u"statictext_title", { 10, 4, 210, 26 } },
        { u"button_tab%d", { 12, 36, 78, 58 }, { 66, 0 }, &demo::kTabArt },
        { u"listview_goods", { 12, 58, 216, 184 } },
        { u"button_prev", { 12, 190, 40, 212 } },
        { u"statictext_page", { 44, 190, 110, 212 } },
        { u"button_next", { 114, 190, 142, 212 } },
        { u"editbox_count", { 12, 220, 62, 242 } },
        { u"statictext_price", { 66, 220, 158, 242 } },
        { u"button_buy", { 164, 220, 216, 242 } },
    };
    DRAWN_LAYOUT(GalleryShop, { 228, 254 }, kShopPlaces);
}
