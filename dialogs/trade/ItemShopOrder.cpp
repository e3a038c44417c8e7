/*
 * Takes an entry of the shop from a first look to the request that goes to the server.
 * OpenShopEntry hands the entry to one of three windows, each keeping a copy of its own; the
 * closer look passes it on to buying or giving, and those two share the arithmetic of
 * ShopOrderDialog. GoOn compares the cash with the sum, then hands the entry and a ShopOrder to
 * the confirmation, which alone sends the order. A window gets its entry before it is shown, and
 * the cash is read from the shop's own window each time, not kept here.
 */
#include "dialogs/trade/ItemShopOrder.h"

#include "dialogs/trade/CFItemShopDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/cltUrlManager.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIRadioButton.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemMallImages.h"
#include "ui/MsgBoxInfo.h"
#include "ui/cltDUIManager.h"

namespace
{
    // What the buyer has decided, apart from the entry itself. For a purchase the names stay
    // empty; SendOrder reads them only for a present.
    struct ShopOrder
    {
        bool isPresent = false;
        int32_t count = 1;
        std::u16string account, character; // who gets the present
    };

    // Lets OpenShopEntry fill whichever of the three windows it has opened through one call. The
    // confirmation isn't derived from it, since it needs an order beside the entry.
    class ShopEntryDialog : public CDialogInterface
    {
    public:
        virtual void SetEntry(const ShopEntry& newEntry) = 0;

    protected:
        void ShowPicture(CDUIImageStatic* picture) const { SetItemMallImage(entry.picture, picture); }

        // Each SetEntry assigns this before anything reads it; the picture, the sums and the order
        // all work from this copy.
        ShopEntry entry;
    };

    class CFItemShopDetailInfoDlg : public ShopEntryDialog
    {
    public:
        const DialogLayout& Layout() const override;
        void SetEntry(const ShopEntry& newEntry) override;

    private:
        // Serves both buttons, with the window fixed at compile time. The entry goes out as a
        // reference to this window's own member, so the hiding comes after the other window has
        // taken its copy.
        template <WindowId window>
        void Order()
        {
            OpenShopEntry(window, entry);
            Hide();
        }

        CDUIImageStatic* picture;
        CDUIStatic* price;
        CDUIColorStatic *name, *explanation;
        CDUIButton* give;
    };

    // Buying and giving: how many, and what that leaves.
    class ShopOrderDialog : public ShopEntryDialog
    {
    public:
        void SetEntry(const ShopEntry& newEntry) override;
        void ShowSum();
        void GoOn();
        void OpenChargePage() { pclClient->OpenWebPageById(kLinkCharge); }

    protected:
        void OnCreate() override;
        // The plain purchase; the present's window adds the receiver. It is called from GoOn, so
        // what changes in the window afterwards doesn't touch an order already being confirmed.
        virtual ShopOrder MakeOrder() const { return { .count = count }; }

        CDUIImageStatic* picture;
        CDUIStatic *name, *unitPrice, *sum, *cash, *left;
        CDUIComboBox* number;
        CDUIRadioButton* withCash;

    private:
        int32_t GetCash() const;
        // Widened before multiplying: 300,000,000 times 10 is 3,000,000,000, more than an int32_t
        // holds.
        int64_t GetSum() const { return int64_t(entry.price) * count; }

        // Follows the chosen number through ShowSum. GetSum and MakeOrder use this, not the box.
        int32_t count = 1;
    };

    class CFItemShopBuyDlg : public ShopOrderDialog
    {
    public:
        const DialogLayout& Layout() const override;
    };

    class CFItemShopPresentDlg : public ShopOrderDialog
    {
    public:
        const DialogLayout& Layout() const override;
        void SetEntry(const ShopEntry& newEntry) override;

    private:
        void OnCreate() override
        {
            otherMember->SetChecked(true);
            // The base has to run as well: it fills the box of numbers.
            ShopOrderDialog::OnCreate();
        }
        ShopOrder MakeOrder() const override;

        CDUIStatic* sender;
        CDUIEditBox *account, *character;
        CDUIRadioButton* otherMember;
    };

    // Keeps an entry and an order of its own, as the window they came from hides as soon as this
    // one is shown.
    class CFItemShopBuyConfirmDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Set(const ShopEntry& newEntry, ShopOrder newOrder);

    private:
        void SendOrder();

        CDUIStatic *name, *sum, *way, *question;
        ShopEntry entry;
        ShopOrder order;
    };
}

static std::u16string NameOf(const ShopEntry& entry) { return std::u16string(entry.name); }

static void ShowInFront(CDialogInterface& dialog)
{
    dialog.Show();
    pclClient->GetDUIManager().ActivateDialog(&dialog, false);
}

