/*
 * Runs the strengthening of an item with the event's stones, on top of the shared steps of
 * ItemWorkDialog. An item reaches TakeItem by hand or is found by Pick; Start begins the work and
 * FinishWork sends the request to the server. ShowState words the outcome of each step, using the
 * refused item when there is one. The stone used last is kept in lastMaterial and offered again
 * with the next item.
 */
#include "dialogs/event/CFItemEventStrengthenDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/event/cltEventEnchantItemList.h"
#include "game/item/SpecialStrengthenInfo.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"

static constexpr int32_t kEventWork = 4; // how the item manager and the server call it

const DialogLayout& CFItemEventStrengthenDlg::Layout() const
{
    using D = CFItemEventStrengthenDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(13948, u"statictext_title", kLineLeft),
        Unnamed<CDUIStatic>(13949, u"statictext_subtitle1", kLineLeft, MessageBoxText(1337)),
        Unnamed<CDUIColorStatic>(13950, u"statictext_explain", MessageBoxText(1338)),
        Unnamed<CDUIStatic>(13951, u"statictext_subtitle2", kLineLeft),
        Unnamed<CDUIStatic>(13952, u"statictext_text1", kLineCentre),
        Unnamed<CDUIStatic>(13953, u"statictext_text2", kLineCentre),
        Bind<&D::target>(13954, u"listview_targetitem"),
        Bind<&D::material>(13955, u"listview_material"),
        Bind<&D::state>(13956, u"statictext_itemtext"),
        Bind<&D::gaugeBar>(13957, u"imagestatic_parameter", kNoMouse),
        Bind<&D::pick>(13958, u"button_autoinsert", Click<&D::Pick>),
        Bind<&D::start>(13959, u"button_start", Click<&D::Start>),
        Unnamed<CDUIButton>(13960, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::bagPlace>(13961, u"statictext_solinven", kNoMouse),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ItemEventStrengthen/DLG_ItemEventStrengthen.ddf",
        .dialog = u"dialog_itemEventstrengthen",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 600,
        .hidden = true,
        .until = Moment::Fight | Moment::TopDungeon,
        .holds = Holds::Talismans };
    return layout;
}
REGISTER_DIALOG(CFItemEventStrengthenDlg, CFItemEventStrengthenDlg::kId);

void CFItemEventStrengthenDlg::OnCreate()
{
    // Comes before Refresh because it hands over the list views and the gauge; the second place
    // gets no list view in this window.
    SetUpWork(*bagPlace, { target, nullptr, material }, gaugeBar);
    PlaceAsTalk(*this);
    // Asked for only in the game and only while the information has not been received, so
    // reopening the window does not repeat the request.
    if (IsInGame() && !Items().GetSpecialStrengthen().IsReceived()) // what can go one step further
        Send(GAMEMSG_REQUEST_SPECIALSTRENTHEN_INFO, int32_t(0));
    Refresh();
}

void CFItemEventStrengthenDlg::TakeItem(const ItemEntry& entry, Place place)
{
    constexpr int32_t needsStones = 5, notPermitted = 13, firstTheItem = 3047;
    static constexpr Refusal refusals[] = { { 2, texts::CannotBeStrengthened }, { 7, texts::StrongestAlready },
        { 11, texts::MadeByHand }, { 12, texts::InTrade }, { kAnyCode, texts::NothingToStrengthen, kRefusedSound } };
    // A stone can only follow an item: without a target the player is told to put the item in
    // first.
    if (place == kMaterial)
    {
        if (!Has(kTarget))
            return Tell(NotifyText(firstTheItem));
        OfferMaterial(entry, kEventWork);
        // Remembered only if the stone was really accepted, so that the next Offer can use the
        // same one.
        if (Has(kMaterial))
            lastMaterial = Part(kMaterial).item.unique;
        return;
    }
    // Code 0 means the item was taken; each other code is a reason for refusal.
    const int32_t code = Offer(entry, kEventWork, lastMaterial);
    if (code == 0)
        return;
    // Keeps the refused item so that ShowState can say which stones it needs. Code 13 keeps none
    // and gives no message either.
    refused = code == notPermitted ? ItemEntry() : entry;
    // When stones are lacking and one was used before, the message names that stone. Without an
    // earlier stone code 5 goes to Refuse, where it has no entry of its own and matches kAnyCode.
    if (code == needsStones && lastMaterial)
    {
        Tell(NotifyText(3052).With(u"item", ItemName({ lastMaterial })));
        pclClient->QueueEffectSound(kRefusedSound);
    }
    else if (code != notPermitted)
        Refuse(refusals, code);
}

