/*
 * Runs the window that rolls the options in an item's sockets anew at the cost of a material. A
 * target is laid together with a material the player carries enough of; locked sockets can raise
 * the count. Start asks the server to check the material while the work runs, and FinishWork sends
 * the real request only if that check has passed. The boxes themselves hold the locks, and price
 * holds the chosen material with its count, so PriceAnew must follow a change of locks and
 * ShowState a change of places.
 */
#include "dialogs/item/CFSocketSystemDlg.h"

#include "dialogs/item/CFSolInven.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/DialogPlaces.h"

#include <algorithm>

// What an item's sockets hold are its rolled options.
static int32_t CountOptions(const cltItem& item)
{
    // A socket of kind 0 is empty: kinds 3, 5, 0 count as 2.
    return int32_t(std::ranges::count_if(item.slotKind, [](uint8_t kind) { return kind != 0; }));
}

const DialogLayout& CFSocketSystemDlg::Layout() const
{
    using D = CFSocketSystemDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(13512, u"statictext_title", kLineLeft),
        Unnamed<CDUIStatic>(13513, u"statictext_subtitle1", kLineLeft),
        Unnamed<CDUIStatic>(13514, u"statictext_explain", InterfaceText(5206)),
        Unnamed<CDUIStatic>(13515, u"statictext_subtitle2", kLineLeft),
        Unnamed<CDUIStatic>(13516, u"statictext_text1", kLineCentre),
        Unnamed<CDUIStatic>(13517, u"statictext_text2", kLineCentre),
        Bind<&D::target>(13518, u"listview_targetitem"),
        Bind<&D::material>(13519, u"listview_material"),
        Bind<&D::state>(13520, u"statictext_itemtext", InterfaceText(5259)),
        Bind<&D::gaugeBar>(13521, u"imagestatic_parameter", kNoMouse),
        Bind<&D::pick>(13522, u"button_autoinsert", Click<&D::Pick>),
        Bind<&D::change>(13523, u"button_materialchange", Click<&D::ChangeMaterial>),
        Bind<&D::start>(13524, u"button_start", Click<&D::AskToStart>),
        Unnamed<CDUIButton>(13525, u"button_help", Click<&D::ShowHelp>),
        Bind<&D::bagPlace>(13526, u"statictext_solinven", kNoMouse),
        Bind<&D::locks>(13527, u"checkbox_socketlock_%d", From(0), kHidden, InterfaceText(5364), Change<&D::SetLock>),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SocketSystem/DLG_SocketSystem.ddf",
        .dialog = u"dialog_socketsystem",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 600,
        .hidden = true,
        .until = Moment::Elsewhere };
    constexpr int32_t ownFiles = 5;                            // a service area
    if (!pclClient || pclClient->GetServiceArea() != ownFiles) // who draws layouts has no client
        return layout;
    // Both are static because the layout keeps only the pointer from c_str() and is itself
    // returned by reference. The path is built once, at the first call in this area.
    static const std::u16string file = LanguagePath(layout.file);
    static DialogLayout translated = layout;
    translated.file = file.c_str();
    return translated;
}
REGISTER_DIALOG(CFSocketSystemDlg, CFSocketSystemDlg::kId);

void CFSocketSystemDlg::OnCreate()
{
    // The null keeps the material's view at its own index; the place between has no view here.
    SetUpWork(*bagPlace, { target, nullptr, material }, gaugeBar);
    PlaceAsTalk(*this);
    pclClient->GetScreenEffect().CloseNpcTalkDialogs(kId);
    Refresh();
}

void CFSocketSystemDlg::ShowHelp() { ShowGameHelper(304); }

// --- What it takes ---------------------------------------------------------------------------------------------------

