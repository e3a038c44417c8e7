/*
 * Shows both offers of a trade and turns the player's clicks into orders. A click does not alter
 * an offer by itself: Queue puts an order in the list, PopOrder hands it out, and the offers
 * change when OnItemAdded, OnItemRemoved or OnMoneyChanged is called. These three go through
 * ShowNewOffer, which locks the agree button and redraws one side. Action unlocks the button when
 * nothing has changed for a while. Start has to come first, since it sets the partner and the keys
 * that Queue writes into each order.
 */
#include "dialogs/trade/CFPrivateTradeDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/starstone/FStarStoneDictionary.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "present/cltItemSlotController.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemFillers.h"
#include "ui/ListRefill.h"

#include <cstring>
#include <optional>
#include <type_traits>

static constexpr int64_t kMaxMoney = 9'999'999'999'999;
static constexpr uint32_t kAgreeDelay = 1'000; // milliseconds to look at what has changed

const DialogLayout& CFPrivateTradeDlg::Layout() const
{
    using D = CFPrivateTradeDlg;
    static constexpr ListColumn ourColumns[] = { { 200, kLineLeft, InterfaceText(967) } };
    static constexpr ListColumn theirColumns[] = { { 200, kLineLeft, InterfaceText(968) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(1349, u"statictext_maintitle", kLineLeft), Bind<&D::title>(1353, u"statictext_title"),
        Unnamed<CDUIStatic>(1355, u"statictext_agree", kLineCentre),
        Unnamed<CDUIStatic>(1356, u"statictext_itemnum", kLineRight),
        Unnamed<CDUIStatic>(1357, u"statictext_money", kLineRight),
        Bind<&D::theirNames>(1359, u"listbox_receiveitem", Columns(theirColumns), HeaderColour{ 0xFFD8ABEC }),
        Bind<&D::ourNames>(
            1360, u"listbox_senditem", Columns(ourColumns), HeaderColour{ 0xFFD8ABEC }, Change<&D::SelectRow>),
        Bind<&D::explanation>(1363, u"editbox_explain"),
        Bind<&D::count>(1366, u"editbox_itemnum", kDigits, Change<&D::LimitCount>),
        Bind<&D::money>(1367, u"editbox_money", kDigits, Change<&D::LimitMoney>),
        Unnamed<CDUIButton>(1368, u"button_deleteitem", Click<&D::RemoveItem>),
        Unnamed<CDUIButton>(1369, u"button_chat", Click<&D::Chat>),
        Bind<&D::agree>(1370, u"button_agree", kDisabled, Tip{ ToolTipText(34) }, Click<&D::Agree>),
        Unnamed<CDUIButton>(1371, u"button_additem", Click<&D::AddItem>),
        Unnamed<CDUIButton>(1372, u"button_addmoney", Click<&D::AddMoney>),
        Unnamed<CDUIImageStatic>(1373, u"imagestatic_upback", kNoMouse),
        Unnamed<CDUIImageStatic>(1374, u"imagestatic_downbg", kNoMouse),
        Bind<&D::ourMoney>(1375, u"statictext_sendmoney", kLineRight),
        Bind<&D::theirMoney>(1376, u"statictext_recivemoney", kLineRight),
        Bind<&D::weAgree>(1377, u"imagestatic_send", kNoMouse | kHidden),
        Bind<&D::theyAgree>(1378, u"imagestatic_recive", kNoMouse | kHidden),
        Bind<&D::state>(1379, u"statictext_agreeimage", kLineCentre), Unnamed<CDUIStatic>(1380, u"statictext_num"),
        Unnamed<CDUIStatic>(1381, u"statictext_gold"), Bind<&D::bagPlace>(1382, u"statictext_solinven"),
        Bind<&D::ourIcons>(1383, u"listview_senditem", When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::ShowFocus>),
        Bind<&D::theirIcons>(1384, u"listview_reciveitem"),
        Bind<&D::focus>(1385, u"imagestatic_focus", kNoMouse | kHidden),
        On<&D::Cancel>(kCloseButton), // the server ends it
    };
    // The tables are static, so the returned reference and the layout's link to its controls stay
    // valid after the call.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/PrivateTrade/DLG_TPrivateTrade.ddf",
        .dialog = u"dialog_PrivateTrade",
        .controls = controls,
        .actionMs = 100,
        .until = Moment::Map,
        .holds = Holds::Talismans };
    return layout;
}
REGISTER_DIALOG(CFPrivateTradeDlg, CFPrivateTradeDlg::kId);

