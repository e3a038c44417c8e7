// Who gives mounts away gets riding points for them, and who gives jewellery away, points for deposits. Two villagers
// do it, each in his own words.
#include "core/WindowIds.h"
#include "dialogs/item/CFSolInven.h"
#include "dialogs/item/ItemWorkDialog.h"
#include "dialogs/world/NpcTalk.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/ExchangePoints.h"
#include "net/records/PointExchange.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"
#include "ui/ItemFillers.h"

namespace
{
    // What differs between the two keepers: their texts, the token that stands for the item in the
    // question, and the counter that is shown. The dialog's code is the same for both.
    struct Offer
    {
        const char* keeper;
        TextId title, name, words, itemLabel; // no label: that of the layout
        TextId questionTitle, question;
        const char16_t* itemToken;
        cltPersonInfo::Counter counter;
    };
    // The jewellery offer must stay second: GetOffer uses a comparison as the index, so
    // kForJewellery gives 1 and any other create value 0.
    constexpr Offer kOffers[] = {
        { "KIND_AHAMMAD", NpcText(891), NpcText(892), NpcText(893), {}, MessageBoxText(669), MessageBoxText(668),
            u"itemname", cltPersonInfo::Riding },
        { "KIND_RICHCAT", InterfaceText(4213), InterfaceText(4214), NpcText(1714), InterfaceText(4215),
            InterfaceText(4213), MessageBoxText(1101), u"Itemname", cltPersonInfo::Deposit },
    };
}

class CFRidingPointDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kRidingPointWindow;

    const DialogLayout& Layout() const override;
    void OnInventoryPick() override { SelectItem(); }
    void Refresh() override { ShowPoints(); }
    void Action() override;

private:
    void OnCreate() override;
    void SelectItem();
    void PickNext();
    void Offered(const ItemEntry& entry);
    void ResetSelection();
    void LimitCount();
    void ShowCount(cltItem item);
    void ShowPoints();
    void AskExchange();
    const Offer& GetOffer() const { return kOffers[GetCreateValue() == kForJewellery]; }
    // Treated as the points for one piece; ShowCount multiplies them by the count.
    int32_t PointsFor(const cltItem& item) const { return GetExchangePoints(item, ExchangeMode(GetCreateValue())); }

    CDUIStatic *title, *bagPlace, *itemLabel, *itemName, *itemPoints, *ownPoints;
    CDUIEditBox *keeper, *words, *number;
    CDUIListView* icon;
    CDUIButton* exchange;
    CFSolInven* bag = nullptr;
    PickedItem chosen;
    // 0 while nothing is chosen, else the whole stack until the player types another number.
    int32_t count = 0;
    // A member so that PickNextItem gets the result of the previous click back.
    ItemSearchResult lastPick;
};

const DialogLayout& CFRidingPointDlg::Layout() const
{
    using D = CFRidingPointDlg;
    static constexpr const char16_t* backs[] = { u"npcname", u"chat", u"inven" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(5961, u"imagestatic_%s", Each{ backs }, kNoMouse),
        Bind<&D::title>(6, u"statictext_title", kLineCentre),
        Bind<&D::keeper>(5946, u"editbox_npcname"),
        Bind<&D::words>(5947, u"editbox_chat"),
        Bind<&D::bagPlace>(5948, u"statictext_iteminven", kNoMouse),
        Bind<&D::icon>(5949, u"listview_inven"),
        Bind<&D::itemLabel>(5950, u"statictext_Ridingnametitle", DT_RIGHT | DT_VCENTER),
        Bind<&D::itemName>(5951, u"statictext_Ridingname", kLineLeft),
        Bind<&D::exchange>(5952, u"button_exchange", kDisabled, Click<&D::AskExchange>),
        Unnamed<CDUIImageStatic>(7, u"imagestatic_itemnum", kNoMouse),
        Bind<&D::number>(5953, u"editbox_exchangenum", kDigits, Change<&D::LimitCount>),
        Unnamed<CDUIStatic>(5954, u"statictext_num", DT_RIGHT | DT_VCENTER),
        Unnamed<CDUIStatic>(5955, u"statictext_Ridingnumtitle", DT_RIGHT | DT_VCENTER),
        Unnamed<CDUIStatic>(5956, u"statictext_pointtitle", DT_RIGHT | DT_VCENTER),
        Bind<&D::itemPoints>(5957, u"statictext_Ridingpoint"),
        Unnamed<CDUIButton>(5958, u"button_autoinput", Click<&D::PickNext>),
        Unnamed<CDUIStatic>(5959, u"statictext_holdpointtitle", DT_RIGHT | DT_VCENTER),
        Bind<&D::ownPoints>(5960, u"statictext_holdRidingpoint"),
        On<&D::CloseNpcTalkDialog>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RidingPoint/DLG_RidingPoint.ddf",
        .dialog = u"dialog_Ridingpoint",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFRidingPointDlg, CFRidingPointDlg::kId);

void CFRidingPointDlg::OnCreate()
{
    const Offer& offer = GetOffer();
    for (CDUIEditBox* const box : { keeper, words })
        box->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    title->SetText(offer.title.Get());
    keeper->SetText(offer.name.Get());
    if (!offer.itemLabel.IsNone())
        itemLabel->SetText(offer.itemLabel.Get());
    bag = CreateChild<CFSolInven>();
    bag->SetEmbedding(true, false);
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    PlaceAsTalk(*this);
    OpenNpcTalk(kId, KindIndexHash::FindIndex(offer.keeper));
    // Has to follow the making of the bag, since it also turns the bag to its first page.
    ResetSelection();
    ShowPoints();
}

void CFRidingPointDlg::Action()
{
    // The embedded bag gets its timed work from this dialog, every 200 ms. The points are written
    // each time too, so a changed counter appears without a call from elsewhere.
    bag->Action();
    ShowPoints();
}

void CFRidingPointDlg::ShowPoints()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    ownPoints->SetText(GroupedNumber(self ? self->GetPointCounter(GetOffer().counter) : 0));
}