std::vector<CFSocketSystemDlg::Price> CFSocketSystemDlg::GetPrices(const ItemEntry& item) const
{
    // Prices hold for the locks set at this moment. With basic 10, one lock 20 and two locks 30, a
    // row priced by locks costs 20 at one lock and 30 at two or more; other rows stay at 10. An
    // item without a special enchant kind gets an empty list.
    constexpr int32_t byLocks = 1;
    std::vector<StampTable::Row> rows;
    std::vector<Price> prices;
    const cltItemInfo* const info = FindItemInfo(item.item);
    if (info && info->GetSpecialEnchantKind() > 0)
        stamps.GetRowsOfItem(rows, info);
    for (const StampTable::Row& row : rows)
    {
        const auto& [unique, basic, pricing, oneLock, twoLocks, unused5, unused6] = row.values;
        const int32_t counts[] = { basic, oneLock, twoLocks };
        const bool locksCost = pricing == byLocks;
        prices.push_back({ unique, locksCost ? counts[std::min(CountLocks(), 2)] : basic, basic, locksCost });
    }
    return prices;
}

// The test on unique matters where the count is 0: without it, no material at all would pass as
// carried.
static bool IsCarried(int32_t unique, int32_t count)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    return self && unique > 0 && self->CountMasterItems(int16_t(unique), 0) >= count;
}

// Takes the given stack if it is of the priced material, otherwise looks for one. The search asks
// for a single piece only, so callers must have tested the full count with IsCarried.
void CFSocketSystemDlg::PutMaterial(const Price& newPrice, const ItemEntry& stack)
{
    const int32_t uniques[] = { newPrice.unique };
    price = newPrice;
    Put(stack.item.unique == price.unique ? stack : FindStack(uniques, 1), kMaterial, price.count);
}

// The material that comes after the given one in the item's list, beginning again at its end.
bool CFSocketSystemDlg::OfferTarget(const ItemEntry& item, int32_t after)
{
    // Returns false before anything is laid, so a refused item leaves the places as they were.
    std::vector<Price> prices = GetPrices(item);
    // With materials A, B, C and B given, the order becomes C, A, B. B comes last rather than
    // dropping out, so it is taken again if no other is carried. A material not in the list leaves
    // the order as it is.
    if (const auto last = std::ranges::find(prices, after, &Price::unique); last != prices.end())
        std::ranges::rotate(prices, last + 1);
    const auto found =
        std::ranges::find_if(prices, [](const Price& each) { return IsCarried(each.unique, each.count); });
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (found == prices.end() || !self ||
        self->CanUseItemOnChar(kOwnSlot, ItemLocation::Make(0, item.member, item.slot, item.solId)) != 0)
        return false;
    Put(item, kTarget);
    PutMaterial(*found);
    return true;
}

void CFSocketSystemDlg::TakeItem(const ItemEntry& entry, Place place)
{
    constexpr int32_t firstTheItem = 2937, noSockets = 2938, tooFew = 497;
    if (place == kTarget)
    {
        const cltItemInfo* const info = FindItemInfo(entry.item);
        // Must come before OfferTarget, which would otherwise price the new item with the old
        // one's locks.
        FreeLocks();
        // An item laid by hand ends the return to the last one worked on, which Pick would try
        // first.
        lastTarget = {};
        lastMaterial = 0;
        if (!info || info->GetSpecialEnchantKind() < 1)
            Tell(NotifyText(noSockets));
        else if (OfferTarget(entry))
            GoOnBehind(entry);
        else
            pclClient->QueueEffectSound(kRefusedSound);
        return;
    }
    if (!Has(kTarget))
        return Tell(NotifyText(firstTheItem));
    const std::vector<Price> prices = GetPrices(Part(kTarget));
    // A thing that is none of the target's materials is passed over without a word.
    const auto wanted = std::ranges::find(prices, int32_t(entry.item.unique), &Price::unique);
    if (wanted == prices.end())
        return;
    if (!IsCarried(wanted->unique, wanted->count))
        return Tell(NotifyText(tooFew).With(u"itemname", ItemName({ price.unique })));
    PutMaterial(*wanted, entry);
}

