/*
 * Puts together a present of money, an item and a letter, and sends it to the owner of the house.
 * TakeItemFromInventory takes over what is picked in the bag, ShowFee follows the money typed, and
 * Action rebuilds the length and the summary at each pass. Confirm checks it all, asks the player
 * and sends from the answer. The text of itemName doubles as the sign that an item goes along, so
 * it must be emptied whenever the pick is dropped.
 */
#include "dialogs/housing/CFHousePostBoxSendDlg.h"

#include "base/Strings.h"
#include "core/Format.h"
#include "dialogs/community/PostMarks.h"
#include "dialogs/item/CFSolInven.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/cltItem.h"
#include "net/records/PostOffice.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

// Both limits are themselves allowed: 1,000 and 50,000,000,000 pass, 999 doesn't.
static constexpr int64_t kMinMoney = 1'000, kMaxMoney = 50'000'000'000;
// The amount is divided by kFeeShare, so the fee is one hundredth of it.
static constexpr int32_t kFeeShare = 100, kMaxText = 255;

const DialogLayout& CFHousePostBoxSendDlg::Layout() const
{
    using D = CFHousePostBoxSendDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(11847, u"imagestatic_BG", kNoMouse),
        Unnamed<CDUIImageStatic>(11848, u"imagestatic_EditboxBG", kNoMouse),
        Bind<&D::item>(11849, u"listview_item", kNoMouse),
        Unnamed<CDUIStatic>(11850, u"statictext_InformMoney"),
        Bind<&D::fee>(11851, u"statictext_Fee"),
        Unnamed<CDUIStatic>(11852, u"statictext_gold1"),
        Unnamed<CDUIStatic>(11853, u"statictext_informItem"),
        Unnamed<CDUIStatic>(11854, u"statictext_itemUnit"),
        Unnamed<CDUIStatic>(11855, u"statictext_informContent"),
        Bind<&D::length>(11856, u"statictext_contentSize"),
        Bind<&D::count>(11858, u"editbox_itemNum", kDigits),
        Bind<&D::money>(11857, u"imeedit_transferAmount", kDigits, Change<&D::ShowFee>),
        Bind<&D::letter>(11861, u"imeedit_letterText"),
        Unnamed<CDUIButton>(11862, u"button_send", Click<&D::Confirm>),
        Bind<&D::itemName>(11859, u"colorstatic_itemName"),
        Bind<&D::summary>(11860, u"colorstatic_letterContent"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HousePostBoxDlg/DLG_HousePostBox_Send.ddf",
        .dialog = u"childDialog_SendPresent",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFHousePostBoxSendDlg::OnCreate() { letter->SetMaxLength(kMaxText); }

void CFHousePostBoxSendDlg::TakeItemFromInventory(const CFSolInven& bag)
{
    // Taken over even when nothing is picked; name, picture and count are then emptied along with
    // it.
    picked = bag.GetPicked();
    const cltItem* const thing = picked.Find();
    const std::u16string name = thing ? FullName(*thing) : std::u16string();
    item->RemoveAllItems();
    // An item without a name isn't drawn, since an empty name means no item to Action and Confirm.
    if (!name.empty())
        SetItemInfoToListView(item, thing);
    itemName->SetText(name);
    // Proposes the whole stack; the player can type less.
    SetEditNumber(count, thing ? thing->count : 0);
}

void CFHousePostBoxSendDlg::ShowFee()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Held to the money the player has, and 0 while there is no own character.
    const int64_t amount = self ? LimitNumber(money, self->GetMoney()) : 0;
    // Whole division drops the rest: 12,345 gives a fee of 123, and anything under 100 gives 0.
    fee->SetText(InterfaceText(1139).WithValues(amount / kFeeShare));
}

// What goes with the letter.
void CFHousePostBoxSendDlg::Action()
{
    constexpr int32_t kLongest = kMaxText + 1;
    length->SetText(InterfaceText(1800).With(
        u"$curlen", int32_t(std::u16string_view(letter->GetText()).size()), u"$maxlen", kLongest));
    std::u16string text;
    // Starts at 0, so an empty field adds no line about money.
    int64_t amount = 0;
    if (ParseInt64Text(money->GetText(), amount); amount > 0)
        text = u"\r\n" + InterfaceText(1801).With(u"sendmoney", GroupedNumber(amount), u"hanmoney",
                             SpelledAmount(amount), u"sendfee", GroupedNumber(amount / kFeeShare));
    // The count is read from its field at each pass, so the summary follows what is typed there.
    if (*itemName->GetText())
        text += u"\r\n" + texts::ItemTimes.With(u"itemname", itemName->GetText(), u"$itemnum", GetControlNumber(count));
    // Action runs again and again, so the control is touched only when the text has really
    // changed.
    if (text != summary->GetText())
        summary->SetText(text);
}

void CFHousePostBoxSendDlg::Confirm()
{
    constexpr int32_t kTitle = 1080, kToHouse = 15;
    // A copy, so that the question and the later request name the same owner.
    const std::u16string owner(House().GetInfo().ownerName);
    if (!MayWriteTo(owner.c_str()))
        return;
    const auto refuse = [](const std::u16string& why)
    { pclClient->ShowNotifyMsg(MessageBoxText(kTitle).Get(), why.c_str()); };
    // The item is looked up again, because it may have left its place since it was picked. A name
    // without an item behind it is refused, whereas no name at all just means a present without an
    // item.
    const cltItem* const thing = *itemName->GetText() ? picked.Find() : nullptr;
    if (*itemName->GetText() && !thing)
        return refuse(MessageBoxText(301).Get());
    const int32_t number = thing ? GetControlNumber(count) : 0;
    int64_t amount = 0;
    ParseInt64Text(money->GetText(), amount);
    // Of a stack of 20, 1 to 20 can go; 0 and 21 are refused.
    if (thing && (number < 1 || number > thing->count))
        return refuse(MessageBoxText(302).Get());
    // An empty field is fine and sends no money, but a number typed must reach the minimum, so a
    // typed 0 is refused too.
    if (*money->GetText() && amount < kMinMoney)
        return refuse(MessageBoxText(306).Get());
    if (amount > kMaxMoney)
        return refuse(NotifyText(1064).WithValues(kMaxMoney));
    const PickedItem sent = thing ? picked.Take(number) : PickedItem();
    // Everything is captured by value: the request carries what the player was asked about, even
    // if the fields change while the question is open. The text is cut to 255 characters here.
    const auto send =
        [this, sent, amount, owner, text = std::u16string(std::u16string_view(letter->GetText()).substr(0, kMaxText))]
    {
        if (!MayWriteTo(owner.c_str())) // his strength may have gone into something else
            return;
        PostSendRequest request{ .money = amount, .group = kToHouse, .server = pclClient->GetOwnServer() };
        request.name = owner;
        request.message = text;
        // Without an item the item fields of the request keep their defaults, and money and text
        // go alone.
        if (const ItemEntry entry = sent.GetEntry(); !entry.item.IsEmpty())
        {
            request.owner = sent.GetOwner();
            request.position = sent;
            request.unique = entry.item.unique;
            request.count = entry.item.count;
        }
        Send(request);
        // Only the item part is emptied after sending; the money and the letter stay in their
        // fields.
        picked = {};
        item->RemoveAllItems();
        itemName->SetText(u"");
        SetEditNumber(count, 0);
    };
    const std::u16string question = MessageBoxText(1079).With(u"recvname", owner);
    // With an item, the question is handed that item as well.
    if (sent)
        AskAbout(MessageBoxText(kTitle), question, send, sent);
    else
        AskAbout(MessageBoxText(kTitle), question, send);
}