// --- What he would take ----------------------------------------------------------------------------------------------

void CFRidingPointDlg::ResetSelection()
{
    // With chosen empty, LimitCount finds no item and returns, whatever happens to the number box.
    // The exchange button stays off until Offered turns it on.
    chosen = {};
    count = 0;
    words->SetText(GetOffer().words.Get());
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ itemName, itemPoints, number })
        control->SetCaptionText(u"");
    icon->RemoveAllItems();
    exchange->SetEnabled(false);
    bag->SetBagPage(0);
}

// Sorts a pick into four cases: an empty slot changes nothing, a held item only brings a notice
// and keeps the earlier choice, an item worth points is offered, and one worth none clears the
// choice and changes the keeper's words.
void CFRidingPointDlg::SelectItem()
{
    constexpr int32_t onSale = 1114, notThis = 895;
    const ItemEntry entry = bag->GetPicked().GetEntry();
    if (entry.item.IsEmpty())
        return;
    if (IsItemHeld(bag->GetPicked().Where()))
        return Tell(NotifyText(onSale));
    if (PointsFor(entry.item) > 0 && entry.item.count > 0)
        return Offered(entry);
    ResetSelection();
    // After ResetSelection, which would otherwise put the usual words over the refusal.
    words->SetText(NpcText(notThis).Get());
}

void CFRidingPointDlg::Offered(const ItemEntry& entry)
{
    chosen = PickedItem(entry);
    // The whole stack is proposed, and it has to be stored before ShowCount multiplies by it.
    count = entry.item.count;
    words->SetText(GetOffer().words.Get()); // the last one may have been refused
    itemName->SetText(ItemName(entry.item));
    SetEditNumber(number, count);
    ShowCount(entry.item);
    exchange->SetEnabled(true);
}

void CFRidingPointDlg::ShowCount(cltItem item)
{
    // Widened before the multiplication: 50,000 points for each of 50,000 pieces make
    // 2,500,000,000, more than an int32_t holds.
    itemPoints->SetText(GroupedNumber(int64_t(PointsFor(item)) * count));
    ClampToTenThousand(item, count);
    // item was taken by value, so changing it for the icon leaves the bag's own item alone.
    SetItemInfoToListView(icon, &item);
}

void CFRidingPointDlg::PickNext()
{
    // The function answers whether an item will do: false passes over one that is held or worth no
    // points, true follows once the bag shows the item and it has been offered.
    PickNextItem(lastPick, {}, 0,
        [this](const ItemEntry& entry)
        {
            if (PointsFor(entry.item) < 1 || IsItemHeld(ItemLocation::Make(0, entry.member, entry.slot, 0)))
                return false;
            // Nobody clicked in the bag on this path, so its page and selected slot are set here
            // to match the choice.
            bag->ShowPageOfPosition(entry.slot);
            bag->SetSelectedSlot(entry.slot);
            Offered(entry);
            return true;
        });
}

void CFRidingPointDlg::LimitCount()
{
    const cltItem* const item = chosen.Find();
    // The limit is what lies in the slot now, or 0 if the item has gone.
    const auto typed = int32_t(LimitNumber(number, item ? item->count : 0));
    // A number below 1 leaves the old count standing, and an exchange asked for at that moment
    // uses that count.
    if (!item || typed < 1)
        return;
    count = typed;
    ShowCount(*item);
}

// --- The exchange ----------------------------------------------------------------------------------------------------

void CFRidingPointDlg::AskExchange()
{
    const Offer& offer = GetOffer();
    const PickedItem given = chosen.Take(count);
    // The item may have left its slot since it was chosen; then the choice is cleared and no
    // question is asked.
    if (!given.IsThere())
        return ResetSelection();
    // The item and the count are captured by value, so a yes concerns what was asked about even if
    // the selection has changed while the question was open.
    AskAbout(
        offer.questionTitle, offer.question.With(offer.itemToken, ItemName(*given.Find())),
        [this, given, pieces = count]
        {
            // The points on display are not part of the request; it says only what is given and in
            // which mode. The selection is cleared right after sending, without waiting for a
            // reply.
            Send(PointExchangeRequest{ .mode = uint8_t(GetCreateValue()),
                .member = given.GetOwner(),
                .slot = given,
                .unique = given.GetUnique(),
                .count = pieces });
            ResetSelection();
        },
        given);
}
