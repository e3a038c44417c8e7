// Talvesse takes books for others: those of a series in tens, any other one at a time.
#include "core/WindowIds.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/item/ItemWorkDialog.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"

#include <algorithm>

// The lot in which series books go: the least that is taken, and the step for larger numbers.
static constexpr int32_t kTen = 10;

// The desk where a picked book is judged and exchanged. OfferBook decides whether the book is
// taken and sets the first count, Type and Action turn typed numbers into whole tens, AskExchange
// puts the question, and Exchange checks again and sends the request. book, offer and count
// describe one offer together: ResetOffer clears all three, and OfferBook fills them once a book
// has passed its checks.
class CFBookExchange : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 237 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void OfferBook(const PickedItem& offered);

private:
    // A price of 0 means the book is not taken at all. A price without accepted means it is of the
    // right kind but there is nothing to give for it. For a series book the price is for ten,
    // otherwise for the one book.
    struct Offer // what he gives for a book
    {
        int32_t result = 0; // 0: the book goes one at a time
        int64_t price = 0;
        bool accepted = false;
    };

    static Offer OfferFor(const cltItem& item);
    void ResetOffer(int32_t said);
    void Type();
    void AskExchange();
    void Exchange(const PickedItem& given, int64_t cost, bool isSingle);
    int64_t Price() const;

    CDUIColorStatic* words;
    CDUIEditBox* number;
    CDUIListView* icon;
    CDUIStatic *name, *numberLabel;
    CDUIButton* exchange;
    PickedItem book;
    Offer offer;
    int32_t count = 0;
    // When the number was last changed; 0 means no typing waits to be dealt with.
    uint32_t typedAt = 0;
};

// The outer window, with the player's bag and the exchange desk as its children. It does no
// exchanging itself: its Action hands a newly picked item from the bag to the desk.
class CFItemExchangeBookDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kItemExchangeBookWindow;

    const DialogLayout& Layout() const override;
    void Action() override;

private:
    void OnCreate() override;
    void ShowHelp() { ShowGameHelper(405); }

    CDUIStatic *bagPlace, *childPlace;
    CFSolInven* bag = nullptr;
    CFBookExchange* desk = nullptr;
};

// --- The window ------------------------------------------------------------------------------------------------------

const DialogLayout& CFItemExchangeBookDlg::Layout() const
{
    using D = CFItemExchangeBookDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(1264, u"imagestatic_titleBack", kNoMouse),
        Unnamed<CDUIStatic>(1258, u"statictext_title"),
        Bind<&D::bagPlace>(1262, u"statictext_solinven", kNoMouse),
        Bind<&D::childPlace>(1261, u"statictext_childdlgpos", kNoMouse),
        On<&D::ShowHelp>(1260),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemExchangeBook/DLG_ItemExchangeBook.ddf",
        .dialog = u"dialog_itemexchangebook",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .until = Moment::Talk };
    return layout;
}
REGISTER_DIALOG(CFItemExchangeBookDlg, CFItemExchangeBookDlg::kId);

void CFItemExchangeBookDlg::OnCreate()
{
    desk = CreateChild<CFBookExchange>();
    // The static control serves as a marker in the layout, so the child's place follows the dialog
    // file and not a number here.
    desk->SetPosition(childPlace->GetX(), childPlace->GetY());
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, false);
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    OpenNpcTalk(kId, KindIndexHash::FindIndex("KIND_TALVESSE"));
}

void CFItemExchangeBookDlg::Action()
{
    // The bag goes first, so that a pick it notices reaches the desk in the same tick.
    bag->Action();
    // A selection that has become empty is passed over, and the desk keeps its last offer.
    if (bag->TakeSelectionChanged() && bag->GetPicked().IsThere())
        desk->OfferBook(bag->GetPicked());
    desk->Action();
}

// --- The books -------------------------------------------------------------------------------------------------------