void CFSocketSystemDlg::Pick()
{
    constexpr int32_t nothingFound = 2935;
    constexpr ItemTypeFlag anySingle = cltItemTypeInfo::Graded;
    FreeLocks();
    // The exchange empties lastTarget, so the last item is tried once only. It gets the same
    // material if enough is left, then another of its materials; failing both, the search goes on
    // through the bag.
    if (const ItemEntry again = std::exchange(lastTarget, {}).GetEntry(); again.item.unique > 0)
    {
        const std::vector<Price> prices = GetPrices(again);
        const auto same = std::ranges::find(prices, lastMaterial, &Price::unique);
        if (same != prices.end() && IsCarried(same->unique, same->count))
        {
            Put(again, kTarget);
            PutMaterial(*same);
            return ShowState();
        }
        if (OfferTarget(again)) // with another of its materials
            return ShowState();
    }
    // OfferTarget lays the item itself when it returns true, so nothing is left to do with the one
    // found.
    if (!PickNext(anySingle, 0, [this](const ItemEntry& found) { return OfferTarget(found); }))
        Refuse(NotifyText(nothingFound));
    ShowState();
}

void CFSocketSystemDlg::ChangeMaterial()
{
    if (IsWorking() || !Has(kTarget))
        return;
    FreeLocks();
    // The entry is copied because OfferTarget fills the very place it is read from.
    OfferTarget(ItemEntry(Part(kTarget)), price.unique);
    ShowState();
}

// --- Sockets that stay -----------------------------------------------------------------------------------------------

int32_t CFSocketSystemDlg::CountLocks() const
{
    // Counted from the boxes, hidden ones too, which is why ShowLocks unchecks a box that cannot
    // be used.
    return int32_t(std::ranges::count_if(locks, [](const CDUICheckBox* box) { return box->IsChecked(); }));
}

void CFSocketSystemDlg::FreeLocks()
{
    // Noted before the boxes are cleared, since afterwards the count is 0. Without locks the price
    // stays the same and need not be reckoned.
    const bool costsLess = CountLocks() > 0 && Has(kTarget);
    for (CDUICheckBox* const box : locks)
        box->SetChecked(false);
    if (costsLess)
        PriceAnew();
}

// One socket at least is rolled.
void CFSocketSystemDlg::ShowLocks()
{
    const int32_t filled = Has(kTarget) ? CountOptions(Part(kTarget).item) : 0, locked = CountLocks();
    for (int32_t i = 0; i < cltItem::kSlotCount; i++)
    {
        CDUICheckBox& box = *locks[size_t(i)];
        // The filled sockets are taken to be the first ones: with 2 filled, boxes 0 and 1 can
        // lock. Without a target none can.
        const bool canLock = price.locksCost && filled > 1 && i < filled;
        if (!canLock)
            box.SetChecked(false); // other stones keep nothing
        // With 3 filled and 1 locked, 3 > 2 keeps the free boxes in view; at 2 locked, 3 > 3 fails
        // and the last free box disappears. Locked ones stay, so they can be freed again.
        box.SetVisible(canLock && (box.IsChecked() || filled > locked + 1));
        box.SetEnabled(!IsWorking());
    }
}

// Reckons the same material again for the present locks and lays it with the new count.
void CFSocketSystemDlg::PriceAnew()
{
    const std::vector<Price> prices = GetPrices(Part(kTarget));
    if (const auto same = std::ranges::find(prices, price.unique, &Price::unique); same != prices.end())
    {
        if (IsCarried(same->unique, same->count))
            PutMaterial(*same, ItemEntry(Part(kMaterial)));
        else
        {
            // Too few are carried: the material goes, but its price stays, so ShowState can name
            // what is needed. Freeing a lock can then bring it back, because its unique is still
            // known.
            price = *same;
            Remove(kMaterial);
        }
    }
}

void CFSocketSystemDlg::SetLock()
{
    // Comes before ShowState, which reads the new price for its text and its boxes.
    PriceAnew();
    ShowState();
}

// --- The work --------------------------------------------------------------------------------------------------------