// Opens the window, or takes the one already open, and fills it anew. Buying hides giving and the
// other way round, and either closes a confirmation still standing, which would otherwise go on
// asking about the former order. The closer look leaves those as they are. If the window couldn't
// be had or is no ShopEntryDialog, the cast gives null and nothing is shown.
void OpenShopEntry(WindowId window, const ShopEntry& entry)
{
    if (window != kShopDetailDlg)
    {
        const WindowId other = window == kShopBuyDlg ? kShopPresentDlg : kShopBuyDlg;
        if (CDialogInterface* const open = pclClient->GetDialog(other))
            open->Hide();
        pclClient->CloseDialog(kShopConfirmDlg);
    }
    if (auto* const dialog = dynamic_cast<ShopEntryDialog*>(pclClient->GetOrOpenDialog(window)))
    {
        // Filled before it is shown; the other way round it would come up with the former entry.
        dialog->SetEntry(entry);
        ShowInFront(*dialog);
    }
}

void CloseShopOrders()
{
    for (const WindowId window : { kShopBuyDlg, kShopPresentDlg, kShopDetailDlg, kShopConfirmDlg })
        pclClient->CloseDialog(window);
}

// SendOrder leaves the confirmation standing, so it goes here, along with the window the caller
// names. Windows that aren't there are passed over.
void OnShopOrderDone(WindowId window)
{
    for (const WindowId done : { kShopConfirmDlg, window })
        if (CDialogInterface* const dialog = pclClient->GetDialog(done))
            dialog->Hide();
}

// --- A closer look ---------------------------------------------------------------------------------------------------

const DialogLayout& CFItemShopDetailInfoDlg::Layout() const
{
    using D = CFItemShopDetailInfoDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::picture>(6778, u"imagestatic_itemimg"),
        Bind<&D::price>(6779, u"statictext_itemprice"),
        Bind<&D::name>(6780, u"colorstatic_itemname"),
        Bind<&D::explanation>(6781, u"colorstatic_itemexplain"),
        Bind<&D::give>(6782, u"button_present", Click<&D::Order<kShopPresentDlg>>),
        Unnamed<CDUIButton>(6783, u"button_buy", Click<&D::Order<kShopBuyDlg>>),
        Unnamed<CDUIButton>(6784, u"button_preview", kHidden),
        Unnamed<CDUIButton>(6785, u"button_cancel", Click<&D::Hide>),
        On<&D::Hide>(kCloseButton),
    };
    // Starts hidden, as it has nothing to show until OpenShopEntry has called SetEntry.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemShop/DLG_ItemShopDetailInfo.ddf",
        .dialog = u"dialog_itemshopdetailinfo",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFItemShopDetailInfoDlg, kShopDetailDlg);

void CFItemShopDetailInfoDlg::SetEntry(const ShopEntry& newEntry)
{
    constexpr int32_t itCosts = 2019;
    entry = newEntry;
    ShowPicture(picture);
    price->SetText(InterfaceText(itCosts).With(u"$8itemmoney", entry.price));
    name->SetText(NameOf(entry));
    explanation->SetText(entry.explanation);
    // Set both ways, as the same window may have shown an entry before for which the answer was
    // another.
    give->SetVisible(entry.mayBeGiven);
}

// --- Buying and giving -----------------------------------------------------------------------------------------------