// Queue and PopOrder pass an order through the list as raw bytes. A member such as a string would
// be copied without its constructor and break.
static_assert(std::is_trivially_copyable_v<PrivateTradeOrder>, "it waits as bytes");

// Room for 30 waiting orders; when TakeFree finds no place, Queue drops the new one.
CFPrivateTradeDlg::CFPrivateTradeDlg() { orders.Allocate(30, sizeof(PrivateTradeOrder)); }

void CFPrivateTradeDlg::OnCreate()
{
    explanation->SetText(InterfaceText(415).Get());
    bag = CreateChild<CFSolInven>();
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    // Each side keeps pointers to its controls, so this has to come before the first Draw, which
    // uses them. Both offers start out empty.
    ours = { {}, ourNames, ourIcons, ourMoney };
    theirs = { {}, theirNames, theirIcons, theirMoney };
    SetScaledPosition(*this, 250, 65);
    KeepOnScreen();
    Draw(ours);
    Draw(theirs);
}

// --- Begin and end ---------------------------------------------------------------------------------------------------

void CFPrivateTradeDlg::Start(const PrivateTradeStart& start)
{
    // A start without a positive first key or partner is ignored and leaves the former state as it
    // was.
    if (start.first < 1 || start.partner.value < 1)
        return;
    partner = start.partner;
    partnerName = start.partnerName;
    title->SetText(InterfaceText(969).With(u"name", partnerName.c_str(), u"$level", start.level));
    keys[0] = uint16_t(start.first);
    keys[1] = uint16_t(start.second);
    isOpen = true;
    hasAgreed = false;
    changes = 0;
    count->SetText(u"0");
    money->SetText(u"0");
    agree->SetEnabled(true);
    // A trade that begins while this window is open is cancelled at once. It stands last because
    // the order needs the partner and the keys set above.
    if (const CDialogInterface* const stones = pclClient->GetDialog(FStarStoneDictionary::kId);
        stones && stones->IsMeantVisible())
        Cancel();
}

void CFPrivateTradeDlg::Queue(PrivateTradeOrder order)
{
    // Callers fill in just what their order needs; partner and keys are added here, so that no
    // order leaves without them.
    order.partner = partner;
    std::ranges::copy(keys, order.tradeKeys);
    if (CObj* const free = orders.TakeFree())
        free->SetData(&order, sizeof order);
}

void CFPrivateTradeDlg::Cancel() { Queue({ .code = PrivateTradeOrder::kCancel }); }

bool CFPrivateTradeDlg::PopOrder(PrivateTradeOrder& order)
{
    // True only if a whole order was copied out. With nothing queued the caller's order stays
    // untouched.
    int32_t size = 0;
    const CObj* const oldest = orders.TakeQueued();
    return oldest && oldest->GetData(&order, size) == sizeof order;
}

// --- Both offers -----------------------------------------------------------------------------------------------------

void CFPrivateTradeDlg::OnItemAdded(const PrivateTradeItem& added)
{
    // The slot indexes an array of five, so anything outside 0 to 4 is dropped before it is used.
    if (added.slot < 0 || added.slot >= kSlots)
        return;
    Side& side = SideOf(added.charId);
    // The item arrives as raw bytes; the cast tells the compiler that writing them over a class
    // object is intended.
    std::memcpy(static_cast<void*>(&side.offer.items[size_t(added.slot)]), added.item.bytes, sizeof added.item.bytes);
    ShowNewOffer(side);
}

void CFPrivateTradeDlg::OnItemRemoved(CharId charId, int32_t slot)
{
    if (slot < 0 || slot >= kSlots)
        return;
    Side& side = SideOf(charId);
    // The slot is emptied in place and the others do not move up, because messages and orders name
    // an item by its slot.
    side.offer.items[size_t(slot)].Init();
    ShowNewOffer(side);
}

void CFPrivateTradeDlg::OnMoneyChanged(CharId charId, int64_t amount)
{
    Side& side = SideOf(charId);
    side.offer.money = amount;
    ShowNewOffer(side);
}

// An agreement that was on its way then was to the former offer: without the server's word it does not count.
void CFPrivateTradeDlg::ShowNewOffer(Side& side)
{
    // Agree sets hasAgreed at the click, but weAgree appears only in OnAgreeConfirmed. A click
    // still unconfirmed therefore falls back to false and the player can agree again, while a
    // confirmed one stays until ResetAgreement.
    hasAgreed = hasAgreed && weAgree->GetVisible();
    NoteChange();
    Draw(side);
}