void CFSocketSystemDlg::AskToStart()
{
    // With no options in the sockets nothing can be lost, so no question is put. Whether the
    // places are filled is left to Start.
    if (CountOptions(Part(kTarget).item) == 0)
        Start();
    else if (CountLocks() == 0)
        AskToWork(InterfaceText(5207), MessageBoxText(1248).Get(), [this] { Start(); });
    else
        AskToWork(MessageBoxText(1268), MessageBoxText(1269).Get(), [this] { Start(); });
}

void CFSocketSystemDlg::Start()
{
    constexpr int32_t gone = 2935;
    // Tested here as well, since things may have changed while the question stood open.
    if (IsWorking() || !AreThere({ { kTarget, NotifyText(gone) }, { kMaterial, NotifyText(gone) } }))
        return;
    const cltItem& stones = Part(kMaterial).item;
    // Set before the request goes out, because SetCheckResult takes an answer only in this state.
    check = kAsked;
    StartWork();
    Send(GAMEMSG_REQUEST_ITEMVALIDCHECK,
        MaterialCheck{ .unique = stones.unique, .count = stones.count, .slot = Thing(kMaterial) });
}

// Only 1 passes. An answer that comes when none is awaited, as after ResetWork, is dropped.
void CFSocketSystemDlg::SetCheckResult(int32_t result)
{
    if (check == kAsked)
        check = result == 1 ? kPassed : kFailed;
}

void CFSocketSystemDlg::FinishWork()
{
    // A check still unanswered when the work ends counts like a failed one: nothing is sent.
    if (check == kPassed && Has(kTarget) && Has(kMaterial))
    {
        SocketRequest request{ Thing(kTarget).GetEntryWithOwner(), Thing(kMaterial).GetEntryWithOwner(), {},
            CountLocks() };
        for (size_t i = 0; i < locks.size(); i++)
            request.locks[i] = locks[i]->IsChecked();
        Send(GAMEMSG_REQUEST_ITEM_SOCKET, request);
        // Noted before ResetWork clears the price, and only after a request, so that Pick can
        // offer the same pair again.
        lastTarget = Thing(kTarget);
        lastMaterial = price.unique;
    }
    ResetWork();
}

void CFSocketSystemDlg::ResetWork()
{
    ItemWorkDialog::ResetWork();
    FreeLocks();
    // Cleared after FreeLocks, which may set the price anew through PriceAnew.
    price = {};
    check = kNotAsked;
}

// --- What the window says --------------------------------------------------------------------------------------------

void CFSocketSystemDlg::ShowState()
{
    constexpr int32_t empty = 5259, needs = 5230, ready = 5362, working = 5363, socketsTitle = 5365;
    const bool isReady = Has(kTarget) && Has(kMaterial);
    start->SetEnabled(isReady && !IsWorking());
    change->SetEnabled(isReady && !IsWorking());
    pick->SetEnabled(!IsWorking());
    // Stands before the early return below, so that the boxes also vanish when the target is gone.
    ShowLocks();
    if (!Has(kTarget))
    {
        state->SetText(InterfaceText(empty).Get());
        return;
    }

    // The material's name comes from the price, not from its place, which is empty while the text
    // says what is needed.
    const std::u16string &item = ItemName(Part(kTarget).item), &stones = ItemName({ price.unique });
    // The last number is the share the locks add: a count of 20 with basic 10 shows 20 and 10.
    std::u16string text =
        IsWorking() ? std::u16string(InterfaceText(working).Get()) + u" \r\n\n"
        : isReady   ? InterfaceText(ready).With(u"itemname1", item, u"itemname2", stones, u"$totalitemnum", price.count,
                          u"$additemnum", price.count - price.basic)
                    : InterfaceText(needs).With(u"itemname1", item, u"itemname3", stones, u"$itemnum", price.count);
    if (CountOptions(Part(kTarget).item) > 0)
    {
        // Zeroed because the lines are appended to what the buffer already holds.
        char16_t sockets[1024] = {};
        cltItem::AppendOptionLines(sockets, Part(kTarget).item);
        text += InterfaceText(socketsTitle).Get() + std::u16string(sockets);
    }
    state->SetText(text);
}