const DialogLayout& CFBookExchange::Layout() const
{
    using D = CFBookExchange;
    static constexpr const char16_t* backs[] = { u"chatBack", u"imageBack", u"editBack", u"nameBack", u"line",
        u"countBack" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(4246, u"statictext_npcname", NpcText(306)),
        Bind<&D::words>(4247, u"editbox_chat", NpcText(309)),
        Unnamed<CDUIStatic>(4248, u"statictext_iteminven"),
        Bind<&D::icon>(4249, u"listview_inven"),
        Unnamed<CDUIStatic>(4250, u"statictext_itemname"),
        Bind<&D::name>(4251, u"statictext_bookname", kLineLeft),
        Bind<&D::exchange>(4252, u"button_exchange", kDisabled, Click<&D::AskExchange>),
        Bind<&D::number>(4253, u"editbox_exchangenum", kDigits, kHidden, Change<&D::Type>),
        Bind<&D::numberLabel>(4254, u"statictext_itemnum", kHidden),
        Unnamed<CDUIImageStatic>(4255, u"imagestatic_%s", Each{ backs }, kNoMouse),
        Unnamed<CDUIStatic>(4261, u"statictext_countTitle"),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemExchangeBook/DLG_BookExchangeDlg.ddf",
        .dialog = u"dialog_BookExchangeDlg",
        .controls = controls };
    return layout;
}