void CFPrivateTradeDlg::Draw(Side& side)
{
    side.money->ClearText();
    if (side.offer.money > 0)
        SetMoney(side.money, side.offer.money, texts::GoldUnit.Get());
    // Rows and pictures share one index, and the row holds the slot. It has to be read before the
    // refill removes the rows; -1 stands for no choice.
    const CDUIListBoxItem* const chosen = side.names->GetItem(side.icons->GetSelectedIndex());
    const int64_t chosenSlot = chosen ? chosen->columns[0].userValue : -1;
    // Held in an optional so that the refill can end at reset(), before the rows are searched, and
    // not at the end of the function.
    std::optional<ListRefill> refill(std::in_place, *side.names);
    side.icons->RemoveAllItems();
    // Counts only what is shown. With items in slots 0 and 3, the pictures go to cells 0 and 1
    // while the rows carry the values 0 and 3.
    int32_t cell = 0;
    for (int32_t slot = 0; slot < kSlots; slot++)
    {
        const cltItem& item = side.offer.items[size_t(slot)];
        const std::u16string name = FullName(item);
        if (item.unique < 1 || name.empty())
            continue;
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(
            0, InterfaceText(685).With(u"itemname", name, u"$itemnum", int32_t(item.count)), slot);
        side.names->AddItem(row);
        SetItemAt(*side.icons, cell++, item);
    }
    refill.reset();
    side.icons->SetSelectedIndex(FindRow(*side.names, chosenSlot)); // the others may have moved up
    ShowFocus();
}

// --- Agreement -------------------------------------------------------------------------------------------------------

void CFPrivateTradeDlg::NoteChange()
{
    // Starts the wait anew. AddItem, RemoveItem and AddMoney call this before they queue, so the
    // player cannot agree at once to an offer that his own order is about to change.
    lastChange = pclClient->GetClock();
    agree->SetEnabled(false);
}

// The wait must be exceeded, not just reached: after a change at 5000, a clock of 6000 still fails
// and 6001 passes.
bool CFPrivateTradeDlg::MayAgree() const { return !hasAgreed && pclClient->GetClock() - lastChange > kAgreeDelay; }

void CFPrivateTradeDlg::Agree()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Start enables the button without asking MayAgree, so the wait is checked again at the click.
    if (!MayAgree() || !self || self->GetMaster().GetLife() < 1)
        return;
    Queue({ .code = PrivateTradeOrder::kAccept, .counts = { int16_t(changes) } });
    agree->SetEnabled(false);
    // Set before any confirmation, or Action would light the button again and a second click would
    // queue a second agreement.
    hasAgreed = true;
}

static void ShowState(CDUIStatic& state, bool partnerAgrees)
{
    constexpr Color neutral = 0xFFBEBEBE, agreed = 0xFF5A10A5;
    constexpr int32_t width = 94, height = 24;
    // The texture holds two pictures of 94 by 24, one above the other: rows 0 to 24 for neutral,
    // 24 to 48 for agreed.
    if (CDUIElement* const picture = state.GetElement(0))
        picture->textureRect = { 0, partnerAgrees ? height : 0, width, partnerAgrees ? 2 * height : height };
    state.SetTextColor(partnerAgrees ? agreed : neutral);
}

void CFPrivateTradeDlg::OnAgreeConfirmed()
{
    // Counts confirmations, partner's agreements and resets, not changes of the offers: both
    // agreeing and then a reset make 3.
    changes++;
    hasAgreed = true;
    agree->SetEnabled(false);
    weAgree->SetVisible(true);
}

void CFPrivateTradeDlg::OnPartnerAgreed()
{
    changes++;
    // The partner's agreement also starts the wait, so a player who has not agreed yet finds his
    // button dark for a moment.
    NoteChange();
    theyAgree->SetVisible(true);
    ShowState(*state, true);
}

void CFPrivateTradeDlg::ResetAgreement()
{
    // The count goes on instead of returning to 0, so an agreement sent before the reset carries a
    // lower number than one sent after it.
    changes++;
    hasAgreed = false;
    NoteChange();
    weAgree->SetVisible(false);
    theyAgree->SetVisible(false);
    ShowState(*state, false);
}

void CFPrivateTradeDlg::Action()
{
    if (isOpen && MayAgree())
        agree->SetEnabled(true);
    if (bag->IsVisible())
        bag->Action();
    // The box is filled only when the selection has changed; doing it on each run would overwrite
    // what the player types. It starts with the whole stack, which is also the limit for
    // LimitCount.
    if (const cltItem* const item = bag->TakeSelectionChanged() ? bag->GetPicked().Find() : nullptr)
    {
        maxCount = item->count;
        SetEditNumber(count, maxCount);
    }
}