void CFItemEventStrengthenDlg::Pick()
{
    if (IsWorking())
        return;
    // The test is the offer itself: an item counts as found when Offer takes it, so a successful
    // search has already filled the target.
    if (!PickNext(cltItemTypeInfo::Graded, 0,
            [this](const ItemEntry& found) { return Offer(found, kEventWork, lastMaterial) == 0; }))
        Refuse(texts::NothingToStrengthen);
    ShowState();
}

void CFItemEventStrengthenDlg::Start()
{
    // AreThere pairs each place with the message for a thing that has gone.
    if (Part(kTarget).member == 0 && AreThere({ { kTarget, texts::ItemGone }, { kMaterial, texts::StonesGone } }))
        StartWork();
}

void CFItemEventStrengthenDlg::FinishWork()
{
    // Checked again at the end, as things may have become held while the gauge ran. Nothing is
    // sent then, but the work is reset either way.
    if (IsAnyHeld())
        Tell(texts::InTrade);
    else
        Send(GAMEMSG_REQUEST_ENCHANT6, WorkRequest{ .target = Thing(kTarget),
                                           .sacrifice = Thing(kSacrifice),
                                           .material = Thing(kMaterial),
                                           .kind = kEventWork });
    ResetWork();
}

// The first stones that such an item takes, and how many.
static cltItemManagerClient::SelectedMaterial FindStones(const cltItem& item)
{
    std::vector<cltEventEnchantItemList::Stone> stones;
    const cltEventEnchantItemList& list = pclClient->GetEventEnchantItems();
    list.CollectStones(item.unique, stones);
    // An item without event stones yields an empty result, with no stone named.
    if (stones.empty())
        return {};
    // The entry depends on the step to be reached: an item of plain grade asks for step 1, one two
    // grades above it for step 3.
    return { stones[0].values[0], list.GetStoneEntry(stones[0].key, item.grade - cltItem::kPlainGrade + 1) };
}

void CFItemEventStrengthenDlg::ShowState()
{
    enum
    {
        kWorkingText = 1364,
        kEmptyText = 1365,
        kNeedsText = 1366,
        kReadyText = 1367,
    };
    // A refused item goes before the target: the text then describes it, even if another item lies
    // in the window.
    const bool isReady = Has(kTarget) && Has(kMaterial), isRefused = refused.item.unique > 0;
    start->SetEnabled(isReady && !IsWorking());
    pick->SetEnabled(!IsWorking());
    if (!Has(kTarget) && !isRefused)
        return void(state->SetText(InterfaceText(kEmptyText).Get()));
    const cltItem& item = isRefused ? refused.item : Part(kTarget).item;
    // Needed speaks for the item in the window, so the stones of a refused one are looked up
    // separately.
    const auto stones = isRefused ? FindStones(item) : Needed();
    // Work in progress wins over the other texts; the ready text needs both parts in place and no
    // refusal, and everything else lists what is needed.
    const int32_t text = IsWorking() ? kWorkingText : isReady && !isRefused ? kReadyText : kNeedsText;
    state->SetText(InterfaceText(text).With(u"itemname1", ItemName(item), u"$rank1", StepOf(item), u"itemname3",
        ItemName({ stones.unique }), u"$itemnum", stones.count));
}