// Works out the terms for a book without touching the desk, so OfferBook can look at them before
// it changes anything.
CFBookExchange::Offer CFBookExchange::OfferFor(const cltItem& item)
{
    constexpr int32_t byGroup = 30, bySeries = 34, takenInExchange = 9;
    constexpr struct
    {
        int32_t book;
        int64_t price;
    } prices[] = { { 19901, 1000 }, { 19903, 100'000 }, { 19904, 1'000'000 } };
    const cltItemInfo* const info = FindItemInfo(item);
    // The default offer has a price of 0, which OfferBook reads as a refusal.
    if (!info || info->GetClass() != ItemClass::Book || info->GetClassValue(takenInExchange) != 1)
        return {};
    // These terms hold for a book outside the two series kinds: one at a time for 1000, with no
    // result named.
    Offer offer{ .result = 0, .price = 1000, .accepted = true };
    if (info->GetKind() != byGroup && info->GetKind() != bySeries)
        return offer;
    const cltItemManagerClient& items = pclClient->GetItemManager();
    offer.result =
        info->GetKind() == byGroup ? items.GetBoxOfFoodItem(item.unique) : items.GetBoxOfBookItem(item.unique);
    offer.price = 10'000;
    // A series book without a box to give keeps its price but is not accepted, which leads to a
    // different answer from the refusal above.
    offer.accepted = offer.result > 0;
    // The table is searched by what is given, not by the book handed in: a result of 19903 costs
    // 100,000 for ten books, and a result not listed keeps 10,000.
    for (const auto& each : prices)
        if (each.book == offer.result)
            offer.price = each.price;
    return offer;
}

REGISTER_DIALOG(CFBookExchange, CFBookExchange::kId);

// count is in whole tens for series books, so the division loses nothing: 30 books at 10,000 make
// 3 lots and cost 30,000. A single book costs its price as it stands.
int64_t CFBookExchange::Price() const { return offer.result ? count / kTen * offer.price : offer.price; }

// Empties the desk and has the NPC say the given text. With offer cleared, a typing time still
// waiting has no effect on count, as Action stops at a result of 0.
void CFBookExchange::ResetOffer(int32_t said)
{
    book = {};
    offer = {};
    count = 0;
    words->SetText(NpcText(said).Get());
    icon->RemoveAllItems();
    name->SetText(u"");
    number->SetVisible(false);
    numberLabel->SetVisible(false);
    exchange->SetEnabled(false);
}

void CFBookExchange::OfferBook(const PickedItem& offered)
{
    constexpr int32_t notThis = 308, one = 310, tens = 1102, tooFew = 725, nothingForIt = 726;
    // A copy, because its count is changed further down for the icon and the bag's own entry must
    // keep the real one.
    cltItem shown = offered.GetEntry().item;
    const std::u16string& title = ItemName(shown);
    // Checked before the reset, so picking a held item leaves the earlier offer standing.
    if (IsItemHeld(offered.Where()))
        return Tell(texts::InTrade);
    const Offer found = OfferFor(shown);
    // The refusal is set first; the branches below replace the words when there is something else
    // to say.
    ResetOffer(notThis);
    if (!found.price)
        return;
    name->SetText(title);
    if (!found.accepted)
        return void(words->SetText(NpcText(nothingForIt).With(u"bookname", title)));
    // With fewer than ten, the name and the words are shown, but book stays empty and the exchange
    // button disabled.
    if (found.result && shown.count < kTen)
    {
        Tell(NotifyText(607));
        words->SetText(NpcText(tooFew).Get());
        return;
    }
    // From here on the book is taken. A series book starts at ten and gets the number field; any
    // other is fixed at one, and the field stays hidden.
    book = offered;
    offer = found;
    count = offer.result ? kTen : 1;
    exchange->SetEnabled(true);
    number->SetVisible(offer.result != 0);
    numberLabel->SetVisible(offer.result != 0);
    SetEditNumber(number, count);
    // The icon shows how many are offered, not how many lie in the bag.
    shown.count = int16_t(count);
    SetItemInfoToListView(icon, &shown);
    if (offer.result)
        words->SetText(NpcText(tens).With(u"bookname1", title, u"bookname2", ItemName({ offer.result }),
            u"exchangemoney", GroupedNumber(offer.price)));
    else
        words->SetText(NpcText(one).Get());
}

// Notes the time and nothing more; each further change puts off the rounding in Action.
void CFBookExchange::Type() { typedAt = pclClient->GetClock(); }

// The player types in peace; then the number becomes whole tens.
void CFBookExchange::Action()
{
    constexpr uint32_t pause = 300;
    if (!typedAt || pclClient->GetClock() - typedAt < pause)
        return;
    // Cleared before the work, so one pause in typing is dealt with once.
    typedAt = 0;
    // Held to what the stack has, then cut down to whole tens: 47 typed with 35 in the stack gives
    // 35 and then 30. A result under ten leaves count as it was.
    const int32_t typed = std::min<int32_t>(GetControlNumber(number), book.GetEntry().item.count) / kTen * kTen;
    if (!offer.result || typed < kTen)
        return;
    count = typed;
    if (GetControlNumber(number) != count)
        SetEditNumber(number, count);
    typedAt = 0; // that was no typing
}

void CFBookExchange::AskExchange()
{
    // Narrows the pick to the number offered. An empty desk ends this silently, while a book that
    // has gone since it was offered gets a message.
    const PickedItem given = book.Take(count);
    if (!book)
        return;
    if (!given.IsThere())
        return Tell(texts::ItemGone);
    if (IsItemHeld(given.Where()))
        return Tell(texts::InTrade);
    const std::u16string& title = ItemName(*given.Find());
    const std::u16string price = GroupedNumber(Price());
    const std::u16string question =
        offer.result ? MessageBoxText(572).With(u"bookname", title, u"$booknum", count, u"exchangemoney", price)
                     : MessageBoxText(135).With(u"bookname", title, u"exchangemoney", price);
    AskAbout(
        MessageBoxText(136), question,
        [this, given, cost = Price(), isSingle = !offer.result] { Exchange(given, cost, isSingle); }, given);
}

void CFBookExchange::Exchange(const PickedItem& given, int64_t cost, bool isSingle)
{
    const cltCharClient* const self = FindOwnChar();
    const cltPersonInfoChild* const person = FindOwnPerson();
    uint8_t container;
    int16_t position;
    // Time has passed since the question, so the book and the player are looked up again before
    // anything is sent.
    if (!given.IsThere() || !self || !person)
        return;
    if (self->GetMoney() < cost)
        return Tell(NotifyText(236));
    // A book that goes singly needs a free slot; a series exchange is sent without this check.
    // container and position merely take the slot found, and just the yes or no is used.
    if (isSingle && !person->FindFreeMasterSlot(container, position))
        return Tell(NotifyText(684));
    // The request names the bag entry alone. The cost was for the check above and is not sent.
    Send(GAMEMSG_REQUEST_BOOKEXCHANGE, BagEntry(given));
    // Clears the desk right after sending, so the same offer can't be confirmed from it again; the
    // words are those the window opened with.
    ResetOffer(309);
}