const DialogLayout& CFItemShopBuyDlg::Layout() const
{
    using D = CFItemShopBuyDlg;
    // The change handler on the number's box is what keeps count right: without it GoOn would
    // order the number chosen before.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6732, u"statictext_NONAME%d", Numbers{ 1, 5 }, kNoMouse),
        Bind<&D::picture>(6714, u"imagestatic_itemimg"),
        Unnamed<CDUIStatic>(6715, u"statictext_title"),
        Bind<&D::name>(6716, u"statictext_itemname"),
        Unnamed<CDUIStatic>(6717, u"statictext_textitemmoney"),
        Bind<&D::unitPrice>(6718, u"statictext_itemmoney", kLineRight),
        Unnamed<CDUIStatic>(6719, u"statictext_textitemnum"),
        Unnamed<CDUIStatic>(6720, u"statictext_textbuymoney"),
        Bind<&D::sum>(6721, u"statictext_buymoney", kLineRight),
        Unnamed<CDUIStatic>(6724, u"statictext_textmytulcoin"),
        Bind<&D::cash>(6725, u"statictext_mytulcoin", kLineRight),
        Unnamed<CDUIStatic>(6728, u"statictext_textaftermoney"),
        Bind<&D::left>(6729, u"statictext_aftermoney", kLineRight),
        Bind<&D::withCash>(6741, u"radiobutton_buytcoin"),
        Unnamed<CDUIButton>(6745, u"button_addtcoin", Click<&D::OpenChargePage>),
        Unnamed<CDUIButton>(6746, u"button_buy", Click<&D::GoOn>),
        Unnamed<CDUIButton>(6747, u"button_cancel", Click<&D::Hide>),
        Bind<&D::number>(6748, u"combobox_itemnum", Change<&D::ShowSum>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemShop/DLG_ItemShopBuy.ddf",
        .dialog = u"dialog_itemshopbuy",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFItemShopBuyDlg, kShopBuyDlg);

const DialogLayout& CFItemShopPresentDlg::Layout() const
{
    using D = CFItemShopPresentDlg;
    // ShopOrderDialog uses its labels, the number's box and withCash without asking whether they
    // are null, so this layout has to bind each of them, just as the one for buying does.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6732, u"statictext_NONAME%d", Numbers{ 1, 4 }, kNoMouse),
        Unnamed<CDUIStatic>(6763, u"statictext_textwhomember"),
        Unnamed<CDUIRadioButton>(6770, u"radiobutton_braxel"),
        Bind<&D::otherMember>(6771, u"radiobutton_tulvane"),
        Bind<&D::picture>(6749, u"imagestatic_itemimg"),
        Unnamed<CDUIStatic>(6750, u"statictext_title"),
        Bind<&D::name>(6751, u"statictext_itemname"),
        Unnamed<CDUIStatic>(6752, u"statictext_textitemmoney"),
        Bind<&D::unitPrice>(6753, u"statictext_itemmoney", kLineRight),
        Unnamed<CDUIStatic>(6754, u"statictext_textitemnum"),
        Unnamed<CDUIStatic>(6756, u"statictext_textmytulcoin"),
        Bind<&D::cash>(6757, u"statictext_mytulcoin", kLineRight),
        Unnamed<CDUIStatic>(6758, u"statictext_textbuymoney"),
        Bind<&D::sum>(6759, u"statictext_buymoney", kLineRight),
        Unnamed<CDUIStatic>(6760, u"statictext_textaftermoney"),
        Bind<&D::left>(6761, u"statictext_aftermoney", kLineRight),
        Unnamed<CDUIStatic>(6762, u"statictext_textsendpserson"),
        Unnamed<CDUIStatic>(6764, u"statictext_textreceiveid"),
        Unnamed<CDUIStatic>(6765, u"statictext_textreceivecharname"),
        Bind<&D::sender>(6766, u"statictext_sendperson"),
        Bind<&D::withCash>(6768, u"radiobutton_buytcoin"),
        Unnamed<CDUIButton>(6772, u"button_addtcoin", Click<&D::OpenChargePage>),
        Unnamed<CDUIButton>(6773, u"button_present", Click<&D::GoOn>),
        Unnamed<CDUIButton>(6774, u"button_cancel", Click<&D::Hide>),
        Bind<&D::account>(6775, u"editbox_receiveid"),
        Bind<&D::character>(6776, u"editbox_receivecharname"),
        Bind<&D::number>(6777, u"combobox_itemnum", Change<&D::ShowSum>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemShop/DLG_ItemShopPresent.ddf",
        .dialog = u"dialog_itemshoppresent",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFItemShopPresentDlg, kShopPresentDlg);

// The choices must be there before SetEntry selects the first of them. Each carries its number as
// data, because place and number part ways at the end: index 5 means 10 pieces.
void ShopOrderDialog::OnCreate()
{
    ScalePosition(*this);
    for (const int32_t choice : { 1, 2, 3, 4, 5, 10 })
        number->AddTextItem(Format(u"%d", choice), choice);
    withCash->SetChecked(true);
}

// The shop's window holds the balance. Without that window the cash counts as 0, and GoOn then
// refuses whatever costs something.
int32_t ShopOrderDialog::GetCash() const
{
    const auto* const shop = pclClient->GetDialog<CFItemShopDlg>();
    return shop ? shop->GetMyCash() : 0;
}

// Starts each entry at one piece, index 0. ShowSum is called outright, so count and the sums are
// right whether or not selecting from code reports a change.
void ShopOrderDialog::SetEntry(const ShopEntry& newEntry)
{
    entry = newEntry;
    ShowPicture(picture);
    name->SetText(NameOf(entry));
    unitPrice->SetText(GroupedNumber(entry.price));
    number->SetSelectedIndex(0);
    ShowSum();
}

// Takes over the chosen number, or 1 if there is none, and reckons everything from it. At a price
// of 300, 5 pieces come to 1,500; a cash of 2,000 leaves 500. With a cash of 1,000 the rest is
// -500, which is merely shown here; it is GoOn that refuses.
void ShopOrderDialog::ShowSum()
{
    const CDUIComboBoxItem* const chosen = number->GetSelectedItem();
    count = chosen ? int32_t(chosen->data) : 1;
    sum->SetText(GroupedNumber(GetSum()));
    cash->SetText(GroupedNumber(GetCash()));
    left->SetText(GroupedNumber(GetCash() - GetSum()));
}

// Cash equal to the sum is enough. Too little brings a notice and has the shop ask for the balance
// again, so that a later try can compare with a newer one; otherwise the order goes to the
// confirmation. The window hides in both cases, so who was too poor opens the entry again.
void ShopOrderDialog::GoOn()
{
    constexpr int32_t tooPoor = 832;
    if (GetCash() < GetSum())
    {
        MsgBoxInfo notice;
        notice.Set(this, u"", MessageBoxText(tooPoor).Get(), MsgBoxInfo::kOk, 0);
        pclClient->ShowMsgBox(notice);
        if (auto* const shop = pclClient->GetDialog<CFItemShopDlg>())
            shop->AskForCash(); // he may have charged some on the page, or does so now
    }
    else if (auto* const last = dynamic_cast<CFItemShopBuyConfirmDlg*>(pclClient->GetOrOpenDialog(kShopConfirmDlg)))
    {
        // MakeOrder is virtual: from the present's window it brings the receiver's account and
        // character as they stand now.
        last->Set(entry, MakeOrder());
        ShowInFront(*last);
    }
    Hide();
}

// The base fills what both windows share. The receiver is emptied, so names typed for an earlier
// entry don't carry over to this one. Without an own person the sender stays blank.
void CFItemShopPresentDlg::SetEntry(const ShopEntry& newEntry)
{
    ShopOrderDialog::SetEntry(newEntry);
    account->ClearText();
    character->ClearText();
    sender->SetText(FindOwnPerson() ? FindOwnPerson()->GetName() : u"");
}

// Starts from the base's order, which carries the count, and adds the receiver. isPresent is what
// later turns both the question and the request to giving.
ShopOrder CFItemShopPresentDlg::MakeOrder() const
{
    ShopOrder order = ShopOrderDialog::MakeOrder();
    order.isPresent = true;
    order.account = account->GetText();
    order.character = character->GetText();
    return order;
}

// --- The last question -----------------------------------------------------------------------------------------------

const DialogLayout& CFItemShopBuyConfirmDlg::Layout() const
{
    using D = CFItemShopBuyConfirmDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::name>(6786, u"statictext_itemname", kLineCentre),
        Bind<&D::sum>(6787, u"statictext_buymoney", kLineCentre),
        Bind<&D::way>(6788, u"statictext_buymode", kLineCentre),
        Bind<&D::question>(6789, u"statictext_textbuy", kLineCentre),
        Unnamed<CDUIStatic>(6790, u"statictext_textmessage", kLineCentre),
        Unnamed<CDUIButton>(6791, u"button_buy", Click<&D::SendOrder>),
        Unnamed<CDUIButton>(6792, u"button_cancel", Click<&D::CloseDialog>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemShop/DLG_ItemShopBuyConFirm.ddf",
        .dialog = u"dialog_itemshopbuyconfirm",
        .controls = controls,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFItemShopBuyConfirmDlg, kShopConfirmDlg);

// The texts are made from the same copies that SendOrder sends, so what is read and what is
// ordered agree. The sum is reckoned again in 64 bits, from the order's count and not from the
// former window: 300 times 5 gives 1,500.
void CFItemShopBuyConfirmDlg::Set(const ShopEntry& newEntry, ShopOrder newOrder)
{
    constexpr int32_t things = 2018, together = 2019, paidWith = 2020, withCash = 2023, buyThem = 2016, giveThem = 2021;
    entry = newEntry;
    order = std::move(newOrder);
    name->SetText(InterfaceText(things).With(u"itemname", NameOf(entry).c_str(), u"$itemnum", order.count));
    sum->SetText(InterfaceText(together).With(u"$8itemmoney", int64_t(entry.price) * order.count));
    way->SetText(InterfaceText(paidWith).With(u"buycheck", InterfaceText(withCash).Get()));
    question->SetText(InterfaceText(order.isPresent ? giveThem : buyThem).Get());
}

// Sends one of two requests. Both carry the product, the count, the name and the price that was
// shown; only the purchase has the second price, only the present the receiver. The window isn't
// hidden here, OnShopOrderDone does that.
void CFItemShopBuyConfirmDlg::SendOrder()
{
    if (order.isPresent)
    {
        ShopPresent present{ .product = entry.product, .count = order.count, .price = entry.price };
        present.account = order.account;
        present.character = order.character;
        present.name = NameOf(entry);
        Send(GAMEMSG_REQUEST_ITEMMALL_GIFTITEM, present);
        return;
    }
    ItemShopPurchase purchase{
        .product = entry.product, .count = order.count, .price = entry.price, .secondPrice = entry.secondPrice
    };
    purchase.name = NameOf(entry);
    Send(GAMEMSG_REQUEST_ITEMMALL_BUYITEM, purchase);
}