// --- The own offer ---------------------------------------------------------------------------------------------------

TextId CFPrivateTradeDlg::FindRefusal(const cltItem& item, const ItemLocation& where) const
{
    // Items are compared by serial. One without a serial never counts as offered already, so
    // several of them can be added.
    const auto isOffered = [&](const cltItem& offered)
    { return offered.unique > 0 && offered.serial && offered.serial == item.serial; };
    // The first reason found is the one returned, and an empty id means that the item may be
    // offered. BoundQuietly lets an item through here even without the Tradeable flag.
    if (!pclLogic->GetItemManager().HasItemInfoFlag(item.unique, cltItemInfo::Tradeable) &&
        item.state != cltItem::BoundQuietly)
        return NotifyText(189);
    if (item.clientMark == 1)
        return texts::StillNeeded;
    if (IsItemHeld(where))
        return texts::InTrade;
    if (std::ranges::any_of(ours.offer.items, isOffered))
        return NotifyText(2028);
    return {};
}

void CFPrivateTradeDlg::AddItem()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltItem* const item = bag->GetPicked().Find();
    const int32_t amount = GetControlNumber(count);
    // A pick whose item has gone gets a message; no pick at all ends silently below.
    if (bag->GetPicked() && !item)
        return Tell(texts::ItemGone);
    if (!self || self->GetMaster().GetLife() < 1 || !item || amount < 1)
        return;
    if (const TextId why = FindRefusal(*item, bag->GetPicked().Where()); !why.IsNone())
        return Tell(why);
    NoteChange();
    // The amount is cut to the stack: 50 typed for a stack of 20 offers 20. The list gains its row
    // only with OnItemAdded.
    Queue({ .code = PrivateTradeOrder::kAddItem,
        .offered = bag->GetPicked(),
        .counts = { int16_t(std::min<int32_t>(amount, item->count)) },
        .item = *item });
}

void CFPrivateTradeDlg::SelectRow()
{
    // The row's index serves for the picture too, because Draw adds both in the same pass.
    ourIcons->SetSelectedIndex(ourNames->GetSelectedIndex());
    ShowFocus();
}

void CFPrivateTradeDlg::ShowFocus()
{
    const int32_t icon = ourIcons->GetSelectedIndex();
    focus->SetVisible(icon >= 0);
    // Without a selection the index is -1; the frame is then hidden, and cell 0 is used just to
    // keep the index valid.
    const Rect cell = ourIcons->GetCellRect(std::max(icon, 0));
    focus->SetLocation(cell.left, cell.top);
}

// The chosen picture, else the chosen line.
void CFPrivateTradeDlg::RemoveItem()
{
    const int32_t icon = ourIcons->GetSelectedIndex();
    const CDUIListBoxItem* const row = ourNames->GetItem(icon >= 0 ? icon : ourNames->GetSelectedIndex());
    if (!row)
        return;
    NoteChange();
    // Sends the slot stored in the row, not the row's index, which differs as soon as an earlier
    // slot is empty.
    Queue({ .code = PrivateTradeOrder::kClearList,
        .slots = { PrivateTradeRemove::Item, int16_t(row->columns[0].userValue) } });
    ourIcons->ClearSelection();
    focus->SetVisible(false);
}

void CFPrivateTradeDlg::AddMoney()
{
    // The widest limit is given here so that a sum above kMaxMoney reaches the check below and
    // gets a message.
    const int64_t amount = LimitNumber(money, INT64_MAX, true);
    if (amount < 1)
        return;
    if (amount > kMaxMoney)
        return void(pclClient->ShowNotifyMsg(
            MessageBoxText(400).Get(), MessageBoxText(920).With(u"$8money", kMaxMoney).c_str()));
    NoteChange();
    Queue({ .code = PrivateTradeOrder::kSetPrice, .money = amount });
    pclClient->ShowNotifyMsg(MessageBoxText(401).Get(), MessageBoxText(402).Get());
}

void CFPrivateTradeDlg::LimitCount() { LimitNumber(count, maxCount); }

void CFPrivateTradeDlg::LimitMoney()
{
    const cltCharClient* const self = FindOwnChar();
    // The limit is the smaller of the player's money and kMaxMoney, and 0 while the own character
    // is not found.
    LimitNumber(money, std::min(self ? self->GetMoney() : 0, kMaxMoney), true);
}

void CFPrivateTradeDlg::Chat() { pclClient->RequestSecretChat(partner, partnerName.c_str()); }
