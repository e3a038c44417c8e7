/*
 * Lets the player fill, open and close his own shop. While it is closed, shop is a draft: TakeItem
 * brings an item from the bag, Register checks it and puts it into a free slot, and OpenShop
 * brings the draft up to date, copies it to the character and sends it. While it is open,
 * LoadOwnShop shows the character's record and the slots cannot be changed. For each registered
 * ware, things keeps the pick by which the item is found again after it has moved in the bag.
 * Action watches the character's change flag, then reloads or closes the frame.
 */
#include "dialogs/trade/CFPersonalShopSellDlg.h"

#include "dialogs/trade/CFPersonalShopBaseDlg.h"
#include "dialogs/trade/ItemChoice.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/HeldItemEntry.h"
#include "net/records/PersonalShop.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

#include <cstring>

// Limits for the price of one piece, both still allowed. Even 32,767 pieces, the most that an
// int16_t count holds, at the highest price make about 3.3e17, far below the int64_t limit of
// about 9.2e18.
static constexpr int64_t kMaxMoney = 9'999'999'999'999, kMinPrice = 100;

const DialogLayout& CFPersonalShopSellDlg::Layout() const
{
    using D = CFPersonalShopSellDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(1530, u"imagestatic_regitembg0%d", Numbers{ 1, 5 }, kNoMouse),
        Unnamed<CDUIStatic>(1507, u"statictext_title"),
        Unnamed<CDUIStatic>(1508, u"statictext_itemnumtext"),
        Unnamed<CDUIStatic>(1509, u"statictext_itempricetext"),
        Unnamed<CDUIStatic>(1510, u"statictext_totalpricetext"),
        Unnamed<CDUIStatic>(1511, u"statictext_itemnum"),
        Unnamed<CDUIStatic>(1512, u"statictext_gold1"),
        Unnamed<CDUIStatic>(1513, u"statictext_gold2"),
        Unnamed<CDUIButton>(1515, u"button_price", Click<&D::ShowPriceOfWare>),
        Unnamed<CDUIButton>(1516, u"button_price1", Click<&D::ShowPriceOfItem>),
        Bind<&D::registerItem>(1517, u"button_regist", Click<&D::Register>),
        Bind<&D::clear>(1518, u"button_cancel", Click<&D::ClearSlot>),
        Bind<&D::open>(1519, u"button_shopopen", kDisabled, Click<&D::OpenShop>),
        Unnamed<CDUIButton>(1520, u"button_shopclose", Click<&D::CloseShop>),
        Bind<&D::banner>(1521, u"editbox_banner"),
        Bind<&D::count>(1522, u"editbox_itemnum", kDigits, Change<&D::ShowTotal>),
        Bind<&D::price>(1523, u"editbox_itemprice", kDigits, Change<&D::ShowTotal>),
        Bind<&D::total>(1524, u"editbox_totalprice"),
        Bind<&D::wares>(1525, u"listview_shopitem", When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::SelectSlot>),
        Bind<&D::item>(1526, u"listview_item"),
        Bind<&D::focus>(1527, u"imagestatic_focus", kNoMouse | kHidden),
        Unnamed<CDUIStatic>(1528, u"statictext_imgitembg1"),
        Unnamed<CDUIImageStatic>(1529, u"imagestatic_detail1", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PersonalShop/DLG_PersonalShopSell.ddf",
        .dialog = u"dialog_PersonalShopSell",
        .controls = controls };
    return layout;
}

void CFPersonalShopSellDlg::OnCreate()
{
    constexpr int32_t countDigits = 10, priceDigits = 22;
    count->SetMaxLength(countDigits);
    price->SetMaxLength(priceDigits);
    wares->SetDirectSlots(true);
    // Comes last, as it draws into the controls set up above.
    LoadOwnShop();
}

void CFPersonalShopSellDlg::CloseFrame()
{
    if (auto* const frame = pclClient->GetDialog<CFPersonalShopBaseDlg>())
        frame->CloseDialog();
}

// --- The shop --------------------------------------------------------------------------------------------------------

void CFPersonalShopSellDlg::LoadOwnShop()
{
    cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    if (!self || !person)
        return;
    // The item lock of the character is what counts as an open shop here; isOpen is a copy of it
    // from the last load.
    isOpen = self->GetItemLockOn();
    if (isOpen)
        shop = self->GetShop();
    else
    {
        // The old picks in things stay, but they are looked at only for slots that are valid in
        // shop.
        shop = {}; // the record stays: the answer to an opening may be on its way
        shop.mode = PersonalShopInfo::Sells;
        shop.owner = person->GetPersonId().value;
    }
    for (CDUIButton* const button : { registerItem, clear })
        button->SetEnabled(!isOpen);
    DrawShop();
}

