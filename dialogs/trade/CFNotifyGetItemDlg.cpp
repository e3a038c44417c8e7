/*
 * Announces an item the player has just received, with its price if money was paid, and hides
 * again after some seconds. ShowNotice stores the item and what may be enchanted, sets the text
 * and decides which buttons appear; Action counts the seconds and Hide drops what was stored. The
 * two buttons work on that stored state: one opens the item's page in the game's book, the other
 * opens the enchanting window that fits and fills it when the check succeeds.
 */
#include "dialogs/trade/CFNotifyGetItemDlg.h"

#include "dialogs/item/CFEnchantDlg.h"
#include "dialogs/item/FEnchantTalismanDlg.h"
#include "dialogs/town/CFPGameInfoDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

const DialogLayout& CFNotifyGetItemDlg::Layout() const
{
    using D = CFNotifyGetItemDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(127, u"statictext_title", kNoMouse),
        Bind<&D::icon>(128, u"listview_item"),
        Bind<&D::text>(130, u"colorstatic_text", kNoMouse),
        Bind<&D::more>(131, u"button_iteminfo", Click<&D::OpenItemInfo>),
        Bind<&D::enchant>(132, u"button_enchant", kHidden, Click<&D::Enchant>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/NotifyGetItem/DLG_NotifyGetItem.ddf",
        .dialog = u"dialog_NotifyGetItem",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFNotifyGetItemDlg, CFNotifyGetItemDlg::kId, Made::WithFirstNews, Made::BeforeNeeded);

void CFNotifyGetItemDlg::OnCreate()
{
    constexpr int32_t fromEdge = 30, fromTop = 70;
    // The window's own x is first held within the screen. With x 900, a width of 200 and a screen
    // of 1024, the smaller value is 824, and 30 less gives 794.
    usualPlace = { std::min(GetX(), pclClient->GetScreenWidth() - GetWidth()) - fromEdge, fromTop };
    // Needs usualPlace, which is why that is worked out first.
    StandBesideEvent(false);
    // Asked once, at creation. ShowNotice changes only whether the button is visible, so a
    // switched off one stays disabled.
    enchant->SetEnabled(!IsSwitchedOff(LIMIT_ENCHNAT));
}

void CFNotifyGetItemDlg::StandBesideEvent(bool on)
{
    constexpr Point besideEvent{ 395, 150 };
    const Point place = on ? besideEvent : usualPlace;
    SetPosition(place.x, place.y);
}

void CFNotifyGetItemDlg::ShowNotice(const cltItem& newItem, int64_t money, const Entries* newEntries)
{
    constexpr int32_t forNothing = 695, forMoney = 694, currency = 229, canEnchant = 27;
    constexpr ItemTypeFlag notInBook = cltItemTypeInfo::Hidden;
    constexpr ItemFlag known = cltItemInfo::Collection;
    const cltItemManagerClient& items = pclLogic->GetItemManager();
    const std::u16string name = newItem.GetFullName();
    // An item without a name is not announced, and a notice already on show stays with its time
    // running on.
    if (name.empty())
        return;
    item = newItem;
    // A notice that replaces another gets the full time again.
    seconds = 0;
    // Only the first entry is kept. Without entries this is empty, and then both the enchant
    // button and the extra line are left out.
    enchanted = newEntries ? PickedItem(newEntries->items[0]) : PickedItem();
    isTalisman = newEntries && newEntries->areTalismans;
    std::u16string line = money > 0
                              ? InterfaceText(forMoney).With(u"itemname", name, u"$itemnum", int32_t(item.count),
                                    u"price", GroupedNumber(money, InterfaceText(currency).Get()))
                              : InterfaceText(forNothing).With(u"itemname", name, u"$itemnum", int32_t(item.count));
    if (enchanted)
        line += ItemHelperText(canEnchant).Get();
    text->SetText(line);
    SetItemInfoToListView(icon, &item);
    enchant->SetVisible(bool(enchanted));
    // The book button needs both: a type that is not marked Hidden and an item that carries the
    // Collection flag.
    more->SetVisible(!items.HasItemTypeFlag(item.unique, notInBook) && items.HasItemInfoFlag(item.unique, known));
    SetVisible(true);
    pclClient->GetDUIManager().ActivateDialog(this, false);
}

void CFNotifyGetItemDlg::Action()
{
    constexpr int32_t shownFor = 9;
    // The layout calls this every 1000 ms, so the ninth call hides the notice. The first may
    // follow soon after the notice appears, which makes it eight to nine seconds.
    if (IsVisible() && ++seconds >= shownFor)
        Hide();
}

void CFNotifyGetItemDlg::Hide()
{
    SetVisible(false);
    // Cleared so that neither button can act on an item from a notice that is gone.
    item.Init();
    enchanted = {};
}

void CFNotifyGetItemDlg::OpenItemInfo()
{
    const cltItemInfo* const info = FindItemInfo(item);
    // The book is fetched or opened only when the item's info was found, so an unknown item opens
    // no empty book.
    if (auto* const book = info ? pclClient->GetOrOpenDialog<CFPGameInfoDlg>() : nullptr)
        book->ShowInfo(CFPGameInfoDlg::kItems, info->GetUnique(), info->GetVariant());
}

void CFNotifyGetItemDlg::Enchant()
{
    constexpr int32_t asEquipment = 0, asTalisman = 6;
    // The place is looked up at the moment of the click, since the item may have been moved or
    // used up while the notice stood there.
    const ItemEntry there = enchanted.GetEntry();
    if (there.item.unique < 1)
        return Tell(texts::ItemGone);
    cltItemManagerClient::StrengthenRequest request{ .mode = isTalisman ? asTalisman : asEquipment };
    request.entries[0].member = there.member;
    request.entries[0].slot = there.slot;
    ItemEntry found[3]; // with what lies in the bag by now
    // A result of 0 means that the check passed and found can be used.
    const bool isReady = pclLogic->GetItemManager().CheckStrengthenByList(request, found) == 0;
    if (isTalisman)
    {
        // The window opens even when the check fails, but then it stays unfilled and the player
        // can choose for himself. The same holds for equipment below.
        if (auto* const talismans = ShowDialog<FEnchantTalismanDlg>(); talismans && isReady)
            talismans->PlaceAll(found);
    }
    else if (auto* const enchanting = ShowDialog<CFEnchantDlg>(); enchanting && isReady)
        enchanting->SetEntries(found);
}