void CFPersonalShopSellDlg::Action()
{
    cltCharClient* const self = FindOwnChar();
    if (!self || !self->GetShopChanged())
        return;
    // Reset at once, so that one change is handled one time.
    self->SetShopChanged(false);
    // Lock on: the shop was opened or has changed, so show the record. Lock off while isOpen still
    // holds: it has been closed, and the window goes too. Lock off with isOpen false leaves the
    // draft untouched.
    if (self->GetItemLockOn())
        LoadOwnShop();
    else if (isOpen)
        CloseFrame();
}

void CFPersonalShopSellDlg::DrawShop()
{
    bool hasWares = false;
    for (int32_t slot = 0; slot < PersonalShopInfo::kGoods; slot++)
    {
        const bool isValid = shop.IsSlotValid(slot);
        // Emptied before drawing, so that remains of a sold or removed ware do not show up in the
        // cell.
        if (!isValid)
            shop.ClearSlot(slot);
        SetItemAt(*wares, slot, shop.goods[slot]);
        hasWares |= isValid;
    }
    char16_t text[256];
    banner->SetText(shop.MakeBannerText(text) && hasWares ? text : u"");
    open->SetEnabled(hasWares && !isOpen);
    // The chosen ware may have gone in the meantime; ware is either -1 or a valid slot after this.
    if (ware >= 0 && !shop.IsSlotValid(ware))
        ware = -1;
    focus->SetVisible(ware >= 0);
}

void CFPersonalShopSellDlg::SelectSlot()
{
    const int32_t slot = wares->GetSelectedIndex();
    // A click on an empty slot removes the choice and hides the focus frame.
    ware = shop.IsSlotValid(slot) ? slot : -1;
    focus->SetVisible(ware >= 0);
    if (ware >= 0)
        focus->SetLocation(wares->GetCellRect(ware).left, wares->GetY() - 3);
}

void CFPersonalShopSellDlg::ClearSlot()
{
    // While the shop is open just the choice is dropped; the goods stay.
    if (!isOpen && ware >= 0)
        shop.ClearSlot(ware);
    ware = -1;
    DrawShop();
}

// --- A ware ----------------------------------------------------------------------------------------------------------

void CFPersonalShopSellDlg::TakeItem(const PickedItem& newItem)
{
    picked = newItem;
    // The pick must still find its item, as the result is dereferenced untested; the frame checks
    // that before it calls. The copy serves for display, and Register fetches the item anew.
    chosen = *picked.Find();
    SetEditNumber(count, chosen.count);
    SetItemInfoToListView(item, &chosen);
    ShowTotal();
}

void CFPersonalShopSellDlg::ShowTotal()
{
    const int64_t amount = LimitNumber(count, cltItem::kMaxCount);
    item->SetItemCount(0, int32_t(amount));
    // The price is limited to kMaxMoney, which keeps the product within int64_t.
    SetMoney(total, amount * LimitNumber(price, kMaxMoney, true));
}

// Returns the text that tells why the item cannot be offered, or an empty id if it can. The
// parameter hides the member ware, which is a slot number.
TextId CFPersonalShopSellDlg::FindRefusal(const cltItem& ware) const
{
    const cltItemManagerClient& items = pclLogic->GetItemManager();
    const auto is = [&](ItemTypeFlag flag) { return items.HasItemTypeFlag(ware.unique, flag); };
    const bool isBound =
        is(cltItemTypeInfo::NeverMaterial) || !items.HasItemInfoFlag(ware.unique, cltItemInfo::Tradeable);
    // The state BoundQuietly lifts just the refusal for bound items: such an item is still turned
    // down if its type is Hidden, or if it is Graded and below the plain grade.
    if ((isBound && ware.state != cltItem::BoundQuietly) || ware.state == cltItem::Sealed ||
        is(cltItemTypeInfo::Hidden) || (is(cltItemTypeInfo::Graded) && ware.grade < cltItem::kPlainGrade))
        return NotifyText(496);
    if (ware.clientMark == 1)
        return texts::StillNeeded;
    // Looks at picked and not at the parameter, so the method fits only the item that is picked at
    // the moment.
    if (pclClient->GetSelectedItem().IsAt(picked.GetSlot()))
        return InterfaceText(7446);
    return {};
}

void CFPersonalShopSellDlg::Register()
{
    // The limits are wide on purpose: cut to kMaxMoney, a price that is too high would pass the
    // check below instead of being refused. So 10,000,000,000,000 gets text 1094, and 99 gets
    // 2034.
    const int64_t amount = LimitNumber(count, INT32_MAX), each = LimitNumber(price, INT64_MAX, true);
    const cltItem* const now = picked.Find();
    if (isOpen || !now)
        return;
    // Refreshed, as the item may have changed since TakeItem; the checks and the entry in the shop
    // use this state.
    chosen = *now;
    if (const TextId why = FindRefusal(chosen); !why.IsNone())
        return Tell(why);
    if (amount < 1 || amount > chosen.count)
        return;
    if (each > kMaxMoney || each < kMinPrice)
        return Tell(NotifyText(each > kMaxMoney ? 1094 : 2034));
    const cltPersonInfoChild* const self = FindOwnPerson();
    const ItemLocation place =
        ItemLocation::Make(0, 0, int16_t(picked.GetSlot()), self ? self->GetMaster().GetSolId() : 0);
    int32_t free = -1;
    // Runs downwards, so free ends as the lowest empty slot: with 1 and 3 empty it is 1. It does
    // not stop there, because the filled slots have to be checked for duplicates.
    for (int32_t slot = PersonalShopInfo::kGoods - 1; slot >= 0; slot--)
    {
        const cltItem& ware = shop.goods[slot];
        // A filled slot refuses the new item if it came from the same place in the bag, or if it
        // holds the same kind and variant without a grade. Graded goods of one kind may stand side
        // by side if they come from different places.
        if (!shop.IsSlotValid(slot))
            free = slot;
        else if (things[size_t(slot)].GetSlot() == picked.GetSlot() ||
                 (ware.unique == chosen.unique && ware.variant == chosen.variant && ware.IsWithoutGrade()))
            return Tell(NotifyText(1097));
    }
    if (free < 0)
        return;
    // The four arrays belong together by index: place, pick, item and price of one ware.
    shop.places[free] = place;
    things[size_t(free)] = picked.AtLeast(int32_t(amount));
    shop.goods[free] = chosen;
    // The offered amount replaces that of the stack: 20 out of 50 are registered as 20. It fits
    // into int16_t, being no more than the item's own count.
    shop.goods[free].count = int16_t(amount);
    shop.prices[free] = each;
    DrawShop();
}

void CFPersonalShopSellDlg::ShowPriceOfWare()
{
    // The page lies inside the frame, so the price window is set at the right edge of the frame
    // and not of the page.
    const CDUIDialog& frame = *GetParent();
    if (ware >= 0)
        ShowMarketPrice(shop.goods[ware], frame.GetX() + frame.GetWidth(), frame.GetY());
}

void CFPersonalShopSellDlg::ShowPriceOfItem()
{
    const CDUIDialog& frame = *GetParent();
    ShowMarketPrice(chosen, frame.GetX() + frame.GetWidth(), frame.GetY());
}

// --- Open and closed -------------------------------------------------------------------------------------------------

// Since they were offered the bag may have been sorted, and some may be gone. False: then the player looks again.
bool CFPersonalShopSellDlg::FindWares()
{
    bool allThere = true;
    for (int32_t slot = 0; slot < PersonalShopInfo::kGoods; slot++)
    {
        const PickedItem& thing = things[size_t(slot)];
        if (!shop.IsSlotValid(slot))
            continue;
        if (const cltItem* const now = thing.Find())
        {
            // Kept aside, because the line that copies the item brings the count of the whole
            // stack: 20 offered out of 50 would become 50.
            const int16_t offered = shop.goods[slot].count;
            shop.places[slot].position = int16_t(thing.GetSlot());
            shop.goods[slot] = *now; // with the stones that it has by now
            shop.goods[slot].count = offered;
        }
        else
        {
            // Goes on with the other slots, so one pass takes out every ware that is gone and
            // updates the rest.
            shop.ClearSlot(slot);
            allThere = false;
        }
    }
    // Redrawn so that the player sees what is left; without any ware the button for opening is
    // disabled as well.
    if (!allThere)
        DrawShop();
    return allThere;
}

void CFPersonalShopSellDlg::OpenShop()
{
    if (isOpen)
        return;
    // The checks stand inside the answer, not before the question: bag and trades can change while
    // it is on the screen.
    Ask(InterfaceText(154), MessageBoxText(202),
        [this]
        {
            cltCharClient* const self = FindOwnChar();
            if (!self || !CFPersonalShopBaseDlg::IsNotTrading()) // somebody else may have begun a trade meanwhile
                return;
            // Must come before the copies below, or they would carry outdated positions and items.
            if (!FindWares())
                return Tell(texts::ItemGone);
            // LoadOwnShop reads the character's record once the lock is on, so the draft has to be
            // there by then.
            self->GetShop() = shop;
            ShopOpening request{ .charId = self->GetCharUnique() };
            // The record travels as plain bytes; a change in the size of PersonalShopInfo stops
            // the build here.
            static_assert(sizeof request.shop.bytes == sizeof shop);
            std::memcpy(request.shop.bytes, static_cast<const void*>(&shop), sizeof shop);
            Send(request);
            // isOpen is not set here: it follows the character's lock at the next LoadOwnShop.
            CloseFrame();
        });
}

void CFPersonalShopSellDlg::CloseShop()
{
    // With no open shop there is nothing to ask or send; the window closes and the draft is not
    // sent.
    if (!isOpen)
        return CloseFrame();
    Ask(InterfaceText(155), MessageBoxText(203),
        [this]
        {
            // The lock and the record are left alone here; the window closes without waiting for
            // an answer.
            Send(ShopClosing{ pclClient->GetClientCharUnique() });
            CloseFrame();
        });
}
